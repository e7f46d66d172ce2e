/*
 * Draws a given set of files as a table with ticks, action menus and a header tick. The files come
 * in through collection, while the ticks live in a Selection that may also cover files outside
 * this table. The header's state is therefore derived from the overlap of the two, and ticking the
 * header changes just that overlap.
 */
import { NgTemplateOutlet } from '@angular/common';
import { ChangeDetectionStrategy, Component, computed, inject, input } from '@angular/core';
import { FormsModule } from '@angular/forms';
import { shortFileSize } from '@app/ui/files/engine/format-file-size';
import { ControlCheckboxComponent } from '@app/ui/forms/checkbox/control-checkbox.component';
import { TableCellAlignDirective, TableMenuBtnIconDirective } from '@app/ui/lists/table/table-pieces';
import { TableSortDirective, TableSortGroupDirective } from '@app/ui/lists/table/table-sort';
import { TableComponent } from '@app/ui/lists/table/table.component';
import { MediaViewDirective } from '@app/ui/media/media-view.directive';
import { ActionMenuComponent } from '@app/ui/patterns/actions/action-menu.component';
import type { ListPage } from '@app/ui/patterns/list/list-page';
import { RowTickComponent } from '@app/ui/patterns/list/row-tick.component';
import type { Selection } from '@app/ui/patterns/list/selection';
import { DateFormatPipe } from '@app/ui/services/dates/date-format.pipe';
import { FileTypeService } from '@app/ui/services/media/file-type.service';
import { MediaService } from '@app/ui/services/viewport/media.service';
import type { ListedFile } from '../api/listed-file';
import { FileManagerActionService } from './file-manager-action.service';
import { FileManagerPreviewItemComponent } from './file-manager-preview-item.component';

/** Files of a page, or of a lane. On phones a tick takes the place of their menus. */
@Component({
  selector: 'file-manager-list-table',
  changeDetection: ChangeDetectionStrategy.OnPush,
  imports: [
    ActionMenuComponent,
    ControlCheckboxComponent,
    DateFormatPipe,
    FileManagerPreviewItemComponent,
    FormsModule,
    MediaViewDirective,
    NgTemplateOutlet,
    RowTickComponent,
    TableCellAlignDirective,
    TableComponent,
    TableMenuBtnIconDirective,
    TableSortDirective,
    TableSortGroupDirective,
  ],
  templateUrl: './file-manager-list-table.component.html',
  styleUrl: './file-manager-list-table.component.css',
})
export class FileManagerListTableComponent {
  readonly collection = input.required<readonly ListedFile[]>();
  /**
   * Asks for three members only, so that something smaller than a whole ListPage will do.
   */
  readonly list = input.required<Pick<ListPage<ListedFile>, 'isLoading' | 'sort' | 'sorted'>>();
  readonly selection = input.required<Selection<ListedFile>>();
  /** Off in lanes, which share one order. */
  readonly isSort = input(true);

  private readonly fileTypeService = inject(FileTypeService);
  protected readonly actionService = inject(FileManagerActionService);
  protected readonly isMobile = inject(MediaService).isMobile;
  /**
   * A field because templates can reach only members of the class, not imports.
   */
  protected readonly sizeOf = shortFileSize;
  /**
   * Counts the ticks within this collection; the count of the whole selection would include files
   * of other lanes.
   */
  private readonly ticked = computed(() => this.collection().filter((file) => this.selection().has(file)).length);
  /**
   * Needs at least one tick, as an empty collection would otherwise compare 0 with 0 and count as
   * fully ticked.
   */
  protected readonly isAll = computed(() => !!this.ticked() && this.ticked() === this.collection().length);
  /**
   * The state between none and all: with 3 of 5 files ticked this is true and isAll false; with 5
   * of 5 it is the other way round.
   */
  protected readonly isSome = computed(() => !!this.ticked() && !this.isAll());

  /**
   * Pictures and videos, the same test by which FileManagerNameComponent picks the media view.
   */
  protected isShown(file: ListedFile): boolean {
    return this.fileTypeService.isImage(file) || this.fileTypeService.isVideo(file);
  }

  /**
   * Goes file by file, so ticks outside this collection stay as they are, unlike tickAll of the
   * Selection itself.
   */
  protected tickAll(isTicked: boolean): void {
    for (const file of this.collection()) this.selection().tick(file, isTicked);
  }
}
