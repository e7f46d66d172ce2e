/*
 * Keeps the chosen keys in one signal and translates between it and the form value. The form comes
 * in through writeValue, the user through onChoiceChange, and only the latter path reports back
 * with onChange. Choices read isChosen, so they follow either path.
 */
import { ChangeDetectionStrategy, Component, ViewEncapsulation, booleanAttribute, computed, input, signal } from '@angular/core';
import { KitControlBase, provideControl } from '../controls/kit-control-base';
import { SelectType } from '../options/select-type.options';

export type ChoiceKey = string | number | boolean;

/** Owns the choices inside it: each knows its key, the group knows which of them are chosen. */
@Component({
  selector: 'control-radio-group',
  changeDetection: ChangeDetectionStrategy.OnPush,
  // The choices belong to the templates that fill it.
  encapsulation: ViewEncapsulation.None,
  templateUrl: './control-radio-group.component.html',
  styleUrl: './control-radio-group.component.css',
  host: {
    class: 'control-radio-group pkl-form pkl-keystead',
    '[attr.role]': `isMultiple() ? 'group' : 'radiogroup'`,
    '[attr.aria-describedby]': 'isShowError ? errorId : null',
    '[attr.aria-disabled]': 'disabled || null',
    '[attr.aria-invalid]': '(!isMultiple() && isShowError) || null',
    '[attr.aria-required]': '(!isMultiple() && required) || null',
  },
  providers: provideControl(() => ControlRadioGroupComponent),
})
export class ControlRadioGroupComponent extends KitControlBase<ChoiceKey | ChoiceKey[]> {
  readonly type = input<SelectType | `${SelectType}`>(SelectType.Single);
  readonly name = input('');
  /** A second click on the chosen one clears the choice. */
  readonly deselect = input(false, { transform: booleanAttribute });

  readonly isMultiple = computed(() => this.type() === SelectType.Multiple);
  /**
   * A list in both modes; a single choice is a list of at most one key.
   */
  private readonly chosen = signal<readonly ChoiceKey[]>([]);

  override writeValue(value: ChoiceKey | ChoiceKey[] | null): void {
    // Null gives [], "a" gives ["a"], and a list is copied by flat.
    this.chosen.set([value ?? []].flat());
  }

  isChosen(key: ChoiceKey): boolean {
    // Compares strictly: the key 1 is not chosen by the value "1".
    return this.chosen().includes(key);
  }

  onChoiceChange(key: ChoiceKey): void {
    const isChosen = this.isChosen(key);
    if (this.isMultiple()) {
      // Builds a new array, as the signal would not notice a change within the old one.
      this.choose(isChosen ? this.chosen().filter((other) => other !== key) : [...this.chosen(), key]);
    } else if (!isChosen || this.deselect()) {
      this.choose(isChosen ? [] : [key]);
    }
    // Touched even if a click on the chosen radio changed nothing.
    this.onTouched();
  }

  private choose(chosen: ChoiceKey[]): void {
    this.chosen.set(chosen);
    // The ?? keeps the keys 0, false and "" as values; only an empty list becomes null.
    this.onChange(this.isMultiple() ? chosen : (chosen[0] ?? null));
  }
}
