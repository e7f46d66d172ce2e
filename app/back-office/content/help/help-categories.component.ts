/*
 * Lists help categories at either of two levels and lets staff add, edit, remove and reorder them.
 * The place read from the address is fixed when the component is created, and whether it has a
 * parent category decides the request, the texts and part of each row's menu. RecordPage loads the
 * records and the rows are computed from them, so a reload is enough to refresh the screen after a
 * change.
 */
import { ChangeDetectionStrategy, Component, computed, inject } from '@angular/core';
import { BtnDirective } from '@app/ui/buttons/btn.directive';
import { ActionEventService } from '@app/ui/display/menu/action-event.service';
import type { Action } from '@app/ui/patterns/actions/action-menu.component';
import { RecordPage } from '@app/ui/patterns/record/record-page';
import { FaqAdminApi } from '../api/faq-admin.api';
import { HelpCenterRoute, type HelpItemCategory } from '../api/help-admin';
import { HelpCenterCategoryActionService } from './help-center-category-action.service';
import { HelpListPageComponent } from './help-list-page.component';
import { HelpPlace } from './help-place';
import type { HelpRow } from './help-rows.component';

/** The categories of a section, or those below one of them. */
@Component({
  selector: 'help-categories',
  changeDetection: ChangeDetectionStrategy.OnPush,
  imports: [BtnDirective, HelpListPageComponent],
  template: `
    <help-list-page [empty]="empty" [heading]="place.name()" [page]="page" [rows]="rows()" [sort]="sort">
      <button btn data-test="add" icon="ri-add-line" type="button" (click)="add()">{{ addText }}</button>
    </help-list-page>
  `,
  providers: [ActionEventService],
})
export class HelpCategoriesComponent {
  private readonly actionService = inject(HelpCenterCategoryActionService);
  private readonly faqAdminApi = inject(FaqAdminApi);

  /**
   * Has to stand before the fields below, which read the section and the parent from it as they
   * are initialized.
   */
  protected readonly place = new HelpPlace();
  private readonly section = this.place.section;
  /**
   * Falsy at the top level of a section, which is what the checks below rely on.
   */
  private readonly parent = this.place.category;

  protected readonly addText = this.parent ? $localize`Add sub-category` : $localize`Add category`;
  protected readonly empty = this.parent ? $localize`No sub-categories added` : $localize`No categories added`;
  protected readonly page = new RecordPage({
    param: null,
    load: () => (this.parent ? this.faqAdminApi.getSubCategories(this.section, this.parent) : this.faqAdminApi.getCategories(this.section)),
  });
  /**
   * Before the first load there is no record, and the rows are then an empty list.
   */
  protected readonly rows = computed((): HelpRow[] =>
    (this.page.record() ?? []).map((category) => ({
      id: category.id,
      name: category.name,
      link: this.linkTo(category),
      note: category.items_count === 1 ? $localize`1 item` : $localize`${category.items_count}:count: items`,
      actions: this.actionsFor(category),
    })),
  );

  /**
   * An arrow function, because it is handed to the list page as a value and must keep its this.
   */
  protected readonly sort = (ids: number[]) => this.faqAdminApi.sortCategories(ids);

  constructor() {
    // The service is provided by this component, so it hears the actions of its own rows. Edit and
    // Remove stand in the row menu and leave the reload to this; add() is outside the menu and
    // reloads by itself.
    inject(ActionEventService).action$.subscribe(() => this.page.reload());
  }

  protected async add(): Promise<void> {
    // A form that yields false leaves the list as it is, without a request.
    if (await this.openForm()) this.page.reload();
  }

  private linkTo({ id, subcategories_count }: HelpItemCategory): string {
    // Leads to where the content is: in section 1, category 5 with two sub-categories opens
    // /help_center/1/5, and with none /help_center/1/5/items.
    return subcategories_count ? HelpCenterRoute.SubCategories(this.section, id) : HelpCenterRoute.Items(this.section, id);
  }

  /**
   * Edit and Remove need isKS, while the links stay for everyone. Sub-categories are offered at
   * the top level alone, so this menu leads no deeper than two levels. Remove carries a refusal
   * while either count is above zero: three items and no sub-categories refuse, zero and zero give
   * null.
   */
  private actionsFor(category: HelpItemCategory): Action[] {
    const { id } = category;
    const { isKS } = window.company;
    return [
      { label: $localize`Edit`, icon: 'ri-pencil-line', type: 'edit', isShown: isKS, run: () => this.openForm(category) },
      { label: $localize`Items`, icon: 'ri-questionnaire-line', type: 'items', link: HelpCenterRoute.Items(this.section, id) },
      {
        label: $localize`Sub-categories`,
        icon: 'ri-node-tree',
        type: 'subcategories',
        link: HelpCenterRoute.SubCategories(this.section, id),
        isShown: !this.parent,
      },
      {
        label: $localize`Remove`,
        icon: 'ri-delete-bin-line',
        type: 'remove',
        isDanger: true,
        isShown: isKS,
        refusal: category.items_count || category.subcategories_count ? $localize`Move or remove what stands in it first` : null,
        run: () => this.actionService.removeCategory(id, $localize`You're about to remove "${category.name}:name:"`, !!this.parent),
      },
    ];
  }

  private openForm(category?: HelpItemCategory): Promise<boolean> {
    // The form gets the other categories of this level, without the one being edited. When adding,
    // there is no id to compare with, so none is left out; before the first load the list is
    // empty.
    const categories = this.page.record()?.filter(({ id }) => id !== category?.id) ?? [];
    const data = { category, categories, sectionId: this.section, parentCategoryId: this.parent };
    return this.actionService.openEditCategory(data, category ? $localize`Changes have been saved` : $localize`Category has been added`);
  }
}
