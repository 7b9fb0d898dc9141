import type { Staff } from './staff.ts'

/**
 * Every right that exists: a module's own, the form that its operations are asked under, and the operations, each
 * written as it follows the module's id.
 */
const modules: [module: string, name: string, form?: string, operations?: string][] = [
  ['M02I02', '老客户', 'frmCustData', 'I02'],
  ['M02I05', '设计师', 'frmCustSJS', 'I02'],
  ['M02I09', '客户配送计划', 'FrmSendPlan', '01 02 03'],
  ['M02I12', '销售机会', 'frmPreCustomer', 'I01 I02'],
  ['M02I13', '回访记录', 'frmSendRevisit', 'I04 I05 I07'],
  ['M02I14', '服务记录', 'FrmCustService', 'I01 I05 I07 I08'],
  ['M02I19', '积分兑换'],
  ['M02I21', '售后处理', 'frmSaleService', 'I02 I04 I05 I08 I09 I11'],
  ['M02I27', '活动管理', 'frmCustActivity', 'I04 I08'],
  ['M02I30', '产品分享', 'frmshareffg', '01 02 03'],
  ['M02I31', '活动分享', 'frmshareActivities', '01 02 03'],
  ['M02I32', '案例分享', 'frmshareExamples', '01 02 03'],
  ['M02I35', '客户公海', 'frmPreCustomerPublic', '01'],
  ['M03I02', '产品资料', 'FrmProduct', 'I01 I02'],
  ['M04I00', '客户订单', 'FrmOrder', 'I01 I02 I04 I07 I08 I10 I11 I19 I33 I43 I44 I58'],
  ['M04I023', '门店日报', undefined, 'I01 I02'],
  ['M04I0243', '周报分析'],
  ['M04I04', '客户其他应收', 'frmOtherPayBill', 'I01 I04 I07 I08'],
  ['M04I05', '客户送货单', 'frmSendOut', 'I01 I04 I05 I15 I16 I22'],
  ['M04I06', '客户退货单', 'frmCustReturn', 'I01 I02 I04 I05 I07 I12 I17'],
  ['M04I08', '预收款冲账', 'frmPrePayForOrder', '02'],
  ['M04I11', '产品销售排行'],
  ['M04I12', '客户销售排行'],
  ['M04I17', '销售汇总统计'],
  ['M04I29', '客户订单变更', 'frmOrderUpdate', '01 02 04 07 08 12'],
  ['M04I40', '巡店管理', 'frmShopInspection', '02 04 05'],
  ['M04I48', '月报', 'frmKPMonth', 'I02 I03'],
  ['M04I51', '销售龙虎榜'],
  ['M04I52', '门店龙虎榜'],
  ['M05I02', '工厂入库单', 'frmSendIn', 'I01 I02 I04 I05 I10'],
  ['M05I03', '工厂退货单', 'frmPchsReturn', 'I02 I04 I05 I08 I11'],
  ['M05I04', '工厂其他应付', 'frmPchsOtherNeedPay', 'I04 I07 I08'],
  ['M05I07', '其他入库单', 'frmStkInOther', 'I02 I04 I05 I08'],
  ['M05I08', '其他出库单', 'frmStkOutOther', 'I02 I04 I05 I08 I10 I11'],
  ['M05I09', '库存查询', undefined, 'I09'],
  ['M05I10', '库存月结', 'frmStkTrans', 'I04'],
  ['M05I11', '产品收发'],
  ['M05I13', '仓库调拨单', 'FrmStkDBD', 'I01 I02 I04 I05 I09 I10 I11 I16'],
  ['M05I14', '仓库盘点表', 'FrmCheckStore', 'I06'],
  ['M05I17', '库存按客户留货', 'frmInStoreSetCust', 'I01 I03'],
  ['M05I20', '借货管理', 'frmStkBorrow', 'I02 I04 I05 I08 I09'],
  ['M05I21', '还货管理', 'frmStkLend', 'I02 I04 I08 I10'],
  ['M06I01', '财务收入单', 'frmInPayBill', 'I04 I07'],
  ['M06I02', '财务支出单', 'frmFeiPaybill', 'I01 I02 I04 I05 I07 I08 I09'],
  ['M06I06', '客户收款单', 'frmPaybill', 'I01 I02 I03 I04 I05 I11'],
  ['M06I07', '工厂付款单', 'frmPchsPayBill', 'I01 I02 I04 I05 I08 I09 I10'],
  ['M06I08', '内部转账单', 'frmTransBill', 'I04 I07'],
  ['M06I10', '商场对账单', 'frmMarketPayBill', 'I04 I05 I07'],
  ['M06I11', '个人业绩'],
  ['M06I13', '财务合同单', 'frmFinancialContract', 'I04 I07'],
  ['M06I17', '财务预付单', 'frmPrePayForPayout', 'I04 I05 I07 I08'],
  ['M06I19', '财务记账单', 'frmFinancialAccountsheet', 'I02 I04 I05 I07'],
  ['M07I01', '员工资料', 'FrmStaffData', 'I01 I02'],
  ['M09I01', '用户权限', 'FrmUser', 'I02 I03'],
  ['M09I02', 'MAC 设置'],
  ['M09I06', '关闭系统'],
  ['M10I01', '工厂订货单', 'frmPchsOrder', 'I01 I02 I04 I05 I11 I16'],
  ['M10I03', '进销存查询'],
  ['M10I06', '摆场申请', 'frmBranchShow', '01 02 05 06 07 11'],
  ['M10I08', '订货变更'],
  ['M11I01', '审批单', 'frmsuperiorapply', '01 02 03 04 05'],
  ['M999702', '客流统计'],
  ['M999707', '人脸识别', 'frmFaceAI'],
  ['M999708', '人脸识别打标', 'frmFaceAI'],
  ['M999710', '人脸识别合并', 'frmFaceAI'],
]

