/*
 * Runs the dialogs with which landlords write, change and delete posts, and offers the last two as
 * menu actions. Writing and changing share one modal: ask passes it the post, or undefined for a
 * new one, and hands back what the modal was closed with.
 */
import { Injectable, inject } from '@angular/core';
import { PermissionAction } from '@app/core/permissions/permission-action';
import { PermissionSection } from '@app/core/permissions/permission-section';
import { rightsIn } from '@app/core/permissions/rights-in';
import type { Action } from '@app/ui/patterns/actions/action-menu.component';
import { deleteAction, editAction } from '@app/ui/patterns/actions/common-actions';
import { ConfirmActionService } from '@app/ui/patterns/actions/confirm-action.service';
import { DialogActionService } from '@app/ui/patterns/actions/dialog-action.service';
import type { Publication } from '../api/publication';
import { PublicationApi } from '../api/publication.api';

const right = rightsIn(PermissionSection.Messages);

/** What landlords do with posts. */
@Injectable({ providedIn: 'root' })
export class PublicationActionService {
  private readonly confirmActionService = inject(ConfirmActionService);
  private readonly dialogAction = inject(DialogActionService);
  private readonly publicationApi = inject(PublicationApi);

  /**
   * Editing is tied to the Create right, deleting to the Delete right. Each run awaits its dialog
   * and reduces the outcome to a boolean, so an edit that ends with null or undefined counts as
   * not done.
   */
  actionsFor(post: Publication): Action[] {
    return [
      editAction({ right: right(PermissionAction.Create), run: async () => !!(await this.update(post)) }),
      deleteAction({ right: right(PermissionAction.Delete), run: async () => !!(await this.delete(post)) }),
    ];
  }

  create(): Promise<Publication | null | undefined> {
    return this.ask(undefined, $localize`The post has been published`);
  }

  update(post: Publication): Promise<Publication | null | undefined> {
    return this.ask(post, $localize`The post has been updated`);
  }

  delete({ id }: Publication) {
    return this.confirmActionService.run({
      title: $localize`You’re about to delete this publication`,
      description: $localize`Are you sure you want to delete it? The tenant of this property will no longer see this publication.`,
      btnConfirmTitle: $localize`Delete`,
      success: $localize`The post has been deleted`,
      // Passed as a function, so that no request starts before the confirmation service calls it.
      send: () => this.publicationApi.delete(id),
    });
  }

  /**
   * The import starts only when a dialog is asked for, which keeps the modal and its editor out of
   * the code loaded with this service.
   */
  private ask(post: Publication | undefined, success: string) {
    return this.dialogAction.ask(
      import('./publication-modal.component').then((file) => file.PublicationModalComponent),
      post,
      success,
    );
  }
}
