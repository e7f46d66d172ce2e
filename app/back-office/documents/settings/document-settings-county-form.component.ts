/*
 * Edits one county of a state: which county it is, and whether the template is for all its cities
 * or for chosen ones. Options come from DocumentSettingsState, where counties are kept by state
 * and cities by county, and an effect has the cities fetched once they are needed. The chosen keys
 * sit in cityKeys, while the cities array holds a form for each city with its zip codes. The
 * parent passes the row's position, its state and the counties already taken.
 */
import { ChangeDetectionStrategy, Component, computed, effect, inject, input, untracked } from '@angular/core';
import { DocumentSettingsType } from '@app/features/documents/template/api/document-scope';
import { controlValueSignal } from '@app/ui/forms/model/control-value-signal';
import { PicklineFormsModule } from '@app/ui/forms/pickline-forms.module';
import { DocumentSettingsCityFormComponent } from './document-settings-city-form.component';
import type { CountyForm } from './document-settings.form';
import { documentSettingsTypeI18n } from './document-settings-labels';
import { DocumentSettingsState } from './document-settings.state';
import { remainingPlaces } from './remaining-places';

/** One county: all its cities, or some of them. */
@Component({
  selector: 'document-settings-county-form',
  changeDetection: ChangeDetectionStrategy.OnPush,
  imports: [DocumentSettingsCityFormComponent, PicklineFormsModule],
  template: `
    <div class="grid-form">
      <pickline-select
        class="g-col-md-12"
        i18n-label
        label="County"
        validationField
        [formControl]="parentFormGroup().controls.county"
        [name]="path() + '.county'"
        [options]="countyOptions()"
      />
      <pickline-select
        class="g-col-md-12"
        i18n-label
        label="Cities"
        [filter]="false"
        [formControl]="parentFormGroup().controls.type_county"
        [name]="path() + '.type_county'"
        [options]="typeOptions"
      />
      @if (value().type_county === custom) {
        <pickline-select
          i18n-label
          i18n-placeholder
          label="Chosen cities"
          placeholder="Add cities"
          select="multiple"
          validationField
          [formControl]="parentFormGroup().controls.cityKeys"
          [name]="path() + '.cityKeys'"
          [options]="cities()"
        />
      }
    </div>
    @for (city of parentFormGroup().controls.cities.controls; track city.value.key; let index = $index) {
      <document-settings-city-form
        [city]="cityOf(city.value.key!)"
        [parentFormGroup]="city"
        [path]="path() + '.cities.' + index"
        (removeCity)="onCityRemove($event)"
      />
    }
  `,
})
export class DocumentSettingsCountyFormComponent {
  readonly parentFormGroup = input.required<CountyForm>();
  readonly stateIndex = input.required<number>();
  readonly countyIndex = input.required<number>();
  readonly stateKey = input.required<string | null>();
  /**
   * Holds the choice of each row of the state, this one included, with null where nothing is
   * chosen yet.
   */
  readonly selectedCounties = input.required<readonly (string | null)[]>();

  private readonly settingsState = inject(DocumentSettingsState);

  protected readonly custom = DocumentSettingsType.Custom;
  protected readonly typeOptions = [DocumentSettingsType.Custom, DocumentSettingsType.AllCities].map((key) => ({
    key,
    value: documentSettingsTypeI18n[key],
  }));
  /**
   * Follows the shape of the form's value, so the second county of the first state gives
   * "settings.0.counties.1". The field names and the paths of the cities are built on it, and
   * change when a row before this one is removed.
   */
  protected readonly path = computed(() => `settings.${this.stateIndex()}.counties.${this.countyIndex()}`);
  /**
   * Given a function, since the required input is not bound yet when the fields are set up.
   */
  protected readonly value = controlValueSignal(() => this.parentFormGroup());
  /**
   * The row's own county is passed as well, so that it can stay on offer although it is among the
   * taken ones. Without a state the lookup finds no counties.
   */
  protected readonly countyOptions = computed(() =>
    remainingPlaces(this.settingsState.counties()[this.stateKey() ?? ''], this.selectedCounties(), this.value().county),
  );
  /**
   * Undefined while no county is chosen or its cities have not arrived.
   */
  protected readonly cities = computed(() => this.settingsState.cities()[this.value().county ?? '']);

  constructor() {
    // After a failure, the next choice asks again.
    effect(() => {
      // Reading the value here ties the effect to the entire row, so it also runs again when
      // another field changes, such as the zip codes of a city.
      const { county, type_county } = this.value();
      // Cities are needed only for a custom choice in a known county. untracked keeps signals that
      // getCities may read from becoming triggers, as otherwise the arrival of cities could start
      // the effect again. The rejection is caught, so it does not surface as an unhandled one.
      if (county && type_county === this.custom) untracked(() => void this.settingsState.getCities(county).catch(() => undefined));
    });
  }

  /**
   * Finds nothing before the cities are loaded or when the key is not among them. The city form
   * accepts that and then shows no name.
   */
  protected cityOf(key: string) {
    return this.cities()?.find((city) => city.key === key);
  }

  /**
   * Changes just the chosen keys, the same control that the select "Chosen cities" edits, and does
   * not touch the cities array itself.
   */
  protected onCityRemove(removed: string): void {
    const { cityKeys } = this.parentFormGroup().controls;
    // Sets a new array instead of changing the old one: removing "b" from "a", "b", "c" sets "a",
    // "c".
    cityKeys.setValue(cityKeys.value.filter((key) => key !== removed));
    // Setting a value in code does not mark a control as dirty in Angular, so without this the
    // removal would not count as a change by the user.
    cityKeys.markAsDirty();
  }
}
