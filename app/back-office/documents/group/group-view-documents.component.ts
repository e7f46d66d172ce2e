import { ChangeDetectionStrategy, Component, inject, input } from '@angular/core';
import { DocumentSourceType } from '@app/features/documents/template/api/document-template';
import { TableIconDirective, TableInfoTitleDirective, TableTitleDirective } from '@app/ui/lists/table/table-pieces';
import { TableRowLinkDirective } from '@app/ui/lists/table/table-row-link.directive';
import { TableStatusComponent } from '@app/ui/lists/table/table-status.component';
import { TableComponent } from '@app/ui/lists/table/table.component';
import { ListPage } from '@app/ui/patterns/list/list-page';
import { ListPageModule } from '@app/ui/patterns/list/list-page.module';
import { DateFormatPipe } from '@app/ui/services/dates/date-format.pipe';
import { documentEStatus } from '../api/document-e-status';
import { SystemDocumentRoute } from '../api/system-document-route';
import { SystemDocumentApi } from '../api/system-document.api';
import { librarySection } from '../library-section';
import { scopeName } from '../settings/scope-name';

/** The templates of a group, each named by where it applies. */
@Component({
  selector: 'group-view-documents',
  changeDetection: ChangeDetectionStrategy.OnPush,
  imports: [
    DateFormatPipe,
    ListPageModule,
    TableComponent,
    TableIconDirective,
    TableInfoTitleDirective,
    TableRowLinkDirective,
    TableStatusComponent,
    TableTitleDirective,
  ],
  template: `
    <list-rows isTable [texts]="texts">
      <ng-template let-templates [listRows]="list">
        <table table>
          <thead>
            <tr>
              <th i18n>Applies to</th>
              <th i18n>Created</th>
              <th i18n>Status</th>
            </tr>
          </thead>
          <tbody>
            @for (template of templates; track template.id) {
              <tr data-test="template" [tableRowLink]="viewLink(section, template.id!)">
                <td>
                  <div class="name">
                    @if (template.source_type === uploaded) {
                      <table-icon color="danger" icon="ri-file-pdf-line" />
                    } @else {
                      <table-icon icon="ri-file-text-line" />
                    }
                    <table-info-title data-test="title">{{ scopeName(template) }}</table-info-title>
                  </div>
                </td>
                <td><table-title i18n>Created</table-title>{{ template.created_at | dateFormat: 'datetime' }}</td>
                <td>
                  <table-title i18n>Status</table-title><table-status data-test="status" [options]="statuses" [status]="template.status" />
                </td>
              </tr>
            }
          </tbody>
        </table>
      </ng-template>
    </list-rows>
  `,
  styles: `
    .name {
      display: flex;
      gap: var(--space-3);
      align-items: center;
    }

    .danger {
      color: var(--danger);
    }

    @media (max-width: 767.98px) {
      td:first-child {
        flex: 1;
        order: 0;
        margin-top: 0;
      }
    }
  `,
})
export class GroupViewDocumentsComponent {
  readonly groupId = input.required<number>();

  private readonly documentApi = inject(SystemDocumentApi);

  protected readonly section = librarySection().section;
  protected readonly scopeName = scopeName;
  protected readonly statuses = documentEStatus;
  protected readonly uploaded = DocumentSourceType.UploadedFile;
  protected readonly viewLink = SystemDocumentRoute.View;
  protected readonly texts = {
    icon: 'ri-profile-line',
    empty: $localize`No templates`,
    failed: $localize`The templates could not be loaded`,
  };
  protected readonly list = new ListPage({
    tab: 'templates',
    load: ({ custom: { page } }) => this.documentApi.getList({ group_id: this.groupId(), page }),
  });
}
