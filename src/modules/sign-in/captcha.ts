import { computed, onScopeDispose, ref } from 'vue'
import { toast } from '@/host/toast'
import { type Reply, sayWhy } from '@/server/request'
import { untilGone } from '@/server/unwanted'

export const isPhoneNumber = (text: string) => /^1\d{10}$/.test(text)

/** A question that has to be answered well before the next one is asked. */
export interface CaptchaStep {
  ask: () => Promise<Reply<unknown>>
  /** What a lost connection says. */
  lost: string
  /** A lost connection lets the person try again at once. */
  frees?: true
}

/** All that is asked until the captcha is on its way: first whether there may be one, which starts the countdown. */
export interface CaptchaRoad {
  allowed: CaptchaStep[]
  sending: CaptchaStep[]
}

/** A button that asks for an SMS captcha and then counts down until it may be asked again. */
export function useCaptcha(sent: () => void) {
  const asking = ref(false)
  const left = ref(0)
  let ticking: ReturnType<typeof setInterval> | undefined
  const stop = () => {
    clearInterval(ticking)
    left.value = 0
  }
  /** By the clock: an app in the background, where the message is read, counts nothing. */
  const countDown = () => {
    const end = Date.now() + 60_000
    left.value = 60
    ticking = setInterval(() => {
      left.value = Math.round((end - Date.now()) / 1000)
      if (left.value <= 0) stop()
    }, 1000)
  }
  const gone = untilGone()
  onScopeDispose(stop)

  async function goThrough(steps: CaptchaStep[]) {
    for (const { ask, lost, frees } of steps) {
      const reply = await ask()
      if (gone.aborted) return false
      if (reply.ok) continue
      if (reply.failure && frees) stop()
      sayWhy(reply, lost)
      return false
    }
    return true
  }

  return {
    resting: computed(() => asking.value || left.value > 0),
    caption: computed(() => (left.value && left.value < 60 ? `${left.value}s 重新发送` : '获取验证码')),
    async ask({ allowed, sending }: CaptchaRoad) {
      asking.value = true
      if (await goThrough(allowed)) {
        countDown()
        if (await goThrough(sending)) {
          toast('验证码已经发送,请注意查收短信')
          sent()
        }
      }
      asking.value = false
    },
  }
}
