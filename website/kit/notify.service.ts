/**
 * Shows notices in one list at the end of the body, where they leave by themselves or by their
 * close button. The public methods differ only in the type, which gives the class, the icon and
 * the title. The list is made when a notice needs it, and goes with the last one.
 */
type NotifyType = 'success' | 'error' | 'warning' | 'info';

const icons: Record<NotifyType, string> = { success: '✓', error: '!', warning: '!', info: 'i' };
/**
 * Milliseconds. SHOWN is the least time: at 100 for each character, a message of 40 would get 4000
 * and is raised to 6000, while one of 80 stays for 8000.
 */
const [APPEAR, SHOWN, ANIMATION] = [66, 6000, 300];

function element(tag: string, className: string, test: string, text = ''): HTMLElement {
  // Set as textContent, so markup within a message is shown as plain characters.
  const made = Object.assign(document.createElement(tag), { className, textContent: text });
  made.dataset['test'] = test;
  return made;
}

function container(): HTMLElement {
  const known = document.querySelector<HTMLElement>('.notify-container');
  if (known) return known;
  const list = element('ul', 'notify-container', 'notify-container');
  list.role = 'status';
  document.body.append(list);
  return list;
}

/** Short notices at the edge of the page. */
export class NotifyService {
  static success = (message: string) => NotifyService.show('success', message);
  static error = (message: string) => NotifyService.show('error', message);
  static warning = (message: string) => NotifyService.show('warning', message);
  static info = (message: string) => NotifyService.show('info', message);

  private static show(type: NotifyType, message: string): void {
    const notice = element('li', `notify ${type}`, 'notify');
    const header = element('div', 'notify-header', 'notify-header');
    const close = Object.assign(element('button', 'notify-close-btn', 'notify-close-btn', '×'), { type: 'button', title: 'Close notify' });
    close.ariaLabel = 'Close notify';
    header.append(
      element('i', `notify-icon ${type}`, 'notify-icon', icons[type]),
      element('b', 'notify-title', 'notify-title', type),
      close,
    );
    notice.append(header, element('div', 'notify-body', 'message', message));
    const list = container();
    list.append(notice);

    // Takes the class away first and the element after ANIMATION, which leaves time for a
    // transition. The list goes only if no other notice is left in it.
    const leave = () => {
      notice.classList.remove('is-active');
      setTimeout(() => {
        notice.remove();
        if (!list.children.length) list.remove();
      }, ANIMATION);
    };
    // Added a moment after the insertion, as an element that appears in its final state has
    // nothing to animate from.
    setTimeout(() => notice.classList.add('is-active'), APPEAR);
    // Time enough to read a long one.
    const timer = setTimeout(leave, Math.max(SHOWN, message.length * 100));
    close.addEventListener('click', () => {
      // Without this, leave would run a second time when the time is up.
      clearTimeout(timer);
      leave();
    });
  }
}
