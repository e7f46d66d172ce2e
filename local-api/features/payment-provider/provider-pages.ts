/*
 * Serves the provider's side over HTTP under /dev/payments: a list of payments, the script for the
 * browser, the card frame, and the calls that make a payment method and confirm a payment or a
 * setup. State lives in the store, in the tables that `provider.ts` and `provider-payments.ts`
 * also use. Confirming takes two calls where a bank asks: the first learns that an action is
 * required, the second brings the answer. The list is HTML built from strings, whose script posts
 * back to these routes and then reloads the page.
 */
import { randomBytes } from 'node:crypto';
import ts from 'typescript';
import { fromCents } from '@app/core/model/money';
import { PaymentIntentStatus } from '@app/features/payments/api/payment-intent-status';
import { escapeHtml } from '@app/ui/services/text/escape-html';
import type { Call } from '../../core/call';
import { browserScript } from '../../core/browser-script';
import { contentPolicy } from '../../core/content-policy';
import { notFound } from '../../core/errors';
import { routes } from '../../core/feature';
import { choice, optional, text, whole, yesNo } from '../../core/fields';
import { ownPage } from '../../core/own-page';
import { organizationTable } from '../../core/tables';
import { configuration } from '../configuration/configuration.part';
import { makeMethod, methodOf, providerSetups, publishableKey, refuse } from './provider';
import {
  EventDelivery,
  type ProviderPayment,
  answerBank,
  deliver,
  eventDelivery,
  providerEvents,
  providerPayments,
} from './provider-payments';
import { TYPED_NUMBERS } from './provider-accounts';
import { type BookEntry, providerBook } from './provider-book.part';
import { TEST_BANKS, TEST_ROUTING } from './test-banks';
import { TEST_CARDS } from './test-cards';

/**
 * Stands in for the payment provider: its script, the frame in which cards are typed, and what it keeps. The API host asks it by the
 * functions of `provider.ts`, and learns no card number.
 */
export const paymentProviderConfiguration = configuration(({ origin, store }) => {
  const scripts = { sdk_url: `${origin}/dev/payments/sdk`, onboarding_url: `${origin}/dev/payments/onboarding` };
  // The addresses are the same for every organization and just the key differs: an organization
  // with the key `7` gets `pk_local_7`.
  const service = (key: string) => ({ services: { stripe: { key: publishableKey(key), ...scripts } } });
  return {
    // One page has all, and finds what stands behind the "#".
    payments: { dashboard_url: `${origin}/dev/payments#` },
    // Whoever somebody is, they prove to the service itself.
    services: { stripe: { publishable: publishableKey('identity') } },
    organizations: Object.fromEntries(store.all(organizationTable).map(({ key }) => [key, service(key)])),
  };
});

/**
 * The names that the `:script` route hands on to `browserScript`; any other is answered with not
 * found. `card-frame` has to stay, because the card page imports it.
 */
const MODULES = ['card-frame', 'test-cards'];

/** For a script tag. It installs itself on the page. */
export async function providerScript(call: Call, name: string): Promise<string> {
  // CommonJS output writes to an `exports` object, which the wrapper passes in as `{}`, so the
  // module's own names stay inside that function. The result has to run as a classic script:
  // `document.currentScript` is null in a module, and its `src` is how `install` learns the
  // origin.
  const script = await browserScript(call, import.meta.dirname, name, ts.ModuleKind.CommonJS);
  return `((exports) => {\n${script}\nexports.install(document.currentScript.src);\n})({});\n`;
}

