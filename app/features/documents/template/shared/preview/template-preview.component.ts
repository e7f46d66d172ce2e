import { ChangeDetectionStrategy, Component, input } from '@angular/core';
import type { DocumentTemplate } from '../../api/document-template';
import { PdfEditorPreviewComponent } from '../pdf/pdf-editor-preview.component';
import { DocumentContentPreviewComponent } from './document-content-preview.component';

/** What a template says, be it written or uploaded: the main part of its page. */
@Component({
  selector: 'template-preview',
  changeDetection: ChangeDetectionStrategy.OnPush,
  imports: [DocumentContentPreviewComponent, PdfEditorPreviewComponent],
  template: `
    @if (item()?.uploaded_file; as file) {
      <pdf-editor-preview
        [elements]="item()!.elements ?? []"
        [fileUrl]="file.file_url"
        [groupType]="item()!.group?.type"
        [selectedPage]="selectedPage()"
      />
    } @else {
      <document-content-preview [item]="item()" />
    }
  `,
  styles: `
    :host {
      display: block;
    }

    document-content-preview {
      max-width: 860px;
      margin: 0 auto;
      padding: var(--space-6);
    }

    pdf-editor-preview {
      display: block;
      height: calc(100dvh - 160px);
    }

    @media (max-width: 767.98px) {
      document-content-preview {
        padding: var(--space-4);
      }
    }
  `,
})
export class TemplatePreviewComponent {
  /** Nothing until it is loaded. */
  readonly item = input.required<DocumentTemplate | undefined>();
  /** Of a PDF. */
  readonly selectedPage = input(1);
}
