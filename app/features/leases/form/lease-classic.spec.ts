/*
 * Runs the form models of the one-page lease and the mapper together: a lease is loaded into a
 * form, the form is changed as a user would, and the resulting body or validity is checked. The
 * helpers at the top build a lease with three tenants and open its transactions on a fixed day, so
 * no result depends on the clock. The lease helper merges only at the top level, so a change to
 * one nested field has to bring its whole parent.
 */
import { FeeBasis } from '@app/core/model/fee-basis';
import { RecurrenceFrequency } from '@app/core/model/recurrence-frequency';
import { LeaseDateService } from '@app/features/accounting/recurring/api/lease-date.service';
import { DateTime } from '@app/ui/services/dates/date-time';
import { FeeOnetimeType } from '../api/late-fee';
import { LeaseInvoicingType, LeaseStatus, LeaseType } from '../api/lease';
import type { LandlordLease, LeaseTenant } from '../api/lease-write';
import { LeaseClassicMapper } from './lease-classic.mapper';
import { LeaseClassicDependentForm } from './models/lease-classic-dependent.form';
import { LeaseClassicLateFeeForm } from './models/lease-classic-late-fee.form';
import { LeaseClassicManagementFeeItemForm } from './models/lease-classic-management-fee.form';
import { LeaseClassicPropertyForm } from './models/lease-classic-property.form';
import { LeaseClassicTransactionForm } from './models/lease-classic-transaction.form';

const { Separated, Combined } = LeaseInvoicingType;
const clients = [1, 2, 3].map((id) => ({ id, name: `Tenant ${id}`, role: 'tenant' }) as LeaseTenant);
const [first, second] = clients as [LeaseTenant, LeaseTenant];

/**
 * The residents are made from the tenants passed in, so both must be given when a test wants fewer
 * than three.
 */
const lease = (changes: object = {}, tenants = clients) =>
  ({
    id: 9,
    name: '12',
    property_id: 5,
    unit_id: 50,
    lease_type: LeaseType.Fixed,
    roommate_invoicing_type: Separated,
    rent_from: '2026-01-31',
    rent_to: '2027-01-30',
    convert_type_after_end: 0,
    additional_occupants: [],
    residents: tenants.map((client) => ({ user_client_id: client.id, name: client.name, user_client: client })),
    property: { currency: 'GBP' },
    property_unit: { price: 900, options_utilities_payers: { 67: 'tenant', 90: 'landlord' } },
    lease_transactions: { rent: null, deposits: [], additional: [] },
    options_utilities_payers: [],
    ...changes,
  }) as unknown as LandlordLease;

/**
 * Replaces all of lease_transactions, with empty deposits and other charges. The changes go into
 * the rent itself.
 */
const rentOf = (changes: object) => ({
  lease_transactions: { rent: { amount: 900, period: 5, meta: { is_zero: false }, ...changes }, deposits: [], additional: [] },
});

/**
 * The body is worked out at each call, from the form as it is then, but against the lease that was
 * first passed in. A lease given later to setClients doesn't reach the mapper, which is why some
 * tests read the form directly.
 */
function openTransactions(stored: LandlordLease, tenants = clients) {
  const form = new LeaseClassicTransactionForm(new LeaseDateService(), DateTime.from('2026-03-20'));
  form.setFromLease(stored, tenants);
  return { form, ...form.formGroup.controls, body: () => LeaseClassicMapper.getTransactionData(stored, form.formGroup.getRawValue()) };
}

const amounts = (split: { amount: unknown }[] | null | undefined) => split?.map(({ amount }) => amount);

// Columns are tenants, dependents and the expected type. The lease says Separated throughout, so
// only the first row shows the mapper overruling it.
it.each([
  [1, 0, Combined],
  [1, 1, Separated],
  [2, 0, Separated],
  [2, 1, Separated],
])('%d tenants with %d dependents are invoiced by %d', (tenants, dependents, type) => {
  const form = new LeaseClassicPropertyForm(DateTime.from('2026-01-01'));
  form.setFromLease(lease({ additional_occupants: Array(dependents).fill({ firstName: 'Ida' }) }, clients.slice(0, tenants)));
  expect(LeaseClassicMapper.getPropertyTenantData(form.formGroup.getRawValue())).toMatchObject({
    roommate_invoicing_type: type,
    rent_from: '01/31/2026',
    rent_to: '01/30/2027',
    resident_ids: clients.slice(0, tenants).map(({ id }) => id),
  });
});

