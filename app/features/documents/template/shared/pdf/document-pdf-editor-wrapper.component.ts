import { ChangeDetectionStrategy, Component, input, output } from '@angular/core';
import type { DocumentElement } from '../../api/document-element';
import type { GroupType } from '../../api/document-template';
import { provideDocumentEditor } from '../document-editor.providers';
import { type FieldsControl, connectFields } from '../editor/connect-fields';
import type { TemplateInfo } from '../editor/document-editor.state';
import type { DocumentPerson } from '../elements/document-option.service';
import { PdfEditorComponent } from './pdf-editor.component';

/**
 * Places the fields of a template on its PDF. Like the editor of texts it works on a control of the page's form, so whatever watches that
 * form sees every change:
 *
 *     <document-pdf-editor-wrapper
 *       [documentType]="template.group.type"
 *       [elements]="form.controls.elements"
 *       [fileUrl]="template.uploaded_file.file_url"
 *       (preview)="preview()"
 *     />
 */
@Component({
  selector: 'document-pdf-editor-wrapper',
  changeDetection: ChangeDetectionStrategy.OnPush,
  imports: [PdfEditorComponent],
  template: `<pdf-editor [fileUrl]="fileUrl()" [selectedPage]="selectedPage()" (preview)="preview.emit($event)" />`,
  styles: `
    :host {
      display: block;
    }
  `,
  providers: [provideDocumentEditor()],
})
export class DocumentPdfEditorWrapperComponent {
  readonly documentType = input.required<GroupType | undefined>();
  readonly elements = input.required<FieldsControl>();
  readonly fileUrl = input.required<string>();
  /** Of a document that is about to be sent. */
  readonly receivers = input<readonly DocumentPerson[]>();
  readonly values = input<TemplateInfo>();
  readonly selectedPage = input(1);
  readonly preview = output<readonly DocumentElement[]>();

  constructor() {
    connectFields(this.elements, this.documentType, this.receivers, this.values);
  }
}
