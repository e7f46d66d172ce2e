/*
 * Checks how AuthExtraApi behaves when looking up an invitation fails: where it sends the visitor,
 * how often it asks the host and what it reports. ApiService is replaced by one that fails, and a
 * stubbed performance entry supplies the address by which the page was entered.
 */
import { HttpErrorResponse } from '@angular/common/http';
import { TestBed } from '@angular/core/testing';
import { throwError } from 'rxjs';
import { FailureNotice } from '../failure-notice';
import { ApiService } from '../http/api.service';
import { PageLocationService } from '../http/page-location.service';
import { AuthExtraApi } from './auth-extra.api';

// A token stored by one case would count as signed in for the next.
afterEach(() => localStorage.clear());

it.each([
  ['/signup?application_invitation=abc', null, [['/login']]],
  ['/signup?invite_token=def', null, [['/login']]],
  ['/signup?invite_token=def', 'token', []],
  ['/login', null, []],
])('the link of a used invitation leads to the sign-in, once and not whoever is in: %s, %s', async (address, token, expected) => {
  if (token) localStorage.setItem('access_token', token);
  Object.assign(performance, { getEntriesByType: () => [{ name: `http://app.test${address}` }] });
  const assign = vi.fn();
  const refusal = new HttpErrorResponse({ status: 409, error: { redirect_url: '/login' } });
  TestBed.configureTestingModule({
    providers: [
      { provide: ApiService, useValue: { get: () => throwError(() => refusal) } },
      { provide: PageLocationService, useValue: { assign } },
      { provide: FailureNotice, useValue: {} },
    ],
  });
  const api = TestBed.inject(AuthExtraApi);
  // Both lookups are refused with the same redirect, yet the page is sent on once at most, by the
  // one whose token stands in the address: with invite_token=def only the second call does it.
  expect([await api.getApplicationInvitationData('abc'), await api.getInviteData('def')]).toEqual([{}, {}]);
  expect(assign.mock.calls).toEqual(expected);
});

it.each([
  ['an invitation that is gone', 'getInviteData', 404, 'This invitation is no longer valid.', 1],
  ['one to apply that is gone', 'getApplicationInvitationData', 404, 'This invitation is no longer valid.', 1],
  ['one whose answer got lost', 'getInviteData', 0, undefined, 2],
] as const)('looks %s up as often as needed, and says so once to whoever arrives by it', async (_what, lookUp, status, message, times) => {
  Object.assign(performance, { getEntriesByType: () => [{ name: 'http://app.test/signup?invite_token=abc&application_invitation=abc' }] });
  const get = vi.fn(() => throwError(() => new HttpErrorResponse({ status, error: { message } })));
  const error = vi.fn();
  const providers = [
    { provide: ApiService, useValue: { get } },
    { provide: FailureNotice, useValue: { error } },
  ];
  TestBed.configureTestingModule({ providers });
  const api = TestBed.inject(AuthExtraApi);
  expect([await api[lookUp]('abc'), await api[lookUp]('abc')]).toEqual([{}, {}]);
  // A 404 is a refusal and is remembered, so the second call asks no more; status 0 isn't, so it
  // asks again.
  expect(get).toHaveBeenCalledTimes(times);
  // The remembered case returns before any notice, which keeps the message to one.
  expect(error.mock.calls).toEqual(message ? [[message]] : []);
});