export const paymentProviderPages = routes((api) => {
  /** Its books, newest first: a page for people, JSON for tests. */
  api.get('/dev/payments', { open: true }, (call) => {
    // `reverse` works in place, so it gets a copy, and the array that came from the store keeps
    // its order.
    const payments = [...call.store.all(providerPayments)].reverse().map((payment) => tellPayment(call, payment));
    // A missing header becomes the string `undefined`, so whoever does not ask for HTML by name
    // gets the plain list.
    if (!String(call.asked.headers['accept']).includes('text/html')) return payments;
    return ownPage(call, {
      title: 'Payment provider',
      script: SCRIPT,
      content: `<p>Events tell the API host what has become of a payment.</p>
        <fieldset>${Object.values(EventDelivery)
          .map((mode) => modeButton(mode, deliveryMode(call) === mode))
          .join('')}</fieldset>
        <h2>Payments</h2>
        ${payments.length ? `<ul>${payments.map(paymentItem).join('')}</ul>` : '<small>Nothing has been paid yet.</small>'}
        ${call.registry
          .of(providerBook)
          .map(({ heading, entries }) => chapter(heading, entries(call)))
          .join('')}
        <h2>What is typed</h2>
        <ul>${TYPED.map(({ title, text }) => bookItem({ title, text })).join('')}</ul>
        <h2>Test cards</h2>
        <small>With any code and any expiration date to come.</small>
        <ul>${TEST_CARDS.map(({ number, what }) => `<li><article><h2>${number}</h2><small>${what}</small></article></li>`).join('')}</ul>`,
    });
  });

  /** For all that follow. */
  api.post('/dev/payments', { open: true }, (call) => {
    const { events } = call.body({ events: choice(Object.values(EventDelivery)) });
    // Earlier choices go first, because readers take the first row they find. Events that already
    // exist keep the delays they were given: the mode is looked up when an event is made, not when
    // it is delivered.
    for (const { id } of call.store.all(eventDelivery)) call.store.remove(eventDelivery, id);
    call.store.add(eventDelivery, { events });
  });

  // Delivers at once, whatever the mode, so this also works for events that are set never to
  // arrive. An id without an event does nothing.
  api.post('/dev/payments/events/:id', { open: true }, (call) => deliver(call, call.id));
  // A delivery that is still scheduled for a dropped event finds no row and ends quietly.
  api.delete('/dev/payments/events/:id', { open: true }, (call) => call.store.remove(providerEvents, call.id));

  api.get('/dev/payments/sdk', { open: true }, (call) => providerScript(call, 'sdk'));

  api.get('/dev/payments/card', { open: true }, (call) => {
    // Made anew for each answer, and put in both the header and the script tag: the browser runs
    // the inline script only if the two agree. Base64 has no `$`, so `replace` below cannot take a
    // part of it for a replacement pattern.
    const nonce = randomBytes(16).toString('base64');
    call.answerHeaders['content-type'] = 'text/html; charset=utf-8';
    call.answerHeaders['content-security-policy'] = contentPolicy(nonce, true);
    return CARD_PAGE.replace('NONCE', nonce);
  });

  api.get('/dev/payments/:script', { open: true }, (call) => {
    const name = call.asked.params['script']!;
    // `sdk` and `card` are not in the list either: they have routes of their own, and would end
    // here as not found.
    if (!MODULES.includes(name)) throw notFound();
    return browserScript(call, import.meta.dirname, name);
  });

  api.post('/dev/payments/methods', { open: true }, (call) => {
    // Of the card number only the last four digits are sent. The range of years lets past ones
    // through, so a known card with the year 2020 passes here and is then refused by `makeMethod`
    // as expired.
    const sent = call.body({ key: text(100), name: text(200, 0), last4: text(4, 4), exp_month: whole(1, 12), exp_year: whole(2000, 2099) });
    const { token, brand, last4, exp_month, exp_year, funding } = makeMethod(call, sent);
    return { id: token, card: { brand, last4, exp_month, exp_year, funding } };
  });

  /** By the page that has the secret, with the answer to the bank's question where there is one. */
  api.post('/dev/payments/confirm', { open: true }, (call) => {
    const { key, client_secret, is_approved } = call.body({ key: text(100), client_secret: text(100), is_approved: optional(yesNo) });
    // One secret may belong to a payment or to a setup, and payments are tried first. If the key
    // does not match, the search goes on among the setups and ends with the same refusal as an
    // unknown secret.
    const payment = call.store.by(providerPayments, 'secret', client_secret)[0];
    if (payment?.key === key) {
      // Without an open question, or without an answer to it, this just reads the status. A second
      // answer therefore changes nothing: after an approval the payment requires capture, and a
      // late refusal is told that status.
      if (payment.status !== PaymentIntentStatus.RequiresAction || is_approved === undefined) return { intent: toldIntent(payment) };
      const answered = answerBank(call, payment, is_approved);
      // A refusal is returned and not thrown. The browser's `send` hands on an `error` in a
      // successful answer as it is, so the caller sees it like any other failure.
      return is_approved
        ? { intent: toldIntent(answered) }
        : { error: { message: 'Your bank has refused this payment. No money was taken.' } };
    }
    const setup = call.store.by(providerSetups, 'secret', client_secret)[0];
    if (setup?.key !== key) throw refuse('There is nothing to confirm.');
    if (setup.status !== PaymentIntentStatus.RequiresAction || is_approved === undefined) return { intent: toldIntent(setup) };
    // A setup has no money to capture, so an approval finishes it at once, where an approved
    // payment would still wait for its capture. `finishedSetup` accepts no other status. The row
    // is changed directly, so no event is written for it.
    const status = is_approved ? PaymentIntentStatus.Succeeded : PaymentIntentStatus.RequiresPaymentMethod;
    const changed = call.store.change(providerSetups, setup.id, { status });
    return is_approved ? { intent: toldIntent(changed) } : { error: { message: 'Your bank has refused this card.' } };
  });
});