// The end date is patched in once more after the type has changed, to show that the mapper drops
// it even when the control holds one.
it('needs no end for a lease from month to month, and takes five dependents', () => {
  const { formGroup } = new LeaseClassicPropertyForm(DateTime.from('2026-01-01'), { property_id: '5', unit_id: '50' });
  formGroup.patchValue({ name: '1', lease_type: LeaseType.MonthToMonth, resident_ids: [1], rent_to: null });
  expect(formGroup.valid).toBe(true);
  formGroup.patchValue({ rent_to: '01/01/2027' });
  expect(LeaseClassicMapper.getPropertyTenantData(formGroup.getRawValue())).toMatchObject({ rent_to: null, property_id: 5, unit_id: 50 });
  // Validity is checked before each push, so the passes see 0 to 5 dependents. The last pass adds
  // the sixth, which is one too many.
  for (let count = 0; count < 6; count++) {
    expect(formGroup.valid).toBe(true);
    formGroup.controls.additional_occupants.push(new LeaseClassicDependentForm({ firstName: 'Ida', lastName: 'Reed' }).formGroup);
  }
  expect(formGroup.valid).toBe(false);
});

// No rent is stored, so the 900 comes from the price of the home, and makes 300 for each of three.
it('proposes equal shares, and refuses others that don’t add up', () => {
  const { rent, body } = openTransactions(lease());
  expect(amounts(body().rent.split)).toEqual([300, 300, 300]);
  // The shares were equal until now, so they are divided anew. 100 doesn't divide evenly by three,
  // and the last share takes the odd cent.
  rent.patchValue({ amount: 100 });
  expect(body().rent).toMatchObject({ currency: 'GBP', property_id: 5, account_id: 11, is_zero: false, day: 31 });
  expect(body().rent.split).toEqual([
    { amount: 33.33, client_id: 1 },
    { amount: 33.33, client_id: 2 },
    { amount: 33.34, client_id: 3 },
  ]);
  rent.controls.split.at(0).patchValue({ amount: 40 });
  // 40 + 33.33 + 33.34 is 106.67, which is 6.67 more than the rent of 100, so the missing part is
  // negative.
  expect(rent.errors).toEqual({ split: { missing: -6.67 } });
  // The shares are no longer equal, so a new amount leaves them alone. It now matches their sum,
  // and the error goes.
  rent.patchValue({ amount: 106.67 });
  expect([rent.valid, amounts(body().rent.split)]).toEqual([true, [40, 33.33, 33.34]]);
});

// 500 and 400 are unequal on purpose: an unwanted new division would show as 450 each.
it('keeps stored shares until somebody comes or goes', () => {
  const split = [
    { id: 70, amount: 500, client_id: 1 },
    { id: 71, amount: 400, client_id: 2 },
  ];
  const two = [first, second];
  const { form, body } = openTransactions(lease(rentOf({ split }), two), two);
  expect(body().rent.split).toEqual(split);
  // A third tenant makes the old shares void, and 900 is divided equally again.
  form.setClients(lease({}, clients), clients);
  expect(amounts(form.formGroup.getRawValue().rent.split)).toEqual([300, 300, 300]);
  // Tenants who are invoiced together have no shares of their own.
  form.setClients(lease({ roommate_invoicing_type: Combined }), clients);
  expect(form.formGroup.getRawValue().rent.split).toEqual([]);
});

it('counts the due day until the first invoice, and then leaves it to the landlord', () => {
  const { rent } = openTransactions(lease());
  // Nothing is stored yet, so the day follows the date of the first invoice and can't be edited.
  rent.patchValue({ invoice_date: '02/15/2026' });
  expect([rent.controls.day.value, rent.controls.day.enabled]).toEqual([15, false]);
  rent.patchValue({ period: RecurrenceFrequency.Frequency1week });
  expect(rent.controls.day.value).toBeNull();

  // The stored day of 10 differs from the 15th of the invoice date, which proves that it isn't
  // counted again once the rent has an id.
  const { rent: posted } = openTransactions(lease(rentOf({ id: 3, day: 10, invoice_date: '2026-02-15' })));
  expect([posted.controls.day.value, posted.controls.day.enabled]).toEqual([10, true]);
  // A weekly rent has no due day, so the field is emptied and locked.
  posted.patchValue({ period: RecurrenceFrequency.Frequency1week });
  expect([posted.controls.day.value, posted.controls.day.enabled]).toEqual([null, false]);
  // Going back to a period in months brings 10 back, not the 15 of the invoice date.
  posted.patchValue({ period: RecurrenceFrequency.Frequency3month });
  expect([posted.controls.day.value, posted.controls.day.enabled]).toEqual([10, true]);
});

// The lease began in 2015 while its rent starts in April 2026, so the two dates can't be confused.
it('begins other charges with a rent that is yet to begin, and deposits with the lease', () => {
  const { form, rent } = openTransactions(lease({ rent_from: '2015-06-15', lease_status: LeaseStatus.NotActive }));
  rent.patchValue({ invoice_date: '04/01/2026' });
  const dates = [form.newOther(), form.newDeposit()].map(({ controls }) => controls.invoice_date.value);
  expect(dates).toEqual(['04/01/2026', '06/15/2015']);
});

