/*
 * Shows one card for each section of the help center, with an icon, a name and a link to its
 * categories. The cards are built once from the table of section names, so nothing is loaded here.
 * The link's pseudo-element is stretched over the card, which is its positioned parent, so a click
 * anywhere on the card follows the link.
 */
import { ChangeDetectionStrategy, Component, inject } from '@angular/core';
import { BreadcrumbService } from '@app/core/router/breadcrumb.service';
import { RouterLinkDirective } from '@app/core/links/router-link.directive';
import { StaffPageNavComponent } from '@app/back-office/shell/shared/staff-page-nav.component';
import { HeaderPageComponent, HeaderPageLeftDirective } from '@app/ui/lists/header/header-page';
import { HelpCenterRoute, categoryIcons, faqParentCategoryI18n } from '../api/help-admin';

/** For whom the help center has answers. */
@Component({
  selector: 'help-sections',
  changeDetection: ChangeDetectionStrategy.OnPush,
  imports: [HeaderPageComponent, HeaderPageLeftDirective, RouterLinkDirective, StaffPageNavComponent],
  template: `
    <header-page
      ><header-page-left><staff-page-nav i18n-title title="Help center" /></header-page-left
    ></header-page>
    <ul>
      @for (section of sections; track section.id) {
        <li class="m-panel-main-shadow">
          <i aria-hidden="true" [class]="section.icon"></i>
          <h2>
            <a [attr.data-test]="section.label" [routerLink]="section.link">{{ section.label }}</a>
          </h2>
          <span i18n>View</span>
        </li>
      }
    </ul>
  `,
  styles: `
    ul {
      display: grid;
      grid-template-columns: repeat(auto-fill, minmax(min(100%, 240px), 1fr));
      gap: var(--space-4);
      margin: var(--space-4) 0;
      padding: 0;
      list-style: none;
    }

    li {
      display: grid;
      position: relative;
      gap: var(--space-2);
      justify-items: center;
      padding: var(--space-6) var(--space-5);
    }

    i {
      color: var(--brand);
      font-size: 34px;
    }

    h2 {
      font-size: var(--text-lg);

      a::after {
        position: absolute;
        inset: 0;
        content: '';
      }
    }

    span {
      color: var(--muted);
    }
  `,
})
export class HelpSectionsComponent {
  /**
   * Object.entries gives the keys as strings, hence the conversion to look up the icon; the link
   * takes the string as it is. Keys that are whole numbers come in ascending order, so the order
   * in which the table is written doesn't decide that of the cards.
   */
  protected readonly sections = Object.entries(faqParentCategoryI18n).map(([id, label]) => ({
    id,
    label,
    icon: categoryIcons[Number(id)],
    link: HelpCenterRoute.Categories(id),
  }));

  constructor() {
    // This page is the end of the trail here, so its crumb has no link. The pages below it add the
    // same name as a link.
    inject(BreadcrumbService).addCrumb($localize`Help center`);
  }
}
