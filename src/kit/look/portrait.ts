/** The address that servers keep for somebody without a picture: nothing can be seen there. */
export const noPortrait = '../../images/customer/portrait.png'
