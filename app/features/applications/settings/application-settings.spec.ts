/*
 * Plays the settings screens against a local host and checks both what the user sees and what is
 * sent. Each screen test opens a tab by its route as a named account, optionally with some answers
 * replaced, then works through harnesses. The recorded requests show that only changes are sent
 * and that refusals are undone on the screen. The summaries of the sections are also tested
 * directly, without a screen.
 */
import { localHost } from '@app/core/testing/local-host';
import { refusal } from '@app/core/testing/played-host';
import { ButtonHarness } from '@app/ui/buttons/testing/button.harness';
import { UploadHarness } from '@app/ui/files/testing/upload.harness';
import { ControlCheckboxHarness } from '@app/ui/forms/checkbox/testing/control-checkbox.harness';
import { InputHarness } from '@app/ui/forms/controls/testing/input.harness';
import { SwitchHarness } from '@app/ui/forms/controls/testing/switch.harness';
import { openScreen } from '@app/ui/testing/open-screen';
import { feature } from '../applications.lazy-states';
import { summaryOf } from './form/customization-labels';

const features = ['applications', 'screenings', 'listings', 'properties', 'files', 'accounting', 'documents', 'payments', 'team'];
const PATCH = 'PATCH /applications/settings';
const POSITIONS = 'PUT /applications/questions/positions';

/**
 * The keys of `answers` are a method and a path, such as `PATCH /applications/settings`. The value
 * is an answer, or a function that returns one, also as a promise; whatever isn't named is
 * answered from the data of the account.
 */
const open = async (tab: string, name = 'landlord', answers = {}) =>
  openScreen(`/settings/applications/${tab}`, { feature, host: await localHost(features, name), answers });

type Page = Awaited<ReturnType<typeof open>>;
const questions = (screen: Page) => screen.texts('[data-test=question]');
const summaries = (screen: Page) => screen.texts('[data-test=summary]');
const updateOf = (screen: Page) => screen.get(ButtonHarness.with({ name: 'Update' }));
/**
 * Strips the envelope around each body, so the tests compare the bare attributes.
 */
const attributes = (sent: unknown[]) => sent.map((body) => (body as { data: { attributes: object } }).data.attributes);

// The first row requires the breed, but the section is hidden, and that wins. In the second, a
// field whose `required` is false is left out. The records rows cover none, the singular and the
// plural, and attachments have neither a switch nor a number.
it.each([
  ['pets', { shown: false, fields: { breed: { required: true } } }, 'Not asked'],
  ['pets', { shown: true, fields: { breed: { required: true }, name: { required: false } } }, 'Breed'],
  ['references', { shown: true, minimum_records: 0, fields: {} }, 'Nothing is required'],
  ['residences', { shown: true, minimum_records: 1, fields: {} }, '1 record or more'],
  [
    'incomes',
    { shown: true, minimum_records: 2, fields: { income: { required: true }, name: { required: true } } },
    '2 records or more, with income, employer or source',
  ],
  ['attachments', { fields: {} }, 'None asked for'],
] as const)('says in a line what is asked of %s: %o', (section, rules, summary) => {
  expect(summaryOf(section, rules)).toBe(summary);
});

it('shows a section, requires a field of it, and sends nothing else', async () => {
  const screen = await open('form');
  const before = await summaries(screen);
  await (await screen.get(SwitchHarness.with({ label: 'Show: Pets' }))).toggle();
  // The third section is the one for pets, as it is in the summaries below.
  await (await screen.all(ButtonHarness.with({ name: 'Toggle show' })))[2]!.click();
  await (await screen.get(ControlCheckboxHarness.with({ label: 'Required: Breed' }))).toggle();
  await (await updateOf(screen)).click();
  // The summary afterwards also names type and name. These were required before, though the
  // section was hidden, so only the switch and the breed have changed and may be sent.
  expect(attributes(screen.sent(PATCH))).toEqual([{ customizations: { pets: { shown: true, fields: { breed: { required: true } } } } }]);
  expect([before[2], (await summaries(screen))[2], await (await updateOf(screen)).isDisabled()]).toEqual([
    'Not asked',
    'Type, breed, name',
    true,
  ]);

  // Restoring fills in the form and saves nothing: there is still just the one request from
  // before, and “Update” can be pressed again.
  await screen.click('Restore defaults');
  expect((await summaries(screen))[2]).toBe('Type, name');
  expect([screen.sent(PATCH).length, await (await updateOf(screen)).isDisabled()]).toEqual([1, false]);
});

it('shows no template that could not be read: it would be saved empty', async () => {
  const screen = await open('form', 'landlord', { 'GET /applications/settings': refusal(500) });
  // With neither sections nor an “Update” button there is nothing from which an empty template
  // could be sent.
  expect([await summaries(screen), await screen.all(ButtonHarness.with({ name: 'Update' }))]).toEqual([[], []]);
  await screen.get(ButtonHarness.with({ name: 'Try again' }));
});

