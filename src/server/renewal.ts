import { deviceStorage, storedRecord } from '@/phone/storage'
import { type StaffUser, storedToken } from './session'

/** Signs in again whoever is signed in, without a word; answers whether that went well. */
type SignInAgain = () => Promise<boolean>
let signInAgain: SignInAgain | undefined
let underWay: Promise<boolean> | undefined

/** The server knows no passwords: the sign-in tells how. */
export const renewSessionBy = (how: SignInAgain) => {
  signInAgain = how
}

/** Whose session it is, whatever token it has by now. Screens that ask a server don't follow the person by it. */
export const sessionOwner = () => `${deviceStorage.get('serverurl')} ${storedRecord<StaffUser>('userinfo')?.UserID}`

/**
 * Answers whether a request that was refused for its expired session can go out once more, under the token that is there
 * now: never under that of somebody else. Several requests share one sign-in.
 */
export async function isRenewed(token: string, owner: string): Promise<boolean> {
  if (owner === sessionOwner() && storedToken() === token) {
    underWay ??= (signInAgain?.() ?? Promise.resolve(false)).finally(() => {
      underWay = undefined
    })
    await underWay
  }
  return owner === sessionOwner() && !!storedToken() && storedToken() !== token
}
