/*
 * Tests campaigns through the API, from the upload of a sheet to the figures and the rights of
 * staff. The tests share one signed-in staff member and the seeded data, on which the counts of
 * campaign 1 rest. create does what a user would do in two requests: it uploads the file, then
 * names it in a new campaign.
 */
import { FileOther } from '@app/ui/services/media/file-other';
import { writeSheet } from '../../core/spreadsheet';
import { testApi } from '../../testing/test-api';

const client = await testApi(['campaigns', 'contacts', 'files', 'imports', 'statistics', 'staff-users']);
const staff = await client().signIn('staff');

/**
 * Has another order than the template, no asterisks and neither phone nor rent, so the tests also
 * cover finding columns by title.
 */
const head = ['Email', 'Landlord', 'Address of the home'];
const landlord = (email: string | null) => [email, 'Nora Lind', '18 Linden Street, Albany'];

async function create(rows: (string | null)[][]) {
  const form = new FormData();
  form.set('file', new File([new Uint8Array(writeSheet([head, ...rows], 'csv'))], 'campaign.csv'));
  const file = (await staff.post(`/files?type=${FileOther.FileCacToolImport}`, form)).body;
  return staff.post('/admin/cac_campaigns', { name: 'Albany', file });
}

it('takes the rows that can be used, and gives the others back', async () => {
  // Two of the four rows are refused: one has no e-mail, and one repeats the first address in
  // capitals. That leaves the 2 contacts expected below.
  const { body } = await create([
    landlord('nora@mail.example'),
    landlord(null),
    landlord('NORA@mail.example'),
    landlord('ines@mail.example'),
  ]);
  expect(body).toMatchObject({ is_active: false, started_at: null, meta: { contacts_count: 2, sent_emails_count: 0 } });
  // The answer holds a full URL, while the test client is given a path with its query.
  const { pathname, search } = new URL(body.errors_file_url);
  expect((await staff.get(pathname + search)).status).toBe(200);
});

// In the second case the number of lines is refused before any row is looked at, so the missing
// e-mails don't matter there.
it.each([
  ['no row that can be used', [landlord(null)]],
  ['too many rows', Array.from({ length: 5001 }, () => landlord(null))],
])('refuses a file with %s', async (_what, rows) => {
  expect((await create(rows)).body.errors).toHaveProperty('file');
});

it('counts each step from what has happened, whatever was asked for', async () => {
  const steps = 'public_views landlords_apply_to_invite registered_users users_passed_on_boarding'.split(' ');
  const of = async (step: string, query: string) => (await staff.get(`/admin/graphs/stats/cac_${step}?${query}`)).body;
  const [views, invited, registered, completed] = await Promise.all(steps.map((step) => of(step, 'campaign_id=1')));
  // Those who took one step are the starting group of the next, so its two parts must add up to
  // them. This needs seeds in which nobody skips a step.
  expect(invited.invited + invited.ignored).toBe(views.viewed);
  expect(registered.registered + registered.ignored).toBe(invited.invited);
  expect(completed.completed + completed.not_completed).toBe(registered.registered);
  // A range before all seeded happenings must give zeros rather than an error.
  expect(await of('public_views', 'campaign_id=1&date[gte]=2001-01-01&date[lte]=2001-02-01')).toEqual({ viewed: 0, ignored: 0 });
});

it('is switched by marketing, not by support', async () => {
  const statuses = [];
  for (const role of ['marketing', 'support', 'legal']) {
    const colleague = await client().signIn(role);
    // Pairs the status of reading with that of changing: support may read but not switch, and
    // legal may do neither.
    statuses.push([
      (await colleague.get('/admin/cac_campaigns')).status,
      (await colleague.patch('/admin/cac_campaigns/2', { is_active: true })).status,
    ]);
  }
  expect(statuses).toEqual([
    [200, 200],
    [200, 403],
    [403, 403],
  ]);
});
