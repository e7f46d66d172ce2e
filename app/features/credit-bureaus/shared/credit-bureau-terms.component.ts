/*
 * States the terms of renewal, with links to the privacy policy and the terms of use, for the
 * dialogs and steps in which a card is chosen.
 */
import { ChangeDetectionStrategy, Component } from '@angular/core';
import { SupportUrlConfig } from '@app/core/links/support-url-config';
import { LinkTextDirective } from '@app/ui/buttons/link-text.directive';
import { SupportSiteUrlDirective } from '@app/ui/display/external-link/support-site-url.directive';

@Component({
  selector: 'credit-bureau-terms',
  changeDetection: ChangeDetectionStrategy.OnPush,
  imports: [LinkTextDirective, SupportSiteUrlDirective],
  template: `
    <ng-container i18n
      >Your subscription will automatically renew unless you cancel it 24+ hours before the end of the billing period. By subscribing, you
      agree to our <a link-text [supportSiteUrl]="urls.PRIVACY">Privacy Policy</a> and
      <a link-text [supportSiteUrl]="urls.TERMS">Terms of Use</a>.</ng-container
    >
  `,
})
export class CreditBureauTermsComponent {
  /**
   * The template can read members of the class but not imports, so the addresses are passed
   * through here.
   */
  protected readonly urls = SupportUrlConfig;
}
