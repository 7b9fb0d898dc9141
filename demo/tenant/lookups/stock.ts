/*
 * Looks up factories and carriers among the partners, the places inside a warehouse, and the
 * batches of a product lying in one. Each request reads the business afresh. An unknown warehouse
 * or product leads to an empty list, not to a refusal.
 */
import type { Factory, StoragePosition } from '../../../src/business/lookup/stock.ts'
import type { Business } from '../../business/business.ts'
import { isFactory, partners } from '../../business/partners.ts'
import { products } from '../../business/products.ts'
import { stockOf } from '../../business/stock.ts'
import { warehouses } from '../../business/warehouses.ts'
import { type Endpoint, get, getOrPost, ok } from '../../http/endpoints.ts'

/** Factories, places in warehouses and batches, as forms and scans look them up. */
export const endpoints = (business: Business): Endpoint[] => [
  getOrPost('/StoIn/getdisctComCode', ['strcomCode'], ({ strcomCode }) => {
    // An empty code or 'all' takes every factory. A factory without a brand is found only that
    // way, as its missing id equals no code.
    const factories = business
      .all(partners)
      .filter(isFactory)
      .filter(({ brand }) => ['', 'all', brand?.id].includes(strcomCode))
      .map(({ id, name }): Factory => ({ distcode: id, distName: name }))
    const carriers = business.all(partners).filter(({ kind }) => kind === '物流')
    // The first factory is also given on its own, still as a list, which stays empty if none was
    // found.
    return ok({
      Distlist: factories.slice(0, 1),
      DistItemlist: factories,
      WLcompanylist: carriers.map(({ id, name, phone }) => ({ fWLCode: id, fWLName: name, PriTel: phone })),
      Typelist: ['1', '1', '1'].map((fvalue) => ({ fvalue })),
    })
  }),
  get('/StoCheck/GetStorePosition', ['storecode'], ({ storecode }) =>
    ok({
      list: (business.find(warehouses, storecode)?.places ?? []).map(
        ({ id, name }): StoragePosition => ({ SPositionCode: id, SPositionName: name }),
      ),
    }),
  ),
  get(
    '/StoOut/GetStorefBatchNo',
    ['strStoCode', 'strffgCode', 'strfclrCode'],
    ({ strStoCode, strffgCode, strfclrCode }) => {
      const product = business.find(products, strffgCode)
      const lying = product ? stockOf(business, product) : []
      // The warehouse has to match, but an empty colour code lets every colour through.
      const batches = lying
        .filter(({ warehouse, colour }) => warehouse.id === strStoCode && ['', colour.id].includes(strfclrCode))
        .map(({ batch }) => batch)
      // Several pieces of stock can share a batch, and the set names each batch once, in the order
      // of its first appearance: A, B, A becomes A, B.
      return ok({ list: [...new Set(batches)].map((fBatchNo) => ({ fBatchNo })) })
    },
  ),
]
