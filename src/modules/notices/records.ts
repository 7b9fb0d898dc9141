/** A message to the signed-in person. */
export interface Notice {
  fID: string
  fKEY: string
  fSendUserName: string
  fSendTime: string
  fRemark: string
  HeadPortrait?: string
}
