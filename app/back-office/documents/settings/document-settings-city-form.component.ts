/*
 * Shows one chosen city with its name, a button to remove it and a select for its zip codes. It
 * works directly on the form group that the county row hands over, so a choice lands in the whole
 * settings form at once. Removal is merely reported upwards, as the list of cities belongs to the
 * county.
 */
import { ChangeDetectionStrategy, Component, input, output } from '@angular/core';
import { BtnIconDirective } from '@app/ui/buttons/btn-icon.directive';
import { PicklineFormsModule } from '@app/ui/forms/pickline-forms.module';
import type { ScopeCity } from '../api/document-settings.api';
import type { CountyForm } from './document-settings.form';

/** One city: all of it, or some of its zip codes. */
@Component({
  selector: 'document-settings-city-form',
  changeDetection: ChangeDetectionStrategy.OnPush,
  imports: [BtnIconDirective, PicklineFormsModule],
  template: `
    <header>
      <h4>{{ city()?.value }}</h4>
      <button
        btn-icon
        color="danger"
        i18n-title
        icon="ri-delete-bin-line"
        size="xs"
        title="Remove city"
        transparent
        type="button"
        (click)="removeCity.emit(parentFormGroup().getRawValue().key)"
      ></button>
    </header>
    <pickline-select
      i18n-label
      i18n-placeholder
      label="Zip codes"
      placeholder="Add zip codes"
      select="multiple"
      validationField
      [formControl]="parentFormGroup().controls.zip_codes"
      [name]="path() + '.zip_codes'"
      [options]="city()?.codes"
    />
  `,
  styles: `
    :host {
      display: block;
      margin-top: var(--space-4);
    }

    header {
      display: flex;
      align-items: center;
      justify-content: space-between;
    }
  `,
})
export class DocumentSettingsCityFormComponent {
  /** Nothing until the cities are loaded. */
  readonly city = input.required<ScopeCity | undefined>();
  /**
   * The type is read off CountyForm, as one element of its cities array, and so follows any change
   * made there.
   */
  readonly parentFormGroup = input.required<CountyForm['controls']['cities']['controls'][number]>();
  /**
   * The place of this city within the whole form, put in front of the field's name:
   * "settings.0.counties.1.cities.2" gives "settings.0.counties.1.cities.2.zip_codes".
   */
  readonly path = input.required<string>();

  /**
   * Carries the city's key, not its position, by which the county row takes it out of the chosen
   * keys.
   */
  readonly removeCity = output<string>();
}
