import { ChangeDetectionStrategy, Component, computed, effect, output } from '@angular/core';
import { FileSelectDirective } from '@app/ui/files/engine/file-select.directive';
import { MultipleUploadBase } from '@app/ui/files/fields/multiple-upload-base';
import { UploadFileListComponent } from '@app/ui/files/list/upload-file-list.component';
import { provideControl } from '@app/ui/forms/controls/kit-control-base';

/** The files of a message that is being written on a legacy screen: a button at its place, and above the text what was chosen. */
@Component({
  selector: 'message-attachments',
  changeDetection: ChangeDetectionStrategy.OnPush,
  imports: [FileSelectDirective, UploadFileListComponent],
  providers: [provideControl(() => MessageAttachmentsComponent)],
  template: `
    <upload-file-list [files]="files()" [isDisabled]="isDisabled()" [uploader]="uploader" (newFiles)="change($event)" />
    <input
      class="visually-hidden"
      data-test="files"
      gen2File2Select
      i18n-aria-label
      aria-label="Attach files"
      multiple
      [accept]="acceptExtensions()"
      [disabled]="isClosed()"
      [id]="inputId"
      [uploader]="uploader"
      (click)="choose($event)"
    />
    <label class="attach" i18n-title title="Attach files" [class.disabled]="isClosed()" [for]="inputId">
      <i aria-hidden="true" class="ri-attachment-2"></i>
    </label>
  `,
  styles: `
    /* Both stand in the grid around it. */
    :host {
      display: contents;
    }

    upload-file-list {
      grid-column: 1 / -1;
      grid-row: 2;

      &:empty {
        display: none;
      }
    }

    .attach {
      display: grid;
      grid-column: 1;
      grid-row: 3;
      width: 40px;
      height: 40px;
      border-radius: var(--radius);
      place-items: center;
      color: var(--muted);
      font-size: 20px;
      cursor: pointer;

      &:hover {
        background: var(--page);
      }

      &.disabled {
        opacity: 0.5;
        pointer-events: none;
      }
    }

    :focus-visible + .attach {
      box-shadow: var(--focus-ring);
    }
  `,
})
export class MessageAttachmentsComponent extends MultipleUploadBase {
  /** While some are on their way. */
  readonly isUploading = output<boolean>();

  protected readonly isClosed = computed(() => this.isDisabled() || !this.isShowUploadZone());

  constructor() {
    super();
    effect(() => this.isUploading.emit(this.queue().length > 0));
  }
}
