import { ChangeDetectionStrategy, Component, inject } from '@angular/core';
import { FormControl, FormGroup, Validators } from '@angular/forms';
import { PicklineFormsModule } from '@app/ui/forms/pickline-forms.module';
import { ModalBase } from '@app/ui/modal/modal-base';
import { ModalModule } from '@app/ui/modal/modal.module';
import { LandlordApplicationApi } from '../api/landlord-application.api';

const MOST = 500;

/** The applicant reads the reason. */
@Component({
  selector: 'application-decline-modal',
  changeDetection: ChangeDetectionStrategy.OnPush,
  imports: [ModalModule, PicklineFormsModule],
  template: `
    <form modal size="sm" [formGroup]="form" [send]="decline" (sent)="modalRef.close(true)">
      <modal-title i18n>You’re about to decline the application</modal-title>
      <modal-body>
        <p i18n>Are you sure you want to decline this application?</p>
        <p i18n>Please provide the decline reason</p>
        <pickline-textarea data-test="decision" formControlName="decision" i18n-label label="Your reason" name="decision" validationField />
      </modal-body>
      <modal-footer>
        <button btn-default i18n modalClose type="button">Cancel</button>
        <button btn color="danger" data-test="confirm" i18n type="submit">Yes, I'm sure</button>
      </modal-footer>
    </form>
  `,
  styles: `
    p {
      margin: 0 0 var(--space-4);
    }
  `,
})
export class ApplicationDeclineModalComponent extends ModalBase<number | string, true> {
  private readonly landlordApplicationApi = inject(LandlordApplicationApi);

  protected readonly form = new FormGroup({
    decision: new FormControl('', { nonNullable: true, validators: [Validators.required, Validators.maxLength(MOST)] }),
  });
  protected readonly decline = () => this.landlordApplicationApi.decline(this.modalRef.data, this.form.getRawValue().decision);
}
