import { ChangeDetectionStrategy, Component, Directive, input, signal } from '@angular/core';
import { FormsModule } from '@angular/forms';
import { ControlRadioGroupComponent } from '@app/ui/forms/choices/control-radio-group.component';
import { ControlRadioPointComponent } from '@app/ui/forms/choices/control-radio-point.component';
import { KitControlBase, provideControl } from '@app/ui/forms/controls/kit-control-base';
import type { SelectOption } from '@app/ui/forms/options/select-option';

@Directive({ selector: 'range-option-label', host: { class: 'range-option-label' } })
export class RangeOptionLabelDirective {}

/** What lies between the first and the last choice belongs to the range. Who takes something out of its middle keeps what is below. */
export function rangeOf(keys: readonly number[], before: readonly number[], chosen: readonly number[]): number[] {
  const removed = before.find((key) => !chosen.includes(key));
  const isCut = removed !== undefined && Math.min(...chosen) < removed && removed < Math.max(...chosen);
  const ends = isCut ? chosen.filter((key) => key < removed) : chosen;
  return keys.filter((key) => key >= Math.min(...ends) && key <= Math.max(...ends));
}

/** A range of a few steps, such as two to four bedrooms. Its value lists them all. */
@Component({
  selector: 'range-option',
  changeDetection: ChangeDetectionStrategy.OnPush,
  imports: [ControlRadioGroupComponent, ControlRadioPointComponent, FormsModule],
  template: `
    <fieldset [disabled]="disabled">
      <legend><ng-content select="range-option-label" /></legend>
      <control-radio-group type="multiple" [disabled]="disabled" [ngModel]="chosen()" (ngModelChange)="choose($event)">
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

  protected readonly chosen = signal<readonly number[]>([]);

  override writeValue(chosen: number[] | null): void {
    this.chosen.set(chosen ?? []);
  }

  protected choose(chosen: number[]): void {
    const range = rangeOf(
      this.options().map(({ key }) => key),
      this.chosen(),
      chosen,
    );
    this.chosen.set(range);
    this.onTouched();
    this.onChange(range);
  }
}