/**
 * Picks two fields, so that the secret, the key and the customer of a row do not go out with the
 * answer.
 */
const toldIntent = ({ token, status }: { token: string; status: PaymentIntentStatus }) => ({ id: token, status });

/**
 * Nobody has chosen until the first row exists; the fallback has to stay the same as the one in
 * `change`, or the page would show a mode that is not in force.
 */
const deliveryMode = ({ store }: Call): EventDelivery => store.all(eventDelivery)[0]?.events ?? EventDelivery.OnTime;

/**
 * Needs the payment's method to be in the store under the same key: `methodOf` throws otherwise,
 * and the whole list fails with it.
 */
function tellPayment({ store }: Call, { key, method, token, status, currency, amount, taken, given_back, created_at }: ProviderPayment) {
  // The status of an event is the one from when it was made, and can differ from what the payment
  // has now.
  const events = store.by(providerEvents, 'payment', token).map(({ id, status: told, delivered }) => ({ id, status: told, delivered }));
  return {
    id: token,
    status,
    currency,
    amount: fromCents(amount),
    last4: methodOf({ store }, key, method).last4,
    taken: fromCents(taken),
    given_back: fromCents(given_back),
    created_at,
    events,
  };
}

/**
 * It has no `name`, which is how the page's script tells it from the other buttons. Replacing the
 * first underscore is enough, as no mode has more than one: `on_time` is shown as `on time`.
 */
const modeButton = (mode: string, isOn: boolean): string =>
  `<button value="${mode}" aria-pressed="${isOn}">${mode.replace('_', ' ')}</button>`;

const chapter = (heading: string, entries: readonly BookEntry[]): string =>
  `<h2>${heading}</h2>${entries.length ? `<ul>${entries.map(bookItem).join('')}</ul>` : '<small>None yet.</small>'}`;

/**
 * The button carries its request: the path in `name`, the body as JSON in `value`. Escaping keeps
 * the quotes of the JSON from ending the attribute, and the browser undoes it before the script
 * parses the value. The path has to begin with a slash, or the script takes the button for one of
 * an event.
 */
const bookItem = ({ title, text, buttons = [] }: BookEntry): string =>
  `<li><article><h2>${escapeHtml(title)}</h2><small>${escapeHtml(text)}</small><div>${buttons
    .map(({ label, path, body }) => `<button name="${escapeHtml(path)}" value="${escapeHtml(JSON.stringify(body))}">${label}</button>`)
    .join(' ')}</div></article></li>`;

/** What decides about accounts and banks. */
const TYPED: readonly BookEntry[] = [
  { title: 'Any valid SSN or EIN', text: 'approved after ten minutes' },
  ...TYPED_NUMBERS.map(({ numbers, what }) => ({ title: numbers.join(', '), text: what })),
  ...TEST_BANKS.map(({ number, what }) => ({ title: `Routing ${TEST_ROUTING}, account ${number}`, text: what })),
];

