import { records } from './business.ts'
import { daysFrom, timeText } from './calendar.ts'
import { sellers } from './sale-plans.ts'
import type { Staff } from './staff.ts'

/** A sales opportunity that became a customer with its first order, or hasn't yet. */
export interface Customer {
  CustCode: string
  fPreCode: string
  /** 0 sales opportunity, -1 customer who has bought, 2 designer. */
  CustType: '0' | '-1' | '2'
  CustName: string
  CustMob: string
  CustAddress: string
  /** Housing estate. */
  FXQ: string
  CustGrade: '重要' | '意向' | '潜在'
  CustFrom: string
  comCode: string
  ComName: string
  JobNum: string
  StaffName: string
  /** When they first came. */
  PreDate: string
  Remark: string
}

const names =
  '王敏 刘建国 陈思雨 张伟 赵雅琴 黄俊杰 周丽华 吴海波 徐婷 孙志强 马晓东 朱美玲 胡启航 郭静怡 林国豪 何雨欣 高翔 罗丹 梁文博 宋佳怡 郑浩然 谢芳 韩磊 唐雪梅 冯子轩 于佩珊 董立新 程晓燕 曹阳 彭诗涵 曾凯 苏婉清 蒋大伟 蔡欣妍 贾思远 丁玉兰'.split(
    ' ',
  )
const estates = ['云海花园', '翡翠湾', '香山里', '星河丹堤', '前海时代', '锦绣江南', '公园大地', '莲花北村']
const remarks = ['', '', '新房装修，十月入住', '喜欢浅色系，家有老人', '预算五万以内', '周末带家人再看']

/** The first so many have bought something. */
export const buyers = 24

export const customers = records<Customer>('customers', ({ today, all }, chance) => {
  const selling = sellers({ all })
  return names.map((CustName, index) => {
    const seller = selling[index % selling.length] as Staff
    const bought = index < buyers
    const designer = index >= names.length - 3
    const FXQ = chance.oneOf(estates)
    const code = String(index + 1).padStart(4, '0')
    return {
      CustCode: `KH${code}`,
      fPreCode: `YX${code}`,
      CustType: designer ? '2' : bought ? '-1' : '0',
      CustName,
      CustMob: `137${String(20001000 + index * 3717)}`,
      CustAddress: `深圳市${FXQ} ${chance.between(1, 18)} 栋 ${chance.between(2, 31)}0${chance.between(1, 6)}`,
      FXQ,
      CustGrade: chance.oneOf(['重要', '重要', '意向', '潜在'] as const),
      CustFrom: chance.oneOf(['自然进店', '老客户介绍', '设计师介绍', '小区推广', '线上预约']),
      comCode: seller.UserComCode,
      ComName: seller.UserAdress,
      JobNum: seller.UserID,
      StaffName: seller.UserName,
      PreDate: timeText(daysFrom(today, bought ? -430 : -chance.between(0, 45), chance.between(10, 20))),
      Remark: chance.oneOf(remarks),
    }
  })
})

/** The designer who brought a customer, if one did. */
export function designerOf(known: Customer[], code: string): Customer | undefined {
  const index = known.findIndex((one) => one.CustCode === code)
  const designers = known.filter((one) => one.CustType === '2')
  return known[index]?.CustFrom === '设计师介绍' ? designers[index % designers.length] : undefined
}
