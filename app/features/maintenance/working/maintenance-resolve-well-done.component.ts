/*
 * Tells the user what has become of the report, and offers where to go next. It takes the same
 * data as the dialog for the report, so `isForReview` selects the message here as it selects the
 * title there. A link to a new invoice appears only for a request with a client, while the way
 * back to the list is always there. Both links also close the dialog.
 */
import { ChangeDetectionStrategy, Component } from '@angular/core';
import { RouterLinkDirective } from '@app/core/links/router-link.directive';
import { ModalBase } from '@app/ui/modal/modal-base';
import { ModalModule } from '@app/ui/modal/modal.module';
import { WellDoneModule } from '@app/ui/modal/well-done/well-done.module';
import { MaintenanceInvoiceRoute, MaintenanceRoute } from '../api/maintenance-route';
import type { ReportData } from './maintenance-resolve-modal.component';

/** The report has been accepted. */
@Component({
  selector: 'maintenance-resolve-well-done',
  changeDetection: ChangeDetectionStrategy.OnPush,
  imports: [ModalModule, RouterLinkDirective, WellDoneModule],
  template: `
    <well-done-modal>
      <well-done-description data-test="description">
        @if (isForReview) {
          <ng-container i18n
            >You have sent the request for further review. Once Landlord reviews it, they will change the status of request to
            Resolved.</ng-container
          >
        } @else {
          <ng-container i18n
            >You have resolved the MR <b>#{{ number }}</b
            >.</ng-container
          >
        }
      </well-done-description>
      @if (invoiceLink; as link) {
        <well-done-actions>
          <a btn data-test="invoice-client-button" i18n modalClose [routerLink]="link">Invoice a client</a>
        </well-done-actions>
      }
      <well-done-footer>
        <a data-test="back-to-list" i18n modalClose wellDoneLink [routerLink]="listLink">Back to list</a>
      </well-done-footer>
    </well-done-modal>
  `,
})
export class MaintenanceResolveWellDoneComponent extends ModalBase<ReportData> {
  /**
   * May be undefined, which the template treats like false: the request then counts as resolved.
   */
  protected readonly isForReview = this.modalRef.data.isForReview;
  /**
   * The number that people see, as in "MR #1201". The link to the invoice is built from `id`
   * instead, so the two must not be swapped.
   */
  protected readonly number = this.modalRef.data.request.original_id;
  /** Service pros know for whom they have done it. */
  protected readonly invoiceLink = this.modalRef.data.request.client
    ? MaintenanceInvoiceRoute.Add(this.modalRef.data.request.id)
    : undefined;
  protected readonly listLink = MaintenanceRoute.List;
}
