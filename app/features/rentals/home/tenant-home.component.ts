/*
 * Builds the tenant's start page from two lists, the leases and the transactions with a balance,
 * plus the inspections where their feature flag is on. The lists feed computed values that decide
 * whether the tenant is greeted, which single lease can be singled out and what is to be
 * inspected. The open section is not kept here but read from the route's tab parameter, so
 * switching tabs means a transition that comes back through that parameter. Apart from this, a
 * signal records whether the page was drawn in time or ran late, and it settles once.
 */
import { NgTemplateOutlet } from '@angular/common';
import { ChangeDetectionStrategy, Component, afterNextRender, computed, inject, signal } from '@angular/core';
import { FeatureFlagKey } from '@app/back-office/system/api/feature-flag-key';
import { featureFlagSignal } from '@app/core/flags/feature-flag-signal';
import { RouterLinkDirective } from '@app/core/links/router-link.directive';
import { SocketEvent } from '@app/core/realtime/socket-event';
import { whenDrawn } from '@app/core/router/drawn-page';
import type { Transaction, TransactionRecord } from '@app/features/accounting/transaction/api/transaction';
import { TransactionEvent } from '@app/features/accounting/transaction/api/transaction-event';
import { TransactionListQuery } from '@app/features/accounting/transaction/api/transaction-queries';
import { TransactionFilterStatus } from '@app/features/accounting/transaction/api/transaction-status';
import { TransactionSort } from '@app/features/accounting/transaction/api/transaction-terms';
import { TransactionApi } from '@app/features/accounting/transaction/api/transaction.api';
import { transactionTable } from '@app/features/accounting/transaction/shared/transaction-table';
import { RenterProfileRoute } from '@app/features/applications/api/renter-profile-route';
import { HomeApplicationComponent } from '@app/features/applications/pickers/home-application.component';
import { CreditBureauBannerComponent } from '@app/features/credit-bureaus/shared/credit-bureau-banner.component';
import { HomeInspectionBannerComponent } from '@app/features/inspections/pickers/home-inspection-banner.component';
import { canStartInspection, homeInspections } from '@app/features/inspections/pickers/home-inspections';
import { LeaseEvent } from '@app/features/leases/api/lease-event';
import { type Lease, LeaseStatusHelper } from '@app/features/leases/api/lease';
import { LeaseApi } from '@app/features/leases/api/lease.api';
import { HomeScreeningRequestListComponent } from '@app/features/screening/pickers/home-screening-request-list.component';
import { ShellPiecesComponent } from '@app/shell/frame/shell-pieces.component';
import { routeParamSignal } from '@app/ui/forms/model/route-param-signal';
import { ListPage } from '@app/ui/patterns/list/list-page';
import { ListPageModule } from '@app/ui/patterns/list/list-page.module';
import { DateTime } from '@app/ui/services/dates/date-time';
import { MediaService } from '@app/ui/services/viewport/media.service';
import { TabDirective, TabsComponent } from '@app/ui/tabs/tabs.component';
import { UIRouter } from '@uirouter/core';
import { map } from 'rxjs';
import { HomeBalanceComponent } from './home-balance.component';
import { HomeNoLeaseComponent } from './home-no-lease.component';
import { HomeRentalCardComponent } from './home-rental-card.component';
import { HomeRentalQuery } from './home-rental-query';
import { HomeRoommateComponent } from './home-roommate.component';
import { TenantHomeSection } from './home-section';
import { HomeSignRentalBannerComponent } from './home-sign-rental-banner.component';
import { HomeUtilityComponent } from './home-utility.component';

/**
 * Puts ended leases behind the others without changing the order within either group, because the
 * sort is stable and compares only 0 with 1. Ended A, running B, ended C have the keys 1, 0, 1 and
 * come out as B, A, C.
 */
const endedLast = (leases: readonly Lease[]): Lease[] => {
  const hasEnded = ({ lease_status }: Lease) => Number(LeaseStatusHelper.isEnded(lease_status));
  // The copy is needed because sort works in place and the given array is read-only.
  return [...leases].sort((one, other) => hasEnded(one) - hasEnded(other));
};

/** Milliseconds for which the rest of the page waits for what stands above it. */
const PATIENCE = 3000;

/** A tenant's first page: what they owe, what is asked of them, and where they live. */
@Component({
  selector: 'tenant-home',
  changeDetection: ChangeDetectionStrategy.OnPush,
  imports: [
    CreditBureauBannerComponent,
    HomeApplicationComponent,
    HomeBalanceComponent,
    HomeInspectionBannerComponent,
    HomeNoLeaseComponent,
    HomeRentalCardComponent,
    HomeRoommateComponent,
    HomeScreeningRequestListComponent,
    HomeSignRentalBannerComponent,
    HomeUtilityComponent,
    ListPageModule,
    NgTemplateOutlet,
    RouterLinkDirective,
    ShellPiecesComponent,
    TabDirective,
    TabsComponent,
  ],
  templateUrl: './tenant-home.component.html',
  styleUrl: './tenant-home.component.css',
})
export class TenantHomeComponent {
  private readonly leaseApi = inject(LeaseApi);
  private readonly router = inject(UIRouter);
  private readonly transactionApi = inject(TransactionApi);
  private readonly tab = routeParamSignal('tab');

