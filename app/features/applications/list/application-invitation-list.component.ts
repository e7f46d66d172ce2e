/*
 * Loads a renter's invitations and shows them as cards, two at a time. The list object holds
 * items, loading state and failure, and both the template and the host bindings read from it. A
 * card that emits ignore makes the whole list load again, so the host decides what is left. With
 * neither a failure nor any items, the visible class is absent, and with it the spacing and border
 * that would otherwise set off an empty space.
 */
import { ChangeDetectionStrategy, Component, inject } from '@angular/core';
import type { JsonApiQuery } from '@app/core/http/json-api-query';
import { LinkDirective } from '@app/ui/buttons/link.directive';
import { ListPage } from '@app/ui/patterns/list/list-page';
import type { ApplicationInvitationRecord } from '../api/application-invitation';
import { ApplicationEvent } from '../api/application-event';
import { ApplicationInvitationApi } from '../api/application-invitation.api';
import { ApplicationInvitationCardComponent } from './application-invitation-card.component';

/**
 * A home is reached either through the listing or through the application, so both paths down to
 * the property are included, and the card takes whichever is there. Of the application itself no
 * fields are asked for, because the card only needs to know that it exists and which unit it has.
 */
const shown: Partial<JsonApiQuery<ApplicationInvitationRecord>> = {
  fields: { listings: ['status'], application: [], units: ['name'], property: ['name', 'type', 'fullAddress'], user: ['name'] },
  include: ['application', 'application.unit', 'application.unit.property', 'listing', 'listing.unit', 'listing.unit.property', 'sender'],
};

/** Above a renter’s applications. Without any, nothing is there. */
@Component({
  selector: 'application-invitation-list',
  changeDetection: ChangeDetectionStrategy.OnPush,
  imports: [ApplicationInvitationCardComponent, LinkDirective],
  template: `
    @if (list.hasFailed()) {
      <p role="status">
        <ng-container i18n>Your invitations could not be loaded.</ng-container>
        <button link type="button" i18n [attr.aria-disabled]="list.isLoading() || null" (click)="list.reload()">Try again</button>
      </p>
    } @else if (list.items()?.length) {
      <div class="cards">
        @for (invitation of list.items(); track invitation.id) {
          <application-invitation-card
            [attr.data-test]="(invitation.listing ?? invitation.application)?.unit?.property?.fullAddress"
            [item]="invitation"
            (ignore)="list.reload()"
          />
        }
      </div>
      @if (list.hasNext()) {
        <button link type="button" data-test="show-more" i18n [attr.aria-disabled]="list.isLoading() || null" (click)="list.showNext()">
          Show more
        </button>
      }
    }
  `,
  styles: `
    :host(.visible) {
      display: grid;
      gap: var(--space-3);
      justify-items: center;
      margin-bottom: var(--space-4);
      padding-bottom: var(--space-4);
      border-bottom: 1px solid var(--line);
    }

    p {
      display: flex;
      gap: var(--space-2);
      justify-self: start;
      margin: 0;
      color: var(--muted);
    }

    .cards {
      display: grid;
      grid-template-columns: repeat(auto-fill, minmax(min(100%, 400px), 1fr));
      gap: var(--space-3);
      width: 100%;
    }

    @media (max-width: 767.98px) {
      :host(.visible) {
        padding-bottom: 0;
        border: 0;
      }
    }
  `,
  host: { '[class.visible]': 'list.hasFailed() || !!list.items()?.length', '[attr.aria-busy]': '!list.items() && list.isLoading()' },
})
export class ApplicationInvitationListComponent {
  private readonly applicationInvitationApi = inject(ApplicationInvitationApi);

  /**
   * With appends, further invitations join those already shown instead of replacing them. Five
   * invitations thus appear as 2, then 4, then 5, after which hasNext hides the button.
   */
  protected readonly list = new ListPage({
    appends: true,
    take: 2,
    follows: ApplicationEvent.Invited,
    // Only custom is taken over from the list's query, and it is added to the fixed fields and
    // relations above.
    load: ({ custom }) => this.applicationInvitationApi.getList({ ...shown, custom }),
  });
}
