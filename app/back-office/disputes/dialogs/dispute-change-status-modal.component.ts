/*
 * Lets a manager set how far a dispute is resolved. The present status fills the form, save sends
 * the form's value as the change, and the dialog closes with true after sending, which tells
 * whoever opened it that the dispute is different now.
 */
import { ChangeDetectionStrategy, Component, inject } from '@angular/core';
import { FormControl, FormGroup } from '@angular/forms';
import { PicklineFormsModule } from '@app/ui/forms/pickline-forms.module';
import { ModalBase } from '@app/ui/modal/modal-base';
import { ModalModule } from '@app/ui/modal/modal.module';
import type { DisputeResolutionStatus } from '../api/dispute';
import { disputeResolutionEStatus, optionsFrom } from '../api/dispute-labels';
import { DisputeApi } from '../api/dispute.api';

@Component({
  selector: 'dispute-change-status-modal',
  changeDetection: ChangeDetectionStrategy.OnPush,
  imports: [ModalModule, PicklineFormsModule],
  template: `
    <form modal size="sm" [formGroup]="form" [send]="save" (sent)="modalRef.close(true)">
      <modal-title i18n>Change resolution status</modal-title>
      <modal-body>
        <pickline-select
          formControlName="resolution_status"
          i18n-label
          label="Resolution status"
          name="resolution_status"
          validationField
          [options]="options"
        />
      </modal-body>
      <modal-footer>
        <button btn-default data-test="cancel" i18n modalClose type="button">Cancel</button>
        <button btn data-test="confirm" i18n type="submit">Change</button>
      </modal-footer>
    </form>
  `,
})
export class DisputeChangeStatusModalComponent extends ModalBase<{ id: string; resolution_status: DisputeResolutionStatus }, true> {
  private readonly disputeApi = inject(DisputeApi);

  protected readonly options = optionsFrom(disputeResolutionEStatus);
  /**
   * Being non-nullable, the control goes back to the status it started with on a reset and not to
   * null, so the value keeps its type for the update.
   */
  protected readonly form = new FormGroup({
    resolution_status: new FormControl(this.modalRef.data.resolution_status, { nonNullable: true }),
  });
  /**
   * The raw value is the body of the request as it stands, so the name of the control has to stay
   * the name of the field in the API.
   */
  protected readonly save = () => this.disputeApi.update(this.modalRef.data.id, this.form.getRawValue());
}
