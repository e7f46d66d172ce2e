/**
 * Opens and closes dialogs and keeps the keyboard within the open one. init binds the triggers,
 * which name a dialog's id in `data-modal`, the close buttons and one key listener for the whole
 * document. Which dialog is open is read from its `open` class, while `opener` remembers where the
 * focus goes back to.
 */
const FOCUSABLE = 'a[href], button:not([disabled]), input:not([type=hidden]), select, textarea';

/** Dialogs that the page was served with. The keyboard stays in the open one. */
export class WebsiteModal {
  private static opener?: HTMLElement;

  static init(): void {
    for (const trigger of document.querySelectorAll<HTMLElement>('[data-modal]')) {
      trigger.addEventListener('click', (event) => {
        event.preventDefault();
        WebsiteModal.open(trigger.dataset['modal']!);
      });
    }
    WebsiteModal.initClose();
    document.addEventListener('keydown', (event) => WebsiteModal.press(event));
  }

  static initClose(): void {
    for (const button of document.querySelectorAll('.modal-close')) {
      button.addEventListener('click', (event) => {
        event.preventDefault();
        WebsiteModal.close();
      });
    }
  }

  static open(id: string): void {
    const modal = document.getElementById(id);
    if (!modal?.classList.contains('l-modal')) return;
    // Read before the focus moves into the dialog, or close would return it to an element that is
    // hidden by then.
    WebsiteModal.opener = document.activeElement as HTMLElement;
    modal.classList.add('open');
    document.querySelector('.go-up')?.classList.remove('show');
    document.body.classList.add('stop-scrolling');
    // Needs the `open` class set above, since stops leaves out what isn't displayed. The close
    // button is skipped, so the focus starts at the content.
    WebsiteModal.stops(modal)
      .find((stop) => !stop.classList.contains('modal-close'))
      ?.focus();
  }

  static close(): void {
    document.querySelector('.go-up')?.classList.add('show');
    document.querySelector('.l-modal.open')?.classList.remove('open');
    document.body.classList.remove('stop-scrolling');
    WebsiteModal.opener?.focus();
  }

  private static stops(modal: Element): HTMLElement[] {
    // offsetParent is null for an element that isn't displayed or lies within one that isn't.
    return [...modal.querySelectorAll<HTMLElement>(FOCUSABLE)].filter((stop) => stop.offsetParent);
  }

  private static press(event: KeyboardEvent): void {
    const modal = document.querySelector('.l-modal.open');
    if (!modal) return;
    if (event.key === 'Escape') WebsiteModal.close();
    if (event.key !== 'Tab') return;
    const stops = WebsiteModal.stops(modal);
    // Named in the direction of travel: with Shift held, `last` is the topmost stop and `first`
    // the bottom one.
    const [first, last] = event.shiftKey ? [stops.at(-1), stops[0]] : [stops[0], stops.at(-1)];
    // Between the two ends the browser moves the focus by itself, so only the jump from one end to
    // the other is made here.
    if (document.activeElement !== last) return;
    event.preventDefault();
    first?.focus();
  }
}
