/*
 * Builds the controls of a key, from its values or, without a key, from defaults, and adds those
 * of its place from placeControls. The components use it twice: for the form on screen, and to
 * turn a loaded key into plain values.
 */
import { FormControl, FormGroup, Validators } from '@angular/forms';
import { FormModel } from '@app/ui/forms/model/form-model';
import { RichTextValidators } from '@app/ui/forms/validation/validators/rich-text-validators';
import type { PropertyKey } from '../../api/property-key';
import { placeControls } from '../../shared/place.controls';

export class PropertyKeyForm extends FormModel {
  override readonly formGroup;

  constructor(key?: PropertyKey) {
    super();
    this.formGroup = new FormGroup({
      avatar: new FormControl(key?.avatar),
      keyname: new FormControl(key?.keyname ?? '', { nonNullable: true, validators: Validators.required }),
      type: new FormControl(key?.type, Validators.required),
      comment: new FormControl(key?.comment, RichTextValidators.maxCharacters(100)),
      ...placeControls(key),
    });
  }
}
