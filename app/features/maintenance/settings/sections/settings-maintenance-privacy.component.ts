/*
 * Lets the landlord decide whether tenants and service pros see who the other is, and how to reach
 * them. The email and phone switches of a person are drawn only while that person is shown, and
 * the form turns them off when the person is hidden, so no detail stays on out of sight. All six
 * fields are one subject: the base class compares and saves them together.
 */
import { ChangeDetectionStrategy, Component } from '@angular/core';
import { SettingsModule } from '@app/ui/display/settings/settings.module';
import { controlValueSignal } from '@app/ui/forms/model/control-value-signal';
import { PicklineFormsModule } from '@app/ui/forms/pickline-forms.module';
import { SettingsFormComponent } from '@app/ui/patterns/form/settings-form.component';
import { MaintenancePrivacyForm } from './maintenance-privacy.form';
import { MaintenanceSettingsSection } from './maintenance-settings-section';

/** What tenants and service pros see of each other. */
@Component({
  selector: 'settings-maintenance-privacy',
  changeDetection: ChangeDetectionStrategy.OnPush,
  imports: [PicklineFormsModule, SettingsFormComponent, SettingsModule],
  template: `
    <form settingsForm [formGroup]="form" [right]="right" [send]="save" [stored]="stored()">
      <settings-fieldset-title data-test="privacy-title" i18n> Privacy settings </settings-fieldset-title>
      <settings-fieldset-description data-test="privacy-description" i18n>
        Define what information should be visible to assigned Service Pros and tenants.
      </settings-fieldset-description>
      <pickline-switch data-test="show-tenant" formControlName="show_tenant" i18n> Show assigned Tenant to Service Pro </pickline-switch>
      @if (value().show_tenant) {
        <div class="details">
          <pickline-switch data-test="show-tenants-email" formControlName="show_tenant_email" i18n> Display email address </pickline-switch>
          <pickline-switch data-test="show-tenant-phone" formControlName="show_tenant_phone" i18n> Display phone number </pickline-switch>
        </div>
      }
      <pickline-switch data-test="show-professional" formControlName="show_professional" i18n>
        Show assigned Service Pro to Tenant
      </pickline-switch>
      @if (value().show_professional) {
        <div class="details">
          <pickline-switch data-test="show-sp-email" formControlName="show_professional_email" i18n>
            Display email address
          </pickline-switch>
          <pickline-switch data-test="show-sp-phone" formControlName="show_professional_phone" i18n> Display phone number </pickline-switch>
        </div>
      }
    </form>
  `,
  styles: `
    pickline-switch {
      display: block;
      margin-bottom: var(--space-3);
    }

    .details {
      margin: 0 0 var(--space-4) var(--space-6);
    }
  `,
})
export class SettingsMaintenancePrivacyComponent extends MaintenanceSettingsSection {
  /**
   * Only the group is kept, yet hiding a person still clears the details, as the subscriptions sit
   * on the controls themselves. Made without settings, it begins with all six off.
   */
  protected readonly form = new MaintenancePrivacyForm().formGroup;
  protected readonly value = controlValueSignal(this.form);
}
