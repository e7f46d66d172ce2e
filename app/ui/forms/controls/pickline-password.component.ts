/*
 * Draws a password field and hands what is typed to the form unchanged. The text control and the
 * way from the input to the form come from `TextControlBase`, which calls `parse` on each input
 * event.
 */
import { ChangeDetectionStrategy, Component, input, signal } from '@angular/core';
import { ReactiveFormsModule } from '@angular/forms';
import { BtnIconDirective } from '../../buttons/btn-icon.directive';
import { provideControl } from './kit-control-base';
import { FieldFrameComponent } from './field-frame.component';
import { FieldInputDirective } from './field-input.directive';
import { PicklineLabelDirective } from './pickline-label.directive';
import { TextControlBase } from './text-control-base';

/** A password, exactly as typed, that its writer may look at. */
@Component({
  selector: 'pickline-password',
  changeDetection: ChangeDetectionStrategy.OnPush,
  imports: [BtnIconDirective, FieldFrameComponent, FieldInputDirective, ReactiveFormsModule],
  templateUrl: './pickline-password.component.html',
  host: { class: 'pkl-form pkl-keystead' },
  hostDirectives: [{ directive: PicklineLabelDirective, inputs: ['label', 'labelStyle'] }],
  providers: provideControl(() => PicklinePasswordComponent),
})
export class PicklinePasswordComponent extends TextControlBase {
  /**
   * The default suits a sign-in; where a new password is chosen, `new-password` is the standard
   * value.
   */
  readonly autocomplete = input('current-password');

  protected readonly isRevealed = signal(false);

  /**
   * Not trimmed, unlike the textarea: spaces at either end belong to a password, so " a " must not
   * become "a".
   */
  protected override parse(text: string): string {
    return text;
  }
}
