import { callWindow, type Extras } from '@/host/windows'
import { asJson } from '@/kit/form/definition'
import { documentForm } from '@/kit/form/documentForm'
import { isTrue } from '@/kit/values'
import { lostAs } from '@/server/request'
import { categories, colours, factories, groups, materials, productBrands, styles } from './productChoices'
import { type ProductForm, productForm, productInfo } from './productInfo'

export default documentForm<ProductForm, Extras<'product_add'>>({
  title: (adds) => (adds ? '添加产品资料' : '修改产品资料'),
  adds: ({ hqj_li }) => hqj_li === false,
  start: ({ datacodeA, fPchsUP }) => productForm(datacodeA, isTrue(fPchsUP)),
  rows: [
    {
      heading: '基本资料',
      rows: [
        { label: '产品编号', key: 'ffgcode', as: 'text', hint: '请输入', fixed: ({ isKnown }) => isKnown },
        { label: '产品名称', key: 'ffgName', as: 'text', hint: '请输入' },
        { label: '规格', key: 'ffgDesc', as: 'text', hint: '长*宽*高' },
        { label: '颜色', key: 'fclrName', code: 'fClrCode', as: 'option', from: colours, hint: '请选择' },
        { label: '材质', key: 'fRmTypeName', code: 'fRmTypeCode', as: 'option', from: materials, hint: '请选择' },
        { label: '单位', key: 'fUnit', as: 'text', hint: '请输入' },
      ],
    },
    {
      heading: '价格',
      rows: [
        { label: '标准价', key: 'fStdUp', as: 'money', hint: '0' },
        { label: '批发价', key: 'fwholePriceUp', as: 'money', hint: '0' },
        { label: '采购成本', key: 'fPchsUP', as: 'money', hint: '0', when: ({ seesCosts }) => seesCosts },
        { label: '比例', key: 'fPercentage', as: 'money', hint: '0' },
      ],
    },
    {
      heading: '归类',
      rows: [
        { label: '品牌', key: 'fBrandName', code: 'fBrandCode', as: 'option', from: productBrands, hint: '请选择' },
        { label: '工厂', key: 'DistName', code: 'DistCode', as: 'option', from: factories, hint: '请选择' },
        { label: '产品组', key: 'fGroupName', code: 'fGroupCode', as: 'option', from: groups, hint: '请选择' },
        { label: '类别', key: 'fTypeName', code: 'fTypeCode', as: 'option', from: categories, hint: '请选择' },
        { label: '风格', key: 'fKitName', code: 'fKitCode', as: 'option', from: styles, hint: '请选择' },
      ],
    },
    {
      heading: '尺寸与包装',
      rows: [
        { label: '长 mm', key: 'ffgnl', as: 'count', hint: '0' },
        { label: '宽 mm', key: 'ffgnwd', as: 'count', hint: '0' },
        { label: '高 mm', key: 'ffgnh', as: 'count', hint: '0' },
        { label: '包件数', key: 'ffgpackpcs', as: 'count', hint: '0' },
        { label: '工厂交期', key: 'fGCDay', as: 'count', hint: '0' },
        { label: '客户交期', key: 'fKhDay', as: 'count', hint: '0' },
        { label: '净重 kg', key: 'ffgnw', as: 'money', narrow: true, hint: '0' },
        { label: '毛重 kg', key: 'ffggw', as: 'money', narrow: true, hint: '0' },
        { label: '包装体积 m³', key: 'ffgPackVol', as: 'money', narrow: true, decimals: 4, hint: '0' },
      ],
    },
    {
      heading: '其他属性',
      rows: [
        { label: '备货级别', key: 'fNeedType', as: 'text', hint: '请输入' },
        { label: '包装方式', key: 'fPackType', as: 'text', hint: '请输入' },
        { label: '简码', key: 'fStyleCode', as: 'text', hint: '请输入' },
        { label: '属性', key: 'fAttribute', as: 'text', hint: '请输入' },
        { label: '结构', key: 'fJIEGOU', as: 'text', hint: '请输入' },
        { label: '皮质', key: 'fSkin', as: 'text', hint: '请输入' },
        { label: '累计', key: 'fAccumulate', as: 'text', hint: '请输入' },
        { label: '库存', key: 'fStock', as: 'text', hint: '请输入' },
        { label: '工厂型号', key: 'FactID', as: 'text', hint: '请输入' },
        { label: '品牌说明', key: 'Branddesc', as: 'text', hint: '请输入' },
      ],
    },
    {
      heading: '说明',
      rows: [
        { label: '产品说明', key: 'fdescNote', as: 'area', hint: '请输入产品说明' },
        { label: '备注', key: 'fRemark', as: 'area', hint: '请输入备注' },
      ],
    },
  ],
  save: ({ form, adds }) => ({
    path: adds ? '/product/SQLAddProduct' : '/product/SQLEditProduct',
    method: 'GET',
    fields: asJson({ strProductinfo: productInfo(form) }),
  }),
  lost: lostAs,
  tells({ adds }) {
    if (!adds) callWindow('productDetails', 'refresh')
    callWindow('product', 'pulldownRefresh')
  },
})
