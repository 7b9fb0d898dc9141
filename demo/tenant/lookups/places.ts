/*
 * Offers provinces, their cities and the districts of a city, each request narrowing the choice of
 * the one before, and tells the place of a store. All names come from one nested table.
 */
import type { Business } from '../../business/business.ts'
import { stores } from '../../business/stores.ts'
import { type Endpoint, ok, post, refused } from '../../http/endpoints.ts'

/**
 * Province, then city, then districts. The names themselves are the keys, so a request must send
 * them exactly as they were offered.
 */
const places: Record<string, Record<string, string[]>> = {
  广东省: {
    深圳市: ['南山区', '福田区', '龙岗区', '罗湖区', '宝安区', '盐田区', '龙华区', '光明区', '坪山区'],
    广州市: ['天河区', '越秀区', '海珠区', '番禺区'],
    东莞市: ['南城街道', '厚街镇', '虎门镇'],
    惠州市: ['惠城区', '仲恺区', '惠阳区'],
  },
  广西壮族自治区: { 南宁市: ['青秀区', '兴宁区'], 桂林市: ['七星区', '象山区'] },
  湖南省: { 长沙市: ['岳麓区', '芙蓉区'], 郴州市: ['北湖区', '苏仙区'] },
}

/**
 * An unknown province or city gives an empty list, whereas an unknown store is refused. Every
 * known store gets the same province and city.
 */
export const endpoints = ({ find }: Business): Endpoint[] => [
  post('/Order/getfprovince', [], () => ok({ torderUsed: Object.keys(places).map((province) => ({ province })) })),
  post('/Order/getfCity', ['strProvince'], ({ strProvince }) =>
    ok({ torderUsed: Object.keys(places[strProvince] ?? {}).map((city) => ({ city })) }),
  ),
  post('/Order/getCounty', ['strProvince', 'strcity'], ({ strProvince, strcity }) =>
    ok({ torderUsed: (places[strProvince]?.[strcity] ?? []).map((area) => ({ area })) }),
  ),
  post('/Order/getfprovincefcityByBranch', ['strBranch'], ({ strBranch }) =>
    find(stores, strBranch)
      ? ok({ torderUsed: [{ fprovince: '广东省', fcity: '深圳市' }] })
      : refused(`分店[${strBranch}]不存在！`),
  ),
]