it('asks nothing of a rent that is switched off', () => {
  const { form, rent, body } = openTransactions(lease(rentOf({ id: 3, day: 10 })));
  // An amount is required as long as the rent is on, so this makes the whole form invalid.
  rent.patchValue({ amount: null });
  expect(form.formGroup.valid).toBe(false);
  // The tenants are set after the switch, since rebuilding the shares must not bring the checks
  // back to life.
  form.rentForm.toggleIsZero(true);
  form.setClients(lease(), clients);
  expect(form.formGroup.valid).toBe(true);
  expect(body().rent).toMatchObject({ id: 3, is_zero: true, amount: 0, period: 5 });
  // The mapper returns a rent of zero before it adds shares and currency, so the key isn't there
  // at all.
  expect(body().rent).not.toHaveProperty('currency');
});

// Three deposits are stored, but the posted one has no row in the form. Row 0 is therefore the
// deposit with id 2, and id 4 is the one that stays.
it('sends posted deposits as they are, and the others as they stand in the form', () => {
  const deposit = { account_id: 1, amount: 500, invoice_date: '2026-01-31', split: [] };
  const posted = { ...deposit, id: 1, is_posted: true, paid: 500, paid_at: '2026-02-01' };
  const deposits = [posted, { ...deposit, id: 2, is_posted: false }, { ...deposit, id: 4, is_posted: false }];
  const additional = [{ id: 8, account_id: 12, amount: 20, period: 0, day: 3, invoice_date: '2026-02-01', split: [], details: 'Keys' }];
  const opened = openTransactions(lease({ lease_transactions: { rent: null, deposits, additional } }, [first]), [first]);
  opened.deposits.removeAt(0);
  opened.deposits.push(opened.form.newDeposit({ amount: 70, invoice_date: '2026-03-01' }));
  const body = opened.body();
  // An exact match: the paid fields are kept, and no currency is added.
  expect(body.deposits[0]).toEqual(posted);
  // The new deposit gets its account by default, and its date in the format of the form. With one
  // tenant there is nothing to split.
  expect(body.deposits.slice(1)).toMatchObject([
    { id: 4, amount: 500 },
    { id: null, account_id: 1, amount: 70, invoice_date: '03/01/2026', currency: 'GBP', split: [] },
  ]);
  // The stored day of 3 is dropped because a charge that is posted once has no due day. The form
  // has no field for details, so "Keys" comes from the stored charge.
  expect(body.additional).toMatchObject([{ id: 8, details: 'Keys', is_recurring: false, day: null, property_id: 5 }]);
});

const account = { late_fee_grace_period: 5, late_fee_settings: { type_onetime: true, type_onetime_type: FeeOnetimeType.Fixed } };

// Columns are the title, the changes to the lease, the expected days of grace and whether the
// one-time fee is on. In the second row 0 is a real answer and must not fall back to the account's
// 5.
it.each([
  ['the account’s fees for a new lease', {}, 5, true],
  ['its own, and no days at all', { late_fee_settings: { type_onetime: false }, late_fee_grace_period: 0 }, 0, false],
])('takes %s', (_what, changes, days, isOn) => {
  const form = new LeaseClassicLateFeeForm(account);
  form.setFromLease(lease(changes));
  const body = LeaseClassicMapper.getLateFeeData(form.formGroup.value, LeaseType.Fixed);
  expect(body).toMatchObject({ late_fee_grace_period: days, late_fee_settings: { type_onetime: isOn }, management_fee_enabled: false });
  // Neither the home nor the lease names a payer for 63, so it keeps the text 'null' that each
  // utility starts with.
  expect(body.options_utilities_payers).toMatchObject({ 63: 'null', 67: 'tenant', 90: 'landlord' });
  // Looks at the keys and not at the values: only the amount of the chosen kind of fee may be in
  // the body, and none when the fee is off.
  expect(Object.keys(body.late_fee_settings!).filter((key) => key.includes('amount'))).toEqual(isOn ? ['type_onetime_amount_fixed'] : []);
});

// The first lease sets 63 and the second doesn't mention it. Patching alone would leave the old
// payer standing.
it('keeps nothing of who paid for what in a home that was chosen before', () => {
  const form = new LeaseClassicLateFeeForm(account);
  form.setFromLease(lease({ options_utilities_payers: { 63: 'tenant' } }));
  form.setFromLease(lease());
  expect(form.formGroup.value.options_utilities_payers).toMatchObject({ 63: 'null', 67: 'tenant' });
});

// By rent the amount has to lie from 1 to 100, and both sides of that range are tried. A flat fee
// may be 0 and has no upper limit.
it.each([
  [FeeBasis.Rent, 0, false],
  [FeeBasis.Rent, 100, true],
  [FeeBasis.Rent, 101, false],
  [FeeBasis.Flat, 0, true],
  [FeeBasis.Flat, 101, true],
])('a management fee by %s of %d is right: %s', (amount_type, amount, isValid) => {
  const { formGroup } = new LeaseClassicManagementFeeItemForm();
  formGroup.patchValue({ activate: true, amount_type, amount });
  expect(formGroup.valid).toBe(isValid);
});
