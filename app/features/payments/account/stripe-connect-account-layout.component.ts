import { ChangeDetectionStrategy, Component, type OnInit, inject, input } from '@angular/core';
import { RouterLinkDirective } from '@app/core/links/router-link.directive';
import { BreadcrumbService } from '@app/core/router/breadcrumb.service';
import { SettingsRoute } from '@app/features/settings/api/settings-route';
import {
  HeaderPageComponent,
  HeaderPageLeftDirective,
  HeaderPageRightDirective,
  HeaderPageTitleComponent,
} from '@app/ui/lists/header/header-page';
import { BackBtnComponent } from '@app/ui/page-view/back-btn.component';
import { PanelMainBodyDirective, PanelMainComponent } from '@app/ui/panels/panel-main.component';
import { PanelMainBodyPaddingDirective } from '@app/ui/panels/panel-padding';
import { PanelPieceDirective } from '@app/ui/panels/panel-pieces';
import { MediaService } from '@app/ui/services/viewport/media.service';
import { SettingsPaymentRoute } from '../api/settings-payment-route';
import { StripeConnectAccountTabsComponent } from './stripe-connect-account-tabs.component';

/** The frame of all pages about the account by which somebody is paid. What stands in `accountHeader` goes to its head. */
@Component({
  selector: 'stripe-connect-account-layout',
  changeDetection: ChangeDetectionStrategy.OnPush,
  imports: [
    BackBtnComponent,
    HeaderPageComponent,
    HeaderPageLeftDirective,
    HeaderPageRightDirective,
    HeaderPageTitleComponent,
    PanelMainBodyDirective,
    PanelMainBodyPaddingDirective,
    PanelMainComponent,
    PanelPieceDirective,
    RouterLinkDirective,
    StripeConnectAccountTabsComponent,
  ],
  template: `
    <header-page>
      <header-page-left>
        @if (isMobile()) {
          <a pageViewBackBtn data-test="back-btn" [routerLink]="paymentsLink"></a>
        }
        <header-page-title i18n>Online payments</header-page-title>
      </header-page-left>
      <header-page-right><ng-content select="[accountHeader]" /></header-page-right>
    </header-page>
    <panel-main>
      <stripe-connect-account-tabs panelMainExtraContent />
      <panel-main-body panelMainBodyPadding><ng-content /></panel-main-body>
    </panel-main>
  `,
})
export class StripeConnectAccountLayoutComponent implements OnInit {
  readonly crumb = input($localize`Online payments`);

  protected readonly isMobile = inject(MediaService).isMobile;
  protected readonly paymentsLink = SettingsPaymentRoute.List;

  private readonly breadcrumbs = inject(BreadcrumbService);

  ngOnInit(): void {
    this.breadcrumbs.addLinkCrumb($localize`Settings`, SettingsRoute.List);
    this.breadcrumbs.addCrumb(this.crumb());
  }
}
