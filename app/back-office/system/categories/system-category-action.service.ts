/*
 * Decides what staff may do with a system category and carries it out through dialogs. A table
 * asks actionsFor for the menu of a row, and the chosen entry runs one of the private methods,
 * which open a dialog and send the change from its last step. The promise tells whether something
 * has changed, so that the caller knows when to read again. Nothing is kept here between calls;
 * the tree and the level come in from outside.
 */
import { Injectable, inject } from '@angular/core';
import { InfoType } from '@app/ui/display/info-type.options';
import { ModalService } from '@app/ui/modal/modal.service';
import type { Action } from '@app/ui/patterns/actions/action-menu.component';
import { ConfirmActionService } from '@app/ui/patterns/actions/confirm-action.service';
import { DialogActionService } from '@app/ui/patterns/actions/dialog-action.service';
import { CompanyFilterService } from '../../shell/api/company-filter.service';
import {
  SYSTEM_CATEGORIES_MAX_LEVEL,
  type SystemCategory,
  SystemCategoryMapMethod,
  type SystemCategoryParams,
  SystemCategoryTab,
} from '../api/system-category';
import { SystemCategoryApi } from '../api/system-category.api';
import type { NamedCategory } from './system-category-name-modal.component';

const { Associate, Move, Remove } = SystemCategoryMapMethod;

/**
 * The beginning of a sentence: the confirmation puts the name of the category right behind it.
 */
const questions: Record<SystemCategoryMapMethod, string> = {
  [Move]: $localize`Are you sure you want to move`,
  [Remove]: $localize`Are you sure you want to remove`,
  [Associate]: $localize`Are you sure you want to associate`,
};

/** Each resolves with true once something has changed. */
@Injectable({ providedIn: 'root' })
export class SystemCategoryActionService {
  private readonly companyFilterService = inject(CompanyFilterService);
  private readonly confirmAction = inject(ConfirmActionService);
  private readonly dialogAction = inject(DialogActionService);
  private readonly modalService = inject(ModalService);
  private readonly systemCategoryApi = inject(SystemCategoryApi);

  /** They are those of all organizations. */
  get mayChange(): boolean {
    return window.company.isKS && this.companyFilterService.companyFilter.isKS;
  }

  actionsFor(category: SystemCategory, level: number, params: SystemCategoryParams): Action[] {
    // Read anew for each menu. Without the right there is no entry at all, rather than a refused
    // one.
    if (!this.mayChange) return [];
    const { allowed_associate_button, allowed_mapping, associate_category, subcategories_count } = category;
    // Main categories are level 1.
    const isSub = level > 1;
    const hasPicture = !isSub && params.tab === SystemCategoryTab.Maintenance;
    // In the transaction tree a category of level 2 can be moved. In the maintenance tree, which
    // goes down to 4, levels 2 and 3 can't: just the deepest level is free to move.
    const isMovable = isSub && (params.tab !== SystemCategoryTab.Maintenance || level === SYSTEM_CATEGORIES_MAX_LEVEL[params.tab]);
    // Null means that nothing stands in the way; a text is the reason why an entry is refused.
    const fixed = allowed_mapping ? null : $localize`The service itself works with this category`;
    // Milder than the one above: a category that may be associated can be renamed even if its
    // mapping is fixed, while moving and removing it stay refused.
    const refusal = allowed_associate_button ? null : fixed;
    // Associate and Re-Associate exclude each other by associate_category. A main category can be
    // removed while it has nothing below it, a sub-category under the same condition as moving.
    // Renaming a main category needs free mapping and either something below it or a picture, so
    // an empty one of the transaction tree has no such entry.
    const actions: Action[] = [
      {
        label: $localize`Rename`,
        icon: 'ri-pencil-line',
        type: 'rename',
        isShown: isSub || (allowed_mapping && (subcategories_count > 0 || hasPicture)),
        run: () => this.rename(category, params, hasPicture),
      },
      {
        label: $localize`Move`,
        icon: 'ri-folder-transfer-line',
        type: 'move',
        isShown: isMovable,
        refusal: fixed,
        run: () => this.map(Move, category, params),
      },
      {
        label: $localize`Associate`,
        icon: 'ri-link',
        type: 'associate',
        isShown: allowed_associate_button && !associate_category,
        run: () => this.map(Associate, category, params),
      },
      {
        label: $localize`Re-Associate`,
        icon: 'ri-link-unlink',
        type: 're-associate',
        isShown: allowed_associate_button && !!associate_category,
        run: () => this.reAssociate(category, params),
      },
      {
        label: $localize`Remove`,
        icon: 'ri-delete-bin-line',
        type: 'remove',
        isDanger: true,
        isShown: isSub ? isMovable : !subcategories_count,
        refusal: fixed,
        run: () => this.map(Remove, category, params),
      },
    ];
    // The common refusal comes first in the spread, so Move and Remove keep their own.
    return actions.map((action) => ({ refusal, ...action }));
  }

