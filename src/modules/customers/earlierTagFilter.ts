import { tagFilter } from '@/kit/tags/tagFilter'
import { customerTags } from '@/kit/tags/tags'

export default tagFilter({ ...customerTags, keptAs: 'search_tags', beginsEmpty: true })
