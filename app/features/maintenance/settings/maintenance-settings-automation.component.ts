import { ChangeDetectionStrategy, Component } from '@angular/core';
import { MaintenanceSettingsLayoutComponent } from './maintenance-settings-layout.component';
import { SettingsMaintenanceAssigneeComponent } from './sections/settings-maintenance-assignee.component';
import { SettingsMaintenanceOwnersComponent } from './sections/settings-maintenance-owners.component';
import { SettingsMaintenanceReviewComponent } from './sections/settings-maintenance-review.component';

/** What happens to requests by itself. */
@Component({
  selector: 'maintenance-settings-automation',
  changeDetection: ChangeDetectionStrategy.OnPush,
  imports: [
    MaintenanceSettingsLayoutComponent,
    SettingsMaintenanceAssigneeComponent,
    SettingsMaintenanceOwnersComponent,
    SettingsMaintenanceReviewComponent,
  ],
  template: `
    <maintenance-settings-layout i18n-name name="Automation settings">
      <ng-template let-settings>
        <settings-maintenance-assignee [settings]="settings" />
        <settings-maintenance-owners [settings]="settings" />
        <settings-maintenance-review [settings]="settings" />
      </ng-template>
    </maintenance-settings-layout>
  `,
})
export class MaintenanceSettingsAutomationComponent {}
