/*
 * Closes the ticket wizard with a short message and a link back to the board. The wizard passes in
 * whether a time was chosen, and the text says accordingly that the user gets the ticket later or
 * has been sent it already.
 */
import { ChangeDetectionStrategy, Component } from '@angular/core';
import { RouterLinkDirective } from '@app/core/links/router-link.directive';
import { ModalBase } from '@app/ui/modal/modal-base';
import { ModalModule } from '@app/ui/modal/modal.module';
import { WellDoneModule } from '@app/ui/modal/well-done/well-done.module';
import { TicketDeskRoute } from '../api/ticket-desk-route';

@Component({
  selector: 'ticket-well-done-modal',
  changeDetection: ChangeDetectionStrategy.OnPush,
  imports: [ModalModule, RouterLinkDirective, WellDoneModule],
  template: `
    <well-done-modal>
      <well-done-description data-test="description">
        @if (isScheduled) {
          <ng-container i18n>The ticket has been created. The user gets it at the chosen time.</ng-container>
        } @else {
          <ng-container i18n>The ticket has been created and sent to user!</ng-container>
        }
      </well-done-description>
      <well-done-footer>
        <well-done-actions
          ><a data-test="back-to-list" i18n modalClose wellDoneLink [routerLink]="board">Back to list</a></well-done-actions
        >
      </well-done-footer>
    </well-done-modal>
  `,
})
export class TicketWellDoneModalComponent extends ModalBase<{ isScheduled: boolean }> {
  /**
   * Read once, as the dialog's data does not change while it is open. The constructor of ModalBase
   * runs before this initializer, so modalRef can be used here.
   */
  protected readonly isScheduled = this.modalRef.data.isScheduled;
  protected readonly board = TicketDeskRoute.Board;
}
