/*
 * Answers the requests about faces that cameras have seen, working on the business's own
 * collection of faces, so a change made by one endpoint shows in the next answer. A face holds its
 * visits and its markings. The latest visit and the latest marking are expected at the front, and
 * the endpoints that add to either list keep it so. Reading endpoints find a face by its id or
 * through one of its visits, then turn it into the record the client expects. Writing endpoints
 * mark, merge, split, delete or relate faces in place. Malformed requests throw Misuse, while
 * conditions a user may run into are answered with a refusal.
 */
import type {
  FaceKind,
  FaceVisit as FaceTold,
  OwnFace,
  SeenFace,
  SimilarFace,
  StoredMarking,
  StoreVisit,
} from '../../../src/modules/faces/records.ts'
import { lastContact } from '../../business/activities.ts'
import type { Business } from '../../business/business.ts'
import { dayText, timeText } from '../../business/calendar.ts'
import { type Customer, customers, grades, sources } from '../../business/customers.ts'
import { type Face, type FaceMarking, type FaceVisit, faces } from '../../business/faces.ts'
import { ordersOf } from '../../business/orders.ts'
import type { Staff } from '../../business/staff.ts'
import { stores } from '../../business/stores.ts'
import { type Endpoint, Misuse, ok, post, refused } from '../../http/endpoints.ts'
import { somebodyNew } from '../customers/customer-record.ts'

/**
 * Whole Unix seconds; the milliseconds are cut off, so two visits within one second get the same
 * number.
 */
const seconds = (time: Date) => Math.floor(time.getTime() / 1000)
/**
 * Brings a day into one spelling, without leading zeros and with dashes: '2024/03/05' and
 * '2024-3-5' both become '2024-3-5'. The text must hold a day alone, as a time behind it would
 * turn the last part into NaN.
 */
const dayOf = (text: string) => text.split(/[-/]/).map(Number).join('-')
/**
 * Both sides go through dayOf, since a request may send '2024-3-5' where dayText pads or separates
 * differently. It takes the day first and returns a test, ready for filter and some.
 */
const isOn = (day: string) => (visit: FaceVisit) => dayOf(dayText(visit.time)) === dayOf(day)

/** The marking that a form sends, name by name. */
const sentFields = [
  ...['fid', 'UserID', 'UserType', 'CreateUser', 'CreateDate', 'EditUser', 'EditDate', 'JobNum', 'StaffName'],
  ...['HeadPortrait', 'Comname', 'Comcode', 'CustMob', 'CustName', 'CustDesc', 'CustTel', 'PreDate', 'FPreCode'],
  ...['CustCode', 'CustRelation', 'PreMaybe', 'FHouseStatus', 'FHouseStyle', 'FF', 'FT', 'FM2', 'FXQ', 'PreBuyDate'],
  ...['PreDiscount', 'PreDisReason', 'FImportant1', 'FImportant2', 'FImportant3', 'FRemark', 'CustType'],
  ...['CustGrade', 'CustFrom', 'FJDTime'],
]

