/*
 * Runs the card fields inside the provider's frame. Typing is shaped into groups as it happens,
 * and the page outside talks to the frame through messages: one may carry styles, a wish for a
 * payment method, or both. For a payment method the fields are checked in turn, and the first that
 * fails is marked, focused and named in the answer. The page gets the method or an error, not the
 * number.
 */
import type { CreditCardElements, StripeCardOptions } from '@app/features/payments/api/stripe-client';
import { TEST_CARDS, lastFourOf } from './test-cards';

/** What the provider's script on the page tells its frame. */
export interface FrameMessage {
  style?: StripeCardOptions['style'];
  /** Whose card it is. It is answered with a payment method. */
  make?: { key: string; name: string; /** From plain fields of the page. */ card?: CreditCardElements };
}

/** The provider's side of the card fields: the number stays in here. */
export function startCardFrame(): void {
  const [number, expiry, code] = ['number', 'expiry', 'code'].map((name) =>
    document.querySelector<HTMLInputElement>(`[name=${name}]`)!,
  ) as [HTMLInputElement, HTMLInputElement, HTMLInputElement];
  // The order matters: shape moves the focus to the next field in this list.
  const fields = [number, expiry, code];
  const digitsOf = ({ value }: HTMLInputElement) => value.replace(/\D/g, '');

  /** Rewrites what is typed at its end; who corrects something in the middle keeps the place. */
  const shape = (field: HTMLInputElement, most: number, write: (digits: string) => string) => {
    field.addEventListener('input', (event) => {
      field.removeAttribute('aria-invalid');
      const digits = digitsOf(field).slice(0, most);
      const isAtEnd = field.selectionStart === field.value.length;
      // Deleting is left alone, or the separator could not be removed: backspace turns "12 / "
      // into "12 /", whose digits would be written as "12 / " again.
      if (isAtEnd && (event as InputEvent).inputType !== 'deleteContentBackward') field.value = write(digits);
      // A full field passes the focus on. After the code there is no next field, so nothing
      // happens.
      if (isAtEnd && digits.length === most) fields[fields.indexOf(field) + 1]?.focus();
    });
    // On leaving the field the whole value is shaped, which catches up on deletions and on changes
    // in the middle.
    field.addEventListener('change', () => (field.value = write(digitsOf(field).slice(0, most))));
  };
  shape(number, 16, (digits) => digits.match(/\d{1,4}/g)?.join(' ') ?? '');
  shape(expiry, 4, (digits) => {
    // No month starts with 2 to 9, so a 5 becomes "05 / ". A 1 stays as it is, since 10 to 12 may
    // follow.
    const whole = /^[2-9]/.test(digits) ? `0${digits}`.slice(0, 4) : digits;
    return whole.length < 2 ? whole : `${whole.slice(0, 2)} / ${whole.slice(2)}`;
  });
  shape(code, 4, (digits) => digits);

  // Values set by script fire no input event, so the expiry is written in its final form here:
  // month 3 of 2027 becomes "03 / 27".
  const fill = (card: CreditCardElements) => {
    number.value = card.number;
    expiry.value = `${String(card.exp_month).padStart(2, '0')} / ${String(card.exp_year).slice(-2)}`;
    code.value = card.cvc;
  };

  const refuse = (field: HTMLInputElement, message: string) => {
    field.setAttribute('aria-invalid', 'true');
    field.focus();
    return { error: { message } };
  };

  const make = async ({ key, name, card }: NonNullable<FrameMessage['make']>): Promise<unknown> => {
    if (card) fill(card);
    if (digitsOf(number).length < 12) return refuse(number, 'The card number is incomplete.');
    const known = TEST_CARDS.find((each) => each.number.replace(/ /g, '') === digitsOf(number));
    if (!known) return refuse(number, `Only test cards are taken here, such as ${TEST_CARDS[0]!.number}.`);
    // "03 / 27" gives 3 and 27, sent on as 2027. An empty field gives month 0, and "12" alone
    // leaves the year at 0; both are refused.
    const [month = 0, year = 0] = expiry.value.split('/').map(Number);
    if (month < 1 || month > 12 || !year) return refuse(expiry, 'The expiration date is incomplete.');
    if (digitsOf(code).length < 3) return refuse(code, 'The security code is incomplete.');
    const body = JSON.stringify({ key, name, last4: lastFourOf(known), exp_month: month, exp_year: 2000 + year });
    const answer = await fetch('/dev/payments/methods', { method: 'POST', headers: { 'content-type': 'application/json' }, body });
    const made = await answer.json();
    // A refusal by the server is shown at the expiry field, whatever its reason.
    return answer.ok ? { paymentMethod: made } : refuse(expiry, made.message);
  };

  // The page can't see focus inside a frame, so it is told.
  for (const event of ['focus', 'blur']) window.addEventListener(event, () => parent.postMessage(event, '*'));

  window.onmessage = async ({ source, data, ports: [port] }: MessageEvent<FrameMessage>) => {
    // Messages from any window but the embedding page are ignored.
    if (source !== parent) return;
    const { style } = data;
    if (style) {
      const { color, fontFamily, fontSize, placeholderColor } = style.base;
      const values = { color, fontFamily, fontSize, '--placeholder': placeholderColor, '--invalid': style.invalid.color };
      // Names become CSS names: fontFamily turns into font-family. The two custom properties have
      // no capitals and stay the same.
      for (const [name, value] of Object.entries(values)) {
        document.body.style.setProperty(
          name.replace(/[A-Z]/g, (letter) => `-${letter.toLowerCase()}`),
          value,
        );
      }
    }
    // The answer goes through the port that came with the message. A failed request is turned into
    // an error too, so the page is not left waiting.
    if (data.make) port?.postMessage(await make(data.make).catch(() => ({ error: { message: 'The payment provider does not answer.' } })));
  };
}
