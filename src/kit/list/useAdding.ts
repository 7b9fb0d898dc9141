import { computed, type Ref, ref } from 'vue'
import { toast } from '@/host/toast'
import { checkRight } from '@/server/rights'
import type { AtHand, ListDefinition } from './definition'

/** What the button that adds does, for those who see it. */
export function useAdding<R, Sets extends string, Extras>(
  { add, mayAdd }: ListDefinition<R, Sets, Extras>,
  at: Ref<AtHand<R, Sets, Extras>>,
) {
  const isGranted = ref(!mayAdd)
  if (typeof mayAdd === 'object')
    checkRight(mayAdd.right, mayAdd.form, mayAdd.method).then((answer) => {
      const { refused, odd = '', lost = '' } = mayAdd
      isGranted.value = answer === 'granted'
      if (!isGranted.value) toast(answer === 'refused' ? refused : answer === 'odd' ? odd : lost)
    })
  return computed(() => ((typeof mayAdd === 'function' ? mayAdd(at.value) : isGranted.value) ? add : undefined))
}
