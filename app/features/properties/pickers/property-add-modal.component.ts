/*
 * Creates a property from a short form in a modal and turns the entered values into the body for
 * PropertyApi. The form comes in as the modal's data, and signals on its controls drive the rest.
 * The type decides the shape of the body, the path of the unit and whether the unit needs a name,
 * so these three have to change together.
 */
import { ChangeDetectionStrategy, Component, computed, effect, inject } from '@angular/core';
import { Validators } from '@angular/forms';
import { ControlRadioCardComponent } from '@app/ui/forms/choices/control-radio-card.component';
import { ControlRadioCardIconDirective, ControlRadioCardTitleDirective } from '@app/ui/forms/choices/control-radio-card-slots';
import { controlValueSignal } from '@app/ui/forms/model/control-value-signal';
import { PicklineFormsModule } from '@app/ui/forms/pickline-forms.module';
import { ModalBase } from '@app/ui/modal/modal-base';
import { ModalModule } from '@app/ui/modal/modal.module';
import { CurrencyService } from '@app/ui/services/currency/currency.service';
import { PropertyApi, type SavedProperty } from '../api/property.api';
import { PropertyType } from '../api/property-terms';
import { PropertyEditInsuranceComponent } from '../forms/property-edit-insurance.component';
import type { PropertyQuickFormGroup } from '../forms/property-quick-form.model';
import { UnitSpecsFieldsComponent } from '../shared/unit-specs-fields.component';

/** What the host gets for it. Without a name, it has that of its street. The unit of several is the first. */
export function toPropertyBody(entered: ReturnType<PropertyQuickFormGroup['getRawValue']>) {
  // The default applies to an undefined name only; null or an empty string is passed on as it is.
  // What remains after the named fields goes to the unit, not to the property.
  const { address, unit, type, currency, name = address.address1, year, ...insurance } = entered;
  const property = { ...address, type, currency, name, year };
  // getRawValue includes disabled controls, so a unit name is present even for a house. Splitting
  // it off keeps it out of unit_single.
  const { name: unitName, ...home } = { ...unit, ...insurance };
  return type === PropertyType.Multi ? { ...property, units: [{ name: unitName, ...home }] } : { ...property, unit_single: home };
}

/** A property in a few fields, for whoever misses it while filling in another form. */
@Component({
  selector: 'property-add-modal',
  changeDetection: ChangeDetectionStrategy.OnPush,
  imports: [
    ControlRadioCardComponent,
    ControlRadioCardIconDirective,
    ControlRadioCardTitleDirective,
    ModalModule,
    PicklineFormsModule,
    PropertyEditInsuranceComponent,
    UnitSpecsFieldsComponent,
  ],
  templateUrl: './property-add-modal.component.html',
})
export class PropertyAddModalComponent extends ModalBase<PropertyQuickFormGroup, SavedProperty> {
  private readonly propertyApi = inject(PropertyApi);

  /**
   * Field initialisers run right after super(), when modalRef is there, and in order: form has to
   * stand above the signals that read its controls.
   */
  protected readonly form = this.modalRef.data;
  protected readonly currencies = inject(CurrencyService).options;
  protected readonly PropertyType = PropertyType;
  protected readonly address = controlValueSignal(this.form.controls.address);
  protected readonly currency = controlValueSignal(this.form.controls.currency);
  private readonly type = controlValueSignal(this.form.controls.type);
  protected readonly isMulti = computed(() => this.type() === PropertyType.Multi);
  /** Where the host finds the unit. */
  protected readonly unitPath = computed(() => (this.isMulti() ? 'units.0.' : 'unit_single.'));

  protected readonly create = () => this.propertyApi.create(toPropertyBody(this.form.getRawValue()));

  constructor() {
    super();
    const { name } = this.form.controls.unit.controls;
    name.addValidators(Validators.required);
    // Angular leaves disabled controls out of validation, so the required name can't hold up a
    // house. The effect runs once at the start and again when isMulti changes.
    effect(() => (this.isMulti() ? name.enable() : name.disable()));
  }
}
