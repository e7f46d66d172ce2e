/*
 * Wraps the projected page in the common shell layout and fills the layout's slots with the pieces
 * for professionals. The signals of PageSettingsService decide whether the header and the mobile
 * navigation exist at all, and how wide the content is. Content marked slot="above" is passed on
 * to the slot of that name, the rest to the default one.
 */
import { ChangeDetectionStrategy, Component, computed, inject } from '@angular/core';
import { PageSettingsService } from '../frame/page-settings.service';
import { ShellLayoutComponent } from '../frame/shell-layout.component';
import { ProfessionalHeaderComponent, ProfessionalMobileNavComponent, ProfessionalNavComponent } from './professional-pieces';

/** The frame of every page of service pros. */
@Component({
  selector: 'professional-dashboard',
  changeDetection: ChangeDetectionStrategy.OnPush,
  imports: [ProfessionalHeaderComponent, ProfessionalMobileNavComponent, ProfessionalNavComponent, ShellLayoutComponent],
  template: `
    <shell-layout [contentClass]="contentClass()">
      <professional-nav slot="navigation" />
      @if (page.settings().isHeader) {
        <professional-header slot="header" />
      }
      <ng-content select="[slot=above]" slot="above" />
      <ng-content />
      @if (page.isMobileNavigation()) {
        <professional-mobile-nav slot="mobile-navigation" />
      }
    </shell-layout>
  `,
})
export class ProfessionalDashboardComponent {
  protected readonly page = inject(PageSettingsService);
  /**
   * A full-width page yields "is-professional is-full-width-mobile", any other page just
   * "is-professional".
   */
  protected readonly contentClass = computed(() => `is-professional ${this.page.isFullWidth() ? 'is-full-width-mobile' : ''}`);
}
