/*
 * Shows one application as a compact card with the person, the status and a menu, and a full-width
 * row for the screening if there is one. The link on the name is stretched over the card by its
 * ::after, which is placed against the host, so the host has to stay position: relative. The menu
 * gets a z-index to lie above that link; otherwise a tap on it could open the application instead.
 */
import { ChangeDetectionStrategy, Component, input } from '@angular/core';
import { RouterLinkDirective } from '@app/core/links/router-link.directive';
import { PropertyNamePipe } from '@app/features/properties/pickers/property-name.pipe';
import { AvatarComponent } from '@app/ui/display/avatar/avatar.component';
import { EStatusComponent } from '@app/ui/display/status/e-status.component';
import { MomentFormatPipe } from '@app/ui/services/dates/moment-format.pipe';
import { ViewholderPipe } from '@app/ui/services/text/viewholder.pipe';
import type { Application } from '../api/application';
import { applicationStatusIconBadge } from '../api/application-labels';
import { ApplicationActionMenuComponent } from '../shared/application-action-menu.component';
import { ApplicationListCardScreeningProgressComponent } from './application-list-card-screening-progress.component';
import { applicationLink, companionsOf, personOf } from './listed-application';

/** A row for phones. */
@Component({
  selector: 'landlord-application-card',
  changeDetection: ChangeDetectionStrategy.OnPush,
  imports: [
    ApplicationActionMenuComponent,
    ApplicationListCardScreeningProgressComponent,
    AvatarComponent,
    EStatusComponent,
    MomentFormatPipe,
    PropertyNamePipe,
    RouterLinkDirective,
    ViewholderPipe,
  ],
  template: `
    @let shown = item();
    @let person = personOf(shown);
    <avatar [item]="person" />
    <div class="who">
      <a data-test="view" [routerLink]="link(shown)">{{ person.name | viewholder }}</a>
      @if (!isInLane()) {
        <small data-test="home">{{ shown.property | propertyName: shown.unit?.name }}</small>
      }
      @if (companionsOf(shown); as others) {
        <small data-test="companions" i18n>with {{ others }}</small>
      } @else if (shown.submitted_at; as day) {
        <small data-test="applied">{{ day | momentFormat: 'date' }}</small>
      }
    </div>
    <e-status data-test="status" isIcon [options]="statuses" [status]="shown.status" />
    <application-action-menu data-test="dots-menu" showViewActions [application]="shown" />
    @if (shown.screenings.length) {
      <application-list-card-screening-progress [screenings]="shown.screenings" />
    }
  `,
  styles: `
    :host {
      position: relative;
      display: grid;
      grid-template-columns: auto minmax(0, 1fr) auto auto;
      gap: var(--space-3);
      align-items: center;
      padding: 12px 14px;
      border-radius: var(--radius-lg);
      background: var(--surface);
      box-shadow: var(--shadow-1);
    }

    .who {
      display: grid;
      gap: 1px;
    }

    a {
      overflow: hidden;
      color: var(--ink);
      font-weight: 620;
      text-decoration: none;
      text-overflow: ellipsis;
      white-space: nowrap;

      /* All of the card opens it. */
      &::after {
        position: absolute;
        inset: 0;
        content: '';
      }
    }

    small {
      overflow: hidden;
      color: var(--muted);
      font-size: var(--text-sm);
      text-overflow: ellipsis;
      white-space: nowrap;
    }

    application-action-menu {
      z-index: 1;
      margin-inline-end: -8px;
    }

    application-list-card-screening-progress {
      grid-column: 1 / -1;
    }
  `,
})
export class LandlordApplicationCardComponent {
  readonly item = input.required<Application>();
  /** Its heading names the home already. */
  readonly isInLane = input(false);

  /**
   * The card shows these as icons, with the same options that the table uses for its status.
   */
  protected readonly statuses = applicationStatusIconBadge;
  /**
   * Called with the application to get the target of the one link that covers the card.
   */
  protected readonly link = applicationLink;
  /**
   * Decides the last line below the name: with companions the card names them and leaves out the
   * date, otherwise it shows the day of submission. An application with neither has no such line.
   */
  protected readonly companionsOf = companionsOf;
  /**
   * Gives the avatar and the text of the link from one call, so both show the same person.
   */
  protected readonly personOf = personOf;
}
