/*
 * Holds a handful of web pages and QR codes in a map from file name to finished content.
 * Everything is rendered once, when the module is loaded, and serve.ts looks up the part of the
 * path after /site/ in the map. A name without an entry therefore ends as a 404. The settings and
 * the links within the pages refer to these names, so a renamed key has to be changed there as
 * well.
 */
import { renderSVG } from 'uqr'
import type { Picture } from '../business/business.ts'

/**
 * The title serves both the browser's title and the heading. Title and content go into the markup
 * as they stand, so a literal "<" or "&" has to be written as an entity by the caller.
 */
const page = (title: string, ...content: string[]): Picture => ({
  type: 'text/html; charset=utf-8',
  content: Buffer.from(`<!doctype html>
<html lang="zh-CN"><meta charset="utf-8"><meta name="viewport" content="width=device-width, initial-scale=1"><title>${title}</title>
<style>body{margin:0;padding:20px 18px 40px;color:#384554;font:16px/1.75 system-ui,"Noto Sans CJK SC",sans-serif}h1{margin:0 0 12px;color:#17212b;font-size:21px}h2{margin:24px 0 4px;color:#17212b;font-size:17px}p{margin:8px 0}a{color:#0f6cbd}</style>
<h1>${title}</h1>${content.join('\n')}</html>`),
})
const section = (heading: string, text: string) => `<h2>${heading}</h2><p>${text}</p>`
/**
 * The text itself is what a scanner reads from the code; the border is counted in modules, the
 * small squares of the code.
 */
const code = (text: string): Picture => ({
  type: 'image/svg+xml',
  content: Buffer.from(renderSVG(text, { border: 1 })),
})

/** The maker's small web site, which the app shows inside itself. */
export const site = new Map<string, Picture>([
  [
    'privacy.html',
    page(
      '隐私政策',
      '<p>本政策说明我们收集哪些信息、如何使用，以及你可以怎样管理它们。</p>',
      section('一、收集的信息', '手机号码、员工账号、设备型号和操作日志。拍照和相册权限只在上传图片时使用。'),
      section('二、信息的使用', '信息只用于登录验证、业务单据和故障排查，不会出售给第三方。'),
      section('三、保存与保护', '业务数据保存在企业自己的服务器上，密码保存在手机的安全存储区。'),
      '<p><a href="cookies.html">Cookie 的使用</a></p>',
    ),
  ],
  [
    'cookies.html',
    page(
      'Cookie 的使用',
      '<p>网站只使用保持登录所需的 Cookie，关闭浏览器后失效。</p>',
      '<p><a href="rights.html">你的权利</a></p>',
    ),
  ],
  ['rights.html', page('你的权利', '<p>你可以随时查看、更正和删除个人信息，也可以注销账号。</p>')],
  [
    'agreement.html',
    page(
      '服务协议',
      section('一、服务内容', '本应用为家居门店提供客户、订单、仓库和财务的移动办公服务。'),
      section('二、账号', '账号由企业开通，仅限本人使用。请勿将密码和验证码告诉他人。'),
      section('三、数据', '业务数据归企业所有。停止使用后，企业可以导出全部数据。'),
    ),
  ],
  [
    'help.html',
    page(
      '教学视频',
      section('第一课：登录和切换账号', '用手机号和验证码登录。在“我的”里点“切换账号”，可以换到另一家门店。'),
      section('第二课：录入客户订单', '在首页点“销售开单”，选择客户和产品，核对金额后提交。'),
      section('第三课：扫码入库', '在工作台点“扫码入库”，对准包装上的二维码，数量会自动累加。'),
    ),
  ],
  ['index.html', page('慕居家居软件', '<p>让门店的每一天都井井有条。</p>')],
  ['map.html', page('深圳市南山区海德三道 88 号', '<p>地铁 2 号线海月站 B 出口，步行 5 分钟。</p>')],
  ['download.svg', code('慕居门店 手机版')],
  ['classroom.svg', code('慕居课堂')],
  ['company.svg', code('慕居科技')],
])
