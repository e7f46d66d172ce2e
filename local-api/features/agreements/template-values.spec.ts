import { testApi } from '../../testing/test-api';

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
