import { expect, test } from 'vitest'
import { questionsInTurn } from './inTurn'
import type { Reply } from './request'

test('a few questions at a time, equal ones once, and lost ones again', async () => {
  const ask = questionsInTurn()
  const open: ((reply: Reply<string>) => void)[] = []
  const question = () => new Promise<Reply<string>>((reply) => open.push(reply))
  const answer = async (reply: Reply<string>) => {
    open.shift()?.(reply)
    await new Promise((later) => setTimeout(later))
  }
  const replies = ['sofa', 'sofa', 'bed', 'chair', 'lamp', 'desk'].map((name) => ask(name, question))
  expect(open).toHaveLength(3)
  await answer({ ok: true, message: '', data: 'found' })
  await answer({ ok: false, failure: 'timeout' })
  expect(open).toHaveLength(3)
  expect(await Promise.all(replies.slice(0, 2))).toMatchObject([{ data: 'found' }, { data: 'found' }])
  // One was lost: whoever wants it again gets another answer.
  ask('sofa', question)
  ask('bed', question)
  for (let left = 4; left; left--) await answer({ ok: true, message: '', data: 'found' })
  expect(open).toHaveLength(0)
})
