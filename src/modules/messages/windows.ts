import type { WindowRegister } from '@/host/windows'

declare module '@/host/windows' {
  interface Windows {
    SendMessage: {
      extras: {
        telno?: string
        custname?: string
        /** Under which the message is kept as a follow-up. */
        precustcode?: string
        custcode?: string
        /** What the message starts with. */
        tavro?: string
        datacode?: string
        staffname?: string
      }
    }
    SMSTemplate: object
    SalesTemplate: object
  }
  interface WindowEvents {
    /** The template that was chosen for a message. */
    selectSMS: { SMSText: string }
  }
}

export default {
  SendMessage: () => import('./SendMessage.vue'),
  SMSTemplate: () => import('./MessageTemplates.vue'),
  SalesTemplate: () => import('./earlier/SalesTemplates.vue'),
} satisfies WindowRegister
