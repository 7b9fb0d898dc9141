/*
 * Describes the store patrol as a kind of document: how it is listed, shown, locked, numbered and
 * saved. Apart from one endpoint for the blank form, these are descriptions and functions handed
 * over in the DocumentKind, not endpoints of their own. Records refer to stores, staff and check
 * points as objects; ids from a request are looked up on saving and turned back into ids and names
 * on showing.
 */
import type { CheckItem, Patrol as Told } from '../../../src/modules/patrols/records.ts'
import type { Business } from '../../business/business.ts'
import { timeText } from '../../business/calendar.ts'
import { type CheckPoint, checkPoints, type Patrol, patrols, totalScore } from '../../business/patrols.ts'
import { staff } from '../../business/staff.ts'
import { stores } from '../../business/stores.ts'
import { byStatus, type DocumentKind } from '../../documents/kind.ts'
import { nextNumber } from '../../documents/saving.ts'
import { type Endpoint, ok, post } from '../../http/endpoints.ts'

/**
 * Score and remark are passed separately because the same shape serves a blank form and a filled
 * patrol.
 */
const item = ({ id, kind, name, explains }: CheckPoint, fscoreall: string, fremarkall: string): CheckItem => ({
  fcateTypeall: 'XD',
  fItemTypeall: kind,
  fItemTypeNameall: kind,
  fItemcodeall: id,
  fItemnameall: name,
  fExplainall: explains,
  fscoreall,
  fremarkall,
})

/**
 * An empty day stays an empty text, while "2026-06-18" becomes "2026-06-18T00:00:00". A missing
 * store or inspector is told as empty texts.
 */
const told = (patrol: Patrol): Told & { item: CheckItem[] } => ({
  fsNo: patrol.id,
  fStime: patrol.day && `${patrol.day}T00:00:00`,
  ComCode: patrol.store?.id ?? '',
  ComName: patrol.store?.name ?? '',
  fTotalScore: totalScore(patrol),
  fOverallScore: patrol.overall,
  jobNum: patrol.by?.id ?? '',
  fStaffNumName: patrol.by?.name ?? '',
  fRemark: patrol.remark,
  ifApprove: patrol.locked,
  CreateUser: patrol.writer.name,
  CreateDate: patrol.written,
  EUser: patrol.editor?.name ?? null,
  EditDate: patrol.edited ?? null,
  item: patrol.scores.map(({ point, score, remark }) => item(point, score, remark)),
})

/**
 * Shared by add and edit, so both read the same fields: fsNo names the patrol, and the lines of
 * strShopInspectionItem belong to its scores.
 */
const saved = { master: 'strShopInspectionMst', by: 'fsNo', lines: { strShopInspectionItem: 'scores' } } as const

export const patrol: DocumentKind<Patrol> = {
  title: '巡店管理单',
  key: 'id',
  rows: patrols,
  shows: told,
  list: {
    path: '/ShopInspection/GetShopInspectionMstList',
    searches: ['id'],
    filters: {
      strtype: { all: byStatus.all, unLock: byStatus.unlocked, Lock: byStatus.locked },
      comCode: () => true,
    },
    counts: { SumunLock: { strtype: 'unLock' } },
  },
  detail: { path: '/ShopInspection/GetShopInspectionItem', by: 'strfsNo' },
  toggles: [
    {
      flag: 'locked',
      name: '锁定',
      by: 'strfsNo',
      does: '/ShopInspection/ApproveLockShopInspection',
      undoes: '/ShopInspection/UnApproveShopInspection',
    },
  ],
  saves: {
    // The empty scores are more than a default: takes recognises a new patrol by them. The number
    // is worked out from the ids already given.
    fresh: (business, writer) => ({
      id: nextNumber(
        business,
        business.all(patrols).map(({ id }) => id),
        'XD',
      ),
      day: '',
      overall: '',
      remark: '',
      scores: [],
      locked: false,
      writer,
      written: timeText(business.now()),
    }),
    takes(row, { master, lines }, { find, now }) {
      // A new one has nothing in it yet.
      if (row.scores.length) row.edited = timeText(now())
      // Must come after the check above, because it fills the scores. A patrol first saved with
      // three lines has none at the check and gets no edit time; at its next save the check sees
      // three and sets one.
      Object.assign(row, {
        store: find(stores, master.ComCode),
        by: find(staff, master.JobNum),
        day: master.fStime,
        overall: master.fOverallScore,
        remark: master.fremark,
        scores: lines.strShopInspectionItem?.map(({ fItemCode, fScore, fremark }) => ({
          point: find(checkPoints, fItemCode),
          score: fScore,
          remark: fremark,
        })),
      })
    },
    add: { path: '/ShopInspection/SQLAddShopInspection', ...saved },
    edit: { path: '/ShopInspection/SQLEditshopInspection', ...saved },
  },
}

/**
 * The blank form for a new patrol: one line for each check point, with score and remark still
 * empty.
 */
export const endpoints = ({ all }: Business): Endpoint[] => [
  post('/ShopInspection/GetShopInspectionItemforAdd', [], () =>
    ok({ list: all(checkPoints).map((point) => item(point, '', '')) }),
  ),
]
