/*
 * Draws the markup of a field by itself, with a span where the native input would be. It registers
 * no value accessor, so a form can't bind to it and the value arrives as a plain input.
 */
import { ChangeDetectionStrategy, Component, booleanAttribute, inject, input } from '@angular/core';
import { PicklineLabelDirective } from './pickline-label.directive';

/** Looks like a disabled field, for a value that can't be edited here. */
@Component({
  selector: 'pickline-input-stub',
  changeDetection: ChangeDetectionStrategy.OnPush,
  template: `
    <div class="pkl-field outline disabled" data-test="input" [class]="caption.labelStyle()" [class.required]="required()">
      @if (caption.label(); as label) {
        <span class="pkl-label">{{ label }}</span>
      }
      <div class="pkl-box">
        <span class="pkl-input text-truncate">{{ value() }}</span>
      </div>
    </div>
  `,
  host: { class: 'pkl-form pkl-keystead' },
  hostDirectives: [{ directive: PicklineLabelDirective, inputs: ['label', 'labelStyle'] }],
})
export class PicklineInputStubComponent {
  /**
   * Has to be bound, even when there is nothing to show: null and undefined leave the box empty,
   * while 0 is shown.
   */
  readonly value = input.required<string | number | null | undefined>();
  /**
   * Only sets a class and validates nothing. The bare attribute counts as true.
   */
  readonly required = input(false, { transform: booleanAttribute });

  /**
   * Found on this very element because hostDirectives puts it there; without that entry the
   * injection would throw.
   */
  protected readonly caption = inject(PicklineLabelDirective, { self: true });
}
