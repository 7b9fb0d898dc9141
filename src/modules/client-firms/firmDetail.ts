import { toast } from '@/host/toast'
import type { Opening } from '@/host/windows'
import type { Button } from '@/kit/action/action'
import { field } from '@/kit/card/field'
import { section } from '@/kit/detail/definition'
import { documentDetail } from '@/kit/detail/documentDetail'
import { textOf } from '@/kit/values'
import { copyText } from '@/phone/clipboard'
import Copy from '~icons/ph/copy'
import type { Contact, Contract, Firm, FirmRecord, FirmServer } from './records'

/** A server, and whose it is. */
type OwnedServer = FirmServer & Pick<Firm, 'CCustName'>
const serversOf = ({ list, ItemServer }: FirmRecord): OwnedServer[] =>
  (ItemServer ?? []).map((server) => ({ ...server, CCustName: list?.[0]?.CCustName ?? '' }))

const copyAddress = async ({ CServerAddress }: FirmServer) => {
  const address = textOf(CServerAddress)
  toast((await copyText(address)) ? `已复制${address}` : '复制文本失败')
}
const asks = (text: string, opens: (CRMurls: string, server: OwnedServer) => Opening): Button<OwnedServer> => ({
  text,
  does: [{ open: (server) => opens(textOf(server.CServerAddress), server) }],
})

export default documentDetail<Firm, FirmRecord>({
  title: '泽瑞CRM资料详情',
  number: 'struserId',
  load: (strCustCode) => ({ path: '/ZWInsiderCRM/GetCustItemByCustCode', server: 'maker', fields: { strCustCode } }),
  none: '没有找到该客户',
  lead: field('客户名称', 'CCustName'),
  fields: [
    field('客户代号', 'CCustCode'),
    field('老板', 'CBoss'),
    field('手机号', 'CMobilePhone'),
    field('称呼', 'CCustCall'),
    field('性别', 'CCustSex'),
    field('客户电话', 'CCustTele'),
    field('传真', 'CFexes'),
    field('客户来源', 'CCustSource'),
    field('店面数', 'CStorefrontCount'),
    field('签约日期', 'strCreatedate'),
    field('经营类型', 'COperatType'),
    field('经营品牌', 'Cbrand', { wide: true }),
    field('经营商场', 'COperatMarket', { wide: true }),
    field('地址', 'CAddress', { wide: true }),
    field('备注', 'CRemark', { wide: true }),
  ],
  sections: [
    section(
      serversOf,
      [
        field('服务器地址', 'CServerAddress'),
        field('添加日期', 'strCreatedate'),
        field('备注', 'CRemark', { wide: true }),
      ],
      {
        tab: '服务器',
        none: '没有更多数据了',
        buttons: [
          { text: '复制', icon: Copy, does: [{ does: copyAddress }] },
          asks('查看分店', (CRMurls) => ['ZWInsiderCRM_branch', { CRMurls }]),
          asks('使用分析', (CRMurls, { CCustName }) => [
            'ZWInsiderCRM_Analysis',
            { CRMurls, CCustName: textOf(CCustName) },
          ]),
          asks('操作日志', (CRMurls) => ['ZWInsiderCRM_Operate', { CRMurls }]),
        ],
      },
    ),
    section(
      ({ Itemcontract }: FirmRecord) => Itemcontract,
      [
        field<Contract>('合同代号', 'CContractCode'),
        field('签约人', 'CContractUser'),
        field('签约日期', 'strCContractDate'),
        field('生效日期', 'strCEffectDate'),
        field('店面单价', 'CStorePrice'),
        field('店面数', 'CStoreCount'),
        field('服务器单价', 'CServerPrice'),
        field('加店单价', 'CAddStorePrice'),
        field('短信费用', 'CNoteFee'),
        field('服务费', 'CServiceFee'),
        field('添加日期', 'strCreatedate'),
        field('添加人', 'CAddUser'),
        field('备注', 'CRemark', { wide: true }),
      ],
      {
        tab: '签约',
        none: '没有更多数据了',
        quantities: [
          field('店面总金额', 'CStoreMoney'),
          field('服务器总金额', 'CServerMoney'),
          field('合同总金额', 'CContractMoney'),
        ],
      },
    ),
    section(
      ({ Itemliaison }: FirmRecord) => Itemliaison,
      [
        field<Contact>('姓名', 'CLinkmanName'),
        field('称呼', 'CContractUser'),
        field('手机号', 'CLinkmanTele1'),
        field('性别', 'CLinkmanSex'),
        field('生日', 'CLinkBirYear'),
        field('生日类型', 'CLinkmanBirthday'),
        field('备注', 'CRemark', { wide: true }),
      ],
      { tab: '联系人', none: '没有更多数据了' },
    ),
  ],
})
