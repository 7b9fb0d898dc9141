import type { OwnFieldKinds, OwnFieldsShown } from '../../../src/modules/order-desk/records.ts'
import type { OrderLine } from '../../business/orders.ts'

/** The six fields of order lines that this business uses for itself: what it calls them, and how they are filled in. */
export const ownFields: OwnFieldKinds & { [K in keyof OwnFieldsShown]: string } = {
  fuserDesctitle1: '安装位置',
  fuserDesctitle2: '面料等级',
  fuserDesctitle3: '量尺日期',
  fuserDesctitle4: '',
  fuserDesctitle5: '',
  fuserDesctitle6: '',
  fUserDescColType1: 'text',
  fUserDescColType2: 'list',
  fUserDescColType3: 'date',
  fUserDescColType4: '',
  fUserDescColType5: '',
  fUserDescColType6: '',
  fUserDescshow1: 'True',
  fUserDescshow2: 'True',
  fUserDescshow3: 'True',
  fUserDescshow4: 'False',
  fUserDescshow5: 'False',
  fUserDescshow6: 'False',
}

const names = ['fUserDesc1', 'fUserDesc2', 'fUserDesc3', 'fUserDesc4', 'fUserDesc5', 'fUserDesc6'] as const
type Own = Record<(typeof names)[number], string>

export const ownTold = ({ own = [] }: Pick<OrderLine, 'own'>) =>
  Object.fromEntries(names.map((name, index) => [name, own[index] ?? ''])) as Own
/** With what they are called. */
export const ownNamed = (line: Pick<OrderLine, 'own'>) => ({ ...ownFields, ...ownTold(line) })

export const ownSent = (line: Partial<Record<keyof Own, unknown>>) => names.map((name) => String(line[name] ?? ''))
