/*
 * Lists reported profiles of one kind, with a single component serving both renters and service
 * pros. The kind is taken from the router at creation and goes with the filter to the list
 * service, which brings both kinds into one shape that the columns can share. The action service
 * supplies the row menus. A deactivated profile that has a forced deactivation also carries its
 * reason as the row's detail.
 */
import { ChangeDetectionStrategy, Component, inject } from '@angular/core';
import { StaffPageNavComponent } from '@app/back-office/shell/shared/staff-page-nav.component';
import { fraudEStatus, fraudStatusOf } from '@app/back-office/users/api/fraud-e-status';
import { UserRowService } from '@app/back-office/users/api/user-row.service';
import { ListPage } from '@app/ui/patterns/list/list-page';
import { ListPageModule } from '@app/ui/patterns/list/list-page.module';
import { drawnBy } from '@app/ui/patterns/table/column';
import { RowNoteComponent } from '@app/ui/patterns/table/row-note.component';
import { WordsPipe } from '@app/ui/services/text/words.pipe';
import { UIRouter } from '@uirouter/core';
import {
  type FlaggedProfile,
  FlaggedProfileStatus,
  FlaggedProfileType,
  flaggedProfileEStatus,
  profileReportReasonI18n,
} from '../api/flagged-profile';
import { MODERATION_CHANGED } from '../api/moderation-changed';
import { FlaggedProfileActionService } from './flagged-profile-action.service';
import { FlaggedProfileListService } from './flagged-profile-list.service';
import { FlaggedTabsComponent } from './flagged-tabs.component';
import { flaggedProfileFilter } from './flagged.filters';

/** What people show of themselves, and others have reported: renters, or service pros. */
@Component({
  selector: 'flagged-profile-list',
  changeDetection: ChangeDetectionStrategy.OnPush,
  imports: [FlaggedTabsComponent, ListPageModule, StaffPageNavComponent],
  template: `
    <list-page heading="Flagged" i18n-heading [list]="list" [texts]="texts">
      <staff-page-nav listHeading />
      <flagged-tabs listPages [params]="list.value()" />
    </list-page>
  `,
})
export class FlaggedProfileListComponent {
  private readonly flaggedProfileActionService = inject(FlaggedProfileActionService);
  private readonly flaggedProfileListService = inject(FlaggedProfileListService);
  private readonly userRowService = inject(UserRowService);
  /**
   * Read once, when the component is created, so a living instance does not follow a later change
   * of `kind`. Any value other than `business_profiles`, a missing one included, means renter
   * profiles.
   */
  private readonly type =
    inject(UIRouter).globals.params['kind'] === 'business_profiles' ? FlaggedProfileType.BusinessProfile : FlaggedProfileType.RentalProfile;

  protected readonly texts = {
    icon: 'ri-flag-line',
    empty: $localize`No flagged profiles`,
    description: $localize`Nobody has reported a profile.`,
    failed: $localize`The flagged profiles could not be loaded`,
  };
  protected readonly list = new ListPage<FlaggedProfile>({
    filter: flaggedProfileFilter,
    take: 12,
    follows: MODERATION_CHANGED,
    // Filter and `custom` stay apart here, because the service renames some of the filter's keys
    // and passes `custom` on as it is.
    load: ({ filter, custom }) => this.flaggedProfileListService.getList(this.type, filter, custom),
    table: {
      columns: [
        {
          title: $localize`User`,
          // Present for both kinds, because the list service renames a renter profile's `owner` to
          // `user`.
          person: ({ user }) => user,
          note: ({ user }, { isCard }) => (isCard ? null : user.email),
          tooltip: ({ user }) => this.userRowService.tooltip(user),
          width: '3fr',
        },
        { title: $localize`Fraud status`, status: ({ user }) => fraudStatusOf(user), options: fraudEStatus, card: 'line' },
        {
          title: $localize`Reported issue`,
          key: 'details',
          // Only the first report is shown, and the rest are left to the Details action. Without
          // any report the guard yields `undefined` instead of failing on `report.type`.
          text: ({ reports: [report] }) => report && profileReportReasonI18n[report.type],
          // Without a report the pipe is still called, with `undefined` as its text.
          note: ({ reports: [report] }) => WordsPipe.transform(report?.details, 15),
          card: 'note',
          width: '3fr',
        },
        {
          title: $localize`Reported by`,
          // Name and email come from the same first report as the issue column, so the two columns
          // of a row speak of one report.
          text: ({ reports: [report] }) => report?.name,
          note: ({ reports: [report] }) => report?.email,
          width: '2fr',
        },
        { title: $localize`Active since`, day: ({ activated_at }) => activated_at, none: () => '' },
        { title: $localize`Status`, status: ({ status }) => status, options: flaggedProfileEStatus },
      ],
      // Both kinds of profile lead to the user behind them, not to a page of the profile.
      link: ({ user }) => this.userRowService.link(user),
      detail: drawnBy(RowNoteComponent, ({ forcedDeactivation, status }: FlaggedProfile) =>
        status === FlaggedProfileStatus.Deactivated && forcedDeactivation
          ? { text: $localize`Deactivated: ${forcedDeactivation.reason}:reason:` }
          : null,
      ),
      // The profile arrives with the `type` that the list service has added. Unflag and deactivate
      // rely on it to choose the right counter.
      actions: (profile) => this.flaggedProfileActionService.actionsFor(profile),
    },
  });
}