export function endpoints(business: Business): Endpoint[] {
  const { all, find } = business
  // Throws for an unknown id, so callers use the face without checking it, and a bad id stops a
  // request before it changes anything.
  const faceOf = (id: string) => {
    const face = find(faces, id)
    if (!face) throw new Misuse(`there is no face "${id}"`)
    return face
  }
  // Finds a visit across the faces by its id, compared as text because requests send text. The
  // visit comes back with its face, since a visit doesn't name its owner. The cast holds because
  // the face was chosen for having this very visit.
  const seen = (id: string) => {
    const face = all(faces).find(({ visits }) => visits.some((visit) => String(visit.id) === id))
    if (!face) throw new Misuse(`there is no visit "${id}"`)
    return { face, visit: face.visits.find((visit) => String(visit.id) === id) as FaceVisit }
  }

  // Tells one visit together with what is known of its face. TodayCount counts the visits on the
  // day of this visit, at whatever store, not those of the current day. With visits yesterday at
  // 16:00 and today at 9:00 and 14:00, the one at 14:00 gets a TodayCount of 2 and the time of
  // 9:00 as PreCTime.
  function told(face: Face, visit: FaceVisit): FaceTold {
    // New markings are put in front, so the first one is in force. An unmarked face falls through
    // to the empty defaults on the next line, and its marking fields become null.
    const marking = face.markings[0]
    const { said = {}, customer, by } = marking ?? {}
    // The latest visit strictly before this one, or undefined for the first. Sorting works on the
    // copy that filter makes, so the order of face.visits stays as it is.
    const before = face.visits.filter(({ time }) => time < visit.time).sort((one, other) => +other.time - +one.time)[0]
    return {
      fid: visit.id,
      UserID: face.id,
      MasterID: face.company?.id ?? null,
      isMarked: marking ? 1 : 0,
      Marked: (said.UserType as FaceKind | undefined) ?? null,
      isOrder: customer && ordersOf(business, customer).length ? 1 : 0,
      TodayCount: face.visits.filter(isOn(dayText(visit.time))).length,
      CFace: face.portrait,
      CImage: face.portrait,
      CTime: seconds(visit.time),
      CDesc: visit.place,
      PreCTime: before ? seconds(before.time) : null,
      PreCDesc: before?.place ?? null,
      AddTime: timeText(visit.time),
      BranchCode: visit.store.id,
      BranchName: visit.store.name,
      JobNum: by?.id ?? null,
      StaffName: by?.name ?? null,
      CustName: said.CustName ?? null,
      CustMob: said.CustMob ?? null,
      CustTel: said.CustTel ?? null,
      CustGrade: said.CustGrade ?? null,
      fPreCode: customer?.opportunity ?? null,
      CustCode: customer?.id ?? null,
      comCode: visit.store.id,
      FXQ: customer?.estate ?? null,
    }
  }

  // Tells a marking in full. Without one there is still a record, with RecID 0, the portrait and
  // the latest visit, so that a form can open for an unmarked face.
  function marked(face: Face, marking?: FaceMarking): StoredMarking {
    const visit = face.visits[0]
    const { said = {}, by, customer, id = 0 } = marking ?? {}
    // Only a missing field becomes null; one that was sent empty stays an empty text.
    const text = (name: string) => said[name] ?? null
    return {
      RecID: id,
      fid: visit?.id ?? 0,
      UserID: face.id,
      UserType: (said.UserType as FaceKind | undefined) ?? null,
      CreateUser: by?.name ?? null,
      CreateDate: said.CreateDate ?? (visit ? timeText(visit.time) : null),
      JobNum: by?.id ?? '',
      StaffName: by?.name ?? null,
      HeadPortrait: face.portrait,
      CFace: face.portrait,
      CImage: face.portrait,
      Comname: by?.store.name ?? null,
      Comcode: by?.store.id ?? null,
      CustMob: text('CustMob'),
      CustName: text('CustName'),
      CustDesc: text('CustDesc'),
      CustTel: text('CustTel'),
      PreDate: visit ? timeText(visit.time) : null,
      FPreCode: customer?.opportunity ?? null,
      CustCode: customer?.id ?? null,
      CustRelation: text('CustRelation'),
      FHouseStatus: text('FHouseStatus'),
      FHouseStyle: text('FHouseStyle'),
      FF: text('FF'),
      FT: text('FT'),
      FM2: text('FM2'),
      FXQ: text('FXQ'),
      FImportant1: text('FImportant1'),
      FImportant2: text('FImportant2'),
      FRemark: text('FRemark'),
      CustGrade: text('CustGrade'),
      CustFrom: text('CustFrom'),
      FJDTime: text('FJDTime'),
    }
  }

  // One candidate for being the same person as `face`. For its best match alike passes the stored
  // percentage, then 34 and 25 for up to two other marked faces (34 - 0 * 9 and 34 - 1 * 9).
  // PreDate is null when a face is compared with itself, and the present time stands in where the
  // other has no visit.
  const similar = (face: Face, other: Face, percent: number): SimilarFace => {
    const { by, said = {} } = other.markings[0] ?? {}
    return {
      fid: other.visits[0]?.id ?? 0,
      UserID: other.id,
      Position: percent,
      CFace: other.portrait,
      CImage: other.portrait,
      CustName: said.CustName ?? null,
      Comname: by?.store.name ?? null,
      StaffName: by?.name ?? null,
      CustFrom: said.CustFrom ?? null,
      PreDate: other === face ? null : timeText(other.visits[0]?.time ?? business.now()),
    }
  }
  /** Whom the camera takes a face for, the likeliest first. */
  const alike = (face: Face) =>
    face.alike && all(faces).includes(face.alike.face)
      ? [
          similar(face, face.alike.face, face.alike.percent),
          ...all(faces)
            .filter((one) => one !== face && one !== face.alike?.face && one.markings.length)
            .slice(0, 2)
            .map((one, at) => similar(face, one, 34 - at * 9)),
        ]
      : []

  // Reads a JSON array such as [{"UserID2":"F1"},{"UserID2":"F2"}] into faces. The whole list is
  // resolved before the caller gets it, so one unknown id fails the request while the data is
  // still untouched. An empty array gives no faces.
  const merged = (text: string) => {
    const wanted: unknown = JSON.parse(text)
    if (!Array.isArray(wanted)) throw new Misuse('UserID2 is no array')
    return wanted.map(({ UserID2 }) => faceOf(UserID2))
  }
  /** Whoever is marked as a new customer can be followed up from now on. */
  function newCustomer(said: Record<string, string>, me: Staff) {
    // The blank customer is spread first so that the form's values replace its defaults. Grade and
    // source are taken only if they are in the known lists; anything else falls back to '潜在' and
    // '自然进店'.
    const customer: Customer = {
      ...somebodyNew(business, 'opportunity', me),
      name: said.CustName ?? '',
      mobile: said.CustMob ?? '',
      wechat: said.CustTel ?? '',
      title: said.CustDesc ?? '',
      estate: said.FXQ ?? '',
      grade: grades.find((grade) => grade === said.CustGrade) ?? '潜在',
      source: sources.find((source) => source === said.CustFrom) ?? '自然进店',
    }
    // Goes into the shared collection, at the front, so that other parts of the business find the
    // customer and not just the marking that refers to it.
    all(customers).unshift(customer)
    return customer
  }
  // Removes the face in place, found by identity. It must still be in the collection: indexOf
  // gives -1 for a stranger, which splice counts from the end.
  const drop = (face: Face) => all(faces).splice(all(faces).indexOf(face), 1)
  // One and the same visit has to match both store and day; being at this store on another day
  // doesn't count.
  const isIn = (code: string, day: string) => (face: Face) =>
    face.visits.some((visit) => visit.store.id === code && isOn(day)(visit))

  return [
    post('/query/GetBranchFaceList', ['comcode', 'FacedateTime', 'FaceType'], ({ comcode, FacedateTime, FaceType }) => {
      const store = find(stores, comcode)
      if (!store) throw new Misuse(`there is no store "${comcode}"`)
      if (!/^\d{4}-\d{1,2}-\d{1,2}$/.test(FacedateTime)) throw new Misuse(`FacedateTime is "${FacedateTime}"`)
      if (FaceType !== 'ALL' && FaceType !== 'JOB') throw new Misuse(`FaceType is "${FaceType}"`)
      // A store without a camera gets a message to show instead of an empty list, which would look
      // like a day without visitors.
      if (!store.camera) return refused('尚未开启人脸识别,请联系客服了解详情')
      // Gives a row for each visit rather than each face, so somebody who came twice that day is
      // listed twice. For 'JOB' the latest marking alone decides; earlier ones are ignored.
      const visits = all(faces)
        .filter(({ markings }) => FaceType === 'ALL' || markings[0]?.said.UserType === 'JOB')
        .flatMap((face) =>
          face.visits
            .filter((visit) => visit.store === store && isOn(FacedateTime)(visit))
            .map((visit) => told(face, visit)),
        )
      // Sorted only here because the visits were gathered face by face; the latest comes first
      // across them all.
      return ok(visits.sort((one, other) => Number(other.CTime) - Number(one.CTime)))
    }),
    post(
      '/query/GetFaceListbyJobNum',
      ['Search', 'Jobnum', 'CustType', 'FaceType', 'PageSize', 'PageIndex'],
      ({ Search, Jobnum, CustType, FaceType, PageSize, PageIndex }) => {
        if (FaceType !== 'NEW') throw new Misuse(`FaceType is "${FaceType}"`)
        // Returning an empty array leaves a face out, so this filters and maps in one pass. A face
        // counts for the employee who made its latest marking, and only if that marking has a
        // customer.
        const rows = all(faces).flatMap((face): OwnFace[] => {
          const [marking] = face.markings
          const [visit] = face.visits
          if (!visit || !marking?.customer || marking.by.id !== Jobnum) return []
          const { customer, said } = marking
          // Being lost outweighs having ordered: a lost customer with orders is 'L', one with
          // orders 'D', and the rest 'F'.
          const state = customer.lost ? 'L' : ordersOf(business, customer).length ? 'D' : 'F'
          // Name and mobile number are joined and searched as one text, so a part of either
          // matches and an empty search lets everybody through.
          if (state !== CustType || !`${said.CustName}${said.CustMob}`.includes(Search)) return []
          return [{ ...told(face, visit), Stime: lastContact(business, customer) || null }]
        })
        // Pages count from 1: with a PageSize of 20, PageIndex 2 takes rows 20 to 39. The total is
        // that of the rows before cutting, so the client can work out the number of pages.
        const from = (Number(PageIndex) - 1) * Number(PageSize)
        return ok({ list: rows.slice(from, from + Number(PageSize)), total: rows.length })
      },
    ),
    post('/precustomer/GetFaceDesc', ['fid'], ({ fid }) => {
      const { face } = seen(fid)
      // The fid that was asked for must come after the spread, because marked fills in the latest
      // visit, which may be another one.
      return ok({ list: [{ ...marked(face, face.markings[0]), fid: Number(fid) }] })
    }),
    post('/precustomer/GetFaceDescbyUserID', ['UserID', 'comcode'], ({ UserID }) => {
      const face = faceOf(UserID)
      return ok({ list: [marked(face, face.markings[0])] })
    }),
    post('/precustomer/GetFaceDescList', ['UserID'], ({ UserID }) => {
      const face = faceOf(UserID)
      // The whole history of markings, latest first. The records differ in what was marked, but
      // share the fid and PreDate of the latest visit.
      return ok({ list: face.markings.map((marking) => marked(face, marking)) })
    }),
    post('/precustomer/GetFaceDescSum', ['UserID'], ({ UserID }) => ok({ Total: faceOf(UserID).markings.length })),
    post('/precustomer/GetUserIDRelaList', ['fid', 'UserID'], ({ UserID }) => {
      // The link is kept on the companion alone, so a face's companions are found by going through
      // the collection. The cast relies on each having a visit; deleting the last visit of a face
      // removes the face, and splitting off an only visit is refused.
      const list = all(faces)
        .filter(({ company }) => company?.id === UserID)
        .map((face) => told(face, face.visits[0] as FaceVisit))
      return ok({ list, total: list.length })
    }),
    post('/precustomer/GetInBranchByUserID', ['UserID', 'comcode'], ({ UserID, comcode }) => {
      const face = faceOf(UserID)
      // The list covers visits to all stores; comtotal counts those at the store asked about,
      // total the whole list.
      return ok({
        list: face.visits.map(
          (visit): StoreVisit => ({
            fid: visit.id,
            UserID: face.id,
            CFace: face.portrait,
            CImage: face.portrait,
            comName: visit.store.name,
            CTime: seconds(visit.time),
          }),
        ),
        comtotal: face.visits.filter(({ store }) => store.id === comcode).length,
        total: face.visits.length,
      })
    }),
    post('/precustomer/GetFaceLike', ['fid'], ({ fid }) => ok({ list: alike(seen(fid).face) })),
    post('/precustomer/FindFaceLikeForMerge', ['fid'], ({ fid }) => ok({ list: alike(seen(fid).face) })),
    post('/PreCustomer/UserIDSetType', sentFields, (sent, me: Staff) => {
      const face = faceOf(sent.UserID ?? '')
      // Employees mark in their own name only, as the marking is stored with `me` as its maker.
      if (sent.JobNum !== me.id) throw new Misuse(`JobNum is "${sent.JobNum}"`)
      // Checks the shape, not whether the day exists. '2024-1-5 09:30' passes; '2024-1-5 9:30' and
      // a time with seconds don't.
      if (!/^\d{4}-\d{1,2}-\d{1,2} \d\d:\d\d$/.test(sent.CreateDate ?? '')) throw new Misuse('CreateDate is odd')
      // Copies the form with missing values as empty text, so what is stored holds strings
      // throughout.
      const said = Object.fromEntries(Object.entries(sent).map(([name, value]) => [name, value ?? '']))
      // A customer already known for this face is carried over whatever the new type is, so
      // marking it 'NEW' again creates no second one. Otherwise only 'NEW' creates a customer, and
      // other types go without.
      const former = face.markings[0]?.customer ?? (said.UserType === 'NEW' ? newCustomer(said, me) : undefined)
      // Numbers run across all faces because DelUserRecord looks a marking up by its id alone.
      // With 3 and 7 in use the next is 8; the 0 makes the first one 1.
      const id = Math.max(0, ...all(faces).flatMap(({ markings }) => markings.map((marking) => marking.id))) + 1
      // In front, because the other endpoints read markings[0] as the marking in force.
      face.markings.unshift({ id, by: me, said, customer: former })
      return ok(null, '打标成功！')
    }),
    post('/precustomer/DelUserRecord', ['fid'], ({ fid }) => {
      // Here fid is the id of a marking, which marked tells as RecID, not that of a visit.
      const face = all(faces).find(({ markings }) => markings.some(({ id }) => String(id) === fid))
      if (!face) return refused('打标记录不存在！')
      // If the latest marking goes, the one before it is in force again. A customer created by the
      // deleted marking stays in the customers.
      face.markings = face.markings.filter(({ id }) => String(id) !== fid)
      return ok({ total: face.markings.length }, '删除成功！')
    }),
    post('/precustomer/SetUserIDMerge', ['fid', 'UserID', 'UserID2'], ({ UserID, UserID2 }) => {
      const face = faceOf(UserID)
      // Only visits move to the face that stays; the markings of the others go with them.
      for (const other of merged(UserID2)) {
        face.visits.push(...other.visits)
        drop(other)
      }
      // The moved visits were appended at the end, so the order has to be restored for visits[0]
      // to be the latest again.
      face.visits.sort((one, other) => +other.time - +one.time)
      return ok(null, '合并成功！')
    }),
    post('/precustomer/SetUserIDSplit', ['fid', 'UserID'], ({ fid, UserID }) => {
      const { face, visit } = seen(fid)
      if (face.id !== UserID) throw new Misuse(`the visit is of ${face.id}`)
      // Splitting off the only visit would leave a face without any, so it is refused before
      // anything changes.
      if (face.visits.length < 2) return refused('该客户只有一次进店记录，不能区分！')
      face.visits = face.visits.filter((one) => one !== visit)
      // The new id derives from the visit: visit 12 becomes face 'F9012'.
      const id = `F${9000 + visit.id}`
      // The new face starts unmarked, with the portrait of the one it came from, and has just this
      // visit.
      all(faces).push({ id, markings: [], visits: [visit], portrait: face.portrait })
      return ok(null, '区分成功！')
    }),
    post('/precustomer/DelFaceAIUserID', ['fid', 'UserID'], ({ fid }) => {
      const { face, visit } = seen(fid)
      face.visits = face.visits.filter((one) => one !== visit)
      // A face that has lost its last visit is removed, since told can't be given a visit for it.
      if (!face.visits.length) drop(face)
      return ok(null, '删除成功！')
    }),
    post('/precustomer/UpdateFaceAIUserID', ['fid', 'UserID'], ({ fid }) => ok(seen(fid).visit.id, '更新成功！')),
    post('/precustomer/GetUserIDInBranch', ['ComCode', 'DtdTime', 'UserID'], ({ ComCode, DtdTime, UserID }) =>
      ok({
        list: all(faces)
          .filter((face) => face.id !== UserID && isIn(ComCode, DtdTime)(face))
          .map(
            (face): SeenFace => ({
              UserID: face.id,
              CFace: face.portrait,
              UserID2: face.company?.id === UserID ? face.id : null,
            }),
          ),
      }),
    ),
    post('/precustomer/GetUserIDInBranchForMerge', ['ComCode', 'DtdTime', 'UserID'], ({ ComCode, DtdTime, UserID }) =>
      ok({
        list: all(faces)
          .filter((face) => face.id !== UserID && !face.markings.length && isIn(ComCode, DtdTime)(face))
          .map((face): SeenFace => ({ UserID: face.id, CFace: face.portrait, UserID2: null })),
      }),
    ),
    post('/precustomer/SetUserIDRelation', ['fid', 'UserID', 'UserID2', 'DtdTime'], ({ UserID, UserID2, DtdTime }) => {
      const master = faceOf(UserID)
      // Resolved before the loop, so an unknown id fails the request before any relation changes.
      const wanted = merged(UserID2)
      // Who came along on other days stays with them.
      for (const face of all(faces).filter(({ visits }) => visits.some(isOn(DtdTime)))) {
        // The list sent replaces this day's companions. If A and B belong to the master and B and
        // C are sent, A is released and C joins, leaving any other master it had. Companions of
        // other masters that weren't sent are left alone.
        if (wanted.includes(face)) face.company = master
        else if (face.company === master) face.company = undefined
      }
      return ok(null, '关联成功！')
    }),
    post('/precustomer/DelUserIDRela', ['UserID', 'UserID2', 'ComCode'], ({ UserID2 }) => {
      faceOf(UserID2).company = undefined
      return ok(null, '取消关联成功！')
    }),
  ]
}
