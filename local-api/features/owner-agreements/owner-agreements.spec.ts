/*
 * Runs the agreements through the HTTP API, from the terms over the properties and the sending to
 * the signatures, the end and the deletion. Each test opens a store by name and gets a signed-in
 * manager, with helpers to draft, to read mails and to sign in others. Some tests make their own
 * draft, others rely on the seeded agreements 3, 4, 6 and 7 and on who owns which seeded house.
 * The numbers compared as status are 2 for active, 3 for out for signature and 4 for ended.
 */
import { FileOther } from '@app/ui/services/media/file-other';
import { MINUTES_PER_DAY } from '../../core/time';
import { testApi } from '../../testing/test-api';

const features = 'agreements contacts documents feed file-manager files leases messenger owner-agreements properties team timeline';
const client = await testApi(features.split(' '));
const A = '/landlord/owners/agreements';
const [GRACE, HENRY, JULIAN] = [201, 202, 530];
const [OAK_HOUSE, MAPLE_COURT, FAIRVIEW_HOUSE] = [101, 102, 119];

/**
 * Valid as they are, so that a test names just what it changes. Type 1 goes with a sole owner
 * here, and type 2 with several.
 */
const terms = { start_date: '2027-01-01', end_date: '2027-12-31', number: 'PM-7', type: 1, owners: [GRACE], step: 'terms' };
const drawing = { initials: 'AB', is_draw: false, confirm_name: 'Ada Byron' };
const none = [{ text: null, template: null }];

/**
 * The name becomes part of the host, so tests that change data need names of their own. The cases
 * that share "terms" are refused and leave nothing behind.
 */
async function open(store: string) {
  const host = `api.${store}.keystead.localhost`;
  const pm = await client(host).signIn('pm');
  const mails = async (to: string) =>
    ((await pm.get('/dev/mail')).body as { to: string; subject: string; link?: string }[]).filter((mail) => mail.to === to);
  return {
    pm,
    mails,
    as: (name: string) => client(host).signIn(name),
    draft: async (changes = {}) => (await pm.post(A, { ...terms, ...changes })).body.id as number,
    statusOf: async (id: number) => (await pm.get(`${A}/${id}`)).body.status as number,
  };
}

// Each case breaks a single rule of the valid terms. The first one ends on 2026-12-31, the day
// before it begins.
it.each([
  ['it ends before it begins', { end_date: '2026-12-31' }, 'end_date'],
  ['nobody has a property with exactly these owners', { type: 2, owners: [GRACE, 501] }, 'owners'],
  ['several owners are no sole owner', { owners: [GRACE, HENRY] }, 'owners'],
  ['the fee is below a cent', { termination_fees: 0 }, 'termination_fees'],
])('refuses terms where %s', async (_what, changes, field) => {
  const { pm } = await open('terms');
  const { status, body } = await pm.post(A, { ...terms, ...changes });
  // The exact list of fields also shows that no other field is blamed.
  expect([status, Object.keys(body.errors)]).toEqual([422, [field]]);
});

it('offers what the owners have together, and keeps what was chosen', async () => {
  const { pm, draft } = await open('properties');
  const id = await draft({ type: 2, owners: [GRACE, JULIAN] });
  const offered = async () =>
    ((await pm.get(`${A}/${id}/property`)).body as { id: number; is_selected: boolean }[]).map((each) => [each.id, each.is_selected]);
  // The one house that both own together is selected before anybody has chosen anything.
  expect(await offered()).toEqual([[FAIRVIEW_HOUSE, true]]);
  // Oak House belongs to Grace alone, so it can't be in an agreement with Julian. Choosing nothing
  // is refused as well.
  expect((await pm.put(`${A}/${id}/property`, { property: [String(OAK_HOUSE)] })).status).toBe(422);
  expect((await pm.put(`${A}/${id}/property`, { property: [] })).status).toBe(422);
  expect((await pm.put(`${A}/${id}/property`, { property: [String(FAIRVIEW_HOUSE)] })).status).toBe(200);
  expect((await pm.get(`${A}/${id}`)).body.steps_info).toEqual({ terms: true, property: true });

  // Other owners have other properties.
  await pm.put(`${A}/${id}`, { ...terms, type: 2, owners: [GRACE, HENRY] });
  // The choice of Fairview House doesn't outlive the change of owners: Grace and Henry share Maple
  // Court, and that is selected now.
  expect(await offered()).toEqual([[MAPLE_COURT, true]]);
  expect((await pm.put(`${A}/${id}/signature`, { files: [], agreements: none, is_signature_required: false })).status).toBe(422);
});

