/*
 * Checks saved cards from the screen down to the small functions that read typed text. The first
 * three tests open the real cards page against a local host and a played payment provider, then
 * act through harnesses as a user would. The fourth puts the store through a race between fetching
 * and adding, and the last ones need no screen. The number of the card that the provider reports
 * decides whether it is accepted.
 */
import { TestBed } from '@angular/core/testing';
import { localHost } from '@app/core/testing/local-host';
import { MenuHarness } from '@app/ui/display/menu/testing/menu.harness';
import { InputHarness } from '@app/ui/forms/controls/testing/input.harness';
import { SwitchHarness } from '@app/ui/forms/controls/testing/switch.harness';
import { ConfirmHarness } from '@app/ui/modal/testing/confirm.harness';
import { openScreen } from '@app/ui/testing/open-screen';
import { isCardExpired, isCardExpiringSoon } from '../api/credit-card';
import { CreditCardStrategy, splitName } from '../api/credit-card-strategy';
import { AddCreditCard, CreditCardState, FetchCreditCards } from '../api/credit-card.state';
import { feature } from '../payments.lazy-states';
import { playProvider } from '../testing/play-provider';
import { toCreditCardElements } from './credit-card-fields.component';
import { readExpiration } from './credit-card-edit-modal.component';
import { storeWith } from '@app/core/store-with';

/**
 * Opens the cards page for the named user. The card it returns is shared with the played provider,
 * which asks for last4 through a function, so a test can change the number between two submits.
 */
async function open(name = 'tenant') {
  const host = await localHost(['payments', 'payment-provider'], name);
  const card = { last4: '5556' };
  playProvider(host, () => card.last4);
  // Adds an abstract state at /settings/account, the address under which the cards page is opened
  // below.
  const states = {
    everyone: [{ name: 'gen2account_settings', parent: 'app.root', url: '/settings/account', abstract: true }],
    ...feature.states,
  };
  const screen = await openScreen('/settings/account/cards', { feature: { ...feature, states }, host });
  const cards = () => screen.texts('[data-test=credit-card]');
  return { screen, card, cards };
}

it('adds the first card as the primary one, and asks for later ones', async () => {
  const { screen, card, cards } = await open('owner');
  const add = async () => {
    await screen.click('Add new card');
    await (await screen.get(InputHarness.with({ label: 'Cardholder name' }))).setValue('Grace Whitfield');
  };
  // This user has no card yet, so the dialog must not offer the switch for the primary card. The
  // button that opens the dialog and the one that submits it carry the same words.
  await add();
  expect(await screen.all(SwitchHarness)).toEqual([]);
  await screen.click('Add new card');
  expect(await screen.notices()).toEqual(['Credit card has been successfully added!']);

  card.last4 = '0002';
  await add();
  await (await screen.get(SwitchHarness)).toggle();
  await screen.click('Add new card');
  // The refusal appears inside the dialog, which stays open with its input. That is why a changed
  // number and a second click are enough to finish below.
  expect(await screen.texts('[role=dialog] error-message')).toEqual(['Your card was declined.']);
  card.last4 = '4242';
  await screen.click('Add new card');
  // The switch was turned on before the declined attempt and still counts, so the mark has moved
  // to the second card.
  expect(await cards()).toEqual([expect.stringContaining('5556'), expect.stringMatching(/^Primary.*4242/)]);
});

it('says what the bank has refused', async () => {
  const { screen, card } = await open();
  card.last4 = '3155';
  await screen.click('Add new card');
  await (await screen.get(InputHarness.with({ label: 'Cardholder name' }))).setValue('Ethan Brooks');
  await screen.click('Add new card');
  expect(await screen.texts('[role=dialog] error-message')).toEqual(['Your bank has refused this card.']);
});

