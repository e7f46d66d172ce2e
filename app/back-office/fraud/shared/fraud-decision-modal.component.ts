/*
 * A modal form in which staff record a verdict on one user together with the grounds for it. The
 * user id comes in as the modal's data, the verdict and text come from the form, and save() joins
 * them into one request. Once the form reports that it was sent, the modal closes with true, which
 * tells the opener that something changed.
 */
import { ChangeDetectionStrategy, Component, inject } from '@angular/core';
import { FormControl, FormGroup, Validators } from '@angular/forms';
import { FraudStatus } from '@app/core/user/fraud-status';
import { fraudStatusLabels } from '@app/core/user/fraud-status-labels';
import { PicklineFormsModule } from '@app/ui/forms/pickline-forms.module';
import { ModalBase } from '@app/ui/modal/modal-base';
import { ModalModule } from '@app/ui/modal/modal.module';
import { FraudScoreApi } from '../api/fraud.api';

/**
 * The longest description accepted: 500 characters pass, 501 do not.
 */
const LIMIT = 500;

/** What staff think of somebody, and why. */
@Component({
  selector: 'fraud-decision-modal',
  changeDetection: ChangeDetectionStrategy.OnPush,
  imports: [ModalModule, PicklineFormsModule],
  template: `
    <form modal [formGroup]="form" [send]="save" (sent)="modalRef.close(true)">
      <modal-title i18n>Fraud status</modal-title>
      <modal-body>
        <div class="grid-form">
          <pickline-select
            data-test="decision"
            formControlName="decision"
            i18n-label
            label="Decision"
            name="decision"
            validationField
            [options]="options"
          />
          <pickline-textarea
            data-test="description"
            formControlName="description"
            i18n-label
            label="Description"
            name="description"
            validationField
          />
        </div>
      </modal-body>
      <modal-footer>
        <button btn-default i18n modalClose type="button">Cancel</button>
        <button btn data-test="confirm" i18n type="submit">Save</button>
      </modal-footer>
    </form>
  `,
})
export class FraudDecisionModalComponent extends ModalBase<{ user_id: number }, true> {
  private readonly fraudScoreApi = inject(FraudScoreApi);

  /**
   * The select wants key and value pairs. The list is written out, so a new fraud status is not
   * offered until it is added here, and the order here is the order shown.
   */
  protected readonly options = [FraudStatus.Safe, FraudStatus.NotSure, FraudStatus.Fraud].map((key) => ({
    key,
    value: fraudStatusLabels[key],
  }));
  /**
   * The decision starts as null, so staff have to pick one and no verdict is preselected. The
   * description is non-nullable and goes back to an empty string on reset, so its type stays a
   * plain string.
   */
  protected readonly form = new FormGroup({
    decision: new FormControl<FraudStatus | null>(null, Validators.required),
    description: new FormControl('', { nonNullable: true, validators: [Validators.required, Validators.maxLength(LIMIT)] }),
  });
  /**
   * Kept as an arrow function because the template passes it to the form by reference, and it
   * still needs this.
   */
  protected readonly save = () => {
    const { decision, description } = this.form.getRawValue();
    // The modal's data supplies user_id, so for user 7 the body is user_id 7 plus the two form
    // values. The exclamation mark only satisfies the compiler: the form must be valid by now, or
    // null would be sent as the decision.
    return this.fraudScoreApi.applyDecisions({ ...this.modalRef.data, decision: decision!, description });
  };
}
