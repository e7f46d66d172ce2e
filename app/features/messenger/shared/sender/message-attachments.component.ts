/*
 * Lets files be attached to a message by a button or by dropping them on the surrounding section.
 * The upload itself, the queue and the form value come from MultipleUploadBase, and the button,
 * the file list and the drop zone share its uploader. Listeners on the section record its
 * rectangle in `pane` while files are dragged over it, and the template lays the drop zone there.
 * The zone hides again when `pane` is emptied or attaching is closed.
 */
import {
  ChangeDetectionStrategy,
  Component,
  DestroyRef,
  ElementRef,
  NgZone,
  computed,
  effect,
  inject,
  output,
  signal,
} from '@angular/core';
import { UploadDropzoneComponent } from '@app/ui/files/document-box/upload-dropzone.component';
import { FileDropDirective } from '@app/ui/files/engine/file-drop.directive';
import { FileSelectDirective } from '@app/ui/files/engine/file-select.directive';
import { MultipleUploadBase } from '@app/ui/files/fields/multiple-upload-base';
import { UploadFileListComponent } from '@app/ui/files/list/upload-file-list.component';
import { provideControl } from '@app/ui/forms/controls/kit-control-base';

/**
 * The files of a message that is being written on a legacy screen: a button at its place, and above the text what was chosen. They can be
 * dropped onto the whole conversation.
 */
@Component({
  selector: 'message-attachments',
  changeDetection: ChangeDetectionStrategy.OnPush,
  imports: [FileDropDirective, FileSelectDirective, UploadDropzoneComponent, UploadFileListComponent],
  providers: [provideControl(() => MessageAttachmentsComponent)],
  template: `
    <upload-dropzone
      gen2File2Drop
      [hidden]="!pane() || isClosed()"
      [style.height.px]="pane()?.height"
      [style.left.px]="pane()?.left"
      [style.top.px]="pane()?.top"
      [style.width.px]="pane()?.width"
      [uploader]="uploader"
      (fileHoverEnd)="pane.set(undefined)"
    >
      <ng-container i18n>Drop your files here</ng-container>
    </upload-dropzone>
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

    upload-dropzone {
      position: fixed;
      z-index: 3;

      &[hidden] {
        display: none;
      }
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

  private readonly destroyRef = inject(DestroyRef);
  private readonly host = inject<ElementRef<HTMLElement>>(ElementRef).nativeElement;
  private readonly zone = inject(NgZone);

  /** Where the conversation is, while files are over it. */
  protected readonly pane = signal<DOMRect | undefined>(undefined);
  /**
   * Closes the button and the drop zone alike, either because the control is disabled or because
   * the base no longer shows its upload zone.
   */
  protected readonly isClosed = computed(() => this.isDisabled() || !this.isShowUploadZone());

  constructor() {
    super();
    // Tells the parent at the start and again on changes of the queue, so the same answer may come
    // twice in a row.
    effect(() => this.isUploading.emit(this.queue().length > 0));
  }
  /** A drag is told every few milliseconds. */
  override ngOnInit(): void {
    // The base has its own set-up, which an override would otherwise skip.
    super.ngOnInit();
    const pane = this.host.closest('section');
    // Outside a section there is nothing to listen to; the button still works.
    if (!pane) return;
    // Passed whole as the listener options below: addEventListener reads its `signal` property, so
    // one abort removes both listeners.
    const gone = new AbortController();
    this.destroyRef.onDestroy(() => gone.abort());
    // Listeners added here don't start a change detection for each event; the view learns of a
    // drag through the signal.
    this.zone.runOutsideAngular(() => {
      // Dragged text or links have no 'Files' type and are ignored. The rectangle is measured once
      // for each drag, as `pane` is set from then on. It is relative to the viewport, which suits
      // the fixed position of the zone.
      const enter = ({ dataTransfer }: DragEvent) =>
        dataTransfer?.types.includes('Files') && !this.pane() && this.pane.set(pane.getBoundingClientRect());
      // The event also bubbles up when the pointer passes between children, the drop zone among
      // them, and those moves must not hide it. Outside the window relatedTarget is null, which
      // `contains` answers with false, so the zone closes.
      const leave = ({ relatedTarget }: DragEvent) => pane.contains(relatedTarget as Node | null) || this.pane.set(undefined);
      pane.addEventListener('dragover', enter, gone);
      pane.addEventListener('dragleave', leave, gone);
    });
  }
}
