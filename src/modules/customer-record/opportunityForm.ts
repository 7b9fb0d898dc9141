import { type CustomerForm, customerRow } from '@/business/customer/fields'
import { customerForm, portraitOf, portraitSent } from '@/business/customer/form'
import type { CustomerRecord, Flags } from '@/business/customer/records'
import { chooseTags } from '@/business/tags/chooseTags'
import { customerTags } from '@/business/tags/tags'
import { confirm } from '@/host/dialogs'
import { toast } from '@/host/toast'
import type { AppWindow, Extras } from '@/host/windows'
import { now } from '@/kit/dates'
import { type Filled, saysSame } from '@/kit/form/definition'
import { documentForm } from '@/kit/form/documentForm'
import { encodeRemark } from '@/kit/texts'
import { rowsIn } from '@/kit/values'
import { sayWhy, tenant } from '@/server/request'
import { currentUser } from '@/server/session'

/** A sales opportunity as lists tell of one. */
interface Listed extends Pick<CustomerRecord, 'CustName' | 'CustMob' | 'CustCode' | 'StaffName'> {
  fPreCode: string
}

/** What a new one starts with. */
const usual = () => ({ PreDate: now(), FNation: '汉族', CustGrade: '意向', CustFrom: '自然进店' })

/** Later, tags are changed on the customer's own page. */
const chooseFirstTags = ({ tagCodes }: CustomerForm, here: AppWindow) =>
  chooseTags(here, {
    title: '客户标签',
    from: customerTags,
    marked: tagCodes.split(','),
    accept(tags) {
      if (tags.length)
        return {
          tagNames: tags.map(({ TagName }) => TagName).join(' '),
          tagCodes: tags.map(({ TagCode }) => TagCode).join(','),
        }
      toast('请至少选择一个标签')
    },
  })

/** The server knows by their numbers whether somebody has written them down before; the person may go on all the same. */
async function asksForTwins({ form }: Filled<CustomerForm>, here: AppWindow) {
  const reply = await tenant.post<{ status?: string } | null>('/PreCustomer/getPreCustTipForMob', {
    preCustcode: form.FPreCode,
    strcustmob: form.CustMob,
    strcusttel: form.CustTel,
  })
  if (reply.ok) {
    const isFine = reply.data?.status === 'OK'
    form.hasNoTwin = isFine
    if (!isFine) toast(reply.message || '客户资料未通过检查，没有保存')
    return isFine
  }
  if (!reply.failure) return confirm(here, { title: '继续添加意向客户', message: reply.message })
  sayWhy(reply, '接口调用数据失败，请联系管理员！')
  return false
}

