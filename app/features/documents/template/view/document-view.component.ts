import { ChangeDetectionStrategy, Component, inject } from '@angular/core';
import { ViewPage } from '@app/ui/patterns/view/view-page';
import { ViewPageModule } from '@app/ui/patterns/view/view-page.module';
import { DocumentActionService } from '../actions/document-action.service';
import { documentList } from '../api/document-route';
import { DocumentApi } from '../api/document.api';
import { DocumentContentPreviewComponent } from '../shared/preview/document-content-preview.component';
import { PdfEditorPreviewComponent } from '../shared/pdf/pdf-editor-preview.component';
import { DocumentViewDetailsComponent } from './document-view-details.component';

@Component({
  selector: 'document-view',
  changeDetection: ChangeDetectionStrategy.OnPush,
  imports: [DocumentContentPreviewComponent, DocumentViewDetailsComponent, PdfEditorPreviewComponent, ViewPageModule],
  template: `
    <view-page>
      <ng-template let-template [viewSide]="page"><document-view-details [item]="template" /></ng-template>
      <ng-template tabKey="text" [tab]="page.record()?.uploaded_file ? pagesTitle : textTitle">
        @if (page.record()?.uploaded_file; as file) {
          <pdf-editor-preview
            [elements]="page.record()!.elements ?? []"
            [fileUrl]="file.file_url"
            [groupType]="page.record()!.group?.type"
          />
        } @else {
          <document-content-preview [item]="page.record()" />
        }
      </ng-template>
    </view-page>
  `,
  styles: `
    document-content-preview {
      max-width: 860px;
      margin: 0 auto;
      padding: var(--space-6);
    }

    pdf-editor-preview {
      display: block;
      height: calc(100dvh - 160px);
    }

    @media (max-width: 767px) {
      document-content-preview {
        padding: var(--space-4);
      }
    }
  `,
})
export class DocumentViewComponent {
  private readonly documentActionService = inject(DocumentActionService);
  private readonly documentApi = inject(DocumentApi);

  protected readonly pagesTitle = $localize`Pages`;
  protected readonly textTitle = $localize`Text`;
  protected readonly page = new ViewPage({
    load: (id) => this.documentApi.getItem(id),
    kind: $localize`Template`,
    list: documentList,
    name: ({ group }) => group?.name,
    actions: (template) => this.documentActionService.actionsFor(template),
  });
}
