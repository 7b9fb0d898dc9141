/*
 * The leaderboard of people, with names taken from StaffName.
 */
import { leaderboard } from './leaderboard'

export default leaderboard({
  title: '销售龙虎榜',
  path: '/Query/GetjobNameRanking',
  posterPath: '/Query/GetjobNameRankingBase64',
  name: 'StaffName',
})
