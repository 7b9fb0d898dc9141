import { expect, test } from 'vitest'
import { countGroups } from './counts'
import { type Counts, retentionRate, sumsOf } from './sums'

const empty = Object.fromEntries(countGroups.flatMap(({ counts }) => counts.map(({ key }) => [key, '']))) as Counts

test.each([
  ['a source counts as new customer and as reception', { FdrainageQty: '3' }, ['3', '3', '0.0', '0', '0.0']],
  ['old customers are no new ones', { fRealCustQty: '5' }, ['0', '5', '0', '0', '0.0']],
  ['nothing to divide by', { fRealRemainMob: '2' }, ['0', '0', '0', '0', '0']],
  ['one phone number of three', { finterceptQty: '3', fRealRemainMob: '1' }, ['3', '3', '33.3', '0', '0.0']],
  ['two orders of five', { fRealAddPre: '5', fRealSceneOrder: '1', fUserdesc6Bill: '1' }, ['0', '5', '0', '2', '40.0']],
  [
    'resources and actions are summed nowhere',
    { fUserdesc1AddResource: '9', fUserdesc1Action: '9' },
    ['0', '0', '0', '0', '0'],
  ],
])('%s', (_, typed, [fresh, received, retention, ordered, closing]) => {
  expect(sumsOf({ ...empty, ...typed })).toEqual({
    fRealNewCustQty: fresh,
    TotalNumberReception: received,
    RetentionRate: retention,
    TotalNumberBilling: ordered,
    CloseRate: closing,
  })
})

test.each([
  [3, 8, '38'],
  [1, 4, '25'],
  [2, 0, '0'],
  [null, null, '0'],
])('%s phone numbers of %s new customers are %s %%', (FRealRemainMob, FRealNewCustQty, expected) => {
  expect(retentionRate({ FRealRemainMob, FRealNewCustQty })).toBe(expected)
})
