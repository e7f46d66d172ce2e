/*
 * Edits the business name, email and phone number that customers see on the public page. It adds
 * just the template and the controls; reading the profile and saving come from the base class. The
 * stored values flow from the profile input into the form directive, and the changes flow back
 * through save to the profile service.
 */
import { ChangeDetectionStrategy, Component } from '@angular/core';
import { FormControl, FormGroup, Validators } from '@angular/forms';
import { AccountSettingsItemComponent } from '@app/features/settings/shared/account-settings-item.component';
import { SettingsModule } from '@app/ui/display/settings/settings.module';
import { PicklineFormsModule } from '@app/ui/forms/pickline-forms.module';
import { SettingsFormComponent } from '@app/ui/patterns/form/settings-form.component';
import { BusinessProfileSection } from './business-profile-section';

/** How customers reach a service pro, who may use another address and number for them. */
@Component({
  selector: 'business-profile-contact-information',
  changeDetection: ChangeDetectionStrategy.OnPush,
  imports: [AccountSettingsItemComponent, PicklineFormsModule, SettingsFormComponent, SettingsModule],
  template: `
    <account-settings-item
      data-test="contact-information"
      description="How customers reach you."
      i18n-description
      i18n-label
      icon="ri-contacts-line"
      label="Contact information"
    >
      <form settingsForm [formGroup]="form" [send]="save" [stored]="stored()">
        <settings-fieldset-title i18n>Contact information</settings-fieldset-title>
        <settings-fieldset-description i18n>Customers see these on your public page.</settings-fieldset-description>
        <div class="grid-form">
          <pickline-input
            autocomplete="organization"
            data-test="company"
            formControlName="company"
            i18n-label
            label="Business name"
            validationField
          />
          <pickline-input
            autocomplete="email"
            class="g-col-md-12"
            data-test="business-email"
            formControlName="email"
            i18n-label
            label="Email"
            type="email"
            validationField
          />
          <pickline-phone class="g-col-md-12" data-test="phone" formControlName="phone" i18n-label label="Phone number" validationField />
        </div>
      </form>
    </account-settings-item>
  `,
  styles: `
    :host {
      padding: 0;
    }
  `,
})
export class BusinessProfileContactInformationComponent extends BusinessProfileSection {
  /**
   * The names double as profile keys, so they have to match the profile for values to be read and
   * sent. The email needs both validators, because Validators.email accepts an empty string: ''
   * fails on required, 'anna' fails on email. Company and phone have no validators on their
   * controls here, so these let them be empty. A profile without a phone gives '' and not null,
   * which keeps the text fields on strings.
   */
  protected readonly form = new FormGroup({
    company: new FormControl('', { nonNullable: true }),
    email: new FormControl('', { nonNullable: true, validators: [Validators.required, Validators.email] }),
    phone: new FormControl('', { nonNullable: true }),
  });
}
