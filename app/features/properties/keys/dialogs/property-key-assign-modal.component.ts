/*
 * Assigns a given key to a property, and to one of its units if one is chosen. The key comes in as
 * the dialog's data and the place from the form. The form in the template is handed `save` to
 * send, and the result of that request closes the dialog, so whoever opened it receives the key as
 * the host returned it.
 */
import { HttpContext } from '@angular/common/http';
import { ChangeDetectionStrategy, Component, inject } from '@angular/core';
import { FormControl, FormGroup, Validators } from '@angular/forms';
import { IGNORE_ERROR_NOTIFY, IGNORE_LOADING_BAR } from '@app/core/http/request-context';
import { BtnDefaultDirective } from '@app/ui/buttons/btn-default.directive';
import { BtnDirective } from '@app/ui/buttons/btn.directive';
import { PicklineFormsModule } from '@app/ui/forms/pickline-forms.module';
import { ModalBase } from '@app/ui/modal/modal-base';
import { ModalModule } from '@app/ui/modal/modal.module';
import type { PropertyKey } from '../../api/property-key';
import { PropertyKeyApi } from '../../api/property-key.api';
import { PropertyGroupMultiDirective } from '../../pickers/property-group-multi.directive';
import { PropertyGroupComponent } from '../../pickers/property-group.component';
import { PropertySelectComponent } from '../../pickers/property-select.component';
import { UnitSelectComponent } from '../../pickers/unit-select.component';

@Component({
  selector: 'property-key-assign-modal',
  changeDetection: ChangeDetectionStrategy.OnPush,
  imports: [
    BtnDefaultDirective,
    BtnDirective,
    ModalModule,
    PicklineFormsModule,
    PropertyGroupComponent,
    PropertyGroupMultiDirective,
    PropertySelectComponent,
    UnitSelectComponent,
  ],
  template: `
    <form modal size="sm" [formGroup]="form" [send]="save" (sent)="modalRef.close($event)">
      <modal-title i18n>Assign a key</modal-title>
      <modal-body>
        <div [propertyGroup]="form">
          <property-select formControlName="property_id" i18n-label label="Property" name="property" validationField />
          <unit-select *propertyGroupMulti allowClear formControlName="unit_id" i18n-label label="Unit" name="unit" validationField />
        </div>
      </modal-body>
      <modal-footer>
        <button btn-default data-test="cancel" i18n modalClose type="button">Cancel</button>
        <button btn data-test="assign" i18n type="submit">Assign</button>
      </modal-footer>
    </form>
  `,
})
export class PropertyKeyAssignModalComponent extends ModalBase<PropertyKey, PropertyKey> {
  private readonly propertyKeyApi = inject(PropertyKeyApi);

  /**
   * Only the property is required. With no unit chosen the key belongs to the property as a whole.
   */
  protected readonly form = new FormGroup({
    property_id: new FormControl<number | null>(null, Validators.required),
    unit_id: new FormControl<number | null>(null),
  });
  /** The dialog itself says why the host refuses. */
  protected readonly save = () => {
    // getRawValue also returns the controls that are disabled, which `form.value` would leave out.
    const { property_id, unit_id } = this.form.getRawValue();
    // The assertion on property_id relies on the required validator, so `save` has to run on a
    // valid form only. An empty unit is sent as an explicit null: property 101 alone gives `{
    // property: { id: 101 }, unit: null }`.
    const place = { property: { id: property_id! }, unit: unit_id ? { id: unit_id } : null };
    // The flags hold for this request alone. Without the first one a refusal would also appear as
    // a general notice, next to the message in the dialog.
    const context = new HttpContext().set(IGNORE_ERROR_NOTIFY, true).set(IGNORE_LOADING_BAR, true);
    return this.propertyKeyApi.update(this.modalRef.data.id, place, context);
  };
}
