import { wait } from '@/host/dialogs'
import { toast } from '@/host/toast'
import type { AppWindow } from '@/host/windows'
import { choosePhotoSource, type Photo } from '@/phone/photoSource'
import { maker, sayWhy, tenant } from '@/server/request'
import { currentUser, storeUser } from '@/server/session'
import { storedAddress, upload } from '@/server/upload'

/** Lets the person change their picture; answers its address once their own server has taken it over. */
export async function changeAvatar(here: AppWindow): Promise<string | undefined> {
  const [photo] = await choosePhotoSource(here, {
    title: '上传图片',
    purpose: { camera: '用于拍照上传账号头像', gallery: '用于相册选择图片上传账号头像' },
  })
  if (!photo) return
  const done = wait(here, '正在上传...')
  const avatarurl = await send(photo)
  done()
  const userid = currentUser()?.UserID
  if (!avatarurl || !userid) {
    toast('上传失败')
    return
  }

  const [own, makers] = await Promise.all([
    tenant.post('/user/updateavatarurl', { avatarurl }),
    maker.post('/user/updateuseravatarurl', { userid, avatarurl }),
  ])
  const user = currentUser()
  if (own.ok && makers.ok && user?.UserID === userid) storeUser({ ...user, HeadPortrait: avatarurl })
  if (!own.ok) sayWhy(own)
  else if (!makers.ok) sayWhy(makers)
  return own.ok ? avatarurl : undefined
}

async function send({ compressed }: Photo) {
  const file = await compressed
  return file && storedAddress(await upload('/upfileload/UploadImg2', [{ name: 'uploadkey1', file }]))
}
