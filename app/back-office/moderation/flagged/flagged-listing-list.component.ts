/*
 * Shows flagged listings in a filterable table where staff decide row by row. The `list` object
 * ties the parts together: it loads through the API with the current filter, describes the
 * columns, and asks the action service for the menu of a row. Its current value also goes to the
 * tabs, which take part of it along to the neighbouring lists. A separate button requests a
 * refresh of the partner feed.
 */
import { ChangeDetectionStrategy, Component, inject } from '@angular/core';
import { StaffPageNavComponent } from '@app/back-office/shell/shared/staff-page-nav.component';
import { fraudEStatus, fraudStatusOf } from '@app/back-office/users/api/fraud-e-status';
import { UserRowService } from '@app/back-office/users/api/user-row.service';
import { ListingReportReasonLabels } from '@app/features/listings/search/api/listing-report-labels';
import { BtnIconDirective } from '@app/ui/buttons/btn-icon.directive';
import { NotifyService } from '@app/ui/notify/notify.service';
import { ListPage } from '@app/ui/patterns/list/list-page';
import { ListPageModule } from '@app/ui/patterns/list/list-page.module';
import { drawnBy } from '@app/ui/patterns/table/column';
import { RowNoteComponent } from '@app/ui/patterns/table/row-note.component';
import { WordsPipe } from '@app/ui/services/text/words.pipe';
import { type FlaggedListing, flaggedListingEStatus } from '../api/flagged-listing';
import { FlaggedListingApi } from '../api/flagged-listing.api';
import { MODERATION_CHANGED } from '../api/moderation-changed';
import { FlaggedHomeComponent } from './flagged-home.component';
import { FlaggedListingActionService } from './flagged-listing-action.service';
import { FlaggedTabsComponent } from './flagged-tabs.component';
import { flaggedListingFilter } from './flagged.filters';

/** Homes that visitors have reported, and those that were declined and sent in again. */
@Component({
  selector: 'flagged-listing-list',
  changeDetection: ChangeDetectionStrategy.OnPush,
  imports: [BtnIconDirective, FlaggedTabsComponent, ListPageModule, StaffPageNavComponent],
  template: `
    <list-page heading="Flagged" i18n-heading [list]="list" [texts]="texts">
      <staff-page-nav listHeading />
      <flagged-tabs listPages [params]="list.value()" />
      <ng-template listActions>
        <button
          btn-icon
          color="neutral"
          data-test="refresh-feed"
          i18n-title
          icon="ri-refresh-line"
          title="Refresh feed"
          transparent
          type="button"
          (click)="refreshFeed()"
        ></button>
      </ng-template>
    </list-page>
  `,
})
export class FlaggedListingListComponent {
  private readonly flaggedListingActionService = inject(FlaggedListingActionService);
  private readonly flaggedListingApi = inject(FlaggedListingApi);
  private readonly notifyService = inject(NotifyService);
  private readonly userRowService = inject(UserRowService);

  protected readonly texts = {
    icon: 'ri-flag-line',
    empty: $localize`No flagged listings`,
    description: $localize`Nobody has reported a home.`,
    failed: $localize`The flagged listings could not be loaded`,
  };
  protected readonly list = new ListPage<FlaggedListing>({
    filter: flaggedListingFilter,
    take: 12,
    follows: MODERATION_CHANGED,
    // `custom` is spread last, so where both hold the same key its value wins over the filter's.
    load: ({ filter, custom }) => this.flaggedListingApi.getList({ ...filter, ...custom }),
    table: {
      columns: [
        {
          title: $localize`Listing`,
          cell: drawnBy(FlaggedHomeComponent, (item: FlaggedListing) => ({ item })),
          width: 'minmax(240px, 3fr)',
          card: 'title',
        },
        {
          title: $localize`Landlord`,
          person: ({ user_landlord: user }) => user,
          card: 'line',
          // A card leaves the email out, while the table shows it as the note to the landlord.
          note: ({ user_landlord: { email } }, { isCard }) => (isCard ? null : email),
          width: '2fr',
        },
        {
          title: $localize`Fraud status`,
          // Read from the landlord and not from the listing, so it describes the person behind the
          // home whatever the state of the home itself.
          status: ({ user_landlord }) => fraudStatusOf(user_landlord),
          options: fraudEStatus,
          card: 'line',
        },
        {
          title: $localize`Reported issue`,
          key: 'details',
          // Takes the first unresolved report only: with three of them, the other two are seen
          // through the Details action. An empty array leaves `report` undefined, and the guard
          // returns that instead of reading a type from it.
          text: ({ unresolved_reports: [report] }) => report && ListingReportReasonLabels[report.report_type],
          // The same guard as above. Without it, a listing with no unresolved reports would throw
          // on `report.message` while its row is drawn.
          note: ({ unresolved_reports: [report] }) => report && WordsPipe.transform(report.message, 15),
          card: 'note',
          width: '3fr',
        },
        {
          title: $localize`Listed on`,
          day: ({ published_at }) => published_at,
          // `:days:` names the placeholder for translators and is not printed: a value of 12 reads
          // `Days listed: 12`.
          note: ({ listed_in_days: days }) => $localize`Days listed: ${days}:days:`,
        },
        { title: $localize`Status`, status: ({ status }) => status, options: flaggedListingEStatus },
      ],
      // The row leads to the landlord. The home's own public page is linked from the title in the
      // first column.
      link: ({ user_landlord: user }) => this.userRowService.link(user),
      detail: drawnBy(RowNoteComponent, ({ decline_reason: reason }: FlaggedListing) =>
        reason ? { text: $localize`Declined: ${reason}:reason:` } : null,
      ),
      // The menu is worked out from the row's own status and reports, so a row that has been
      // decided loses its Unflag and Decline once the list holds its new status.
      actions: (listing) => this.flaggedListingActionService.actionsFor(listing),
    },
  });

  /**
   * The notice waits for the request. If that is rejected, the method ends there and no success is
   * announced. The list on the page is not reloaded by this, as the refresh concerns the feed.
   */
  protected async refreshFeed(): Promise<void> {
    await this.flaggedListingApi.refreshFeed();
    this.notifyService.success($localize`Partner sites read the listings again`);
  }
}
