import { randomBytes } from 'node:crypto';
import ts from 'typescript';
import { PaymentIntentStatus } from '@app/features/payments/api/payment-intent-status';
import { browserScript } from '../../core/browser-script';
import { contentPolicy } from '../../core/content-policy';
import { notFound } from '../../core/errors';
import { routes } from '../../core/feature';
import { optional, text, whole, yesNo } from '../../core/fields';
import { ownPage } from '../../core/own-page';
import { organizationTable } from '../../core/tables';
import { configuration } from '../configuration/configuration.part';
import { makeMethod, providerSetups, publishableKey, refuse } from './provider';
import { TEST_CARDS } from './test-cards';

/**
 * Stands in for the payment provider: its script, the frame in which cards are typed, and what it keeps. The API host asks it by the
 * functions of `provider.ts`, and learns no card number.
 */
export const paymentProviderConfiguration = configuration(({ origin, store }) => {
  const service = (key: string) => ({ services: { stripe: { key: publishableKey(key), sdk_url: `${origin}/dev/payments/sdk` } } });
  return { organizations: Object.fromEntries(store.all(organizationTable).map(({ key }) => [key, service(key)])) };
});

const MODULES = ['card-frame', 'test-cards'];

export const paymentProviderPages = routes((api) => {
  api.get('/dev/payments', { open: true }, (call) =>
    ownPage(call, {
      title: 'Payment provider',
      content: `<p>It takes these cards, with any code and any expiration date to come.</p>
        <ul>${TEST_CARDS.map(({ number, what }) => `<li><article><h2>${number}</h2><small>${what}</small></article></li>`).join('')}</ul>`,
    }),
  );

  api.get('/dev/payments/sdk', { open: true }, async (call) => {
    const script = await browserScript(call, import.meta.dirname, 'sdk', ts.ModuleKind.CommonJS);
    return `((exports) => {\n${script}\nexports.install(document.currentScript.src);\n})({});\n`;
  });

  api.get('/dev/payments/card', { open: true }, (call) => {
    const nonce = randomBytes(16).toString('base64');
    call.answerHeaders['content-type'] = 'text/html; charset=utf-8';
    call.answerHeaders['content-security-policy'] = contentPolicy(nonce, true);
    return CARD_PAGE.replace('NONCE', nonce);
  });

  api.get('/dev/payments/:script', { open: true }, (call) => {
    const name = call.asked.params['script']!;
    if (!MODULES.includes(name)) throw notFound();
    return browserScript(call, import.meta.dirname, name);
  });

  api.post('/dev/payments/methods', { open: true }, (call) => {
    const sent = call.body({ key: text(100), name: text(200, 0), last4: text(4, 4), exp_month: whole(1, 12), exp_year: whole(2000, 2099) });
    const { token, brand, last4, exp_month, exp_year, funding } = makeMethod(call, sent);
    return { id: token, card: { brand, last4, exp_month, exp_year, funding } };
  });

  /** By the page that has the secret, with the answer to the bank's question where there is one. */
  api.post('/dev/payments/confirm', { open: true }, (call) => {
    const { key, client_secret, is_approved } = call.body({ key: text(100), client_secret: text(100), is_approved: optional(yesNo) });
    const setup = call.store.by(providerSetups, 'secret', client_secret)[0];
    if (setup?.key !== key) throw refuse('There is nothing to confirm.');
    if (setup.status !== PaymentIntentStatus.RequiresAction || is_approved === undefined) return { intent: toldIntent(setup) };
    const status = is_approved ? PaymentIntentStatus.Succeeded : PaymentIntentStatus.RequiresPaymentMethod;
    const changed = call.store.change(providerSetups, setup.id, { status });
    return is_approved ? { intent: toldIntent(changed) } : { error: { message: 'Your bank has refused this card.' } };
  });
});

const toldIntent = ({ token, status }: { token: string; status: PaymentIntentStatus }) => ({ id: token, status });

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
