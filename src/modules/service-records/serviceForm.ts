import { customerSearch, type FoundCustomer } from '@/business/lookup/customers'
import { allStaff } from '@/business/lookup/organisation'
import { callWindow, type Extras } from '@/host/windows'
import { dayKey, dayOf } from '@/kit/dates'
import { asJson, type Row, textsOf } from '@/kit/form/definition'
import { documentForm } from '@/kit/form/documentForm'
import type { Lookup } from '@/kit/lookup/lookup'
import { currentUser } from '@/server/session'
import type { ServiceRecord } from './records'

/** Fields that a stored record fills as they are. */
const stored = [
  'CustName',
  'CustCode',
  'CustMob',
  'BranchName',
  'fCstAddress',
  'ComCode',
  'JobNum',
  'fServiceType',
  'fService',
  'fCust',
  'fGet',
  'fSuggest',
  'JobNumHelp',
  'JobNumHelpName',
  'fRemark',
  'fbuydemand',
  'ff',
  'ft',
  'fm2',
] as const

interface Service extends Record<(typeof stored)[number], string> {
  fid: ServiceRecord['fid'] | undefined
  /** Nobody whom the server knows yet: name and mobile are typed. */
  isNew: boolean
  /** The customer is given from the start. */
  isGiven: boolean
  search: string
  fSale: string
  STime: string
  Birthday: string
  /** Stays empty where nobody has said it. */
  fBDateType: string
  orderdealinfo: string
  /** Addresses of its pictures. */
  Images: string
}

const empty = textsOf({} as Record<(typeof stored)[number], string>, [...stored])

function newService(): Service {
  const me = currentUser()
  return {
    ...empty,
    fid: undefined,
    BranchName: me?.UserAdress ?? '',
    ComCode: me?.UserComCode ?? '',
    isNew: false,
    isGiven: false,
    search: '',
    fSale: '',
    STime: dayKey(),
    Birthday: '',
    fBDateType: '公历',
    orderdealinfo: '',
    Images: '',
  }
}

/** What belongs to somebody whom the server knows. */
const noCustomer = { CustCode: '', fCstAddress: '', ff: '', ft: '', fm2: '', Birthday: '', fbuydemand: '' }

const taken = (found: FoundCustomer, { CustCode }: Service): Partial<Service> => ({
  ...(CustCode && noCustomer),
  ...textsOf(found, ['CustName', 'CustCode', 'CustMob', 'ff', 'ft', 'fm2', 'Birthday', 'fBDateType']),
  fCstAddress: found.custaddress,
  ComCode: found.comCode,
  BranchName: found.comName,
  isNew: false,
})

const serviceTypes: Lookup<{ fCustServiceTypeName: string }> = {
  request: { path: '/CustService/GetServiceType', method: 'GET' },
  rows: 'item',
  value: 'fCustServiceTypeName',
  text: 'fCustServiceTypeName',
}
const serviceItems: Lookup<{ fCustServiceItemName: string }> = {
  request: { path: '/CustService/GetServiceproject', method: 'GET' },
  rows: 'item',
  value: 'fCustServiceItemName',
  text: 'fCustServiceItemName',
}

const isLookedUp = ({ isGiven }: Service) => !isGiven
/** Whoever isn't new stands there once they are found. */
const isThere = ({ isNew, CustName }: Service) => isNew || !!CustName
const isKnown = ({ isNew }: Service) => !isNew
const staffRow = (
  label: string,
  key: 'fSale' | 'JobNumHelpName',
  code: 'JobNum' | 'JobNumHelp',
  hint: string,
): Row<Service> => ({
  label,
  key,
  code,
  as: 'option',
  from: allStaff,
  guard: 2000,
  hint,
})

