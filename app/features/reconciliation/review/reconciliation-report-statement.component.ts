/*
 * Lists the statement lines of the report named in the URL, with tabs that do no more than set
 * `match_status` in the list's filter. The list loads its rows through the record API, and its
 * columns and menus are described here as functions of a line. After a row has changed, the report
 * is fetched again for its figures; in the other direction, `OpenReport` reloads the list when the
 * report's start or import state changes. Whether a line can be changed depends on both the user's
 * right and the report's refusal.
 */
import { ChangeDetectionStrategy, Component, computed, inject } from '@angular/core';
import { permissionSignal } from '@app/core/permissions/permission-signal';
import { ListPage } from '@app/ui/patterns/list/list-page';
import { ListRowsComponent } from '@app/ui/patterns/list/list-rows.component';
import type { Action } from '@app/ui/patterns/actions/action-menu.component';
import { type CellIcon, drawnBy } from '@app/ui/patterns/table/column';
import { TabActionDirective } from '@app/ui/tabs/tab-actions';
import { TabsComponent } from '@app/ui/tabs/tabs.component';
import { ReconciliationEvent } from '../api/reconciliation-event';
import { ReconciliationStatementRecordApi } from '../api/reconciliation-statement-record.api';
import { type StatementLine, type StatementRecord, StatementRecordStatus } from '../api/statement-record';
import { reconciliationReportEStatus } from '../api/statement-record-labels';
import { editRight as right } from '../reconciliation-access';
import { ReconciliationReportActionService } from '../report/reconciliation-report-action.service';
import { OpenReport } from '../shared/open-report';
import { ReconciliationViewTableMatchCellComponent } from './reconciliation-view-table-match-cell.component';
import { statementFilter } from './statement.filter';

/** The lines of the bank's statement, to be matched with payments one by one. */
@Component({
  selector: 'reconciliation-report-statement',
  changeDetection: ChangeDetectionStrategy.OnPush,
  imports: [ListRowsComponent, TabActionDirective, TabsComponent],
  template: `
    <tabs listTabs aria-label="Statement" i18n-aria-label (tabChange)="list.form.patchValue({ match_status: $event })">
      @for (tab of tabs; track tab.key) {
        <button tabAction type="button" [attr.data-test]="tab.test" [isActive]="tab.key === active()" [key]="tab.key">
          {{ tab.label }}
        </button>
      }
    </tabs>
    <list-rows [list]="list" [texts]="texts" (changed)="report.reload()" />
  `,
  styles: `
    tabs {
      display: block;
      width: fit-content;
      max-width: 100%;
      margin: var(--space-3) var(--space-4);
    }

    @media (max-width: 767.98px) {
      tabs {
        width: auto;
        margin-inline: 0;
      }
    }
  `,
})
export class ReconciliationReportStatementComponent {
  /**
   * Used for the note alone; the other changes go straight to the record API.
   */
  private readonly reportActionService = inject(ReconciliationReportActionService);
  private readonly statementRecordApi = inject(ReconciliationStatementRecordApi);
  /**
   * Has to be a field, because `OpenReport` injects what it needs while it is constructed. The
   * list is passed as a function since its own field is set further down and would still be
   * undefined here.
   */
  protected readonly report = new OpenReport(() => this.list);

  private readonly mayEdit = permissionSignal(right);

