import { DestroyRef, inject } from '@angular/core';
import { UIRouter } from '@uirouter/core';
import { ModalService } from '../../modal/modal.service';

/** For the constructor of a page that would lose changes: nobody leaves it without being asked. `form[formPage]` has it already. */
export function askBeforeLeaving(isChanged: () => boolean, ask?: () => Promise<boolean>): void {
  const modalService = inject(ModalService);
  const release = inject(UIRouter).transitionService.onBefore({}, (transition) =>
    transition.dynamic() || !isChanged() ? true : (ask?.() ?? modalService.confirmLeave()),
  );
  // The browser asks in its own words.
  const hold = (event: BeforeUnloadEvent) => isChanged() && event.preventDefault();
  window.addEventListener('beforeunload', hold);
  inject(DestroyRef).onDestroy(() => {
    release();
    window.removeEventListener('beforeunload', hold);
  });
}
