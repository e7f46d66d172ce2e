/*
 * Asks for the name and type of a new key, creates it and closes with the key that the request
 * returns. The dialog takes no data and sends no place, so assigning the key is a separate step
 * for whoever opened it.
 */
import { ChangeDetectionStrategy, Component, inject } from '@angular/core';
import { FormControl, FormGroup, Validators } from '@angular/forms';
import { PicklineFormsModule } from '@app/ui/forms/pickline-forms.module';
import { ModalBase } from '@app/ui/modal/modal-base';
import { ModalModule } from '@app/ui/modal/modal.module';
import { transMapper } from '@app/ui/services/text/trans-mapper';
import type { PropertyKey, PropertyKeyType } from '../../api/property-key';
import { PropertyKeyApi } from '../../api/property-key.api';
import { propertyKeyTypeI18n } from '../../api/property-key-labels';

@Component({
  selector: 'property-key-create-modal',
  changeDetection: ChangeDetectionStrategy.OnPush,
  imports: [ModalModule, PicklineFormsModule],
  template: `
    <form modal size="sm" [formGroup]="form" [send]="save" (sent)="modalRef.close($event)">
      <modal-title i18n>Add key</modal-title>
      <modal-body>
        <pickline-input data-test="key-name" formControlName="keyname" i18n-label label="Key name" validationField />
        <pickline-select data-test="key-type" formControlName="type" i18n-label label="Key type" validationField [options]="types" />
      </modal-body>
      <modal-footer>
        <button btn-default data-test="cancel" i18n modalClose type="button">Cancel</button>
        <button btn data-test="save" i18n type="submit">Add</button>
      </modal-footer>
    </form>
  `,
})
export class PropertyKeyCreateModalComponent extends ModalBase<undefined, PropertyKey> {
  private readonly propertyKeyApi = inject(PropertyKeyApi);

  protected readonly types = transMapper(propertyKeyTypeI18n);
  /**
   * The type starts as null, so that nothing is chosen in advance and the validator demands a
   * choice. The name is non-nullable: a reset brings back the empty string, not null.
   */
  protected readonly form = new FormGroup({
    keyname: new FormControl('', { nonNullable: true, validators: Validators.required }),
    type: new FormControl<PropertyKeyType | null>(null, Validators.required),
  });
  /**
   * An arrow function, because the template passes it on as a value and it must keep its `this`.
   */
  protected readonly save = () => {
    // The type may be null as far as the compiler knows. The assertion below holds as long as the
    // form is valid when this runs.
    const { keyname, type } = this.form.getRawValue();
    return this.propertyKeyApi.create({ keyname, type: type! });
  };
}
