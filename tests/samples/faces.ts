/*
 * Builds the rows that the face windows open with. `handed` searches the demo for a face that is
 * marked or unmarked as asked and turns it and its first visit into a row; the samples pass that
 * on, combine two of them or extend one.
 */
import type { Business } from '../../demo/business/business.ts'
import { faces } from '../../demo/business/faces.ts'
import type { FaceVisit, StoredMarking } from '../../src/modules/faces/records.ts'
import type { Samples } from './sample.ts'

/** A face as its list would hand it on. */
function handed({ all }: Business, isMarked: boolean) {
  // A marked face needs a customer on its first marking and at least two visits. An unmarked one
  // needs no marking, a likeness and at least three visits, so one with two visits is passed over.
  const face = all(faces).find(({ markings: [marking], visits, alike }) =>
    isMarked ? marking?.customer && visits.length > 1 : !marking && alike && visits.length > 2,
  )
  const [visit] = face?.visits ?? []
  // If no face fits, the fields are undefined and the cast hides that from the compiler; only
  // `brandcode` below falls back to ''.
  const datacodeA = {
    fid: visit?.id,
    UserID: face?.id,
    CFace: face?.portrait,
    isMarked: Number(isMarked),
    BranchCode: visit?.store.id,
    BranchName: visit?.store.name,
  } as FaceVisit
  return { datacodeA, hqj_CTime: '2026-12-23', brandcode: visit?.store.id ?? '' }
}

export const samples: Samples = {
  camare_details: (business) => [handed(business, false)],
  face_details: (business) => [handed(business, true)],
  // Two faces meet here: the row is of the unmarked one, while `data_id` is the id of the marked
  // one.
  camare: (business) => [
    { ...handed(business, false), camare: false, data_id: handed(business, true).datacodeA.UserID },
  ],
  camare_details_nav: (business) => [handed(business, true)],
  merge: (business) => [handed(business, true)],
  MarkingCustomer: (business) => [handed(business, false)],
  marking_details: (business) => {
    const { datacodeA } = handed(business, true)
    // The same row serves twice, once extended to a stored marking and once as it is, so both
    // arguments speak of one face.
    return [
      { datacodeA: { ...datacodeA, RecID: 1, UserType: 'NEW' } as unknown as StoredMarking, datacodeA1: datacodeA },
    ]
  },
}
