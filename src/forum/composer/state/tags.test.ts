import { faultOf } from './tags';

it.each([
  ['cat', undefined],
  ['Tea', undefined],
  ['咖啡2027', undefined],
  ['شعر', undefined],
  ['tea', 'twice'],
  ['a b', 'sign'],
  ['a-b', 'sign'],
  ['a_b', 'sign'],
  ['#tea', 'sign'],
  ['tea☕', 'sign'],
  ['tea🫖', 'sign'],
])('%s: %s', (tag, fault) => expect(faultOf(tag, ['tea'])).toBe(fault));
