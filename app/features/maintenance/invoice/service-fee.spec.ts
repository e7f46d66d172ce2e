/*
 * Checks the service fee twice: first the sums and rules of the helper on bare objects, then the
 * whole way on the screen, from the notice through the confirmation to the new transaction. The
 * table covers the edges cheaply, and the screen test shows that the notice goes away after
 * billing.
 */
import { localHost } from '@app/core/testing/local-host';
import { FeeType } from '@app/features/properties/api/ownership';
import { ConfirmHarness } from '@app/ui/modal/testing/confirm.harness';
import { openScreen } from '@app/ui/testing/open-screen';
import { MaintenanceStatus } from '../api/maintenance-terms';
import { feature } from '../maintenance.lazy-states';
import { MaintenanceServiceFeeHelper } from './api/maintenance-service-fee.helper';

const features = [
  ...['maintenance', 'properties', 'contacts', 'equipment', 'leases', 'messenger', 'files', 'team'],
  ...['accounting', 'inspections', 'calendar', 'timeline'],
];
const { Resolved, InProgress } = MaintenanceStatus;

// Each row gives the settings, the meta fields, the status, the expected amount and whether it can
// be added. Ten percent of 333.35 is 33.335 and is expected as 33.34. The last two rows still
// expect 30, because getAmount knows nothing of status or earlier fees; only canAdd turns them
// down.
it.each([
  ['ten percent of the expenses', { amount_type: FeeType.Percent, amount: 10 }, { expense_amount: 333.35 }, Resolved, 33.34, true],
  ['no percentage of nothing', { amount_type: FeeType.Percent, amount: 10 }, { expense_amount: 0 }, Resolved, 0, false],
  ['a fixed fee whatever it has cost', { amount_type: FeeType.Fixed, amount: 30 }, { expense_amount: 0 }, Resolved, 30, true],
  ['nothing twice', { amount_type: FeeType.Fixed, amount: 30 }, { has_maintenance_fee: true }, Resolved, 30, false],
  ['nothing before the work is done', { amount_type: FeeType.Fixed, amount: 30 }, {}, InProgress, 30, false],
])('charges %s', (_what, service_fee_settings, meta, status, amount, canAdd) => {
  const ownerSettings = { is_service_fee_enabled: true, service_fee_settings };
  // Holds just the fields the helper reads, hence the cast by way of unknown.
  const request = { status, meta, property: { ownerSettings } } as unknown as Parameters<typeof MaintenanceServiceFeeHelper.canAdd>[0];
  expect([MaintenanceServiceFeeHelper.getAmount(request), MaintenanceServiceFeeHelper.canAdd(request)]).toEqual([amount, canAdd]);
});

it('bills the service fee, and no longer offers it', async () => {
  const screen = await openScreen('/maintenance/1209/view', { feature, host: await localHost(features, 'pm') });
  // A function, so each call reads the page afresh and poll can ask again until the notice is
  // gone.
  const fee = () => screen.texts('[data-test=service-fee-description]');
  expect(await fee()).toEqual(['Do you want to add an invoice for a Service Fee for $33.34?']);
  await screen.click('Create');
  await (await screen.get(ConfirmHarness)).confirm();
  // Billing and the reload that follows take time, so the test polls instead of looking once. An
  // empty list means that the notice is no longer rendered.
  await expect.poll(fee).toEqual([]);
  await expect.poll(() => screen.texts('[data-test=transactions] tbody tr')).toHaveLength(3);
});
