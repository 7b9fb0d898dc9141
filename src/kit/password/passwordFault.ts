/** Why a new password can't be sent; nothing when it can. What else it has to be is the server's to say. */
export function passwordFault(password: string, repeated: string): string | undefined {
  if (password !== repeated) return '两次输入的新密码不一样，请重新输入'
  if (/[\u4e00-\u9fa5]/.test(password)) return '输入的密码含有中文字符'
}