  protected readonly Section = TenantHomeSection;
  protected readonly isMobile = inject(MediaService).isMobile;
  protected readonly preferencesLink = RenterProfileRoute.SearchPreferences;
  /** Nothing moves under a thumb: the notices come first, or, when they are late, below the rest. */
  protected readonly arrival = signal<'is-waiting' | 'is-complete' | 'is-late'>('is-waiting');

  protected readonly rentals = new ListPage({
    take: 50,
    follows: LeaseEvent.AgreementsChanged,
    // The reordering happens after the answer arrives, so it applies to the leases of that answer
    // and not across pages.
    load: ({ custom }) =>
      this.leaseApi.getList(new HomeRentalQuery({ custom })).pipe(map((leases) => ({ ...leases, list: endedLast(leases.list) }))),
  });
  /**
   * The type is spelled out because the heading below refers to this same field, and TypeScript
   * cannot infer a type from an initializer that mentions itself.
   */
  protected readonly outstanding: ListPage<Transaction, TransactionRecord> = new ListPage({
    take: 50,
    follows: [TransactionEvent.Changed, SocketEvent.UpdateSingleAuthData],
    // Without a chosen sort the list goes by date, which the month headings rely on to keep a
    // month's rows together.
    load: ({ sort = 'date', custom }) =>
      this.transactionApi.getList(new TransactionListQuery({ filter: { status: TransactionFilterStatus.WithBalance }, sort, custom })),
    table: transactionTable({
      // Groups rows under a month, such as "March 2026". Sorted by amount, neighbouring rows may
      // belong to different months, so the heading is dropped.
      heading: ({ date }) => (this.outstanding.sorted()[TransactionSort.Amount] ? null : DateTime.from(date).format('MMMM yyyy')),
      actions: undefined,
    }),
  });
  protected readonly canReportRent = featureFlagSignal(FeatureFlagKey.CreditBureaus);
  /**
   * The flag is read once, while the component is built. If it changes later, the inspections
   * neither appear nor vanish until the component is created again, unlike the flag above, which
   * stays a signal.
   */
  protected readonly inspections = featureFlagSignal(FeatureFlagKey.Inspections)() ? homeInspections() : undefined;

  /**
   * Falls back to an empty array both when inspections are switched off and while their items are
   * still undefined.
   */
  protected readonly toInspect = computed(() => this.inspections?.items()?.filter(canStartInspection) ?? []);
  /** Whoever rents nothing is greeted instead. */
  protected readonly isGreeted = computed(() => this.rentals.isEmpty() && this.outstanding.isEmpty());
  /**
   * Gives an id just when exactly one running lease is loaded. One running and two ended leases
   * give the running one's id; two running leases, or none, give undefined, since there is then no
   * single lease to point to.
   */
  protected readonly onlyLease = computed(() => {
    const [lease, ...others] = (this.rentals.items() ?? []).filter(({ lease_status }) => LeaseStatusHelper.isRunning(lease_status));
    return others.length ? undefined : lease?.id;
  });
  /**
   * The cast checks nothing, as the parameter comes from the address and can hold any text. The
   * lookup does the checking: an unknown or missing tab, or the inspections tab without
   * inspections, falls back to the outstanding transactions.
   */
  protected readonly section = computed(() => {
    const asked = this.tab() as TenantHomeSection;
    const { Outstanding, Rentals, Utilities, Inspections } = TenantHomeSection;
    return [Rentals, Utilities, ...(this.inspections ? [Inspections] : [])].includes(asked) ? asked : Outstanding;
  });
  protected readonly texts = {
    outstanding: {
      icon: 'ri-money-dollar-circle-line',
      empty: $localize`No transactions`,
      description: $localize`There are no transactions on this page.`,
      failed: $localize`The transactions could not be loaded`,
    },
    rentals: { icon: 'ri-home-4-line', empty: $localize`No leases`, failed: $localize`Your leases could not be loaded` },
    inspections: {
      icon: 'ri-search-eye-line',
      empty: $localize`No inspections`,
      description: $localize`There are no inspections on this page.`,
      failed: $localize`The inspections could not be loaded`,
    },
  };

  constructor() {
    // The first outcome wins. If the timer fires at 3000 ms and the page is drawn at 3500 ms, the
    // state stays 'is-late', so what is already placed does not jump.
    const arrive = (how: 'is-complete' | 'is-late') => this.arrival.update((known) => (known === 'is-waiting' ? how : known));
    // Runs in the browser only, after the first render, so rendering on a server starts no timer.
    afterNextRender(() => {
      void whenDrawn().then(() => arrive('is-complete'));
      // The third argument is handed to the callback. The timer is not cancelled when the page is
      // drawn earlier; its call then changes nothing.
      setTimeout(arrive, PATIENCE, 'is-late');
    });
  }

  /**
   * Stays in the current state and changes its parameters. The page is cleared because a page
   * number of one tab means nothing in another, and the history entry is replaced, so the back
   * button leaves the page instead of walking through tabs. A rejected transition, for instance
   * one overtaken by a second click, is ignored.
   */
  protected open(tab: unknown): void {
    this.router.stateService.go('.', { tab, page: null }, { location: 'replace' }).catch(() => undefined);
  }
}
