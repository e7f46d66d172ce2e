import { DestroyRef, inject } from '@angular/core';
import { type Transition, UIRouter } from '@uirouter/core';
import { ModalService } from '../../modal/modal.service';

/** One for all forms of a page, wherever a way out leads on to. */
const answers = new WeakMap<Transition, Promise<boolean>>();

/**
 * For the constructor of a page that would lose changes: nobody leaves it without being asked, by a link, by closing the tab or by a reload.
 * `form[formPage]` and `ks-wizard-layout` have it already. `ask` may put a question of its own in the place of the usual one.
 */
export function askBeforeLeaving(isChanged: () => boolean, ask?: (isChanged: boolean) => Promise<boolean> | undefined): void {
  const modalService = inject(ModalService);
  const holdsChanges = () => isChanged() || (tellTyped() && isChanged());
  const release = inject(UIRouter).transitionService.onBefore({}, (transition) => {
    if (transition.dynamic() || transition.ignored()) return true;
    const isHeld = holdsChanges();
    const way = transition.originalTransition();
    const answer = answers.get(way) ?? ask?.(isHeld) ?? (isHeld && modalService.confirmLeave());
    if (answer) answers.set(way, answer);
    return answer || true;
  });
  // The browser asks in its own words.
  const hold = (event: BeforeUnloadEvent) => holdsChanges() && event.preventDefault();
  window.addEventListener('beforeunload', hold);
  inject(DestroyRef).onDestroy(() => {
    release();
    window.removeEventListener('beforeunload', hold);
  });
}

/** Some fields keep to themselves what is typed until they are left. False when the user is in none. */
function tellTyped(): boolean {
  const field = document.activeElement;
  if (!(field instanceof HTMLElement) || !field.matches('input, textarea, [contenteditable=true]')) return false;
  field.blur();
  field.focus({ preventScroll: true });
  return true;
}
