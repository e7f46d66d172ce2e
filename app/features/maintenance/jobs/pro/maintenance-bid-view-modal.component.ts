/*
 * Hosts the job view in a modal and ties its life to the id in the route. It closes either when
 * the view emits closed or when that id disappears.
 */
import { ChangeDetectionStrategy, Component, effect } from '@angular/core';
import { routeParamSignal } from '@app/ui/forms/model/route-param-signal';
import { ModalBase } from '@app/ui/modal/modal-base';
import { ModalModule } from '@app/ui/modal/modal.module';
import type { MaintenanceBid } from '../api/maintenance-bid';
import { MaintenanceBidViewComponent } from './maintenance-bid-view.component';

/** A job on phones. The way back of the browser closes it too. */
@Component({
  selector: 'maintenance-bid-view-modal',
  changeDetection: ChangeDetectionStrategy.OnPush,
  imports: [MaintenanceBidViewComponent, ModalModule],
  template: `
    <modal [config]="{ btnCloseShow: false }">
      <modal-title class="visually-hidden" i18n>Job</modal-title>
      <modal-body><maintenance-bid-view [bidId]="id" (closed)="modalRef.close()" /></modal-body>
    </modal>
  `,
})
export class MaintenanceBidViewModalComponent extends ModalBase<Pick<MaintenanceBid, 'id'>> {
  /**
   * Taken once at opening, so another id in the route doesn't switch the job shown.
   */
  protected readonly id = this.modalRef.data.id;

  constructor() {
    super();
    const shownId = routeParamSignal('id');
    // Checks only whether there is an id, not whether it equals the one shown.
    effect(() => {
      if (!shownId()) this.modalRef.close();
    });
  }
}
