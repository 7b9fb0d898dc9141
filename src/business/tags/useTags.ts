import { computed, ref } from 'vue'
import { useAnswer } from '@/kit/answer'
import { isTrue } from '@/kit/values'
import { send } from '@/server/request'
import type { TagGroup, TagSource } from './tags'

/** The tags of a source, and those that are chosen: at first the ones told, or those that the server says somebody has. */
export function useTags({ request, groups: read }: TagSource, told?: string[]) {
  const { answer, late, trouble, again } = useAnswer<unknown>(
    (unwanted) => send(request, unwanted),
    () => {},
  )
  const groups = computed(() => {
    const found = ((read && answer.value ? read(answer.value as never) : answer.value) ?? []) as TagGroup[]
    return found.filter(({ Item }) => Item?.length)
  })
  const tags = computed(() => groups.value.flatMap(({ Item }) => Item ?? []))
  /** The codes as somebody has changed them; until then, those of the beginning. */
  const changed = ref<string[]>()
  const codes = computed({
    get: () =>
      changed.value ??
      tags.value
        .filter(({ TagCode, IsHas }) => (told ? told.includes(TagCode) : isTrue(IsHas)))
        .map(({ TagCode }) => TagCode),
    set: (chosen: string[]) => {
      changed.value = chosen
    },
  })
  return {
    groups,
    codes,
    /** What is chosen, in the order of the screen. */
    chosen: computed(() => tags.value.filter(({ TagCode }) => codes.value.includes(TagCode))),
    loading: computed(() => late.value && !trouble.value),
    trouble,
    again,
  }
}

export type Tags = ReturnType<typeof useTags>
