import { ChangeDetectionStrategy, Component, inject } from '@angular/core';
import { RouterLinkDirective } from '@app/core/links/router-link.directive';
import { BreadcrumbService } from '@app/core/router/breadcrumb.service';
import { TeamManagementRoute } from '@app/features/team/api/team-management-route';
import { LinkDirective } from '@app/ui/buttons/link.directive';
import { SettingsModule } from '@app/ui/display/settings/settings.module';
import { HeaderPageComponent, HeaderPageLeftDirective, HeaderPageTitleComponent } from '@app/ui/lists/header/header-page';

@Component({
  selector: 'settings-list-page',
  changeDetection: ChangeDetectionStrategy.OnPush,
  imports: [HeaderPageComponent, HeaderPageLeftDirective, HeaderPageTitleComponent, LinkDirective, RouterLinkDirective, SettingsModule],
  template: `
    <header-page>
      <header-page-left><header-page-title i18n>Settings</header-page-title></header-page-left>
    </header-page>
    <settings-layout>
      <settings-list>
        <settings-item icon="ri-team-line">
          <settings-item-title><a data-test="team" i18n [routerLink]="TeamManagementRoute.Team">Team</a></settings-item-title>
          <settings-item-description i18n>Invite colleagues, and decide what they see and do.</settings-item-description>
          <settings-item-links>
            <a link data-test="roles-permissions" i18n [routerLink]="TeamManagementRoute.Team">Roles & Permissions</a>
            <a link data-test="property-permissions" i18n [routerLink]="TeamManagementRoute.Property">Property Permissions</a>
          </settings-item-links>
        </settings-item>
      </settings-list>
    </settings-layout>
  `,
})
export class SettingsListComponent {
  protected readonly TeamManagementRoute = TeamManagementRoute;

  constructor() {
    inject(BreadcrumbService).addCrumb($localize`Settings`);
  }
}
