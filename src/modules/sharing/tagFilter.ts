import { tagFilter } from '@/business/tags/tagFilter'
import { shareTags, tagsKeptAs } from './tags'

export default tagFilter({ ...shareTags, keptAs: tagsKeptAs, beginsOwned: true })
