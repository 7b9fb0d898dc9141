import { records } from './business.ts'
import { type Store, stores } from './stores.ts'

/** A bank account of the business, and the store whose money it holds. */
export interface Account {
  id: string
  name: string
  bank: string
  store: Store
}

export const accounts = records<Account>('accounts', ({ all }) => {
  const [nanshan, futian, longgang] = all(stores) as [Store, Store, Store]
  return [
    { id: '7559 0012 3456 801', name: '公司基本户', bank: '招商银行深圳海德支行', store: nanshan },
    { id: '1101 4567 8901 02', name: '福田结算户', bank: '平安银行深圳福田支行', store: futian },
    { id: '4000 0212 0920 0778', name: '龙岗结算户', bank: '工商银行深圳龙岗支行', store: longgang },
  ]
})
