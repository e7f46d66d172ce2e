import { ChangeDetectionStrategy, Component, inject } from '@angular/core';
import { ViewPage } from '@app/ui/patterns/view/view-page';
import { ViewPageModule } from '@app/ui/patterns/view/view-page.module';
import { DocumentActionService } from '../actions/document-action.service';
import { documentList } from '../api/document-route';
import { DocumentApi } from '../api/document.api';
import { DocumentContentPreviewComponent } from '../shared/preview/document-content-preview.component';
import { DocumentViewDetailsComponent } from './document-view-details.component';

@Component({
  selector: 'document-view',
  changeDetection: ChangeDetectionStrategy.OnPush,
  imports: [DocumentContentPreviewComponent, DocumentViewDetailsComponent, ViewPageModule],
  template: `
    <view-page>
      <ng-template let-template [viewSide]="page"><document-view-details [item]="template" /></ng-template>
      <ng-template i18n-tab tab="Text" tabKey="text"><document-content-preview [item]="page.record()" /></ng-template>
    </view-page>
  `,
  styles: `
    document-content-preview {
      max-width: 860px;
      margin: 0 auto;
      padding: var(--space-6);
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

  protected readonly page = new ViewPage({
    load: (id) => this.documentApi.getItem(id),
    kind: $localize`Template`,
    list: documentList,
    name: ({ group }) => group?.name,
    actions: (template) => this.documentActionService.actionsFor(template),
  });
}
