/**
 * Opens and closes the menu for phones. Clicks and the Escape key all go through one function,
 * which toggles without an argument and otherwise sets the given state. What the menu's own class
 * ends up as is then copied to the burger, its `aria-expanded` and the scroll lock of the body, so
 * they stay in step.
 */
export class MobileMenu {
  static init(): void {
    const burger = document.getElementById('mobile-menu-burger');
    const menu = document.getElementById('mobile-menu');
    const show = (isOpen?: boolean) => {
      const isShown = !!menu?.classList.toggle('open', isOpen);
      burger?.classList.toggle('active', isShown);
      burger?.setAttribute('aria-expanded', String(isShown));
      document.body.classList.toggle('stop-scrolling', isShown);
    };
    burger?.addEventListener('click', () => show());
    document.addEventListener('keydown', ({ key }) => {
      // While the menu is closed, Escape must not pull the focus to the burger.
      if (key !== 'Escape' || !menu?.classList.contains('open')) return;
      show(false);
      burger?.focus();
    });
    for (const entry of document.querySelectorAll('.nav-list.mobile > li')) entry.addEventListener('click', () => show(false));
  }
}
