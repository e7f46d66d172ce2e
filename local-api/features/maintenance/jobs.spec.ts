/*
 * Plays landlords and service pros against the api and checks who sees a job, who may bid, and
 * what hiring, ignoring or expiry leaves behind. `open` starts an api and signs people in; `post`,
 * `bid`, `jobsOf` and `offerOf` wrap the requests that most tests share. The numbers come from the
 * seeds: job 30 belongs to `OFFERED` and job 29 to request 1230, both with a bid of `pro` (Diego
 * Moreno) and one of `handyman` (Theo Marlowe). A change to the seeds can therefore change the
 * expected counts.
 */
import { EntityKind } from '@app/core/model/entity-kind';
import { MaintenanceBidEvent } from '@app/features/maintenance/jobs/api/maintenance-bid';
import { DataFolder } from '../../core/data';
import { MINUTES_PER_DAY } from '../../core/time';
import { hear } from '../../testing/listen';
import { type TestClient, testApi } from '../../testing/test-api';

const features = [
  'maintenance',
  'properties',
  'contacts',
  'equipment',
  'feed',
  'leases',
  'messenger',
  'files',
  'on-boarding',
  'team',
  'timeline',
  'verification',
];
const path = '/maintenance_requests/bids';
/** New requests of Marcus Reed: offered with two bids, in a flat in Denver that is let, and in London. */
const [OFFERED, LET, ABROAD] = [1226, 1207, 1216];

/**
 * The `const` type parameter keeps the names as a tuple, so a test can take the clients apart in
 * the order of the names, each with its type. All of them talk to the same api.
 */
async function open<const Names extends readonly string[]>(...names: Names) {
  const client = await testApi(features);
  const signedIn = await Promise.all(names.map((name) => client().signIn(name)));
  return signedIn as { [Name in keyof Names]: TestClient };
}

const document = (type: string, attributes: object, relationships = {}) => ({ data: { type, attributes, relationships } });
/**
 * The default date is far enough ahead to pass the check for past days, so a test only names what
 * it is about.
 */
const post = (landlord: TestClient, request: number, { date = '12/31/2099', size = 'small' } = {}) => {
  const maintenance_request = { data: { type: 'maintenance_request', id: String(request) } };
  return landlord.post(path, document('maintenance_request_bid', { date, size }, { maintenance_request }));
};
const bid = (pro: TestClient, bid_id: number | string, amount = 120) =>
  pro.post(`${path}/requests`, document('maintenance_request_bid_request', { bid_id, amount, price_type: 'total' }));

/**
 * Gives the ids of the requests, not of the jobs, in the order of the answer. `take=100` is more
 * than the seeds and a test's own job together, so one page holds all.
 */
const jobsOf = async (pro: TestClient, query = '') => {
  const { data } = (await pro.get(`${path}?take=100&include=maintenance_request,bid_requests${query}`)).body;
  return (data as { id: string; relationships: { maintenance_request: { data: { id: string } } } }[]).map(({ relationships }) =>
    Number(relationships.maintenance_request.data.id),
  );
};
/**
 * What the landlord sees: `job` is undefined once nothing is on offer, and `bidRequests` leaves
 * out ignored and hidden bids.
 */
const offerOf = async (landlord: TestClient, request: number) => {
  const { included } = (await landlord.get(`/v2/maintenance_requests/${request}?include=bid,bid.bid_requests,bid.bid_requests.user`)).body;
  const ids = (type: string): string[] =>
    included.filter((each: { type: string }) => each.type === type).map(({ id }: { id: string }) => id);
  return { job: ids('maintenance_request_bid')[0], bidRequests: ids('maintenance_request_bid_request') };
};

// `OFFERED` fails because a job is open for it, 1201 and `ABROAD` because such requests can't be
// offered. Somebody else's request is not found at all, so its existence isn't given away.
it.each([
  ['one that is offered already', OFFERED, {}, 422],
  ['one that somebody works on', 1201, {}, 422],
  ['one abroad', ABROAD, {}, 422],
  ['a day that has passed', LET, { date: '01/01/2020' }, 422],
  ['a size that nobody knows', LET, { size: 'huge' }, 422],
  ["somebody else's", 1104, {}, 404],
  ['a new one', LET, {}, 200],
])('offers %s to service pros: %i %o → %i', async (_what, request, sent, status) => {
  const [pm] = await open('pm');
  expect((await post(pm, request, sent)).status).toBe(status);
});

