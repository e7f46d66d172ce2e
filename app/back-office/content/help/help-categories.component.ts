import { CdkDrag, type CdkDragDrop, CdkDropList, moveItemInArray } from '@angular/cdk/drag-drop';
import { ChangeDetectionStrategy, Component, Injector, afterNextRender, inject } from '@angular/core';
import { rxResource } from '@angular/core/rxjs-interop';
import { ignoreFailedRequest } from '@app/core/http/ignore-failed-request';
import { RouterLinkDirective } from '@app/core/links/router-link.directive';
import { BreadcrumbService } from '@app/core/router/breadcrumb.service';
import { HybridActivatedRoute } from '@app/core/router/hybrid-activated-route';
import { BtnDirective } from '@app/ui/buttons/btn.directive';
import { MenuBtnIconDirective } from '@app/ui/display/menu/menu-btn-icon.directive';
import { FailurePlaceholderComponent } from '@app/ui/display/placeholders/failure-placeholder.component';
import {
  HeaderPageComponent,
  HeaderPageLeftDirective,
  HeaderPageRightDirective,
  HeaderPageTitleComponent,
} from '@app/ui/lists/header/header-page';
import { type Action, ActionMenuComponent } from '@app/ui/patterns/actions/action-menu.component';
import { ActionEventService } from '@app/ui/display/menu/action-event.service';
import { PanelMainPlaceholderComponent } from '@app/ui/panels/panel-main-placeholder.component';
import { HelpCenterRoute, type HelpItemCategory, faqParentCategoryI18n } from '../api/help-admin';
import { FaqAdminApi } from '../api/faq-admin.api';
import { HelpCenterCategoryActionService } from './help-center-category-action.service';

const STEPS: Record<string, number> = { ArrowUp: -1, ArrowDown: 1 };

/** The categories of a section, or those below one of them, in the order in which users read them. */
@Component({
  selector: 'help-categories',
  changeDetection: ChangeDetectionStrategy.OnPush,
  imports: [
    ActionMenuComponent,
    BtnDirective,
    CdkDrag,
    CdkDropList,
    FailurePlaceholderComponent,
    HeaderPageComponent,
    HeaderPageLeftDirective,
    HeaderPageRightDirective,
    HeaderPageTitleComponent,
    MenuBtnIconDirective,
    PanelMainPlaceholderComponent,
    RouterLinkDirective,
  ],
  templateUrl: './help-categories.component.html',
  styleUrl: './help-categories.component.css',
  providers: [ActionEventService],
})
export class HelpCategoriesComponent {
  private readonly actionService = inject(HelpCenterCategoryActionService);
  private readonly faqAdminApi = inject(FaqAdminApi);
  private readonly injector = inject(Injector);
  private readonly params = inject(HybridActivatedRoute).snapshot.params;
  private readonly section = Number(this.params['section']);
  private readonly parent = this.params['category'] ? Number(this.params['category']) : null;

  protected readonly heading = faqParentCategoryI18n[this.section] ?? $localize`Help center`;
  protected readonly addText = this.parent ? $localize`Add sub-category` : $localize`Add category`;
  protected readonly categories = rxResource({
    stream: () => (this.parent ? this.faqAdminApi.getSubCategories(this.parent) : this.faqAdminApi.getCategories(this.section)),
  });

  constructor() {
    const breadcrumbService = inject(BreadcrumbService);
    breadcrumbService.addLinkCrumb($localize`Help center`, HelpCenterRoute.Sections);
    if (this.parent) breadcrumbService.addLinkCrumb(this.heading, HelpCenterRoute.Categories(this.section));
    inject(ActionEventService).action$.subscribe(() => this.categories.reload());
  }

  protected linkTo({ id, subcategories_count }: HelpItemCategory): string {
    return subcategories_count ? HelpCenterRoute.SubCategories(this.section, id) : HelpCenterRoute.Items(this.section, id);
  }

  protected actionsFor(category: HelpItemCategory): Action[] {
    const { id } = category;
    return [
      { label: $localize`Edit`, icon: 'ri-pencil-line', type: 'edit', run: () => this.openForm(category) },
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
        refusal: category.items_count || category.subcategories_count ? $localize`Move or remove what stands in it first` : null,
        run: () => this.actionService.removeCategory(id, $localize`You're about to remove "${category.name}:name:"`, !!this.parent),
      },
    ];
  }

  protected async add(): Promise<void> {
    if (await this.openForm()) this.categories.reload();
  }

  protected press(event: KeyboardEvent, previousIndex: number): void {
    const row = event.currentTarget as HTMLElement;
    const currentIndex = previousIndex + (STEPS[event.key] ?? NaN);
    if (event.target !== row || !this.categories.value()?.[currentIndex]) return;
    event.preventDefault();
    this.sort({ previousIndex, currentIndex });
    // A row that changes its place loses the focus.
    afterNextRender(() => row.focus(), { injector: this.injector });
  }

  protected sort({ previousIndex, currentIndex }: Pick<CdkDragDrop<unknown>, 'currentIndex' | 'previousIndex'>): void {
    if (previousIndex === currentIndex) return;
    const rows = [...this.categories.value()!];
    moveItemInArray(rows, previousIndex, currentIndex);
    this.categories.set(rows);
    this.faqAdminApi.sortCategories(rows.map(({ id }) => id)).catch((error: unknown) => {
      ignoreFailedRequest(error);
      this.categories.reload();
    });
  }

  private openForm(category?: HelpItemCategory): Promise<boolean> {
    const categories = this.categories.value()?.filter(({ id }) => id !== category?.id) ?? [];
    const data = { category, categories, sectionId: this.section, parentCategoryId: this.parent };
    return this.actionService.openEditCategory(data, category ? $localize`Changes have been saved` : $localize`Category has been added`);
  }
}
