import { type Label, printed, widthOf } from '@/kit/print/commands'
import { formatPackageLabel, type PackageLabel } from '@/kit/scan/label'
import type { GoodsInLine } from './records'

/** How much stands in a line of the paper, in letters. */
const paper = 32

type Line = Pick<GoodsInLine, 'ffgName' | 'fClrName' | 'stkInNo' | 'ffgCust' | 'fBatchNo'>

/**
 * The label for one package of a line. However much is told of the line, all labels come out equally long: what is missing
 * leaves its room, and a name that fills its line needs no break.
 */
export function packageLabel({ ffgName, fClrName, stkInNo, ffgCust, fBatchNo }: Line, label: PackageLabel): Label {
  const product = printed` 产品：${ffgName}(${label.E}-${label.F})`
  const custom = printed` 定制内容：${ffgCust}`
  const text = [
    `\n${product}${widthOf(product) > paper ? '' : ' \n'}`,
    printed`\n 颜色：${fClrName}`,
    printed`\n 单号：${stkInNo}`,
    ffgCust && `\n${widthOf(custom) > paper ? printed` 定制内容：${[...ffgCust].slice(0, 8).join('')}...` : custom}`,
    fBatchNo && printed`\n批次：${fBatchNo}\n\n`,
    !ffgCust && '\n ',
    !fBatchNo && '\n \n ',
  ]
  return { code: formatPackageLabel(label, 110), text: text.filter(Boolean).join(''), feeds: true }
}
