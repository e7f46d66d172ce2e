/*
 * Asks the user to accept the terms and then activates the affiliate programme. The form calls
 * `save` when submitted, and once that has succeeded the dialog closes with `true`, which tells
 * its opener that the programme is active. Cancelling closes it without that result.
 */
import { ChangeDetectionStrategy, Component, inject } from '@angular/core';
import { FormControl, FormGroup, Validators } from '@angular/forms';
import { PicklineFormsModule } from '@app/ui/forms/pickline-forms.module';
import { ModalBase } from '@app/ui/modal/modal-base';
import { ModalModule } from '@app/ui/modal/modal.module';
import { AffiliateApi } from '../api/affiliate.api';
import { AffiliateTermsComponent } from './affiliate-terms.component';

@Component({
  selector: 'affiliate-activate-modal',
  changeDetection: ChangeDetectionStrategy.OnPush,
  imports: [AffiliateTermsComponent, ModalModule, PicklineFormsModule],
  template: `
    <form modal size="md" [formGroup]="form" [send]="save" (sent)="modalRef.close(true)">
      <modal-title i18n>Terms & Conditions</modal-title>
      <modal-body>
        <affiliate-terms-condition-text />
        <control-checkbox data-test="agree-terms" formControlName="agree_with_terms" i18n isBoolean validationField>
          I read and agree to the Affiliate Program Terms & Conditions of {{ title }}.
        </control-checkbox>
      </modal-body>
      <modal-footer>
        <button btn-default data-test="cancel" i18n modalClose type="button">Cancel</button>
        <button btn data-test="confirm" i18n type="submit" [disabled]="!form.value.agree_with_terms">Activate program</button>
      </modal-footer>
    </form>
  `,
})
export class AffiliateActivateModalComponent extends ModalBase<undefined, true> {
  private readonly affiliateApi = inject(AffiliateApi);

  protected readonly title = window.company.title;
  /**
   * `requiredTrue` and not `required`, which would accept an unticked box, as `false` counts as a
   * value. The button follows the same field and stays disabled until the box is ticked.
   */
  protected readonly form = new FormGroup({
    agree_with_terms: new FormControl(false, { nonNullable: true, validators: Validators.requiredTrue }),
  });
  /**
   * Can pass a fixed `true`, as the form is valid only with the box ticked. An arrow function
   * keeps `this` when the template hands it to the form.
   */
  protected readonly save = () => this.affiliateApi.activate(true);
}
