/*
 * Shows one group: its name, type and last change at the side, and its templates in a tab. The
 * ViewPage loads the group by the id it is given and passes the record to the side template. From
 * there the user can start a template, written or uploaded, while editing and deleting come from
 * GroupActionService. The section from the address runs through the links, the labels and the way
 * back to the list.
 */
import { ChangeDetectionStrategy, Component, inject } from '@angular/core';
import { RouterLinkDirective } from '@app/core/links/router-link.directive';
import { CompanyKSUserDirective } from '@app/core/user/company-ks-user.directive';
import { groupTypeI18n } from '@app/features/documents/template/api/document-labels';
import { BtnDirective } from '@app/ui/buttons/btn.directive';
import { MenuModule } from '@app/ui/display/menu/menu.module';
import { PanelPieceDirective } from '@app/ui/panels/panel-pieces';
import { ViewPage } from '@app/ui/patterns/view/view-page';
import { ViewPageModule } from '@app/ui/patterns/view/view-page.module';
import { DateFormatPipe } from '@app/ui/services/dates/date-format.pipe';
import { DocumentGroupApi } from '../api/document-group.api';
import { groupList } from '../api/group-route';
import { SystemDocumentRoute } from '../api/system-document-route';
import { librarySection } from '../library-section';
import { GroupActionService } from './group-action.service';
import { GroupViewDocumentsComponent } from './group-view-documents.component';

/** One form of the library, with its templates. */
@Component({
  selector: 'group-view',
  changeDetection: ChangeDetectionStrategy.OnPush,
  imports: [
    BtnDirective,
    CompanyKSUserDirective,
    DateFormatPipe,
    GroupViewDocumentsComponent,
    MenuModule,
    PanelPieceDirective,
    RouterLinkDirective,
    ViewPageModule,
  ],
  template: `
    <view-page data-test="groups-view">
      <ng-template let-group [viewSide]="page">
        <div class="view-summary">
          <header>
            <h1 data-test="group-title">{{ group.name }}</h1>
          </header>
          <panel-main-list>
            <panel-main-item
              ><ng-container i18n>Type</ng-container>
              <panel-main-item-text>{{ typeLabels[group.type] }}</panel-main-item-text></panel-main-item
            >
            <panel-main-item
              ><ng-container i18n>Changed</ng-container>
              <panel-main-item-text>{{ group.updated_at | dateFormat: 'date' }}</panel-main-item-text></panel-main-item
            >
          </panel-main-list>
          <menu *companyKSUser>
            <button btn data-test="new-template-options" icon="ri-add-line" menuTrigger type="button">{{ newText }}</button>
            <a data-test="create-template" i18n menuItem [routerLink]="routes.Add(section, group.id)">Create template</a>
            <a data-test="upload-template" i18n menuItem [routerLink]="routes.PdfUpload(section, group.id)">Upload template</a>
          </menu>
        </div>
      </ng-template>
      <ng-template i18n-tab tab="Templates" tabKey="templates">
        <group-view-documents [groupId]="page.record()!.id" />
      </ng-template>
    </view-page>
  `,
  styles: `
    menu {
      margin-top: var(--space-4);
    }
  `,
})
export class GroupViewComponent {
  private readonly groupActionService = inject(GroupActionService);
  private readonly groupApi = inject(DocumentGroupApi);
  /**
   * Calls inject, so it has to run while the component is being created. It also has to stand
   * above section, newText and page, whose initial values read it.
   */
  private readonly place = librarySection();

  /**
   * Templates reach only members of their component, so the imported route helpers are passed on
   * here.
   */
  protected readonly routes = SystemDocumentRoute;
  protected readonly section = this.place.section;
  protected readonly typeLabels = groupTypeI18n;
  /**
   * The label is built from the section's name in lower case, so the button for notices reads "New
   * notices". The ":section:" after the expression is no visible text: it names the placeholder
   * for translators.
   */
  protected readonly newText = $localize`New ${this.place.sectionName.toLowerCase()}:section:`;
  /**
   * Holds the loaded group for the whole view. The templates tab reads page.record() with a
   * non-null assertion, so its content must not be rendered before the record is there.
   */
  protected readonly page = new ViewPage({
    load: (id) => this.groupApi.getItem(id),
    kind: this.place.sectionName,
    list: groupList(this.place.section),
    // Gives the page the group's own name, next to kind, which names the section.
    name: ({ name }) => name,
    // Asked for with the group at hand, since the edit link and the deletion both need its id and
    // the link its section as well.
    actions: (group) => this.groupActionService.actionsFor(group),
  });
}
