import { unsentGoods } from '@/business/unsent'
import { confirm, withoutTaps } from '@/host/dialogs'
import { toast } from '@/host/toast'
import { type AppWindow, openAlone } from '@/host/windows'
import { expired, maker, sayWhy } from '@/server/request'
import { clearEverything } from '@/server/session'

/**
 * The phone forgets the person once the maker's server has let them go, and not before. Whose session is over is signed out
 * already, though their account isn't closed by that.
 */
async function leave(here: AppWindow, path: '/user/logout' | '/user/UnAccount') {
  const reply = await withoutTaps(here, here.staysFor(maker.post(path)))
  const isOut = reply.ok || (path === '/user/logout' && reply.code === expired)
  if (!isOut) return sayWhy(reply)
  toast(reply.message ?? '')
  await clearEverything()
  await openAlone('login')
}

export async function confirmLogout(here: AppWindow) {
  const goods = unsentGoods()
  const message = goods ? `${goods}，退出后将被清除。确认退出账号？` : '确认退出账号？'
  if (await confirm(here, { title: '泽瑞', message })) await leave(here, '/user/logout')
}

export async function confirmDeregister(here: AppWindow) {
  const title = '泽瑞提醒您'
  const sure =
    (await confirm(here, { title, message: '确定注销当前账号吗？', yesFirst: true })) &&
    (await confirm(here, {
      title,
      message: '请注意： 注销账号后，需重新注册才能登录APP! 您确认注销泽瑞APP账号？',
    }))
  if (sure) await leave(here, '/user/UnAccount')
}

/** The same for drivers, who are asked once. */
export async function deregisterAccount(here: AppWindow) {
  const message = '请注意： 注销账号后，需重新注册才能登录APP! 您确认注销泽瑞APP账号？'
  if (await confirm(here, { title: '泽瑞', message })) await leave(here, '/user/UnAccount')
}