it('tells strangers the town and the repair, whatever they ask for, and of the bids their own', async () => {
  const [pm, handyman] = await open('pm', 'handyman');
  // Puts a code into the request first; without it, its absence below would prove nothing.
  await pm.patch(`/maintenances/${LET}`, document('maintenance_request', { entry_allowed: true, residence_alarm_code: '9911' }));
  await post(pm, LET);
  const include = ['bid_requests.user', 'thread', 'maintenance_request.property', 'maintenance_request.user_landlord'].join();
  // Asks for everything around the job that might give something away, and gets an answer with the
  // private parts left out.
  const { body } = await handyman.get(`${path}?take=100&include=${include}`);
  const told = JSON.stringify(body);
  expect(told).toContain('Refrigerator is too warm');
  expect(told).toContain('Theo Marlowe');
  // The street, the alarm code, the landlord's address and the other bidder. The handyman's own
  // name is expected above, as his own bids are included.
  for (const secret of ['Maple Street', '9911', 'pm@demo.test', 'Diego Moreno']) expect(told).not.toContain(secret);
  // Asking for a private field by name is refused outright, unlike the includes above.
  for (const asked of [
    'fields[maintenance_request]=residence_alarm_code',
    'fields[property]=address1',
    'include=maintenance_request.tenants',
  ]) {
    expect((await handyman.get(`${path}?include=maintenance_request.property&${asked}`)).status).toBe(501);
  }
  // Seeing the job doesn't open the request behind it.
  expect((await handyman.get(`/v2/maintenance_requests/${LET}`)).status).toBe(404);
});

// Five seeded jobs are in Raleigh (9403, 9408, 9413, 9418, 9423) and six in Denver; with the two
// on which he has bid that makes 7 and 8. The second case lists no ZIP codes and falls back on his
// own, whose last four digits don't matter.
it.each([
  [{ zip_codes: ['27601'] }, 7],
  [{ zip_codes: [], zip: '80202-1234' }, 8],
  // Those on which he has bid stay.
  [{ zip_codes: ['10014'] }, 2],
  [{ verified_at: null }, 2],
  [{ provetta: { status: 'in_progress' } }, 2],
  [{ settings: { website: { is_inited: false } } }, 2],
])('gives jobs to those who are ready, where they work: %o → %i', async (changes, count) => {
  const [pro] = await open('pro');
  await pro.patch('/dev/accounts', { email: 'pro@demo.test', ...changes });
  const found = await jobsOf(pro);
  expect(found).toHaveLength(count);
  // List and map have to agree on which jobs he sees.
  expect((await pro.get(`${path}/points`)).body).toHaveLength(count);
  // Job 1 is none of the two that he still sees, so bidding on it by its id has to fail too.
  if (count === 2) expect((await bid(pro, 1)).status).toBe(422);
});

it('hides the bid of a service pro who has turned their page off, and lets them withdraw it', async () => {
  const [pm, pro] = await open('pm', 'pro');
  const { body } = await pro.get(`${path}?include=bid_requests`);
  // The newest job comes first, so `own[0]` is his bid on `OFFERED`, as the next line confirms.
  const own: string[] = body.included.map(({ id }: { id: string }) => id);
  expect((await offerOf(pm, OFFERED)).bidRequests).toContain(own[0]);
  const turn = (is_inited: boolean) => pro.patch('/dev/accounts', { email: 'pro@demo.test', settings: { website: { is_inited } } });
  await turn(false);
  expect((await offerOf(pm, OFFERED)).bidRequests).not.toContain(own[0]);
  // A hidden bid can't be hired either, even by somebody who remembers its id.
  expect((await pm.put(`${path}/requests/${own[0]}/hire`)).status).toBe(404);
  expect((await pro.delete(`${path}/requests/${own[0]}`)).status).toBe(200);
  await turn(true);
  // With the page on again the bid would come back if it had only been hidden; it has really been
  // withdrawn.
  expect((await offerOf(pm, OFFERED)).bidRequests).not.toContain(own[0]);
});

it('gives those who have listed no ZIP codes the jobs around their business', async () => {
  const [pro] = await open('pro');
  await pro.patch('/dev/accounts', { email: 'pro@demo.test', zip_codes: [] });
  // Taken with his seeded address, as a measure for the move to Denver below.
  const before = await jobsOf(pro);
  await pro.patch('/professional/profile', { zip: '80202' });
  expect((await jobsOf(pro)).length).toBeGreaterThan(before.length);
});

