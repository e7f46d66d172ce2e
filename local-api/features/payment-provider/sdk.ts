/*
 * Gives the page a `Stripe` constructor whose methods work against the host that served the
 * script. Card data goes by message into a frame of that host and comes back as a payment method;
 * setups and confirmations go through `send`. Where a bank or an identity check has to ask
 * somebody, a modal dialog opens and its return value becomes the answer. Refusals, closed dialogs
 * and failed requests come back as an `error` in the result, so callers look there instead of
 * catching.
 */
import type {
  StripeBankData,
  StripeCollectOptions,
  StripeDeposits,
  CreditCardElements,
  StripeCardData,
  StripeCardElement,
  StripeCardOptions,
  StripeClient,
  StripeIntent,
  StripePaymentMethod,
  StripeResult,
} from '@app/features/payments/api/stripe-client';
import type { FrameMessage } from './card-frame';

/** Puts the provider's constructor on the page, as its own script does. */
export function install(source: string): void {
  // Only the origin of the script's address matters: frames, messages and requests all go there,
  // even if the page itself comes from elsewhere.
  const { origin } = new URL(source);

  class CardElement implements StripeCardElement {
    private readonly frame = document.createElement('iframe');
    /**
     * The listener is added before the constructor sets `src`, so the first load cannot be missed.
     * A frame that is moved in the document loads again and has lost its style, which is why the
     * style is sent at every load and not once.
     */
    private readonly isLoaded = new Promise<void>((resolve) => {
      this.frame.addEventListener('load', () => {
        if (this.options) this.tell({ style: this.options.style });
        resolve();
      });
    });

    constructor(private readonly options?: StripeCardOptions) {
      this.frame.src = `${origin}/dev/payments/card`;
      this.frame.title = 'Card number, expiration date and security code';
      this.frame.style.cssText = 'display: block; width: 100%; height: 100%; border: 0';
    }

    /**
     * A frame loads only when it is in the document, so `make` keeps waiting until the element has
     * been mounted.
     */
    mount(container: HTMLElement): void {
      container.append(this.frame);
    }

    on(event: 'focus' | 'blur', handler: () => void): void {
      window.addEventListener('message', ({ source, data }) => {
        // Compares the sender, because several card elements may listen on the same window. Before
        // mounting `contentWindow` is null, and so is the source of some messages: the first check
        // keeps null from matching null.
        if (source && source === this.frame.contentWindow && data === event) handler();
      });
    }

    async make(make: NonNullable<FrameMessage['make']>): Promise<StripeResult<{ paymentMethod: StripePaymentMethod }>> {
      await this.isLoaded;
      // Every call has a channel of its own, so answers to simultaneous calls cannot be mixed up.
      // Setting `onmessage` also starts the port, which `addEventListener` would not do.
      const { port1, port2 } = new MessageChannel();
      const answer = new Promise<MessageEvent>((resolve) => (port1.onmessage = resolve));
      this.tell({ make }, port2);
      return (await answer).data;
    }

    private tell(message: FrameMessage, ...ports: MessagePort[]): void {
      // Naming the origin makes the browser drop the message if the frame shows a page from
      // anywhere else.
      this.frame.contentWindow?.postMessage(message, origin, ports);
    }
  }

  /** What plain fields hold goes the same way, through a frame that nobody sees. */
  const makeOfPlain = async (card: CreditCardElements, key: string, name: string) => {
    const element = new CardElement();
    const place = document.createElement('div');
    place.hidden = true;
    document.body.append(place);
    element.mount(place);
    try {
      // The `await` is needed: without it `finally` would remove the frame before it has answered.
      return await element.make({ key, name, card });
    } finally {
      place.remove();
    }
  };

  const send = async (sent: object, path = 'confirm'): Promise<StripeResult<{ intent: StripeIntent }>> => {
    try {
      const body = JSON.stringify(sent);
      const headers = { 'content-type': 'application/json' };
      const answer = await fetch(`${origin}/dev/payments/${path}`, { method: 'POST', headers, body });
      // A failed request has its `message` at the top level, and it is moved into `error`. In a
      // successful one the rest is handed on, be it an `intent` or an `error` of its own. An
      // answer that is not JSON ends in the `catch`, like a lost connection.
      const { message, ...told } = await answer.json();
      return answer.ok ? told : { error: { message } };
    } catch {
      return { error: { message: 'The payment provider does not answer.' } };
    }
  };

  /** The number of the answer, or nothing from whoever closes the question. */
  const ask = (asked: string, answers: readonly string[]) =>
    new Promise<number | undefined>((resolve) => {
      const question = document.createElement('dialog');
      question.setAttribute('aria-label', 'Your bank');
      question.style.cssText = `max-width: 380px; padding: 24px; border: 0; border-radius: 12px; color: #102a43;
        font: 16px/1.5 system-ui, sans-serif; box-shadow: 0 8px 32px rgb(0 0 0 / 0.4)`;
      const text = document.createElement('p');
      text.textContent = asked;
      text.style.cssText = 'margin: 0 0 20px';
      question.append(text);
      for (const [index, name] of answers.entries()) {
        const button = document.createElement('button');
        button.textContent = name;
        button.type = 'button';
        button.style.cssText =
          'margin: 0 8px 8px 0; padding: 10px 16px; white-space: nowrap; border: 1px solid #829ab1; border-radius: 8px; font-weight: 600';
        // The index travels as a string, so the first answer is `"0"`, which counts as true below.
        // Closing with Escape leaves the return value empty, and that becomes `undefined`.
        button.onclick = () => question.close(String(index));
        question.append(button);
      }
      // What closes the question shall not close the dialog of the page, too.
      question.onkeydown = (event) => event.stopPropagation();
      question.onclose = () => {
        question.remove();
        resolve(question.returnValue ? Number(question.returnValue) : undefined);
      };
      // `showModal` throws for a dialog that is not in the document.
      document.body.append(question);
      question.showModal();
    });

  /** A window of the provider's own over the page: the answer of whoever is asked there, or nothing when it is closed. */
  const openWindow = (name: string, address: string) =>
    new Promise<string | undefined>((resolve) => {
      const dialog = document.createElement('dialog');
      dialog.setAttribute('aria-label', name);
      dialog.style.cssText = `box-sizing: border-box; width: min(440px, calc(100vw - 24px)); height: min(520px, calc(100vh - 24px));
        padding: 16px; border: 0; border-radius: 12px; overflow: hidden; box-shadow: 0 8px 32px rgb(0 0 0 / 0.4)`;
      const close = document.createElement('button');
      close.type = 'button';
      close.textContent = '✕';
      close.setAttribute('aria-label', 'Close');
      close.style.cssText = 'display: block; width: 40px; height: 40px; margin: 0 0 0 auto; border: 0; background: none; font-size: 18px';
      close.onclick = () => dialog.close();
      const frame = document.createElement('iframe');
      frame.title = name;
      frame.src = address;
      frame.style.cssText = 'display: block; width: 100%; height: calc(100% - 40px); border: 0';
      const hear = ({ source, data }: MessageEvent) => {
        // Only the frame of this dialog may close it with an answer; other messages to the window,
        // such as the focus of a card element, are passed over.
        if (source && source === frame.contentWindow) dialog.close(data.identity);
      };
      window.addEventListener('message', hear);
      dialog.onkeydown = (event) => event.stopPropagation();
      dialog.onclose = () => {
        // All ways of closing end here, so the listener does not outlive its dialog.
        window.removeEventListener('message', hear);
        dialog.remove();
        resolve(dialog.returnValue || undefined);
      };
      dialog.append(close, frame);
      document.body.append(dialog);
      dialog.showModal();
    });

  /** Its last digit depends on the others. */
  const isRouting = (digits: string): boolean =>
    /^\d{9}$/.test(digits) && [...digits].reduce((total, digit, index) => total + Number(digit) * [3, 7, 1][index % 3]!, 0) % 10 === 0;

  class Stripe implements StripeClient {
    constructor(private readonly key: string) {}

    readonly elements = () => ({ create: (_type: 'card', options: StripeCardOptions) => new CardElement(options) });

    async createPaymentMethod({ card, billing_details: { name } }: StripeCardData) {
      // An element already holds what was typed in its own frame. Anything else is taken for plain
      // field values, which need a frame for the moment.
      return card instanceof CardElement ? card.make({ key: this.key, name }) : makeOfPlain(card as CreditCardElements, this.key, name);
    }

    async confirmCardSetup(clientSecret: string): Promise<StripeResult<{ setupIntent: StripeIntent }>> {
      const answer = await this.confirm(clientSecret);
      return answer.error ? answer : { setupIntent: answer.intent };
    }

    async confirmCardPayment(clientSecret: string): Promise<StripeResult<{ paymentIntent: StripeIntent }>> {
      const answer = await this.confirm(clientSecret);
      return answer.error ? answer : { paymentIntent: answer.intent };
    }

    /**
     * Asks for the status first, and shows the question only if the bank wants one. Closing it
     * sends nothing, so the intent still requires action and can be confirmed again.
     */
    private async confirm(client_secret: string): Promise<StripeResult<{ intent: StripeIntent }>> {
      const sent = { key: this.key, client_secret };
      const answer = await send(sent);
      if (answer.error || answer.intent.status !== 'requires_action') return answer;
      const index = await ask('In place of your bank: is it you who uses this card?', ['Approve', 'Refuse']);
      if (index === undefined) return { error: { message: 'The question of your bank was closed without an answer.' } };
      // The first button is `Approve`, so index 0 means yes; the order of the answers above
      // matters.
      return send({ ...sent, is_approved: index === 0 });
    }

    async confirmUsBankAccountSetup(clientSecret: string, { payment_method: { us_bank_account } }: StripeBankData) {
      // Spaces and dashes are dropped before the checks, so `12-34 56` counts as six digits.
      const [routing_number, account] = [us_bank_account.routing_number, us_bank_account.account_number].map((typed) =>
        typed.replace(/\D/g, ''),
      );
      // The digits are weighted 3, 7, 1 in turn and the total has to be a multiple of ten:
      // 123456780 gives 150 and passes, 123456781 gives 151 and does not.
      if (!isRouting(routing_number!)) return { error: { message: 'The routing number is not valid.' } };
      // Four digits are the least that `slice(-4)` below needs to give a full ending, and no more
      // than those are sent.
      if (account!.length < 4) return { error: { message: 'The account number is not valid.' } };
      return this.setUp(clientSecret, { last4: account!.slice(-4), routing_number, is_instant: false });
    }

    async collectBankAccountForSetup({ clientSecret }: StripeCollectOptions) {
      // A lost connection becomes `undefined` and is then treated like an answer that is not ok.
      const answer = await fetch(`${origin}/dev/payments/banks?client_secret=${clientSecret}`).catch(() => undefined);
      if (!answer?.ok) return { error: { message: 'The payment provider does not answer.' } };
      const banks: { bank: string; last4: string; routing_number: string }[] = await answer.json();
      const names = banks.map(({ bank, last4 }) => `${bank} •••• ${last4}`);
      const index = await ask('Sign in to your bank. Here you choose one instead:', names);
      if (index === undefined) return { error: { message: 'No bank account was chosen.' } };
      // The names were made from `banks` in the same order, so the index of the answer fits both.
      const { last4, routing_number } = banks[index]!;
      return this.setUp(clientSecret, { last4, routing_number, is_instant: true });
    }

    verifyMicrodepositsForSetup(clientSecret: string, { amounts, descriptor_code }: StripeDeposits) {
      return this.setUp(clientSecret, { amounts, descriptor_code }, 'deposits');
    }

    async verifyIdentity(clientSecret: string) {
      const answer = await openWindow('Identity check', `${origin}/dev/payments/identity/${encodeURIComponent(clientSecret)}`);
      if (!answer) return { error: { code: 'session_cancelled' } };
      // These three count as a finished check, so a mismatch is no error to the page. Any other
      // answer is handed on as the code of an error.
      return ['pass', 'mismatch', 'slow'].includes(answer) ? {} : { error: { code: answer } };
    }

    /**
     * `sent` adds what the path expects: a bank account for `banks`, amounts or a code for
     * `deposits`. The host's `intent` is renamed to the `setupIntent` that callers of these
     * methods read.
     */
    private async setUp(client_secret: string, sent: object, path = 'banks'): Promise<StripeResult<{ setupIntent: StripeIntent }>> {
      const answer = await send({ key: this.key, client_secret, ...sent }, path);
      return answer.error ? answer : { setupIntent: answer.intent };
    }
  }

  Object.assign(window, { Stripe });
}
