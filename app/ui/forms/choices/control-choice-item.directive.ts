import { Directive, ElementRef, booleanAttribute, computed, inject, input } from '@angular/core';
import { type ChoiceKey, ControlRadioGroupComponent } from './control-radio-group.component';

function toKey(key: ChoiceKey | null | undefined): ChoiceKey {
  if (key === null || key === undefined) {
    throw new Error('[control-radio-item] Every item should have key');
  }
  return key;
}

/** Makes its host a choice of the group around it, whatever the host looks like. */
@Directive({
  selector: 'control-choice-item, [controlChoiceItem]',
  exportAs: 'controlChoiceItem',
  host: { '[class.active]': 'isActive()', '[class.disabled]': 'isDisabled()', '(click)': 'onClick($event)' },
})
export class ControlChoiceItemDirective {
  readonly key = input.required({ transform: toKey });
  readonly disabled = input(false, { transform: booleanAttribute });

  private readonly group = inject(ControlRadioGroupComponent);
  private readonly host = inject<ElementRef<HTMLElement>>(ElementRef).nativeElement;

  readonly isActive = computed(() => this.group.isChosen(this.key()));
  readonly isDisabled = computed(() => this.group.disabled || this.disabled());

  /** A click on a label reaches its native element too, and counts there. */
  protected onClick(event: Event): void {
    const native = this.host.querySelector('input');
    if (native && native !== event.target) {
      return;
    }
    if (!native) {
      event.preventDefault();
    }
    if (!this.isDisabled()) {
      this.group.onChoiceChange(this.key());
    }
  }
}
