/*
 * Shows one template with its details at the side and its content in a tab. ViewPage loads the
 * record by id and hands it to the functions for the name and the actions, while the tab and the
 * preview read it from page.record().
 */
import { ChangeDetectionStrategy, Component, inject } from '@angular/core';
import { ViewPage } from '@app/ui/patterns/view/view-page';
import { ViewPageModule } from '@app/ui/patterns/view/view-page.module';
import { DocumentActionService } from '../actions/document-action.service';
import { documentList } from '../api/document-route';
import { DocumentApi } from '../api/document.api';
import { TemplatePreviewComponent } from '../shared/preview/template-preview.component';
import { DocumentViewDetailsComponent } from './document-view-details.component';

@Component({
  selector: 'document-view',
  changeDetection: ChangeDetectionStrategy.OnPush,
  imports: [DocumentViewDetailsComponent, TemplatePreviewComponent, ViewPageModule],
  template: `
    <view-page>
      <ng-template let-template [viewSide]="page"><document-view-details [item]="template" /></ng-template>
      <ng-template tabKey="text" [tab]="page.record()?.uploaded_file ? pagesTitle : textTitle">
        <template-preview [item]="page.record()" />
      </ng-template>
    </view-page>
  `,
})
export class DocumentViewComponent {
  private readonly documentActionService = inject(DocumentActionService);
  private readonly documentApi = inject(DocumentApi);

  /**
   * The tab bears this title if the record has an uploaded file. Otherwise, and also while there
   * is no record, it is called Text.
   */
  protected readonly pagesTitle = $localize`Pages`;
  protected readonly textTitle = $localize`Text`;
  protected readonly page = new ViewPage({
    load: (id) => this.documentApi.getItem(id),
    kind: $localize`Template`,
    list: documentList,
    name: ({ group }) => group?.name,
    // The whole set of actions comes from the service, whereas the view of a system form puts
    // together its own.
    actions: (template) => this.documentActionService.actionsFor(template),
  });
}
