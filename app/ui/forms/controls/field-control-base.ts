import { Directive, inject, input } from '@angular/core';
import { KitControlBase } from './kit-control-base';
import { PicklineLabelDirective } from './pickline-label.directive';
import { PicklineInputStyle } from './pickline-style.options';

/** A control with a label and a box, drawn by `field-frame`. Its component carries `PicklineLabelDirective`. */
@Directive()
export abstract class FieldControlBase<Value> extends KitControlBase<Value> {
  readonly name = input('');
  readonly placeholder = input('');
  readonly inputStyle = input(PicklineInputStyle.Outline);

  readonly caption = inject(PicklineLabelDirective, { self: true });
}

/** What the pieces that draw a field need of it. */
export type Field = Pick<
  FieldControlBase<unknown>,
  'id' | 'errorId' | 'name' | 'placeholder' | 'inputStyle' | 'caption' | 'isShowError' | 'errorMessage' | 'required' | 'disabled'
>;