export default documentForm<CustomerForm, Extras<'customer_add'>, CustomerRecord[] | null>({
  title: (adds) => (adds ? '登记销售机会' : '修改销售机会'),
  adds: ({ custcode }) => !custcode,
  load: ({ custcode, custType }) =>
    custcode ? { path: '/precustomer/getdetailbycustcode', method: 'GET', fields: { custcode, custType } } : undefined,
  start({ custcode }, found) {
    const record = custcode ? found?.[0] : usual()
    return record && customerForm({ ...record, FPreCode: custcode ?? '' })
  },
  missing: '客户资料不存在,请重新选择!',
  asides: [
    {
      request: () => ({ path: '/PreCustomer/GetGridConfig' }),
      fills: (reply: { list: Flags[] | null } | null) => ({ flags: reply?.list?.[0] ?? {} }),
    },
  ],
  rows: [
    {
      heading: '基本信息',
      rows: [
        customerRow('CustName', 'CustZipCode'),
        { ...customerRow('CustMob'), note: '注：手机号和微信号必填其一' },
        { ...customerRow('CustTel'), label: '微信/电话', required: true, when: () => true },
        customerRow('CustGrade'),
        customerRow('CustFrom'),
        customerRow('PreDate'),
        customerRow('FJDTime'),
        customerRow('fJobLinkName'),
        customerRow('CustLinkName'),
        customerRow('SJSName'),
        customerRow('HeadPortrait'),
      ],
    },
    {
      heading: '房产信息',
      rows: [
        customerRow('FXQ'),
        customerRow('CustAddress'),
        customerRow('FF', 'FT', 'FM2'),
        customerRow('FHouseStatus'),
        customerRow('FHouseStyle'),
      ],
    },
    {
      heading: '接待信息',
      rows: [
        customerRow('PreDiscount'),
        customerRow('PreMaybe'),
        customerRow('PreDisReason'),
        customerRow('Remark'),
        customerRow('CustInstrest'),
        customerRow('FImportant3'),
        customerRow('FImportant2'),
        customerRow('FYXPP'),
        customerRow('CustRelation'),
        customerRow('FImportant1'),
        customerRow('fJdProcess'),
      ],
    },
    {
      heading: '更多信息',
      rows: [
        {
          label: '客户标签',
          key: 'tagNames',
          as: 'asked',
          asks: chooseFirstTags,
          when: ({ FPreCode, tagCodes }) => !FPreCode || !!tagCodes,
        },
        customerRow('FGrade'),
        customerRow('FNation'),
      ],
    },
  ],
  /** Another name is another customer. */
  settled: (_, key) => key === 'CustLinkName' && { CustLink: '' },
  pictures: portraitOf('客户'),
  checks: [{ stop: ({ form }) => !form.CustName.trim() && '客户姓名不能为空或者为空格!', frees: true }],
  consent: [{ does: asksForTwins }],
  save: ({ form, adds }) => ({
    path: adds ? '/precustomer/add' : '/precustomer/edit',
    fields: {
      ...(!adds && { FPreCode: form.FPreCode, CustCode: form.CustCode }),
      CustName: form.CustName,
      HeadPortrait: portraitSent(form),
      CustZipCode: form.CustZipCode,
      FNation: form.FNation,
      FGrade: form.FGrade,
      CustMob: form.CustMob,
      CustTel: form.CustTel,
      PreDate: form.PreDate,
      Position: form.Position,
      CustAddress: form.CustAddress,
      Longitude: form.Longitude,
      Latitude: form.Latitude,
      PreDiscount: form.PreDiscount,
      PreDisReason: form.PreDisReason,
      PreMaybe: form.PreMaybe,
      Remark: form.Remark,
      CustInstrest: form.CustInstrest,
      FImportant3: form.FImportant3,
      CustRelation: form.CustRelation,
      FJDTime: form.FJDTime,
      ...(adds && { tagCodes: form.tagCodes }),
      FXQ: form.FXQ,
      FF: form.FF,
      FT: form.FT,
      FM2: form.FM2,
      FImportant1: form.FImportant1,
      FImportant2: form.FImportant2,
      FYXPP: form.FYXPP,
      CustFrom: form.CustFrom,
      FHouseStatus: form.FHouseStatus,
      CustGrade: form.CustGrade,
      FHouseStyle: form.FHouseStyle,
      fJobLink: form.FJobLink,
      CustLinkName: form.CustLinkName,
      CustLink: form.CustLink,
      fJdProcess: encodeRemark(form.fJdProcess),
      SJSName: form.SJSName,
      SJSLink: form.SJSLink,
    },
  }),
  stored: ({ tagCodes }) => ({ storedTags: tagCodes }),
  // A change says nothing of tags: what was chosen after the customer was added goes by itself.
  finishes: [
    {
      request: ({ form: { FPreCode: custcode, tagCodes: tagcodes, storedTags }, adds }) =>
        adds || tagcodes === storedTags ? undefined : { path: '/tag/lightuptag', fields: { custcode, tagcodes } },
    },
  ],
  findsAdded: {
    request: ({ CustGrade, CustMob, CustName }) => ({
      path: '/precustomer/getprecustomerlist',
      method: 'GET',
      fields: {
        strCustGrade: CustGrade,
        strSearchCondition: CustMob || CustName,
        followDataType: '',
        folowDayType: '',
        strTagCode: '',
        CodeCount: 0,
        PageIndex: 1,
        PageSize: 50,
      },
    }),
    isDistinct: ({ CustMob, hasNoTwin }) => !!CustMob && !!hasNoTwin,
    /** Two who look the same may be two people, and a colleague may have written the same one down meanwhile. */
    fills(reply, added) {
      const own = { ...added, StaffName: currentUser()?.UserName ?? '' }
      const same = rowsIn<Listed>(reply).filter((row) => saysSame(row, own, ['CustName', 'CustMob', 'StaffName']))
      const [{ fPreCode, CustCode } = {}] = same.length === 1 ? same : []
      return fPreCode ? { FPreCode: fPreCode, CustCode: CustCode ?? '' } : undefined
    },
  },
  saves: '立即提交',
  savesInTitle: '立即提交',
  stays: true,
  tells: (_, opener) => opener?.call('refresh'),
})
