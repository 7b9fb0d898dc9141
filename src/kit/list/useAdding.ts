import { computed, type Ref, ref, watch } from 'vue'
import { toast } from '@/host/toast'
import { sayWhy } from '@/server/request'
import { checkRight } from '@/server/rights'
import { untilGone } from '@/server/unwanted'
import type { RightStep } from '../action/action'
import type { AtHand, ListDefinition } from './definition'

/** What the button that adds does, for those who see it. */
export function useAdding<R, Sets extends string, Extras>(
  { add, mayAdd }: ListDefinition<R, Sets, Extras>,
  at: Ref<AtHand<R, Sets, Extras>>,
) {
  const isGranted = ref(!mayAdd)
  /** The right couldn't be asked for: that's no refusal, so the next load asks again. */
  let isOpen = false
  const unwanted = untilGone()
  async function ask({ right, form, method, refused, lost = '' }: RightStep) {
    isOpen = false
    const answer = await checkRight(right, form, method, unwanted)
    isGranted.value = answer === 'granted'
    isOpen = typeof answer === 'object'
    if (answer === 'refused') toast(refused)
    else if (typeof answer === 'object') sayWhy(answer, lost)
  }
  if (typeof mayAdd === 'object') {
    ask(mayAdd)
    watch(
      () => at.value.reply,
      () => isOpen && ask(mayAdd),
    )
  }
  return computed(() => ((typeof mayAdd === 'function' ? mayAdd(at.value) : isGranted.value) ? add : undefined))
}
