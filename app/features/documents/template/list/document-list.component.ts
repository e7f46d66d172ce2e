/*
 * Shows the templates of the landlord as a grid of cards, with tabs, a link to help and a button
 * to create one. ListPage joins the filter with the request: it calls `load` with the chosen
 * values, and the rows it gets are handed to the template as `templates`. The cards are tracked by
 * id, so that a reloaded list keeps the elements of templates that are still in it.
 */
import { ChangeDetectionStrategy, Component, inject } from '@angular/core';
import { UserService } from '@app/core/user/user.service';
import { BtnIconDirective } from '@app/ui/buttons/btn-icon.directive';
import { DocumentFaqUrlConfig } from '@app/ui/display/external-link/faq-url-config';
import { SupportSiteUrlDirective } from '@app/ui/display/external-link/support-site-url.directive';
import { ListPage } from '@app/ui/patterns/list/list-page';
import { ListPageModule } from '@app/ui/patterns/list/list-page.module';
import { from } from 'rxjs';
import { DocumentApi } from '../api/document.api';
import { CreateTemplateBtnComponent } from './create-template-btn.component';
import { DocumentCardComponent } from './document-card.component';
import { DocumentHeaderPageNavComponent } from './document-header-page-nav.component';
import { documentListFilterFor } from './document-list.filter';
import { DocumentTabsComponent } from './document-tabs.component';

/** The landlord's own templates. */
@Component({
  selector: 'document-list',
  changeDetection: ChangeDetectionStrategy.OnPush,
  imports: [
    BtnIconDirective,
    CreateTemplateBtnComponent,
    DocumentCardComponent,
    DocumentHeaderPageNavComponent,
    DocumentTabsComponent,
    ListPageModule,
    SupportSiteUrlDirective,
  ],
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
      <document-tabs listPages />
      <ng-template listActions>
        <create-template-btn />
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

  /**
   * Handed to supportSiteUrl, which makes the link of the question mark.
   */
  protected readonly helpLink = DocumentFaqUrlConfig.DOCUMENT_TEMPLATES;
  /**
   * For the states in which there are no cards to show: an empty list and a failed request.
   */
  protected readonly texts = {
    icon: 'ri-file-text-line',
    empty: $localize`No templates yet`,
    description: $localize`Write your agreements and notices once: the values of a lease are filled in by themselves later.`,
    failed: $localize`The templates could not be loaded`,
  };
  /**
   * Built in a field initializer, because inject() works only while the component is being
   * created. isPM() is read once here, so the types on offer do not follow a later change.
   */
  protected readonly list = new ListPage({
    filter: documentListFilterFor(inject(UserService).isPM()),
    // The page number is not part of the filter but comes from `custom`. It is written after the
    // spread, so it would win over a filter value of the same name.
    load: ({ filter, custom }) => from(this.documentApi.getList({ ...filter, page: custom.page })),
  });
}
