/*
 * Lists the templates of one group inside the tab of the group's page. The parent hands over the
 * group's id, the list asks the API for one page at a time, and each row links to the template
 * within the section taken from the address. The title column shows the scope of a template,
 * worded by scopeName.
 */
import { ChangeDetectionStrategy, Component, inject, input } from '@angular/core';
import { DocumentSourceType } from '@app/features/documents/template/api/document-template';
import { ListPage } from '@app/ui/patterns/list/list-page';
import { ListPageModule } from '@app/ui/patterns/list/list-page.module';
import { documentEStatus } from '../api/document-e-status';
import { SystemDocumentRoute } from '../api/system-document-route';
import { SystemDocumentApi } from '../api/system-document.api';
import { librarySection } from '../library-section';
import { scopeName } from '../settings/scope-name';

/** The templates of a group, each named by where it applies. */
@Component({
  selector: 'group-view-documents',
  changeDetection: ChangeDetectionStrategy.OnPush,
  imports: [ListPageModule],
  template: `<list-rows [list]="list" [texts]="texts" />`,
})
export class GroupViewDocumentsComponent {
  /**
   * A required input can't be read while the fields are being set up, as Angular throws until it
   * is bound. That is why it is read inside load and nowhere earlier.
   */
  readonly groupId = input.required<number>();

  private readonly documentApi = inject(SystemDocumentApi);

  private readonly section = librarySection().section;
  protected readonly texts = {
    icon: 'ri-profile-line',
    empty: $localize`No templates`,
    failed: $localize`The templates could not be loaded`,
  };
  protected readonly list = new ListPage({
    tab: 'templates',
    // Runs per request, so it takes the group's id and the page number as they are at that moment.
    load: ({ custom: { page } }) => this.documentApi.getList({ group_id: this.groupId(), page }),
    table: {
      columns: [
        {
          title: $localize`Applies to`,
          key: 'title',
          text: scopeName,
          // Marks templates that came as an uploaded file. For the others null means no icon.
          icon: ({ source_type }) =>
            source_type === DocumentSourceType.UploadedFile ? { icon: 'ri-file-pdf-line', title: $localize`Uploaded file` } : null,
        },
        { title: $localize`Created`, day: ({ created_at }) => created_at },
        { title: $localize`Status`, key: 'status', status: ({ status }) => status, options: documentEStatus },
      ],
      link: ({ id }) => SystemDocumentRoute.View(this.section, id!),
    },
  });
}
