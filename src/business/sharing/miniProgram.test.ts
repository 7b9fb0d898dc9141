import { expect, test } from 'vitest'
import { cardPath, codeScene } from './miniProgram'

test.each([
  ['http://10.0.0.5:88/zwapi', '10.0.0.588'],
  ['http://shop.example.com/zwapi', 'shop.example.com'],
  ['http://a7.zerui.com.cn:8080/zwapi', 'a78080'],
])('the code names the server %s as %s', (urls, key) => {
  expect(codeScene(312, urls, 'NS001')).toBe(`a=312&b=${key}&c=NS001`)
})

test('a card leads to the record on its server, whose address stays as it is', () => {
  expect(cardPath('pages/work/CaseSharing_details', 'AL01', 'http://10.0.0.5:88/zwapi', 'NS001')).toBe(
    '/pages/work/CaseSharing_details?strbillno=AL01&urls=http://10.0.0.5:88/zwapi&fshareJobNum=NS001',
  )
})
