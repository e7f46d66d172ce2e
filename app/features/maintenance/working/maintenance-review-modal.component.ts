/*
 * Asks for a rate and a few words about the assignee's work, and sends both as one review. The
 * form calls `save` to send, and once that is done the dialog closes with `true`, so whoever
 * opened it can tell a review from a cancelled dialog. The rates on offer and the upper end named
 * in the question come from the same list.
 */
import { ChangeDetectionStrategy, Component, inject } from '@angular/core';
import { FormControl, FormGroup, Validators } from '@angular/forms';
import { ReviewConfig } from '@app/features/contacts/professional/api/review-config';
import { ControlRadioTagComponent } from '@app/ui/forms/choices/control-radio-tag.component';
import { PicklineFormsModule } from '@app/ui/forms/pickline-forms.module';
import { ModalBase } from '@app/ui/modal/modal-base';
import { ModalModule } from '@app/ui/modal/modal.module';
import { LandlordMaintenanceApi } from '../api/landlord-maintenance.api';
import type { MaintenanceRequest } from '../api/maintenance';

const { maxLength, required } = Validators;

/** What the landlord says of the service pro who has done the work. */
@Component({
  selector: 'maintenance-review-modal',
  changeDetection: ChangeDetectionStrategy.OnPush,
  imports: [ControlRadioTagComponent, ModalModule, PicklineFormsModule],
  template: `
    <form modal size="sm" [formGroup]="form" [send]="save" (sent)="modalRef.close(true)">
      <modal-title i18n>Leave a review</modal-title>
      <modal-body>
        <div class="grid-form">
          <div>
            <p class="pkl-label" id="rate" i18n>How was the work of {{ name }}? 1 is poor, {{ rates.length }} is excellent.</p>
            <control-radio-group aria-labelledby="rate" data-test="rate" formControlName="rate" name="rate" validationField>
              @for (rate of rates; track rate) {
                <control-radio-tag [attr.data-test]="'rate-' + rate" [key]="rate">{{ rate }}</control-radio-tag>
              }
            </control-radio-group>
          </div>
          <pickline-textarea
            data-test="text"
            formControlName="text"
            i18n-label
            i18n-placeholder
            label="Review"
            placeholder="What went well, and what did not"
            validationField
          />
        </div>
      </modal-body>
      <modal-footer>
        <button btn-default data-test="cancel" i18n modalClose type="button">Cancel</button>
        <button btn data-test="add" i18n type="submit">Add review</button>
      </modal-footer>
    </form>
  `,
})
export class MaintenanceReviewModalComponent extends ModalBase<Pick<MaintenanceRequest, 'id' | 'assignee'>, true> {
  private readonly maintenanceApi = inject(LandlordMaintenanceApi);

  /**
   * Undefined when nobody is assigned; the question is then shown with a gap where the name would
   * be.
   */
  protected readonly name = this.modalRef.data.assignee?.item?.name;
  /**
   * Counts from 1, since the index starts at 0: a maximum of 5 would give 1, 2, 3, 4, 5. Its
   * length is therefore also the best rate.
   */
  protected readonly rates = Array.from({ length: ReviewConfig.MAX_RATE }, (_, index) => index + 1);
  /**
   * The rate starts as null so that nothing is chosen beforehand, and `required` refuses it until
   * the user picks one.
   */
  protected readonly form = new FormGroup({
    rate: new FormControl<number | null>(null, required),
    text: new FormControl('', { nonNullable: true, validators: [required, maxLength(500)] }),
  });
  protected readonly save = () => {
    // The raw value has every control in its type, whereas `value` would make each one optional.
    const { rate, text } = this.form.getRawValue();
    // The `!` rests on the form being valid by the time this runs, as `required` rules out null.
    // The id is turned into a number for the request body.
    return this.maintenanceApi.addReview({ maintenance_request_id: Number(this.modalRef.data.id), rate: rate!, text });
  };
}