it('becomes a paper of both sides with the last signature, and nobody changes the terms meanwhile', async () => {
  const { pm, as, draft, mails, statusOf } = await open('signed');
  const id = await draft({ type: 2, owners: [GRACE, JULIAN] });
  await pm.put(`${A}/${id}/property`, { property: [FAIRVIEW_HOUSE] });
  // The key of the listed template is used twice, to get the text with the names filled in and to
  // say on sending of which template it was made.
  const { list } = (await pm.get('/landlord/documents/filter?type=agreement_owner')).body;
  const { agreement: text } = (await pm.get(`${A}/${id}/templates/${list[0].key}`)).body;
  expect(text).toMatch(/Grace Whitfield, Julian Whitfield.*Reed Property Management/);
  expect(text).not.toContain('card');

  const sent = { files: [], agreements: [{ text, template: list[0].key }], is_signature_required: true, signature: drawing };
  // The same request is refused without the consent and accepted with it, so the refusal has left
  // the draft as it was.
  expect((await pm.put(`${A}/${id}/signature`, { ...sent, agreeTerms: false })).status).toBe(422);
  expect((await pm.put(`${A}/${id}/signature`, { ...sent, agreeTerms: true })).status).toBe(200);
  expect((await mails('coowner@demo.test')).some(({ link }) => link?.endsWith(`/agreement/${id}/terms`))).toBe(true);
  // Terms can be written for a draft alone, and this one has been sent.
  expect((await pm.put(`${A}/${id}`, { ...terms, number: 'other' })).status).toBe(422);

  const [grace, julian] = [await as('owner'), await as('coowner')];
  expect((await grace.post(`/owner/agreements/${id}/sign`, { signature: drawing })).status).toBe(200);
  // Nobody signs twice, even while the agreement still waits for somebody else.
  expect((await grace.post(`/owner/agreements/${id}/sign`, { signature: drawing })).status).toBe(422);
  const listed = (await grace.get(`/owner_agreements?filter[statuses][]=3&include=meta`)).body;
  const meta = listed.included.find((each: { type: string; id: string }) => each.type === 'owner_agreement_meta' && each.id === String(id));
  // is_signed is told from the side of whoever asks: Grace has signed, though the agreement itself
  // stays at 3 until Julian has.
  expect(meta.attributes).toEqual({ properties_count: 1, is_signed: true });
  expect(await statusOf(id)).toBe(3);

  expect((await julian.post(`/owner/agreements/${id}/sign`, { signature: drawing })).status).toBe(200);
  expect(await statusOf(id)).toBe(2);
  // The manager and both owners each find exactly one paper among their files, and none of them
  // can delete it.
  for (const user of [pm, grace, julian]) {
    const { data } = (await user.get('/files?filter[search]=PM-7&include=rules')).body;
    expect(data).toHaveLength(1);
    expect((await user.delete(`/files/${data[0].id}`)).status).toBeGreaterThan(400);
  }
  // The owner's paper is filed under the house of the agreement, and not under the other house
  // that she owns.
  const ofHome = async (id: number) => (await grace.get(`/files?filter[search]=PM-7&filter[property_id][]=${id}`)).body.data.length;
  expect([await ofHome(FAIRVIEW_HOUSE), await ofHome(OAK_HOUSE)]).toEqual([1, 0]);
  const filesOfHouse = async () => {
    const { included = [] } = (await pm.get(`/property/${FAIRVIEW_HOUSE}?include=files`)).body;
    return included as { id: string; attributes: { name: string } }[];
  };
  const [paper, ...others] = await filesOfHouse();
  expect([paper!.attributes.name, others]).toEqual(['Property management agreement PM-7.pdf', []]);
  // A form sends it back with the others, and it stays the one that it is.
  await pm.put(`/property/${FAIRVIEW_HOUSE}`, { files: [{ id: Number(paper!.id) }] });
  expect(await filesOfHouse()).toHaveLength(1);
}, 30_000);

it('is signed by nobody who has not looked at the files that have to be read', async () => {
  const { pm, as, draft, statusOf } = await open('files');
  // The file is uploaded first, and the template then refers to it by id. An agreement made of
  // this template brings the file along, although it is sent with an empty list of files.
  const form = new FormData();
  form.append('file', new Blob(['%PDF-1.4'], { type: 'application/pdf' }), 'Rules.pdf');
  const { body: file } = await pm.post(`/files?type=${FileOther.DocumentFile}`, form);
  const group = { name: 'House rules', type: 'agreement_owner' };
  const written = { group, source_type: 'text_editor', content: '<p>As attached.</p>', can_review_files: true, files: [{ id: file.id }] };
  const { id: template } = (await pm.post('/landlord/documents', written)).body;
  const id = await draft();
  await pm.put(`${A}/${id}/property`, { property: [OAK_HOUSE] });
  const signature = { is_signature_required: true, signature: drawing, agreeTerms: true };
  const sent = await pm.put(`${A}/${id}/signature`, { ...signature, files: [], agreements: [{ text: '<p>As attached.</p>', template }] });
  expect(sent.status).toBe(200);

  const grace = await as('owner');
  const { files, templates } = (await grace.get(`/owner/agreements/${id}`)).body;
  expect([files.length, templates[0].document.can_review_files]).toEqual([1, true]);
  const sign = (is_reviewed_files: boolean) =>
    grace.post(`/owner/agreements/${id}/sign`, { signature: drawing, templates: [{ id: 1, is_reviewed_files }] });
  // The refusal names the confirmation that is missing, and a second try with it succeeds. Grace
  // is the sole owner, so her signature is the last one and the status goes from 3 to 2.
  expect(Object.keys((await sign(false)).body.errors)).toEqual(['confirmFileReview']);
  expect([(await sign(true)).status, await statusOf(id)]).toEqual([200, 2]);
});

