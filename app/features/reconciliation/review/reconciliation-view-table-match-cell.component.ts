/*
 * Draws one of four things for a statement line, tested in this order: an icon if it is ignored,
 * an icon with its invoices if it is matched, a greyed word with the reason if nothing can be
 * changed, and otherwise a link to the match page. The line comes in as an input, while the report
 * around it is read from the store. The link carries a range of dates around the line's own date
 * as its query.
 */
import { ChangeDetectionStrategy, Component, computed, input } from '@angular/core';
import { RouterLinkDirective } from '@app/core/links/router-link.directive';
import { permissionSignal } from '@app/core/permissions/permission-signal';
import { storeWith } from '@app/core/store-with';
import { TransactionRoute } from '@app/features/accounting/transaction/api/transaction-route';
import { LinkDirective } from '@app/ui/buttons/link.directive';
import { TooltipDirective } from '@app/ui/display/tooltip/tooltip.directive';
import { PERMISSION_TOOLTIP } from '@app/ui/permissions/permission-tooltip.directive';
import { DateTime } from '@app/ui/services/dates/date-time';
import { ReconciliationRoute } from '../api/reconciliation-route';
import type { StatementLine } from '../api/statement-record';
import { editRight } from '../reconciliation-access';
import { ReconciliationState } from '../reconciliation.state';
import { refusalOf } from '../report/reconciliation-report-action.service';
import { invoicesOf } from './invoices-of';

/** Checks and the like are on the statement weeks after they were written. */
const DAYS = 30;

/** Says with what a line is matched, or leads to where it can be. */
@Component({
  selector: 'reconciliation-view-table-match-cell',
  changeDetection: ChangeDetectionStrategy.OnPush,
  imports: [LinkDirective, RouterLinkDirective, TooltipDirective],
  template: `
    @let line = record();
    @if (line.is_skipped) {
      <i class="ri-forbid-line" i18n-aria-label aria-label="Ignored" i18n-tooltip role="img" tabindex="0" tooltip="Ignored"></i>
    } @else if (line.meta.is_matched) {
      <i class="ri-link is-matched" i18n-aria-label aria-label="Matched" role="img" tabindex="0" [tooltip]="matched"></i>
    } @else if (refusal()) {
      <span class="is-off" data-test="match" i18n tabindex="0" [tooltip]="refusal()">Match</span>
    } @else {
      <a data-test="match" i18n link [queryParams]="{ date: dates() }" [routerLink]="Route.Match(reconciliation()!.id, line.id)">Match</a>
    }

    <ng-template #matched>
      <strong i18n>Matched</strong>
      @for (invoice of invoices(); track invoice.id) {
        <br />
        <a class="invoice" i18n [routerLink]="Invoice.Details(invoice.id)">ID {{ invoice.id }} ({{ invoice.payments }})</a>
      }
    </ng-template>
  `,
  styles: `
    :host {
      font-weight: 600;
    }

    i {
      color: var(--muted);
      font-size: 18px;
      font-weight: 400;
    }

    .is-matched {
      color: var(--brand-word);
    }

    /* On the dark tooltip. */
    .invoice {
      color: inherit;
      text-decoration: underline;
    }

    .is-off {
      color: var(--muted);
    }
  `,
})
export class ReconciliationViewTableMatchCellComponent {
  readonly record = input.required<StatementLine>();

  /**
   * The routes are held in fields because a template can reach only the members of its component.
   */
  protected readonly Route = ReconciliationRoute;
  protected readonly Invoice = TransactionRoute;
  /**
   * Read from the store rather than passed in, since the table gives a cell nothing but its
   * record. The link needs the report's id, and the refusal its state.
   */
  protected readonly reconciliation = storeWith(ReconciliationState).selectSignal(ReconciliationState.reconciliation);
  private readonly mayEdit = permissionSignal(editRight);
  /**
   * The right is tested first, so a user without it reads about the permission whatever state the
   * report is in. An empty result is what lets the template go on to the link.
   */
  protected readonly refusal = computed(() => {
    const reconciliation = this.reconciliation();
    return this.mayEdit() ? reconciliation && refusalOf(reconciliation) : PERMISSION_TOOLTIP;
  });
  /**
   * Two payments 3 and 9 on invoice 7 become a single link, "ID 7 (3, 9)", so the invoice's id can
   * serve as the key of the loop.
   */
  protected readonly invoices = computed(() => invoicesOf(this.record().payments));
  /**
   * A line of 15 June gives 16 May to 15 July. The range reaches as far forward as back, so a
   * payment recorded after the bank's date is found too.
   */
  protected readonly dates = computed(() => {
    const date = DateTime.from(this.record().date);
    return { gte: date.subtractDays(DAYS).format(), lte: date.addDays(DAYS).format() };
  });
}
