export const questionTypes = ['销售', '售后', '回访', '其他']

export interface Question {
  FID: number | string
  FTitle: string
  CreationDate?: string | null
}

export interface Answer {
  FAnswerText: string
  CreationDate?: string | null
}
