import { field } from '@/kit/card/field'
import { isTrue } from '@/kit/values'
import type { FirmStore } from './records'
import { serverList } from './serverList'

const isClosed = ({ bLocked }: FirmStore) => isTrue(bLocked)

export default serverList<FirmStore>({
  title: '分店基本资料',
  request: ({ extras: { CRMurls } }) => ({
    path: '/zwapi/Query/GetBranchListForCRM',
    server: { address: CRMurls },
    timeout: 10_000,
  }),
  key: (store) => JSON.stringify(store),
  card: [
    field('分店名称', 'BranchName'),
    field('分店代号', 'BranchCode'),
    field('建立日期', 'CreateDate', { date: true }),
    field('失效', () => '正启用', { look: 'red', when: (store) => !isClosed(store) }),
    field('失效', () => '已失效', { look: 'green', when: isClosed }),
    field('失效人', 'fLockUser'),
    field('失效日期', 'fLockDate', { date: true }),
  ],
})
