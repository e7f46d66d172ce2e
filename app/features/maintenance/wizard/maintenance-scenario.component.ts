/*
 * Lets a landlord choose between the guided wizard and the full form, each a card with a link. The
 * constructor sets the breadcrumbs and builds the cards, and a property in the parameters of the
 * current route is carried on to whichever way is chosen.
 */
import { ChangeDetectionStrategy, Component, inject } from '@angular/core';
import { BreadcrumbService } from '@app/core/router/breadcrumb.service';
import { type Scenario, ScenarioPageComponent } from '@app/ui/patterns/scenario/scenario-page.component';
import { UIRouter } from '@uirouter/core';
import { MaintenanceRoute, maintenanceList } from '../api/maintenance-route';

/** In which way a landlord reports something. */
@Component({
  selector: 'maintenance-scenario',
  changeDetection: ChangeDetectionStrategy.OnPush,
  imports: [ScenarioPageComponent],
  template: `<scenario-page heading="How would you like to create a request?" i18n-heading [scenarios]="scenarios" />`,
})
export class MaintenanceScenarioComponent {
  /**
   * Assigned in the constructor because the links depend on the route.
   */
  protected readonly scenarios: readonly Scenario[];

  constructor() {
    const breadcrumbService = inject(BreadcrumbService);
    breadcrumbService.addLinkCrumb(maintenanceList.name, maintenanceList.link);
    breadcrumbService.addLinkCrumb($localize`Add request`);
    const { property_id } = inject(UIRouter).globals.params;
    // With property 12 both links end in "?property_id=12", without one nothing is added. It is
    // read once, so a parameter that changes later does not reach the links.
    const place = property_id ? `?property_id=${property_id}` : '';
    this.scenarios = [
      {
        title: $localize`Step by step`,
        description: $localize`We ask one question after another. The quickest way to report a problem.`,
        icon: 'ri-list-ordered-2',
        link: MaintenanceRoute.Wizard + place,
        test: 'simple',
      },
      {
        title: $localize`All on one page`,
        description: $localize`With tenants, equipment, dates and materials.`,
        icon: 'ri-file-list-3-line',
        link: MaintenanceRoute.Add + place,
        test: 'advance',
      },
    ];
  }
}
