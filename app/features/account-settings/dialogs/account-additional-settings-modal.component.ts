/*
 * Lets users change the time zone, the formats for date and time, the measurement and, depending
 * on their profile sections, the currency or the country. The dialog itself supplies the controls
 * and the options; the user, `save` and `stored()` come from what it extends. `known` translates
 * the user's fields into the names of the controls, as two of them are called something else
 * there.
 */
import { ChangeDetectionStrategy, Component } from '@angular/core';
import { FormControl, FormGroup } from '@angular/forms';
import type { User } from '@app/core/user/user';
import { CountryOptions } from '@app/ui/forms/address/country.options';
import { PicklineFormsModule } from '@app/ui/forms/pickline-forms.module';
import { ModalModule } from '@app/ui/modal/modal.module';
import { SettingsFormComponent } from '@app/ui/patterns/form/settings-form.component';
import { CurrencyOptions } from '@app/ui/services/currency/currency.options';
import { transMapper } from '@app/ui/services/text/trans-mapper';
import { AccountForm } from '../profile/account-form';
import { dateFormatI18n, measurementI18n, timeFormatI18n } from '../profile/additional-labels';
import { profileSectionsOf } from '../profile/profile-sections';

/**
 * Makes a new control at each call, since one shared by several names would tie their values
 * together. As it is `nonNullable`, a reset leads back to the empty text and not to null.
 */
const text = () => new FormControl('', { nonNullable: true });

@Component({
  selector: 'account-additional-settings-modal',
  changeDetection: ChangeDetectionStrategy.OnPush,
  imports: [ModalModule, PicklineFormsModule, SettingsFormComponent],
  template: `
    <modal size="sm">
      <modal-title i18n>Additional Settings</modal-title>
      <modal-body>
        <form settingsForm [formGroup]="form" [send]="save" [stored]="stored()">
          <div class="grid-form">
            <time-zone-select data-test="time-zone" formControlName="time_zone" />
            @if (additional === 'currency') {
              <pickline-select
                data-test="currency"
                formControlName="currency"
                i18n-label
                label="Currency"
                validationField
                [options]="currencies"
              />
            }
            <pickline-select
              class="g-col-md-12"
              data-test="date-format"
              formControlName="date_format"
              i18n-label
              label="Date format"
              validationField
              [filter]="false"
              [options]="dateFormats"
            />
            <pickline-select
              class="g-col-md-12"
              data-test="time-format"
              formControlName="time_format"
              i18n-label
              label="Time format"
              validationField
              [filter]="false"
              [options]="timeFormats"
            />
            <pickline-select
              data-test="measurement"
              formControlName="measurement"
              i18n-label
              label="Measurement"
              validationField
              [filter]="false"
              [options]="measurements"
            />
            @if (additional === 'country') {
              <pickline-select
                data-test="country-address"
                formControlName="country"
                i18n-label
                label="Country"
                validationField
                [options]="countries"
              />
            }
          </div>
        </form>
      </modal-body>
    </modal>
  `,
})
export class AccountAdditionalSettingsModalComponent extends AccountForm {
  /**
   * Read once as the dialog opens; the base class is set up by then, so `user()` can be called.
   * The template compares it with `currency` and `country`, so at most one of these two fields is
   * shown, and neither for any other value.
   */
  protected readonly additional = profileSectionsOf(this.user()).additional;
  protected readonly countries = CountryOptions;
  protected readonly currencies = CurrencyOptions;
  /**
   * These three lists are made from label tables, and the template turns `filter` off for them.
   * The lists of countries and currencies keep the default.
   */
  protected readonly dateFormats = transMapper(dateFormatI18n);
  protected readonly timeFormats = transMapper(timeFormatI18n);
  protected readonly measurements = transMapper(measurementI18n);

  /**
   * The names have to match the `formControlName`s of the template. `currency` and `country` are
   * both here whichever of them is shown, so a control without a visible field is still part of
   * the form and its value.
   */
  protected readonly form = new FormGroup({
    time_zone: text(),
    currency: text(),
    date_format: text(),
    time_format: text(),
    measurement: text(),
    country: text(),
  });

  /** The rest of the application reads both formats by longer names. */
  protected override known(user: User): Record<string, unknown> {
    // The two formats come after the spread so that they replace whatever `super.known` gives
    // under the same names. If `date_format_to_string` holds X, the result has X as `date_format`,
    // even where the base had another value. With the order turned round, the base would win.
    return { ...super.known(user), date_format: user.date_format_to_string, time_format: user.time_format_to_string };
  }
}
