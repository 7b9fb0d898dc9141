import type { Component } from 'vue'
import type { Tile } from '@/business/tiles/tiles'
import AddressBook from '~icons/ph/address-book-duotone'
import Armchair from '~icons/ph/armchair-duotone'
import ArrowBendUpLeft from '~icons/ph/arrow-bend-up-left-duotone'
import ArrowUUpLeft from '~icons/ph/arrow-u-up-left-duotone'
import ArrowsClockwise from '~icons/ph/arrows-clockwise-duotone'
import ArrowsDownUp from '~icons/ph/arrows-down-up-duotone'
import ArrowsLeftRight from '~icons/ph/arrows-left-right-duotone'
import Bank from '~icons/ph/bank-duotone'
import Barcode from '~icons/ph/barcode-duotone'
import BoxArrowDown from '~icons/ph/box-arrow-down-duotone'
import Calculator from '~icons/ph/calculator-duotone'
import CalendarCheck from '~icons/ph/calendar-check-duotone'
import CalendarDots from '~icons/ph/calendar-dots-duotone'
import CalendarX from '~icons/ph/calendar-x-duotone'
import ChartBar from '~icons/ph/chart-bar-duotone'
import ChartDonut from '~icons/ph/chart-donut-duotone'
import ChartLineUp from '~icons/ph/chart-line-up-duotone'
import ChartPieSlice from '~icons/ph/chart-pie-slice-duotone'
import Chats from '~icons/ph/chats-duotone'
import ClipboardText from '~icons/ph/clipboard-text-duotone'
import Coins from '~icons/ph/coins-duotone'
import Confetti from '~icons/ph/confetti-duotone'
import Couch from '~icons/ph/couch-duotone'
import CrownSimple from '~icons/ph/crown-simple-duotone'
import Desktop from '~icons/ph/desktop-duotone'
import DoorOpen from '~icons/ph/door-open-duotone'
import Factory from '~icons/ph/factory-duotone'
import Footprints from '~icons/ph/footprints-duotone'
import Gift from '~icons/ph/gift-duotone'
import HandArrowDown from '~icons/ph/hand-arrow-down-duotone'
import HandCoins from '~icons/ph/hand-coins-duotone'
import HandDeposit from '~icons/ph/hand-deposit-duotone'
import HandWithdraw from '~icons/ph/hand-withdraw-duotone'
import Headset from '~icons/ph/headset-duotone'
import IdentificationCard from '~icons/ph/identification-card-duotone'
import Images from '~icons/ph/images-duotone'
import Lamp from '~icons/ph/lamp-duotone'
import Layout from '~icons/ph/layout-duotone'
import ListChecks from '~icons/ph/list-checks-duotone'
import ListMagnifyingGlass from '~icons/ph/list-magnifying-glass-duotone'
import LockKey from '~icons/ph/lock-key-duotone'
import MapPinArea from '~icons/ph/map-pin-area-duotone'
import Medal from '~icons/ph/medal-duotone'
import Megaphone from '~icons/ph/megaphone-duotone'
import Money from '~icons/ph/money-duotone'
import NotePencil from '~icons/ph/note-pencil-duotone'
import Notebook from '~icons/ph/notebook-duotone'
import Package from '~icons/ph/package-duotone'
import PhoneCall from '~icons/ph/phone-call-duotone'
import PiggyBank from '~icons/ph/piggy-bank-duotone'
import PresentationChart from '~icons/ph/presentation-chart-duotone'
import Ranking from '~icons/ph/ranking-duotone'
import Scales from '~icons/ph/scales-duotone'
import Scroll from '~icons/ph/scroll-duotone'
import SealPercent from '~icons/ph/seal-percent-duotone'
import ShieldCheck from '~icons/ph/shield-check-duotone'
import ShoppingCartSimple from '~icons/ph/shopping-cart-simple-duotone'
import Signature from '~icons/ph/signature-duotone'
import Signpost from '~icons/ph/signpost-duotone'
import Stamp from '~icons/ph/stamp-duotone'
import Storefront from '~icons/ph/storefront-duotone'
import Swap from '~icons/ph/swap-duotone'
import Timer from '~icons/ph/timer-duotone'
import TrayArrowDown from '~icons/ph/tray-arrow-down-duotone'
import TrayArrowUp from '~icons/ph/tray-arrow-up-duotone'
import Trophy from '~icons/ph/trophy-duotone'
import Truck from '~icons/ph/truck-duotone'
import UserFocus from '~icons/ph/user-focus-duotone'
import UserMinus from '~icons/ph/user-minus-duotone'
import UsersThree from '~icons/ph/users-three-duotone'
import Vault from '~icons/ph/vault-duotone'
import Wallet from '~icons/ph/wallet-duotone'
import Warehouse from '~icons/ph/warehouse-duotone'
import Wrench from '~icons/ph/wrench-duotone'

