import { ChangeDetectionStrategy, Component, inject } from '@angular/core';
import { BtnIconDirective } from '@app/ui/buttons/btn-icon.directive';
import { MediaMobileDirective } from '@app/ui/services/viewport/media-mobile.directive';
import { CompanyMediaUrlPipe } from '@frontend/global/company/company-media-url.pipe';
import { RouterLinkDirective } from '../links/router-link.directive';
import { SidebarService } from './sidebar.service';

@Component({
  selector: 'sidebar-logo',
  changeDetection: ChangeDetectionStrategy.OnPush,
  imports: [BtnIconDirective, CompanyMediaUrlPipe, MediaMobileDirective, RouterLinkDirective],
  host: { '[class.visible]': 'sidebarService.isOpen()' },
  template: `
    <a class="logo-box" routerLink="/" (click)="sidebarService.closeChosen()">
      <img alt="" height="26" data-test="company-logo-icon" [src]="'logo_icon' | companyMediaUrl" />
      <span class="logo-name" data-test="company-name-icon">{{ title }}</span>
    </a>
    <button
      *mediaMobile
      btn-icon
      type="button"
      i18n-title
      title="Close sidebar"
      color="neutral"
      icon="ri-close-line"
      transparent
      (click)="sidebarService.closeSidebar()"
    ></button>
  `,
})
export class SidebarLogoComponent {
  protected readonly title = window.company.title;
  protected readonly sidebarService = inject(SidebarService);
}
