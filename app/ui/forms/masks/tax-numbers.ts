import type { InputTarget } from './input-target';

const nineDigits = (text: string) => text.replace(/\D/g, '').slice(0, 9);

/** Digits, with dashes once all nine are there. */
export const formatSsn = (text: string): string => nineDigits(text).replace(/^(\d{3})(\d{2})(\d{4})$/, '$1-$2-$3');
export const formatEin = (text: string): string => nineDigits(text).replace(/^(\d{2})(\d{7})$/, '$1-$2');

/** Formats what was typed; the caret stays behind the digit that it followed. */
export const formatTyped = (target: InputTarget, format: (text: string) => string): void => {
  const { value, selectionStart } = target.element;
  const formatted = format(value);
  if (formatted !== value) {
    const digits = value.slice(0, selectionStart ?? value.length).replace(/\D/g, '').length;
    target.write(formatted);
    target.placeCaret(formatted.match(new RegExp(`^(\\D*\\d){${digits}}`))?.[0].length ?? formatted.length);
  }
};