  protected readonly tabs = [
    { key: StatementRecordStatus.ToReview, test: 'review', label: $localize`To review` },
    { key: StatementRecordStatus.Matched, test: 'matched', label: $localize`Matched` },
    { key: StatementRecordStatus.Ignored, test: 'ignored', label: $localize`Ignored` },
    { key: 'all', test: 'all', label: $localize`All` },
  ];
  protected readonly texts = {
    icon: 'ri-bank-line',
    empty: $localize`No items`,
    description: $localize`There are no items on this page.`,
    failed: $localize`The statement could not be loaded`,
  };
  /**
   * The type is written out because the list's callbacks refer back to the component that holds
   * it, and TypeScript can't infer a type that depends on itself.
   */
  protected readonly list: ListPage<StatementLine, StatementRecord> = new ListPage<StatementLine, StatementRecord>({
    filter: statementFilter,
    take: 25,
    follows: ReconciliationEvent.StatementRecordsImported,
    // The order of the spread matters: `match_status` is a default that the tab's filter replaces,
    // while `reconciliation_id` comes last so that no filter can lead to another report. The match
    // cell reads `meta` and `payments`, so both must stay in `include`.
    load: ({ filter, sort = '-date', custom }) =>
      this.statementRecordApi.getList({
        filter: { match_status: StatementRecordStatus.ToReview, ...filter, reconciliation_id: this.report.id },
        sort,
        custom,
        include: ['meta', 'bank', 'payments'],
      }),
    table: {
      columns: [
        {
          title: $localize`Status`,
          key: 'status',
          width: '90px',
          status: ({ status }) => status,
          options: reconciliationReportEStatus,
          isIcon: true,
          card: 'none',
        },
        { title: $localize`Date`, key: 'item-date', day: ({ date }) => date, sort: 'date', card: 'note' },
        {
          title: $localize`Description & notes`,
          key: 'item-description',
          width: '3fr',
          text: ({ description }) => description,
          // The note is shown as an icon beside the description, and `noteOf` decides whether a
          // click opens it.
          icon: (line) => this.noteOf(line),
          card: 'title',
        },
        {
          title: $localize`Amount`,
          key: 'amount',
          amount: (line) => line,
          // An incoming 120 is marked as good; -120, 0 and an ignored 120 get no tone.
          tone: ({ amount, is_skipped }) => (amount > 0 && !is_skipped ? 'good' : null),
          sort: 'amount',
          card: 'corner',
        },
        {
          title: $localize`Match`,
          width: '90px',
          cell: drawnBy(ReconciliationViewTableMatchCellComponent, (record: StatementLine) => ({ record })),
          card: 'end',
        },
      ],
      key: ({ id }) => `line-${id}`,
      actions: (line) => this.actionsFor(line),
    },
  });
  /**
   * Falls back to the same status as `load` does. If the two defaults differed, the highlighted
   * tab would not be the one whose rows are shown.
   */
  protected readonly active = computed(() => this.list.value()['match_status'] ?? StatementRecordStatus.ToReview);

  /**
   * Builds the menu from the line's present state: an ignored line offers the way back instead of
   * "Ignore", and "Unmatch" is shown only on a matched one.
   */
  private actionsFor(line: StatementLine): Action[] {
    const { id, comment, is_skipped, meta } = line;
    // Spread last into each action, so that right and refusal are the same for the whole menu.
    const common = { right, refusal: this.report.refusal() };
    // Reduces the API's answer to true or false: an empty answer counts as false, and a rejected
    // call stays rejected.
    const done = async (answer: Promise<unknown>) => !!(await answer);
    return [
      is_skipped
        ? { label: $localize`Unignore`, icon: 'ri-eye-line', run: () => done(this.statementRecordApi.unskip(id)), ...common }
        : { label: $localize`Ignore`, icon: 'ri-forbid-line', run: () => done(this.statementRecordApi.skip(id)), ...common },
      {
        label: $localize`Unmatch`,
        icon: 'ri-link-unlink',
        run: () => done(this.statementRecordApi.unmatch(id)),
        isShown: meta.is_matched,
        ...common,
      },
      {
        label: comment ? $localize`Edit note` : $localize`Add note`,
        icon: 'ri-sticky-note-line',
        // Hands over the whole line, not just its id as the actions above do, because the dialog
        // service works on the line.
        run: () => this.editNote(line),
        ...common,
      },
    ];
  }

  /** Whoever can't change it reads it there. */
  private noteOf(line: StatementLine): CellIcon | null {
    if (!line.comment) return null;
    const icon = 'ri-sticky-note-line';
    // Both conditions are needed: someone with the right still can't edit while the report refuses
    // changes. In that case the icon has no `run`, and its title is the note itself.
    const isOpen = this.mayEdit() && !this.report.refusal();
    return isOpen ? { icon, title: $localize`View note`, run: () => this.editNote(line) } : { icon, title: line.comment };
  }

  /**
   * The rows are loaded again only after a truthy answer, so a note that was left as it was costs
   * no request.
   */
  private async editNote(line: StatementLine): Promise<void> {
    if (await this.reportActionService.changeNote(line)) this.list.reload();
  }
}
