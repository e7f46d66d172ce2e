/*
 * Opens the edit dialog of a help center category and asks before a category or an item is
 * removed. The two remove methods choose their wording and pass a delete request to one private
 * method, which hands it to the confirm service. The callers get a promise of a boolean for
 * whether the action went through.
 */
import { Injectable, inject } from '@angular/core';
import { ConfirmActionService } from '@app/ui/patterns/actions/confirm-action.service';
import { DialogActionService } from '@app/ui/patterns/actions/dialog-action.service';
import { FaqAdminApi } from '../api/faq-admin.api';
import type { EditedCategory } from './help-center-category-edit-modal.component';

@Injectable({ providedIn: 'root' })
export class HelpCenterCategoryActionService {
  private readonly confirmAction = inject(ConfirmActionService);
  private readonly dialogAction = inject(DialogActionService);
  private readonly faqAdminApi = inject(FaqAdminApi);

  openEditCategory(data: EditedCategory, success: string): Promise<boolean> {
    // The modal is loaded when the dialog is asked for; the import at the top is of a type and
    // leaves nothing at run time. The promise is passed on without waiting for it here.
    const dialog = import('./help-center-category-edit-modal.component').then((file) => file.HelpCenterCategoryEditModalComponent);
    return this.dialogAction.run(dialog, data, success);
  }

  removeCategory(id: number, title: string, isSubCategory: boolean): Promise<boolean> {
    return this.remove(
      title,
      isSubCategory
        ? $localize`Are you sure you want to remove this subcategory?`
        : $localize`Are you sure you want to remove this category?`,
      isSubCategory ? $localize`Subcategory has been removed` : $localize`Category has been removed`,
      () => this.faqAdminApi.deleteCategory(id),
    );
  }

  removeItem(id: number, title: string): Promise<boolean> {
    const description = $localize`Are you sure you want to remove this item?`;
    return this.remove(title, description, $localize`Item has been removed`, () => this.faqAdminApi.deleteItem(id));
  }

  private async remove(title: string, description: string, success: string, send: () => Promise<void>): Promise<boolean> {
    // The request is passed as a function, so asking for confirmation sends nothing by itself. The
    // double negation turns an empty result into false.
    return !!(await this.confirmAction.run({ title, description, success, send, btnConfirmTitle: $localize`Remove` }));
  }
}
