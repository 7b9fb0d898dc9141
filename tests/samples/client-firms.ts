/*
 * Gives the windows of a client's CRM their opening arguments. One gets a fixed user; the others
 * get a URL put together from the demo's own address when the sample is called, so it fits
 * whatever address the demo runs at.
 */
import type { Business } from '../../demo/business/business.ts'
import type { Samples } from './sample.ts'

/** The demo is a client's server as well. */
const server = ({ address }: Business) => ({ CRMurls: `http://${address}` })

export const samples: Samples = {
  ZWInsiderCRM_details: () => [{ struserId: 'ZR0001' }],
  ZWInsiderCRM_branch: (business) => [server(business)],
  ZWInsiderCRM_Operate: (business) => [server(business)],
  ZWInsiderCRM_Analysis: (business) => [{ ...server(business), CCustName: '慕居家居' }],
}
