/*
 * Serves two kinds of form with one template: the one from `petsForm`, for a home where pets are
 * already allowed, and the one from `petPolicyForm`, which also asks whether they are. The switch
 * is drawn if the form has a control for it. The other fields follow the current value of the form
 * through `isAllowed`, so they come and go as the switch moves, while the clearing of their values
 * is left to the form.
 */
import { ChangeDetectionStrategy, Component, computed } from '@angular/core';
import { ControlRadioTagComponent } from '@app/ui/forms/choices/control-radio-tag.component';
import { controlValueSignal } from '@app/ui/forms/model/control-value-signal';
import { PicklineFormsModule } from '@app/ui/forms/pickline-forms.module';
import { transMapper } from '@app/ui/services/text/trans-mapper';
import { unitPetTypeI18n } from '../api/listing-labels';
import { ListingForm } from './listing-form';

/** Which pets may live there, and what for. With `pets_allowed` in the form, also whether any may. */
@Component({
  selector: 'listing-pets-form',
  changeDetection: ChangeDetectionStrategy.OnPush,
  imports: [ControlRadioTagComponent, PicklineFormsModule],
  template: `
    <div class="grid-form" [formGroup]="parentFormGroup()">
      @if (parentFormGroup().get('pets_allowed')) {
        <pickline-switch data-test="pets-allowed" formControlName="pets_allowed" i18n>Pets allowed</pickline-switch>
      }
      @if (isAllowed()) {
        <control-radio-group
          aria-label="Pets"
          data-test="pets"
          formControlName="pets"
          i18n-aria-label
          name="pets"
          type="multiple"
          validationField
        >
          @for (pet of pets; track pet.key) {
            <control-radio-tag [attr.data-test]="pet.value" [key]="pet.key">{{ pet.value }}</control-radio-tag>
          }
        </control-radio-group>
        <pickline-amount
          class="g-col-12"
          data-test="pets-deposit"
          formControlName="pets_deposit"
          i18n-label
          label="Pet deposit"
          placeholder="0.00"
          validationField
          [currency]="currency()"
        />
        <pickline-amount
          class="g-col-12"
          data-test="pets-fee"
          formControlName="pets_fee"
          i18n-label
          label="Pet fee"
          placeholder="0.00"
          validationField
          [currency]="currency()"
        />
        <pickline-textarea data-test="pets-policy" formControlName="pets_policy" i18n-label label="Details" validationField />
      }
    </div>
  `,
})
export class ListingPetsFormComponent extends ListingForm {
  /**
   * Takes the input signal itself, not its value, since the form group isn't bound yet at this
   * point.
   */
  private readonly value = controlValueSignal(this.parentFormGroup);
  /**
   * Compares with false on purpose. Without the question in the form the value is undefined, and
   * the fields must show; a plain truth test would hide them for good. With the question, false
   * hides them and true shows them.
   */
  protected readonly isAllowed = computed(() => this.value()['pets_allowed'] !== false);
  protected readonly currency = computed(() => this.listing().property?.currency);
  /**
   * The key is what the form stores and the value is the text on the tag, for example `cat` and
   * "Cat".
   */
  protected readonly pets = transMapper(unitPetTypeI18n);
}
