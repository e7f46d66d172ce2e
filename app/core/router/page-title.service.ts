/*
 * Keeps the document's title in step with the trail of crumbs. After `init` has subscribed, each
 * new trail passes the label of its last crumb to `set`; a trail that arrives while a navigation
 * runs is dropped, not kept for later.
 */
import { Injectable, inject } from '@angular/core';
import { Title } from '@angular/platform-browser';
import { Company } from '@frontend/global/company/company';
import { filter } from 'rxjs';
import { BreadcrumbService } from './breadcrumb.service';
import type { RouterStateService } from './router-state.service';

/** The document is named after the last crumb and the organization. */
@Injectable({ providedIn: 'root' })
export class PageTitleService {
  private readonly title = inject(Title);
  private readonly breadcrumbs = inject(BreadcrumbService);

  init(routerState: RouterStateService): void {
    this.breadcrumbs.crumbs$
      .pipe(filter(() => !routerState.isNavigationOnProgress()))
      .subscribe((crumbs) => this.set(crumbs.at(-1)?.label));
  }

  /**
   * An empty label counts as none: "Tenants" gives "Tenants - Keystead", an empty one just
   * "Keystead".
   */
  set(label?: string): void {
    const organization = window.company.config.titles[Company.initialCompany?.id ?? Company.default] ?? '';
    this.title.setTitle(label ? `${label} - ${organization}` : organization);
  }
}
