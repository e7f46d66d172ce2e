/*
 * Puts together the rows of the reconciliation list from two sources: the reports, and the
 * verified bank accounts that have none yet. load answers with the rows for a filter, reports
 * first, and by answers with the legal entities as lanes, each with its totals and the filter for
 * its own rows. Both go through loadReports and loadBanks, so a lane counts by the same filter as
 * its rows are loaded with.
 */
import { inject } from '@angular/core';
import type { FiltersOf } from '@app/core/http/api-record';
import { inBackground } from '@app/core/http/request-context';
import { PermissionAction } from '@app/core/permissions/permission-action';
import { PermissionSection } from '@app/core/permissions/permission-section';
import { PermissionService } from '@app/core/permissions/permission.service';
import { StripeConnectAccountBankStatus } from '@app/features/payments/api/stripe-connect-account-bank';
import { StripeConnectAccountBankApi } from '@app/features/payments/api/stripe-connect-account-bank.api';
import { StripeConnectAccountApi } from '@app/features/payments/api/stripe-connect-account.api';
import type { LaneSource } from '@app/ui/patterns/list/list-lanes';
import type { ListAnswer, ListQuery } from '@app/ui/patterns/list/list-page';
import { toPlain } from '@app/ui/services/text/to-plain';
import { type Observable, catchError, forkJoin, map, of, switchMap } from 'rxjs';
import type { Reconciliation, ReconciliationRecord } from '../api/reconciliation';
import { ReconciliationBankHelper, type ReconciliationListItem } from '../api/reconciliation-bank.helper';
import { ReconciliationApi, reconciliationListQuery } from '../api/reconciliation.api';

/** A bank account with its report, or one that waits for it. */
export interface BankLine {
  /**
   * Begins with report- for a report and is the bare source id for a waiting bank, so the two
   * kinds can't clash.
   */
  id: string;
  /** As the payment provider calls the bank account. */
  sourceId: string;
  item: ReconciliationListItem;
  /**
   * Missing for a bank that waits. Its meta may be missing too, when the balances could not be
   * loaded.
   */
  report?: Reconciliation;
}

type Filter = FiltersOf<ReconciliationRecord>;

/** Whoever may not see the legal entities has the reports alone. */
export const banksRight = { section: PermissionSection.Payments, action: PermissionAction.Edit };

/** Legal entities of one page. A search looks through all of them. */
const TAKE = 2;

/** The rows of the list, and its lanes. For a field of a component. */
export function bankLines() {
  // inject works only while a component or service is being created, hence the call from a field.
  const reconciliationApi = inject(ReconciliationApi);
  const stripeConnectAccountApi = inject(StripeConnectAccountApi);
  const stripeConnectAccountBankApi = inject(StripeConnectAccountBankApi);
  const maySeeBanks = inject(PermissionService).hasPermission(banksRight.section, banksRight.action);

  const loadReports = (filter: Filter, custom: object) => reconciliationApi.getList({ ...reconciliationListQuery, filter, custom });

  /** Its balances. They are worked out anew, and one that fails leaves the others there. */
  const toLine = (report: Reconciliation): Observable<BankLine> => {
    const line = { id: `report-${report.id}`, sourceId: report.bank.source_id, item: report };
    // One request for each report, in the background. Only meta is taken from the answer; the rest
    // stays as the list had it.
    return reconciliationApi.getItem(report.id, { include: ['meta'] }, inBackground()).pipe(
      map(({ meta }) => ({ ...line, report: { ...report, meta } })),
      catchError(() => of({ ...line, report })),
    );
  };

  const loadBanks = ({ account_id, search, source_id }: Filter): Observable<BankLine[]> => {
    // Answers with an empty list and not with nothing at all, since forkJoin gives no result when
    // one of its sources completes without a value.
    if (!maySeeBanks || !account_id) return of([]);
    const filter = { account_id, has_reconciliation: false };
    return stripeConnectAccountBankApi.getList({ filter, include: ['account', 'customer_sources'], custom: { take: 9999 } }).pipe(
      map(({ list }) =>
        list
          .filter(({ status }) => status === StripeConnectAccountBankStatus.Verified)
          .filter((bank) => !source_id || bank.source_id === source_id)
          .map((item) => ({ id: item.source_id, sourceId: item.source_id, item }))
          .filter(({ item }) => !search || textOf(item).includes(toPlain(search))),
      ),
    );
  };

  // The balances can be asked for only once the reports are known, so they follow in a second
  // step. A page without reports skips it, because forkJoin over an empty array would complete
  // without an answer and the banks would be lost.
  const load = ({ filter, custom }: ListQuery<ReconciliationRecord>): Observable<ListAnswer<BankLine>> =>
    forkJoin([loadReports(filter, custom), loadBanks(filter)]).pipe(
      switchMap(([{ list, pagination }, banks]) =>
        (list.length ? forkJoin(list.map(toLine)) : of([])).pipe(
          map((reports) => {
            // The banks fill what the reports leave of the page. With a take of 10, 8 reports and
            // 4 banks give 10 lines, a count of 10 and a total of 12.
            const lines = [...reports, ...banks].slice(0, custom.take);
            return { list: lines, pagination: { ...pagination, count: lines.length, total: pagination.total + banks.length } };
          }),
        ),
      ),
    );

  const by: LaneSource = {
    label: '',
    right: banksRight,
    load: ({ filter: asked, custom: { page } }) => {
      const filter = asked as Filter;
      const isSearch = !!filter.search || !!filter.source_id;
      // Which entities have a hit is known only after their reports and banks were counted, so a
      // search can't go page by page.
      const custom = isSearch ? { page: 1, take: 9999 } : { page, take: TAKE };
      return stripeConnectAccountApi.getAccounts({ filter: { account_id: filter.account_id }, custom }).pipe(
        switchMap(({ list, pagination }) => {
          const lanes = list.map(({ gateway_account_id: id, name: title }) => {
            // Whoever searches for the entity itself finds all of its banks.
            const isNamed = !!filter.search && toPlain(title).includes(toPlain(filter.search));
            const own = { ...filter, account_id: id, search: isNamed ? null : filter.search };
            // Only the total of the reports is needed, so one record is enough. An entity with 3
            // reports and 2 waiting banks has a total of 5, of which 3 are counted.
            return forkJoin([loadReports(own, { take: 1 }), loadBanks(own)]).pipe(
              map(([{ pagination: reports }, banks]) => ({
                id,
                title,
                total: reports.total + banks.length,
                counted: reports.total,
                filter: own,
              })),
            );
          });
          // A search drops the entities without a hit; otherwise an entity stays even when it has
          // nothing to show.
          return (lanes.length ? forkJoin(lanes) : of([])).pipe(
            map((all) => ({ list: isSearch ? all.filter(({ total }) => total) : all, pagination })),
          );
        }),
      );
    },
  };

  return { load, by, maySeeBanks };
}

/**
 * Text to search in, made plain just as the search is. The parts stand in a fixed order with a
 * space between them, so a search may run from the account name into the last digits. A part that
 * is null becomes empty.
 */
function textOf(item: ReconciliationListItem): string {
  const { bank_name, name, last4 } = ReconciliationBankHelper.getBank(item);
  return toPlain([bank_name, name, last4].join(' '));
}
