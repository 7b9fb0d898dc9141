/**
 * Builds lists of distinct Chinese names, fixed ones first and then combined ones, and tells men
 * by how a name ends.
 */
const first =
  '王敏 刘建国 陈思雨 张伟 赵雅琴 黄俊杰 周丽华 吴海波 徐婷 孙志强 马晓东 朱美玲 胡启航 郭静怡 林国豪 何雨欣 高翔 罗丹 梁文博 宋佳怡 郑浩然 谢芳 韩磊 唐雪梅 冯子轩 于佩珊 董立新 程晓燕 曹阳 彭诗涵 曾凯 苏婉清 蒋大伟 蔡欣妍 贾思远 丁玉兰'.split(
    ' ',
  )
const surnames = [...'魏薛叶阎余潘杜戴夏钟汪田任姜范方石姚谭廖邹熊金陆郝孔白崔康毛']
const given =
  '子涵 建平 晓琳 俊 文静 志远 秀英 嘉怡 明 雪 国庆 思琪 海燕 鹏飞 桂兰 一鸣 佳慧 振华 娜 宇轩 春梅 立群 欣然 浩'.split(
    ' ',
  )

/**
 * Anchored at the end, so 蒋大伟 matches through 伟; a man's given name added above needs its ending
 * here too.
 */
const men =
  /(建国|伟|俊杰|海波|志强|晓东|启航|国豪|翔|文博|浩然|磊|子轩|立新|阳|凯|思远|建平|俊|志远|明|国庆|鹏飞|一鸣|振华|宇轩|立群|浩)$/
export const isMan = (name: string) => men.test(name)

/** So many people's names, each once. */
export const namesOf = (count: number): string[] => [
  ...first,
  ...Array.from(
    { length: count - first.length },
    (_, index) =>
      `${surnames[index % surnames.length]}${given[(index * 7 + Math.floor(index / 30) * 5) % given.length]}`,
  ),
]
