/*
 * Checks how query parameters are written and what `trimParams` does to bodies on their way
 * through `ApiService` to a mock host.
 */
import { TestBed } from '@angular/core/testing';
import { API, setUpCoreHttp } from '../testing/core-http-testing';
import { ApiService, toHttpParams } from './api.service';

it.each([
  [undefined, ''],
  [{ none: null, missing: undefined, empty: '', zero: 0, list: [] }, 'empty=&zero=0'],
  [
    { on: true, filter: { archived: false, roles: ['a', 'b'], date: { gte: new Date(0) } } },
    'on=1&filter[archived]=0&filter[roles]=a&filter[roles]=b&filter[date][gte]=1970-01-01T00:00:00.000Z',
  ],
  [{ 'selected[]': ['x y', 'a&b=c+d%'] }, 'selected[]=x y&selected[]=a&b=c+d%'],
])('asks for %j', (params, query) => {
  // Parsing the query again undoes the escaping. Had `a&b=c+d%` gone out unescaped, it would come
  // back as two parameters, with a space for the plus.
  const sent = new URLSearchParams(toHttpParams(params).toString());
  expect([...sent].map(([key, value]) => `${key}=${value}`).join('&')).toBe(query);
});

it('trims the texts of a body, and leaves passwords, dates, files and form data what they are', () => {
  const { host } = setUpCoreHttp();
  const send = (body: unknown) => {
    TestBed.inject(ApiService).post('/a', body).subscribe();
    return host.expectOne(`${API}/a`).request.body;
  };
  const date = new Date(0);
  const file = new File(['x'], 'x.txt');
  // Any key that contains `password` keeps its value, so the confirmation does too.
  const passwords = { password: ' Abc 1 ', password_confirmation: ' Abc 1 ' };
  expect(send({ name: ' Ann ', ...passwords, tags: [' a ', { b: ' b ' }], count: 1, none: null, date, file })).toEqual({
    name: 'Ann',
    ...passwords,
    tags: ['a', { b: 'b' }],
    count: 1,
    none: null,
    date,
    file,
  });
  // Form data is no plain record, so trimming hands it back untouched.
  const form = new FormData();
  form.set('name', ' Ann ');
  expect(send(form).get('name')).toBe(' Ann ');
  // `HttpClient` turns an undefined body into null.
  expect(send(undefined)).toBeNull();
});
