/*
 * Offers a row of choices that together always form one unbroken range. A click reaches the inner
 * control, whose new value is compared with the one before, widened or cut to a range, written
 * back and then reported to the outer form. Values from the outer form go straight to the inner
 * control and are reported to nobody.
 */
import { ChangeDetectionStrategy, Component, Directive, input } from '@angular/core';
import { takeUntilDestroyed } from '@angular/core/rxjs-interop';
import { FormControl, ReactiveFormsModule } from '@angular/forms';
import { ControlRadioGroupComponent } from '@app/ui/forms/choices/control-radio-group.component';
import { ControlRadioPointComponent } from '@app/ui/forms/choices/control-radio-point.component';
import { KitControlBase, provideControl } from '@app/ui/forms/controls/kit-control-base';
import type { SelectOption } from '@app/ui/forms/options/select-option';

/**
 * Has no behavior of its own; it marks the content that is projected into the legend.
 */
@Directive({ selector: 'range-option-label', host: { class: 'range-option-label' } })
export class RangeOptionLabelDirective {}

/** What lies between the first and the last choice belongs to the range. Who takes something out of its middle keeps what is below. */
export function rangeOf(keys: readonly number[], before: readonly number[], chosen: readonly number[]): number[] {
  // The first key that was chosen before and is missing now; undefined when something was added.
  const removed = before.find((key) => !chosen.includes(key));
  // Only a gap inside the range is a cut: 1 to 4 without 3 becomes 1 and 2, whereas 1 to 4 without
  // 1 stays 2 to 4.
  const isCut = removed !== undefined && Math.min(...chosen) < removed && removed < Math.max(...chosen);
  const ends = isCut ? chosen.filter((key) => key < removed) : chosen;
  // Fills what lies between the ends: 1 and 4 give 1, 2, 3, 4. With nothing chosen, min is
  // Infinity and max -Infinity, so the result is empty.
  return keys.filter((key) => key >= Math.min(...ends) && key <= Math.max(...ends));
}

/** A range of a few steps, such as two to four bedrooms. Its value lists them all. */
@Component({
  selector: 'range-option',
  changeDetection: ChangeDetectionStrategy.OnPush,
  imports: [ControlRadioGroupComponent, ControlRadioPointComponent, ReactiveFormsModule],
  template: `
    <fieldset>
      <legend><ng-content select="range-option-label" /></legend>
      <control-radio-group type="multiple" [formControl]="chosen">
        @for (option of options(); track option.key) {
          <control-radio-point [attr.data-test]="option.value" [key]="option.key">{{ option.value }}</control-radio-point>
        }
      </control-radio-group>
    </fieldset>
  `,
  styles: `
    fieldset {
      min-width: 0;
      margin: 0;
      padding: 0;
      border: 0;
    }

    legend {
      margin-bottom: var(--space-2);
      padding: 0;
      color: var(--ink);
      font-weight: 600;
    }
  `,
  host: { class: 'd-block' },
  providers: provideControl(() => RangeOptionComponent),
})
export class RangeOptionComponent extends KitControlBase<number[]> {
  readonly options = input.required<readonly SelectOption<number>[]>();

  protected readonly chosen = new FormControl<number[]>([], { nonNullable: true });
  /**
   * The range as it stood before the latest click; without it, taking out a middle step would look
   * like a gap to be filled.
   */
  private before: readonly number[] = [];

  constructor() {
    super();
    this.chosen.valueChanges.pipe(takeUntilDestroyed()).subscribe((chosen) => this.choose(chosen));
  }

  override writeValue(chosen: number[] | null): void {
    this.before = chosen ?? [];
    // Silent, or writing the range back would run choose again. The control gets a copy of the
    // array.
    this.chosen.setValue([...this.before], { emitEvent: false });
  }

  override setDisabledState(isDisabled: boolean): void {
    super.setDisabledState(isDisabled);
    // Switching a control on or off emits its value by default, which choose would report as a
    // change by the user.
    if (isDisabled) this.chosen.disable({ emitEvent: false });
    else this.chosen.enable({ emitEvent: false });
  }

  private choose(chosen: number[]): void {
    const keys = this.options().map(({ key }) => key);
    const range = rangeOf(keys, this.before, chosen);
    // Has to follow rangeOf, as it overwrites the earlier range that rangeOf compares with.
    this.writeValue(range);
    this.onTouched();
    this.onChange(range);
  }
}