/** What each kind of person may do: "*" takes in everything that begins so, "-" takes it away again. */
const roles = {
  manager: '* -M05I10* -M06I07I08',
  sales:
    'M02I02* M02I05* M02I12* M02I14* M02I3* M03I02 M04I00* -M04I00I07 -M04I00I08 -M04I00I11 -M04I00I19 M04I023* M04I08* M04I11 M04I29* -M04I2904 -M04I2907 M04I51 M05I09 M06I06 M06I06I01 M06I11 M11I01 M11I0101',
  warehouse:
    'M02I09* M03I02 M04I05* M04I06 M05I* -M05I04* -M05I10* -M05I02I10 -M05I03I08 -M05I07I08 -M05I08I08 -M05I13I16 -M05I20I09 -M05I21I10 M10I01 M10I03',
  accountant:
    'M04I00 M04I00I11 M04I00I19 M04I2902 M04I04* M04I08* M05I02 M05I02I10 M05I03 M05I03I08 M05I04* M05I07 M05I07I08 M05I08 M05I08I08 M05I10* M05I13 M05I13I16 M05I20 M05I20I09 M05I21 M05I21I10 M06* M10I03 M11I01*',
  driver: 'M04I05 M04I05I16',
} satisfies Record<string, string>

export type Role = keyof typeof roles

/** The rights that a tab of the app asks for at once. */
const tabs: Record<string, string> = {
  index: 'M02I12 M04I00I01 M04I023 M04I00 M04I51',
  work: 'M02I09 M02I12 M02I13 M02I14 M02I19 M02I21 M02I27 M02I30 M02I31 M02I32 M02I35 M03I02 M04I00 M04I00I01 M04I023 M04I0243 M04I04 M04I05 M04I05I01 M04I05I16 M04I06 M04I08 M04I11 M04I12 M04I17 M04I29 M04I40 M04I48 M04I51 M04I52 M05I02 M05I02I01 M05I03 M05I04 M05I07 M05I08 M05I09 M05I09I09 M05I10 M05I11 M05I13 M05I13I01 M05I14 M05I17 M05I20 M05I21 M06I01 M06I02 M06I06 M06I07 M06I08 M06I10 M06I11 M06I13 M06I17 M06I19 M07I01 M09I01 M09I01I03 M09I02 M10I01 M10I03 M10I06 M10I08 M11I01 M999702',
  cust: 'M02I02 M02I05 M02I12 M02I35',
  my: 'M09I06',
}

/** The form under which each right is asked; undefined where any will do. */
const forms = new Map<string, string | undefined>(
  modules.flatMap(([module, , form, operations]) => [
    [module, module.startsWith('M999') ? form : 'FrmMDIMain'] as const,
    ...(operations?.split(' ').map((operation) => [module + operation, form] as const) ?? []),
  ]),
)

const fits = (right: string, pattern: string) =>
  pattern.endsWith('*') ? right.startsWith(pattern.slice(0, -1)) : right === pattern

export function holds({ role }: Staff, right: string): boolean {
  let held = false
  for (const rule of roles[role].split(' ')) {
    const taken = rule.startsWith('-')
    if (fits(right, taken ? rule.slice(1) : rule)) held = !taken
  }
  return held
}

/** The rights of one tab that somebody holds; undefined for a tab that doesn't exist. */
export const rightsOfTab = (member: Staff, tab: string) => tabs[tab]?.split(' ').filter((right) => holds(member, right))

/** What is wrong with asking for a right under a form, if anything is. */
export function faultOfRight(right: string, form: string): string | undefined {
  if (!forms.has(right)) return `there is no right "${right}"`
  const expected = forms.get(right)
  if (expected && expected.toLowerCase() !== form.toLowerCase())
    return `the right ${right} is asked with objform "${expected}", not "${form}"`
}
