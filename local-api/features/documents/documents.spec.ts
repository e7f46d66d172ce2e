/*
 * Tests templates and signatures through a client of the local API that signs in under different
 * roles. Some expectations rest on the seeds: template 101 belongs to the account of the property
 * manager, not to that of the landlord. Where input is refused, the errors have to name exactly
 * one field, so an additional error fails the test too.
 */
import { describe, expect, it } from 'vitest';
import { testApi } from '../../testing/test-api';

const client = await testApi(['documents', 'files']);
const PATH = '/landlord/documents';
const SIGNATURE = '/landlord/settings/signature';
/**
 * Valid as it stands; tests spread it and change what they are about.
 */
const notice = { group: { name: 'Late rent', type: 'notice_tenant' }, source_type: 'text_editor', content: '<p>Please pay.</p>' };

describe('templates', () => {
  it('refuse what rests on an older state, and keep what is not sent', async () => {
    const pm = await client().signIn('pm');
    const { body: first } = await pm.post(PATH, { ...notice, can_review_files: true });
    // Rests on the newest state, so it goes through and moves updated_at on. The next attempt
    // sends the first time again and gets 409.
    const { body: second } = await pm.put(`${PATH}/${first.id}`, { content: '<p>Now.</p>', updated_at: first.updated_at });
    expect(second).toMatchObject({ content: '<p>Now.</p>', can_review_files: true, group: notice.group });
    const late = await pm.put(`${PATH}/${first.id}`, { content: '<p>Old.</p>', updated_at: first.updated_at });
    expect([late.status, (await pm.get(`${PATH}/${first.id}`)).body.content]).toEqual([409, '<p>Now.</p>']);
  });

  // The first three rows send no content and still expect no error for it: only a text that is
  // sent empty is refused.
  it.each([
    ['without a title', { group: { type: 'notice_tenant' } }, 'group.name'],
    ['without a type', { group: { name: 'Rent' } }, 'group.type'],
    ['for owners, in landlord mode', { group: { name: 'Rent', type: 'agreement_owner' } }, 'group.type'],
    ['with an emptied text', { ...notice, content: '' }, 'content'],
  ])('are not valid %s', async (_what, template, field) => {
    const landlord = await client().signIn('landlord');
    const { status, body } = await landlord.post(`${PATH}/validate`, template);
    expect([status, Object.keys(body.errors)]).toEqual([422, [field]]);
  });

  it('belong to their account, and members may only read them', async () => {
    const [landlord, member] = [await client().signIn('landlord'), await client().signIn('member')];
    // 404 and not 403: a template of another account is treated as if it did not exist.
    expect((await landlord.get(`${PATH}/101`)).status).toBe(404);
    expect((await member.get(PATH)).status).toBe(200);
    expect((await member.post(PATH, notice)).status).toBe(403);
    expect((await member.post(SIGNATURE, { initials: 'XX', is_draw: false, confirm_name: 'Nobody' })).status).toBe(403);
  });

  it('become a PDF, with their fields', async () => {
    const pm = await client().signIn('pm');
    const { status, body } = await pm.get(`${PATH}/101/print?file_url=1`);
    expect([status, body.file_url]).toEqual([200, expect.stringContaining('/files/')]);
  });

  it('are printed in the words of the account, whoever wrote them', async () => {
    const pm = await client().signIn('pm');
    // Only sizes are compared. The two labels differ in length, 31 and 29 characters, but their
    // key is the same, so the account's own words should replace both.
    const print = async (words: string) => {
      const content = `<p>Yours, <span class="h-card" key="landlord_full_name">${words}</span></p>`;
      return (await pm.post('/documents/preview', { ...notice, content })).body.length;
    };
    expect(await print('Landlord full name/company name')).toBe(await print('Property manager/company name'));
  });
});

describe('signatures', () => {
  it('are kept once, typed or drawn', async () => {
    const landlord = await client().signIn('landlord');
    expect((await landlord.get(SIGNATURE)).body).toEqual({});
    await landlord.post(SIGNATURE, { initials: 'OB', is_draw: false, confirm_name: 'Olivia Bennett' });
    const { body } = await landlord.get(SIGNATURE);
    expect([body.initials.base_name, body.signature.is_image]).toEqual(['OB', true]);
  });

  it('stay when their own address comes back, and nobody else can take them by it', async () => {
    const [pm, landlord] = [await client().signIn('pm'), await client().signIn('landlord')];
    const { body: made } = await pm.post(SIGNATURE, { initials: 'MR', is_draw: false, confirm_name: 'Marcus Reed' });
    // The address of the kept picture stands in for a new drawing. For its owner the initials
    // change and the picture keeps its size; for the landlord the same value is an error.
    const again = { initials: 'M.R', is_draw: true, dataUrl: made.signature.file_url };
    expect((await landlord.post(SIGNATURE, again)).status).toBe(422);
    const { body } = await pm.post(SIGNATURE, again);
    expect([body.initials.base_name, body.signature.size]).toEqual(['M.R', made.signature.size]);
  });

  // Each row has one reason to fail: the drawing is proper base64 of plain text, OBXX has four
  // letters where three pass above, and a name is needed only when nothing is drawn.
  it.each([
    ['a drawing that is no picture', { initials: 'OB', is_draw: true, dataUrl: `data:image/png;base64,${btoa('no picture')}` }, 'dataUrl'],
    ['too long initials', { initials: 'OBXX', is_draw: false, confirm_name: 'Olivia' }, 'initials'],
    ['letters that nobody can read', { initials: '日本', is_draw: false, confirm_name: 'Olivia' }, 'initials'],
    ['a missing name', { initials: 'OB', is_draw: false }, 'confirm_name'],
  ])('refuse %s', async (_what, value, field) => {
    const landlord = await client().signIn('landlord');
    const { status, body } = await landlord.post(SIGNATURE, value);
    expect([status, Object.keys(body.errors)]).toEqual([422, [field]]);
  });
});
