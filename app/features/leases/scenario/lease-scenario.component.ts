/*
 * Offers two ways to move in a tenant, step by step or all on one page, each with its own link.
 * Where the links lead depends on the parameters of the route: with an id both start from that
 * tenant, without one from the unit.
 */
import { ChangeDetectionStrategy, Component, inject } from '@angular/core';
import { BreadcrumbService } from '@app/core/router/breadcrumb.service';
import { TenantRoute } from '@app/features/contacts/contact/api/contact-route';
import { type Scenario, ScenarioPageComponent } from '@app/ui/patterns/scenario/scenario-page.component';
import { UIRouter } from '@uirouter/core';
import { LeaseRoute } from '../api/lease-route';

/** In which way a landlord moves somebody in. */
@Component({
  selector: 'lease-scenario',
  changeDetection: ChangeDetectionStrategy.OnPush,
  imports: [ScenarioPageComponent],
  template: `<scenario-page heading="How would you like to move in a tenant?" i18n-heading [scenarios]="scenarios" />`,
})
export class LeaseScenarioComponent {
  protected readonly scenarios: readonly Scenario[];

  constructor() {
    inject(BreadcrumbService).addLinkCrumb($localize`Move in`);
    // Read once, so the links don't follow a later change of the parameters. With id 256 they are
    // TenantRoute.LeaseWizard(256) and TenantRoute.LeaseAdd(256); without an id the route has to
    // carry property_id and unit_id, as both go into the links.
    const { id, property_id, unit_id } = inject(UIRouter).globals.params;
    this.scenarios = [
      {
        title: $localize`Step by step`,
        description: $localize`We ask one question after another. The quickest way for a simple lease.`,
        icon: 'ri-list-ordered-2',
        link: id ? TenantRoute.LeaseWizard(id) : LeaseRoute.Wizard(property_id, unit_id),
        test: 'simple',
      },
      {
        title: $localize`All on one page`,
        description: $localize`With dependents, utilities and further charges. It can be saved as a draft.`,
        icon: 'ri-file-list-3-line',
        link: id ? TenantRoute.LeaseAdd(id) : LeaseRoute.Classic(property_id, unit_id),
        test: 'advance',
      },
    ];
  }
}
