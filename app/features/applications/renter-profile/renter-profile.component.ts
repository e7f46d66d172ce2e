/*
 * Frames the search preferences form as a settings page with a heading and breadcrumbs. It keeps
 * no state and passes nothing to the form, which loads and saves by itself.
 */
import { ChangeDetectionStrategy, Component, inject } from '@angular/core';
import { BreadcrumbService } from '@app/core/router/breadcrumb.service';
import { SettingsRoute } from '@app/features/settings/api/settings-route';
import {
  AccountSettingsLayoutComponent,
  AccountSettingsLayoutLabelDirective,
} from '@app/features/settings/shared/account-settings-layout.component';
import { RenterProfileSearchPreferencesComponent } from './renter-profile-search-preferences.component';

@Component({
  selector: 'renter-profile',
  changeDetection: ChangeDetectionStrategy.OnPush,
  imports: [AccountSettingsLayoutComponent, AccountSettingsLayoutLabelDirective, RenterProfileSearchPreferencesComponent],
  template: `
    <account-settings-layout>
      <account-settings-layout-label i18n>Public renter profile</account-settings-layout-label>
      <renter-profile-search-preferences />
    </account-settings-layout>
  `,
})
export class RenterProfileComponent {
  constructor() {
    // Held only in the constructor, as the trail is set once per visit to the page.
    const breadcrumbs = inject(BreadcrumbService);
    // Crumbs are added from the outside in: first the link back to the settings, then the current
    // page, which is plain text.
    breadcrumbs.addLinkCrumb($localize`Settings`, SettingsRoute.List);
    breadcrumbs.addCrumb($localize`Public renter profile`);
  }
}
