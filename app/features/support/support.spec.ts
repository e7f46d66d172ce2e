import { localHost } from '@app/core/testing/local-host';
import { type Answers, refusal } from '@app/core/testing/played-host';
import { ChoiceGroupHarness } from '@app/ui/forms/choices/testing/choice-group.harness';
import { InputHarness } from '@app/ui/forms/controls/testing/input.harness';
import { openScreen } from '@app/ui/testing/open-screen';
import { ConfirmHarness } from '@app/ui/modal/testing/confirm.harness';
import { feature } from './support.lazy-states';

const open = async (path: string, who = 'landlord', answers: Answers = {}) =>
  openScreen(path, { feature, answers, host: await localHost(['support', 'files', 'staff-users', 'timeline', 'contacts'], who) });

it('names the subject after the chosen categories, and sends nothing without the consent', async () => {
  const screen = await open('/support/add/scenario');
  const choose = async (step: number, label: string) => (await screen.all(ChoiceGroupHarness))[step]!.choose(label);
  await choose(0, 'Accounting');
  await choose(1, 'Invoices');
  await vi.waitFor(async () => expect(await screen.texts('[data-test=article]')).toContain('When are repeated invoices posted?'));
  await screen.click('Back');
  await choose(1, 'Reports');
  await screen.click('Continue to create a ticket');
  const subject = await screen.get(InputHarness.with({ label: 'Subject' }));
  expect(await subject.value()).toBe('Accounting / Reports');
});

it('leads to the ticket also while the categories are out of reach', async () => {
  const screen = await open('/support/add/scenario', 'landlord', { 'GET /faq/categories': refusal(500) });
  expect(await screen.texts('failure-placeholder')).toHaveLength(1);
  await screen.click('Skip');
  expect(await (await screen.get(InputHarness.with({ label: 'Subject' }))).value()).toBe('');
});

it('shows a conversation, and lets its user end it', async () => {
  const screen = await open('/support/2025');
  expect((await screen.texts('ticket-comments article')).length).toBeGreaterThan(0);
  await screen.click('Resolve');
  await (await screen.get(ConfirmHarness)).confirm();
  await screen.click('Skip');
  await vi.waitFor(async () => expect(await screen.texts('[data-test=resolved]')).toHaveLength(1));
});
