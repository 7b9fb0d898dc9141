import { toast } from '@/host/toast'
import { copyText } from '@/phone/clipboard'

/** Copies a text and says so. */
export const copy = async (text: string) => toast((await copyText(text)) ? '复制文本成功' : '复制文本失败')
