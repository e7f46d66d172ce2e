import { endEarlySignIn } from '@app/core/early-page';

/** The page has drawn this screen by itself: what was typed there, chosen and pressed goes on in the one that works. */
export function takeOver(screen: Element): void {
  const early = window.early?.signIn;
  if (!early) return;
  const focused = early.querySelector<HTMLElement>(':focus');
  const pressed = early.querySelector('[aria-disabled]');
  endEarlySignIn();

  // Only then: a field judges what is in it when one is elsewhere.
  const field = focused && twinOf(focused, screen);
  field?.focus({ preventScroll: true });
  for (const typed of early.querySelectorAll('input')) type(typed.value, twinOf(typed, screen) as HTMLInputElement);
  if (focused instanceof HTMLInputElement) putCaret(field as HTMLInputElement, focused);
  if (pressed) setTimeout(() => twinOf(pressed, screen)?.click());
}

function type(text: string, field: HTMLInputElement): void {
  if (field.value === text) return;
  field.value = text;
  field.dispatchEvent(new Event('input', { bubbles: true }));
}

/** A field for an e-mail address lets nobody do so. */
function putCaret(field: HTMLInputElement, { selectionStart, selectionEnd }: HTMLInputElement): void {
  const { type } = field;
  field.type = 'text';
  field.setSelectionRange(selectionStart, selectionEnd);
  field.type = type;
}

const twinOf = (control: Element, screen: Element): HTMLElement | null =>
  screen.querySelector(
    control instanceof HTMLInputElement ? `input[name=${control.name}]` : `[data-test=${control.getAttribute('data-test')}]`,
  );
