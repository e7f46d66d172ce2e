/*
 * Shows the items of one category, with links to add and edit them, and lets them be removed or
 * put in order. The place reads the address and names the page, the page object loads the items,
 * and a computed list turns them into rows for the shared list page. When an action of a row is
 * done, an event reloads the items, and the rows follow from the new record.
 */
import { ChangeDetectionStrategy, Component, computed, inject } from '@angular/core';
import { RouterLinkDirective } from '@app/core/links/router-link.directive';
import { BtnDirective } from '@app/ui/buttons/btn.directive';
import { ActionEventService } from '@app/ui/display/menu/action-event.service';
import { RecordPage } from '@app/ui/patterns/record/record-page';
import { FaqAdminApi } from '../api/faq-admin.api';
import { HelpCenterRoute } from '../api/help-admin';
import { HelpCenterCategoryActionService } from './help-center-category-action.service';
import { HelpListPageComponent } from './help-list-page.component';
import { HelpPlace } from './help-place';
import type { HelpRow } from './help-rows.component';

/** The answers of a category. */
@Component({
  selector: 'help-items',
  changeDetection: ChangeDetectionStrategy.OnPush,
  imports: [BtnDirective, HelpListPageComponent, RouterLinkDirective],
  template: `
    <help-list-page empty="No items added" i18n-empty [heading]="place.name()" [page]="page" [rows]="rows()" [sort]="sort">
      <a btn data-test="add" i18n icon="ri-add-line" [routerLink]="addLink">Add item</a>
    </help-list-page>
  `,
  providers: [ActionEventService],
})
export class HelpItemsComponent {
  private readonly actionService = inject(HelpCenterCategoryActionService);
  private readonly faqAdminApi = inject(FaqAdminApi);

  private readonly isMain = window.company.isKS;
  /**
   * Has to be created while the fields are set up, because HelpPlace calls inject. The section and
   * the category below are read from it, so it comes first.
   */
  protected readonly place = new HelpPlace();
  private readonly section = this.place.section;
  /**
   * The place gives null when the address has no category. This page relies on a route that has
   * one.
   */
  private readonly category = this.place.category!;

  protected readonly addLink = HelpCenterRoute.AddItem(this.section, this.category);
  protected readonly page = new RecordPage({ param: null, load: () => this.faqAdminApi.getCategoryItems(this.category) });
  /**
   * Until the items are loaded the record is empty and so are the rows; the list page tells the
   * two cases apart by looking at the record itself. Where isMain is false, a row has no link and
   * both of its actions are hidden.
   */
  protected readonly rows = computed((): HelpRow[] =>
    (this.page.record() ?? []).map(({ id, title }) => {
      const link = HelpCenterRoute.EditItem(this.section, this.category, id);
      const remove = () => this.actionService.removeItem(id, $localize`You're about to remove "${title}:title:"`);
      return {
        id,
        name: title,
        link: this.isMain ? link : null,
        actions: [
          { label: $localize`Edit`, icon: 'ri-pencil-line', type: 'edit', link, isShown: this.isMain },
          { label: $localize`Remove`, icon: 'ri-delete-bin-line', type: 'remove', isDanger: true, isShown: this.isMain, run: remove },
        ],
      };
    }),
  );

  protected readonly sort = (ids: number[]) => this.faqAdminApi.sortItems(ids);

  constructor() {
    // The component provides its own ActionEventService, so events from other pages that have
    // their own don't reload this one.
    inject(ActionEventService).action$.subscribe(() => this.page.reload());
  }
}
