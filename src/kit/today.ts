import { ref } from 'vue'
import { now } from './dates'

/** Today, as 2024-03-05. What reads it follows when another day begins, also where the app slept through the night. */
export const today = ref(now())
const look = () => {
  today.value = now()
}
document.addEventListener('visibilitychange', look)
setInterval(look, 60_000)
