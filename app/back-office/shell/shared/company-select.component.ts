/*
 * Lists the organizations in a menu of the sidebar and switches to the one picked. A choice first
 * leaves the current page through the router, and only then goes to CompanyFilterService, which
 * stores it and loads the page again. The menu also tells the sidebar when to stay open.
 */
import { ChangeDetectionStrategy, Component, inject } from '@angular/core';
import { MenuModule } from '@app/ui/display/menu/menu.module';
import { SidebarService } from '@app/shell/sidebar/sidebar.service';
import { Company } from '@frontend/global/company/company';
import { UIRouter } from '@uirouter/core';
import { CompanyFilterService } from '../api/company-filter.service';
import { CompanyItemComponent } from './company-item.component';

/** On whose records staff work. Another choice starts the page anew. */
@Component({
  selector: 'company-select',
  changeDetection: ChangeDetectionStrategy.OnPush,
  imports: [CompanyItemComponent, MenuModule],
  template: `
    <menu (isActive)="hold($event)">
      <button menuTrigger class="item-link" data-test="company-type" type="button" i18n-title title="Organization">
        <company-item [attr.data-test]="chosen" [company]="chosen" />
        <i aria-hidden="true" class="arrow ri-arrow-down-s-line"></i>
      </button>
      @for (id of companies; track id) {
        <button menuItem type="button" [attr.aria-current]="id === chosen || null" (click)="choose(id)">
          <company-item [company]="id" />
        </button>
      }
    </menu>
  `,
})
export class CompanySelectComponent {
  private readonly companyFilterService = inject(CompanyFilterService);
  private readonly router = inject(UIRouter);
  private readonly sidebarService = inject(SidebarService);

  protected readonly companies = window.company.config.companies;
  /**
   * Read once and not followed: setCompany ends in a new page load, which builds this component
   * again with the new id.
   */
  protected readonly chosen = this.companyFilterService.companyFilter.id;

  /** What is being written belongs to the one before: whoever stays with it changes nothing. */
  protected async choose(id: string): Promise<void> {
    if (id === this.chosen) return;
    // The router rejects when the move is refused, for example by a page that keeps unsaved text.
    // That becomes false here, so the organization stays as it was and no rejection escapes.
    const isLeft = await this.router.stateService.go('home.main').then(
      () => true,
      () => false,
    );
    // Must wait for the move, since setCompany changes the organization at once for whoever still
    // reads it.
    if (isLeft) await this.companyFilterService.setCompany(new Company(id, window.company.configObj));
  }

  /** The sidebar stays open while the pointer is in the menu. */
  protected hold(isMenuOpen: boolean): void {
    // Opening and closing come as a pair; without the second call the sidebar would remain
    // preserved after the menu has closed.
    if (isMenuOpen) this.sidebarService.preserveOpenSidebar();
    else this.sidebarService.closePreservedSidebar();
  }
}
