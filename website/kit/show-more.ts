/**
 * Folds texts whose container is taller than 200 pixels, and lets a button unfold them and change
 * its label. Where the text is short, the button is hidden.
 */
const TALL = 200;

/** Long texts begin folded. */
export class ShowMore {
  static init(): void {
    for (const container of document.querySelectorAll<HTMLElement>('.show-more-container')) {
      const text = container.querySelector('.full-text');
      const button = container.querySelector<HTMLElement>('.show-more-button');
      if (!text || !button) continue;
      // The container has to be displayed by now: one that isn't has a height of 0 and counts as
      // short.
      if (container.offsetHeight > TALL) text.classList.add('collapsed');
      else button.hidden = true;
      button.addEventListener('click', () => {
        const isCollapsed = text.classList.toggle('collapsed');
        button.textContent = (isCollapsed ? button.dataset['originalText'] : button.dataset['swapText']) ?? '';
      });
    }
  }
}
