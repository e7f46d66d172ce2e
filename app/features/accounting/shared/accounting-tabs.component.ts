/*
 * Draws one button for each tab and keeps the chosen key in a two-way binding: a press goes
 * through `tabChange` into the model, which marks the active button and tells the parent.
 */
import { ChangeDetectionStrategy, Component, input, model } from '@angular/core';
import { TabActionDirective } from '@app/ui/tabs/tab-actions';
import { TabsComponent } from '@app/ui/tabs/tabs.component';

export interface AccountingTab<Key extends string> {
  /**
   * Unique within a list, as buttons are tracked by it; `paid` gives the test name `paid-tab`.
   */
  key: Key;
  label: string;
}

/** Parts of a list of the books, in the line of its filters. */
@Component({
  selector: 'transaction-tabs, payment-tabs, balance-tabs',
  changeDetection: ChangeDetectionStrategy.OnPush,
  imports: [TabActionDirective, TabsComponent],
  template: `
    <tabs (tabChange)="tab.set($any($event))">
      @for (each of tabs(); track each.key) {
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
export class AccountingTabsComponent<Key extends string> {
  readonly tabs = input.required<readonly AccountingTab<Key>[]>();
  /**
   * No button is active while this matches none of the keys.
   */
  readonly tab = model.required<Key>();
}
