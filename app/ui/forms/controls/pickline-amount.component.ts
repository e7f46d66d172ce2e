/*
 * Adds a currency and two decimals to the number field it extends. Typed text becomes a number in
 * the inherited parse, and display turns that number back into money whenever nobody types. A
 * change of currency redraws the text and leaves the number alone.
 */
import { ChangeDetectionStrategy, Component, effect, input, untracked } from '@angular/core';
import { ReactiveFormsModule } from '@angular/forms';
import { AmountLimit } from '../options/amount-limit.options';
import { FieldFrameComponent } from './field-frame.component';
import { FieldInputDirective } from './field-input.directive';
import { NumberControlBase, provideNumberField } from './number-control-base';
import { PicklineLabelDirective } from './pickline-label.directive';

/** An amount of money. Its currency only shows: the form holds the number. */
@Component({
  selector: 'pickline-amount',
  changeDetection: ChangeDetectionStrategy.OnPush,
  imports: [FieldFrameComponent, FieldInputDirective, ReactiveFormsModule],
  template: `
    <field-frame [field]="this">
      <input autocomplete="off" inputmode="decimal" [fieldInput]="this" [formControl]="text" (input)="onInput($event)" />
    </field-frame>
  `,
  host: { class: 'pkl-form pkl-keystead' },
  hostDirectives: [{ directive: PicklineLabelDirective, inputs: ['label', 'labelStyle'] }],
  providers: provideNumberField(() => PicklineAmountComponent),
})
export class PicklineAmountComponent extends NumberControlBase {
  /** A code of ISO 4217. */
  readonly currency = input('USD', { transform: (code: string | null | undefined) => code || 'USD' });
  /**
   * Gives the inherited validate an upper limit by default. Binding undefined lifts it, as
   * Validators.max then accepts any number.
   */
  override readonly max = input<number | undefined>(AmountLimit.MAX);

  /**
   * Parse refuses a third decimal instead of rounding it: 12.345 gives the form null and an error,
   * while 12.5 passes.
   */
  protected override readonly fractionDigits = 2;

  constructor() {
    super();
    // Reading the currency here makes it the trigger; untracked keeps whatever refresh reads from
    // becoming another. While somebody types the text stays, and leaving the field shows the new
    // currency.
    effect(() => {
      this.currency();
      untracked(() => this.refresh());
    });
  }

  /**
   * 1250.5 in USD reads "$1,250.50", and 1250.5 again while one types. The error for unreadable
   * text uses the same form for its example.
   */
  protected override display(amount: number): string {
    const style = { style: 'currency', currency: this.currency(), currencyDisplay: 'narrowSymbol' } as const;
    return amount.toLocaleString('en-US', { ...style, minimumFractionDigits: 2, maximumFractionDigits: 2 });
  }
}
