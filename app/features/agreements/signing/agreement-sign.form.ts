/*
 * Holds the signature, the consent and the file review of a signing owner; the review starts
 * optional and becomes mandatory on request.
 */
import { FormControl, FormGroup } from '@angular/forms';
import { signatureValidator } from '@app/features/documents/signature/shared/signature.validator';
import type { SignatureValue } from '@app/features/documents/template/api/signature';
import { FormValidators } from '@app/ui/forms/validation/validators/form-validators';

export class AgreementSignForm extends FormGroup<{
  signature: FormControl<SignatureValue | null>;
  confirm: FormControl<boolean | null>;
  confirmFileReview: FormControl<boolean | null>;
}> {
  constructor() {
    super({
      signature: new FormControl<SignatureValue | null>({ initials: '', dataUrl: '', is_draw: true }, signatureValidator),
      confirm: new FormControl<boolean | null>(false, FormValidators.accepted),
      confirmFileReview: new FormControl<boolean | null>(false),
    });
  }

  /**
   * New validators do not run by themselves. Without the second call the unticked box would keep
   * the valid status it got when it had no validator, and would not hold back the form.
   */
  makeFileReviewMandatory(): void {
    const { confirmFileReview } = this.controls;
    confirmFileReview.setValidators(FormValidators.accepted);
    confirmFileReview.updateValueAndValidity();
  }
}
