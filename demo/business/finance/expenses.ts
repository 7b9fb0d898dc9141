/** What money is spent on: the categories of a sheet, and the finer ones of its lines. */
export const expenseTypes = [
  { FeiCode: '运费', FeiDesc: '物流运费' },
  { FeiCode: '租金', FeiDesc: '店面租金' },
  { FeiCode: '水电', FeiDesc: '水电物业费' },
  { FeiCode: '安装', FeiDesc: '安装与维修费' },
  { FeiCode: '推广', FeiDesc: '广告推广费' },
  { FeiCode: '装修', FeiDesc: '展厅装修费' },
  { FeiCode: '佣金', FeiDesc: '设计师佣金' },
  { FeiCode: '办公', FeiDesc: '办公费' },
  { FeiCode: '差旅', FeiDesc: '差旅费' },
]

/**
 * Lines of a sheet are looked up here and the sheet itself in `expenseTypes`. The two lists share
 * no code, so a code of one finds no description in the other.
 */
export const expenseItems = [
  { FeiCode: '干线', FeiDesc: '工厂到仓干线运费' },
  { FeiCode: '市内', FeiDesc: '市内送货运费' },
  { FeiCode: '搬楼', FeiDesc: '无电梯搬楼费' },
  { FeiCode: '月租', FeiDesc: '商铺月租' },
  { FeiCode: '物业', FeiDesc: '物业管理费' },
  { FeiCode: '电费', FeiDesc: '展厅电费' },
  { FeiCode: '水费', FeiDesc: '水费' },
  { FeiCode: '装柜', FeiDesc: '柜类安装费' },
  { FeiCode: '补漆', FeiDesc: '补漆修复费' },
  { FeiCode: '投放', FeiDesc: '短视频投放' },
  { FeiCode: '物料', FeiDesc: '印刷与活动物料' },
  { FeiCode: '灯光', FeiDesc: '展厅灯光改造' },
  { FeiCode: '软装', FeiDesc: '陈列软装饰品' },
  { FeiCode: '设计', FeiDesc: '设计师推荐佣金' },
  { FeiCode: '耗材', FeiDesc: '办公耗材' },
  { FeiCode: '快递', FeiDesc: '色板与合同快递' },
  { FeiCode: '交通', FeiDesc: '高铁与市内交通' },
  { FeiCode: '住宿', FeiDesc: '住宿费' },
]

/** The costs that a customer's order can have, and whether they go to its designer. */
export const orderCosts: Record<string, boolean> = {
  客户订单: false,
  订单佣金费: true,
  订单定制费: false,
  订单货运费: false,
  订单设计费: true,
  订单税费: false,
  订单质保金: false,
  订单附加费: false,
}

/** What a sheet is written for. */
export interface Purpose {
  /**
   * A `FeiCode` of `expenseTypes`. The compiler takes any text, and a code that isn't listed there
   * leaves the sheet without a description.
   */
  type: string
  /** The partner's code. */
  partner: string
  /**
   * The exact text 银行转账 has effects: only then does a sheet show the partner's bank, and only then
   * can it carry a fee of 5.5.
   */
  pays: string
  /**
   * `item` is a `FeiCode` of `expenseItems`, and `amount` is the lowest that a sheet will have,
   * since the variation is only added to it.
   */
  lines: [item: string, amount: number, remark: string][]
  /** The step by which amounts differ from one sheet to the next. */
  varies: number
  /** The kind of order cost, where it belongs to a customer's order. */
  order?: string
  /**
   * Not used when the order cost goes to the designer, whose name is put there instead. In other
   * cases a missing receiver becomes an empty text.
   */
  receiver?: string
  /**
   * Free text about where the money goes, which may run over several lines. It's copied whatever
   * the way of payment.
   */
  receives?: string
  /**
   * Stands on the sheet as a whole; remarks on single costs belong to `lines`.
   */
  remark: string
}

/**
 * Used in turn by the sheets: with ten entries, indexes 0, 10 and 20 share the first. An `order`
 * must be a key of `orderCosts`, because an unknown one would count as not going to the designer.
 * Where there is no `order`, `partner` also leads to the contract, so the rent of 72000 for SC01
 * has to agree with the monthly sum in its lease.
 */
export const purposes: Purpose[] = [
  {
    type: '运费',
    partner: 'WL02',
    pays: '微信',
    lines: [
      ['市内', 260, '沙发与茶几一车'],
      ['搬楼', 120, '六楼无电梯'],
    ],
    varies: 10,
    order: '订单货运费',
    receiver: '陈师傅',
    remark: '',
  },
  {
    type: '租金',
    partner: 'SC01',
    pays: '银行转账',
    lines: [
      ['月租', 72000, ''],
      ['物业', 3600, '含空调延时'],
    ],
    varies: 0,
    receiver: '海岸家居广场管理处',
    receives: '户名：海岸家居广场管理有限公司\n账号：7559 0012 3456 801\n备注请写明铺位号 B2-18',
    remark: '本月租金与物业费',
  },
  {
    type: '安装',
    partner: 'FW01',
    pays: '银行转账',
    lines: [
      ['装柜', 360, '四门衣柜两件'],
      ['补漆', 80, ''],
    ],
    varies: 20,
    order: '客户订单',
    receiver: '刘师傅',
    remark:
      '衣柜右侧门板运输途中磕碰，师傅现场补漆后客户基本满意，但要求一个月后回访确认有无色差；如仍有色差，由工厂补发门板并承担二次上门费用，请售后跟进并把结果补写在本单。',
  },
  {
    type: '推广',
    partner: 'FW02',
    pays: '银行转账',
    lines: [
      ['投放', 6800, '同城 10 公里'],
      ['物料', 1250, '易拉宝 6 个，折页 500 份'],
    ],
    varies: 150,
    receiver: '光合广告设计',
    remark: '周末团购活动',
  },
  {
    type: '佣金',
    partner: 'FW03',
    pays: '银行转账',
    lines: [['设计', 1880, '成交额 5%']],
    varies: 120,
    order: '订单佣金费',
    receives: '建设银行 6217 0000 1234 5678',
    remark: '',
  },
  {
    type: '水电',
    partner: 'SC02',
    pays: '银行转账',
    lines: [
      ['电费', 4260, '上月抄表 5325 度'],
      ['水费', 86.5, ''],
    ],
    varies: 35,
    remark: '',
  },
  {
    type: '运费',
    partner: 'WL01',
    pays: '银行转账',
    lines: [['干线', 5100, '60 方，整车']],
    varies: 85,
    receiver: '顺达家具物流',
    remark: '到货 3 件外箱破损，已拍照。\n开箱检查后产品完好。\n下次要求司机加护角。',
  },
  {
    type: '装修',
    partner: 'FW03',
    pays: '银行转账',
    lines: [
      ['灯光', 12800, '轨道灯 64 盏'],
      ['软装', 5400, '挂画、绿植、抱枕'],
    ],
    varies: 300,
    remark: '客厅区翻新第一期',
  },
  {
    type: '办公',
    partner: 'QT99',
    pays: '现金',
    lines: [
      ['耗材', 218, '打印纸与硒鼓'],
      ['快递', 46, ''],
    ],
    varies: 6,
    remark: '',
  },
  {
    type: '差旅',
    partner: 'QT99',
    pays: '支付宝',
    lines: [
      ['交通', 386, '佛山看样'],
      ['住宿', 329, '一晚'],
    ],
    varies: 12,
    receiver: '李雯',
    remark: '看新品，随行两人',
  },
]
