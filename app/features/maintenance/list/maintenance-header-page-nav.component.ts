import { ChangeDetectionStrategy, Component, input } from '@angular/core';
import { HeaderPageNavComponent } from '@app/shell/sidebar/header-page-nav.component';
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

  protected readonly pages = [
    { label: $localize`Requests`, route: MaintenanceRoute.List },
    { label: $localize`Requests Board`, route: MaintenanceBoardRoute.List },
    { label: $localize`Recurring`, route: MaintenanceRecurringRoute.List },
  ];
}
