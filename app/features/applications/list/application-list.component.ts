/*
 * Builds the page of a renter's applications: a link to the search for homes, the invitations, and
 * a card for each application. The list object loads the applications, and listRows hands them to
 * the template. The invitations have a list of their own, so one can fail or load again without
 * the other.
 */
import { ChangeDetectionStrategy, Component, inject } from '@angular/core';
import { CounterType } from '@app/core/counters/counter-type';
import { RouterLinkDirective } from '@app/core/links/router-link.directive';
import { UserNamePipe } from '@app/core/user/user-name.pipe';
import { TransactionEvent } from '@app/features/accounting/transaction/api/transaction-event';
import { ListingSearchRoute } from '@app/features/listings/search/api/listing-search-route';
import { CounterBadgeComponent } from '@app/ui/display/status/counter-badge.component';
import { ListPage } from '@app/ui/patterns/list/list-page';
import { ListPageModule } from '@app/ui/patterns/list/list-page.module';
import { MediaService } from '@app/ui/services/viewport/media.service';
import { ApplicationEvent } from '../api/application-event';
import { ApplicationJsonApi } from '../api/application-json.api';
import { ApplicationInvitationListComponent } from './application-invitation-list.component';
import { ApplicationListCardComponent } from './application-list-card.component';
import { applicationListFilter } from './application-list.filter';
import { listedApplications } from './listed-applications';

/** A renter’s applications, below those to which somebody has invited them. */
@Component({
  selector: 'application-list',
  changeDetection: ChangeDetectionStrategy.OnPush,
  imports: [
    ApplicationInvitationListComponent,
    ApplicationListCardComponent,
    CounterBadgeComponent,
    ListPageModule,
    RouterLinkDirective,
    UserNamePipe,
  ],
  template: `
    <list-page [heading]="heading" [isTable]="!isMobile()" [texts]="texts">
      <ng-template listActions>
        <a btn data-test="find-rental" icon="ri-search-line" [routerLink]="searchLink"
          ><ng-container i18n>Find a rental</ng-container><counter-badge [counterType]="fitting"
        /></a>
      </ng-template>
      <application-invitation-list listPages />
      <ng-template let-applications [listRows]="list">
        @for (application of applications; track application.id) {
          <application-list-card [attr.data-test]="application.profile.name | userName" [item]="application" />
        }
      </ng-template>
    </list-page>
  `,
  styles: `
    /* Its badge stands at its corner. */
    a {
      position: relative;
    }
  `,
})
export class ApplicationListComponent {
  private readonly applicationApi = inject(ApplicationJsonApi);

  /**
   * A signal that the template reads, so the page changes between table and plain layout when the
   * viewport does.
   */
  protected readonly isMobile = inject(MediaService).isMobile;
  protected readonly searchLink = ListingSearchRoute.Search;
  /** Homes that are what the renter looks for. */
  protected readonly fitting = CounterType.Nestora;
  protected readonly heading = $localize`Applications`;
  /**
   * An empty list and a failed one have separate texts, so a renter whose applications could not
   * be loaded is not told that there are none.
   */
  protected readonly texts = {
    icon: 'ri-file-list-2-line',
    empty: $localize`No applications`,
    description: $localize`You have not applied for a home yet.`,
    next: $localize`Follow the link of a listing or of an invitation: what you fill in is kept here.`,
    failed: $localize`Your applications could not be loaded`,
  };

  /**
   * Its filter is the same object from which the route takes its address and parameters. The two
   * have to stay the same, or the list would look for values that the route does not declare.
   */
  protected readonly list = new ListPage({
    filter: applicationListFilter,
    // Its landlord decides about it, and may record that the fee was paid.
    follows: [ApplicationEvent.Changed, TransactionEvent.Changed],
    // The list's query is spread last, so it wins wherever both have the same key. The fixed part
    // has to cover what a card reads: profile, meta and rules are used there without a check.
    load: (query) => this.applicationApi.getList({ ...listedApplications, ...query }),
  });
}
