import { ChangeDetectionStrategy, Component, computed, inject } from '@angular/core';
import { RecordPage } from '@app/ui/patterns/record/record-page';
import { ViewPageComponent, ViewSideDirective } from '@app/ui/patterns/view/view-page.component';
import { TabDirective } from '@app/ui/tabs/tabs.component';
import { from } from 'rxjs';
import { DocumentActionService } from '../actions/document-action.service';
import { DocumentRoute } from '../api/document-route';
import { DocumentApi } from '../api/document.api';
import { DocumentContentPreviewComponent } from '../shared/preview/document-content-preview.component';
import { DocumentViewDetailsComponent } from './document-view-details.component';

@Component({
  selector: 'document-view',
  changeDetection: ChangeDetectionStrategy.OnPush,
  imports: [DocumentContentPreviewComponent, DocumentViewDetailsComponent, TabDirective, ViewPageComponent, ViewSideDirective],
  template: `
    <view-page
      i18n-kind
      i18n-listName
      kind="Template"
      listName="Document Templates"
      [actions]="actions()"
      [heading]="page.record()?.group?.name"
      [listLink]="listLink"
    >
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

  protected readonly listLink = DocumentRoute.Personal;
  protected readonly page = new RecordPage((id) => from(this.documentApi.getItem(id)));
  protected readonly actions = computed(() => {
    const template = this.page.record();
    return template ? this.documentActionService.actionsFor(template) : [];
  });
}
