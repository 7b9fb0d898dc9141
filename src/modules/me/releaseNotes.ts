/** What a version brought, newest version first. */
export interface Release {
  version: string
  added?: string[]
  improved?: string[]
  fixed?: string[]
}

export const releases: Release[] = [
  {
    version: '8.9',
    added: ['工作台可以按分组快速跳转', '支持在手机上远程关闭系统'],
    improved: ['首页经营日报打开更快', '上传图片时自动压缩，节省流量'],
    fixed: ['修正切换账号后仍显示原门店的问题'],
  },
  {
    version: '8.8',
    added: ['新增财务合同单和商场对账单', '客户订单支持申请折扣授权'],
    fixed: ['修正仓库调拨单数量合计不正确的问题'],
  },
  {
    version: '8.7',
    added: ['新增扫码移位和扫码盘点'],
    improved: ['扫码入库支持连续扫描', '送货回执可以一次选择多张图片'],
  },
  {
    version: '8.6',
    added: ['新增客户公海', '新增案例分享和活动分享'],
    improved: ['客户资料按企业设置显示字段'],
  },
  {
    version: '8.5',
    added: ['新增门店龙虎榜和个人业绩'],
    fixed: ['修正日报统计跨月时日期错误的问题', '修正部分机型底部按钮被遮挡的问题'],
  },
  {
    version: '8.4',
    improved: ['登录改为短信验证码，更安全', '账号列表显示服务器地址'],
    fixed: ['修正网络较慢时重复提交单据的问题'],
  },
]