/**
 * The token is part of the visible text on purpose of the search in the page's script, which finds
 * an item by its `textContent`.
 */
const paymentItem = ({
  id: token,
  last4,
  status,
  currency,
  taken,
  given_back,
  amount,
  created_at,
  events,
}: ReturnType<typeof tellPayment>): string => `
  <li><article><h2>${currency} ${amount.toFixed(2)}: ${status.replace(/_/g, ' ')}</h2><small>${taken.toFixed(2)} taken from •••• ${last4}, ${given_back.toFixed(2)} given back, ${created_at} UTC, ${token}</small>${events
    .map(
      ({ id, status: told, delivered }) =>
        `<div>“${told.replace(/_/g, ' ')}”, delivered ${delivered} times <button name="deliver" value="${id}">Deliver</button><button name="drop" value="${id}">Drop</button></div>`,
    )
    .join('')}</article></li>`;

/**
 * What follows the "#" is cut at slashes, equals signs and ` is:`, and the last part with an
 * underscore or an at sign is looked for: `#/payments/pi_ab12` gives `pi_ab12`, and the first item
 * with that text is scrolled to and outlined. An empty hash finds nothing. Buttons are told apart
 * by name: a path is posted to, `deliver` and `drop` act on an event, and no name sets the mode.
 */
const SCRIPT = `
  document.head.insertAdjacentHTML('beforeend', '<style>fieldset{display:flex;gap:8px;padding:0;border:0}main button{display:inline-block;width:auto;padding:4px 12px;border:1px solid #bcccdc;border-radius:6px;background:#fff}main button[aria-pressed=true]{border-color:#2d782d;color:#2d782d;font-weight:600}main > h2{margin:24px 0 8px}</style>');
  const send = (path, method, body) => fetch(path, { method, headers: { 'content-type': 'application/json' }, body: JSON.stringify(body) });
  const wanted = decodeURIComponent(location.hash).split(/[/=]| is:/).filter((part) => /[_@]/.test(part)).at(-1);
  const found = wanted && [...document.querySelectorAll('li')].find(({ textContent }) => textContent.includes(wanted));
  if (found) found.scrollIntoView({ block: 'center' }), found.style.outline = '2px solid #2d782d';
  for (const button of document.querySelectorAll('button')) button.onclick = async () => {
    const { name, value } = button;
    if (name.startsWith('/')) await send(name, 'POST', JSON.parse(value));
    else if (name) await send('/dev/payments/events/' + value, name === 'drop' ? 'DELETE' : 'POST', {});
    else await send('/dev/payments', 'POST', { events: value });
    location.reload();
  };
`;

/**
 * `NONCE` may stand here just once, since the route replaces the first occurrence alone. The
 * module comes through the `:script` route. Seven characters are what `MM / YY` takes with its
 * spaces.
 */
const CARD_PAGE = `<!doctype html>
<html lang="en">
  <head>
    <meta charset="utf-8">
    <title>Card</title>
    <style>
      html, body { height: 100%; margin: 0; }
      form { display: flex; gap: 8px; height: 100%; }
      input { min-width: 0; padding: 0; border: 0; outline: 0; background: none; color: inherit; font: inherit; }
      input::placeholder { color: var(--placeholder); opacity: 1; }
      input[aria-invalid] { color: var(--invalid); }
      [name=number] { flex: 1; }
      [name=expiry] { width: 62px; }
      [name=code] { width: 40px; }
    </style>
  </head>
  <body>
    <form autocomplete="on">
      <input name="number" aria-label="Card number" placeholder="Card number" autocomplete="cc-number" inputmode="numeric" maxlength="23">
      <input name="expiry" aria-label="Expiration date, month and year" placeholder="MM / YY" autocomplete="cc-exp" inputmode="numeric" maxlength="7">
      <input name="code" aria-label="Security code" placeholder="CVC" autocomplete="cc-csc" inputmode="numeric" maxlength="4">
    </form>
    <script type="module" nonce="NONCE">
      import { startCardFrame } from '/dev/payments/card-frame';
      startCardFrame();
    </script>
  </body>
</html>`;
