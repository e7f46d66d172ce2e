/*
 * Checks the dashboard's figures against the ledger's, and that team members get only the figures
 * their rights allow. The first test compares both sides before and after a payment in part, so
 * the two have to move together. The second gives a member a set of rights and compares the status
 * of four figures. Each case opens a store under a name of its own.
 */
import { testApi } from '../../testing/test-api';

const features = 'accounting agreements contacts dashboard files leases listings merchant-accounts payments properties team';
const client = await testApi(features.split(' '));
const open = async (store: string, name = 'pm') => (await client(store)).signIn(name);
const S = '/landlord/statistics';

/** Due on the 15th of December, and not paid yet. */
const GARAGE = 70_006;

it('tells the figures of the pages behind them, also after a payment in part', async () => {
  const pm = await open('figures');
  const day = new Date().toISOString().slice(0, 10);
  // A range from the start of 2026 to far ahead, under whichever parameter name the page expects.
  const days = (name: string) => `${name}[gte]=2026-01-01&${name}[lte]=2099-01-01`;
  const home = async () => (await pm.get(`${S}/accounting?${days('date')}`)).body;
  const ledger = async (filter: string) => (await pm.get(`/transactions/statistics?${filter}`)).body.data.attributes;
  const paid = `${days('filter[date]')}&filter[op_type]=cash&filter[category][]=`;
  const behind = async () => ({
    income: {
      paid: (await ledger(`${paid}income&filter[category][]=credits&filter[category][]=liability`)).outstanding.paid,
      overdue: (await ledger('filter[status]=overdue')).outstanding.balance,
    },
    expense: { paid: (await ledger(`${paid}expense&filter[category][]=refund`)).outstanding.paid },
  });

  const before = await home();
  // The whole answer has to match, so a figure added on one side alone also fails here.
  expect(await behind()).toEqual(before);
  const payments = [{ transaction_id: GARAGE, date: day, amount: 50.25 }];
  expect((await pm.post('/landlord/transactions/payments', { payments })).status).toBe(200);
  const after = await home();
  expect(await behind()).toEqual(after);
  // Compared as close, because subtracting fractions can leave a tiny remainder. The part paid
  // must leave the overdue balance by the same amount.
  expect(after.income.paid - before.income.paid).toBeCloseTo(50.25);
  expect(before.income.overdue - after.income.overdue).toBeCloseTo(50.25);
});

// The expected statuses stand in the order of the paths below. In the second case the deposits are
// refused although the books are allowed: a right named for a member goes before the wider one.
it.each([
  ['with the books alone', { accounting: true }, [200, 200, 200, 403]],
  ['with the books, but not the deposits', { accounting: true, liabilities_held: false }, [200, 403, 200, 403]],
  ['with the deposits alone', { liabilities_held: true }, [403, 200, 403, 403]],
  ['with leases', { leases: true }, [403, 403, 403, 200]],
])('shows a team member %s no other figures', async (who, rights, expected) => {
  // Spaces and commas are taken out, so that "with leases" opens the store "withleases".
  const member = await open(who.replaceAll(/\W/g, ''), 'member');
  const permissions = Object.entries(rights).map(([section, view]) => ({ section, actions: { view } }));
  await member.patch('/dev/accounts', { email: 'member@demo.test', permissions });
  const paths = ['financials', 'deposits_held', 'top_overdue', 'expiring_leases'];
  // The requests run together, but their answers keep the order of the paths.
  const answers = await Promise.all(paths.map(async (path) => (await member.get(`${S}/${path}`)).status));
  expect(answers).toEqual(expected);
});
