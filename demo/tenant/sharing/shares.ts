/*
 * Serves three kinds of shares, cases, products and activities, through one set of endpoints. Each
 * `Kind` holds the paths, field names and hooks in which the three differ, and `endpointsOf`
 * builds list, item, add, edit, remove and record from it. A save goes through `read`, which
 * checks the JSON, then through the kind's `takes`, which gives the content to store or a text to
 * refuse with. Tags lie beside the content, not in it, and can also be set on their own through
 * the last endpoint.
 */
import { addressesIn, type CaseSections, type ProductShare, places } from '../../../src/modules/sharing/records.ts'
import type { Business, Records } from '../../business/business.ts'
import { events } from '../../business/events.ts'
import { products } from '../../business/products.ts'
import {
  activityShares,
  attributesOf,
  type Case,
  caseShares,
  firstSerial,
  productShares,
  type Share,
  type SharedEvent,
  shareOf,
  shareTags,
} from '../../business/shares.ts'
import { type Endpoint, get, Misuse, ok, post, refused } from '../../http/endpoints.ts'

/** A kind of shares on the server: its endpoints, what they call it, and what a save may say of it. */
interface Kind<Content> {
  shares: Records<Share<Content>>
  numbers: string
  caption: keyof Content & string
  list: string
  item: string
  add: string
  edit: string
  remove: string
  record: [path: string, field: string]
  /** The parameter that brings the share as JSON, with its keys in this order. */
  saved: [field: string, ...keys: string[]]
  /** The kind, where its tags are changed. */
  tagged: string
  /** What is stored of what a save says; a text says why nothing is. */
  takes: (told: Record<string, string>, before?: Content) => Omit<Content, 'billNo'> | string
  /** What a row of the list says besides. */
  rows?: (content: Content) => object
  /** What the server tells of one share besides. */
  shows?: (content: Content) => object
}

/**
 * Close the key list of each kind. `read` takes them off again, so none of the three ends up in
 * the content.
 */
const ends = ['CreateUser', 'CreateDate', 'ftag']

