import type { AbstractControl, ValidationErrors } from '@angular/forms';
import { SignatureLimits, type SignatureValue } from '../../template/api/signature';

/** For the field that holds a signature: initials, and a drawing or a name. */
export function signatureValidator({ value }: AbstractControl<SignatureValue | null>): ValidationErrors | null {
  const isInitialed = !!value?.initials && value.initials.length <= SignatureLimits.MAX_INITIALS_LENGTH;
  return isInitialed && (value.confirm_name || value.dataUrl) ? null : { signature: true };
}
