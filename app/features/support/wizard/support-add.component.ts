/*
 * Lets the user choose between asking for help and sharing an idea, each a scenario that leads to
 * its own route. The list is fixed when the component is created and handed to the scenario page,
 * which does the display. The constructor only sets the breadcrumbs.
 */
import { ChangeDetectionStrategy, Component, inject } from '@angular/core';
import { BreadcrumbService } from '@app/core/router/breadcrumb.service';
import { type Scenario, ScenarioPageComponent } from '@app/ui/patterns/scenario/scenario-page.component';
import { SupportAddRoute, TicketRoute } from '../api/ticket-route';

/** A question, or an idea. */
@Component({
  selector: 'support-add',
  changeDetection: ChangeDetectionStrategy.OnPush,
  imports: [ScenarioPageComponent],
  template: `<scenario-page heading="What can we do for you?" i18n-heading [scenarios]="scenarios" />`,
})
export class SupportAddComponent {
  protected readonly scenarios: readonly Scenario[] = [
    {
      title: $localize`Ask for help`,
      description: $localize`We look for an answer with you. If there is none, our support takes over.`,
      icon: 'ri-questionnaire-line',
      link: SupportAddRoute.Wizard,
      test: 'ask',
    },
    {
      title: $localize`Share an idea`,
      description: $localize`Tell us what would make your work easier.`,
      icon: 'ri-lightbulb-flash-line',
      link: SupportAddRoute.Idea,
      test: 'idea',
    },
  ];

  constructor() {
    const breadcrumbService = inject(BreadcrumbService);
    breadcrumbService.addLinkCrumb($localize`Tickets`, TicketRoute.List);
    // The crumbs are added from the outer page inwards. This one gets no link, as it names the
    // page that is already open.
    breadcrumbService.addLinkCrumb($localize`Add ticket`);
  }
}
