import { ChangeDetectionStrategy, Component, inject } from '@angular/core';
import { BreadcrumbService } from '@app/core/router/breadcrumb.service';
import { HybridActivatedRoute } from '@app/core/router/hybrid-activated-route';
import { ListPage } from '@app/ui/patterns/list/list-page';
import { ListPageModule } from '@app/ui/patterns/list/list-page.module';
import { FaqAdminApi } from '../api/faq-admin.api';
import { HelpCenterRoute, type HelpItem, faqParentCategoryI18n } from '../api/help-admin';
import { HelpCenterCategoryActionService } from './help-center-category-action.service';
import { helpItemFilter } from './help-item.filter';

/** The answers of a category. */
@Component({
  selector: 'help-items',
  changeDetection: ChangeDetectionStrategy.OnPush,
  imports: [ListPageModule],
  template: `
    <list-page heading="Items" i18n-heading [list]="list" [texts]="texts">
      <ng-template listActions><a btn data-test="add" i18n icon="ri-add-line" [routerLink]="addLink">Add item</a></ng-template>
    </list-page>
  `,
})
export class HelpItemsComponent {
  private readonly actionService = inject(HelpCenterCategoryActionService);
  private readonly faqAdminApi = inject(FaqAdminApi);
  private readonly params = inject(HybridActivatedRoute).snapshot.params;
  private readonly section = Number(this.params['section']);
  private readonly category = Number(this.params['category']);

  protected readonly addLink = HelpCenterRoute.AddItem(this.section, this.category);
  protected readonly texts = {
    icon: 'ri-questionnaire-line',
    empty: $localize`No items`,
    description: $localize`There are no items on this page.`,
    failed: $localize`The items could not be loaded`,
  };
  protected readonly list = new ListPage<HelpItem>({
    filter: helpItemFilter,
    load: ({ custom }) => this.faqAdminApi.getCategoryItems(this.category, { ...custom }),
    table: {
      columns: [{ title: $localize`Title`, text: ({ title }) => title }],
      link: ({ id }) => HelpCenterRoute.EditItem(this.section, this.category, id),
      actions: ({ id, title }) => [
        { label: $localize`Edit`, icon: 'ri-pencil-line', type: 'edit', link: HelpCenterRoute.EditItem(this.section, this.category, id) },
        {
          label: $localize`Remove`,
          icon: 'ri-delete-bin-line',
          type: 'remove',
          isDanger: true,
          run: () => this.actionService.removeItem(id, $localize`You're about to remove "${title}:title:"`),
        },
      ],
    },
  });

  constructor() {
    const breadcrumbService = inject(BreadcrumbService);
    breadcrumbService.addLinkCrumb($localize`Help center`, HelpCenterRoute.Sections);
    breadcrumbService.addLinkCrumb(faqParentCategoryI18n[this.section] ?? '', HelpCenterRoute.Categories(this.section));
  }
}
