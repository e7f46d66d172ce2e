import { ChangeDetectionStrategy, Component } from '@angular/core';
import { MaintenanceSettingsLayoutComponent } from './maintenance-settings-layout.component';
import { SettingsMaintenanceCommunicationComponent } from './sections/settings-maintenance-communication.component';
import { SettingsMaintenancePrivacyComponent } from './sections/settings-maintenance-privacy.component';
import { SettingsMaintenanceRecurringDaysComponent } from './sections/settings-maintenance-recurring-days.component';

/** Who learns what of a request. */
@Component({
  selector: 'maintenance-settings-request',
  changeDetection: ChangeDetectionStrategy.OnPush,
  imports: [
    MaintenanceSettingsLayoutComponent,
    SettingsMaintenanceCommunicationComponent,
    SettingsMaintenancePrivacyComponent,
    SettingsMaintenanceRecurringDaysComponent,
  ],
  template: `
    <maintenance-settings-layout i18n-name name="Request settings">
      <ng-template let-settings>
        <settings-maintenance-recurring-days [settings]="settings" />
        <settings-maintenance-privacy [settings]="settings" />
        <settings-maintenance-communication [settings]="settings" />
      </ng-template>
    </maintenance-settings-layout>
  `,
})
export class MaintenanceSettingsRequestComponent {}