it('renews a card, makes it the primary one and deletes it', async () => {
  const { screen, cards } = await open();
  // Index 1 is the second card's menu and is looked up anew each time, as the page is drawn again
  // after every step.
  const choose = async (entry: string) => (await screen.all(MenuHarness))[1]!.choose(entry);
  expect((await cards())[1]).toMatch(/5556.*Expires soon/);

  await choose('Edit');
  // At once: the field writes along with whoever types.
  const field = document.querySelector<HTMLInputElement>('[data-test=expiration-date] input')!;
  field.value = '05 / 97';
  field.dispatchEvent(new Event('input', { bubbles: true }));
  await screen.click('Update');
  // The end of the pattern matters: nothing may follow the date, which shows that the note about
  // expiring soon is gone.
  expect((await cards())[1]).toMatch(/5556 *Ethan Brooks *Exp. date *05\/97$/);

  await choose('Make Primary');
  await (await screen.get(ConfirmHarness)).confirm();
  // The mark moves, but the order of the cards does not, so index 1 still means the same card when
  // it is deleted next.
  expect((await cards()).map((card) => card.startsWith('Primary'))).toEqual([false, true, false]);

  await choose('Delete');
  await (await screen.get(ConfirmHarness)).confirm();
  expect((await cards()).join()).not.toContain('5556');
});

// A fetch is under way when a card is added. Its answer was put together before that and lacks the
// card, so it must not overwrite the store.
it('fetches the cards again that have changed meanwhile', async () => {
  const { screen } = await open();
  const strategy = TestBed.inject(CreditCardStrategy);
  const [first, ...others] = await strategy.getList();
  // Assigned inside the promise's executor, which runs at once, so the resolver is ready although
  // TypeScript cannot see it.
  let answer!: (cards: never[]) => void;
  // The first call hangs until the test answers it. The second returns only the first card, so the
  // final state tells which of the two answers was kept.
  vi.spyOn(strategy, 'getList')
    .mockReturnValueOnce(new Promise((resolve) => (answer = resolve)))
    .mockResolvedValueOnce([first!]);
  const store = TestBed.runInInjectionContext(() => storeWith(CreditCardState));
  store.dispatch(new FetchCreditCards());
  store.dispatch(new AddCreditCard(first!));
  // Comes after both dispatches on purpose: the outdated list arrives last, and the store has to
  // fetch again instead of taking it.
  answer(others as never[]);
  await screen.texts();
  expect(store.selectSnapshot(CreditCardState.cards)).toEqual([first]);
});

// A card is valid through the last day of its month. With 03/27, the whole of March 2027 counts as
// its last month, and from April 1 it is over and no longer merely expiring soon.
it.each([
  ['2027-02-28', false, false],
  ['2027-03-01', false, true],
  ['2027-03-31', false, true],
  ['2027-04-01', true, false],
])('on %s, a card until 03/27 is over: %s, in its last month: %s', (today, isOver, isSoon) => {
  const card = { exp_month: 3, exp_year: 2027 };
  expect([isCardExpired(card, today), isCardExpiringSoon(card, today)]).toEqual([isOver, isSoon]);
});

it('reads names and dates as they are typed', () => {
  // The first space divides the name, so all further words belong to the last name. Missing parts
  // become empty strings and not undefined.
  expect(['Mary Ann Smith', 'Mary', ''].map((name) => Object.values(splitName(name)))).toEqual([
    ['Mary', 'Ann Smith'],
    ['Mary', ''],
    ['', ''],
  ]);
  // Two digits are read as a year of this century, 27 as 2027, while four digits stay as they are.
  // Spaces around the slash make no difference.
  expect(['05 / 27', '5/2031'].map((text) => Object.values(readExpiration(text)))).toEqual([
    [5, 2027],
    [5, 2031],
  ]);
  // Spaces and hyphens are dropped from the number, and the month and year become numbers.
  expect(toCreditCardElements({ cardNumber: '4242 4242-4242 4242', cardExpDate: '12 / 27', cardCvc: '123' })).toEqual({
    number: '4242424242424242',
    exp_month: 12,
    exp_year: 2027,
    cvc: '123',
  });
});
