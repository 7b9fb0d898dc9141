/** A message to the signed-in person. */
export interface Notice {
  fID: string
  fKEY: string | null
  fSendUserName: string | null
  fSendTime: string | null
  fRemark: string | null
  HeadPortrait?: string | null
}
