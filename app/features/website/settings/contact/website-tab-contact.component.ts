import { ChangeDetectionStrategy, Component } from '@angular/core';
import { WebsiteSettingsLayoutComponent } from '../website-settings-layout.component';
import { WebsiteLocationsComponent } from './website-locations.component';
import { WebsiteSocialsComponent } from './website-socials.component';
import { WebsiteTeamComponent } from './website-team.component';

/** Whom visitors can turn to. */
@Component({
  selector: 'website-tab-contact',
  changeDetection: ChangeDetectionStrategy.OnPush,
  imports: [WebsiteLocationsComponent, WebsiteSettingsLayoutComponent, WebsiteSocialsComponent, WebsiteTeamComponent],
  template: `
    <website-settings-layout tab="contact">
      <ng-template let-website>
        <div class="m-panel-main-shadow settings-sections">
          <website-team data-test="website-contacts" [settings]="website" />
          <website-locations data-test="website-locations" [settings]="website" />
          <website-socials data-test="website-social" [settings]="website" />
        </div>
      </ng-template>
    </website-settings-layout>
  `,
})
export class WebsiteTabContactComponent {}
