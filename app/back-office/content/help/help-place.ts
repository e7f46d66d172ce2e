/*
 * Reads the section and the category from the address, finds their names and builds the
 * breadcrumbs. The first two crumbs are added at once, while those of the category follow when the
 * categories have loaded. It calls inject and effect, so it must be created in an injection
 * context.
 */
import { computed, effect, inject, untracked } from '@angular/core';
import { rxResource } from '@angular/core/rxjs-interop';
import { BreadcrumbService } from '@app/core/router/breadcrumb.service';
import { HybridActivatedRoute } from '@app/core/router/hybrid-activated-route';
import { FaqAdminApi } from '../api/faq-admin.api';
import { HelpCenterRoute, type HelpItemCategory, faqParentCategoryI18n } from '../api/help-admin';

/** Where in the help center the address leads. For a component's field: the trail of pages names it too. */
export class HelpPlace {
  private readonly faqAdminApi = inject(FaqAdminApi);
  private readonly params = inject(HybridActivatedRoute).snapshot.params;

  readonly section = Number(this.params['section']);
  /**
   * Null stands for a page of the section itself, without a category.
   */
  readonly category = this.params['category'] ? Number(this.params['category']) : null;
  readonly sectionName = faqParentCategoryI18n[this.section] ?? $localize`Help center`;

  private readonly categories = rxResource({ stream: () => this.faqAdminApi.getCategories(this.section, false) });
  /**
   * Shows the section's name until the categories are there, and keeps it if none matches.
   */
  readonly name = computed(() => this.find(this.category)?.name ?? this.sectionName);

  constructor() {
    const breadcrumbService = inject(BreadcrumbService);
    breadcrumbService.addLinkCrumb($localize`Help center`, HelpCenterRoute.Sections);
    breadcrumbService.addLinkCrumb(this.sectionName, HelpCenterRoute.Categories(this.section));
    // For a category 7 under category 4, the crumb of 4 comes first and links to its
    // subcategories, then 7 follows without a link.
    effect(() => {
      const category = this.find(this.category);
      const above = this.find(category?.parent_category_id);
      if (!category) return;
      // Signals read by the breadcrumb service must not become dependencies of this effect, or a
      // change in them could add the crumbs again.
      untracked(() => {
        if (above) breadcrumbService.addLinkCrumb(above.name, HelpCenterRoute.SubCategories(this.section, above.id));
        breadcrumbService.addCrumb(category.name);
      });
    });
  }

  private find(id: number | null | undefined): HelpItemCategory | undefined {
    // Reading the value of a resource that has failed throws, hence the check. A null or undefined
    // id matches nothing.
    return this.categories.hasValue() ? this.categories.value().find((each) => each.id === id) : undefined;
  }
}