it('moves questions one request after the other, and puts a refused order back', async () => {
  // Holds the resolver of the latest request, so the test decides when the host answers and can
  // press keys while a request is open.
  let answer!: (refused?: object) => void;
  const screen = await open('form', 'landlord', { [POSITIONS]: () => new Promise((resolve) => (answer = resolve)) });
  const before = await questions(screen);
  const press = async (key: string) => {
    document.querySelector('[data-test=move]')!.dispatchEvent(new KeyboardEvent('keydown', { key, bubbles: true }));
    await screen.texts();
  };
  void press('ArrowDown');
  // The first question has gone down one place, so 1 and 2 are swapped; the body is the whole
  // order, not just the move.
  await vi.waitFor(() => expect(screen.sent(POSITIONS)).toEqual([[2, 1, 3, 4, 5]]));
  void press('ArrowDown');
  void press('ArrowDown');
  // Two more moves are made while the first request is open, and they have to wait. Requests sent
  // side by side could arrive in the wrong order and leave an old order on the host.
  expect(screen.sent(POSITIONS)).toHaveLength(1);
  answer({});
  await vi.waitFor(() => expect(screen.sent(POSITIONS)).toHaveLength(2));
  answer(refusal(422, { message: 'Somebody has changed these questions in the meantime.' }));
  // The refusal takes back all moves on the screen, including the one that the host had accepted,
  // because this host still answers with its original order.
  await vi.waitFor(async () => expect(await questions(screen)).toEqual(before));
  // Once on opening and once after the refusal: the order shown is read from the host again.
  expect(screen.sent('GET /applications/questions')).toHaveLength(2);
});

it('puts “Show” back when it is refused', async () => {
  const screen = await open('form', 'landlord', { 'PATCH /applications/questions/2': refusal(500) });
  const smoke = await screen.get(SwitchHarness.with({ label: 'Show: Do you smoke?' }));
  await smoke.toggle();
  // The request did ask to hide the question, but after the refusal the switch is on again, as the
  // host still has it.
  expect([attributes(screen.sent('PATCH /applications/questions/2')), await smoke.isOn()]).toEqual([[{ is_show: false }], true]);
});

it('adds a question at the end, and changes how one is answered', async () => {
  const screen = await open('form');
  await screen.click('Add a question');
  const field = await screen.get(InputHarness.with({ label: 'Background question' }));
  // A text of 201 characters is too long: “Confirm” sends nothing, and the field stays open for
  // the shorter text that follows.
  await field.setValue('x'.repeat(201));
  await screen.click('Confirm');
  expect(screen.sent('POST /applications/questions')).toEqual([]);
  await field.setValue('Do you have a car?');
  await (await screen.get(ControlCheckboxHarness.with({ label: 'Require explanation for Yes' }))).toggle();
  await screen.click('Confirm');
  // The last entry of both lists is the new question, and its answer type reflects the checkbox
  // that was ticked.
  expect([(await questions(screen)).at(-1), (await screen.texts('[data-test=answer-type]')).at(-1)]).toEqual([
    'Do you have a car?',
    'Yes/No with explanation',
  ]);
});

// Even the request that marks the settings is refused here. The document must stay away all the
// same, because it is gone for good, and no list of files is sent, as there is no change left to
// make to it.
it('marks the settings as changed once a document is deleted, which never comes back', async () => {
  const screen = await open('form', 'landlord', { 'PATCH /applications/settings/last_updated': refusal(500) });
  const documents = await screen.get(UploadHarness);
  await documents.delete('House rules.pdf');
  await screen.click('Yes, I’m sure');
  expect(await documents.getNames()).toEqual(['Pet agreement.pdf']);
  expect([screen.sent('PATCH /applications/settings/last_updated').length, screen.sent('PUT /applications/settings/files')]).toEqual([
    1,
    [],
  ]);
});

it('asks for an amount of 1.00 at least while there is a fee', async () => {
  const screen = await open('fee', 'pm');
  // This account takes online payments, so the sentence for those appears and not the one with the
  // link.
  expect((await screen.texts('[data-test=fee-payment]'))[0]).toContain('online, since');
  const fee = await screen.get(SwitchHarness.with({ label: 'Applicants pay a fee' }));
  await fee.toggle();
  const amount = await screen.get(InputHarness.with({ label: 'Amount' }));
  await amount.setValue('0.99');
  await (await updateOf(screen)).click();
  // One error shows at 0.99 and nothing is sent, so the limit holds on the page before any
  // request. The amount of exactly 1 below is accepted.
  expect([screen.sent(PATCH), await screen.texts('.pkl-error')]).toEqual([[], [expect.any(String)]]);
  await amount.setValue('1');
  await (await updateOf(screen)).click();
  expect(attributes(screen.sent(PATCH))).toEqual([{ fee_enabled: true, fee_amount: 1 }]);
});

it.each(['form', 'terms', 'fee'])('lets the assistant look at “%s”, and change nothing', async (tab) => {
  const screen = await open(tab, 'assistant');
  // The second selector covers the text editor, which is not an input and would be missed by the
  // first.
  expect(document.querySelectorAll('input:enabled, [contenteditable=true]')).toHaveLength(0);
  // The button is still there for those who may only look, but it is disabled.
  expect(await (await updateOf(screen)).isDisabled()).toBe(true);
  expect((await screen.texts('explanation-message'))[0]).toContain('not change them');
});
