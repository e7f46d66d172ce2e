/*
 * Fills the slots of the shared shell layout with the owner's navigation, header and mobile
 * navigation. The page settings decide whether the last two are there, while the page's own
 * content is passed on, with a separate slot for what belongs above it.
 */
import { ChangeDetectionStrategy, Component, computed, inject } from '@angular/core';
import { PageSettingsService } from '../frame/page-settings.service';
import { ShellLayoutComponent } from '../frame/shell-layout.component';
import { OwnerHeaderComponent, OwnerMobileNavComponent, OwnerNavComponent } from './owner-pieces';

/** The frame of every page of owners. */
@Component({
  selector: 'owner-dashboard',
  changeDetection: ChangeDetectionStrategy.OnPush,
  imports: [OwnerHeaderComponent, OwnerMobileNavComponent, OwnerNavComponent, ShellLayoutComponent],
  template: `
    <shell-layout [contentClass]="contentClass()">
      <owner-nav slot="navigation" />
      @if (page.settings().isHeader) {
        <owner-header slot="header" />
      }
      <ng-content select="[slot=above]" slot="above" />
      <ng-content />
      @if (page.isMobileNavigation()) {
        <owner-mobile-nav slot="mobile-navigation" />
      }
    </shell-layout>
  `,
})
export class OwnerDashboardComponent {
  protected readonly page = inject(PageSettingsService);
  /**
   * A full-width page gets "is-owner is-full-width-mobile"; the others keep just is-owner.
   */
  protected readonly contentClass = computed(() => `is-owner ${this.page.isFullWidth() ? 'is-full-width-mobile' : ''}`);
}
