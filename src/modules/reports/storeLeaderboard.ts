/*
 * The leaderboard of stores, with names taken from comName.
 */
import { leaderboard } from './leaderboard'

export default leaderboard({
  title: '门店龙虎榜',
  path: '/Query/GetbranchNameRanking',
  posterPath: '/Query/GetbranchNameRankingBase64',
  name: 'comName',
})
