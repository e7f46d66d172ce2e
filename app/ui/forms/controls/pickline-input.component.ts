/*
 * Joins a native input to the text control it inherits, inside the frame that draws label, box and
 * error. The component hands itself to both the frame and the input directive, which read its
 * state from there. What is typed passes through parse on its way to the form.
 */
import { ChangeDetectionStrategy, Component, input } from '@angular/core';
import { ReactiveFormsModule } from '@angular/forms';
import { provideControl } from './kit-control-base';
import { FieldFrameComponent } from './field-frame.component';
import { FieldInputDirective } from './field-input.directive';
import { PicklineLabelDirective } from './pickline-label.directive';
import { TextControlBase } from './text-control-base';

/** One line of text. The form gets it without blanks around it. */
@Component({
  selector: 'pickline-input',
  changeDetection: ChangeDetectionStrategy.OnPush,
  imports: [FieldFrameComponent, FieldInputDirective, ReactiveFormsModule],
  template: `
    <field-frame [field]="this">
      <input
        [attr.autocomplete]="autocomplete()"
        [attr.inputmode]="inputmode()"
        [fieldInput]="this"
        [formControl]="text"
        [type]="type()"
        (input)="onInput($event)"
      />
    </field-frame>
  `,
  host: { class: 'pkl-form pkl-keystead' },
  hostDirectives: [{ directive: PicklineLabelDirective, inputs: ['label', 'labelStyle'] }],
  providers: provideControl(() => PicklineInputComponent),
})
export class PicklineInputComponent extends TextControlBase {
  readonly type = input('text');
  /**
   * Left out of the element while undefined, so the browser decides by itself.
   */
  readonly autocomplete = input<string>();
  /** The keyboard of phones, such as "numeric". */
  readonly inputmode = input<string>();

  /**
   * Blanks alone become an empty text, which Validators.required refuses; untrimmed, they would
   * pass as a value.
   */
  protected override parse(text: string): string {
    return text.trim();
  }
}
