/*
 * Offers the choice between an individual and a company account before the wizard starts. Each
 * choice is a card with its own link, so nothing is stored here: the route that is followed
 * carries the answer. The constructor adds the breadcrumbs that lead here.
 */
import { ChangeDetectionStrategy, Component, inject } from '@angular/core';
import { BreadcrumbService } from '@app/core/router/breadcrumb.service';
import { SettingsRoute } from '@app/features/settings/api/settings-route';
import { type Scenario, ScenarioPageComponent } from '@app/ui/patterns/scenario/scenario-page.component';
import { SettingsPaymentRoute } from '../api/settings-payment-route';
import { StripeConnectWizardRoute } from '../api/stripe-connect-wizard-route';

/** Whose account it will be. */
@Component({
  selector: 'stripe-connect-wizard-scenario',
  changeDetection: ChangeDetectionStrategy.OnPush,
  imports: [ScenarioPageComponent],
  template: `<scenario-page heading="Who will be paid?" i18n-heading [scenarios]="scenarios" />`,
})
export class StripeConnectWizardScenarioComponent {
  /**
   * The link decides which route opens, while title and description only explain it. Each text
   * names the number that will be asked for, so it has to change along with the forms.
   */
  protected readonly scenarios: readonly Scenario[] = [
    {
      title: $localize`Individual`,
      description: $localize`You own your properties yourself. We ask for your Social Security Number.`,
      icon: 'ri-user-line',
      link: StripeConnectWizardRoute.Individual,
      test: 'individual',
    },
    {
      title: $localize`Company`,
      description: $localize`An LLC, a corporation or another company. We ask for its Employer Identification Number.`,
      icon: 'ri-building-line',
      link: StripeConnectWizardRoute.Business,
      test: 'business',
    },
  ];

  /**
   * Crumbs are added from the outermost page inwards. The last one has no link, since it stands
   * for this page.
   */
  constructor() {
    const breadcrumbs = inject(BreadcrumbService);
    breadcrumbs.addLinkCrumb($localize`Settings`, SettingsRoute.List);
    breadcrumbs.addLinkCrumb($localize`Online payments`, SettingsPaymentRoute.List);
    breadcrumbs.addCrumb($localize`Set up`);
  }
}
