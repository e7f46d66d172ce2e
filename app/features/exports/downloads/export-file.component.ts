/*
 * Draws one export as a row whose middle depends on `exportable.file`. With a file the name is a
 * button that downloads it; without one it is plain text above a progress line. The row changes
 * nothing itself: a click on the bin is passed on through `deleted`, and a new `record` redraws
 * it.
 */
import { ChangeDetectionStrategy, Component, computed, inject, input, output } from '@angular/core';
import { BtnIconDirective } from '@app/ui/buttons/btn-icon.directive';
import { ProgressLineComponent } from '@app/ui/display/small/progress-line.component';
import { FileDownloadService } from '@app/ui/files/file-download.service';
import { FileExtensionComponent } from '@app/ui/files/list/file-slots';
import type { ExportRecord } from '../api/export-record';

/** One file of the downloads, or how far it is. */
@Component({
  selector: 'export-file',
  changeDetection: ChangeDetectionStrategy.OnPush,
  imports: [BtnIconDirective, FileExtensionComponent, ProgressLineComponent],
  template: `
    @let file = record().exportable;
    <file-extension [extension]="file.ext" />
    <div>
      @if (file.file) {
        <button class="name" type="button" (click)="download()">{{ name() }}</button>
      } @else {
        <span class="name">{{ name() }}</span>
        <progress-line [percent]="file.percent" />
      }
    </div>
    <button
      btn-icon
      transparent
      color="neutral"
      icon="ri-delete-bin-line"
      size="sm"
      type="button"
      [title]="deleteText()"
      (click)="deleted.emit()"
    ></button>
  `,
  styles: `
    :host {
      display: grid;
      grid-template-columns: auto minmax(0, 1fr) auto;
      gap: var(--space-3);
      align-items: center;
      min-height: 44px;
    }

    file-extension {
      color: var(--muted);
      font-size: 20px;
    }

    .name {
      display: block;
      max-width: 100%;
      overflow: hidden;
      color: var(--ink);
      text-overflow: ellipsis;
      white-space: nowrap;
    }

    button.name:hover {
      text-decoration: underline;
    }

    progress-line {
      margin-top: var(--space-1);
    }
  `,
})
export class ExportFileComponent {
  readonly record = input.required<ExportRecord>();
  /**
   * Bears no id, as the parent already knows which record it gave to this row.
   */
  readonly deleted = output();

  private readonly fileDownloadService = inject(FileDownloadService);
  /**
   * Joins the two parts that the server sends apart: 'leads' and 'csv' become 'leads.csv'.
   */
  protected readonly name = computed(() => `${this.record().exportable.name}.${this.record().exportable.ext}`);
  /**
   * `:file:` names the placeholder for translators and is not part of the text shown.
   */
  protected readonly deleteText = computed(() => $localize`Delete ${this.name()}:file:`);

  protected download(): void {
    // The `!` holds because the template offers this click only while `file` is set. Calling it
    // from elsewhere needs a check of its own.
    void this.fileDownloadService.download(this.record().exportable.file!);
  }
}
