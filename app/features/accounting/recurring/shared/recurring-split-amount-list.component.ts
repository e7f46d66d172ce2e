/*
 * Lists the shares of an invoice, one row for each item in the order given: the amount, formatted
 * in the one currency passed in, then the client's name. A client that is null, absent or has an
 * empty name gives the text Deleted user, so the amount still shows.
 */
import { ChangeDetectionStrategy, Component, input } from '@angular/core';
import { CurrencyFormatPipe } from '@app/ui/services/currency/currency-format.pipe';

export interface SplitAmount {
  readonly amount: number;
  /**
   * Null and absent are treated alike by the template.
   */
  readonly client?: { readonly name: string } | null;
}

/** What each tenant pays of an invoice. */
@Component({
  selector: 'recurring-split-amount-list',
  changeDetection: ChangeDetectionStrategy.OnPush,
  imports: [CurrencyFormatPipe],
  template: `
    <ul>
      @for (item of items(); track $index) {
        <li>
          <strong data-test="split-amount">{{ item.amount | currencyFormat: currency() }}</strong>
          &ngsp;
          @if (item.client?.name; as name) {
            {{ name }}
          } @else {
            <ng-container i18n>Deleted user</ng-container>
          }
        </li>
      }
    </ul>
  `,
  styles: `
    ul {
      margin: 0;
      padding: 0;
      list-style: none;
    }

    strong {
      font-variant-numeric: tabular-nums;
    }
  `,
})
export class RecurringSplitAmountListComponent {
  readonly items = input.required<readonly SplitAmount[]>();
  readonly currency = input.required<string>();
}
