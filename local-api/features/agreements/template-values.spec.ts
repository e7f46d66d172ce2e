import { addDays } from '@app/features/accounting/recurring/api/recurrence-dates';
import { LeaseInvoicingType, LeaseType } from '@app/features/leases/api/lease';
import { HOME_ZONE, dayIn } from '../../core/time';
import { type TestClient, testApi } from '../../testing/test-api';

const features = 'accounting agreements contacts dashboard equipment inspections leases merchant-accounts properties';
const client = await testApi(features.split(' '));

/** By its number. */
async function valuesOf(number: string): Promise<Record<string, string>> {
  const pm = await client().signIn('pm');
  const { data } = (await pm.get('/leases?take=200')).body as { data: { id: string; attributes: { name: string } }[] };
  const { id } = data.find(({ attributes }) => attributes.name === number)!;
  return (await pm.get(`/landlord/leases/${id}/template_information`)).body as Record<string, string>;
}

it('fills the fields of a document with what the account knows of a lease', async () => {
  const values = await valuesOf('1704');
  expect(values).toMatchObject({
    tenant_full_name: 'Maya Lindqvist, Owen Price, Tara Singh',
    rent_amount: '$2,150.00',
    rent_frequency: 'Monthly',
    property_address: '55 Foundry Street, Denver, CO 80202',
    unit_beds_and_baths: '2 / 1',
    lease_type: 'Month-to-month',
    grace_period_number_of_days: '5',
    daily_rent_late_fee: '0.5%',
    landlord_full_name: 'Reed Property Management',
    owner_full_name: 'Foundry Lofts Association',
  });
  // What isn't known stays a line to write on.
  expect(values).not.toHaveProperty('lease_end_date');
  expect(values).not.toHaveProperty('pet_rent');
});

it('counts the account that forms propose as the security deposit, in the contract and on the home page', async () => {
  const pm = await client('deposits').signIn('pm');
  const { id } = (await pm.post('/landlord/leases/resident', { property_id: 107, unit_id: 10701, residents: [{ user_client_id: 252 }] }))
    .body;
  const heldNow = async () => {
    const { security_deposits, other_deposits } = (await pm.get('/landlord/statistics/deposits_held')).body;
    return [security_deposits.sum, other_deposits.sum];
  };
  const [security, others] = await heldNow();

  const today = new Date().toISOString().slice(0, 10);
  const [deposit, pet] = [1930, 250].map((amount, index) => ({
    account_id: 1,
    account_sub_id: index ? 2 : null,
    amount,
    invoice_date: today,
  }));
  const rent = { is_zero: false, period: 5, amount: 900, invoice_date: today };
  await pm.put(`/landlord/leases/${id}/transactions`, { lease_transactions: { rent, deposits: [deposit, pet], additional: [] } });
  expect((await pm.get(`/landlord/leases/${id}/template_information`)).body).toMatchObject({
    security_deposit: '$1,930.00',
    pet_deposit: '$250.00',
    deposit_amount: '$2,180.00',
  });

  await pm.put(`/landlord/leases/${id}/activate`);
  const { data } = (await pm.get(`/transactions?filter[item_id]=${id}&filter[item_category]=PropertyUnitLease`)).body;
  const paid = data.flatMap((invoice: { id: string; attributes: { account_id: number; amount: number } }) =>
    invoice.attributes.account_id < 3 ? { transaction_id: Number(invoice.id), date: today, amount: invoice.attributes.amount } : [],
  );
  expect((await pm.post('/landlord/transactions/payments', { payments: paid })).status).toBe(200);
  expect(await heldNow()).toEqual([security + 1930, others + 250]);
});

describe('money that is named in a paper', () => {
  const today = dayIn(HOME_ZONE, Date.now());
  const us = (date: string) => date.replace(/(\d+)-(\d+)-(\d+)/, '$2/$3/$1');
  const fee = { activate: true, amount: 90, amount_type: 'flat' };

  async function moveIn(pm: TestClient, terms: object, invoice_date: string): Promise<number> {
    const residents = [251, 252].map((user_client_id) => ({ user_client_id }));
    const home = { property_id: 107, unit_id: 10701, residents, roommate_invoicing_type: LeaseInvoicingType.Separated };
    const { id } = (await pm.post('/landlord/leases/resident', { ...home, ...terms })).body;
    await pm.put(`/landlord/leases/${id}/transactions`, rentFrom(invoice_date));
    await pm.put(`/landlord/leases/${id}/notifications`, { management_fee_settings: { from_first_rent: fee, from_going_rent: fee } });
    await pm.put(`/landlord/leases/${id}/activate`);
    return id;
  }

  const split = [
    { client_id: 251, amount: 600 },
    { client_id: 252, amount: 300 },
  ];
  const rentFrom = (invoice_date: string) => ({
    lease_transactions: { rent: { is_zero: false, period: 5, amount: 900, invoice_date, split }, deposits: [], additional: [] },
  });

  async function read(pm: TestClient, lease: number, tenant = '') {
    const { outstanding_balance, outstanding_rent, rent_due_date } = (
      await pm.get(`/landlord/leases/${lease}/template_information?tenant_id=${tenant}`)
    ).body;
    return [outstanding_balance, outstanding_rent, rent_due_date];
  }

  it('is owed by whoever gets it, also since before a renewal', async () => {
    const pm = await client('debts').signIn('pm');
    const [rent_from, rent_to, renewed_from] = [-40, 5, 6].map((days) => addDays(today, days)) as [string, string, string];
    const id = await moveIn(pm, { lease_type: LeaseType.Fixed, rent_from, rent_to }, rent_from);
    // No further rent comes before its end.
    expect(await read(pm, id)).toEqual(['$1,800.00', '$1,800.00', undefined]);
    expect(await read(pm, id, '252')).toEqual(['$600.00', '$600.00', undefined]);
    const renewal = await pm.put(`/landlord/leases/${id}/renew`, { lease_type: LeaseType.MonthToMonth, ...rentFrom(renewed_from) });
    expect(await read(pm, renewal.body.id, '252')).toEqual(['$600.00', '$600.00', us(renewed_from)]);
  });

  it('is due with the first rent, also where that is posted already', async () => {
    const pm = await client('due').signIn('pm');
    const id = await moveIn(pm, { lease_type: LeaseType.MonthToMonth, rent_from: today }, today);
    expect(await read(pm, id)).toEqual(['$900.00', '$900.00', us(today)]);
  });

  it('is $0.00 for whoever owes nothing, and no line to write on', async () => {
    const first = addDays(today, 25);
    const pm = await client('none').signIn('pm');
    const id = await moveIn(pm, { lease_type: LeaseType.MonthToMonth, rent_from: first }, first);
    expect(await read(pm, id)).toEqual(['$0.00', '$0.00', us(first)]);
  });
});
