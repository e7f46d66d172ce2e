import { testApi } from '../../testing/test-api';

const client = await testApi(['agreements', 'leases', 'accounting', 'contacts', 'properties', 'inspections', 'equipment']);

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
