/*
 * Shows a document for its reader to fill in, through one of two previews: the PDF one if there is
 * an uploaded file, the text one otherwise. Both get the same reader and pass on the same two
 * events, so the host need not care which of them is shown; only the PDF takes the page. Typed
 * values are not kept here: they leave through `inputBlur`, and it is for the host to bind a
 * document that contains them.
 */
import { ChangeDetectionStrategy, Component, computed, input, output } from '@angular/core';
import type { StoredFile } from '@app/core/model/stored-file';
import type { DocumentElement } from '@app/features/documents/template/api/document-element';
import type { DocumentTemplate, GroupType } from '@app/features/documents/template/api/document-template';
import type { DocumentReader } from '@app/features/documents/template/shared/editor/document-editor.service';
import { PdfEditorPreviewComponent } from '@app/features/documents/template/shared/pdf/pdf-editor-preview.component';
import { DocumentContentPreviewComponent } from '@app/features/documents/template/shared/preview/document-content-preview.component';

/**
 * Only what the two previews need, so a host can bind any object that has these four fields.
 */
interface SentDocument {
  readonly content: string;
  readonly elements: DocumentElement[];
  readonly is_default_signature_enabled: boolean;
  /**
   * Decides between the previews: with null, `content` is shown as text. Of the file itself the
   * address is enough.
   */
  readonly uploaded_file: Pick<StoredFile, 'file_url'> | null;
}

/** What a landlord has sent, as a text or as a PDF, to be filled in by its reader. */
@Component({
  selector: 'sent-document',
  changeDetection: ChangeDetectionStrategy.OnPush,
  imports: [DocumentContentPreviewComponent, PdfEditorPreviewComponent],
  template: `
    @if (document().uploaded_file; as file) {
      <pdf-editor-preview
        isReceiver
        [elements]="document().elements"
        [fileUrl]="file.file_url"
        [groupType]="type()"
        [reader]="reader()"
        [selectedPage]="page()"
        (addSignature)="addSignature.emit()"
        (inputBlur)="inputBlur.emit($event)"
      />
    } @else {
      <document-content-preview
        [item]="item()"
        [reader]="reader()"
        (addSignature)="addSignature.emit()"
        (inputBlur)="inputBlur.emit($event)"
      />
    }
  `,
  styles: `
    pdf-editor-preview {
      display: block;
      height: min(760px, calc(100dvh - 200px));
    }

    document-content-preview {
      padding: var(--space-4) 0;
    }
  `,
})
export class SentDocumentComponent {
  readonly document = input.required<SentDocument>();
  readonly reader = input.required<DocumentReader>();
  readonly type = input.required<GroupType>();
  /** Of the first field that waits. */
  readonly page = input(1);
  readonly addSignature = output<void>();
  /** With what was typed. */
  readonly inputBlur = output<DocumentElement>();

  /**
   * The text preview takes a whole template, so the flat fields are put into that shape, with the
   * type inside `group`. The PDF preview gets elements and type directly. Since only the text
   * branch reads this value, it is not computed for a PDF.
   */
  protected readonly item = computed((): DocumentTemplate => {
    const { content, elements, is_default_signature_enabled } = this.document();
    return { content, elements, is_default_signature_enabled, group: { type: this.type() } };
  });
}
