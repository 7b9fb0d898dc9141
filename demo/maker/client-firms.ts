/*
 * Keeps a register of firms, built from a short table, and answers two requests about it. The list
 * request filters by tab and name and returns one page of short rows. The record request looks up
 * one firm by its code and adds its servers, a contract and a contact, all derived from the same
 * firm so that the figures agree.
 */
import type { Contact, Contract, Firm, FirmRecord, FirmRow } from '../../src/modules/client-firms/records.ts'
import { type Business, records } from '../business/business.ts'
import { daysBefore, dayText } from '../business/calendar.ts'
import { type Endpoint, Misuse, ok, post, refused } from '../http/endpoints.ts'
import { pageOf } from '../http/pages.ts'

/** A firm that runs the system. */
interface ClientFirm {
  /**
   * "ZR" and four digits counted from 1, as in ZR0001; the contract code reuses the digits.
   */
  id: string
  name: string
  province: string
  city: string
  owner: string
  mobile: string
  active: boolean
  stores: number
  brands: string
  /**
   * A day as text, which also serves as the date of the contract and of each server entry.
   */
  signed: string
  /** Where its servers lie. */
  servers: { address: string; remark: string }[]
}

/**
 * The order matters: code, phone number, state, signing day and servers follow from a row's
 * position, so a row put in the middle changes all firms after it.
 */
const listed: [name: string, province: string, city: string, owner: string, stores: number, brands: string][] = [
  ['慕居家居', '广东省', '深圳市', '宋怀远', 3, '慕居、拾木、云枕'],
  ['云枕寝具', '浙江省', '杭州市', '沈若琳', 6, '云枕'],
  ['暖山灯饰', '广东省', '中山市', '梁志诚', 2, '暖山'],
  ['木与石定制', '江苏省', '苏州市', '顾明远', 4, '木与石'],
  ['拾木家具', '四川省', '成都市', '何晓峰', 9, '拾木'],
  ['半山软装', '福建省', '厦门市', '林雅芳', 1, '半山'],
  ['青禾儿童家具', '山东省', '青岛市', '孙立军', 5, '青禾、小木屋'],
  ['北岸沙发', '湖北省', '武汉市', '彭海涛', 7, '北岸'],
  ['一方办公家具', '湖南省', '长沙市', '谭晓东', 3, '一方'],
  ['南风藤艺', '广西', '南宁市', '韦春燕', 2, '南风'],
  ['和木全屋', '陕西省', '西安市', '高建平', 8, '和木'],
  ['光年厨柜', '河南省', '郑州市', '郭丽娜', 4, '光年'],
  ['雅舍窗帘', '安徽省', '合肥市', '程思远', 2, '雅舍'],
  ['原点床垫', '重庆市', '重庆市', '蒋文博', 3, '原点'],
]

/**
 * With 14 rows, indexes 3, 8 and 13 come out inactive, which fills the "invalid" tab. Phone
 * numbers keep eleven digits, the last being 13910931555. Signing days run from 430 to 2250 days
 * before today. Only the first firm lists the address of this business; the port for the other
 * address is taken from behind its colon, so the address has to carry one.
 */
const clientFirms = records<ClientFirm>('client firms', ({ address, today }) =>
  listed.map(([name, province, city, owner, stores, brands], index) => ({
    id: `ZR${String(index + 1).padStart(4, '0')}`,
    ...{ name, province, city, owner, stores, brands },
    mobile: `139${10020034 + index * 70117}`,
    active: index % 5 !== 3,
    signed: dayText(daysBefore(today, 430 + index * 140, 9)),
    servers: [
      ...(index ? [] : [{ address: `http://${address}`, remark: '正式服务器' }]),
      // Nobody ever hears from it.
      { address: `http://asleep.localhost:${address.split(':')[1]}`, remark: index ? '' : '旧服务器，已停用' },
    ],
  })),
)

