/*
 * Offers one switch: whether a request reported by a tenant or service pro gets its messenger
 * channel at once. The component only declares the form and its texts. The base class finds the
 * stored value by the name of the control, disables the form without the edit right and dispatches
 * the update, while `settingsForm` gets all of this through its inputs.
 */
import { ChangeDetectionStrategy, Component } from '@angular/core';
import { FormControl, FormGroup } from '@angular/forms';
import { LinkDirective } from '@app/ui/buttons/link.directive';
import { SupportSiteUrlDirective } from '@app/ui/display/external-link/support-site-url.directive';
import { SettingsModule } from '@app/ui/display/settings/settings.module';
import { PicklineFormsModule } from '@app/ui/forms/pickline-forms.module';
import { SettingsFormComponent } from '@app/ui/patterns/form/settings-form.component';
import { MaintenanceSettingsSection } from './maintenance-settings-section';

/** Whether what others report has a conversation at once. */
@Component({
  selector: 'settings-maintenance-communication',
  changeDetection: ChangeDetectionStrategy.OnPush,
  imports: [LinkDirective, PicklineFormsModule, SettingsFormComponent, SettingsModule, SupportSiteUrlDirective],
  template: `
    <form settingsForm [formGroup]="form" [right]="right" [send]="save" [stored]="stored()">
      <settings-fieldset-title data-test="communication-title" i18n> Communication settings </settings-fieldset-title>
      <settings-fieldset-description data-test="communication-description" i18n>
        You can communicate with connected Tenant and Service Pro via the “Maintenance Requests“ chat.
        <a data-test="learn-more" link [supportSiteUrl]="faq.COMMUNICATION"> Learn more </a>
      </settings-fieldset-description>
      <pickline-switch data-test="create-threads-by-others" formControlName="create_threads_by_others" i18n>
        Automatically create new message channel
      </pickline-switch>
      <small i18n>
        The system will automatically create new messenger channel for each maintenance request created by your Tenant or Service Pro.
      </small>
    </form>
  `,
})
export class SettingsMaintenanceCommunicationComponent extends MaintenanceSettingsSection {
  /**
   * The name must match the field in `MaintenanceSettings`, as the stored value is looked up and
   * sent under it. With this one control an update is `{ create_threads_by_others: false }`, say,
   * and leaves the other subjects out. Being non-nullable, the control goes back to true, not
   * null, when reset without a value.
   */
  protected readonly form = new FormGroup({ create_threads_by_others: new FormControl(true, { nonNullable: true }) });
}
