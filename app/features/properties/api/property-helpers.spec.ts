/*
 * Checks two helpers with tables of cases: how a chosen property shapes the request of a list, and
 * how a stored area reads.
 */
import { TestBed } from '@angular/core/testing';
import { UserService } from '@app/core/user/user.service';
import { MeasurementPipe } from './measurement.pipe';
import { PropertySelectHelper } from './property-select.helper';
import { PropertyType } from './property-terms';

const units = [{ id: '11' }, { id: '12' }];

// Of units 12 and 40 only 12 belongs to the property, so 40 is dropped, and numbers come out as
// strings. A single-unit property asks with null instead of a list.
it.each([
  [PropertyType.Multi, { unit_id: [12, 40], page: 2 }, { property_id: ['7'], unit_id: ['12'], page: 2 }],
  [PropertyType.Multi, {}, { property_id: ['7'], unit_id: [] }],
  [PropertyType.Single, { unit_id: [11] }, { property_id: ['7'], unit_id: null }],
])('a list asks for a chosen property of type %i and for no units of others: %j', (type, params, asked) => {
  expect(PropertySelectHelper.transformToRequest({ id: '7', type, units }, params)).toEqual(asked);
});

// 100 square metres are about 1076.4 square feet, shown as 1076; an account without a measurement
// gets feet.
it.each([
  [100, undefined, false, 1076],
  [100, 'feet', true, '1076 sq.ft'],
  [100, 'meter', true, '100 sq.m'],
  [0, 'feet', true, ''],
  [null, 'feet', true, ''],
])('an area of %s reads in %s (with its unit: %s): %s', (value, measurement, withSymbol, text) => {
  // The pipe injects the user service in a field, so it has to be created inside an injection
  // context, here with a stub.
  TestBed.configureTestingModule({ providers: [{ provide: UserService, useValue: { master: () => ({ measurement }) } }] });
  const pipe = TestBed.runInInjectionContext(() => new MeasurementPipe());
  expect(pipe.transform(value, withSymbol)).toBe(text);
});
