import { checkVersion, updateTenantInterface } from '@/business/version'
import type { AppWindow } from '@/host/windows'
import { appVersion } from '@/phone/device'
import { maker, tenantAt } from '@/server/request'
import { settings } from '@/settings'
import type { CaptchaRoad } from './captcha'
import { addressUnchecked, checkAddress, type RegistrationForm, registrant } from './registration'

/** For the phone number of an account that exists. */
export function signInCaptcha(here: AppWindow, phone: string): CaptchaRoad {
  updateTenantInterface()
  checkVersion(here, {
    newer: (version) => `APP当前版本：${appVersion}\r\n最新版本：${version},请更新APP版本后重新登录! `,
  })
  return {
    allowed: [
      {
        ask: () => maker.post('/User/CheckMobisExist', { strMob: phone }),
        lost: '判断手机号是否注册接口报错，请联系管理员！',
      },
    ],
    sending: [
      {
        ask: () => maker.post('/user/logincheckphone', { phone }),
        lost: `登录错误！1 请检查APP的短信/网络权限设置，2、或联系泽瑞客服${settings.hotline}！`,
        frees: true,
      },
      {
        ask: () => maker.post('/user/sendcaptcha', { captchatype: 2, phone }),
        lost: '网络异常2！',
        frees: true,
      },
    ],
  }
}

/** For a phone number that its tenant's server knows as a staff member's. */
export function registrationCaptcha(here: AppWindow, form: RegistrationForm): CaptchaRoad {
  const { serverurl, account } = registrant(form)
  const theirs = tenantAt(serverurl)
  updateTenantInterface(theirs)
  checkVersion(here, {
    newer: (version) => `APP当前版本：${appVersion}\r\n 最新版本：${version}, 请更新APP版本后重新登录! `,
    recorded: 'never',
  })
  return {
    allowed: [
      { ask: () => checkAddress(serverurl), lost: addressUnchecked },
      {
        ask: () => theirs.post('/User/CheckMobisExist', { strjobnum: form.username, strMob: form.account }),
        lost: '网络异常,判断手机号是否可以注册接口调用失败！',
      },
    ],
    sending: [
      {
        ask: () => theirs.post('/user/registercheckphone', { phone: account }),
        lost: `注册错误！1 请检查APP的短信/网络权限设置，2、服务器地址错误，3、企业服务尚未开通，请联系泽瑞客服${settings.hotline}！`,
      },
      { ask: () => maker.post('/user/sendcaptcha', { captchaType: 1, phone: account }), lost: '网络异常！' },
    ],
  }
}
