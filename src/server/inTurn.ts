import type { Reply } from './request'

/** Browsers send six requests to a server at a time: these leave room for a save, which then needn't wait for them. */
const atOnce = 3

/**
 * Asks questions that come faster than answers, such as about each label that is scanned: a few at a time, and none twice.
 * Its ten seconds begin for each when it goes out. What came to nothing is asked again when it's wanted again, also where
 * a reply `tells` nothing.
 */
export function questionsInTurn() {
  const asked = new Map<string, Promise<Reply<unknown>>>()
  const waiting: (() => void)[] = []
  let asking = 0

  async function ask<T>(question: () => Promise<Reply<T>>) {
    if (asking >= atOnce) await new Promise<void>((go) => waiting.push(go))
    else asking++
    const reply = await question()
    // Its place goes to the next one.
    const next = waiting.shift()
    if (next) next()
    else asking--
    return reply
  }

  return <T>(
    name: string,
    question: () => Promise<Reply<T>>,
    tells: (data: T) => unknown = () => true,
  ): Promise<Reply<T>> => {
    const known = asked.get(name)
    if (known) return known as Promise<Reply<T>>
    const answer = ask(question)
    asked.set(name, answer)
    answer.then((reply) => (reply.ok && tells(reply.data)) || asked.delete(name))
    return answer
  }
}
