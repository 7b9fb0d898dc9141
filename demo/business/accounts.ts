import { records } from './business.ts'

/** A bank account of the business, and the store whose money it holds. */
export interface Account {
  name: string
  bank: string
  number: string
  ComCode: string
}

export const accounts = records<Account>('accounts', () => [
  { name: '公司基本户', bank: '招商银行深圳海德支行', number: '7559 0012 3456 801', ComCode: 'NS01' },
  { name: '福田结算户', bank: '平安银行深圳福田支行', number: '1101 4567 8901 02', ComCode: 'FT01' },
  { name: '龙岗结算户', bank: '工商银行深圳龙岗支行', number: '4000 0212 0920 0778', ComCode: 'LG01' },
])
