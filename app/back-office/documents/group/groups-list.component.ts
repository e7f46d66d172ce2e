import { ChangeDetectionStrategy, Component, inject } from '@angular/core';
import { CompanyKSUserDirective } from '@app/core/user/company-ks-user.directive';
import { groupTypeI18n } from '@app/features/documents/template/api/document-labels';
import { TableInfoTitleDirective, TableTitleDirective } from '@app/ui/lists/table/table-pieces';
import { TableRowLinkDirective } from '@app/ui/lists/table/table-row-link.directive';
import { TableComponent } from '@app/ui/lists/table/table.component';
import { ListPage } from '@app/ui/patterns/list/list-page';
import { ListPageModule } from '@app/ui/patterns/list/list-page.module';
import { DateFormatPipe } from '@app/ui/services/dates/date-format.pipe';
import { map } from 'rxjs';
import { DocumentGroupApi } from '../api/document-group.api';
import { GroupRoute, groupList } from '../api/group-route';
import { librarySection } from '../library-section';
import { groupListFilter } from './group-list.filter';

/** The forms of one part of the library. */
@Component({
  selector: 'groups-list',
  changeDetection: ChangeDetectionStrategy.OnPush,
  imports: [
    CompanyKSUserDirective,
    DateFormatPipe,
    ListPageModule,
    TableComponent,
    TableInfoTitleDirective,
    TableRowLinkDirective,
    TableTitleDirective,
  ],
  template: `
    <list-page isTable [heading]="heading" [texts]="texts">
      <ng-template listActions>
        <a *companyKSUser btn data-test="new-group" i18n icon="ri-add-line" [routerLink]="addLink">New group</a>
      </ng-template>
      <ng-template let-groups [listRows]="list">
        <table table>
          <thead>
            <tr>
              <th i18n>Group</th>
              <th i18n>Type</th>
              <th i18n>Templates</th>
              <th i18n>Changed</th>
            </tr>
          </thead>
          <tbody>
            @for (group of groups; track group.id) {
              <tr [attr.data-test]="group.name" [tableRowLink]="viewLink(section, group.id)">
                <td>
                  <table-info-title>{{ group.name }}</table-info-title>
                </td>
                <td><table-title i18n>Type</table-title>{{ typeLabels[group.type] }}</td>
                <td>
                  <ng-container i18n>{group.documents_count, plural,
                    =0 {No templates}
                    =1 {1 template}
                    other {{{ group.documents_count }} templates}
                  }</ng-container>
                </td>
                <td><table-title i18n>Changed</table-title>{{ group.updated_at | dateFormat: 'date' }}</td>
              </tr>
            }
          </tbody>
        </table>
      </ng-template>
    </list-page>
  `,
})
export class GroupsListComponent {
  private readonly groupApi = inject(DocumentGroupApi);

  protected readonly section = librarySection().section;
  protected readonly heading = groupList(this.section).name;
  protected readonly addLink = GroupRoute.Add(this.section);
  protected readonly viewLink = GroupRoute.View;
  protected readonly typeLabels = groupTypeI18n;
  protected readonly texts = {
    icon: 'ri-profile-line',
    empty: $localize`No groups`,
    description: $localize`A group holds one form, with a template for each place where it reads differently.`,
    failed: $localize`The groups could not be loaded`,
  };
  protected readonly list = new ListPage({
    filter: groupListFilter,
    load: ({ custom: { page } }) =>
      this.groupApi.getList({ section: this.section, page }).pipe(map(({ list, pagination }) => ({ list, pagination }))),
  });
}
