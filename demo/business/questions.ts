/*
 * Supplies a fixed list of questions with their answers, dated back from today so that they stay
 * recent.
 */
import { records } from './business.ts'
import { daysFrom, timeText } from './calendar.ts'

/** What colleagues ask each other about their work. */
export interface Question {
  id: string
  type: string
  title: string
  written: string
  answers: { text: string; written: string }[]
}

export const questions = records<Question>('questions', ({ today }) => {
  // Answers fall on the question's own day, the first at 11 and each further one an hour later.
  // Without any, the list is empty.
  const question = (id: string, type: string, days: number, title: string, ...answers: string[]): Question => ({
    id,
    type,
    title,
    written: timeText(daysFrom(today, -days, 10)),
    answers: answers.map((text, index) => ({ text, written: timeText(daysFrom(today, -days, 11 + index)) })),
  })
  // Sorted by falling id, not by date: 4 is older than 3.
  return [
    question(
      '5',
      '销售',
      1,
      '客户嫌岩板餐桌重，怎么说？',
      '重说明厚实，可以让他自己推一推。',
      '参数表在 www.mujia-home.cn/slate',
    ),
    question('4', '销售', 4, '电梯装不下三人位沙发怎么办？', '量好电梯内高再下单，可以走楼梯，费用另计。'),
    question('3', '售后', 2, '皮沙发保养用什么？', '用中性护理剂，一年两次。'),
    question('2', '回访', 6, '回访多久打一次电话合适？'),
    question('1', '其他', 9, '店里投屏密码是多少？', '问店长。'),
  ]
})
