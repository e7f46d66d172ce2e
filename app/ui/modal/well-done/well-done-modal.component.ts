/*
 * Wraps a success message in an info modal: title and footer go to the modal's own slots, all
 * other content into the message. A started page transition closes it.
 */
import { ChangeDetectionStrategy, Component, contentChild, inject, input } from '@angular/core';
import { takeUntilDestroyed } from '@angular/core/rxjs-interop';
import { TransitionHookUtil } from '@app/core/router/transition-hook.util';
import { TransitionService } from '@uirouter/core';
import type { ModalSize } from '../frame/modal.component';
import { ModalBase } from '../modal-base';
import { ModalModule } from '../modal.module';
import { WellDoneImageDirective, WellDoneTitleDirective } from './well-done-slots';
import { WellDoneComponent } from './well-done.component';

/** The frame of every modal that tells a success. It goes when the user moves on to another page. */
@Component({
  selector: 'well-done-modal, [wellDoneModal]',
  changeDetection: ChangeDetectionStrategy.OnPush,
  imports: [ModalModule, WellDoneComponent],
  template: `
    <modal type="info" data-test="well-done-modal" [size]="size()" [config]="config()">
      <ng-content ngProjectAs="modal-title" select="modal-title" />
      <modal-body class="well-done-host">
        <well-done [image]="image()" [title]="title()"><ng-content /></well-done>
      </modal-body>
      <ng-content ngProjectAs="modal-footer" select="well-done-modal-footer, [wellDoneModalFooter]" />
    </modal>
  `,
})
export class WellDoneModalComponent extends ModalBase {
  readonly size = input<ModalSize>('sm');
  readonly config = input<{ btnCloseShow?: boolean }>({});

  /**
   * Looked up here and handed on as inputs, because the inner component can't query content that
   * is only passed through this frame. Each is undefined when the content has none.
   */
  protected readonly image = contentChild(WellDoneImageDirective);
  protected readonly title = contentChild(WellDoneTitleDirective);

  /**
   * The subscription is set up here because takeUntilDestroyed() without an argument needs an
   * injection context. close() gets no flag, so the closing counts as done by code and isHeld()
   * can't stop it.
   */
  constructor() {
    super();
    TransitionHookUtil.getHookObservable(inject(TransitionService).onStart)
      .pipe(takeUntilDestroyed())
      .subscribe(() => this.modalRef.close());
  }
}
