/*
 * Draws the one link at the end of a row, and lets the report of the line decide which. With a
 * report it leads to the statement; without one it leads to the wizard, with the source id in the
 * query, so that the bank needn't be looked up again. Only the second is bound to the right to
 * edit.
 */
import { ChangeDetectionStrategy, Component, input } from '@angular/core';
import { RouterLinkDirective } from '@app/core/links/router-link.directive';
import { BtnDefaultDirective } from '@app/ui/buttons/btn-default.directive';
import { LinkDirective } from '@app/ui/buttons/link.directive';
import { PermissionTooltipDirective } from '@app/ui/permissions/permission-tooltip.directive';
import { ReconciliationRoute } from '../api/reconciliation-route';
import { editRight } from '../reconciliation-access';
import type { BankLine } from './bank-line';

/** The way to the report of a bank account, or to its first one. */
@Component({
  selector: 'reconciliation-list-card-footer',
  changeDetection: ChangeDetectionStrategy.OnPush,
  imports: [BtnDefaultDirective, LinkDirective, PermissionTooltipDirective, RouterLinkDirective],
  template: `
    @if (line().report; as report) {
      <a data-test="view-report" i18n link [routerLink]="Route.ToStatement(report.id)">View report</a>
    } @else {
      <a
        *permissionTooltip="editRight"
        btn-default
        color="neutral"
        data-test="start-report"
        i18n
        size="sm"
        [queryParams]="{ sourceId: line().sourceId }"
        [routerLink]="Route.Wizard"
        >Start report</a
      >
    }
  `,
  styles: `
    :host {
      white-space: nowrap;
    }
  `,
})
export class ReconciliationListCardFooterComponent {
  /**
   * A report whose balances failed to load is still a report here, and gets its link.
   */
  readonly line = input.required<BankLine>();

  /**
   * A template sees only the members of its class, so the imported constants are repeated as
   * fields.
   */
  protected readonly Route = ReconciliationRoute;
  protected readonly editRight = editRight;
}
