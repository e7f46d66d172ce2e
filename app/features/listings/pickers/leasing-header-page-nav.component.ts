/*
 * Gives the lists about letting a common header: a fixed row of pages goes to `header-page-nav`
 * together with the title of the list that is open. As the row is kept here, a page is added or
 * moved once for all the lists that use this header.
 */
import { ChangeDetectionStrategy, Component, input } from '@angular/core';
import { FeatureFlagKey } from '@app/back-office/system/api/feature-flag-key';
import { PermissionSection } from '@app/core/permissions/permission-section';
import { ApplicationRoute } from '@app/features/applications/api/application-route';
import { HeaderPageNavComponent } from '@app/shell/sidebar/header-page-nav.component';
import { ListingRoute } from '../api/listing-route';

/** The title of a list about letting: `<leasing-header-page-nav listHeading title="Listings" />`. */
@Component({
  selector: 'leasing-header-page-nav',
  changeDetection: ChangeDetectionStrategy.OnPush,
  imports: [HeaderPageNavComponent],
  template: '<header-page-nav [pages]="pages" [title]="title()" />',
})
export class LeasingHeaderPageNavComponent {
  readonly title = input.required<string>();

  /**
   * Screenings go by the section of applications. Both kinds of leads share a section too, but
   * each has a feature flag of its own, so one can be on without the other.
   */
  protected readonly pages = [
    { label: $localize`Applications`, route: ApplicationRoute.Main, section: PermissionSection.Applications },
    { label: $localize`Screenings`, route: '/screening', section: PermissionSection.Applications },
    { label: $localize`Listings`, route: ListingRoute.List, section: PermissionSection.Listings },
    { label: $localize`Leads`, route: '/leads', section: PermissionSection.Leads, flag: FeatureFlagKey.Leads },
    { label: $localize`Premium leads`, route: '/premium_leads', section: PermissionSection.Leads, flag: FeatureFlagKey.ListingMatch },
  ];
}
