/*
 * Shows staff where a user has signed in and which other people left the same traces. A single
 * RecordPage loads the whole activity, and five table definitions describe how its lists become
 * columns and links for the template. Generating a report takes time on the server, so the
 * component reloads after asking for it and also gives the page an event to follow.
 */
import { NgTemplateOutlet } from '@angular/common';
import { ChangeDetectionStrategy, Component, inject, input } from '@angular/core';
import { fraudEStatus, fraudStatusOf } from '@app/back-office/users/api/fraud-e-status';
import { UserProfileRoute } from '@app/back-office/users/api/user-profile-route';
import { ignoreFailedRequest } from '@app/core/http/ignore-failed-request';
import { userRoleLabelsI18n } from '@app/core/user/user-role-i18n';
import { BtnDefaultDirective } from '@app/ui/buttons/btn-default.directive';
import { FailurePlaceholderComponent } from '@app/ui/display/placeholders/failure-placeholder.component';
import {
  PlaceholderActionsDirective,
  PlaceholderDescriptionDirective,
  PlaceholderTitleDirective,
} from '@app/ui/display/placeholders/placeholder-slots';
import { PlaceholderComponent } from '@app/ui/display/placeholders/placeholder.component';
import { PanelMainPlaceholderComponent } from '@app/ui/panels/panel-main-placeholder.component';
import { RecordPage } from '@app/ui/patterns/record/record-page';
import type { RowTable } from '@app/ui/patterns/table/column';
import { ColumnTableComponent } from '@app/ui/patterns/table/column-table.component';
import { TabDirective, TabsComponent } from '@app/ui/tabs/tabs.component';
import { type AccountActivity, SharedTrace, type SuspiciousMatch, SuspiciousReportStatus } from '../api/account-activity';
import { FRAUD_CHANGED } from '../api/fraud-changed';
import { AdminAccountApi, FraudRadarApi } from '../api/fraud.api';

/**
 * Typed as a complete Record, so a new member of SharedTrace doesn't compile until it has a label
 * here.
 */
const sharedTraceI18n: Record<SharedTrace, string> = {
  [SharedTrace.Address]: $localize`IP address`,
  [SharedTrace.Browser]: $localize`Browser`,
  [SharedTrace.Card]: $localize`Card`,
};

/** Where a user has signed in, and who else has signed in there. */
@Component({
  selector: 'account-activity',
  changeDetection: ChangeDetectionStrategy.OnPush,
  imports: [
    BtnDefaultDirective,
    ColumnTableComponent,
    FailurePlaceholderComponent,
    NgTemplateOutlet,
    PanelMainPlaceholderComponent,
    PlaceholderActionsDirective,
    PlaceholderComponent,
    PlaceholderDescriptionDirective,
    PlaceholderTitleDirective,
    TabDirective,
    TabsComponent,
  ],
  templateUrl: './account-activity.component.html',
  styles: `
    section {
      padding: var(--space-5);
    }

    column-table + p {
      margin: var(--space-4) 0 0;
    }

    @media (max-width: 767.98px) {
      section {
        padding: var(--space-4);
      }
    }
  `,
})
export class AccountActivityComponent {
  /**
   * Used by generate(), while the page loads by the id that RecordPage passes in. Both must mean
   * the same user, or the reload would not show the report that was asked for.
   */
  readonly userId = input.required<number>();

  private readonly accountApi = inject(AdminAccountApi);
  private readonly fraudRadarApi = inject(FraudRadarApi);

  /**
   * Templates see the members of the class and not its imports, so the enum is put on the instance
   * to be compared there.
   */
  protected readonly status = SuspiciousReportStatus;
  /**
   * One request fills all five tables. The event is the one that announces a finished report,
   * which comes later than the answer to generate().
   */
  protected readonly page = new RecordPage<AccountActivity>({
    load: (id) => this.fraudRadarApi.getAuthActivityLog(id),
    follows: FRAUD_CHANGED,
  });