  create(params: SystemCategoryParams, parent?: SystemCategory): Promise<boolean> {
    // The parent decides between the two wordings and, further down, whether a main or a
    // sub-category is created.
    const data = parent
      ? {
          title: $localize`Add sub-category`,
          text: $localize`You are trying to add a new system sub-category. That is serious. All users will see this new sub-category, you must be accurate and very attentive. Got it?`,
        }
      : {
          title: $localize`Add new category`,
          text: $localize`You are trying to add a new system category. That is serious. All users will see this new category, you must be accurate and very attentive. Got it?`,
        };
    // Handed to the dialog, which calls it with the name entered. Without a parent the id is
    // undefined, and the API leaves it out.
    const send = ({ name }: NamedCategory) => this.systemCategoryApi.create(params, name, parent?.id);
    return this.dialogAction.run(this.nameModal(), { ...data, parent: parent?.name, send });
  }

  /** Requests show the picture of their main category. */
  private rename({ avatar, id, name }: SystemCategory, params: SystemCategoryParams, hasPicture: boolean): Promise<boolean> {
    return this.dialogAction.run(this.nameModal(), {
      title: $localize`Rename category`,
      text: $localize`You are trying to rename the system category. That is serious. All users will see the renamed category, you must be accurate and very attentive. Got it?`,
      name,
      ...(hasPicture && { avatar }),
      // Sends what the dialog hands back; of the params the API uses the tab.
      send: (changed) => this.systemCategoryApi.changeName(id, changed, params),
    });
  }

  /** Asks three times. */
  private async map(method: SystemCategoryMapMethod, category: SystemCategory, params: SystemCategoryParams): Promise<boolean> {
    // Loaded when it is first needed. The promise goes to the modal service as it is, so loading
    // and opening are one wait.
    const dialog = import('./system-category-map-modal.component').then((file) => file.SystemCategoryMapModalComponent);
    const mapData = await this.modalService.ask(dialog, { category, method, params });
    // Closed without an answer: nothing has been sent yet, and false tells the caller not to
    // reload.
    if (!mapData) return false;
    const confirm = import('./system-category-confirm.component').then((file) => file.SystemCategoryConfirmComponent);
    // The second question shows the places chosen in the first, so it can't be asked earlier.
    // Anything but a yes ends here.
    if (!(await this.modalService.ask(confirm, { label: questions[method], mapData, oldCategory: category }))) return false;
    return !!(await this.confirmAction.run({
      type: InfoType.Warning,
      title: $localize`Last chance !!!`,
      description: $localize`ARE YOU REALLY SURE?`,
      btnCancelTitle: $localize`Cancel`,
      btnConfirmTitle: $localize`Confirm`,
      // The one step that changes something, after all three dialogs. It sends the very places
      // that were confirmed before.
      send: () => this.systemCategoryApi.map(method, category, params, mapData),
    }));
  }

  private async reAssociate({ id }: SystemCategory, params: SystemCategoryParams): Promise<boolean> {
    // Asks once, as there is no place to choose. The double negation turns the answer into the
    // plain boolean that the menu expects.
    return !!(await this.confirmAction.run({
      type: InfoType.Warning,
      title: $localize`You're about to re-associate this category`,
      description: $localize`Are you sure you want to re-associate it?`,
      send: () => this.systemCategoryApi.reAssociate(id, params),
    }));
  }

  private nameModal() {
    // Shared by creating and renaming. The import at the top of the file is for the type alone, so
    // the dialog's code is fetched here and not with the page.
    return import('./system-category-name-modal.component').then((file) => file.SystemCategoryNameModalComponent);
  }
}
