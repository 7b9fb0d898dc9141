import { computed, onScopeDispose, ref } from 'vue'
import { toast } from '@/host/toast'
import type { AppWindow } from '@/host/windows'
import { checkVersion, updateTenantInterface } from '@/kit/version'
import { maker, sayWhy } from '@/server/request'
import { settings } from '@/settings'

export const isPhoneNumber = (text: string) => /^1\d{10}$/.test(text)

/** A button that asks for an SMS captcha and then counts down until it may be asked again. */
export function useCaptcha(here: AppWindow, sent: () => void) {
  const asking = ref(false)
  const left = ref(0)
  let ticking: ReturnType<typeof setInterval> | undefined
  const stop = () => {
    clearInterval(ticking)
    left.value = 0
  }
  const countDown = () => {
    left.value = 60
    ticking = setInterval(() => {
      if (--left.value === 0) stop()
    }, 1000)
  }
  onScopeDispose(stop)

  async function request(phone: string) {
    updateTenantInterface()
    checkVersion(here, { newer: 'tell' })
    const known = await maker.post('/User/CheckMobisExist', { strMob: phone })
    if (!known.ok) return sayWhy(known, '判断手机号是否注册接口报错，请联系管理员！')
    countDown()
    const allowed = await maker.post('/user/logincheckphone', { phone })
    if (!allowed.ok) {
      if (allowed.failure) stop()
      return sayWhy(allowed, `登录错误！1 请检查APP的短信/网络权限设置，2、或联系泽瑞客服${settings.hotline}！`)
    }
    const captcha = await maker.post('/user/sendcaptcha', { captchatype: 2, phone })
    if (!captcha.ok) {
      if (captcha.failure) stop()
      return sayWhy(captcha, '网络异常2！')
    }
    toast('验证码已经发送,请注意查收短信')
    sent()
  }

  return {
    resting: computed(() => asking.value || left.value > 0),
    caption: computed(() => (left.value && left.value < 60 ? `${left.value}s 重新发送` : '获取验证码')),
    async ask(phone: string) {
      if (!isPhoneNumber(phone)) return toast('请输入正确的手机号!')
      asking.value = true
      await request(phone)
      asking.value = false
    },
  }
}
