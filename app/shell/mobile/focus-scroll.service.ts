/**
 * Scrolls a focused field to a fixed distance from the top, so that the keyboard does not cover
 * it. The focus handler measures the field, finds the element that scrolls and starts an animation
 * that runs frame by frame until its time is up.
 */
const FIELDS = 'input, select, textarea, [contenteditable=true]';
const COMPOSER = 'message-sender textarea';
/** Below the upper edge, out of the keyboard's way. */
const DISTANCE = 200;
const DURATION = 300;

/**
 * Slow at both ends: 0.25 gives 0.125, 0.5 stays 0.5 and 0.75 gives 0.875.
 */
const easeInOut = (part: number): number => (part < 0.5 ? 2 * part * part : 1 - 2 * (1 - part) ** 2);

/** Brings the field into which somebody types above the keyboard. */
export class FocusScrollService {
  readonly handleDocumentFocus = (): void => {
    const field = document.activeElement;
    // The messenger looks after its composer itself.
    if (!field?.matches(FIELDS) || document.querySelector(COMPOSER)) return;
    const { top } = field.getBoundingClientRect();
    setTimeout(() => {
      const container = findContainer();
      // `top` counts from the visible edge, so the present offset is added: 100 scrolled and a
      // field at 500 give 400.
      if (container) scroll(container, container.scrollTop + top - DISTANCE);
    });
  };
}

function findContainer(): Element | undefined {
  const frame = document.querySelector('.l-mobile-container');
  if (frame) return frame.firstElementChild?.classList.contains('container') ? frame.firstElementChild : frame;
  // Without the app's frame the element with the tallest content is taken; of equals, the first.
  const heights = [...document.querySelectorAll('*')].map((element) => ({ element, height: element.scrollHeight }));
  return heights.reduce((highest, next) => (next.height > highest.height ? next : highest)).element;
}

function scroll(container: Element, target: number): void {
  const [from, start] = [container.scrollTop, performance.now()];
  const step = (now: number): void => {
    // The cap lets a late frame land exactly on the target and end the loop.
    const part = Math.min(1, (now - start) / DURATION);
    container.scrollTop = from + (target - from) * easeInOut(part);
    if (part < 1) requestAnimationFrame(step);
  };
  requestAnimationFrame(step);
}
