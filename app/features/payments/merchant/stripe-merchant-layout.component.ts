/*
 * Draws the header and the two tabs around whatever a page puts inside it. Both merchant pages use
 * it and load the account themselves; the layout learns only whether the second tab can be opened.
 * The view passes that on from its account, while the settings page leaves it at true, since its
 * own tab has to stay open there.
 */
import { ChangeDetectionStrategy, Component, booleanAttribute, input } from '@angular/core';
import { SettingsHeaderComponent } from '@app/features/settings/shared/settings-header.component';
import { PanelMainBodyDirective, PanelMainComponent } from '@app/ui/panels/panel-main.component';
import { PanelMainBodyPaddingDirective } from '@app/ui/panels/panel-padding';
import { PanelPieceDirective } from '@app/ui/panels/panel-pieces';
import { TabLinkDirective } from '@app/ui/tabs/tab-actions';
import { TabsComponent } from '@app/ui/tabs/tabs.component';
import { SettingsPaymentRoute } from '../api/settings-payment-route';
import { StripeMerchantRoute } from '../api/stripe-merchant-route';

/** The frame of both pages about the landlord's own merchant account. */
@Component({
  selector: 'stripe-merchant-layout',
  changeDetection: ChangeDetectionStrategy.OnPush,
  imports: [
    PanelMainBodyDirective,
    PanelMainBodyPaddingDirective,
    PanelMainComponent,
    PanelPieceDirective,
    SettingsHeaderComponent,
    TabLinkDirective,
    TabsComponent,
  ],
  template: `
    <settings-header heading="Online Payments" i18n-heading [phoneBack]="paymentsLink" />
    <panel-main>
      <tabs data-test="tab" panelMainExtraContent>
        <a data-test="configurations" i18n [tabLink]="StripeMerchantRoute.View">Configurations</a>
        <a data-test="Payment Settings" i18n [isDisabled]="!isEnabled()" [tabLink]="StripeMerchantRoute.Settings">Payment Settings</a>
      </tabs>
      <panel-main-body panelMainBodyPadding><ng-content /></panel-main-body>
    </panel-main>
  `,
})
export class StripeMerchantLayoutComponent {
  /** Without an account there is nothing else to set. */
  readonly isEnabled = input(true, { transform: booleanAttribute });

  /**
   * Where the arrow in the header leads back to on a phone.
   */
  protected readonly paymentsLink = SettingsPaymentRoute.List;
  /**
   * A template sees only members of its class, so the routes are repeated here for the tabs.
   */
  protected readonly StripeMerchantRoute = StripeMerchantRoute;
}
