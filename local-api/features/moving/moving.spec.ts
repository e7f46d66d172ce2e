/*
 * Tests the offer of moving quotes from the side of the tenant: what is kept between steps, what a
 * request for quotes fixes for good, and which leases have no offer. The steps of the first test
 * build on each other, so their order matters.
 */
import { MOVING_SERVICE, MoveWeight, MoverStep } from '@app/features/moving/api/moving';
import { MILLISECONDS_PER_DAY } from '../../core/time';
import { testApi } from '../../testing/test-api';

const client = await testApi(['agreements', 'contacts', 'leases', 'moving', 'properties']);
const LOFT = 90_011;

it('asks for quotes once, and lets nothing lead back', async () => {
  const tenant = await client('moving').signIn('tenant');
  // Counted from now, because a date that isn't after today is refused.
  const date = new Date(Date.now() + 9 * MILLISECONDS_PER_DAY).toISOString().slice(0, 10);
  const person = { first_name: 'Ethan', last_name: 'Brooks', email: '', phone: '12125550104' };
  const move = { service: MOVING_SERVICE, parent_id: LOFT, zip_from: '78704', zip_to: '33131', date, weight: MoveWeight.Studio };
  // What is passed as more comes last and replaces the defaults, so each call shows just what
  // differs.
  const send = (step: MoverStep, more: object = {}) =>
    tenant.post('/tenant/paid_services', { ...move, ...person, requestid: null, term: null, step, ...more });
  const mails = async () =>
    (await tenant.get('/dev/mail')).body.filter(({ subject }: { subject: string }) => subject.startsWith('Your moving quotes')).length;
  const offer = async () => (await tenant.get(`/tenant/rentals/${LOFT}/paid_service`)).body;

  expect(await offer()).toEqual({ step: null, item: null });
  await send(MoverStep.Details);
  // Skipping leaves the kept details alone, which is why the step is still Details below.
  await tenant.post('/tenant/paid_services/skip', { name: MOVING_SERVICE, parent_id: LOFT });
  expect([(await offer()).step, await mails()]).toEqual([MoverStep.Details, 0]);

  expect((await send(MoverStep.ContactInformation)).status).toBe(422);
  // The second request gets the first one back: the zip stays 33131 and no second mail goes out.
  for (const zip_to of ['33131', '33132']) await send(MoverStep.ContactInformation, { agree: true, zip_to });
  await send(MoverStep.Details, { zip_to: '33133' });
  expect([(await offer()).item.zip_to, (await offer()).step, await mails()]).toEqual(['33131', MoverStep.ContactInformation, 1]);
});

it('is told of no offer for a lease that began long ago, or is another tenant’s', async () => {
  const api = 'api.moving2.keystead.localhost';
  const [tenant, roommate] = [await client(api).signIn('tenant'), await client(api).signIn('roommate')];
  // Lease 101 began too long ago, and the loft isn't shared with the roommate. Both get the same
  // 404.
  const asked = [await tenant.get('/tenant/rentals/101/paid_service'), await roommate.get(`/tenant/rentals/${LOFT}/paid_service`)];
  expect(asked.map(({ status }) => status)).toEqual([404, 404]);
});
