/*
 * Draws the common frame of the account pages: a settings header on top, then the tabs, then the
 * body of the page. Content marked `accountHeader` is projected into the header, and all else that
 * a page puts inside lands in the padded body. It loads nothing itself; a page hands it at most a
 * crumb.
 */
import { ChangeDetectionStrategy, Component, input } from '@angular/core';
import { SettingsHeaderComponent } from '@app/features/settings/shared/settings-header.component';
import { PanelMainBodyDirective, PanelMainComponent } from '@app/ui/panels/panel-main.component';
import { PanelMainBodyPaddingDirective } from '@app/ui/panels/panel-padding';
import { PanelPieceDirective } from '@app/ui/panels/panel-pieces';
import { SettingsPaymentRoute } from '../api/settings-payment-route';
import { StripeConnectAccountTabsComponent } from './stripe-connect-account-tabs.component';

/** The frame of all pages about the account by which somebody is paid. What stands in `accountHeader` goes to its head. */
@Component({
  selector: 'stripe-connect-account-layout',
  changeDetection: ChangeDetectionStrategy.OnPush,
  imports: [
    PanelMainBodyDirective,
    PanelMainBodyPaddingDirective,
    PanelMainComponent,
    PanelPieceDirective,
    SettingsHeaderComponent,
    StripeConnectAccountTabsComponent,
  ],
  template: `
    <settings-header heading="Online payments" i18n-heading [crumb]="crumb()" [phoneBack]="paymentsLink">
      <ng-content select="[accountHeader]" />
    </settings-header>
    <panel-main>
      <stripe-connect-account-tabs panelMainExtraContent />
      <panel-main-body panelMainBodyPadding><ng-content /></panel-main-body>
    </panel-main>
  `,
})
export class StripeConnectAccountLayoutComponent {
  /**
   * Optional: a page that sets none, such as the tax page, passes undefined on to the header.
   */
  readonly crumb = input<string>();

  /**
   * A template reads members of its class and not imports, so the route is held here.
   */
  protected readonly paymentsLink = SettingsPaymentRoute.List;
}
