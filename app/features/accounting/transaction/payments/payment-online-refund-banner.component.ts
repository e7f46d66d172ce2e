/*
 * Shows a fixed warning about refunds of ACH Direct Debit payments, with a link to a help article.
 * The component has no inputs and does not decide when it appears: the refund modal renders it for
 * a refund that goes back online and whose method is PaymentsACH. The path of the article is kept
 * in a small class of constants and reaches the template through a field.
 */
import { ChangeDetectionStrategy, Component } from '@angular/core';
import { LinkDirective } from '@app/ui/buttons/link.directive';
import { ExplanationBannerModule } from '@app/ui/display/banners/explanation-banner.module';
import { SupportSiteUrlDirective } from '@app/ui/display/external-link/support-site-url.directive';

export class TransactionFaqUrlConfig {
  /**
   * A path without a host, handed as it is to the supportSiteUrl directive.
   */
  static readonly REFUND_AND_DISPUTES = '/faq/question/964';
}

/** Before money goes back to a bank account. */
@Component({
  selector: 'payment-online-refund-banner',
  changeDetection: ChangeDetectionStrategy.OnPush,
  imports: [ExplanationBannerModule, LinkDirective, SupportSiteUrlDirective],
  template: `
    <explanation-banner type="warning">
      <explanation-banner-title i18n>Refund for ACH Direct Debit payments</explanation-banner-title>
      <explanation-banner-description i18n>
        ACH Direct Debit payments can be disputed for up to 60 days from payment, including after a payment refund has been submitted. If a
        refunded debit is later disputed, the funds will be returned to the customer twice, resulting in a loss, and cannot be recovered
        without their cooperation. ACH Direct Debit refunds take up to 7 business days to appear on a customer's statement.
        <a i18n-title link title="Help Center - ACH refunds and disputes" [supportSiteUrl]="faqUrl">Learn more</a>.
      </explanation-banner-description>
    </explanation-banner>
  `,
})
export class PaymentOnlineRefundBannerComponent {
  /**
   * A template reads members of its component, not imported classes, so the constant needs this
   * field.
   */
  protected readonly faqUrl = TransactionFaqUrlConfig.REFUND_AND_DISPUTES;
}
