import { wizardOf } from '../wizard/wizardOf'
import { earlierDesk } from './desks'

export default wizardOf(earlierDesk)
