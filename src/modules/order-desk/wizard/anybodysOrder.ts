import { anybodysDesk } from './desk'
import { wizardOf } from './wizardOf'

/** An order for whoever stands at the desk. */
export default wizardOf(anybodysDesk)
