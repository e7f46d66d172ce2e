/*
 * A text field of several lines that gives the form its text without the spaces around it. Typing
 * runs through `TextControlBase`; this class adds the number of rows and the greatest length,
 * which it reads from the validation of the bound control once the view is ready.
 */
import { type AfterViewInit, ChangeDetectionStrategy, Component, Injector, inject, input, signal } from '@angular/core';
import { NgControl, ReactiveFormsModule } from '@angular/forms';
import { getControlMaxLength } from '../validation/get-control-max-length';
import { provideControl } from './kit-control-base';
import { FieldFrameComponent } from './field-frame.component';
import { FieldInputDirective } from './field-input.directive';
import { PicklineLabelDirective } from './pickline-label.directive';
import { TextControlBase } from './text-control-base';

/** Several lines of text, with a counter where the form limits the length. */
@Component({
  selector: 'pickline-textarea',
  changeDetection: ChangeDetectionStrategy.OnPush,
  imports: [FieldFrameComponent, FieldInputDirective, ReactiveFormsModule],
  templateUrl: './pickline-textarea.component.html',
  styleUrl: './pickline-textarea.component.css',
  host: { class: 'pkl-form pkl-keystead' },
  hostDirectives: [{ directive: PicklineLabelDirective, inputs: ['label', 'labelStyle'] }],
  providers: provideControl(() => PicklineTextareaComponent),
})
export class PicklineTextareaComponent extends TextControlBase implements AfterViewInit {
  readonly rows = input(4);

  /**
   * Null until the view is ready.
   */
  protected readonly maxLength = signal<number | null>(null);
  private readonly injector = inject(Injector);

  /** The form's binding asks for this field first, and finds its control only afterwards. */
  ngAfterViewInit(): void {
    // Read once, so a limit that the form sets later is not noticed. `self` keeps the search on
    // this element, and without a binding there is null instead of an error.
    this.maxLength.set(getControlMaxLength(this.injector.get(NgControl, null, { self: true })?.control));
  }

  /**
   * For "  hi " the form gets "hi", while the field keeps its spaces.
   */
  protected override parse(text: string): string {
    return text.trim();
  }
}
