import { ChangeDetectionStrategy, Component, inject } from '@angular/core';
import { PermissionAction } from '@app/core/permissions/permission-action';
import { PermissionSection } from '@app/core/permissions/permission-section';
import { UserService } from '@app/core/user/user.service';
import { BtnIconDirective } from '@app/ui/buttons/btn-icon.directive';
import { DocumentFaqUrlConfig } from '@app/ui/display/external-link/faq-url-config';
import { SupportSiteUrlDirective } from '@app/ui/display/external-link/support-site-url.directive';
import { ListPage } from '@app/ui/patterns/list/list-page';
import { ListPageModule } from '@app/ui/patterns/list/list-page.module';
import { from } from 'rxjs';
import { newTemplate } from '../actions/new-template';
import { DocumentApi } from '../api/document.api';
import { DocumentCardComponent } from './document-card.component';
import { DocumentHeaderPageNavComponent } from './document-header-page-nav.component';
import { documentListFilterFor } from './document-list.filter';

/** The landlord's own templates. */
@Component({
  selector: 'document-list',
  changeDetection: ChangeDetectionStrategy.OnPush,
  imports: [BtnIconDirective, DocumentCardComponent, DocumentHeaderPageNavComponent, ListPageModule, SupportSiteUrlDirective],
  template: `
    <list-page data-test="documents-layout" heading="Templates" i18n-heading [texts]="texts">
      <document-header-page-nav i18n-title listHeading title="Templates" />
      <a
        btn-icon
        color="neutral"
        headerPageTool
        i18n-title
        icon="ri-question-line"
        title="How templates work"
        transparent
        [supportSiteUrl]="helpLink"
      ></a>
      <ng-template listActions>
        <a
          *permissionTooltip="createRight"
          btn
          data-test="create-new-template"
          i18n
          icon="ri-add-line"
          [queryParams]="newTemplate.queryParams"
          [routerLink]="newTemplate.link"
          >Create new template</a
        >
      </ng-template>
      <ng-template let-templates [listRows]="list">
        <div class="card-grid">
          @for (template of templates; track template.id) {
            <document-card [item]="template" />
          }
        </div>
      </ng-template>
    </list-page>
  `,
})
export class DocumentListComponent {
  private readonly documentApi = inject(DocumentApi);

  protected readonly helpLink = DocumentFaqUrlConfig.DOCUMENT_TEMPLATES;
  protected readonly newTemplate = newTemplate;
  protected readonly createRight = { section: PermissionSection.Templates, action: PermissionAction.Create };
  protected readonly texts = {
    icon: 'ri-file-text-line',
    empty: $localize`No templates yet`,
    description: $localize`Write your agreements and notices once: the values of a lease are filled in by themselves later.`,
    failed: $localize`The templates could not be loaded`,
  };
  protected readonly list = new ListPage({
    filter: documentListFilterFor(inject(UserService).isPM()),
    load: ({ filter, custom }) => from(this.documentApi.getList({ ...filter, page: custom.page })),
  });
}
