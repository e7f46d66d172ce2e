/*
 * Pins down how query parameters are written and read, including a nested record that is packed
 * into one parameter.
 */
import { QueryUrlSerializer } from './query-url-serializer';

/**
 * Works without an instance, since `serialize` makes no use of `this`.
 */
const { serialize } = QueryUrlSerializer.prototype;

it.each([
  [undefined, ''],
  [{ none: null, missing: undefined }, ''],
  [{ on: true, off: false, empty: '', zero: 0 }, '?on=1&off=0&empty=&zero=0'],
  [{ city: ['São Paulo', 'A&B'] }, '?city=S%C3%A3o%20Paulo&city=A%26B'],
  [{ from: new Date(0) }, '?from=1970-01-01T00:00:00.000Z'],
])('writes %j as "%s"', (queryParams, query) => {
  expect(serialize({ queryParams })).toBe(query);
});

it('carries a record in one parameter', () => {
  const text = QueryUrlSerializer.serializeToQueryString({ a: 1, b: { c: 'x=y', d: [5, 6] }, e: null });
  expect(text).toBe('a=1&b%5Bc%5D=x%3Dy&b%5Bd%5D%5B0%5D=5&b%5Bd%5D%5B1%5D=6&e=');
  // The packed text is encoded once more as a value, so decoding the address once must give back
  // the same text.
  expect(new URLSearchParams(serialize({ queryParams: { filter: { a: 1, b: { c: 'x=y', d: [5, 6] }, e: null } } })).get('filter')).toBe(
    text,
  );
  // Reading back restores neither nesting nor types: keys stay bracketed, and numbers and null
  // come back as texts.
  expect(QueryUrlSerializer.convertQueryStringToObject(text)).toEqual({ a: '1', 'b[c]': 'x=y', 'b[d][0]': '5', 'b[d][1]': '6', e: '' });
});

it.each([
  ['?a=1&&b=&c', { a: '1', b: '', c: '' }],
  ['/path?token=abc==&x=%C3%A9', { token: 'abc==', x: 'é' }],
  ['rate=100%&a=1', { rate: '100%', a: '1' }],
])('reads "%s"', (text, record) => {
  expect(QueryUrlSerializer.convertQueryStringToObject(text)).toEqual(record);
});
