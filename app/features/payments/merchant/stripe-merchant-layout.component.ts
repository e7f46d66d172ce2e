import { ChangeDetectionStrategy, Component, booleanAttribute, inject, input } from '@angular/core';
import { RouterLinkDirective } from '@app/core/links/router-link.directive';
import { BreadcrumbService } from '@app/core/router/breadcrumb.service';
import { SettingsRoute } from '@app/features/settings/api/settings-route';
import { HeaderPageComponent, HeaderPageLeftDirective, HeaderPageTitleComponent } from '@app/ui/lists/header/header-page';
import { BackBtnComponent } from '@app/ui/page-view/back-btn.component';
import { PanelMainBodyDirective, PanelMainComponent } from '@app/ui/panels/panel-main.component';
import { PanelMainBodyPaddingDirective } from '@app/ui/panels/panel-padding';
import { PanelPieceDirective } from '@app/ui/panels/panel-pieces';
import { MediaService } from '@app/ui/services/viewport/media.service';
import { TabLinkDirective } from '@app/ui/tabs/tab-actions';
import { TabsComponent } from '@app/ui/tabs/tabs.component';
import { SettingsPaymentRoute } from '../api/settings-payment-route';
import { StripeMerchantRoute } from '../api/stripe-merchant-route';

/** The frame of both pages about the landlord's own merchant account. */
@Component({
  selector: 'stripe-merchant-layout',
  changeDetection: ChangeDetectionStrategy.OnPush,
  imports: [
    BackBtnComponent,
    HeaderPageComponent,
    HeaderPageLeftDirective,
    HeaderPageTitleComponent,
    PanelMainBodyDirective,
    PanelMainBodyPaddingDirective,
    PanelMainComponent,
    PanelPieceDirective,
    RouterLinkDirective,
    TabLinkDirective,
    TabsComponent,
  ],
  template: `
    <header-page>
      <header-page-left>
        @if (isMobile()) {
          <a pageViewBackBtn data-test="back-btn" [routerLink]="paymentsLink"></a>
        }
        <header-page-title i18n>Online Payments</header-page-title>
      </header-page-left>
    </header-page>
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

  protected readonly isMobile = inject(MediaService).isMobile;
  protected readonly paymentsLink = SettingsPaymentRoute.List;
  protected readonly StripeMerchantRoute = StripeMerchantRoute;

  constructor() {
    const breadcrumbs = inject(BreadcrumbService);
    breadcrumbs.addLinkCrumb($localize`Settings`, SettingsRoute.List);
    breadcrumbs.addCrumb($localize`Online Payments`);
  }
}
