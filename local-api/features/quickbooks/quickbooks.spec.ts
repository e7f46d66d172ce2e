/*
 * Follows a connection from consent to the invoices that were sent, all through the API. The local
 * page for QuickBooks Online gives the consent, and the clock route moves time on so that waiting
 * jobs run. Each test starts an API with a data folder of its own. Whether an invoice was sent is
 * read from its `quickbooks` relationship.
 */
import { TransactionAccountType } from '@app/features/accounting/transaction/api/transaction-account';
import { DataFolder } from '../../core/data';
import { type TestClient, testApi } from '../../testing/test-api';

const PATH = '/landlord/quickbooks';
/**
 * The included account is needed to tell income from expenses.
 */
const INVOICES = '/transactions?include=quickbooks,account&fields[quickbooks]=updated_at&take=2000';

const start = () => testApi(['accounting', 'contacts', 'files', 'leases', 'properties', 'quickbooks', 'team'], [], new DataFolder());

interface Listed {
  id: string;
  attributes: { currency: string; date: string };
  relationships: { quickbooks: { data: unknown[] }; account: { data: { id: string } } };
}

interface Included {
  type: string;
  id: string;
  attributes: { type: number };
}

/** Where QuickBooks Online sends somebody back to who has allowed it. */
async function allow(user: TestClient): Promise<string> {
  // The state inside this address ties the consent to the account that has asked, so it is handed
  // on unchanged.
  const { authorization_uri } = (await user.get(PATH)).body;
  const { link } = (await user.post('/dev/quickbooks', { state: new URL(authorization_uri).searchParams.get('state'), is_allowed: true }))
    .body;
  // What counts is the query of the link; it is put on the API's path, which does the connecting.
  return `${PATH}${new URL(link).search}`;
}

it('connects a company for the account that has asked for it, once', async () => {
  const client = await start();
  const [pm, landlord] = [await client().signIn('pm'), await client().signIn('landlord')];
  const link = await allow(pm);
  // The landlord's attempt must fail without using up the link, since the property manager
  // connects with it below.
  expect((await landlord.get(link)).status).toBe(422);
  expect((await landlord.get(PATH)).body.connected).toBe(false);
  // Leaves the code and the realmId in place, to show that they do not connect without the state.
  const withoutState = link.replace(/state=[^&]+/, '');
  expect((await pm.get(withoutState)).status).toBe(422);
  expect((await pm.get(link)).body).toMatchObject({ connected: true, company: { CompanyName: 'Reed Property Management' } });
  await pm.delete(PATH);
  // Nothing is connected any more, so the refusal comes from the link, which has been used.
  expect((await pm.get(link)).status).toBe(422);
  const member = await client().signIn('member');
  // A member may read the settings but not disconnect.
  expect([(await member.get(PATH)).status, (await member.delete(PATH)).status]).toEqual([200, 403]);
});

