import type { AppWindow } from '@/host/windows'
import { storePicture } from '@/kit/pictures/storePicture'
import { choosePhotoSource } from '@/phone/photoSource'
import { maker, sayWhy, tenant } from '@/server/request'
import { currentUser, storeUser } from '@/server/session'

/** Lets the person change their picture; answers its address once their own server has taken it over. */
export async function changeAvatar(here: AppWindow): Promise<string | undefined> {
  const [photo] = await choosePhotoSource(here, {
    title: '上传图片',
    purpose: { camera: '用于拍照上传账号头像', gallery: '用于相册选择图片上传账号头像' },
  })
  if (!photo) return
  const avatarurl = await storePicture(here, '/upfileload/UploadImg2', 'uploadkey1', photo)
  const userid = currentUser()?.UserID
  if (!avatarurl || !userid) return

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
