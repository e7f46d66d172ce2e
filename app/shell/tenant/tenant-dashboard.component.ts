import { ChangeDetectionStrategy, Component, computed, inject } from '@angular/core';
import { PageSettingsService } from '../frame/page-settings.service';
import { ShellLayoutComponent } from '../frame/shell-layout.component';
import { TenantHeaderComponent } from './tenant-header.component';
import { TenantMobileNavComponent } from './tenant-mobile-nav.component';
import { TenantNavComponent } from './tenant-nav.component';

/** The frame of every page of tenants. */
@Component({
  selector: 'tenant-dashboard',
  changeDetection: ChangeDetectionStrategy.OnPush,
  imports: [ShellLayoutComponent, TenantHeaderComponent, TenantMobileNavComponent, TenantNavComponent],
  template: `
    <shell-layout [contentClass]="contentClass()">
      <tenant-nav slot="navigation" />
      @if (page.settings().isHeader) {
        <tenant-header slot="header" />
      }
      <ng-content select="[slot=above]" slot="above" />
      <ng-content />
      @if (page.isMobileNavigation()) {
        <tenant-mobile-nav slot="mobile-navigation" />
      }
    </shell-layout>
  `,
})
export class TenantDashboardComponent {
  protected readonly page = inject(PageSettingsService);
  /** On phones, pages reach from edge to edge unless their state says otherwise. */
  protected readonly contentClass = computed(() => {
    const isContainerIgnored = this.page.settings().isIgnoreContainerOnMobile ?? true;
    return `is-tenant ${isContainerIgnored ? 'is-full-width-mobile' : ''}`;
  });
}