export default documentForm<Service, Extras<'ServiceRecord_add'>>({
  title: (adds) => (adds ? '添加服务记录' : '修改服务记录'),
  adds: ({ hqj_li }) => hqj_li !== false,
  start({ hqj_li, hqj_liorder, datacodeA, orderdealinfo = '', userInfo }) {
    const fresh = newService()
    if (hqj_li === false && datacodeA) {
      return {
        ...fresh,
        ...textsOf(datacodeA, [...stored]),
        fid: datacodeA.fid,
        isGiven: true,
        fSale: datacodeA.StaffName ?? '',
        STime: dayOf(datacodeA.STime),
        Birthday: dayOf(datacodeA.Birthday),
        fBDateType: datacodeA.fBDateType ?? '',
        orderdealinfo,
        Images: datacodeA.fCstServiceImages ?? '',
      }
    }
    const customer = hqj_liorder === false ? userInfo?.[0] : undefined
    return {
      ...fresh,
      ...(customer && {
        isGiven: true,
        ...textsOf(customer, ['CustName', 'CustMob', 'CustCode']),
        BranchName: customer.Comname ?? '',
        ComCode: customer.Comcode ?? '',
        fCstAddress: customer.CustAddress ?? '',
      }),
    }
  },
  rows: [
    {
      heading: '客户资料',
      turns: { label: '新客户', key: 'isNew', when: isLookedUp },
      rows: [
        {
          label: '手机号',
          key: 'search',
          as: 'text',
          hint: '根据手机号或姓名匹配客户信息',
          when: (form) => isLookedUp(form) && !form.isNew,
          button: customerSearch('CustCode', taken),
        },
        {
          label: '客户',
          key: 'CustName',
          as: 'text',
          leads: true,
          required: true,
          hint: '请输入客户名称',
          when: isThere,
          fixed: isKnown,
        },
        {
          label: '手机',
          key: 'CustMob',
          as: 'digits',
          most: 11,
          required: true,
          hint: '请输入手机号码',
          when: isThere,
          fixed: isKnown,
        },
        { label: '地址', key: 'fCstAddress', as: 'area', hint: '请输入客户地址' },
        { label: '分店', key: 'BranchName', as: 'shown', hint: '请选择分店' },
      ],
    },
    {
      heading: '服务情况',
      rows: [
        {
          label: '服务类型',
          key: 'fServiceType',
          as: 'option',
          from: serviceTypes,
          guard: 2000,
          required: true,
          hint: '请选择服务类型',
        },
        {
          label: '服务项目',
          key: 'fService',
          as: 'option',
          from: serviceItems,
          guard: 2000,
          required: true,
          hint: '请选择服务项目',
        },
        { label: '服务日期', key: 'STime', as: 'date', hint: '请选择服务日期' },
        staffRow('服务人员', 'fSale', 'JobNum', '请选择服务人员'),
        staffRow('服务协助', 'JobNumHelpName', 'JobNumHelp', '请选择协助人员'),
        { label: '客户留言', key: 'fCust', as: 'area', hint: '请输入客户留言' },
        { label: '服务收获', key: 'fGet', as: 'area', hint: '请输入服务收获' },
        { label: '跟踪建议', key: 'fSuggest', as: 'area', hint: '请输入跟踪建议' },
        { label: '备注', key: 'fRemark', as: 'area', hint: '请输入备注' },
      ],
    },
    'pictures',
    [
      {
        label: '房产状况',
        key: 'ff',
        as: 'digits',
        unit: '房',
        and: [
          { label: '', key: 'ft', as: 'digits', unit: '厅' },
          { label: '', key: 'fm2', as: 'number', unit: '平方' },
        ],
      },
      { label: '生日信息', key: 'Birthday', as: 'date' },
      { label: '生日类型', key: 'fBDateType', as: 'option', open: true, from: ['公历', '农历'] },
      { label: '购买需求', key: 'fbuydemand', as: 'area' },
      { label: '成交情况', key: 'orderdealinfo', as: 'shown', when: ({ fid }) => fid !== undefined },
    ],
  ],
  settled(form, key) {
    if (key === 'isNew' && form.isNew) return form.CustCode ? noCustomer : undefined
    return key === 'isNew' && { ...noCustomer, CustName: '', CustMob: '' }
  },
  pictures: {
    areas: [{ id: 'Images', caption: '配送图片', note: '单次上传最多九张图片' }],
    upload: '/upfileload/UploadImg3',
    most: 9,
    purpose: { camera: '用于拍照上传服务记录相关图片', gallery: '用于相册上传服务记录相关图片' },
    limits: [{ most: 9, counts: 'new', says: '单次上传照片不能大于9张！' }],
  },
  checks: [
    { stop: ({ form }) => !form.CustName && '客户名称不能为空！！！' },
    { stop: ({ form }) => !form.CustMob && '手机号不能为空！！！' },
    { stop: ({ form }) => !form.BranchName && '请选择分店！！！' },
    { stop: ({ form }) => !form.fServiceType && '请选择服务类型！！！' },
    { stop: ({ form }) => !form.fService && '请选择服务项目！！！' },
  ],
  save: ({ form, adds }) => ({
    path: adds ? '/CustService/SQLAddCstService' : '/CustService/SQLEditCstService',
    fields: asJson({
      strCstService: {
        ...(!adds && { fid: form.fid }),
        CustName: form.CustName,
        CustCode: form.CustCode,
        CustMob: form.CustMob,
        BranchName: form.BranchName,
        fCstAddress: form.fCstAddress,
        ComCode: form.ComCode,
        fSale: form.fSale,
        JobNum: form.JobNum,
        STime: form.STime,
        fServiceType: form.fServiceType,
        fService: form.fService,
        fCust: form.fCust,
        fGet: form.fGet,
        fSuggest: form.fSuggest,
        JobNumHelp: form.JobNumHelp,
        fRemark: form.fRemark,
        fBDateType: form.fBDateType || null,
        fbuydemand: form.fbuydemand,
        ff: form.ff,
        ft: form.ft,
        fm2: form.fm2,
        Birthday: form.Birthday,
        fCstServiceImages: form.Images,
        strnewcust: form.isNew ? 1 : 0,
      },
    }),
  }),
  saves: '立即提交',
  savesInTitle: '立即提交',
  tells({ form, adds }) {
    if (!adds) callWindow('ServiceRecord_detail', 'refresh')
    else callWindow(form.isGiven ? 'customer_details' : 'ServiceRecord', 'refresh')
  },
})
