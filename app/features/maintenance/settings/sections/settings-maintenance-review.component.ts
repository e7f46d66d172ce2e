import { ChangeDetectionStrategy, Component } from '@angular/core';
import { FormControl, FormGroup } from '@angular/forms';
import { LinkDirective } from '@app/ui/buttons/link.directive';
import { SupportSiteUrlDirective } from '@app/ui/display/external-link/support-site-url.directive';
import { SettingsModule } from '@app/ui/display/settings/settings.module';
import { PicklineFormsModule } from '@app/ui/forms/pickline-forms.module';
import { SettingsFormComponent } from '@app/ui/patterns/form/settings-form.component';
import { MaintenanceSettingsSection } from './maintenance-settings-section';

/** Who says that a request is resolved. */
@Component({
  selector: 'settings-maintenance-review',
  changeDetection: ChangeDetectionStrategy.OnPush,
  imports: [LinkDirective, PicklineFormsModule, SettingsFormComponent, SettingsModule, SupportSiteUrlDirective],
  template: `
    <form settingsForm [formGroup]="form" [right]="right" [send]="save" [stored]="stored()">
      <settings-fieldset-title data-test="review-requests-title" i18n> Review requests settings </settings-fieldset-title>
      <settings-fieldset-description data-test="review-requests-description" i18n>
        Review maintenance requests that were assigned to Service Pros from your Contacts.
        <a link [supportSiteUrl]="faq.REVIEW_REQUESTS"> Learn more </a>
      </settings-fieldset-description>
      <pickline-switch data-test="should-be-reviewed" formControlName="should_be_reviewed" i18n> Review requests </pickline-switch>
      <small i18n>
        If review of request is enabled, Service Pro from your Contacts cannot resolve your request. You can allow Service Pro to resolve
        requests without your review by disabling this toggle.
      </small>
    </form>
  `,
})
export class SettingsMaintenanceReviewComponent extends MaintenanceSettingsSection {
  protected readonly form = new FormGroup({ should_be_reviewed: new FormControl(false, { nonNullable: true }) });
}
