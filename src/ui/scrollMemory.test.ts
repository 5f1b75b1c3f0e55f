import { scrollKey } from './scrollMemory';

test.each([
  ['no parameters', {}, '/orders?'],
  ['parameters in order of their names', { queue: 'orders', page: '2' }, '/orders?page=2&queue=orders'],
  ['a list and a text with a blank', { tag: ['x', 'y'], keyword: 'red tea' }, '/orders?keyword=red%20tea&tag=x%2Cy'],
  ['a value that looks like two parameters', { keyword: 'tea&page=2' }, '/orders?keyword=tea%26page%3D2'],
  ['a parameter that was taken away', { keyword: undefined }, '/orders?'],
])('the key of a page with %s', (_, parameters, key) => {
  expect(scrollKey('/orders', parameters)).toBe(key);
});
