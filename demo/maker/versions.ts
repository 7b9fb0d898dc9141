import type { Business, Picture } from '../business/business.ts'
import { anyone, type Endpoint, ok } from '../http/endpoints.ts'

/** The newest versions of the app, and where an update is to be had. */
export const endpoints = (business: Business): Endpoint[] => [
  anyone.post('/user/GetNewVersion', [], () =>
    ok([
      {
        fver: '8.9',
        fIOSVer: '8.9',
        fapkpath: `http://${business.address}/package/app.apk`,
        fipapath: `http://${business.address}/package/store.txt`,
      },
    ]),
  ),
]

/** Stands in for an installation package: an archive without files. */
const emptyArchive = Buffer.from(`504b0506${'00'.repeat(18)}`, 'hex')

export const packages = new Map<string, Picture>([
  ['app.apk', { type: 'application/vnd.android.package-archive', content: emptyArchive }],
  ['store.txt', { type: 'text/plain; charset=utf-8', content: Buffer.from('应用商店页面') }],
])
