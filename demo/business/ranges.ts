/** What the business has in its catalogue: furniture of one sort, in several series, each in the same sizes. */
export interface Range {
  /**
   * More than a label, since products.ts compares it with exact words. 沙发 is counted in 套 and all
   * else in 件, and only 沙发, 衣柜, 书柜, 餐桌 and 床 can be made to measure. It's also joined to the
   * series name when the material is looked up, so a renamed group can change all three.
   */
  group: string
  /**
   * Copied to each product as it stands. In this list MJ furnishes the 客厅, YZ the 卧室, and SM both
   * 餐厅 and 书房.
   */
  room: string
  /** The code of the brand. */
  brand: string
  /** The file in `photos` that shows it. */
  photo: string
  /** In how many packages a piece comes. */
  packages: number
  /**
   * Each series is combined with every size, the sizes running fastest: seven sofa series in four
   * sizes make products 0 to 27, and the armchairs start at 28. A code may return within a brand
   * only if the sizes differ, because brand, code and size form the product's id: MJ-YJ1680 is a
   * sofa, MJ-YJ700 a coffee table.
   */
  series: Series[]
  /**
   * The prices here are those of a series with factor 1. Any other factor is multiplied in and the
   * result rounded to end on 80: 5180 × 0.86 is 4454.8, which becomes 4500 − 20 = 4480.
   */
  sizes: Size[]
}

/** "{}" in the name is where the size's own word stands. The price is the size's, times the factor. */
type Series = [code: string, name: string, colours: string, factor: number]
/**
 * The code is mostly the length, but for lamps it's the last measure, as in 280×420 with code 420.
 * An empty word just removes the "{}" from the name. The measures are split at × and + and read as
 * numbers, so other signs or units would spoil the volume. A missing height counts as 500: a bed
 * of 1200×2000 comes to 1.2 cubic metres.
 */
type Size = [code: number, word: string, measures: string, price: number]

/**
 * Gives 195 products, and their order matters as much as their content. A product's position
 * decides its factory, style, bar code, special price and whether it's discontinued: number 46,
 * the long 白橡 TV cabinet, is the first that isn't sold any more. A series or size put in earlier
 * shifts all that for everything behind it; a new range at the end leaves the others alone. Brand
 * and colour codes must exist in their own lists, since products.ts casts what it finds and the
 * compiler won't notice a miss. Ranges may share a photo, as 书柜 and 衣柜 do.
 */
