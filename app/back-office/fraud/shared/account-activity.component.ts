import { ChangeDetectionStrategy, Component, inject, input } from '@angular/core';
import { fraudEStatus } from '@app/back-office/users/api/fraud-e-status';
import { UserProfileRoute } from '@app/back-office/users/api/user-profile-route';
import { FraudStatus } from '@app/core/user/fraud-status';
import { PanelMainPlaceholderComponent } from '@app/ui/panels/panel-main-placeholder.component';
import type { RowTable } from '@app/ui/patterns/table/column';
import { ColumnTableComponent } from '@app/ui/patterns/table/column-table.component';
import { ViewPageModule } from '@app/ui/patterns/view/view-page.module';
import { DateFormatService } from '@app/ui/services/dates/date-format.service';
import type { AccountActivity } from '../api/account-activity';

/** Where a user has signed in, and who else has signed in there. */
@Component({
  selector: 'account-activity',
  changeDetection: ChangeDetectionStrategy.OnPush,
  imports: [ColumnTableComponent, PanelMainPlaceholderComponent, ViewPageModule],
  template: `
    <div class="view-sections">
      <view-section data-test="auth-log" heading="Sign-ins" i18n-heading icon="ri-login-box-line">
        @if (activity().auth_log.length) {
          <column-table [rows]="activity().auth_log" [table]="own" />
        } @else {
          <panel-main-placeholder i18n>No sessions</panel-main-placeholder>
        }
      </view-section>
      <view-section data-test="suspicious-auth-log" heading="Suspicious sign-ins" i18n-heading icon="ri-alarm-warning-line">
        @if (activity().suspicious_auth_log.length) {
          <column-table [rows]="activity().suspicious_auth_log" [table]="others" />
        } @else {
          <panel-main-placeholder i18n>No sessions</panel-main-placeholder>
        }
      </view-section>
      <view-section data-test="ip-addresses" heading="IP addresses" i18n-heading icon="ri-global-line">
        @if (activity().ips_by_ua.length) {
          <column-table [rows]="activity().ips_by_ua" [table]="addresses" />
        } @else {
          <panel-main-placeholder i18n>No sessions</panel-main-placeholder>
        }
      </view-section>
      <view-section data-test="suspicious-users" heading="Suspicious users" i18n-heading icon="ri-group-line">
        @if (activity().suspicious_users.length) {
          <column-table [rows]="activity().suspicious_users" [table]="people" />
        } @else {
          <panel-main-placeholder i18n>Nobody shares an address with this user</panel-main-placeholder>
        }
      </view-section>
    </div>
  `,
})
export class AccountActivityComponent {
  readonly activity = input.required<AccountActivity>();

  private readonly dateFormatService = inject(DateFormatService);
  private readonly at = (moment: string): string => this.dateFormatService.format(moment, 'datetime');

  protected readonly own: RowTable<AccountActivity['auth_log'][number]> = {
    columns: [
      { title: $localize`Date`, text: ({ created_at }) => this.at(created_at) },
      { title: $localize`IP address`, text: ({ ip_address }) => ip_address },
      { title: $localize`Browser`, text: ({ user_agent }) => user_agent },
    ],
  };
  protected readonly others: RowTable<AccountActivity['suspicious_auth_log'][number]> = {
    columns: [
      { title: $localize`User`, person: ({ user }) => user, note: ({ user }) => user.email },
      { title: $localize`Date`, text: ({ created_at }) => this.at(created_at) },
      { title: $localize`Status`, status: ({ user }) => user.fraud_status ?? FraudStatus.NoStatus, options: fraudEStatus },
      { title: $localize`IP address`, text: ({ ip_address }) => ip_address, note: ({ user_agent }) => user_agent },
    ],
    link: ({ user }) => UserProfileRoute.Account(user.role, user.id),
  };
  protected readonly addresses: RowTable<AccountActivity['ips_by_ua'][number]> = {
    columns: [
      { title: $localize`Browser`, text: ({ user_agent }) => user_agent },
      { title: $localize`IP address`, text: ({ ips }) => ips.join(', ') },
    ],
  };
  protected readonly people: RowTable<AccountActivity['suspicious_users'][number]> = {
    columns: [
      { title: $localize`User`, person: ({ user }) => user, note: ({ user }) => user.email },
      { title: $localize`Fraud status`, status: ({ user }) => user.fraud_status, options: fraudEStatus, none: () => '' },
      {
        title: $localize`Browser`,
        text: ({ device_family, os_family, ua_family }) => [device_family, os_family, ua_family].filter(Boolean).join(' '),
      },
      { title: $localize`IP address`, text: ({ ip_address }) => ip_address },
    ],
    link: ({ user }) => UserProfileRoute.Account(user.role, user.id),
  };
}
