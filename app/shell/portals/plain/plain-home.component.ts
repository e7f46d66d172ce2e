/*
 * Works out two lists for the home page: the counters that belong to the user's role, and the
 * pages that are open to that user. Both are computed from services, so the figures follow each
 * change of the counter store or the role. The tables below fix the wording, and the second one
 * also the order of the pages.
 */
import { DecimalPipe } from '@angular/common';
import { ChangeDetectionStrategy, Component, computed, inject } from '@angular/core';
import { FeatureFlagKey } from '@app/back-office/system/api/feature-flag-key';
import { CounterType } from '@app/core/counters/counter-type';
import { CounterService } from '@app/core/counters/counter.service';
import { countersOf } from '@app/core/counters/role-counters';
import { RouterLinkDirective } from '@app/core/links/router-link.directive';
import { PermissionSection } from '@app/core/permissions/permission-section';
import { UserRoleI18nPipe } from '@app/core/user/user-role-i18n.pipe';
import { UserService } from '@app/core/user/user.service';
import { NavigationService } from '../../sidebar/navigation.service';

/**
 * Also a filter: a counter without a label here gets no tile, even if the role has it. The texts
 * are translated when the module is evaluated, so translations must be loaded by then.
 */
const figures: Partial<Record<CounterType, string>> = {
  [CounterType.Feeds]: $localize`New notifications`,
  [CounterType.Messages]: $localize`Unread messages`,
  [CounterType.MaintenanceRequestsMessages]: $localize`Messages about repairs`,
  [CounterType.LeadsUnread]: $localize`Unread leads`,
  [CounterType.Applications]: $localize`Applications`,
  [CounterType.MaintenancePendingOwnerApproval]: $localize`Repairs to approve`,
  [CounterType.NewReviews]: $localize`New reviews`,
  [CounterType.NewVerification]: $localize`New verifications`,
  [CounterType.ReportedListing]: $localize`Reported listings`,
};

/**
 * Section and flag are conditions that the navigation service checks; an entry that has neither is
 * still put to it.
 */
const pages = [
  {
    route: '/transactions',
    section: PermissionSection.Accounting,
    icon: 'ri-wallet-3-line',
    title: $localize`Transactions`,
    text: $localize`Income and expenses`,
  },
  {
    route: '/leads',
    section: PermissionSection.Leads,
    flag: FeatureFlagKey.Leads,
    icon: 'ri-user-star-line',
    title: $localize`Leads`,
    text: $localize`People who look for a home`,
  },
  { route: '/ticket', icon: 'ri-customer-service-2-line', title: $localize`Ticket desk`, text: $localize`Questions of our users` },
  { route: '/messages', icon: 'ri-chat-3-line', title: $localize`Messaging`, text: $localize`Conversations with everybody involved` },
  { route: '/feed', icon: 'ri-notification-2-line', title: $localize`Notifications`, text: $localize`What has happened lately` },
  {
    route: '/guideline/welcome',
    icon: 'ri-palette-line',
    title: $localize`Guideline`,
    text: $localize`Each piece of the interface, to look at and to try`,
  },
];

/** Greets the roles whose portal has no home page of its own: with what waits for them, and with where they can go. */
@Component({
  selector: 'plain-home',
  changeDetection: ChangeDetectionStrategy.OnPush,
  imports: [DecimalPipe, RouterLinkDirective, UserRoleI18nPipe],
  templateUrl: './plain-home.component.html',
  styleUrl: './plain-home.component.css',
})
export class PlainHomeComponent {
  protected readonly user = inject(UserService).user;
  private readonly counters = inject(CounterService).counterStore;
  private readonly navigation = inject(NavigationService);

  /**
   * With Feeds at 3 and Messages not yet in the store, a role that has both gets tiles of 3 and 0.
   * Returning an empty array makes flatMap drop a key without a label.
   */
  protected readonly figures = computed(() =>
    countersOf(this.user().role).flatMap((key) => (figures[key] ? { key, label: figures[key], count: this.counters()[key] ?? 0 } : [])),
  );
  /**
   * Filtering keeps the order of the table.
   */
  protected readonly pages = computed(() => pages.filter((page) => this.navigation.isOpen(page)));
}