export function endpoints(business: Business): Endpoint[] {
  const { all, find } = business

  const cases: Kind<Case> = {
    shares: caseShares,
    numbers: 'AL',
    caption: 'fTitle',
    list: '/Share/GetShareExamplesList',
    item: '/Share/GetShareExamplesItem',
    add: '/Share/SQLAddShareExamples',
    edit: '/Share/SQLEditShareExamples',
    remove: '/Share/SQLdelShareExamples',
    record: ['/Share/getShareRecordsitemExamples', 'strShareExamplesItem'],
    saved: [
      'strShareExamplesItem',
      ...['billNo', 'fTitle', 'fImages', 'fTitledesc', 'fTitledesc1', 'fTitledesc2'],
      ...['fsjsName', 'fContactPerson', 'fContactMobile'],
      ...places.flatMap((place) => [`fTitle${place}`, `fcontent${place}`, `fImages${place}`]),
      ...ends,
    ],
    tagged: 'shareExamples',
    // A save brings no view count: an edit keeps the former one and a new share starts at 0.
    takes: (told, before) => ({ ...(told as unknown as Case), fViewCount: before?.fViewCount ?? 0 }),
    shows: (content) => ({
      Item: [
        Object.fromEntries(
          places.flatMap((place) =>
            ([`fTitle${place}`, `fcontent${place}`, `fImages${place}`] as (keyof CaseSections)[]).map((key) => [
              key,
              content[key],
            ]),
          ),
        ),
      ],
    }),
  }

  const ofProducts: Kind<ProductShare> = {
    shares: productShares,
    numbers: 'CF',
    caption: 'ffgname',
    list: '/Share/GetShareffgList',
    item: '/Share/GetShareffgItem',
    add: '/Share/SQLAddShareffg',
    edit: '/Share/SQLEditShareffg',
    remove: '/Share/SQLdelShareffg',
    record: ['/Share/getShareRecordsitem', 'strShareffgItem'],
    saved: [
      'strShareffgItem',
      ...['billNo', 'ffgCode', 'ffgname', 'fBuyCount', 'ffgdesc', 'SellingUp', 'MarketUp', 'fImages', 'fItemImages'],
      ...ends,
    ],
    tagged: 'shareffg',
    // The save says `ffgCode`, the content keeps `ffgcode`, which the item endpoint looks for. The
    // product's attributes are spread after what was told, so they win where both name a field.
    takes({ ffgCode = '', ...told }) {
      const product = find(products, ffgCode)
      if (!product) return `产品[${ffgCode}]不存在！`
      return { ...(told as unknown as ProductShare), ...attributesOf(product), ffgcode: ffgCode }
    },
  }

  const activities: Kind<SharedEvent> = {
    shares: activityShares,
    numbers: 'HF',
    caption: 'Activitydesc',
    list: '/Share/GetShareActivitiesList',
    item: '/Share/GetShareActivitiesItem',
    add: '/Share/SQLAddShareActivities',
    edit: '/Share/SQLEditShareActivities',
    remove: '/Share/SQLdelShareActivities',
    record: ['/Share/getShareRecordsitemActivities', 'strShareffgItem'],
    saved: [
      'strShareActivitiesItem',
      ...['billNo', 'Activitydesc', 'fBuyCount', 'fAmount', 'fsno', 'fImages', 'fItemImages'],
      ...ends,
    ],
    tagged: 'shareActivities',
    rows: ({ fsno, fAmount, fBuyCount }) => ({ fsno, fAmount, fBuyCount }),
    // The item endpoint spreads this last, so this `list` takes the place of the one with the full
    // content, and fsno stays out of it.
    shows: ({ fsno: _, ...told }) => ({ list: [told] }),
    takes: (told) => (find(events, told.fsno) ? (told as unknown as SharedEvent) : `活动[${told.fsno ?? ''}]不存在！`),
  }

  // A code without a tag yields an empty name rather than a failure.
  const nameOf = (code: string) => find(shareTags, code)?.name ?? ''

  function endpointsOf<Content extends { billNo: string; fImages: string | null }>(kind: Kind<Content>): Endpoint[] {
    const byNumber = (number: string) => find(kind.shares, number)
    const gone = refused('该分享不存在或已被删除！')
    const [field, ...keys] = kind.saved

    // Splits the JSON of an add or edit into content and tag codes; CreateUser and CreateDate are
    // dropped. Whatever fails here throws before a share is touched.
    function read(text: string) {
      const told = JSON.parse(text) as Record<string, string>
      // Joined texts are compared, so a missing, extra or reordered key fails alike.
      if (Object.keys(told).join() !== keys.join()) throw new Misuse(`a share has the keys ${Object.keys(told).join()}`)
      const { CreateUser: _user, CreateDate: _date, ftag = '', ...content } = told
      for (const code of ftag.split(',').filter(Boolean))
        if (!find(shareTags, code)) throw new Misuse(`there is no tag "${code}"`)
      // Takes in each key with Images in its name, fItemImages and those of the places too. The
      // closing slash keeps out a host that merely begins with the business's address.
      for (const address of keys.filter((key) => /Images/.test(key)).flatMap((key) => addressesIn(told[key])))
        if (!address.startsWith(`http://${business.address}/`)) throw new Misuse(`a picture lies at "${address}"`)
      return { content, tags: ftag.split(',').filter(Boolean) }
    }

    return [
      post(kind.list, ['strQuery', 'pageSize', 'pageIndex', 'strtype', 'strTag'], (asked) => {
        if (asked.strtype !== 'all') throw new Misuse(`strtype is "${asked.strtype}"`)
        // `'3','5'` becomes the codes 3 and 5; an empty text leaves none, and then no share is
        // filtered out by tag.
        const wanted = asked.strTag.replaceAll("'", '').split(',').filter(Boolean)
        const found = all(kind.shares).filter(
          ({ content, tags }) =>
            String(content[kind.caption]).includes(asked.strQuery) &&
            (!wanted.length || wanted.some((code) => tags.includes(code))),
        )
        const size = Number(asked.pageSize)
        // Pages count from 1: page 2 of size 10 starts at 10 and ends before 20. `total` counts
        // what was found before the cut.
        const from = (Number(asked.pageIndex) - 1) * size
        return ok({
          list: found.slice(from, from + size).map(({ id, serial, content }) => ({
            billNo: id,
            fid: serial,
            fImages: content.fImages,
            [kind.caption]: content[kind.caption],
            ...kind.rows?.(content),
          })),
          total: found.length,
        })
      }),
      post(kind.item, ['strbillno'], ({ strbillno }) => {
        // A product's share is also found by the product's code.
        const share =
          byNumber(strbillno) ??
          all(kind.shares).find(({ content }) => 'ffgcode' in content && content.ffgcode === strbillno)
        // An unknown number isn't refused here: the answer then holds empty lists.
        const content = share?.content
        return ok({
          list: content ? [content] : [],
          tagItem: share?.tags.map((code) => ({ shareTagName: nameOf(code) })) ?? [],
          ...(content && kind.shows?.(content)),
        })
      }),
      post(kind.add, [field], ({ [field]: text }: Record<string, string>) => {
        const { content: told, tags } = read(text ?? '')
        const content = kind.takes(told)
        if (typeof content === 'string') return refused(content)
        const shares = all(kind.shares)
        // Counts on from the highest serial, not from the number of shares, so removing one from
        // the middle doesn't lead to the same position twice. With serials 2 and 5 above
        // `firstSerial` the next position is 6; the 0 makes it 1 when there are no shares.
        const at = 1 + Math.max(0, ...shares.map(({ serial }) => serial - firstSerial))
        // The newest goes first, which is the order the list pages through. This needs `all` to
        // hand out the stored array itself, as does the removal below.
        shares.unshift(shareOf(business, kind.numbers, at, content, tags))
        return ok(null, '添加成功')
      }),
      post(kind.edit, [field], ({ [field]: text }: Record<string, string>) => {
        const { content: told, tags } = read(text ?? '')
        const share = byNumber(told.billNo ?? '')
        if (!share) return gone
        const content = kind.takes(told, share.content)
        if (typeof content === 'string') return refused(content)
        // Replaces the content as a whole; only the number is held to the share's id.
        share.content = { ...content, billNo: share.id } as Content
        // An edit that names no tags leaves them as they are.
        if (tags.length) share.tags = tags
        return ok(null, '修改成功')
      }),
      post(kind.remove, ['strbillno'], ({ strbillno }) => {
        const share = byNumber(strbillno)
        if (!share) return gone
        all(kind.shares).splice(all(kind.shares).indexOf(share), 1)
        return ok(null, '删除成功')
      }),
      get(kind.record[0], [kind.record[1]], (fields: Record<string, string>) => {
        // A wrong type throws before a missing share is refused; only a share that passes both
        // checks is counted as sent.
        const { billno, type } = JSON.parse(fields[kind.record[1]] ?? '')
        const share = byNumber(billno)
        if (type !== '微信') throw new Misuse(`shared by "${type}"`)
        if (!share) return gone
        share.sent++
        return ok()
      }),
    ]
  }

  return [
    ...endpointsOf(cases),
    ...endpointsOf(ofProducts),
    ...endpointsOf(activities),
    get('/Share/getshareTag', [], () =>
      ok({ list: all(shareTags).map(({ id, name }) => ({ TagCode: id, TagName: name, IsHas: false })) }),
    ),
    post('/Share/LightUpshareTag', ['strtype', 'strbillno', 'strfTag'], ({ strtype, strbillno, strfTag }) => {
      const kind = [cases, ofProducts, activities].find(({ tagged }) => tagged === strtype)
      if (!kind) throw new Misuse(`strtype is "${strtype}"`)
      const share = all<Share<unknown>>(kind.shares as Records<Share<unknown>>).find(({ id }) => id === strbillno)
      if (!share) return refused('该分享不存在或已被删除！')
      // Sets the tags as a whole, so an empty strfTag clears them, whereas an edit without tags
      // leaves them.
      share.tags = strfTag.split(',').filter(Boolean)
      return ok(null, '标签已更新')
    }),
  ]
}
