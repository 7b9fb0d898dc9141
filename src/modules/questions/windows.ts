import type { WindowRegister } from '@/host/windows'

declare module '@/host/windows' {
  interface Windows {
    question_list: object
    voucher_list: object
    questions: object
    questions_add: object
    questions_details: { extras: { getFID: number | string; title?: string } }
    my_answer: { extras: { setFID: string } }
  }
}

export default {
  question_list: () => import('./earlier/opportunityList'),
  voucher_list: () => import('./earlier/opportunityList'),
  questions: () => import('./questionList'),
  questions_add: () => import('./questionForm'),
  questions_details: () => import('./QuestionDetail.vue'),
  my_answer: () => import('./earlier/answerForm'),
} satisfies WindowRegister
