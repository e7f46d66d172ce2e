/*
 * A checkbox that serves as a form control. `writeValue` brings the form's value into the signal
 * `value`, and `onValueChange` carries the user's choice back out, as a boolean or as a number.
 */
import { ChangeDetectionStrategy, Component, booleanAttribute, input, signal } from '@angular/core';
import { KitControlBase, provideControl } from './kit-control-base';

/** On or off. Its content is its label. */
@Component({
  selector: 'pickline-switch',
  changeDetection: ChangeDetectionStrategy.OnPush,
  templateUrl: './pickline-switch.component.html',
  styleUrl: './pickline-switch.component.css',
  host: { class: 'pkl-form pkl-keystead' },
  providers: provideControl(() => PicklineSwitchComponent),
})
export class PicklineSwitchComponent extends KitControlBase<boolean | number> {
  readonly name = input('');
  /** 1 and 0 instead of true and false. */
  readonly isNumber = input(false, { transform: booleanAttribute });

  protected readonly value = signal(false);

  /**
   * Null, as after the reset of a form, and 0 both turn it off.
   */
  override writeValue(value: boolean | number | null): void {
    this.value.set(!!value);
  }

  /**
   * A state that the signal already holds is not reported again, so the form hears of real changes
   * alone.
   */
  protected onValueChange({ target }: Event): void {
    if (target instanceof HTMLInputElement && target.checked !== this.value()) {
      this.value.set(target.checked);
      this.onTouched();
      this.onChange(this.isNumber() ? Number(target.checked) : target.checked);
    }
  }
}
