/*
 * A text field for numbers: the shared frame around an input that is bound to the control `text`.
 * What is typed goes to `onInput`, which comes from the base class, as does everything else the
 * template uses; the class itself adds only its template, label and providers.
 */
import { ChangeDetectionStrategy, Component } from '@angular/core';
import { ReactiveFormsModule } from '@angular/forms';
import { FieldFrameComponent } from './field-frame.component';
import { FieldInputDirective } from './field-input.directive';
import { NumberControlBase, provideNumberField } from './number-control-base';
import { PicklineLabelDirective } from './pickline-label.directive';

/**
 * `inputmode` merely suggests a keyboard with digits. The input stays a text one, so any character
 * can still be typed.
 */
@Component({
  selector: 'pickline-number',
  changeDetection: ChangeDetectionStrategy.OnPush,
  imports: [FieldFrameComponent, FieldInputDirective, ReactiveFormsModule],
  template: `
    <field-frame [field]="this">
      <input autocomplete="off" inputmode="decimal" [fieldInput]="this" [formControl]="text" (input)="onInput($event)" />
    </field-frame>
  `,
  host: { class: 'pkl-form pkl-keystead' },
  hostDirectives: [{ directive: PicklineLabelDirective, inputs: ['label', 'labelStyle'] }],
  providers: provideNumberField(() => PicklineNumberComponent),
})
export class PicklineNumberComponent extends NumberControlBase {}
