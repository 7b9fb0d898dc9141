import { type Endpoint, get, Misuse, ok } from '../../http/endpoints.ts'

/** The sales teams' weekly meetings: their minutes are kept, and nothing asks for them. */
export const endpoints = (): Endpoint[] => [
  get('/QDWApi/WeeklyMeeting/sqlAddWeeklyMeeting', ['WeeklyMeetingItem'], ({ WeeklyMeetingItem }) => {
    if (!('fDate' in JSON.parse(WeeklyMeetingItem))) throw new Misuse('the minutes have no date')
    return ok(null, '提交成功')
  }),
]
