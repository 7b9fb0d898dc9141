import { computed, ref } from 'vue'
import { pickDate } from '@/host/dialogs'
import { useWindow } from '@/host/windows'
import { now } from '@/kit/dates'
import { monthName } from './targets'

/** The month that a screen is about, as 2024-05, and the way to another one. */
export function useMonth() {
  const here = useWindow()
  const picked = ref('')
  const month = computed(() => picked.value || now().slice(0, 7))
  return {
    month,
    name: computed(() => monthName(month.value, !!picked.value)),
    async choose() {
      picked.value = (await pickDate(here, { kind: 'month', value: month.value, from: '1990-01-01' })) ?? picked.value
    },
  }
}
