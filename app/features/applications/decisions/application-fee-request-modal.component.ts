import { ChangeDetectionStrategy, Component, inject } from '@angular/core';
import { FormControl, FormGroup, Validators } from '@angular/forms';
import { PicklineFormsModule } from '@app/ui/forms/pickline-forms.module';
import { ModalBase } from '@app/ui/modal/modal-base';
import { ModalModule } from '@app/ui/modal/modal.module';
import { firstValueFrom } from 'rxjs';
import { ApplicationSettingsApi } from '../api/application-settings.api';
import { LandlordApplicationApi } from '../api/landlord-application.api';
import type { ActedApplication } from '../shared/application-action.service';

const LEAST = 1;

/** Begins with what the settings say. */
@Component({
  selector: 'application-fee-request-modal',
  changeDetection: ChangeDetectionStrategy.OnPush,
  imports: [ModalModule, PicklineFormsModule],
  template: `
    <form modal size="sm" [formGroup]="form" [send]="request" (sent)="modalRef.close(true)">
      <modal-title i18n>Request application fee</modal-title>
      <modal-body>
        <p i18n>The applicant gets an email, and pays before you go on.</p>
        <pickline-amount
          data-test="fee-amount"
          formControlName="fee_amount"
          i18n-label
          label="Fee amount"
          name="fee_amount"
          validationField
          [currency]="currency"
        />
      </modal-body>
      <modal-footer>
        <button btn-default i18n modalClose type="button">Cancel</button>
        <button btn data-test="confirm" i18n type="submit">Request fee</button>
      </modal-footer>
    </form>
  `,
  styles: `
    p {
      margin: 0 0 var(--space-4);
    }
  `,
})
export class ApplicationFeeRequestModalComponent extends ModalBase<ActedApplication, true> {
  private readonly landlordApplicationApi = inject(LandlordApplicationApi);

  protected readonly currency = this.modalRef.data.property?.currency ?? 'USD';
  protected readonly form = new FormGroup({
    fee_amount: new FormControl<number | null>(null, [Validators.required, Validators.min(LEAST)]),
  });
  protected readonly request = () => this.landlordApplicationApi.feeRequest(this.modalRef.data.id, this.form.getRawValue().fee_amount!);

  constructor() {
    super();
    const { fee_amount } = this.form.controls;
    firstValueFrom(inject(ApplicationSettingsApi).getSettings())
      .then((settings) => fee_amount.pristine && fee_amount.setValue(settings.fee_amount))
      // Then the landlord enters it.
      .catch(() => undefined);
  }
}
