/*
 * Lists the applications of a lead, each with a link to it, named after the home, and the date it
 * was submitted. The heading has the count inside its translated text, so a translation can place
 * the number where its grammar wants it. It loads nothing and checks no rights: the parent decides
 * whether it is shown at all.
 */
import { ChangeDetectionStrategy, Component, input } from '@angular/core';
import { RouterLinkDirective } from '@app/core/links/router-link.directive';
import { ApplicationRoute } from '@app/features/applications/api/application-route';
import { LinkDirective } from '@app/ui/buttons/link.directive';
import { DateFormatPipe } from '@app/ui/services/dates/date-format.pipe';
import type { Lead } from '../api/lead';

/** What they have submitted, with the homes. */
@Component({
  selector: 'lead-view-applications',
  changeDetection: ChangeDetectionStrategy.OnPush,
  imports: [LinkDirective, DateFormatPipe, RouterLinkDirective],
  template: `
    <h2>
      <i aria-hidden="true" class="ri-file-list-3-line"></i>
      <ng-container i18n>Submitted application {{ applications().length }}</ng-container>
    </h2>
    <ul>
      @for (application of applications(); track application.id) {
        <li>
          <i aria-hidden="true" class="ri-home-4-line"></i>
          <a link [routerLink]="link(application.id)">{{ application.home }}</a>
          <small>{{ application.submitted_at | dateFormat: 'shortdate' }}</small>
        </li>
      }
    </ul>
  `,
  styles: `
    :host {
      display: block;
      padding: var(--space-4) var(--space-5);
      border-top: 1px solid var(--line);
    }

    h2 {
      display: flex;
      gap: var(--space-3);
      margin-bottom: var(--space-3);
      font-size: var(--text-md);
    }

    ul {
      display: grid;
      gap: var(--space-2);
      margin: 0;
      padding: 0;
      list-style: none;
    }

    li {
      display: flex;
      gap: var(--space-3);
      align-items: baseline;

      > a {
        flex: 1;
        min-width: 0;
      }
    }

    i,
    small {
      color: var(--muted);
    }

    @media (max-width: 767.98px) {
      :host {
        padding: var(--space-4);
      }
    }
  `,
})
export class LeadViewApplicationsComponent {
  /**
   * The type is taken from the lead, so the two cannot drift apart. An empty list still draws the
   * heading, with a 0 and no rows below it.
   */
  readonly applications = input.required<Lead['applications']>();

  /**
   * A template reaches only the members of its class, so the route function is held here and
   * called with each application's id.
   */
  protected readonly link = ApplicationRoute.View;
}
