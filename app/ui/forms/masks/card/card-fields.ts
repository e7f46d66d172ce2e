/*
 * Formats card number, expiry and security code while they are typed, by attaching listeners to an
 * InputTarget. Key presses are filtered first, then input and change events rebuild the whole
 * text, which also covers pasting. CardFormatHelper works out the text and the caret, and rewrite
 * puts both into the field.
 */
import type { InputTarget } from '../input-target';
import { CardFormatHelper } from './card-format.helper';
import { cards } from './cards';

export const UNKNOWN_SCHEME = 'unknown';

/** The three fields of a card, for the screens of both generations. */

export function formatAsCardNumber(target: InputTarget, schemeFound?: (scheme: string) => void): void {
  const format = () => {
    const formatted = CardFormatHelper.formatCardNumber(textOf(target));
    // Text without a single digit gives an empty result and is left as it stands.
    if (formatted) {
      rewrite(target, formatted);
    }
    // Read after the rewrite, so the scheme belongs to the text that the field now shows. An empty
    // field counts as unknown.
    const scheme = CardFormatHelper.cardType(target.element.value) || UNKNOWN_SCHEME;
    markScheme(target.element, scheme);
    schemeFound?.(scheme);
  };
  target.listen({
    keypress: keepToDigits,
    keydown: (event) => {
      if (event.key === 'Backspace' && removeDigitBeforeGap(target)) {
        // The digit is already gone, so the browser must not delete another character. With its
        // default prevented no input event follows, hence the direct call to format.
        event.preventDefault();
        format();
      }
    },
    input: format,
    change: format,
  });
}

export function formatAsCardExpiry(target: InputTarget): void {
  const format = () => {
    const formatted = CardFormatHelper.formatExpiry(textOf(target));
    if (formatted) {
      rewrite(target, formatted);
    }
  };
  target.listen({
    keypress: (event) => {
      keepToDigits(event);
      // Runs before the key reaches the field, so the key is added by hand: 4 in an empty field
      // becomes "04 / ".
      const typed =
        CardFormatHelper.restrictExpiry(event.key.charCodeAt(0), target.element) && completeMonth(target.element.value + event.key);
      if (typed) {
        event.preventDefault();
        rewrite(target, typed);
      }
    },
    input: format,
    change: format,
  });
}

export function formatAsCardCode(target: InputTarget): void {
  const format = () => rewrite(target, textOf(target).replace(/\D/g, '').slice(0, 4));
  target.listen({ keypress: keepToDigits, input: format, change: format });
}

/** A month that no further digit can change: 4 is April, and 1 before a 3 was January. */
function completeMonth(typed: string): string | undefined {
  if (/^[2-9]$/.test(typed)) {
    return `0${typed} / `;
  }
  // "13" is no month, so it is read as January and the first digit of a year: "01 / 3".
  if (/^[1-9][3-9]$/.test(typed)) {
    return `0${typed.charAt(0)} / ${typed.charAt(1)}`;
  }
  return /^\d\d$/.test(typed) ? `${typed} / ` : undefined;
}

/** The gap before the caret is nothing that the user typed, so the key takes the digit in front of it. */
function removeDigitBeforeGap(target: InputTarget): boolean {
  const { element } = target;
  const { value, selectionStart: caret } = element;
  if (!caret || caret === value.length || CardFormatHelper.hasTextSelected(element) || value.charAt(caret - 1) !== ' ') {
    return false;
  }
  // With the caret behind the gap in "4123 4567", caret is 5 and rest is 3. The field becomes
  // "4124567" with the caret at 3, and the format that follows makes it "4124 567".
  const rest = Math.max(caret - 2, 0);
  target.write(value.slice(0, rest) + value.slice(caret));
  target.placeCaret(rest);
  return true;
}

function markScheme(element: HTMLInputElement, scheme: string): void {
  // Old scheme classes go first, so a changed number never carries two of them.
  element.classList.remove(UNKNOWN_SCHEME, ...cards.map(({ type }) => type));
  element.classList.add(scheme);
  element.classList.toggle('identified', scheme !== UNKNOWN_SCHEME);
}

function keepToDigits(event: KeyboardEvent): void {
  if (!CardFormatHelper.restrictNumeric(event)) {
    event.preventDefault();
  }
}

function rewrite(target: InputTarget, value: string): void {
  const { element } = target;
  // An unchanged text is not written again, which leaves the caret alone.
  if (value !== element.value) {
    target.placeCaret(CardFormatHelper.safeVal(value, element, (text) => target.write(text)));
  }
}

/**
 * Full-width digits become ordinary ones first, since the later digit patterns would drop them.
 */
const textOf = ({ element }: InputTarget): string => CardFormatHelper.replaceFullWidthChars(element.value);
