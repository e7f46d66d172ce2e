/*
 * Puts a label, an add button and the list of files into one form control. The hidden input hands
 * chosen files to the inherited uploader, whose queue is shown in the list beside the files
 * already there, and changes made in the list come back through change. With no files and an empty
 * queue the projected placeholder takes the list's place. The input's click goes through choose
 * first, so that the phone apps can offer their own picker.
 */
import { ChangeDetectionStrategy, Component, Directive, input } from '@angular/core';
import { LinkAddDirective } from '../../buttons/link-add.directive';
import { provideControl } from '../../forms/controls/kit-control-base';
import { FileSelectDirective } from '../engine/file-select.directive';
import { UploadFileListComponent } from '../list/upload-file-list.component';
import { MultipleUploadBase } from './multiple-upload-base';

/** Stands there as long as the group has no files. */
@Directive({ selector: 'upload-layout-group-placeholder, [UploadLayoutGroupPlaceholder]' })
export class UploadLayoutGroupPlaceholderDirective {}

/** A labelled field of several files, with a button to add some. */
@Component({
  selector: 'upload-layout-group',
  changeDetection: ChangeDetectionStrategy.OnPush,
  imports: [FileSelectDirective, LinkAddDirective, UploadFileListComponent],
  providers: [provideControl(() => UploadLayoutGroupComponent)],
  template: `
    <header>
      <span [class.required]="required">{{ label() }}</span>
      <input
        class="visually-hidden"
        gen2File2Select
        [accept]="acceptExtensions()"
        [attr.aria-describedby]="isShowError ? errorId : null"
        [attr.aria-label]="label()"
        [attr.data-test]="name() || null"
        [attr.name]="name() || null"
        [disabled]="!mayAdd()"
        [id]="inputId"
        [multiple]="isMultiple"
        [uploader]="uploader"
        (click)="choose($event)"
      />
      <label i18n link-add [disabled]="!mayAdd()" [for]="inputId">Add files</label>
    </header>
    @if (files().length || queue().length) {
      <upload-file-list [files]="files()" [isDisabled]="isDisabled()" [uploader]="uploader" (newFiles)="change($event)" />
    } @else {
      <ng-content select="upload-layout-group-placeholder, [UploadLayoutGroupPlaceholder]" />
    }
    @if (isShowError && errorMessage) {
      <p class="pkl-error" [id]="errorId">{{ errorMessage }}</p>
    }
  `,
  styles: `
    :host {
      display: block;
      min-width: 0;
    }

    header {
      display: flex;
      position: relative;
      align-items: center;
      justify-content: space-between;
      margin-bottom: var(--space-2);
      color: var(--ink);
      font-weight: 600;
    }

    .required::after {
      content: ' *' / '';
      color: var(--danger);
    }

    label {
      flex: none;
      cursor: pointer;
    }

    :focus-visible + label {
      box-shadow: var(--focus-ring);
    }
  `,
})
export class UploadLayoutGroupComponent extends MultipleUploadBase {
  readonly label = input('');

  /**
   * Adding waits until the queue is empty: with two files still queued the answer is false, even
   * if the zone could be shown. The inherited isShowUploadZone has the last word once the field is
   * enabled and idle. The template uses the result for both the input and its label, so the two
   * cannot disagree. It reads signals, so the view follows them without a computed.
   */
  protected mayAdd(): boolean {
    return !this.isDisabled() && !this.queue().length && this.isShowUploadZone();
  }
}
