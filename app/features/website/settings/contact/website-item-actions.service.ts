/*
 * Runs the dialogs that create, edit and delete an item. Subclasses supply the question, the
 * dialog and the requests, which are read only when a method is called, because the fields of a
 * subclass are set after those of its base.
 */
import { Directive, inject } from '@angular/core';
import type { ComponentType } from '@angular/cdk/portal';
import type { ModalBase } from '@app/ui/modal/modal-base';
import { ConfirmActionService } from '@app/ui/patterns/actions/confirm-action.service';
import { DialogActionService } from '@app/ui/patterns/actions/dialog-action.service';
import { WebsiteSettingsService } from '../website-settings.service';

/** What the dialog of a contact person or an office gets: it closes with `true` once it is saved. */
export interface ItemForm<Item, Sent> {
  item?: Item;
  send: (sent: Sent) => Promise<void>;
}

/** Contact persons and offices are saved one by one, and at once. */
@Directive()
export abstract class WebsiteItemActionsService<Item extends { id: string }, Sent> {
  protected readonly websiteSettingsService = inject(WebsiteSettingsService);
  private readonly confirmAction = inject(ConfirmActionService);
  private readonly dialogAction = inject(DialogActionService);

  protected abstract readonly question: { title: string; description: string };
  protected abstract readonly form: () => Promise<ComponentType<ModalBase<ItemForm<Item, Sent>, true>>>;
  /**
   * The id is undefined for a new item, which is how a create differs from an update.
   */
  protected abstract readonly save: (sent: Sent, id?: string) => Promise<void>;
  protected abstract readonly remove: (id: string) => Promise<void>;

  showCreateModal = () => this.open();
  showEditModal = (item: Item) => this.open(item);

  async delete(id: string): Promise<boolean> {
    return !!(await this.confirmAction.run({ ...this.question, btnConfirmTitle: $localize`Delete`, send: () => this.remove(id) }));
  }

  private async open(item?: Item): Promise<void> {
    // Calling form() starts the import, and its promise is passed on as it is. The id is bound
    // here, so the dialog needn't know it.
    await this.dialogAction.run(this.form(), { item, send: (sent) => this.save(sent, item?.id) });
  }
}
