/*
 * Shows the page title together with links to the other views of maintenance requests. The title
 * comes from the parent, the links are put together once when the component is created, and the
 * shared header component draws both.
 */
import { ChangeDetectionStrategy, Component, inject, input } from '@angular/core';
import { FeatureFlagKey } from '@app/back-office/system/api/feature-flag-key';
import { HeaderPageNavComponent } from '@app/shell/sidebar/header-page-nav.component';
import { MediaService } from '@app/ui/services/viewport/media.service';
import { MaintenanceRecurringStatus } from '../api/maintenance-recurring';
import { MaintenanceBoardRoute, MaintenanceRecurringRoute, MaintenanceRoute } from '../api/maintenance-route';

/** The title of a list of requests: `<maintenance-header-page-nav listHeading title="Requests" />`. */
@Component({
  selector: 'maintenance-header-page-nav',
  changeDetection: ChangeDetectionStrategy.OnPush,
  imports: [HeaderPageNavComponent],
  template: '<header-page-nav [pages]="pages" [title]="title()" />',
})
export class MaintenanceHeaderPageNavComponent {
  readonly title = input.required<string>();

  /**
   * The screen size is read a single time here, so a window resized later keeps the links it
   * started with. The details view also carries a feature flag, and the recurring link opens with
   * the active ones chosen.
   */
  protected readonly pages = [
    { label: $localize`Requests`, route: MaintenanceRoute.List },
    // Phones have no room for both.
    ...(inject(MediaService).isMobile()
      ? []
      : [{ label: $localize`Details view`, route: MaintenanceRoute.DetailsView, flag: FeatureFlagKey.RequestDetailView }]),
    { label: $localize`Requests Board`, route: MaintenanceBoardRoute.List },
    { label: $localize`Recurring`, route: MaintenanceRecurringRoute.List, queryParams: { display: MaintenanceRecurringStatus.Active } },
  ];
}
