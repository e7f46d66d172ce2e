/*
 * Links the logo and the title to the start page. That click goes through closeChosen, which
 * leaves the sidebar open on a wider screen whose pointer can hover. The button behind mediaMobile
 * calls closeSidebar directly.
 */
import { ChangeDetectionStrategy, Component, inject } from '@angular/core';
import { RouterLinkDirective } from '@app/core/links/router-link.directive';
import { BtnCloseDirective } from '@app/ui/buttons/btn-close.directive';
import { MediaMobileDirective } from '@app/ui/services/viewport/media-mobile.directive';
import { CompanyMediaUrlPipe } from '@frontend/global/company/company-media-url.pipe';
import { SidebarService } from './sidebar.service';

@Component({
  selector: 'sidebar-logo',
  changeDetection: ChangeDetectionStrategy.OnPush,
  imports: [BtnCloseDirective, CompanyMediaUrlPipe, MediaMobileDirective, RouterLinkDirective],
  host: { '[class.visible]': 'sidebarService.isOpen()' },
  template: `
    <a class="logo-box" routerLink="/" (click)="sidebarService.closeChosen()">
      <img alt="" height="26" data-test="company-logo-icon" [src]="'logo_icon' | companyMediaUrl" />
      <span class="logo-name" data-test="company-name-icon">{{ title }}</span>
    </a>
    <button btnClose *mediaMobile i18n-title title="Close sidebar" (click)="sidebarService.closeSidebar()"></button>
  `,
})
export class SidebarLogoComponent {
  /**
   * Read once, when the component is created: window.company has to be set by then, and a later
   * change of the title doesn't show.
   */
  protected readonly title = window.company.title;
  protected readonly sidebarService = inject(SidebarService);
}