it('keeps its owners while it is being signed, since the others have signed it with them', async () => {
  const { pm, as, statusOf } = await open('deleted');
  // The fourth seeded agreement, which waits for Grace and Julian.
  const FAIRVIEW = 4;
  expect((await (await as('owner')).post(`/owner/agreements/${FAIRVIEW}/sign`, { signature: drawing })).status).toBe(200);
  expect((await pm.delete(`/landlord/owners/${JULIAN}`)).body.message).toContain('is being signed');
  expect(await statusOf(FAIRVIEW)).toBe(3);
  // An agreement that isn't active yet may be deleted, and once it is gone nothing holds Julian
  // back.
  expect((await pm.delete(`${A}/${FAIRVIEW}`)).status).toBe(200);
  expect((await pm.delete(`/landlord/owners/${JULIAN}`)).status).toBe(200);
});

it.each([
  ['sold', [HENRY]],
  ['shared since', [GRACE, HENRY]],
])('is signed by nobody for a home that was %s', async (how, owners) => {
  // The number of owners keeps the two cases apart, as "sold-1" and "sold-2".
  const { pm, as, statusOf } = await open(`sold-${owners.length}`);
  const [grace, OF_OAK_HOUSE] = [await as('owner'), 7];
  const sign = () => grace.post(`/owner/agreements/${OF_OAK_HOUSE}/sign`, { signature: drawing });
  // Everybody gets an equal share, so that the shares add up to 100: two owners get 50 each.
  const hand = (to: number[]) =>
    pm.put(`/property/${OAK_HOUSE}/owners`, { owners: to.map((owner_id) => ({ owner_id, ownership: 100 / to.length })) });
  expect([how, (await hand(owners)).status]).toEqual([how, 200]);
  expect([(await sign()).status, await statusOf(OF_OAK_HOUSE)]).toEqual([422, 3]);
  // The refusal isn't final: as soon as the house belongs to Grace alone again, the same agreement
  // can be signed.
  await hand([GRACE]);
  expect([(await sign()).status, await statusOf(OF_OAK_HOUSE)]).toEqual([200, 2]);
});

it('tells its owners when it is ended', async () => {
  const { pm, mails } = await open('ended');
  // The sixth seeded agreement is active, as it has to be to be ended, and has the number 1006.
  expect((await pm.post(`${A}/6/end`)).status).toBe(200);
  const told = expect.objectContaining({
    subject: 'Your property management agreement #1006 with Reed Property Management was ended',
    text: expect.stringMatching(/has ended it, for [A-Z].*\. Its last day is .* \d{4}\.$/),
  });
  expect(await mails('owner@demo.test')).toContainEqual(told);
});

it('is nothing to strangers, and a draft nothing to its owners', async () => {
  const { as, draft } = await open('strangers');
  // A draft for Grace, who can't open it before it is sent. Agreement 7 has been sent, but to her
  // alone, so Julian can neither read nor sign it.
  const id = await draft();
  const [grace, julian, landlord] = [await as('owner'), await as('coowner'), await as('landlord')];
  expect((await grace.get(`/owner/agreements/${id}`)).status).toBe(404);
  expect((await julian.get('/owner/agreements/7')).status).toBe(404);
  expect((await julian.post('/owner/agreements/7/sign', { signature: drawing })).status).toBe(404);
  expect((await landlord.get(`${A}/${id}`)).status).toBe(404);
  expect((await grace.get('/owner/agreements/7')).body).toMatchObject({ number: '1007', user: { name: 'Reed Property Management' } });
});

it('ends after its last day', async () => {
  const { pm, statusOf } = await open('over');
  expect(await statusOf(3)).toBe(2);
  // Agreement 3 has its last day 335 days after the seeded day, so 340 days on it is over.
  await pm.post('/dev/clock', { minutes: 340 * MINUTES_PER_DAY });
  await pm.signIn('pm');
  // A repeated job ends it and no request does, so the status is asked for again and again until
  // it changes.
  await vi.waitFor(async () => expect(await statusOf(3)).toBe(4), { timeout: 10_000, interval: 200 });
});
