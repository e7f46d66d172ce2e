/*
 * Edits one required rich text under a title and hands the result to its parent. An effect copies
 * the `text` input to the form, and submitting takes the text from there to `update`. `saved` and
 * `isEdited` together tell whether something is unsaved, which protects the form from being
 * overwritten and is asked before leaving. After saving, the parent has to pass the new text back
 * in; until then the edits count as unsaved.
 */
import { ChangeDetectionStrategy, Component, effect, input, output } from '@angular/core';
import { takeUntilDestroyed } from '@angular/core/rxjs-interop';
import { FormControl, FormGroup, ReactiveFormsModule, Validators } from '@angular/forms';
import { BtnDirective } from '../buttons/btn.directive';
import { BtnDefaultDirective } from '../buttons/btn-default.directive';
import { FormFrameDirective } from '../forms/frame/form-frame.directive';
import { VellumEditorComponent } from '../forms/rich-text/vellum-editor.component';
import { ValidationFieldDirective } from '../forms/validation/validation-field.directive';
import { askBeforeLeaving } from '../patterns/form/leave-question';
import { PanelMainBodyDirective, PanelMainComponent } from './panel-main.component';
import { PanelMainBodyPaddingDirective } from './panel-padding';
import { PanelPieceDirective } from './panel-pieces';

/** A legal text, which is a page of its own. What is around it loads and saves it. */
@Component({
  selector: 'policy-editor',
  changeDetection: ChangeDetectionStrategy.OnPush,
  imports: [
    BtnDefaultDirective,
    BtnDirective,
    FormFrameDirective,
    PanelMainBodyDirective,
    PanelMainBodyPaddingDirective,
    PanelMainComponent,
    PanelPieceDirective,
    ReactiveFormsModule,
    ValidationFieldDirective,
    VellumEditorComponent,
  ],
  template: `
    <form [formGroup]="form" [send]="take" (sent)="update.emit($event)">
      <panel-main>
        <panel-main-header
          ><panel-main-title data-test="page-title" [attr.aria-level]="1">{{ title() }}</panel-main-title></panel-main-header
        >
        <panel-main-body panelMainBodyPadding><vellum-editor formControlName="text" validationField [label]="title()" /></panel-main-body>
        <panel-main-footer>
          <button btn-default data-test="cancel" i18n type="button" (click)="cancel.emit()">Cancel</button>
          <button btn data-test="update" i18n type="submit">Update</button>
        </panel-main-footer>
      </panel-main>
    </form>
  `,
})
export class PolicyEditorComponent {
  readonly title = input.required<string>();
  readonly text = input<string | null>();
  // eslint-disable-next-line @angular-eslint/no-output-native -- no element in it has an event of this name
  readonly cancel = output();
  readonly update = output<string>();

  protected readonly form = new FormGroup({ text: new FormControl('', { nonNullable: true, validators: Validators.required }) });
  /**
   * Sends nothing: it resolves at once with the text, and saving is up to the parent.
   */
  protected readonly take = async () => this.form.getRawValue().text;

  private saved = '';
  private isEdited = false;

  constructor() {
    // `dirty` tells typing from values set by code, which leave an untouched form pristine. Once
    // true, the flag stays until the effect fills the form again.
    this.form.valueChanges.pipe(takeUntilDestroyed()).subscribe(() => (this.isEdited ||= this.form.dirty));
    effect(() => {
      const text = this.text() ?? '';
      // What was typed while the page saved stays.
      if (!this.isChanged) {
        this.form.setValue({ text });
        // Has to follow setValue, which runs the subscription above at once and would set the flag
        // again on a form that is still dirty.
        this.isEdited = false;
      }
      // Comes after the check, which needs the former text. With 'A' saved and 'B' typed, a parent
      // passing back 'B' leaves the form alone, and nothing counts as changed any more. If 'C' was
      // typed meanwhile, it stays and is still unsaved.
      this.saved = text;
    });
    askBeforeLeaving(() => this.isChanged);
  }

  /** Also when the page could not save it. */
  private get isChanged(): boolean {
    // Typing something and taking it back is no change, nor is a difference the user did not make.
    return this.isEdited && this.form.getRawValue().text !== this.saved;
  }
}
