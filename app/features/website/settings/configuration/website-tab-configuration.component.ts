/*
 * Puts the configuration tab together: the settings layout is told which tab it holds and hands a
 * website to the template as its implicit value. The sitemap, the style and media and the home
 * details sections get that same object as their settings. The component has no state or logic of
 * its own.
 */
import { ChangeDetectionStrategy, Component } from '@angular/core';
import { WebsiteSettingsLayoutComponent } from '../website-settings-layout.component';
import { WebsiteHomeDetailsComponent } from './website-home-details.component';
import { WebsiteSitemapComponent } from './website-sitemap.component';
import { WebsiteStyleMediaComponent } from './website-style-media.component';

@Component({
  selector: 'website-tab-configuration',
  changeDetection: ChangeDetectionStrategy.OnPush,
  imports: [WebsiteHomeDetailsComponent, WebsiteSettingsLayoutComponent, WebsiteSitemapComponent, WebsiteStyleMediaComponent],
  template: `
    <website-settings-layout tab="configuration">
      <ng-template let-website>
        <div class="m-panel-main-shadow settings-sections">
          <website-sitemap [settings]="website" />
          <website-style-media [settings]="website" />
          <website-home-details [settings]="website" />
        </div>
      </ng-template>
    </website-settings-layout>
  `,
})
export class WebsiteTabConfigurationComponent {}
