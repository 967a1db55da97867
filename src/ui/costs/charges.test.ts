import type { BillCharge } from '@/core/api/bills'
import { splitBillCharges, splitCharges } from './charges'

const names = ({ regular, deductions }: ReturnType<typeof splitCharges>) => [
  regular.map(({ name }) => name),
  deductions.map(({ name }) => name),
]

const unit: BillCharge = { service: 'Unit', cost: '80.00', quantity: 1 }
const deduction = { cost: '15.00', remarks: 'deductions' }

test.each<[string, BillCharge[], string[], string[]]>([
  ['a name of its own comes first', [{ event: 'Pottery', service: 'mornings' }], ['Pottery'], []],
  ['mornings aren’t counted', [{ service: 'mornings' }], ['Mornings'], []],
  ['blanks in a service', [{ service: 'extended care' }], ['Extended Care'], []],
  ['a service that the app has no word for', [{ service: 'Pony riding' }], ['Pony riding'], []],
  ['only what shows is numbered', [unit, { ...unit, quantity: 0 }, unit], ['Unit 1', 'Unit 2'], []],
  [
    'free is "0", not "0.00"',
    [
      { event: 'A', cost: '0' },
      { event: 'B', cost: '0.00' },
    ],
    ['B'],
    [],
  ],
  [
    'deductions keep their words, and stay also at nothing',
    [{ ...deduction, service: 'extended care', cost: '0' }, unit, { ...deduction, event: 'Siblings', service: 'meal' }],
    ['Unit 1'],
    ['extended care', 'Siblings'],
  ],
])('a bill’s charges: %s', (_, charges, regular, deductions) => {
  expect(names(splitBillCharges(charges))).toEqual([regular, deductions])
})

test('a plan’s charges are all there, also what is free', () => {
  expect(
    names(
      splitCharges([
        { service: 'meal', cost: '0' },
        { service: 'camp', quantity: 0 },
      ]),
    ),
  ).toEqual([['Meal', 'Camp'], []])
})
