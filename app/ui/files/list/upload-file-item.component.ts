/*
 * Adds a delete button to the row of a stored file, for those who may remove it. The click is only
 * passed on; asking and deleting are left to the parent.
 */
import { ChangeDetectionStrategy, Component, booleanAttribute, computed, inject, input, output } from '@angular/core';
import type { StoredFile } from '@app/core/model/stored-file';
import { UserService } from '@app/core/user/user.service';
import { BtnIconDirective } from '../../buttons/btn-icon.directive';
import { FileService } from '../../services/media/file.service';
import type { FileItemType } from './file-slots';
import { FileComponent } from './file.component';

/** An uploaded file. Whoever has sent it may delete it. */
@Component({
  selector: 'upload-file-item, [uploadFileItem]',
  changeDetection: ChangeDetectionStrategy.OnPush,
  imports: [BtnIconDirective, FileComponent],
  template: `
    <file [file]="file()" [type]="type()">
      @if (mayRemove()) {
        <button
          btn-icon
          color="master"
          data-test="remove-file"
          icon="ri-delete-bin-line"
          transparent
          type="button"
          [disabled]="isDisabled()"
          [title]="removeTitle()"
          (click)="remove.emit()"
        ></button>
      }
    </file>
  `,
})
export class UploadFileItemComponent {
  readonly file = input.required<StoredFile>();
  readonly type = input<FileItemType>('default');
  readonly isDisabled = input(false, { transform: booleanAttribute });
  /**
   * Carries no file, so the parent has to know from its own loop which row was meant.
   */
  readonly remove = output();

  private readonly fileService = inject(FileService);
  private readonly userService = inject(UserService);

  /**
   * The name tells the buttons of several rows apart, and the test harness finds the button by
   * this title.
   */
  protected readonly removeTitle = computed(() => $localize`Delete ${this.file().name}`);
  protected readonly mayRemove = computed(() => {
    const { sender_id } = this.file();
    // A file without a sender counts as one's own. Ids are compared as numbers, so "17" and 17 are
    // the same user.
    const isOwn = !sender_id || Number(sender_id) === Number(this.userService.master().id);
    // Both have to agree: a file that may not be removed shows no button even to its sender.
    return this.fileService.getCanRemove(this.file()) && isOwn;
  });
}
