import type { DialogRef } from '@angular/cdk/dialog';
import { hasModifierKey } from '@angular/cdk/keycodes';
import type { NgZone } from '@angular/core';
import { EMPTY, type Observable, filter, fromEvent, map, merge, switchMap, take } from 'rxjs';
import type { ModalContainerComponent } from './modal-container.component';
import type { ModalOptions } from './modal.options';

/** An open modal: its content reads its data here and closes it with a result. */
export class ModalRef<Data = unknown, Result = unknown> {
  readonly id = this.dialog.id;
  readonly data = this.options.data as Data;
  readonly disableClose = !!this.options.disableClose;
  readonly afterClosed$: Observable<Result | null | undefined> = this.dialog.closed.pipe(map(() => this.result));
  /** True when the user closed the modal, false when code did. */
  readonly afterIntentionalClosed$ = this.dialog.closed.pipe(map(() => this.isIntentionalClosure));

  isClosing = false;
  isIntentionalClosure = false;
  result?: Result | null;

  constructor(
    private readonly dialog: DialogRef,
    private readonly options: ModalOptions,
    readonly container: ModalContainerComponent,
    private readonly confirmLeave: () => Promise<boolean>,
    zone: NgZone,
  ) {
    container.mayDismiss = () => (this.disableClose ? Promise.resolve(false) : this.mayDismiss());
    container.swipeStart.subscribe(() => this.close(null, true));
    if (this.disableClose) return;

    const escape$ = dialog.keydownEvents.pipe(
      // A field that used the key itself, to close its own popup, has prevented the default.
      filter((event) => event.key === 'Escape' && !hasModifierKey(event) && !event.defaultPrevented),
    );
    merge(escape$, dialog.backdropClick).subscribe((event) => {
      event.preventDefault();
      void this.dismiss(null);
    });
    zone.runOutsideAngular(() => this.clickOutside().subscribe(() => zone.run(() => void this.dismiss(this.result))));
  }

  /** Whether a form in it is unsaved. A slip of the hand asks then before it closes the modal: the Escape key, a click outside or a swipe. */
  holdsChanges: () => boolean = () => false;

  /** Something is under way in it that nobody may lose sight of, such as a payment: no key and no button closes it. */
  isHeld: () => boolean = () => false;

  private mayDismiss(): true | Promise<boolean> {
    if (this.isHeld()) return Promise.resolve(false);
    return !this.holdsChanges() || this.confirmLeave();
  }

  private async dismiss(result?: Result | null): Promise<void> {
    const answer = this.mayDismiss();
    if (answer === true || (await answer)) this.close(result, true);
  }

  close(result?: Result | null, isIntentional = false): void {
    if (isIntentional && this.isHeld()) return;
    this.isIntentionalClosure = isIntentional;
    if (this.isClosing) return;

    this.isClosing = true;
    this.result = result;
    this.dialog.overlayRef.detachBackdrop();
    void this.container.onClose().then(() => this.finish());
  }

  /** Takes the modal out of the page without waiting for its exit. */
  finish(): void {
    this.dialog.close();
  }

  /** The pane around the content covers the page. A press that starts or ends on the content is no click outside. */
  private clickOutside(): Observable<unknown> {
    const { hostElement, overlayElement } = this.dialog.overlayRef;
    const isOutside = (event: Event) => event.target === overlayElement;
    return fromEvent(hostElement, 'mousedown').pipe(
      switchMap((event) => (isOutside(event) ? fromEvent(hostElement, 'mouseup').pipe(take(1), filter(isOutside)) : EMPTY)),
    );
  }
}
