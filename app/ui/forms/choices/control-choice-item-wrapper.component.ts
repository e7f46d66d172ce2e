/*
 * Draws the native input and label of a choice from two injected sources: the directive on an
 * element around it and the group. It keeps no state of its own. A click bubbles up to the
 * directive, which tells the group, and the changed signals then set the input again.
 */
import { ChangeDetectionStrategy, Component, computed, inject, input } from '@angular/core';
import { ControlChoiceItemDirective } from './control-choice-item.directive';
import { ControlChoiceType } from './control-choice-type.options';
import { ControlRadioGroupComponent } from './control-radio-group.component';

/** The native element of a choice, with the projected content as its label. */
@Component({
  selector: 'control-choice-item-wrapper',
  changeDetection: ChangeDetectionStrategy.OnPush,
  template: `
    <input
      [attr.data-test]="id()"
      [checked]="item.isActive()"
      [disabled]="item.isDisabled()"
      [id]="id()"
      [name]="group.isMultiple() ? id() : name()"
      [type]="type() ?? ownType()"
      [value]="item.key()"
      (keyup.space)="deselect($event)"
    />
    <label [for]="id()"><ng-content /></label>
  `,
  host: { class: 'd-grid control-choice-item-wrapper' },
})
export class ControlChoiceItemWrapperComponent {
  /**
   * Overrides only the look of the input; toggling still follows the group.
   */
  readonly type = input<ControlChoiceType>();

  protected readonly group = inject(ControlRadioGroupComponent);
  protected readonly item = inject(ControlChoiceItemDirective);
  protected readonly name = computed(() => this.group.name() || this.group.id);
  /**
   * Ties label and input: name "size" and key 2 give "size-2".
   */
  protected readonly id = computed(() => `${this.name()}-${this.item.key()}`);
  protected readonly ownType = computed(() => (this.group.isMultiple() ? ControlChoiceType.Checkbox : ControlChoiceType.Radio));

  /** To browsers, the space key on a chosen radio is no click. */
  protected deselect(event: Event): void {
    // Requiring an active item means that the call below can only clear the choice.
    if (this.group.deselect() && !this.group.isMultiple() && this.item.isActive()) {
      event.preventDefault();
      this.group.onChoiceChange(this.item.key());
    }
  }
}
