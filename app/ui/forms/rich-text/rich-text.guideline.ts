/*
 * Holds the form of a guideline page for the editor. Its four controls cover a required text with
 * a limit, a missing text, a formatted text with a table, and a text that is disabled.
 */
import { ChangeDetectionStrategy, Component } from '@angular/core';
import { FormControl, FormGroup, ReactiveFormsModule, Validators } from '@angular/forms';
import { BtnDirective } from '../../buttons/btn.directive';
import { RichTextComponent } from '../../services/rich-text/rich-text.component';
import { ValidationFieldDirective } from '../validation/validation-field.directive';
import { RichTextValidators } from '../validation/validators/rich-text-validators';
import { VellumEditorComponent } from './vellum-editor.component';

@Component({
  selector: 'guideline-rich-text',
  changeDetection: ChangeDetectionStrategy.OnPush,
  imports: [BtnDirective, ReactiveFormsModule, RichTextComponent, ValidationFieldDirective, VellumEditorComponent],
  templateUrl: './rich-text.guideline.html',
})
export default class RichTextGuideline {
  /**
   * The note is limited by its characters, not by the length of its markup. A description of null
   * means that the form has no text, which an editor with autosave treats differently from an
   * empty one: only then does it look for a draft.
   */
  protected readonly form = new FormGroup({
    note: new FormControl('', [Validators.required, RichTextValidators.maxCharacters(100)]),
    description: new FormControl(null),
    terms: new FormControl(
      '<h2>House rules</h2><p>Quiet hours are from <strong>10 pm</strong> to <strong>7 am</strong>.</p>' +
        '<table><tbody><tr><th>Day</th><th>Waste</th></tr><tr><td>Monday</td><td>Paper</td></tr></tbody></table>',
    ),
    locked: new FormControl({ value: '<p>Written by <em>somebody else</em>.</p>', disabled: true }),
  });
}
