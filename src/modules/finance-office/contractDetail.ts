import { financeChanges, readFrom } from '@/business/finance/bills'
import { alreadyDone } from '@/kit/action/changes'
import { type Field, field } from '@/kit/card/field'
import { approved, locked } from '@/kit/card/marks'
import { section } from '@/kit/detail/definition'
import { documentDetail } from '@/kit/detail/documentDetail'
import { contractFields } from './contract'
import type { Contract, ContractPayment } from './records'

interface Reply {
  list: Contract[]
  Item: ContractPayment[]
}

const pictures = ['fimages', 'fimages1', 'fimages2', 'fimages3', 'fimages4', 'fimages5', 'fimages6'] as const
const isAmount = ({ look }: Field<Contract>) => look === 'red'
const { questionThenRight } = financeChanges('frmFinancialContract')

export default documentDetail<Contract, Reply>({
  title: '财务合同单详情',
  number: 'strBillNo',
  load: readFrom('/AccFinancialContract/GetAccFinancialContractItemByBillNo'),
  lead: field('流水单号', 'BillNo'),
  sums: contractFields.filter(isAmount),
  fields: [
    field('建立人', 'CreateUser'),
    field('建立日期', 'CreateDate', { date: true }),
    ...contractFields.filter((one) => !isAmount(one)),
  ],
  pictures: { caption: '相关图片', slots: pictures.map((name) => ({ shows: ({ master }) => master[name] })) },
  sections: [
    section(
      ({ Item }: Reply) => Item,
      [
        field('单号', 'billno'),
        field('付款人', 'StaffName'),
        field('日期', 'ptime', { date: true }),
        field('金额', 'PayAmount', { look: 'red' }),
        field('单据类型', 'billTYpe', { look: 'red' }),
        field('支付方式', 'FeiDesc'),
        field('备注', 'remark', { wide: true }),
      ],
    ),
  ],
  toggles: [
    {
      ...locked('ifApprove'),
      does: questionThenRight({
        title: '锁定财务合同单',
        right: 'M06I13I04',
        refused: '没有[核准财务合同单]权限,请联系管理员',
        path: '/AccFinancialContract/ApproveLockAccFinancialContract',
      }),
      undoes: alreadyDone('财务合同单已锁定'),
    },
    {
      ...approved('fAcc', '财务已核', '财务核准'),
      does: questionThenRight({
        title: '核准财务合同单',
        right: 'M06I13I07',
        path: '/AccFinancialContract/fAccAccFinancialContract',
      }),
      undoes: alreadyDone('财务合同单已核准'),
    },
  ],
})
