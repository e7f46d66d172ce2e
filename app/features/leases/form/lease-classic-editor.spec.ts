/*
 * Checks how LeaseClassicEditor behaves when a save half succeeds or is refused. `open` builds an
 * editor on mocked services and returns it with the mocks, so that a test can make one call fail
 * and then look at what was sent. Route params have to be passed to `open`, as the editor reads
 * them while it is constructed.
 */
import { HttpErrorResponse } from '@angular/common/http';
import { TestBed } from '@angular/core/testing';
import { PermissionService } from '@app/core/permissions/permission.service';
import { UserService } from '@app/core/user/user.service';
import { DateFormatService } from '@app/ui/services/dates/date-format.service';
import { DateTime } from '@app/ui/services/dates/date-time';
import { UIRouter } from '@uirouter/core';
import { of, throwError } from 'rxjs';
import { LandlordLeaseApi } from '../api/landlord-lease.api';
import { LeaseStatus } from '../api/lease';
import { LeaseInsuranceService } from '../insurance/lease-insurance.service';
import { LeaseClassicActionService } from './lease-classic-action.service';
import { LeaseClassicEditor } from './lease-classic-editor';

const steps = { residents: true, transactions: false, notification: false, insurance: false };
/**
 * Not active yet, so the editor sends whole parts instead of differences. It runs from 2026-01-01
 * to 2026-02-01.
 */
const stored = {
  id: 9,
  name: '12',
  lease_status: LeaseStatus.NotActive,
  lease_type: 1,
  rent_from: '2026-01-01',
  rent_to: '2026-02-01',
  residents: [],
  additional_occupants: [],
  property: { currency: 'USD' },
  property_unit: { price: 900 },
  lease_transactions: { rent: null, deposits: [], additional: [] },
};

function open(params: object = {}, lease: object = stored) {
  const api = {
    create: vi.fn().mockResolvedValue({ id: 9 }),
    residentUpdate: vi.fn().mockResolvedValue({}),
    transactionUpdate: vi.fn().mockResolvedValue({}),
    getItem: vi.fn().mockReturnValue(of(lease)),
  };
  // Answers the dialog with a day later than the stored end.
  const asked = {
    provideNewRentTo: vi.fn().mockResolvedValue('05/01/2026'),
  };
  const values = new Map<unknown, unknown>([
    [LandlordLeaseApi, api],
    [LeaseClassicActionService, asked],
    [LeaseInsuranceService, { isAvailable: () => false }],
    [PermissionService, { hasPermission: () => true }],
    [UIRouter, { globals: { params } }],
    [UserService, { master: () => ({}), isPM: () => false }],
    [DateFormatService, { today: () => DateTime.from() }],
  ]);
  TestBed.configureTestingModule({ providers: [LeaseClassicEditor, ...[...values].map(([provide, useValue]) => ({ provide, useValue }))] });
  const editor = TestBed.inject(LeaseClassicEditor);
  return { api, asked, editor };
}

it('creates a lease once, also when it can’t be read afterwards', async () => {
  const { api, editor } = open();
  // The create succeeds and just the read after it fails, so the id is already known.
  api.getItem.mockReturnValueOnce(throwError(() => new HttpErrorResponse({ status: 500 })));
  await expect(editor.savePropertyTenant(steps)).rejects.toBeInstanceOf(HttpErrorResponse);
  await editor.savePropertyTenant(steps);
  // The second attempt updates lease 9 instead of creating another, and the mode stays `create`
  // because no id was there at construction.
  expect([api.create.mock.calls.length, api.residentUpdate.mock.calls[0]![0], editor.mode()]).toEqual([1, 9, 'create']);
});

it('asks for a later end when a charge begins after the lease, and sends it with the next attempt', async () => {
  const { api, asked, editor } = open({ lease_id: 9 });
  await editor.load();
  const errors = { rent_to: ['Choose a later day.'] };
  // Refuses the first attempt alone; the next falls back to the resolved default.
  api.transactionUpdate.mockRejectedValueOnce(new HttpErrorResponse({ status: 422, error: { errors } }));
  expect(await editor.saveTransactions(steps)).toBe(false);
  expect(asked.provideNewRentTo.mock.calls[0]![1]).toEqual(errors);
  expect(await editor.saveTransactions(steps)).toBe(true);
  // Nobody typed this day: the editor put the dialog's answer into the form, and the second
  // request took it from there.
  expect(api.transactionUpdate.mock.lastCall![1]).toMatchObject({ rent_to: '05/01/2026' });
});
