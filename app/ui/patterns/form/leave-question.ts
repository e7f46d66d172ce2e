import { DestroyRef, inject } from '@angular/core';
import { type Transition, UIRouter } from '@uirouter/core';
import { ModalService } from '../../modal/modal.service';

/** One for all forms of a page. */
const answers = new WeakMap<Transition, Promise<boolean>>();

/** For the constructor of a page that would lose changes: nobody leaves it without being asked. `form[formPage]` has it already. */
export function askBeforeLeaving(isChanged: () => boolean, ask?: () => Promise<boolean>): void {
  const modalService = inject(ModalService);
  const release = inject(UIRouter).transitionService.onBefore({}, (transition) => {
    if (transition.dynamic() || !isChanged()) return true;
    const answer = answers.get(transition) ?? ask?.() ?? modalService.confirmLeave();
    answers.set(transition, answer);
    return answer;
  });
  // The browser asks in its own words.
  const hold = (event: BeforeUnloadEvent) => isChanged() && event.preventDefault();
  window.addEventListener('beforeunload', hold);
  inject(DestroyRef).onDestroy(() => {
    release();
    window.removeEventListener('beforeunload', hold);
  });
}
