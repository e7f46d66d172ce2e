import type {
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
  const { origin } = new URL(source);

  class CardElement implements StripeCardElement {
    private readonly frame = document.createElement('iframe');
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

    mount(container: HTMLElement): void {
      container.append(this.frame);
    }

    on(event: 'focus' | 'blur', handler: () => void): void {
      window.addEventListener('message', ({ source, data }) => {
        if (source && source === this.frame.contentWindow && data === event) handler();
      });
    }

    async make(make: NonNullable<FrameMessage['make']>): Promise<StripeResult<{ paymentMethod: StripePaymentMethod }>> {
      await this.isLoaded;
      const { port1, port2 } = new MessageChannel();
      const answer = new Promise<MessageEvent>((resolve) => (port1.onmessage = resolve));
      this.tell({ make }, port2);
      return (await answer).data;
    }

    private tell(message: FrameMessage, ...ports: MessagePort[]): void {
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
      return await element.make({ key, name, card });
    } finally {
      place.remove();
    }
  };

  const send = async (sent: object): Promise<StripeResult<{ intent: StripeIntent }>> => {
    try {
      const body = JSON.stringify(sent);
      const headers = { 'content-type': 'application/json' };
      const answer = await fetch(`${origin}/dev/payments/confirm`, { method: 'POST', headers, body });
      const { message, ...told } = await answer.json();
      return answer.ok ? told : { error: { message } };
    } catch {
      return { error: { message: 'The payment provider does not answer.' } };
    }
  };

  /** True, false, or nothing from whoever closes the question. */
  const ask = () =>
    new Promise<boolean | undefined>((resolve) => {
      const question = document.createElement('dialog');
      question.setAttribute('aria-label', 'Your bank');
      question.style.cssText = `max-width: 320px; padding: 24px; border: 0; border-radius: 12px; color: #102a43;
        font: 16px/1.5 system-ui, sans-serif; box-shadow: 0 8px 32px rgb(0 0 0 / 0.4)`;
      const text = document.createElement('p');
      text.textContent = 'In place of your bank: is it you who uses this card?';
      text.style.cssText = 'margin: 0 0 20px';
      question.append(text);
      for (const name of ['Approve', 'Refuse']) {
        const button = document.createElement('button');
        button.textContent = name;
        button.type = 'button';
        button.style.cssText = 'margin-right: 8px; padding: 10px 16px; border: 1px solid #829ab1; border-radius: 8px; font-weight: 600';
        button.onclick = () => question.close(name);
        question.append(button);
      }
      // What closes the question shall not close the dialog of the page, too.
      question.onkeydown = (event) => event.stopPropagation();
      question.onclose = () => {
        question.remove();
        resolve(question.returnValue ? question.returnValue === 'Approve' : undefined);
      };
      document.body.append(question);
      question.showModal();
    });

  class Stripe implements StripeClient {
    constructor(private readonly key: string) {}

    readonly elements = () => ({ create: (_type: 'card', options: StripeCardOptions) => new CardElement(options) });

    async createPaymentMethod({ card, billing_details: { name } }: StripeCardData) {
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

    private async confirm(client_secret: string): Promise<StripeResult<{ intent: StripeIntent }>> {
      const sent = { key: this.key, client_secret };
      const answer = await send(sent);
      if (answer.error || answer.intent.status !== 'requires_action') return answer;
      const isApproved = await ask();
      if (isApproved === undefined) return { error: { message: 'The question of your bank was closed without an answer.' } };
      return send({ ...sent, is_approved: isApproved });
    }
  }

  Object.assign(window, { Stripe });
}