export interface BenchTile extends Tile {
  /** Four characters at most. */
  caption: string
  icon: Component
  /** The right that shows the tile; the client register belongs to the maker's own people, whatever their rights. */
  shownBy: string
}

export interface TileGroup {
  name: string
  colour: string
  tiles: BenchTile[]
}

export const groups: TileGroup[] = [
  {
    name: '销售',
    colour: '--g-sale',
    tiles: [
      { caption: '销售开单', icon: ShoppingCartSimple, opens: ['order_create_mui'], shownBy: 'M04I00I01' },
      {
        caption: '客户订单',
        icon: ClipboardText,
        opens: ['order'],
        shownBy: 'M04I00',
        recheck: { right: 'M04I00', name: '客户订单管理' },
      },
      {
        caption: '客户收款',
        icon: HandCoins,
        opens: ['receipt'],
        shownBy: 'M06I06',
        recheck: { right: 'M06I06', name: '收款单查询' },
      },
      { caption: '折扣授权', icon: SealPercent, opens: ['Authorization'], shownBy: 'M04I00' },
      {
        caption: '工作日报',
        icon: Notebook,
        opens: ['daily'],
        shownBy: 'M04I023',
        recheck: { right: 'M04I023', name: '门店日报' },
      },
      { caption: '月度报告', icon: CalendarCheck, opens: ['Add_Monthly'], shownBy: 'M04I48' },
      { caption: '订单变更', icon: ArrowsClockwise, opens: ['OrderChange'], shownBy: 'M04I29' },
      { caption: '客户公海', icon: UsersThree, opens: ['HighSeasCustomers'], shownBy: 'M02I35' },
      {
        caption: '销售排行',
        icon: Trophy,
        opens: ['PerformanceRanking', { hqj_li: true }],
        shownBy: 'M04I51',
        reuse: true,
      },
      { caption: '门店排行', icon: Ranking, opens: ['StoreRanking'], shownBy: 'M04I52' },
      { caption: '积分兑换', icon: Gift, opens: ['PointsManagement'], shownBy: 'M02I19' },
      { caption: '门店巡查', icon: Footprints, opens: ['ShopPatrolManagement'], shownBy: 'M04I40' },
    ],
  },
  {
    name: '跟单',
    colour: '--g-follow',
    tiles: [
      { caption: '工厂订货', icon: Factory, opens: ['PchsOrder'], shownBy: 'M10I01' },
      { caption: '采购变更', icon: NotePencil, opens: ['PurchaseChangeOrder'], shownBy: 'M10I08' },
      { caption: '工厂入库', icon: Package, opens: ['warehouseentryOrder'], shownBy: 'M05I02' },
      { caption: '工厂退货', icon: ArrowUUpLeft, opens: ['returndetails'], shownBy: 'M05I03' },
      { caption: '工厂付款', icon: Wallet, opens: ['FactoryPayment'], shownBy: 'M06I07' },
      { caption: '售后单', icon: Wrench, opens: ['AfterSales'], shownBy: 'M02I21' },
      {
        caption: '服务记录',
        icon: Headset,
        opens: ['ServiceRecord'],
        shownBy: 'M02I14',
        recheck: { right: 'M02I14', name: '查看服务记录' },
      },
      { caption: '客户回访', icon: PhoneCall, opens: ['ReturnVisit'], shownBy: 'M02I13' },
      { caption: '借出单', icon: Armchair, opens: ['LoanManagement'], shownBy: 'M05I20' },
      { caption: '归还单', icon: HandArrowDown, opens: ['ReturnManagement'], shownBy: 'M05I21' },
      { caption: '产品收发', icon: ArrowsDownUp, opens: ['ProductReceipt'], shownBy: 'M05I11' },
      { caption: '客户活动', icon: Confetti, opens: ['ActivityManagement'], shownBy: 'M02I27' },
    ],
  },
  {
    name: '配送',
    colour: '--g-deliver',
    tiles: [
      { caption: '送货计划', icon: CalendarDots, opens: ['GetStoSendPlanList'], shownBy: 'M02I09' },
      { caption: '客户送货', icon: Truck, opens: ['warehouseSendOuttryOrder'], shownBy: 'M04I05' },
      { caption: '送货回执', icon: Signature, opens: ['DeliveryReceipt'], shownBy: 'M04I05I16' },
      { caption: '扫码送货', icon: Barcode, opens: ['ScanningDelivery'], shownBy: 'M04I05I01' },
      { caption: '扫码入库', icon: BoxArrowDown, opens: ['ScanningWarehousing'], shownBy: 'M05I02I01' },
      { caption: '扫码调拨', icon: Swap, opens: ['ScanningTransfer'], shownBy: 'M05I13I01' },
      { caption: '扫码移位', icon: MapPinArea, opens: ['Displacement'], shownBy: 'M05I09I09' },
      { caption: '扫码盘点', icon: ListMagnifyingGlass, opens: ['ScanCodeAndCheck'], shownBy: 'M05I14' },
      { caption: '布展申请', icon: Layout, opens: ['DisplayApplication'], shownBy: 'M10I06' },
    ],
  },
  {
    name: '仓库',
    colour: '--g-store',
    tiles: [
      {
        caption: '库存查询',
        icon: Warehouse,
        opens: ['inventory'],
        shownBy: 'M05I09',
        recheck: { right: 'M05I09', name: '仓库金额查询' },
      },
      { caption: '产品资料', icon: Couch, opens: ['product'], shownBy: 'M03I02' },
      {
        caption: '进销存',
        icon: ChartLineUp,
        opens: ['Purchase'],
        shownBy: 'M10I03',
        recheck: { right: 'M10I03', name: '进销存查询' },
      },
      { caption: '仓库调拨', icon: ArrowsLeftRight, opens: ['transferringOrder'], shownBy: 'M05I13' },
      { caption: '其他入库', icon: TrayArrowDown, opens: ['miscellaneous'], shownBy: 'M05I07' },
      { caption: '其他出库', icon: TrayArrowUp, opens: ['otherstorage'], shownBy: 'M05I08' },
      { caption: '盘点单', icon: ListChecks, opens: ['Warehouse'], shownBy: 'M05I14' },
      { caption: '客户退货', icon: ArrowBendUpLeft, opens: ['customerReturnNote'], shownBy: 'M04I06' },
      { caption: '库存预留', icon: LockKey, opens: ['LnventoryRetention'], shownBy: 'M05I17' },
      { caption: '库存月结', icon: CalendarX, opens: ['StoTransallstoreYM'], shownBy: 'M05I10' },
    ],
  },
  {
    name: '财务',
    colour: '--g-money',
    tiles: [
      { caption: '收入单', icon: HandWithdraw, opens: ['FinancialIncome'], shownBy: 'M06I01' },
      { caption: '支出单', icon: HandDeposit, opens: ['FinancialExpenditureSheet'], shownBy: 'M06I02' },
      { caption: '记账单', icon: Calculator, opens: ['FinancialAccounting'], shownBy: 'M06I19' },
      { caption: '合同', icon: Scroll, opens: ['FinancialContract'], shownBy: 'M06I13' },
      { caption: '商场对账', icon: Scales, opens: ['MallStatement'], shownBy: 'M06I10' },
      { caption: '内部转账', icon: Bank, opens: ['InternalTransferDoc'], shownBy: 'M06I08' },
      { caption: '其他应收', icon: Coins, opens: ['CustomerPayable'], shownBy: 'M04I04' },
      { caption: '其他应付', icon: Money, opens: ['OtherPayables'], shownBy: 'M05I04' },
      { caption: '客户预收', icon: PiggyBank, opens: ['PrePayForOrder'], shownBy: 'M04I08' },
      { caption: '财务预付', icon: Vault, opens: ['PrePayForPayout'], shownBy: 'M06I17' },
    ],
  },
  {
    name: '统计',
    colour: '--g-stat',
    tiles: [
      {
        caption: '门店统计',
        icon: Storefront,
        opens: ['saletotalreport'],
        shownBy: 'M02I12',
        recheck: { right: 'M04I00', name: '客户订单管理' },
      },
      { caption: '销售统计', icon: ChartBar, opens: ['BusinessSalesStatistics'], shownBy: 'M04I17' },
      { caption: '产品排行', icon: Medal, opens: ['Product_ranking'], shownBy: 'M04I11' },
      { caption: '客户排行', icon: CrownSimple, opens: ['Customer_ranking'], shownBy: 'M04I12' },
      { caption: '个人业绩', icon: UserFocus, opens: ['PersonalPerformance'], shownBy: 'M06I11' },
      { caption: '周报分析', icon: PresentationChart, opens: ['WeeklyReport'], shownBy: 'M04I0243' },
      { caption: '进店人数', icon: DoorOpen, opens: ['lncoming'], shownBy: 'M999702' },
      {
        caption: '机会统计',
        icon: ChartDonut,
        opens: ['customer_pretotallist'],
        shownBy: 'M02I12',
        recheck: { right: 'M02I12', name: '销售机会' },
      },
      {
        caption: '成交流失',
        icon: ChartPieSlice,
        opens: ['customer_predeallosslist'],
        shownBy: 'M02I12',
        recheck: { right: 'M02I12', name: '销售机会' },
      },
      {
        caption: '接待时长',
        icon: Timer,
        opens: ['customer_preJDTimeList'],
        shownBy: 'M02I12',
        recheck: { right: 'M02I12', name: '销售机会' },
      },
      {
        caption: '客户来源',
        icon: Signpost,
        opens: ['customer_prefromlist'],
        shownBy: 'M02I12',
        recheck: { right: 'M02I12', name: '销售机会' },
      },
    ],
  },
  {
    name: '分享',
    colour: '--g-share',
    tiles: [
      { caption: '产品分享', icon: Lamp, opens: ['share_case'], shownBy: 'M02I30' },
      { caption: '活动分享', icon: Megaphone, opens: ['ActivitySharing'], shownBy: 'M02I31' },
      { caption: '案例分享', icon: Images, opens: ['CaseSharing'], shownBy: 'M02I32' },
    ],
  },
  {
    name: '管理',
    colour: '--g-admin',
    tiles: [
      { caption: '审批单', icon: Stamp, opens: ['superiorbill'], shownBy: 'M11I01' },
      { caption: '销售问答', icon: Chats, opens: ['questions'], shownBy: 'M02I12' },
      { caption: '员工档案', icon: IdentificationCard, opens: ['Employee'], shownBy: 'M07I01' },
      { caption: '用户权限', icon: ShieldCheck, opens: ['UserRights'], shownBy: 'M09I01' },
      { caption: '电脑授权', icon: Desktop, opens: ['MacSettings'], shownBy: 'M09I02' },
      { caption: '账号注销', icon: UserMinus, opens: ['UnAccount'], shownBy: 'M09I01I03' },
      { caption: '客户登记', icon: AddressBook, opens: ['ZWInsiderCRM'], shownBy: 'isCRM' },
    ],
  },
]