it('offers jobs of a suspended landlord to nobody new', async () => {
  const [pm, pro, handyman] = await open('pm', 'pro', 'handyman');
  await post(pm, LET);
  expect(await jobsOf(handyman)).toContain(LET);
  // The landlord is suspended through the development route, for which it doesn't matter that
  // `pro` sends it.
  await pro.patch('/dev/accounts', { email: 'pm@demo.test', is_suspended: true });
  expect(await jobsOf(handyman)).not.toContain(LET);
  // His earlier bid keeps the job in sight, though its landlord is suspended.
  expect(await jobsOf(pro)).toContain(OFFERED);
});

it('sorts jobs, and narrows them to a part of the map', async () => {
  const [pro] = await open('pro');
  const newest = await jobsOf(pro, '&sort=new_first');
  // Jobs 30 and 29, the youngest of the seeds.
  expect(newest.slice(0, 2)).toEqual([OFFERED, 1230]);
  expect(await jobsOf(pro, '&sort=old_first')).toEqual([...newest].reverse());
  // Job 3 belongs to request 9425, one of the oldest, so its place in the next list can only come
  // from the bid.
  await bid(pro, 3);
  // First the three with a bid of his, the newest in front, then the rest in the same order, which
  // starts with 9400.
  expect((await jobsOf(pro, '&sort=submitted')).slice(0, 4)).toEqual([OFFERED, 1230, 9425, 9400]);
  expect((await jobsOf(pro, '&sort=zip_codes'))[0]).toBe(9400);
  // West, south, east and north. Six of the seven are the seeded Denver jobs, 9401 and every fifth
  // after it.
  expect(await jobsOf(pro, '&bounds=-106,39,-104,41')).toHaveLength(7);
});

it('takes one bid from each, of at least a dollar, and lets it be withdrawn', async () => {
  const [pm, pro] = await open('pm', 'pro');
  const { id } = (await post(pm, LET)).body.data;
  // The error has to stand at `amount`, where a form can show it.
  expect((await bid(pro, id, 0.5)).body.errors).toHaveProperty('amount');
  const made = await bid(pro, id);
  // The second try fails for the bid that is already there, as the amount is valid this time.
  expect((await bid(pro, id)).status).toBe(422);
  const mails = (await pm.get('/dev/mail')).body;
  const subject = 'Diego Moreno would like to do a job for you';
  // Both members of the landlord's team get the mail, once each. The two refused tries have sent
  // none, or there would be more.
  expect(mails.filter((mail: { subject: string }) => mail.subject === subject)).toMatchObject([
    { to: 'office@demo.test' },
    { to: 'pm@demo.test' },
  ]);
  await pro.delete(`${path}/requests/${made.body.data.id}`);
  expect((await offerOf(pm, LET)).bidRequests).toEqual([]);
});

it('shows what is verified about whoever has bid, and where their page is', async () => {
  const [pm] = await open('pm');
  const parts = [
    'bid',
    'bid.bid_requests',
    'bid.bid_requests.user',
    'bid.bid_requests.user.provetta',
    'bid.bid_requests.user.provetta.license',
  ];
  const { included } = (await pm.get(`/v2/maintenance_requests/${OFFERED}?include=${parts.join()}`)).body;
  const told = (type: string): object[] =>
    included.flatMap((each: { type: string; attributes: object }) => (each.type === type ? each.attributes : []));
  // Diego Moreno has a page of his own, Theo Marlowe none, which is told as null.
  expect(told('maintenance_request_bid_request')).toMatchObject([{ site_url: expect.stringMatching(/\/\/moreno\./) }, { site_url: null }]);
  expect(told('provetta')).toContainEqual({ status: 'verified', verified_at: expect.any(String) });
  // Its number is nobody else's business.
  expect(told('provetta_license')).toEqual([{ expire_date: expect.any(String) }]);
});

