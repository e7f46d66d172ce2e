/*
 * Asks in a modal for what a unit and its property still lack, and writes the answers to whichever
 * of the two owns them. missingData names the fields, the form gets a control for each of these,
 * and the template shows price and year when such a control exists. On submit the form calls save
 * and then closes with true. A closing without a value becomes false in openRequiredDataModal.
 */
import { ChangeDetectionStrategy, Component, inject } from '@angular/core';
import { FormControl, FormGroup, type ValidatorFn, Validators } from '@angular/forms';
import { PropertyApi } from '@app/features/properties/api/property.api';
import { PropertyHelper } from '@app/features/properties/api/property.helper';
import type { Unit } from '@app/features/properties/api/unit';
import { UnitApi } from '@app/features/properties/api/unit.api';
import { UnitSpecsFieldsComponent } from '@app/features/properties/shared/unit-specs-fields.component';
import { PicklineFormsModule } from '@app/ui/forms/pickline-forms.module';
import { FormValidators } from '@app/ui/forms/validation/validators/form-validators';
import { ModalBase } from '@app/ui/modal/modal-base';
import { ModalModule } from '@app/ui/modal/modal.module';
import { type RequiredData, missingData } from './listing-required-data.service';

const { max, min, required } = Validators;

/**
 * The required rule refuses null but lets 0 pass, so min(1) is what stops a price of 0, which
 * missingData would report as lacking again. The upper limit of the year is worked out once, when
 * the module loads.
 */
const rules: Record<RequiredData, ValidatorFn[]> = {
  bedrooms: [required],
  bathrooms: [required],
  size: [required, FormValidators.requiredSize],
  price: [required, min(1)],
  year: [required, min(1800), max(new Date().getFullYear())],
};

@Component({
  selector: 'listing-required-data-modal',
  changeDetection: ChangeDetectionStrategy.OnPush,
  imports: [ModalModule, PicklineFormsModule, UnitSpecsFieldsComponent],
  template: `
    <form modal [formGroup]="form" [send]="save" (sent)="modalRef.close(true)">
      <modal-title i18n>A few details are missing</modal-title>
      <modal-body>
        <p i18n>Renters look for them. They are kept with {{ name }}, so that nobody asks again.</p>
        <div class="grid-form">
          <unit-specs-fields [unit]="form" />
          @if (form.get('price')) {
            <pickline-amount
              class="g-col-12"
              formControlName="price"
              i18n-label
              label="Market rent"
              validationField
              [currency]="unit.property.currency"
            />
          }
          @if (form.get('year')) {
            <pickline-number class="g-col-12" formControlName="year" i18n-label label="Year built" validationField />
          }
        </div>
      </modal-body>
      <modal-footer>
        <button btn-default data-test="cancel" i18n modalClose type="button">Cancel</button>
        <button btn data-test="confirm" i18n type="submit">Save</button>
      </modal-footer>
    </form>
  `,
  styles: `
    p {
      margin-bottom: var(--space-4);
    }
  `,
})
export class ListingRequiredDataModalComponent extends ModalBase<Unit, true> {
  private readonly propertyApi = inject(PropertyApi);
  private readonly unitApi = inject(UnitApi);

  /**
   * Has to come before name and form, whose initialisers read it.
   */
  protected readonly unit = this.modalRef.data;
  protected readonly name = PropertyHelper.getName(this.unit.property, this.unit.name);
  /**
   * A unit that lacks bathrooms, in a property without a year, gets these two controls and no
   * others, so save receives just these two keys.
   */
  protected readonly form = new FormGroup(
    Object.fromEntries(missingData(this.unit).map((field) => [field, new FormControl<number | null>(null, rules[field])])),
  );

  /**
   * The year belongs to the property and the rest to the unit, hence two requests. They run in
   * turn: when the first fails, the second isn't sent.
   */
  protected readonly save = async ({ year, ...specs }: Partial<Record<RequiredData, number | null>>): Promise<void> => {
    // With the year alone missing, specs is empty and the unit is left as it is.
    if (Object.keys(specs).length) await this.unitApi.update(this.unit.id, specs);
    if (year) await this.propertyApi.update(this.unit.property.id, { year });
  };
}