  /**
   * These rows are the user's own sign-ins, so they name no person and lead nowhere.
   */
  protected readonly own: RowTable<AccountActivity['auth_log'][number]> = {
    columns: [
      { title: $localize`Date`, moment: ({ created_at }) => created_at },
      { title: $localize`IP address`, text: ({ ip_address }) => ip_address },
      { title: $localize`Browser`, text: ({ user_agent }) => user_agent },
    ],
  };
  /**
   * A row is one sign-in, so the same person can appear several times. The status column judges
   * the person and not that sign-in, as it is derived from the user alone.
   */
  protected readonly others: RowTable<AccountActivity['suspicious_auth_log'][number]> = {
    columns: [
      { title: $localize`User`, person: ({ user }) => user, note: ({ user }) => `${userRoleLabelsI18n[user.role]} · ${user.email}` },
      { title: $localize`Date`, moment: ({ created_at }) => created_at },
      { title: $localize`Status`, status: ({ user }) => fraudStatusOf(user), options: fraudEStatus },
      { title: $localize`IP address`, text: ({ ip_address }) => ip_address, note: ({ user_agent }) => user_agent },
    ],
    // The account path needs the role as well as the id, so each row must carry its user with
    // both.
    link: ({ user }) => UserProfileRoute.Account(user.role, user.id),
  };
  /**
   * One row for each browser, with its addresses joined into one text: a list of a and b reads "a,
   * b", and an empty list gives an empty text.
   */
  protected readonly addresses: RowTable<AccountActivity['ips_by_ua'][number]> = {
    columns: [
      { title: $localize`Browser`, text: ({ user_agent }) => user_agent },
      { title: $localize`IP address`, text: ({ ips }) => ips.join(', ') },
    ],
  };
  protected readonly people: RowTable<AccountActivity['suspicious_users'][number]> = {
    columns: [
      { title: $localize`User`, person: ({ user }) => user, note: ({ user }) => `${userRoleLabelsI18n[user.role]} · ${user.email}` },
      { title: $localize`Fraud status`, status: ({ user }) => fraudStatusOf(user), options: fraudEStatus },
      {
        title: $localize`Browser`,
        // Each of the three parts may be null. Filtering before the join keeps stray spaces out:
        // null, 'os', 'ua' becomes "os ua", and three nulls become an empty text.
        text: ({ device_family, os_family, ua_family }) => [device_family, os_family, ua_family].filter(Boolean).join(' '),
      },
      { title: $localize`IP address`, text: ({ ip_address }) => ip_address },
    ],
    link: ({ user }) => UserProfileRoute.Account(user.role, user.id),
  };
  /**
   * The rows of the generated report. Traces are translated one by one in the order received, so
   * 'ip_address' and 'card' read "IP address, Card". The email is marked as the title for when a
   * row is shown as a card.
   */
  protected readonly matches: RowTable<SuspiciousMatch> = {
    columns: [
      { title: $localize`Email`, text: ({ user }) => user.email, width: '2fr', card: 'title' },
      { title: $localize`Role`, text: ({ user }) => userRoleLabelsI18n[user.role] },
      { title: $localize`Matched By`, text: ({ matched_by }) => matched_by.map((trace) => sharedTraceI18n[trace]).join(', ') },
      { title: $localize`IP address`, text: ({ ip_address }) => ip_address },
      { title: $localize`Fraud status`, status: ({ user }) => fraudStatusOf(user), options: fraudEStatus },
    ],
    link: ({ user }) => UserProfileRoute.Account(user.role, user.id),
  };

  /**
   * Asks for a new report and then refreshes the page. The activity that the request returns is
   * not used, so what is shown comes from the page's own load alone.
   */
  protected async generate(): Promise<void> {
    // Awaited first, so that the reload doesn't overtake the request and fetch the state from
    // before it. Where ignoreFailedRequest absorbs the rejection, the method goes on and the page
    // is reloaded all the same.
    await this.accountApi.generateSuspiciousReport(this.userId()).catch(ignoreFailedRequest);
    this.page.reload();
  }
}
