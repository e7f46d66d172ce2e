/*
 * Shows a row of tabs for all, income and expense, and hands the chosen one to the parent through
 * a two-way model. It filters nothing itself.
 */
import { ChangeDetectionStrategy, Component, model } from '@angular/core';
import { TabActionDirective } from '@app/ui/tabs/tab-actions';
import { TabsComponent } from '@app/ui/tabs/tabs.component';
import { TransactionTab } from '../api/transaction-tab';

/**
 * The key is also the start of each button's `data-test`, so changing a key's value changes the
 * selector too.
 */
const tabs = [
  { key: TransactionTab.All, label: $localize`All` },
  { key: TransactionTab.Income, label: $localize`Income` },
  { key: TransactionTab.Expense, label: $localize`Expense` },
];

@Component({
  selector: 'transaction-tabs',
  changeDetection: ChangeDetectionStrategy.OnPush,
  imports: [TabActionDirective, TabsComponent],
  template: `
    <tabs (tabChange)="tab.set($any($event))">
      @for (each of tabs; track each.key) {
        <button tabAction type="button" [attr.data-test]="each.key + '-tab'" [isActive]="each.key === tab()" [key]="each.key">
          {{ each.label }}
        </button>
      }
    </tabs>
  `,
  styles: `
    :host {
      display: block;
      margin-bottom: 14px;
    }
  `,
})
export class TransactionTabsComponent {
  /**
   * The parent must bind it. A click sets it, and the active button follows from it, so a change
   * by the parent moves the mark as well.
   */
  readonly tab = model.required<TransactionTab>();

  protected readonly tabs = tabs;
}
