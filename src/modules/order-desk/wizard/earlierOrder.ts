import { earlierDesk } from './earlier'
import { wizardOf } from './wizardOf'

export default wizardOf(earlierDesk)
