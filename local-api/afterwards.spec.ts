import { allFeatures } from './core/load-parts';
import type { Mail } from './core/tables';
import { MINUTES_PER_DAY } from './core/time';
import { type TestClient, testApi } from './testing/test-api';

// What is deleted, declined, archived or left while money, a job or an invitation hangs on it: and what becomes of that.
// A store of its own for each.

const client = await testApi(allFeatures);

interface There {
  /** Signed in as a demonstration account. */
  as(name: string): Promise<TestClient>;
  pass(days: number): Promise<unknown>;
  /** Subjects of what an address has got, oldest first. */
  mailTo(name: string): Promise<string[]>;
}

function there(store: string): There {
  const visitor = client(store);
  return {
    as: (name) => client(store).signIn(name),
    pass: (days) => visitor.post('/dev/clock', { minutes: days * MINUTES_PER_DAY }),
    async mailTo(name) {
      const mails: Mail[] = (await visitor.get('/dev/mail')).body;
      return mails.flatMap(({ to, subject }) => (to === `${name}@demo.test` ? subject : [])).reverse();
    },
  };
}

/** What happens, and what is then there. */
const cases: Record<string, (there: There) => Promise<void>> = {
  async 'a team member is removed while their import runs: the rest goes on as the account'({ as, pass }) {
    const [pm, member] = [await as('pm'), await as('assistant')];
    const form = new FormData();
    form.set('file', new File(['First name;Last name\nNora;Lind\nOtto;Lind\n'], 'tenants.csv'));
    const { id: file_id } = (await member.post('/files?type=26', form)).body;
    const { id } = (await member.post('/imports', { data: { type: 'import', attributes: { file_id, type: 'tenants' } } })).body.data;
    const mapping = { mapped_titles: { firstName: 0, lastName: 1 }, import_first_row: false };
    await member.put(`/imports/${id}/mapping`, { data: { type: 'import', attributes: mapping } });
    await pass(0);
    await member.put(`/imports/${id}/start`, { data: { type: 'import', attributes: { status: 'started' } } });
    await pm.delete(`/landlord/team/${(await member.get('/auth/user')).body.user.id}`);
    await pass(0);
    const { list } = (await pm.get('/landlord/tenants/filter?take=99')).body;
    expect(list.map(({ name }: { name: string }) => name)).toEqual(expect.arrayContaining(['Nora Lind', 'Otto Lind']));
  },
};

it.each(Object.entries(cases))('%s', async (name, check) => {
  await check(there(`t${Object.keys(cases).indexOf(name)}`));
});
