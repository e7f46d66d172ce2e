/*
 * Checks the whole path of a payment without an invoice: it is entered in the form, and the list
 * of payments, filtered by bank account, then shows it.
 */
import { localHost } from '@app/core/testing/local-host';
import { ChoiceGroupHarness } from '@app/ui/forms/choices/testing/choice-group.harness';
import { InputHarness } from '@app/ui/forms/controls/testing/input.harness';
import { SelectHarness } from '@app/ui/forms/select/testing/select.harness';
import { openScreen } from '@app/ui/testing/open-screen';
import { feature } from '../../accounting.lazy-states';

const features =
  'accounting contacts files leases maintenance merchant-accounts payment-provider payments properties reconciliation search team';
/**
 * Joins the landlord states of the feature as a bare address, with no component to load.
 */
const reports = { name: 'reconciliation', parent: 'app.root', url: '/reconciliation' };

it('records with a payment through which bank account it went, and finds it by that', async () => {
  const states = { landlord: [...feature.states!.landlord!, reports] };
  const host = await localHost(features.split(' '), 'pm');
  const screen = await openScreen('/transactions/income_payment/add', { feature: { states }, host });
  // The general section belongs to no property, so the test has none to choose.
  await (await screen.get(ChoiceGroupHarness)).choose('General');
  await (await screen.get(InputHarness.with({ label: 'Amount' }))).setValue('512.35');
  await (await screen.get(SelectHarness.with({ label: 'Bank account' }))).choose('Operating | •••• 6789');
  await (await screen.get(SelectHarness.with({ label: 'Contact' }))).choose('Lakeside Legal');
  await screen.click('Add');

  await screen.goTo('/payments?bank_account_id=1&reconciliation_status=not_reconciled');
  // No other row has this amount, so the first one can only be the payment just entered.
  expect(await screen.texts('list-rows [data-test=amount]')).toEqual(['$512.35', '$200.00', '$300.00', '$380.50', '$100.00']);
});
