import { type Label, printed } from '@/kit/print/commands'
import { formatPackageLabel, type PackageLabel } from '@/kit/scan/label'

/** A package that lies in a warehouse, as the server tells what to print on it. */
export interface LyingPackage extends PackageLabel {
  ffgName: string | null
  fClrName: string | null
  ffgCust: string | null
}

/** The label for a package in stock; what it doesn't tell leaves its room, so that all come out equally long. */
export function stockLabel(label: LyingPackage): Label {
  const text = [
    printed`\n产品：${label.ffgName}\n`,
    printed`\n颜色：${label.fClrName}\n`,
    label.ffgCust && printed`\n定制内容：${label.ffgCust}\n`,
    label.C && printed`\n批次：${label.C}`,
    !label.ffgCust && '\n \n ',
    !label.C && '\n \n',
    '\n \n',
  ]
  return { code: formatPackageLabel(label, 120), text: text.filter(Boolean).join('') }
}
