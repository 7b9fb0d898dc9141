/*
 * Keeps questions and their answers: lists questions of one type, shows the answers to one, and
 * takes new questions and answers. Each question holds its answers in an array of its own, so
 * answering pushes into the question that was found.
 */
import type { Answer, Question as Told } from '../../../src/modules/questions/records.ts'
import type { Business } from '../../business/business.ts'
import { timeText } from '../../business/calendar.ts'
import { questions } from '../../business/questions.ts'
import { type Endpoint, get, ok, post, refused } from '../../http/endpoints.ts'

/**
 * Both lists come whole: the paging fields are accepted but do not cut them.
 */
export const endpoints = ({ all, find, now }: Business): Endpoint[] => [
  get('/questionanswer/getquestionlist', ['type', 'pageindex', 'pagesize'], ({ type }) =>
    ok(
      all(questions)
        .filter((question) => question.type === type)
        .map(({ id, title, written }): Told => ({ FID: id, FTitle: title, CreationDate: written })),
    ),
  ),
  get('/questionanswer/getdetail', ['targetId', 'topsize', 'pagesize', 'pageindex'], ({ targetId }) =>
    ok(
      (find(questions, targetId)?.answers ?? []).map(
        ({ text, written }): Answer => ({ FAnswerText: text, CreationDate: written }),
      ),
    ),
  ),
  post('/questionanswer/add', ['FType', 'FTitle'], ({ FType, FTitle }) => {
    // Text of nothing but spaces is refused, yet accepted text is stored as it was sent, spaces
    // included.
    if (!FTitle.trim()) return refused('问题不能为空！')
    // The count can serve as the next number because questions are only ever added here; removing
    // one would make ids repeat.
    const id = String(all(questions).length + 1)
    all(questions).unshift({ id, type: FType, title: FTitle, written: timeText(now()), answers: [] })
    return ok(null, '提问成功！')
  }),
  post('/questionanswer/answer', ['FID', 'FAnswerText'], ({ FID, FAnswerText }) => {
    // Checked like the title of a question, before the question is looked up.
    if (!FAnswerText.trim()) return refused('回答不能为空！')
    find(questions, FID)?.answers.push({ text: FAnswerText, written: timeText(now()) })
    return ok(null, '回答成功！')
  }),
  post('/operation/add', ['TargetId', 'TargetType', 'OperationType'], () => ok()),
]
