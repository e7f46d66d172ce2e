/*
 * Renders the exported files from the shared store, with a row for each and buttons for more, for
 * clearing and for closing. It keeps no copy of the files: a click dispatches an action, and the
 * list redraws when the state signal changes. Closing is only reported through `closed`, and the
 * owner of the popup does it.
 */
import { ChangeDetectionStrategy, Component, inject, input, output } from '@angular/core';
import { BtnCloseDirective } from '@app/ui/buttons/btn-close.directive';
import { BtnDefaultDirective } from '@app/ui/buttons/btn-default.directive';
import { LinkDirective } from '@app/ui/buttons/link.directive';
import { LoadingBarComponent } from '@app/ui/services/progress/loading-bar.component';
import { DeleteAllExportFiles, DeleteExportFile, LoadMoreExportFiles } from '../api/export-files.state';
import { ExportFilesStore } from '../api/export-files.store';
import { ExportFileComponent } from './export-file.component';

/** What stands in the popup of the downloads. */
@Component({
  selector: 'export-file-list',
  changeDetection: ChangeDetectionStrategy.OnPush,
  imports: [BtnCloseDirective, BtnDefaultDirective, ExportFileComponent, LinkDirective, LoadingBarComponent],
  template: `
    @let downloads = state();
    <div class="head">
      <h2 id="downloads" data-test="popup-title" i18n>Downloads</h2>
      @if (isWhole()) {
        <button btnClose (click)="closed.emit()"></button>
      }
    </div>
    <div class="body" [attr.aria-busy]="downloads.isLoading">
      <ul>
        @for (file of downloads.files; track file.id) {
          <li data-test="export-file"><export-file [record]="file" (deleted)="delete(file.id)" /></li>
        }
      </ul>
      @if (downloads.isLoading) {
        <loading-bar />
      } @else if (!downloads.files.length) {
        <h3 i18n>No files</h3>
        <p i18n>There are no downloaded files. Once you export some files, they will appear here</p>
      } @else if (downloads.lastPage > downloads.currentPage) {
        <button i18n link size="xs" type="button" (click)="loadMore()">Learn more</button>
      }
    </div>
    <div class="foot">
      @if (downloads.files.length) {
        <button btn-default color="neutral" data-test="clear-all" i18n size="sm" type="button" (click)="deleteAll()">Clear all</button>
      }
      <button btn-default data-test="close" i18n size="sm" type="button" (click)="closed.emit()">Close</button>
    </div>
  `,
  styleUrl: './export-file-list.component.css',
  host: { role: 'dialog', 'aria-labelledby': 'downloads', 'data-test': 'download-popup', '[class.is-whole]': 'isWhole()' },
})
export class ExportFileListComponent {
  /** On phones it covers the page. */
  readonly isWhole = input(false);
  /**
   * Comes from the button at the foot, and from the one in the head if `isWhole` is set.
   */
  readonly closed = output();

  private readonly store = inject(ExportFilesStore);
  /**
   * The template reads `files` and `isLoading` from it without a guard, so the state has to exist
   * by the time the list is drawn.
   */
  protected readonly state = this.store.state;

  /**
   * Carries no page number, so the state has to know where it is. The button shows only when
   * nothing is loading and pages remain: on page 1 of 3 it is there, on page 3 of 3 it is gone.
   */
  protected loadMore(): void {
    this.store.dispatch(new LoadMoreExportFiles());
  }

  /**
   * The row only says that it was clicked, and the template adds the id of its file.
   */
  protected delete(id: number): void {
    this.store.dispatch(new DeleteExportFile(id));
  }

  protected deleteAll(): void {
    this.store.dispatch(new DeleteAllExportFiles());
  }
}
