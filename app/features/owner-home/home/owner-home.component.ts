/*
 * Sets up three paged lists for the owner's home, of transactions with a balance, properties and
 * agreements, and chooses the section to show from the route's tab parameter. The address holds
 * the state: open() only navigates, the tab signal follows, and section is computed from it. Above
 * the lists stand the invitations to sign, and isWaiting stays true until these have been
 * answered. The lists load independently of each other through their own load functions.
 */
import { NgTemplateOutlet } from '@angular/common';
import { ChangeDetectionStrategy, Component, computed, inject, viewChild } from '@angular/core';
import { SocketEvent } from '@app/core/realtime/socket-event';
import type { Transaction, TransactionRecord } from '@app/features/accounting/transaction/api/transaction';
import { TransactionEvent } from '@app/features/accounting/transaction/api/transaction-event';
import { TransactionListQuery } from '@app/features/accounting/transaction/api/transaction-queries';
import { TransactionFilterStatus } from '@app/features/accounting/transaction/api/transaction-status';
import { TransactionSort } from '@app/features/accounting/transaction/api/transaction-terms';
import { TransactionApi } from '@app/features/accounting/transaction/api/transaction.api';
import { transactionTable } from '@app/features/accounting/transaction/shared/transaction-table';
import { OwnerAgreementEvent } from '@app/features/agreements/api/owner-agreement-event';
import { OwnerHomeSection } from '@app/features/agreements/api/owner-home-section';
import { OwnerPortalAgreementApi } from '@app/features/agreements/api/owner-portal-agreement.api';
import { ShellPiecesComponent } from '@app/shell/frame/shell-pieces.component';
import { routeParamSignal } from '@app/ui/forms/model/route-param-signal';
import { ListPage } from '@app/ui/patterns/list/list-page';
import { ListPageModule } from '@app/ui/patterns/list/list-page.module';
import { DateTime } from '@app/ui/services/dates/date-time';
import { TabDirective, TabsComponent } from '@app/ui/tabs/tabs.component';
import { UIRouter } from '@uirouter/core';
import { OwnerPropertyApi } from '../api/owner-property.api';
import { PropertyListItemComponent } from '../properties/property-list-item.component';
import { HomeAgreementCardComponent } from './home-agreement-card.component';
import { HomeBalancesComponent } from './home-balances.component';
import { HomeSignAgreementBannerListComponent } from './home-sign-agreement-banner-list.component';

/**
 * Page size shared by the three lists of this page.
 */
const take = 20;

/** An owner's first page: what is asked of them, the money between them and their managers, their homes and agreements. */
@Component({
  selector: 'owner-home',
  changeDetection: ChangeDetectionStrategy.OnPush,
  imports: [
    HomeAgreementCardComponent,
    HomeBalancesComponent,
    HomeSignAgreementBannerListComponent,
    ListPageModule,
    NgTemplateOutlet,
    PropertyListItemComponent,
    ShellPiecesComponent,
    TabDirective,
    TabsComponent,
  ],
  templateUrl: './owner-home.component.html',
  styleUrl: './owner-home.component.css',
})
export class OwnerHomeComponent {
  private readonly agreementApi = inject(OwnerPortalAgreementApi);
  private readonly propertyApi = inject(OwnerPropertyApi);
  private readonly router = inject(UIRouter);
  private readonly transactionApi = inject(TransactionApi);
  /**
   * Follows the address, so a link with a tab in it and a click on a tab take the same way.
   */
  private readonly tab = routeParamSignal('tab');

  /**
   * Undefined until the view has created the banner list, which isWaiting counts as not answered
   * yet.
   */
  private readonly invitations = viewChild(HomeSignAgreementBannerListComponent);
  /**
   * True at first, and false once the invitations have loaded or failed. A failure has to end the
   * waiting too, or the page would wait for good.
   */
  protected readonly isWaiting = computed(() => !this.invitations()?.isAnswered());
  protected readonly Section = OwnerHomeSection;
  /**
   * The tab is free text from the address, so it is looked up among the known values. With
   * tab=agreements that section is found; with tab=other, or without a tab, nothing matches and
   * Outstanding is taken.
   */
  protected readonly section = computed(
    () => Object.values(OwnerHomeSection).find((section) => section === this.tab()) ?? OwnerHomeSection.Outstanding,
  );

  /**
   * The type is written out because heading below reads this.outstanding inside its own
   * initializer, and inferring it from there would go round in a circle.
   */
  protected readonly outstanding: ListPage<Transaction, TransactionRecord> = new ListPage({
    take,
    follows: [TransactionEvent.Changed, SocketEvent.UpdateSingleAuthData],
    // Without a chosen sort the list goes by date, which the month headings rely on. The default
    // applies only while sort is undefined.
    load: ({ sort = '-date', custom }) =>
      this.transactionApi.getList(new TransactionListQuery({ filter: { status: TransactionFilterStatus.WithBalance }, sort, custom })),
    table: transactionTable({
      // Rows of the same month share one heading, made of the month's name and the year. Sorted by
      // amount the months would be mixed and headings would repeat at random, so there are none
      // then. Reading this.outstanding is fine here, since the function runs for rows, after the
      // field has been set.
      heading: ({ date }) => (this.outstanding.sorted()[TransactionSort.Amount] ? null : DateTime.from(date).format('MMMM yyyy')),
      actions: undefined,
    }),
  });
  /**
   * Unlike the other two, this list follows no event.
   */
  protected readonly properties = new ListPage({ take, load: ({ custom }) => this.propertyApi.getList(custom) });
  protected readonly agreements = new ListPage({
    take,
    follows: OwnerAgreementEvent.Changed,
    // Of the meta only the two named fields are asked for. A card that needs another one must have
    // it added here, or it will be missing from the answer.
    load: ({ custom }) =>
      this.agreementApi.getList({
        custom,
        sort: 'status',
        fields: { owner_agreement_meta: ['properties_count', 'is_signed'] },
        include: ['user', 'files', 'meta'],
      }),
  });

  /**
   * One set for each list: what to say when it is empty and when it could not be loaded.
   */
  protected readonly texts = {
    outstanding: {
      icon: 'ri-money-dollar-circle-line',
      empty: $localize`No transactions`,
      description: $localize`There are no transactions on this page.`,
      failed: $localize`The transactions could not be loaded`,
    },
    properties: {
      icon: 'ri-building-line',
      empty: $localize`No properties`,
      description: $localize`There are no properties on this page.`,
      failed: $localize`The properties could not be loaded`,
    },
    agreements: {
      icon: 'ri-file-text-line',
      empty: $localize`No agreements`,
      description: $localize`There are no agreements on this page.`,
      failed: $localize`The agreements could not be loaded`,
    },
  };

  /**
   * The section changes as a result of the navigation, not here, so the address and the page
   * cannot disagree.
   */
  protected open(tab: unknown): void {
    // The page is cleared because the sections share that parameter: page 3 of the transactions
    // would otherwise become page 3 of the properties. Replacing the history entry lets the back
    // button leave the home page instead of walking through the tabs. UI-Router rejects a
    // transition that is superseded or aborted, and that is no error here.
    this.router.stateService.go('.', { tab, page: null }, { location: 'replace' }).catch(() => undefined);
  }
}
