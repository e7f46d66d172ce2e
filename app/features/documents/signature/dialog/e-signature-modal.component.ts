/*
 * Asks for a signature in a modal form and closes with it as the result. On sending, `save` hands
 * the signature to the opener's own `save`, if there is one, and returns it; the `sent` event then
 * closes the modal with that value. The submit event also runs `showMissing`, because the single
 * fields belong to a separate form inside `e-signature-main`.
 */
import { ChangeDetectionStrategy, Component, viewChild } from '@angular/core';
import { FormControl, FormGroup, ReactiveFormsModule } from '@angular/forms';
import { FormFrameDirective } from '@app/ui/forms/frame/form-frame.directive';
import { ValidationFieldDirective } from '@app/ui/forms/validation/validation-field.directive';
import { ModalBase } from '@app/ui/modal/modal-base';
import { ModalModule } from '@app/ui/modal/modal.module';
import type { SignatureValue } from '../../template/api/signature';
import type { ESignatureData } from '../api/e-signature-action.service';
import { ESignatureMainComponent } from '../shared/e-signature-main.component';
import { signatureValidator } from '../shared/signature.validator';

@Component({
  selector: 'e-signature-modal',
  changeDetection: ChangeDetectionStrategy.OnPush,
  imports: [ESignatureMainComponent, FormFrameDirective, ModalModule, ReactiveFormsModule, ValidationFieldDirective],
  template: `
    <form modal size="md" [formGroup]="form" [send]="save" (sent)="modalRef.close($event)" (submit)="showMissing()">
      <modal-title i18n>Your signature</modal-title>
      <modal-body>
        <e-signature-main formControlName="signature" validationField [validationFieldOptions]="{ showMessage: false }">
          <p class="consent">{{ modalRef.data.consentText }}</p>
        </e-signature-main>
      </modal-body>
      <modal-footer>
        <button btn-default i18n modalClose type="button">Cancel</button>
        <button btn i18n type="submit">Save</button>
      </modal-footer>
    </form>
  `,
  styles: `
    .consent {
      color: var(--muted);
      font-size: var(--text-sm);
    }
  `,
})
export class ESignatureModalComponent extends ModalBase<ESignatureData, SignatureValue> {
  private readonly control = viewChild.required(ESignatureMainComponent);

  protected readonly form = new FormGroup({
    signature: new FormControl<SignatureValue | null>(this.modalRef.data.drawing ?? null, signatureValidator),
  });

  /**
   * The `!` relies on the form being valid, as `signatureValidator` refuses null. A rejected
   * `save` of the opener passes through, so nothing is returned to close with.
   */
  protected readonly save = async (): Promise<SignatureValue> => {
    const signature = this.form.getRawValue().signature!;
    await this.modalRef.data.save?.(signature);
    return signature;
  };

  protected showMissing(): void {
    const { formGroup } = this.control();
    formGroup.triggerValidation();
    // The inner rules are stricter than `signatureValidator`: a name beyond the maximum length
    // passes there and fails here. The error set by hand makes the outer form invalid too, until
    // the next change of the value runs the validator again.
    if (formGroup.invalid) this.form.controls.signature.setErrors({ signature: true });
  }
}
