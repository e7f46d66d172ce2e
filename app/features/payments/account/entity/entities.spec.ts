/*
 * Plays the entities page of the payment settings against a local host: handing in documents,
 * following news from the provider, and deleting entities. News are pushed by hand through the
 * shared changes subject, which stands in the place of the socket. The deletion tests build their
 * own accounts with played(), so that the number of entities and the main one are known. The last
 * test checks the error filter alone, without a screen.
 */
import { localHost } from '@app/core/testing/local-host';
import { type Answers, documentOf, refusal } from '@app/core/testing/played-host';
import { SocketService } from '@app/core/realtime/socket.service';
import { MenuHarness } from '@app/ui/display/menu/testing/menu.harness';
import { UploadHarness } from '@app/ui/files/testing/upload.harness';
import { ConfirmHarness } from '@app/ui/modal/testing/confirm.harness';
import { openScreen } from '@app/ui/testing/open-screen';
import { EMPTY, Subject } from 'rxjs';
import { StripeConnectAccountEvent } from '../../api/stripe-connect-account-event';
import { feature } from '../../payments.lazy-states';
import { getEntityErrors } from './entity-errors';

const ACCOUNT = '/payments/stripe_connect/account';
const OAK = `${ACCOUNT}/acct_oak_trust`;
/**
 * Shared by the tests of this file; each screen subscribes to it when its items are created.
 */
const changes = new Subject<object>();

/**
 * Answers given here are added to the host's data, so a test names only what differs for it.
 */
const open = async (answers: Answers = {}) => {
  // Only the event for changed accounts is connected to the subject. Others get EMPTY, which
  // completes at once and brings no news.
  const personal = (event: string) => (event === StripeConnectAccountEvent.Changed ? changes : EMPTY);
  return openScreen('/settings/payments/stripe_connect/account/entities', {
    feature,
    answers,
    host: await localHost(['merchant-accounts', 'payments'], 'pm'),
    providers: [{ provide: SocketService, useValue: { personal } }],
  });
};

const photo = (name: string) => new File(['x'.repeat(2000)], name, { type: 'image/png' });

it('asks for what the provider still needs, and takes a document with both sides alone', async () => {
  const screen = await open({ [`POST ${OAK}/verification`]: {} });
  expect(await screen.texts('header [data-test=status]')).toEqual(['Active', 'Details needed']);
  await screen.click('Upload documents');
  expect(await screen.texts('[role=dialog] error-message')).toEqual(['The details could not be confirmed. Please add a document.']);
  // No labels means that nothing but the document is asked for.
  expect(await screen.texts('[role=dialog] .pkl-label')).toEqual([]);
  await screen.click('Submit');
  // Submitting with nothing chosen must not reach the provider.
  expect(screen.sent(`POST ${OAK}/verification`)).toEqual([]);
  const [front, back] = await screen.all(UploadHarness);
  await front!.choose(photo('front.png'));
  await screen.click('Submit');
  // One error and not two: the front has its file, and only the back has become required through
  // it.
  expect(await screen.texts('[role=dialog] .pkl-error')).toEqual(['Required field']);
  await back!.choose(photo('back.png'));
  await screen.click('Submit');
  const [sent] = screen.sent(`POST ${OAK}/verification`) as FormData[];
  const side = (name: string) => (sent!.get(`company[verification][document][${name}]`) as File).name;
  // Besides both files, the request carries the entity's name, though no field asked for it.
  expect([side('front'), side('back'), sent!.get('company[name]')]).toEqual(['front.png', 'back.png', 'Oak Trust']);
  expect(await screen.notices()).toEqual(['Changes have been saved']);
});

it('reads an entity with the first news of it, and once more when they must be over', async () => {
  const screen = await open();
  const reads = () => screen.sent(`GET ${OAK}`).length;
  // Replaced only after the screen is open, so that opening it runs on real time while the timer
  // started by the news is a faked one. Time still moves on by itself, so short waits in between
  // do not hang.
  vi.useFakeTimers({ toFake: ['setTimeout', 'clearTimeout'], shouldAdvanceTime: true });
  // Registered at once, so real timers come back even if an expectation fails.
  onTestFinished(() => void vi.useRealTimers());
  // News of another entity must not make this one read again: the count stays at the one read from
  // opening.
  changes.next({ id: 'acct_maple_holdings' });
  expect(reads()).toBe(1);
  // Two pieces of news make one read, so the count goes from 1 to 2 and not to 3. The second only
  // starts the waiting time anew.
  for (const _news of [1, 2]) changes.next({ id: 'acct_oak_trust' });
  await vi.waitFor(() => expect(reads()).toBe(2));
  // While the news are fresh, the user is not asked for information that may be under examination
  // already.
  expect(await screen.texts('[data-test=provide-information]')).toEqual([]);
  // Five minutes, the same span the item waits after the last news. A change there has to be made
  // here as well.
  await vi.advanceTimersByTimeAsync(5 * 60_000);
  expect(reads()).toBe(3);
  expect(await screen.texts('[data-test=provide-information]')).toEqual(['Provide information']);
});

