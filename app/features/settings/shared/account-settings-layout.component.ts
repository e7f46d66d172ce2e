/*
 * Arranges a settings page through slots: title, main buttons, tabs and the rest. Without a label
 * element the title falls back to "Account settings". Buttons are matched by the
 * panel-main-actions element or the panelMainActions attribute. Only a direct "tabs" element lands
 * in the tabs slot; anything unmatched, such as a wrapper with tabs inside, goes to the last one
 * in its given order.
 */
import { ChangeDetectionStrategy, Component, Directive, inject } from '@angular/core';
import { RouterLinkDirective } from '@app/core/links/router-link.directive';
import {
  HeaderPageComponent,
  HeaderPageLeftDirective,
  HeaderPageRightDirective,
  HeaderPageTitleComponent,
} from '@app/ui/lists/header/header-page';
import { BackBtnComponent } from '@app/ui/page-view/back-btn.component';
import { MediaService } from '@app/ui/services/viewport/media.service';
import { SettingsRoute } from '../api/settings-route';

/** The title of a page that isn't called "Account settings". */
@Directive({ selector: 'account-settings-layout-label' })
export class AccountSettingsLayoutLabelDirective {}

/** The frame of each page with settings of the user's own account: its buttons are `panelMainActions`, and its tabs stand above the rest. */
@Component({
  selector: 'account-settings-layout',
  changeDetection: ChangeDetectionStrategy.OnPush,
  imports: [
    BackBtnComponent,
    HeaderPageComponent,
    HeaderPageLeftDirective,
    HeaderPageRightDirective,
    HeaderPageTitleComponent,
    RouterLinkDirective,
  ],
  template: `
    <header-page>
      <header-page-left>
        @if (isMobile()) {
          <a pageViewBackBtn data-test="back-btn" [routerLink]="settingsLink"></a>
        }
        <header-page-title>
          <ng-content select="account-settings-layout-label"><ng-container i18n>Account settings</ng-container></ng-content>
        </header-page-title>
      </header-page-left>
      <header-page-right><ng-content select="panel-main-actions, [panelMainActions]" /></header-page-right>
    </header-page>
    <ng-content select="tabs" />
    <ng-content />
  `,
  host: { class: 'account-settings-layout flex-height', 'data-test': 'account-settings-layout' },
})
export class AccountSettingsLayoutComponent {
  /**
   * Decides whether the header has a link back to the settings list, which phones alone get.
   */
  protected readonly isMobile = inject(MediaService).isMobile;
  /**
   * A fixed address and not a step back in the history, so it leads to the list even when the page
   * was opened directly.
   */
  protected readonly settingsLink = SettingsRoute.List;
}
