/*
 * Shows the service's forms as a grid of cards inside the shared list page. ListPage is given the
 * filter and a load function, and the template hands it to listRows, which gives the loaded rows
 * back as groups. The same systemListFilter also supplies the url and params of the forms.list
 * state, so the address and the list follow one definition.
 */
import { ChangeDetectionStrategy, Component, inject } from '@angular/core';
import { BtnIconDirective } from '@app/ui/buttons/btn-icon.directive';
import { DocumentFaqUrlConfig } from '@app/ui/display/external-link/faq-url-config';
import { SupportSiteUrlDirective } from '@app/ui/display/external-link/support-site-url.directive';
import { ListPage } from '@app/ui/patterns/list/list-page';
import { ListPageModule } from '@app/ui/patterns/list/list-page.module';
import { DocumentApi } from '../api/document.api';
import { CreateTemplateBtnComponent } from '../list/create-template-btn.component';
import { DocumentCardComponent } from '../list/document-card.component';
import { DocumentHeaderPageNavComponent } from '../list/document-header-page-nav.component';
import { DocumentTabsComponent } from '../list/document-tabs.component';
import { systemListFilter } from './document-system-list.filter';

/** The service's own forms. */
@Component({
  selector: 'document-system-list',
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
    <list-page data-test="documents-layout" heading="Forms" i18n-heading [texts]="texts">
      <document-header-page-nav i18n-title listHeading title="Forms" />
      <a
        btn-icon
        color="neutral"
        headerPageTool
        i18n-title
        icon="ri-question-line"
        title="How forms work"
        transparent
        [supportSiteUrl]="helpLink"
      ></a>
      <document-tabs listPages />
      <ng-template listActions><create-template-btn /></ng-template>
      <ng-template let-groups [listRows]="list">
        <div class="card-grid">
          @for (group of groups; track group.id) {
            <document-card [item]="group" />
          }
        </div>
      </ng-template>
    </list-page>
  `,
})
export class DocumentSystemListComponent {
  private readonly documentApi = inject(DocumentApi);

  /**
   * Kept as a field because a template reaches the members of its component, not a constant that
   * is merely imported.
   */
  protected readonly helpLink = DocumentFaqUrlConfig.DOCUMENT_FORMS;
  protected readonly texts = {
    icon: 'ri-file-list-3-line',
    empty: $localize`No forms yet`,
    description: $localize`Agreements and notices that fit the law of your state appear here.`,
    failed: $localize`The forms could not be loaded`,
  };
  /**
   * The cards are tracked by group.id, so a group that is still there after another load keeps its
   * card.
   */
  protected readonly list = new ListPage({
    filter: systemListFilter,
    // The page is the one filter value sent to the host. Another value added to the filter would
    // not change the request until it is passed on here.
    load: ({ custom: { page } }) => this.documentApi.getSystemGroups({ page }),
  });
}
