/*
 * Edits the list of zip codes in which a service pro is offered jobs, from one row up to the
 * configured limit. It takes the profile input from the base class but has its own stored value
 * and its own save, since a list needs a first row and is sent as a whole. The form list adds and
 * removes rows, each with a control made by FormRows.
 */
import { ChangeDetectionStrategy, Component, computed } from '@angular/core';
import { FormControl, FormGroup, Validators } from '@angular/forms';
import { SettingsModule } from '@app/ui/display/settings/settings.module';
import { FormRows } from '@app/ui/forms/model/form-rows';
import { PicklineFormsModule } from '@app/ui/forms/pickline-forms.module';
import { FormListComponent, FormListItemDirective } from '@app/ui/patterns/form/form-list.component';
import { SettingsFormComponent } from '@app/ui/patterns/form/settings-form.component';
import { BusinessProfileConfig } from '../api/business-profile-config';
import { BusinessProfileSection } from './business-profile-section';

/**
 * The pattern lets an empty string pass, so required is needed beside it. 78704 is fine; 7870 and
 * 78704-1234 are not.
 */
const rules = [Validators.required, Validators.pattern(/^\d{5}$/)];

/** Landlords' jobs are offered by the place of the home. */
@Component({
  selector: 'business-profile-zip-codes',
  changeDetection: ChangeDetectionStrategy.OnPush,
  imports: [FormListComponent, FormListItemDirective, PicklineFormsModule, SettingsFormComponent, SettingsModule],
  template: `
    <form settingsForm [formGroup]="form" [send]="saveCodes" [stored]="codes()">
      <settings-fieldset-title i18n>Service area</settings-fieldset-title>
      <settings-fieldset-description i18n>You see the jobs that landlords offer in these zip codes.</settings-fieldset-description>
      <form-list addText="Add zip code" hasRows i18n-addText i18n-name name="Zip code" test="zip-code" [least]="1" [most]="most">
        <ng-template let-code let-index="index" [formListItem]="form.controls.zip_codes">
          <pickline-input
            i18n-label
            inputmode="numeric"
            label="Zip code"
            validationField
            [attr.data-test]="'zip-codes.' + index"
            [formControl]="code"
            [name]="'zip_codes.' + index"
          />
        </ng-template>
      </form-list>
    </form>
  `,
})
export class BusinessProfileZipCodesComponent extends BusinessProfileSection {
  protected readonly most = BusinessProfileConfig.MAX_ZIP_ITEMS;
  /**
   * A row that is added comes without a code and starts as ''.
   */
  protected readonly form = new FormGroup({
    zip_codes: new FormRows((code?: string) => new FormControl(code ?? '', { nonNullable: true, validators: rules }), ['']),
  });
  /** There is always a row to begin with. */
  protected readonly codes = computed(() => {
    // An empty list becomes one blank row, which the inherited stored would not do: it replaces
    // only null or undefined and would keep [].
    const { zip_codes = [] } = this.profile();
    return { zip_codes: zip_codes.length ? zip_codes : [''] };
  });

  /**
   * Ignores the changes the form hands over and sends every row, so a removed code is gone from
   * the list that is saved.
   */
  protected readonly saveCodes = (): Promise<void> => this.businessProfileService.saveZipCodes(this.form.getRawValue().zip_codes);
}