it('whoever is hired gets the request, and both know each other from then on', async () => {
  const [pm, handyman, pro] = await open('pm', 'handyman', 'pro');
  // The categories matter further down: the contact that comes from hiring gets 202, the first
  // subcategory, not the broader 200.
  await handyman.patch('/professional/profile', { category: 200, subcategories: [202, 201] });
  const { bidRequests } = await offerOf(pm, OFFERED);
  // Starts a conversation about the job, to see below what becomes of it.
  await handyman.post(`${path}/30/messages`, { body: 'Is there a ladder?' });
  // `bidRequests[1]` is the bid of the handyman.
  expect((await pm.put(`${path}/requests/${bidRequests[1]}/hire`)).status).toBe(200);
  // Somebody else in the team was a moment later.
  expect((await pm.put(`${path}/requests/${bidRequests[0]}/hire`)).status).toBe(422);

  // From here on, each side is looked at in turn: the request has an assignee and no job, the
  // landlord has a new contact, and the handyman has the landlord among his.
  const { data, included } = (await pm.get(`/v2/maintenance_requests/${OFFERED}?include=assignee,assignee.item,bid`)).body;
  expect(data.relationships.bid.data).toBeNull();
  expect(included).toContainEqual(
    expect.objectContaining({
      type: 'assignee_item',
      attributes: expect.objectContaining({ name: 'Theo Marlowe', email: 'handyman@demo.test' }),
    }),
  );
  const contacts = (await pm.get('/contacts?filter[search]=Marlowe')).body.data;
  expect(contacts).toMatchObject([{ attributes: { category: 202 } }]);
  expect((await handyman.get('/professional/contacts?search=Reed')).body.list).toHaveLength(1);
  expect((await handyman.get('/maintenance_requests')).body.data).toHaveLength(1);
  // What was said while bidding now belongs to the request: there is one conversation in that
  // channel and none left among the biddings.
  expect((await handyman.get('/messenger/threads?channel=maintenance_requests')).body.data).toHaveLength(1);
  expect((await handyman.get('/messenger/threads?channel=biddings')).body.data).toEqual([]);
  // The other bidder loses sight of the job, as it is no longer open.
  expect(await jobsOf(pro)).not.toContain(OFFERED);
});

// Three ways to the same end: a change of the request caught by `jobsEndWithRequest`, a direct
// `endJob`, and `jobExpiry` after the clock has moved. Job 30 is 2.5 hours old at the start, so 14
// more days are enough.
it.each([
  ['its status changes', (pm: TestClient) => pm.patch(`/maintenances/${OFFERED}`, document('maintenance_request', { status: 2 }))],
  ['the landlord withdraws it', (pm: TestClient) => pm.delete(`${path}/30`)],
  ['two weeks have passed', (pm: TestClient) => pm.post('/dev/clock', { minutes: 14 * MINUTES_PER_DAY })],
])('a job ends when %s, with all that was said about it', async (_when, end) => {
  const [pm, pro] = await open('pm', 'pro');
  await end(pm);
  // Both sign in anew, so the checks don't depend on whether a session outlasts two weeks.
  const [again, late] = [await pm.signIn('pm'), await pro.signIn('pro')];
  expect((await offerOf(again, OFFERED)).job).toBeUndefined();
  expect((await bid(late, 30)).status).toBe(422);
  const { data } = (await late.get('/messenger/threads?channel=biddings')).body;
  // Only job 30 must be gone; conversations about other jobs may stay.
  expect(
    data.map((thread: { maintenance_request_bid_match: { bid: { id: number } } }) => thread.maintenance_request_bid_match.bid.id),
  ).not.toContain(30);
});

/**
 * Strips the bold marks from each entry, so that tests can compare plain sentences.
 */
const historyOf = async (who: TestClient, id: number): Promise<string[]> =>
  (await who.get(`/timeline?entity_id=${id}&entity_type=${EntityKind.Workorder}`)).body.list.map(
    ({ action_text }: { action_text: string }) => action_text.replace(/<\/?b>/g, ''),
  );

it('both sides keep what they have agreed upon, and nobody else learns of it', async () => {
  const [pm, pro] = await open('pm', 'pro');
  const { bidRequests } = await offerOf(pm, OFFERED);
  // `bidRequests[0]` is the bid of Diego Moreno: 180 in total, with words.
  await pm.put(`${path}/requests/${bidRequests[0]}/hire`);
  const { data } = (await pro.get('/maintenance_requests?take=100&fields[maintenance_request]=original_id,agreement,due')).body;
  // The professional knows the request by a number of his own, so it is found by `original_id`,
  // and `theirs.id` is used for his history.
  const theirs = data.find(({ attributes }: { attributes: { original_id: number } }) => attributes.original_id === OFFERED);
  const agreement = { amount: 180, price_type: 'total', text: 'Includes the way there and all small parts.' };
  expect(theirs.attributes).toMatchObject({ agreement, due: expect.any(String) });
  expect((await pm.get(`/v2/maintenance_requests/${OFFERED}`)).body.data.attributes).toMatchObject({ agreement });
  // The same line in both histories, since `hire` writes one for each account.
  const line = expect.stringMatching(/^Marcus Reed agreed to \$180\.00 in total, due .+: Includes the way there/);
  expect(await historyOf(pm, OFFERED)).toContainEqual(line);
  expect(await historyOf(pro, theirs.id)).toContainEqual(line);
  // With somebody else, it is another matter.
  await pm.patch(`/maintenances/${OFFERED}`, document('maintenance_request', { assignee: null }));
  // The agreement was with that assignee, so it goes when the assignee does.
  expect((await pm.get(`/v2/maintenance_requests/${OFFERED}`)).body.data.attributes.agreement).toBeNull();
});

