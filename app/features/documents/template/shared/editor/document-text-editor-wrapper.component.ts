import { ChangeDetectionStrategy, Component, input, output } from '@angular/core';
import { type FormControl, ReactiveFormsModule } from '@angular/forms';
import { VellumEditorComponent } from '@app/ui/forms/rich-text/vellum-editor.component';
import type { DocumentElement } from '../../api/document-element';
import type { GroupType } from '../../api/document-template';
import { DocumentEditorState } from './document-editor.state';

/**
 * Writes the text of a template and places its fields. It works on the controls of the page's form, so whatever watches that
 * form sees every change:
 *
 *     <document-text-editor-wrapper
 *       [content]="form.controls.content"
 *       [elements]="form.controls.elements"
 *       [isDefaultSignatureEnabled]="form.controls.is_default_signature_enabled"
 *       [type]="template.group.type"
 *       (preview)="preview()"
 *     />
 *
 * Pages open a stored text through `DocumentAutofillHelper.replaceAutofillsByMode`.
 */
@Component({
  selector: 'document-text-editor-wrapper',
  changeDetection: ChangeDetectionStrategy.OnPush,
  imports: [ReactiveFormsModule, VellumEditorComponent],
  template: `<vellum-editor type="medium" [formControl]="content()" />`,
  providers: [DocumentEditorState],
})
export class DocumentTextEditorWrapperComponent {
  readonly content = input.required<FormControl<string | null> | FormControl<string>>();
  readonly elements = input.required<FormControl<DocumentElement[] | null> | FormControl<DocumentElement[]>>();
  /** Without it nobody is asked about signatures below the text. */
  readonly isDefaultSignatureEnabled = input<FormControl<boolean | null> | FormControl<boolean>>();
  readonly type = input.required<GroupType | undefined>();
  /** Keeps unsaved text in the browser, under this name. */
  readonly autosaveKey = input<string>();

  readonly preview = output<readonly DocumentElement[]>();
}
