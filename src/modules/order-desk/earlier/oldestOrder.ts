import { wizardOf } from '../wizard/wizardOf'
import { oldestDesk } from './desks'

export default wizardOf(oldestDesk)