/**
 * The first one is the main one, and the id and the gateway's id share a number: 2 belongs to
 * acct_2.
 */
const account = (id: number) => ({
  id,
  gateway_account_id: `acct_${id}`,
  name: `Entity ${id}`,
  is_main: id === 1,
  type: 'company',
  status: 'verified',
});
/**
 * Answers the list and, for each entity, reading, deleting and making it the main one. For a count
 * of 2 that is one list and six further answers. flatMap removes a single level, so what is left
 * are the pairs of request and answer that Object.fromEntries needs.
 */
const played = (count: number): Answers => {
  const ids = Array.from({ length: count }, (_each, index) => index + 1);
  const items = ids.flatMap((id) => [
    [
      `GET ${ACCOUNT}/acct_${id}`,
      { id: `acct_${id}`, business_type: 'individual', status: 'verified', requirements: { eventually_due: [] } },
    ],
    [`DELETE ${ACCOUNT}/acct_${id}`, {}],
    [`POST ${ACCOUNT}/acct_${id}/make_main`, {}],
  ]);
  return { [`GET /v2${ACCOUNT}`]: documentOf(ids.map(account)), ...Object.fromEntries(items) };
};

// Each row gives a title, the number of entities, the place of the deleted one counted from 0, and
// the entities that must be made the main one on the way.
it.each([
  ['the only one', 1, 0, []],
  ['the main one of two, after the other has taken its place', 2, 0, ['acct_2']],
  ['the main one of three, after another was chosen', 3, 0, ['acct_2']],
  ['another one', 3, 2, []],
])('deletes %s', async (_which, count, place, heirs) => {
  const screen = await open(played(count));
  await (await screen.all(MenuHarness))[place]!.choose('Delete');
  // Deleting the main one of three first asks for a successor, in a dialog with its own Delete
  // button. In the other cases a plain confirmation is enough.
  if (count === 3 && !place) await screen.click('Delete');
  else await (await screen.get(ConfirmHarness)).confirm();
  await screen.texts();
  // Places count from 0 and ids from 1, so place 2 is acct_3.
  expect(screen.sent(`DELETE ${ACCOUNT}/acct_${place + 1}`)).toHaveLength(1);
  // Collects each entity for which make_main was requested, to compare it with the expected heirs;
  // an empty list means that nobody took over.
  const made = [1, 2, 3].filter((id) => screen.sent(`POST ${ACCOUNT}/acct_${id}/make_main`).length).map((id) => `acct_${id}`);
  expect(made).toEqual(heirs);
  // Only after the last entity is gone does the user land in the wizard.
  expect(screen.url.endsWith('/wizard')).toBe(count === 1);
});

// The successor is made the main one before the deletion is tried. When that is then refused, the
// main entity has changed all the same, and the list must be read again to show it.
it.each([2, 3])('shows which of %i is the main one now when the former could not be deleted', async (count) => {
  const screen = await open({ ...played(count), [`DELETE ${ACCOUNT}/acct_1`]: refusal(422) });
  const reads = () => screen.sent(`GET /v2${ACCOUNT}`).length;
  await (await screen.all(MenuHarness))[0]!.choose('Delete');
  // Counted after the menu was used, so only reads caused by the attempt itself make a difference.
  const before = reads();
  if (count === 3) await screen.click('Delete');
  else {
    await (await screen.get(ConfirmHarness)).confirm();
    // The confirmation is still open after the refusal and has to be closed by hand; the list is
    // read once even so.
    await screen.click('Cancel');
  }
  await screen.texts();
  expect(reads()).toBe(before + 1);
});

it('says what is wrong with the entity itself', () => {
  // The reason repeats the requirement, so the result shows directly which entries were let
  // through.
  const error = (requirement: string) => ({ requirement, reason: requirement });
  const errors = ['individual.dob', 'owners.person_1.dob', 'settings.payments.statement_descriptor', 'company.name'].map(error);
  // Only owners.person_1.dob is dropped, as it belongs to a person. The statement descriptor stays
  // although it does not begin with company or individual.
  expect(getEntityErrors(errors)).toEqual(['individual.dob', 'settings.payments.statement_descriptor', 'company.name']);
});