const row = ({ id, name, province, city, owner, mobile, active }: ClientFirm): FirmRow => ({
  CCustName: name,
  CCustCode: id,
  CProvince: province,
  CCity: city,
  CBoss: owner,
  CMobilePhone: mobile,
  CCustCall: `${owner[0]}总`,
  CState: active ? '有效' : '无效',
  CStage: active ? '正式使用' : '已停用',
})

/**
 * Extends the list row, so a field changed there changes in the full record too.
 */
const card = (firm: ClientFirm): Firm => ({
  ...row(firm),
  CCustSex: '',
  CCustTele: firm.mobile,
  CFexes: '',
  CCustSource: '展会',
  CAddress: `${firm.province}${firm.city}`,
  Cbrand: firm.brands,
  COperatType: '零售',
  COperatMarket: '红星美凯龙、居然之家',
  CStorefrontCount: firm.stores,
  strCreatedate: firm.signed,
  CRemark: '',
})

/**
 * For ZR0001 with three stores the code is HT0001-01 and the sum 2800 × 3 + 5000 + 300 + 1200 =
 * 14900. The price for an added store is told but not part of the sum.
 */
function contract({ id, owner, stores, signed }: ClientFirm): Contract {
  const [store, server, messages, service] = [2800, 5000, 300, 1200]
  return {
    CContractCode: `HT${id.slice(2)}-01`,
    CContractUser: owner,
    CStorePrice: store,
    CStoreCount: stores,
    CStoreMoney: store * stores,
    CServerPrice: server,
    CServerMoney: server,
    CNoteFee: messages,
    CServiceFee: service,
    CContractMoney: store * stores + server + messages + service,
    CAddStorePrice: 1800,
    strCContractDate: signed,
    strCEffectDate: signed,
    strCreatedate: signed,
    CAddUser: '许诺',
    CRemark: '次年起按服务费续约',
  }
}

const contact = ({ owner, mobile }: ClientFirm): Contact => ({
  CLinkmanName: owner,
  CContractUser: `${owner[0]}总`,
  CLinkmanTele1: mobile,
  CLinkmanSex: '',
  CLinkBirYear: '1982-06-18',
  CLinkmanBirthday: '公历',
  CRemark: '微信同号',
})

/**
 * The keys are compared with strtype exactly, including their uneven letter case.
 */
const tabs: Record<string, (firm: ClientFirm) => boolean> = {
  all: () => true,
  Effective: ({ active }) => active,
  invalid: ({ active }) => !active,
}

/** The maker's register of the firms that run the system. */
export const endpoints = (business: Business): Endpoint[] => [
  post(
    '/ZWInsiderCRM/GetCustList',
    ['strQuery', 'pageSize', 'pageIndex', 'strtype'],
    ({ strQuery, pageSize, pageIndex, strtype }) => {
      const isIn = tabs[strtype]
      if (!isIn) throw new Misuse(`there is no tab "${strtype}"`)
      // An empty query is contained in every name and so keeps the whole tab.
      const found = business.all(clientFirms).filter((firm) => isIn(firm) && firm.name.includes(strQuery))
      // The total counts all matches before the page is cut: "Effective" without a query tells 11,
      // whatever the page size.
      return ok({ list: pageOf(found, pageIndex, pageSize).map(row), total: found.length })
    },
  ),
  post('/ZWInsiderCRM/GetCustItemByCustCode', ['strCustCode'], ({ strCustCode }) => {
    const firm = business.find(clientFirms, strCustCode)
    // An unknown code is an ordinary refusal here, while an unknown tab above counts as a mistake
    // in the app.
    if (!firm) return refused('该客户不存在！')
    const record: FirmRecord = {
      list: [card(firm)],
      ItemServer: firm.servers.map(({ address, remark }) => ({
        CServerAddress: address,
        strCreatedate: firm.signed,
        CRemark: remark,
      })),
      Itemcontract: [contract(firm)],
      Itemliaison: [contact(firm)],
    }
    return ok(record)
  }),
]
