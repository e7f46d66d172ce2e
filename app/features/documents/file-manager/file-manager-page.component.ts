/*
 * Shows the file manager: a filtered and sorted list with statistics above it and bulk actions
 * once something is ticked. ListPage asks load for each page of rows, and load turns the user's
 * filter into the server's before FileApi fetches them. The list is shared with the statistics,
 * which follow its loading, and with the Selection, which the bulk bar reads and clears. Who the
 * user is decides which filters and lanes there are.
 */
import { ChangeDetectionStrategy, Component, inject } from '@angular/core';
import type { JsonApiQuery } from '@app/core/http/json-api-query';
import { Swimlane } from '@app/core/model/swimlane';
import { PermissionAction } from '@app/core/permissions/permission-action';
import { PermissionSection } from '@app/core/permissions/permission-section';
import { UserService } from '@app/core/user/user.service';
import { PropertyFilterElementComponent } from '@app/features/properties/pickers/property-filter-element.component';
import { propertiesWith } from '@app/features/properties/shared/properties-with';
import { ListPage } from '@app/ui/patterns/list/list-page';
import { ListPageModule } from '@app/ui/patterns/list/list-page.module';
import { Selection } from '@app/ui/patterns/list/selection';
import { drawnBy } from '@app/ui/patterns/table/column';
import { MediaService } from '@app/ui/services/viewport/media.service';
import { shortFileSize } from '@app/ui/files/engine/format-file-size';
import { FileApi } from '../api/file.api';
import type { ListedFile, ListedFileRecord } from '../api/listed-file';
import { DocumentHeaderPageNavComponent } from '../template/list/document-header-page-nav.component';
import { FileManagerBulkActionComponent } from './file-manager-bulk-action.component';
import { FileManagerActionService } from './file-manager-action.service';
import { FileManagerNameComponent } from './file-manager-name.component';
import { FileManagerStatisticComponent } from './file-manager-statistic.component';
import { type FileManagerRecord, fileManagerFilter, propertyFileManagerFilter, transformFilter } from './file-manager.filter';

/**
 * What each request asks for. Columns, previews and actions read these attributes: token names a
 * file in bulk requests, rules decide on Edit name and Delete, preview gives a video its picture.
 * A column that needs another attribute needs it added here as well.
 */
const shown: Partial<JsonApiQuery<ListedFileRecord>> = {
  fields: {
    file: ['token', 'type', 'name', 'base_name', 'ext', 'size', 'created_at', 'file_url', 'sizes', 'processing', 'about'],
  },
  include: ['rules', 'preview'],
};

/** All files of an account, whatever record they belong to. Landlords see them by property. */
@Component({
  selector: 'file-manager-page',
  changeDetection: ChangeDetectionStrategy.OnPush,
  imports: [
    DocumentHeaderPageNavComponent,
    FileManagerBulkActionComponent,
    FileManagerStatisticComponent,
    ListPageModule,
    PropertyFilterElementComponent,
  ],
  template: `
    <list-page [heading]="heading" [list]="list" [selection]="selection" [texts]="texts">
      <document-header-page-nav listHeading [title]="heading" />
      <file-manager-statistic listFigures [list]="list" />
      <ng-template filterContent="property_id" let-control>
        <property-filter-element type="multiple" [formControl]="control" />
      </ng-template>
      @if (selection.count()) {
        <file-manager-bulk-action listFilterTool [selection]="selection" />
      }
    </list-page>
  `,
})
export class FileManagerPageComponent {
  private readonly actionService = inject(FileManagerActionService);
  private readonly fileApi = inject(FileApi);
  private readonly isMobile = inject(MediaService).isMobile;
  private readonly userService = inject(UserService);
  /**
   * Read once, and declared before list because field initialisers run in order and list already
   * uses it.
   */
  private readonly isLandlord = this.userService.isLandlordStack();

  protected readonly heading = $localize`File manager`;
  protected readonly texts = {
    icon: 'ri-folder-2-line',
    empty: $localize`No files`,
    description: $localize`There are no files on this page.`,
    next: $localize`What is attached to your records is found here too.`,
    failed: $localize`The files could not be loaded`,
  };
  /**
   * Three cases: a landlord gets the property filter and lanes by property, an owner the property
   * filter without lanes, anyone else the file type filter alone. A condition that is false
   * spreads to nothing, so its option is then absent. The conditions are settled once, when this
   * field is initialised. Lanes use the same transformFilter as load, so that both ask the server
   * in the same terms; files without a property are asked for with property_id 0.
   */
  protected readonly list = new ListPage<ListedFile, FileManagerRecord>({
    filter: this.isLandlord || this.userService.isOwner() ? propertyFileManagerFilter : fileManagerFilter,
    take: 20,
    right: { section: PermissionSection.FileManager, action: PermissionAction.View },
    // Newest first until a sort is chosen. The user's file_type must pass through transformFilter,
    // as the server filters by content_type.
    load: ({ filter, sort = '-created_at', custom }) => this.fileApi.getList({ ...shown, filter: transformFilter(filter), sort, custom }),
    table: {
      columns: [
        { title: $localize`Name`, cell: drawnBy(FileManagerNameComponent, (file: ListedFile) => ({ file })), width: '3fr', card: 'title' },
        { title: $localize`Type`, text: ({ ext }) => ext.toUpperCase(), width: '110px', card: 'none' },
        { title: $localize`Size`, text: ({ size }) => shortFileSize(size), sort: 'size', width: '130px', card: 'none' },
        { title: $localize`Date`, day: ({ created_at }) => created_at, sort: 'created_at', width: '170px', card: 'none' },
      ],
      // Tells rows apart by name, not base_name, which users can edit. The name must stay among
      // the requested fields.
      key: ({ name }) => name,
      // On phones a tick takes the place of the menu.
      ...(!this.isMobile() && { actions: (file) => this.actionService.actionsFor([file]) }),
      ticksAll: true,
    },
    ...(this.isLandlord && {
      lanes: {
        key: Swimlane.FileManager,
        by: propertiesWith('files', transformFilter),
        noun: { single: $localize`File`, plural: $localize`Files` },
        others: { title: $localize`Without a property`, filter: { property_id: [0] } },
        isOptional: true,
      },
    }),
  });
  /**
   * Built on the list, so it has to be declared after it.
   */
  protected readonly selection = new Selection(this.list);
}
