import { oldestDesk } from './earlier'
import { wizardOf } from './wizardOf'

export default wizardOf(oldestDesk)
