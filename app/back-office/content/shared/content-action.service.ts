/*
 * Decides which actions a content record offers and carries them out. The content type supplies
 * addresses, texts and flags, and its key leads to the API. Building a list of actions starts
 * nothing: the run functions open a dialog when called and resolve to whether the action went
 * through.
 */
import { Injectable, Injector, inject } from '@angular/core';
import type { Action } from '@app/ui/patterns/actions/action-menu.component';
import { ConfirmActionService } from '@app/ui/patterns/actions/confirm-action.service';
import { DialogActionService } from '@app/ui/patterns/actions/dialog-action.service';
import { type ContentRecord, type ContentType, WebinarStatus, mayChange } from '../api/content-type';
import { type ContentApi, type SendingApi, contentApis } from '../api/content.api';

/** What can be done with whatever staff have written. */
@Injectable({ providedIn: 'root' })
export class ContentActionService {
  private readonly confirmAction = inject(ConfirmActionService);
  private readonly dialogAction = inject(DialogActionService);
  private readonly injector = inject(Injector);

  /**
   * A type passed here needs an entry in contentApis, as the exclamation mark only quiets the
   * compiler.
   */
  apiOf({ key }: ContentType): ContentApi {
    return this.injector.get(contentApis[key]!);
  }

  /** What is sent has a page to be read on. */
  linkTo(type: ContentType, { id }: { id: number | string }): string {
    // With the url "/news" and the id 5, a sent type leads to "/news/5/view".
    return type.isSent ? `${type.url}/${id}/view` : this.editLink(type, id);
  }

  /**
   * Actions that do not apply stay in the list with isShown false. A notification not yet sent
   * shows Edit, Send and Delete, and once sent_at is set Delete alone remains. Types that are not
   * sent never show Send.
   */
  actionsFor(type: ContentType, record: ContentRecord): Action[] {
    if (!mayChange(type)) return [];
    const { isSent, texts } = type;
    const { id, sent_at } = record;
    return [
      { label: $localize`Edit`, icon: 'ri-pencil-line', link: this.editLink(type, id), type: 'edit', isShown: !sent_at },
      {
        label: $localize`Send`,
        icon: 'ri-send-plane-line',
        type: 'send',
        isNext: true,
        isShown: !!isSent && !sent_at,
        run: () => this.send(type, id),
      },
      {
        label: texts.removal.label ?? $localize`Delete`,
        icon: 'ri-delete-bin-line',
        type: 'delete',
        isDanger: true,
        run: () => this.remove(type, id),
      },
    ];
  }

  /** Nothing once it is recorded. */
  publishing(record: ContentRecord): Action | undefined {
    if (record.status !== WebinarStatus.Upcoming) return undefined;
    return { label: $localize`Publish`, type: 'publish', run: () => this.publish(record) };
  }

  private publish(webinar: ContentRecord): Promise<boolean> {
    // Loaded when the action runs, so the modal and its form stay out of the code that loads
    // first. The promise itself is handed on.
    const dialog = import('../posts/webinar-publish-modal.component').then((file) => file.WebinarPublishModalComponent);
    return this.dialogAction.run(dialog, webinar, $localize`Webinar has been published`);
  }

  private editLink({ editUrl, url }: ContentType, id: number | string): string {
    // Replaces the first ":id" only: "/:id/edit" becomes "/5/edit".
    return url + editUrl.replace(':id', String(id));
  }

  private async send(type: ContentType, id: number): Promise<boolean> {
    // The success text is split off, and the rest is spread over the dialog options. A title among
    // them replaces "Attention!" because it comes later, while the button texts below cannot be
    // replaced. The type must have sending texts.
    const { done, ...question } = type.texts.sending!;
    return !!(await this.confirmAction.run({
      title: $localize`Attention!`,
      ...question,
      btnCancelTitle: $localize`Cancel`,
      btnConfirmTitle: $localize`Confirm`,
      btnConfirmColor: 'primary',
      // The cast holds for types that are sent, and Send is shown for no others.
      send: () => (this.apiOf(type) as SendingApi).send(id),
      success: done,
    }));
  }

  private async remove(type: ContentType, id: number): Promise<boolean> {
    // Falls back to the same label as the menu entry, so that the button and the menu agree.
    const { description, done, label = $localize`Delete`, title } = type.texts.removal;
    return !!(await this.confirmAction.run({
      title,
      description,
      btnCancelTitle: $localize`Cancel`,
      btnConfirmTitle: label,
      send: () => this.apiOf(type).delete(id),
      success: done,
    }));
  }
}