it('notes what was sent: the chosen kinds, due in the chosen days, in the currency of the company', async () => {
  const client = await start();
  const pm = await client().signIn('pm');
  // The end lies one day before the start, so these settings are refused until a call of
  // `configure` replaces the end date.
  const settings = { start_sync_from: '01/01/2020', end_sync_from: '12/31/2019', transaction_types: ['income'] };
  const configure = (changes = {}) => pm.put(`${PATH}/settings`, { ...settings, ...changes });
  const pass = (minutes: number) => pm.post('/dev/clock', { minutes });
  // An invoice holds no more than the id of its account, so its kind is looked up among the
  // included rows.
  const sent = async () => {
    const { data, included }: { data: Listed[]; included: Included[] } = (await pm.get(INVOICES)).body;
    return data
      .filter(({ relationships }) => relationships.quickbooks.data.length)
      .map(({ id, attributes, relationships: { account } }) => {
        const { type } = included.find((other) => other.type === 'transaction_account' && other.id === account.data.id)!.attributes;
        return { ...attributes, id: Number(id), kind: type };
      });
  };
  await pm.get(await allow(pm));
  // Connected, but nothing has been chosen yet, so `ready` refuses.
  expect((await pm.post(`${PATH}/sync`)).status).toBe(422);
  expect((await configure()).body.errors).toHaveProperty('end_sync_from');
  expect((await configure({ end_sync_from: null, transaction_types: [] })).body.errors).toHaveProperty('transaction_types');

  const today = new Date().toISOString().slice(0, 10);
  // Turns the ISO date into the form that the settings take: 2030-03-05 becomes 03/05/2030.
  const end = `${today.slice(5, 7)}/${today.slice(8)}/${today.slice(0, 4)}`;
  await configure({ end_sync_from: end });
  await pm.post(`${PATH}/sync`);
  // Stopped before the clock moves, so the waiting turn finds no run and notes nothing.
  await pm.delete(`${PATH}/sync`);
  await pass(1);
  expect(await sent()).toEqual([]);
  await pm.post(`${PATH}/sync`);
  // The turns are a second apart, so one minute sees the whole run through.
  await pass(1);
  const found = await sent();
  expect(found.length).toBeGreaterThan(30);
  // Compared with an empty list, so that a failure prints the invoices that should not have been
  // sent.
  expect(found.filter(({ currency, date, kind }) => currency !== 'USD' || date > today || kind !== TransactionAccountType.Income)).toEqual(
    [],
  );
  expect((await pm.get(PATH)).body).toMatchObject({ progress: null, last_sync_at: expect.any(String) });

  // What changes afterwards follows by itself, in real time alone.
  const { data: bills } = (await pm.get('/transactions?filter[category]=expense&filter[status]=unpaid&filter[search]=hedges')).body;
  const id = Number(bills[0].id);
  // From here expenses are wanted instead of income. The income sent before stays noted, which is
  // why the last check filters by kind.
  await configure({ end_sync_from: null, transaction_types: ['expense'] });
  await pm.post(`${PATH}/sync/real_time`);
  expect((await pm.post(`/landlord/transactions/${id}/void`, { void_reason: 'Twice' })).status).toBe(200);
  await pass(1);
  // No full run has followed the new settings, so the voided bill is the one expense that was
  // sent.
  expect((await sent()).filter(({ kind }) => kind === TransactionAccountType.Expense).map((bill) => bill.id)).toEqual([id]);
});

it('sends nothing while the company has no subscription', async () => {
  const client = await start();
  const pm = await client().signIn('pm');
  await pm.get(await allow(pm));
  await pm.put(`${PATH}/settings`, { start_sync_from: '01/01/2020', transaction_types: ['income'] });
  // The page names the company's id in the paths of its buttons.
  const id = /companies\/(\d+)/.exec((await pm.get('/dev/quickbooks')).body)![1];
  // Real time and a run are both started while the subscription lasts, as `ready` would refuse
  // them afterwards.
  await pm.post(`${PATH}/sync/real_time`);
  await pm.post(`${PATH}/sync`);
  await pm.post(`/dev/quickbooks/companies/${id}`, { takes_deposits: true, is_subscribed: false });
  expect((await pm.post(`${PATH}/sync`)).status).toBe(422);
  // Neither what is under way, nor what changes.
  const { data: invoices } = (await pm.get('/transactions?filter[category]=income&filter[status]=unpaid&take=1')).body;
  expect((await pm.post(`/landlord/transactions/${invoices[0].id}/void`, { void_reason: 'Twice' })).status).toBe(200);
  await pm.post('/dev/clock', { minutes: 1 });
  // An empty last_sync_at tells that the run was broken off, not finished.
  expect((await pm.get(PATH)).body).toMatchObject({ progress: null, last_sync_at: null });
  const { data }: { data: Listed[] } = (await pm.get(INVOICES)).body;
  expect(data.filter(({ relationships }) => relationships.quickbooks.data.length)).toEqual([]);
});
