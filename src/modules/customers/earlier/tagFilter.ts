import { tagFilter } from '@/business/tags/tagFilter'
import { customerTags } from '@/business/tags/tags'

export default tagFilter({ ...customerTags, keptAs: 'search_tags', beginsEmpty: true })