it('tells the landlord once nobody was hired in time, and only then', async () => {
  const [pm] = await open('pm');
  // Ends job 30 by hand and leaves 29 to run out. The expiry of job 30 still comes due, but finds
  // that `ends_at` lies before the planned end.
  await pm.delete(`${path}/30`);
  // Job 29 is four hours old, so it ends within these 14 days.
  await pm.post('/dev/clock', { minutes: 14 * MINUTES_PER_DAY });
  const again = await pm.signIn('pm');
  const isOwn = ({ subject, to }: Record<string, string>) => to === 'pm@demo.test' && subject === 'Job expired';
  const ended = (await again.get('/dev/mail')).body.filter(isOwn);
  // Exactly one mail, about request 1230; a second would mean that the withdrawn job was reported
  // too.
  expect(ended).toMatchObject([{ text: expect.stringContaining('You can offer "Chimney needs sweeping" again.') }]);
  const isTold = async (id: number) => (await historyOf(again, id)).some((text) => text.includes('no longer offered'));
  // The history tells the same: withdrawing leaves no entry about an expired job, running out
  // does.
  expect([await isTold(OFFERED), await isTold(1230)]).toEqual([false, true]);
});

it('asks and answers in one conversation, and ends it with whoever is ignored', async () => {
  const [pm, handyman] = await open('pm', 'handyman');
  const { bidRequests } = await offerOf(pm, OFFERED);
  // The service pro writes to the job, the landlord to the bid; both must end up in one thread.
  await handyman.post(`${path}/30/messages`, { body: 'Which roof?' });
  await pm.post(`${path}/requests/${bidRequests[1]}/messages`, { body: 'The lower one.' });
  const threads = () => handyman.get('/messenger/threads?channel=biddings').then(({ body }) => body.data);
  // One thread with the latest words. Its request is null for the handyman, who isn't hired and
  // may not look at it.
  expect(await threads()).toMatchObject([{ last_message: { body: 'The lower one.' }, maintenance_request: null }]);
  await pm.put(`${path}/requests/${bidRequests[1]}/ignore`);
  expect(await threads()).toEqual([]);
  // Being ignored takes the job away from him, although he had bid on it.
  expect(await jobsOf(handyman)).not.toContain(OFFERED);
  // Only this bid is gone, the other one still waits for an answer.
  expect((await offerOf(pm, OFFERED)).bidRequests).toEqual([bidRequests[0]]);
  // This route takes the id of the job and ignores whatever bids are left.
  await pm.put(`${path}/30/requests/ignore`);
  expect((await offerOf(pm, OFFERED)).bidRequests).toEqual([]);
});

it('tells who looks for jobs that a request has been deleted', async () => {
  // The test keeps the data folder in its own hands because `hear` listens on the stored data, not
  // through a client.
  const data = new DataFolder();
  const client = await testApi(features, [], data);
  const [pm, handyman] = [await client().signIn('pm'), await client().signIn('handyman')];
  const { body } = await post(pm, LET);
  // Listening starts after the job is posted, so the news of posting can't be taken for that of
  // the deletion.
  const heard = hear(data.get('main'), handyman);
  expect((await pm.delete(`/maintenance_requests/${LET}`)).status).toBe(200);
  // Only the id of the job is sent, so listeners learn nothing about the request itself.
  expect(heard).toContainEqual({ event: MaintenanceBidEvent.Changed, data: { id: Number(body.data.id) } });
});

it('keeps out whoever has no say: another landlord, a member who may only look, another service pro', async () => {
  const [landlord, member, pro, handyman] = await open('landlord', 'member', 'pro', 'handyman');
  const permissions = [{ section: 'workorders', actions: { view: true, create: false, edit: false, delete: false } }];
  // The member may still look at work orders, so the refusal below is about editing and not about
  // the section.
  await member.patch('/dev/accounts', { email: 'member@demo.test', permissions });
  expect((await post(member, 1104)).status).toBe(403);
  // Either 403 or 404 will do: the service pro lacks the role, while the other landlord has it but
  // doesn't own the bid.
  for (const client of [landlord, pro]) expect((await client.put(`${path}/requests/1/hire`)).status).toBeGreaterThan(402);
  expect((await landlord.delete(`${path}/30`)).status).toBe(404);
  // Bid 1 is Diego Moreno's, and only its owner can withdraw it.
  expect((await handyman.delete(`${path}/requests/1`)).status).toBe(404);
});
