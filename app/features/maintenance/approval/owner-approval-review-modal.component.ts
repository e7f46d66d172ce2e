/*
 * Takes an owner's decision through two separate forms, one to approve a quote and one to decline
 * them all. `approve` and `decline` each build a body from their own form and pass it to `review`,
 * which sends it and resolves with the status that the opener needs for its notice.
 */
import { ChangeDetectionStrategy, Component, inject, signal } from '@angular/core';
import { FormControl, FormGroup, Validators } from '@angular/forms';
import { FilesComponent } from '@app/ui/files/list/files.component';
import {
  ControlRadioCardActionsDirective,
  ControlRadioCardDescriptionDirective,
  ControlRadioCardTitleDirective,
} from '@app/ui/forms/choices/control-radio-card-slots';
import { ControlRadioCardComponent } from '@app/ui/forms/choices/control-radio-card.component';
import { PicklineFormsModule } from '@app/ui/forms/pickline-forms.module';
import { ModalBase } from '@app/ui/modal/modal-base';
import { ModalModule } from '@app/ui/modal/modal.module';
import { CurrencyFormatPipe } from '@app/ui/services/currency/currency-format.pipe';
import { MaintenanceApprovalStatus } from '../api/maintenance-terms';
import { type MaintenanceApproval, OwnerMaintenanceApprovalApi } from './api/maintenance-approval.api';

/**
 * A function, since a control belongs to one parent and both forms need their own. Empty text is
 * valid, and so are 500 characters, but not 501.
 */
const comment = () => new FormControl('', { nonNullable: true, validators: Validators.maxLength(500) });

/** Approves one of the quotes, or declines them all. Closes with the new status. */
@Component({
  selector: 'owner-approval-review-modal',
  changeDetection: ChangeDetectionStrategy.OnPush,
  imports: [
    ControlRadioCardActionsDirective,
    ControlRadioCardComponent,
    ControlRadioCardDescriptionDirective,
    ControlRadioCardTitleDirective,
    CurrencyFormatPipe,
    FilesComponent,
    ModalModule,
    PicklineFormsModule,
  ],
  templateUrl: './owner-approval-review-modal.component.html',
})
export class OwnerApprovalReviewModalComponent extends ModalBase<MaintenanceApproval, MaintenanceApprovalStatus> {
  private readonly maintenanceApprovalApi = inject(OwnerMaintenanceApprovalApi);

  protected readonly approval = this.modalRef.data;
  protected readonly isDeclining = signal(false);
  /**
   * Invalid until a quote is chosen, because the id starts as null. It is held as a string and
   * turned into a number on sending.
   */
  protected readonly formGroupApprove = new FormGroup({
    approved_bid_id: new FormControl<string | null>(null, Validators.required),
    comment: comment(),
  });
  protected readonly formGroupDecline = new FormGroup({ comment: comment() });

  protected readonly approve = () => {
    // Renamed to `text` so that it does not hide the `comment` function above.
    const { approved_bid_id, comment: text } = this.formGroupApprove.getRawValue();
    // '12' is sent as 12. Null would turn into 0, so this counts on the required validator having
    // passed.
    return this.review({ status: MaintenanceApprovalStatus.Approved, approved_bid_id: Number(approved_bid_id), comment: text });
  };
  /**
   * Sends no `approved_bid_id`, even if a quote was chosen in the other form before.
   */
  protected readonly decline = () =>
    this.review({ status: MaintenanceApprovalStatus.Declined, comment: this.formGroupDecline.getRawValue().comment });

  private async review(body: Parameters<OwnerMaintenanceApprovalApi['review']>[1]): Promise<MaintenanceApprovalStatus> {
    // Awaited first, so a failed request rejects and no status is returned.
    await this.maintenanceApprovalApi.review(this.approval.id, body);
    // The status that was sent, not one read from the answer.
    return body.status;
  }
}
