import type { ComponentType } from '@angular/cdk/portal';
import { Injectable, inject } from '@angular/core';
import type { DataOf, ResultOf } from '../../modal/modal-base';
import { ModalService } from '../../modal/modal.service';
import { NotifyService } from '../../notify/notify.service';

/** What a notice says afterwards; it may depend on what the dialog has closed with. An empty text: the page itself shows it. */
type Success<Result> = string | ((result: Result) => string);

/**
 * Opens a dialog, and says that it has worked.
 *
 *     edit(note: Note): Promise<boolean> {
 *       const dialog = import('./note-modal.component').then((file) => file.NoteModalComponent);
 *       return this.dialogAction.run(dialog, note, $localize`The note has been updated`);
 *     }
 */
@Injectable({ providedIn: 'root' })
export class DialogActionService {
  private readonly modalService = inject(ModalService);
  private readonly notifyService = inject(NotifyService);

  /** True once it has happened, as an `Action` tells what is around its menu. */
  async run<Content extends ComponentType<unknown>>(
    dialog: Promise<Content>,
    data: DataOf<Content>,
    success?: Success<ResultOf<Content>>,
  ): Promise<boolean> {
    return !!(await this.ask(dialog, data, success));
  }

  /** What the dialog has closed with, for whoever goes on with it. Nothing when the user has thought better of it. */
  async ask<Content extends ComponentType<unknown>>(
    dialog: Promise<Content>,
    data: DataOf<Content>,
    success: Success<ResultOf<Content>> = $localize`Changes have been saved`,
  ): Promise<ResultOf<Content> | undefined> {
    const result = await this.modalService.ask(dialog, data);
    if (!result) return undefined;
    const text = typeof success === 'string' ? success : success(result);
    if (text) this.notifyService.success(text);
    return result;
  }
}
