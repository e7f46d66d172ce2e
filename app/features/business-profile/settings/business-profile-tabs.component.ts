/*
 * Links the two pages of the business profile as tabs, with the targets taken from the shared
 * routes. It keeps no state of its own.
 */
import { ChangeDetectionStrategy, Component } from '@angular/core';
import { TabLinkDirective } from '@app/ui/tabs/tab-actions';
import { TabsComponent } from '@app/ui/tabs/tabs.component';
import { BusinessProfileRoute } from '../api/business-profile-route';

@Component({
  selector: 'business-profile-tabs',
  changeDetection: ChangeDetectionStrategy.OnPush,
  imports: [TabLinkDirective, TabsComponent],
  template: `
    <tabs>
      <a data-test="business-profile" i18n [tabLink]="route.Profile">Business profile</a>
      <a data-test="job-preferences" i18n [tabLink]="route.JobPreferences">Job preferences</a>
    </tabs>
  `,
})
export class BusinessProfileTabsComponent {
  /**
   * A template cannot see imports, so the routes are offered as a field.
   */
  protected readonly route = BusinessProfileRoute;
}
