/*
 * Draws stored files in a grid of one, two or three columns, depending on the width of the window.
 * It deletes nothing itself: a click on the button hands the file to the parent through `remove`,
 * and the file stays on screen until the parent passes a list without it.
 */
import { ChangeDetectionStrategy, Component, input, output } from '@angular/core';
import type { StoredFile } from '@app/core/model/stored-file';
import { BtnIconDirective } from '@app/ui/buttons/btn-icon.directive';
import { FileComponent } from '@app/ui/files/list/file.component';
import { MediaViewGroupDirective } from '@app/ui/media/media-view-group.directive';

/** The files of a message, side by side where there is room. Those who may delete them get a button for it. */
@Component({
  selector: 'message-files',
  changeDetection: ChangeDetectionStrategy.OnPush,
  imports: [BtnIconDirective, FileComponent],
  hostDirectives: [MediaViewGroupDirective],
  template: `
    @for (file of files(); track file.id) {
      <file data-test="file" [file]="file">
        @if (isRemovable()) {
          <button
            btn-icon
            color="master"
            data-test="remove-file"
            icon="ri-delete-bin-line"
            i18n-title
            title="Delete file"
            transparent
            type="button"
            (click)="remove.emit(file)"
          ></button>
        }
      </file>
    }
  `,
  styles: `
    :host {
      display: grid;
      gap: var(--space-2);
      width: 100%;
      padding-top: var(--space-1);

      @media (min-width: 992px) {
        grid-template-columns: repeat(2, minmax(0, 1fr));
      }

      @media (min-width: 1400px) {
        grid-template-columns: repeat(3, minmax(0, 1fr));
      }
    }
  `,
})
export class MessageFilesComponent {
  /**
   * Rows are tracked by `id`, so ids have to be unique within one list. A new array with the same
   * ids keeps the elements that are there.
   */
  readonly files = input.required<readonly StoredFile[]>();
  /**
   * Off unless asked for, so a quote, which passes nothing here, shows its files without buttons.
   */
  readonly isRemovable = input(false);
  readonly remove = output<StoredFile>();
}
