/*
 * Shows two tab links that lead to the roles page and the property page, with targets taken from
 * `TeamManagementRoute`.
 */
import { ChangeDetectionStrategy, Component } from '@angular/core';
import { TabLinkDirective } from '@app/ui/tabs/tab-actions';
import { TabsComponent } from '@app/ui/tabs/tabs.component';
import { TeamManagementRoute } from '../api/team-management-route';

@Component({
  selector: 'team-management-tabs',
  changeDetection: ChangeDetectionStrategy.OnPush,
  imports: [TabLinkDirective, TabsComponent],
  template: `
    <tabs>
      <a data-test="roles-permissions" i18n [tabLink]="TeamManagementRoute.Team">Roles & Permissions</a>
      <a data-test="property-permissions" i18n [tabLink]="TeamManagementRoute.Property">Property Permissions</a>
    </tabs>
  `,
})
export class TeamManagementTabsComponent {
  /**
   * A template sees the members of its class and not the imports, hence this field.
   */
  protected readonly TeamManagementRoute = TeamManagementRoute;
}
