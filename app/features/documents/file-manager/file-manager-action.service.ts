/*
 * Builds the menu of actions for one file or several and carries out the chosen one. The page's
 * row menus pass a single file, the bulk bar passes the ticked rows, so both follow the same
 * rules. Each action carries its conditions as data, and its run closure keeps the files it was
 * built for. Single downloads go to FileDownloadService, while bulk exports and deletions go
 * through FileManagerApi.
 */
import { Injectable, inject } from '@angular/core';
import { PermissionAction } from '@app/core/permissions/permission-action';
import { PermissionSection } from '@app/core/permissions/permission-section';
import { UserRoleHelper } from '@app/core/user/user-role';
import { UserService } from '@app/core/user/user.service';
import { ExportService } from '@app/features/exports/api/export.service';
import { FileDownloadService } from '@app/ui/files/file-download.service';
import { MediaViewService } from '@app/ui/media/media-view.service';
import { ModalService } from '@app/ui/modal/modal.service';
import type { Action } from '@app/ui/patterns/actions/action-menu.component';
import { deleteAction } from '@app/ui/patterns/actions/common-actions';
import { ConfirmActionService } from '@app/ui/patterns/actions/confirm-action.service';
import { FileTypeService } from '@app/ui/services/media/file-type.service';
import { pluralForm } from '@app/ui/services/text/plural-form';
import { firstValueFrom } from 'rxjs';
import type { ListedFile } from '../api/listed-file';
import { FileManagerApi } from './file-manager.api';

/**
 * Ties an action to the file manager's permission section. This comes on top of the rules that
 * each file brings along.
 */
const right = (action: PermissionAction) => ({ section: PermissionSection.FileManager, action });

/** What can be done with files, be it one or several. */
@Injectable({ providedIn: 'root' })
export class FileManagerActionService {
  private readonly confirmActionService = inject(ConfirmActionService);
  private readonly exportService = inject(ExportService);
  private readonly fileDownloadService = inject(FileDownloadService);
  private readonly fileManagerApi = inject(FileManagerApi);
  private readonly fileTypeService = inject(FileTypeService);
  private readonly mediaViewService = inject(MediaViewService);
  private readonly modalService = inject(ModalService);
  private readonly userService = inject(UserService);

  /**
   * Expects at least one file: every() is true for an empty list, so Preview and Delete would be
   * offered for nothing. A mixed selection loses an action as soon as one file fails its test: two
   * pictures and a PDF give no Preview.
   */
  actionsFor(files: readonly ListedFile[]): Action[] {
    const [first, ...others] = files;
    return [
      { label: $localize`Download`, icon: 'ri-download-2-line', type: 'download', run: () => this.download(files) },
      {
        label: $localize`Edit name`,
        icon: 'ri-pencil-line',
        type: 'rename',
        right: right(PermissionAction.Edit),
        isShown: !!first?.rules.update.allowed && !others.length,
        // The assertion holds because the action is shown only when first exists and is the sole
        // file.
        run: () => this.editName(first!),
      },
      {
        label: $localize`Preview`,
        icon: 'ri-eye-line',
        type: 'preview',
        isShown: files.every((file) => this.fileTypeService.isImage(file)),
        run: () => this.mediaViewService.open(files),
      },
      deleteAction({
        right: right(PermissionAction.Delete),
        isShown: files.every(({ rules }) => rules.destroy.allowed),
        run: () => this.delete(files),
      }),
    ];
  }

  /**
   * One file is downloaded directly. From two files on, the server makes an export, and its record
   * is handed to ExportService to follow up. The user's role is read at that moment, not when the
   * menu was built.
   */
  private async download(files: readonly ListedFile[]): Promise<void> {
    const [file, ...others] = files;
    if (!others.length) return this.fileDownloadService.download(file!);
    this.exportService.init(await this.fileManagerApi.export(files, UserRoleHelper.isOwnerRole(this.userService.user().role)));
  }

  /**
   * Loads the modal on first use, then waits for it to close. A save closes it with the stored
   * file, which gives true; closing without a result gives false.
   */
  private async editName(file: ListedFile): Promise<boolean> {
    const { FileManagerEditNameModalComponent } = await import('./file-manager-edit-name-modal.component');
    return !!(await firstValueFrom(this.modalService.open(FileManagerEditNameModalComponent, { data: file }).afterClosed$));
  }

  /**
   * Words the question by count: one file is called by its base name, three become "these files"
   * in the title and "3 files" in the description. The request is passed as a function, so that
   * ConfirmActionService decides when to send it.
   */
  private async delete(files: readonly ListedFile[]): Promise<boolean> {
    const count = files.length;
    const named = pluralForm(count, { single: $localize`this file`, plural: $localize`these files` });
    const subject = count === 1 ? files[0]!.base_name : $localize`${count}:count: files`;
    const deleted = await this.confirmActionService.run({
      title: $localize`You’re about to delete ${named}:files:`,
      description: $localize`Are you sure you want to delete ${subject}:name:. This action can not be undone.`,
      success: '',
      send: () => this.fileManagerApi.delete(files),
    });
    return !!deleted;
  }
}
