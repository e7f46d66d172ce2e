/*
 * Lists amounts of money, each with a label and a menu, under an optional heading. Every figure
 * becomes one line of a two-column grid, with the label on the left and the amount on the right,
 * and the heading spans both. Nothing is calculated here: figures arrive complete.
 */
import { ChangeDetectionStrategy, Component, input } from '@angular/core';
import { MenuBtnIconDirective } from '@app/ui/display/menu/menu-btn-icon.directive';
import { type Action, ActionMenuComponent } from '@app/ui/patterns/actions/action-menu.component';
import { CurrencyFormatPipe } from '@app/ui/services/currency/currency-format.pipe';
import type { ContactTotal } from '../../api/user-client';

export interface MoneyFigure {
  label: string;
  /**
   * Each total carries its own currency, so figures in different currencies can stand below each
   * other.
   */
  amount: ContactTotal;
  /**
   * Used twice: as the key by which the loop tracks figures, so it has to be unique among them,
   * and as the test name. A figure with 'deposit' also gives its menu the name 'deposit-menu'.
   */
  test: string;
  /** What can be done about it. */
  actions: Action[];
}

/** What is open or held between an account and a contact. */
@Component({
  selector: 'contact-money',
  changeDetection: ChangeDetectionStrategy.OnPush,
  imports: [ActionMenuComponent, CurrencyFormatPipe, MenuBtnIconDirective],
  template: `
    <dl>
      @if (heading()) {
        <dt class="heading">{{ heading() }}</dt>
      }
      @for (figure of figures(); track figure.test) {
        <dt>{{ figure.label }}</dt>
        <dd>
          <span [attr.data-test]="figure.test">{{ figure.amount.total | currencyFormat: figure.amount.currency }}</span>
          <action-menu [actions]="figure.actions" [attr.data-test]="figure.test + '-menu'"><menu-btn-icon size="sm" /></action-menu>
        </dd>
      }
    </dl>
  `,
  styles: `
    dl {
      display: grid;
      grid-template-columns: 1fr auto;
      gap: 0 var(--space-3);
      align-items: center;
      margin: var(--space-4) 0 0;
      padding: var(--space-2) var(--space-2) var(--space-2) var(--space-4);
      border-radius: var(--radius);
      background: var(--page);
    }

    dt {
      color: var(--muted);
      font-weight: 400;
    }

    .heading {
      grid-column: 1 / -1;
      padding-top: var(--space-2);
      color: var(--ink);
      font-weight: 600;
    }

    dd {
      display: flex;
      align-items: center;
      justify-content: end;
      min-height: 32px;
      margin: 0;
      color: var(--ink);
      font-weight: 600;
      font-variant-numeric: tabular-nums;
    }
  `,
})
export class ContactMoneyComponent {
  /** What all of them are. */
  readonly heading = input<string>();
  /**
   * An empty array still draws the padded box, with the heading if there is one. A page with
   * nothing to show has to leave the component out.
   */
  readonly figures = input.required<readonly MoneyFigure[]>();
}
