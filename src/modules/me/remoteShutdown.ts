import { confirm, withoutTaps } from '@/host/dialogs'
import { toast } from '@/host/toast'
import type { AppWindow } from '@/host/windows'
import { sayWhy, tenant } from '@/server/request'
import { settings } from '@/settings'

/** Switches the tenant's service off. Nobody can switch it on again from here, so it is asked twice. */
export async function confirmRemoteShutdown(here: AppWindow) {
  const answers = { yes: '是', no: '否' }
  const sure =
    (await confirm(here, { title: '确认要远程关闭服务吗？？', message: '是否远程关闭服务', ...answers })) &&
    (await confirm(here, {
      title: '严重警告：关闭服务后，无法继续使用系统! \n 请问是否确认远程关闭服务？ ',
      message: `远程关闭服务后，不能自行开启服务！\n如需协助，请及时联系\n泽瑞客服 ${settings.hotline}！`,
      ...answers,
      yesFirst: true,
    }))
  if (!sure) return
  const reply = await withoutTaps(here, here.staysFor(tenant.get('/query/OfflineServer')))
  if (reply.ok) toast('远程关闭服务成功！！！')
  else sayWhy(reply)
}
