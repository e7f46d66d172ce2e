/*
 * Checks what `PropertyOptionsService` sends and how it shapes the answer, with the real HTTP
 * client on a testing backend and a stubbed user. Each test starts a request, answers it by hand
 * and then awaits the promise.
 */
import { provideHttpClient } from '@angular/common/http';
import { HttpTestingController, provideHttpClientTesting } from '@angular/common/http/testing';
import { TestBed } from '@angular/core/testing';
import { UserService } from '@app/core/user/user.service';
import { PropertyOptionsService } from './property-options.service';

/**
 * Every role check says no unless `user` overrides it, and the stubbed user has no `role`, so an
 * empty object ends at the landlord fallback of `getRolePrefix`.
 */
function start(user: Record<string, unknown>) {
  const isNot = () => false;
  const roles = { isLandlordStack: isNot, isOwner: isNot, isTenant: isNot, isProfessional: isNot, user: () => ({}) };
  const providers = [provideHttpClient(), provideHttpClientTesting(), { provide: UserService, useValue: { ...roles, ...user } }];
  TestBed.configureTestingModule({ providers });
  return { service: TestBed.inject(PropertyOptionsService), http: TestBed.inject(HttpTestingController) };
}

it.each([
  ['landlord', {}],
  ['tenant', { isTenant: () => true }],
])('legacy screens ask for the properties of a %s, without empty filters', async (role, user) => {
  const { service, http } = start(user);
  const list = [{ id: 7, name: 'Oak & <b>House</b>' }];
  const answer = service.getPropertyData({ search: '', page: 0, with_units: false, take: 5 });
  // The request must be answered before the promise is awaited, or the test would hang.
  // `expectOne` also fails if the query holds more than `take=5`.
  http.expectOne(`/${role}/property/filter?take=5`).flush({ list });
  expect(await answer).toEqual(list);
  expect(service.getPropertyOptions(list)).toEqual([{ key: 7, value: 'Oak & <b>House</b>', html: 'Oak &amp; &lt;b&gt;House&lt;/b&gt;' }]);
});

it('legacy screens get all units of a property at once, as the answer of a legacy request', async () => {
  const { service, http } = start({});
  const answer = service.getUnitFilterData({ property_id: 7, search: '' });
  http.expectOne('/landlord/property/units/filter?property_id=7&take=9999').flush({ list: [{ id: 11 }] });
  expect(await answer).toEqual({ data: { list: [{ id: 11 }] } });
});
