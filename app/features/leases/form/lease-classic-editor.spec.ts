import { HttpErrorResponse } from '@angular/common/http';
import { TestBed } from '@angular/core/testing';
import { PermissionService } from '@app/core/permissions/permission.service';
import { UserService } from '@app/core/user/user.service';
import { ModalService } from '@app/ui/modal/modal.service';
import { DateFormatService } from '@app/ui/services/dates/date-format.service';
import { DateTime } from '@app/ui/services/dates/date-time';
import { WizardStatusService } from '@app/ui/wizard/wizard-status.service';
import { UIRouter } from '@uirouter/core';
import { of, throwError } from 'rxjs';
import { LandlordLeaseApi } from '../api/landlord-lease.api';
import { LeaseStatus } from '../api/lease';
import { LeaseActionService } from '../api/lease-action.service';
import { LeaseInsuranceService } from '../insurance/lease-insurance.service';
import { LeaseClassicActionService } from './lease-classic-action.service';
import { LeaseClassicEditor } from './lease-classic-editor';
import { LeaseClassicLeaveGuard } from './lease-classic-leave.guard';

const steps = { residents: true, transactions: false, notification: false, insurance: false };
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
  const asked = {
    deleteDraft: vi.fn().mockResolvedValue(true),
    confirmLeave: vi.fn().mockResolvedValue(true),
    provideNewRentTo: vi.fn().mockResolvedValue('05/01/2026'),
  };
  const values = new Map<unknown, unknown>([
    [LandlordLeaseApi, api],
    [LeaseActionService, asked],
    [LeaseClassicActionService, asked],
    [ModalService, asked],
    [LeaseInsuranceService, { isAvailable: () => false }],
    [PermissionService, { hasPermission: () => true }],
    [WizardStatusService, { isCompleted: false }],
    [UIRouter, { globals: { params } }],
    [UserService, { master: () => ({}), isPM: () => false }],
    [DateFormatService, { today: () => DateTime.from() }],
  ]);
  TestBed.configureTestingModule({ providers: [LeaseClassicEditor, ...[...values].map(([provide, useValue]) => ({ provide, useValue }))] });
  const editor = TestBed.inject(LeaseClassicEditor);
  const guard = TestBed.inject(LeaseClassicLeaveGuard);
  guard.editor = editor;
  return { api, asked, editor, guard };
}

it('creates a lease once, also when it can’t be read afterwards', async () => {
  const { api, editor } = open();
  api.getItem.mockReturnValueOnce(throwError(() => new HttpErrorResponse({ status: 500 })));
  await expect(editor.savePropertyTenant(steps)).rejects.toBeInstanceOf(HttpErrorResponse);
  await editor.savePropertyTenant(steps);
  expect([api.create.mock.calls.length, api.residentUpdate.mock.calls[0]![0], editor.mode()]).toEqual([1, 9, 'create']);
});

it('asks for a later end when a charge begins after the lease, and sends it with the next attempt', async () => {
  const { api, asked, editor } = open({ lease_id: 9 });
  await editor.load();
  const errors = { rent_to: ['Choose a later day.'] };
  api.transactionUpdate.mockRejectedValueOnce(new HttpErrorResponse({ status: 422, error: { errors } }));
  expect(await editor.saveTransactions(steps)).toBe(false);
  expect(asked.provideNewRentTo.mock.calls[0]![1]).toEqual(errors);
  expect(await editor.saveTransactions(steps)).toBe(true);
  expect(api.transactionUpdate.mock.lastCall![1]).toMatchObject({ rent_to: '05/01/2026' });
});

it('offers to delete what this visit has begun, and never a running lease', async () => {
  const begun = open();
  expect(await begun.guard.canDeactivate()).toBe(true);
  expect(begun.asked.confirmLeave).not.toHaveBeenCalled();
  await begun.editor.savePropertyTenant(steps);
  await begun.guard.canDeactivate();
  expect(begun.asked.deleteDraft).toHaveBeenCalledWith(9);

  TestBed.resetTestingModule();
  const running = open({ lease_id: 9 }, { ...stored, lease_status: LeaseStatus.Active });
  await running.editor.load();
  await running.guard.canDeactivate();
  expect([running.asked.deleteDraft.mock.calls.length, running.asked.confirmLeave.mock.calls.length]).toEqual([0, 1]);
});