export const ranges: Range[] = [
  {
    group: '沙发',
    room: '客厅',
    brand: 'MJ',
    photo: 'sofa',
    packages: 3,
    series: [
      ['SF', '云朵{}布艺沙发', 'MH WL JT', 1],
      ['YS', '远山{}布艺沙发', 'SH MH ML', 0.86],
      ['TS', '听松{}真皮沙发', 'JT SH', 1.72],
      ['BX', '半夏{}科技布沙发', 'XR MH SH', 0.94],
      ['QK', '晴空{}模块沙发', 'WL XR', 1.28],
      ['YJ', '小巷窄边{}沙发', 'MH SH', 0.58],
      ['JS', '旧时光复古{}沙发', 'JT ML', 1.46],
    ],
    sizes: [
      [1680, '双人', '1680×960×820', 5180],
      [2380, '三人', '2380×960×820', 6980],
      [3200, '四人', '3200×960×820', 9280],
      [3600, '转角', '3600×1800×820', 12680],
    ],
  },
  {
    group: '休闲椅',
    room: '客厅',
    brand: 'MJ',
    photo: 'armchair',
    packages: 1,
    series: [
      ['XY', '半山真皮休闲{}椅', 'JT MH', 1],
      ['LY', '落英布艺休闲{}椅', 'WL XR ML', 0.62],
      ['MS', '慢时光休闲{}椅', 'SH JT', 0.84],
      ['TY', '藤影休闲{}椅', 'YM', 0.56],
    ],
    sizes: [
      [780, '单', '780×820×860', 3260],
      [820, '摇', '820×980×960', 3680],
    ],
  },
  {
    group: '茶几',
    room: '客厅',
    brand: 'MJ',
    photo: 'coffee',
    packages: 2,
    series: [
      ['CJ', '双层圆形茶几{}', 'BS YH', 1],
      ['YJ', '屿石岩板茶几{}', 'YD YH', 1.3],
      ['MJ', '木纹抽屉茶几{}', 'BX HT', 0.82],
      ['BJ', '玻璃悬浮茶几{}', 'BS', 0.9],
    ],
    sizes: [
      [700, '', '700×700×420', 1480],
      [900, '组合', '900+560', 2360],
    ],
  },
  {
    group: '电视柜',
    room: '客厅',
    brand: 'MJ',
    photo: 'tvcabinet',
    packages: 2,
    series: [
      ['DSG', '白橡{}电视柜', 'BX HT', 1],
      ['YDG', '悬浮岩板{}电视柜', 'YD YH', 1.35],
      ['SDG', '藤编{}电视柜', 'YM BX', 1.12],
      ['JDG', '极简烤漆{}电视柜', 'BS NB', 0.78],
    ],
    sizes: [
      [1800, '短', '1800×400×450', 3280],
      [2000, '', '2000×400×450', 3680],
      [2400, '长', '2400×400×450', 4380],
    ],
  },
  {
    group: '灯具',
    room: '客厅',
    brand: 'MJ',
    photo: 'lamp',
    packages: 1,
    series: [
      ['LD', '暖光{}灯', 'NB BS', 1],
      ['YD', '月影{}灯', 'NB', 1.4],
      ['ZD', '竹编{}灯', 'YM', 0.7],
    ],
    sizes: [
      [420, '台', '280×420', 380],
      [1650, '落地', '380×1650', 680],
    ],
  },
  {
    group: '餐桌',
    room: '餐厅',
    brand: 'SM',
    photo: 'table',
    packages: 2,
    series: [
      ['CZ', '鱼肚白岩板{}餐桌', 'YD YH', 1],
      ['MZ', '白蜡木{}餐桌', 'YM HT', 0.88],
      ['HZ', '黑胡桃{}餐桌', 'HT', 1.66],
      ['YZ', '可伸缩岩板{}餐桌', 'YD BS', 1.18],
      ['XZ', '小户型折叠{}餐桌', 'BX YM', 0.56],
      ['SL', '大理石{}餐桌', 'YD SH', 2.1],
    ],
    sizes: [
      [1400, '四人', '1400×800×750', 3980],
      [1600, '', '1600×850×750', 4580],
      [1800, '长', '1800×900×750', 5280],
      [2200, '八人', '2200×950×750', 6880],
    ],
  },
  {
    group: '餐椅',
    room: '餐厅',
    brand: 'SM',
    photo: 'chair',
    packages: 1,
    series: [
      ['CY', '一木软垫{}餐椅', 'YM BX', 1],
      ['NY', '牛角实木{}餐椅', 'YM HT', 0.86],
      ['PY', '弯背皮面{}餐椅', 'JT SH MH', 1.24],
      ['TY', '藤编{}餐椅', 'YM', 0.94],
    ],
    sizes: [
      [480, '', '480×520×830', 880],
      [560, '扶手', '560×540×830', 1080],
    ],
  },
  {
    group: '书桌',
    room: '书房',
    brand: 'SM',
    photo: 'desk',
    packages: 2,
    series: [
      ['SZ', '单斗{}书桌', 'YM BX', 1],
      ['DZ', '双斗{}书桌', 'YM HT', 1.22],
      ['JZ', '升降{}书桌', 'BS BX', 1.46],
    ],
    sizes: [
      [1000, '小', '1000×550×750', 2080],
      [1200, '', '1200×600×750', 2480],
      [1400, '宽', '1400×650×750', 2880],
    ],
  },
  {
    group: '床',
    room: '卧室',
    brand: 'YZ',
    photo: 'bed',
    packages: 4,
    series: [
      ['C', '雾蓝软包{}床', 'WL MH', 1],
      ['SC', '拾光实木{}床', 'YM HT', 0.92],
      ['PC', '眠山真皮{}床', 'JT SH XR', 1.58],
      ['XC', '悬浮{}床', 'MH SH', 1.08],
      ['GC', '高箱储物{}床', 'BX NB', 1.14],
      ['TC', '藤编靠背{}床', 'YM', 0.84],
      ['EC', '儿童护栏{}床', 'BX WL', 0.66],
    ],
    sizes: [
      [1200, '单人', '1200×2000', 4280],
      [1500, '标准双人', '1500×2000', 5280],
      [1800, '双人', '1800×2000', 5980],
    ],
  },
  {
    group: '床垫',
    room: '卧室',
    brand: 'YZ',
    photo: 'mattress',
    packages: 1,
    series: [
      ['CD', '静眠乳胶{}床垫', 'BS', 1],
      ['TD', '护脊弹簧{}床垫', 'BS', 0.72],
      ['ZD', '山棕{}床垫', 'BS', 0.54],
      ['ND', '云感记忆棉{}床垫', 'BS', 1.18],
      ['ED', '软硬两用{}床垫', 'BS', 0.9],
    ],
    sizes: [
      [1200, '单人', '1200×2000×220', 2780],
      [1500, '标准', '1500×2000×220', 3480],
      [1800, '', '1800×2000×220', 3980],
      [2000, '加宽', '2000×2200×220', 4680],
    ],
  },
  {
    group: '床头柜',
    room: '卧室',
    brand: 'YZ',
    photo: 'nightstand',
    packages: 1,
    series: [
      ['CTG', '{}床头柜', 'BX HT', 1],
      ['YTG', '圆角{}床头柜', 'NB BS', 0.88],
      ['PTG', '皮面{}床头柜', 'JT MH', 1.3],
      ['ZTG', '智能{}床头柜', 'BS', 1.74],
    ],
    sizes: [
      [400, '一斗', '400×380×480', 780],
      [500, '二斗', '500×400×480', 980],
    ],
  },
  {
    group: '衣柜',
    room: '卧室',
    brand: 'YZ',
    photo: 'wardrobe',
    packages: 6,
    series: [
      ['YG', '双色{}衣柜', 'SS BX', 1],
      ['BG', '玻璃{}衣柜', 'YH SH', 1.44],
      ['TG', '推拉{}衣柜', 'BX NB', 0.9],
      ['MG', '实木框{}衣柜', 'YM HT', 1.26],
      ['EG', '儿童{}衣柜', 'BX WL', 0.7],
    ],
    sizes: [
      [800, '两门', '800×600×2200', 3280],
      [1600, '三门', '1600×600×2200', 6180],
      [2000, '四门', '2000×600×2200', 7680],
      [2400, '五门', '2400×600×2200', 9180],
    ],
  },
  {
    group: '餐边柜',
    room: '餐厅',
    brand: 'SM',
    photo: 'tvcabinet',
    packages: 2,
    series: [
      ['CB', '岩板{}餐边柜', 'YD YH', 1],
      ['MB', '白蜡木{}餐边柜', 'YM HT', 0.86],
      ['BB', '玻璃门{}餐边柜', 'BX SH', 1.12],
      ['TB', '茶水一体{}餐边柜', 'BS HT', 1.34],
    ],
    sizes: [
      [1200, '', '1200×400×860', 2980],
      [1600, '长', '1600×400×860', 3680],
    ],
  },
  {
    group: '书柜',
    room: '书房',
    brand: 'SM',
    photo: 'wardrobe',
    packages: 3,
    series: [
      ['SG', '开放{}书柜', 'YM BX', 1],
      ['BG', '玻璃门{}书柜', 'HT SH', 1.32],
      ['TG', '儿童{}书柜', 'BX WL', 0.74],
    ],
    sizes: [
      [800, '窄', '800×320×2000', 1980],
      [1200, '', '1200×320×2000', 2680],
      [1600, '宽', '1600×320×2000', 3480],
    ],
  },
  {
    group: '妆台',
    room: '卧室',
    brand: 'YZ',
    photo: 'desk',
    packages: 2,
    series: [
      ['ZT', '翻镜{}妆台', 'NB BX', 1],
      ['ET', '岩板{}妆台', 'YD', 1.28],
      ['ST', '实木{}妆台', 'YM HT', 1.16],
    ],
    sizes: [
      [800, '', '800×420×750', 1880],
      [1000, '宽', '1000×420×750', 2180],
    ],
  },
]
