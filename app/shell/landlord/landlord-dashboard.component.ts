/*
 * Builds a page by filling the slots of the shell layout: the sidebar, the header, what the page
 * puts above its content, the content itself and the bottom navigation. The header and the bottom
 * navigation stand in conditions on the page settings, so a page that turns one off removes the
 * component altogether instead of hiding it.
 */
import { ChangeDetectionStrategy, Component, inject } from '@angular/core';
import { PageSettingsService } from '../frame/page-settings.service';
import { ShellLayoutComponent } from '../frame/shell-layout.component';
import { LandlordHeaderComponent } from './landlord-header.component';
import { LandlordMobileNavComponent } from './landlord-mobile-nav.component';
import { LandlordNavComponent } from './landlord-nav.component';

/** The frame of every page of landlords and their teams. */
@Component({
  selector: 'landlord-dashboard',
  changeDetection: ChangeDetectionStrategy.OnPush,
  imports: [LandlordHeaderComponent, LandlordMobileNavComponent, LandlordNavComponent, ShellLayoutComponent],
  template: `
    <shell-layout contentClass="is-landlord">
      <landlord-nav slot="navigation" />
      @if (page.settings().isHeader) {
        <landlord-header slot="header" />
      }
      <ng-content select="[slot=above]" slot="above" />
      <ng-content />
      @if (page.isMobileNavigation()) {
        <landlord-mobile-nav slot="mobile-navigation" />
      }
    </shell-layout>
  `,
})
export class LandlordDashboardComponent {
  protected readonly page = inject(PageSettingsService);
}
