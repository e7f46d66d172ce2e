/*
 * Shows the price, the terms and a checkbox for agreeing to them, with links to read more or ask.
 * It takes no payment and sends nothing: the tick goes into the control passed in, and
 * ProgrammeSteps has such a control that must be accepted before the checkout step is valid. The
 * rest is read once, when the component is created.
 */
import { ChangeDetectionStrategy, Component, input } from '@angular/core';
import type { FormControl } from '@angular/forms';
import { RouterLinkDirective } from '@app/core/links/router-link.directive';
import { SupportUrlConfig } from '@app/core/links/support-url-config';
import { SupportAddRoute } from '@app/features/support/api/ticket-route';
import { LinkDirective } from '@app/ui/buttons/link.directive';
import { SupportSiteUrlDirective } from '@app/ui/display/external-link/support-site-url.directive';
import { PicklineFormsModule } from '@app/ui/forms/pickline-forms.module';
import { CurrencyFormatPipe } from '@app/ui/services/currency/currency-format.pipe';
import { VerificationFaqUrlConfig, VerificationPriceConfig } from '../../api/verification-config';

/** What the programme costs, and on which terms. */
@Component({
  selector: 'provetta-wizard-checkout',
  changeDetection: ChangeDetectionStrategy.OnPush,
  imports: [CurrencyFormatPipe, LinkDirective, PicklineFormsModule, RouterLinkDirective, SupportSiteUrlDirective],
  template: `
    <strong data-test="price">{{ price | currencyFormat: 'USD' }}</strong>
    <p>{{ terms }}</p>
    <control-checkbox data-test="agree" name="agree" validationField [formControl]="agreement()">
      <ng-container i18n>I agree to the background check and to these terms</ng-container>
    </control-checkbox>
    <p>
      <a link i18n [supportSiteUrl]="article">Learn more</a>
      <a link i18n [supportSiteUrl]="termsPath">Terms of use</a>
      <a link i18n [supportSiteUrl]="privacyPath">Privacy policy</a>
    </p>
    <small
      ><ng-container i18n>Questions?</ng-container>&ngsp;<a link i18n target="_blank" [routerLink]="ticketPath">Contact support</a></small
    >
  `,
  styles: `
    :host {
      display: grid;
      gap: var(--space-4);
      justify-items: start;
    }

    strong {
      font-size: var(--text-2xl);
    }

    p {
      display: flex;
      flex-wrap: wrap;
      gap: var(--space-4);
      margin: 0;
    }

    small {
      color: var(--muted);
    }
  `,
})
export class ProvettaCheckoutComponent {
  /**
   * Belongs to the caller, so the tick survives when this component is destroyed. Null is allowed
   * because resetting a control can leave it so.
   */
  readonly agreement = input.required<FormControl<boolean | null>>();

  /**
   * For display only. The template formats it as USD whatever the user's currency, so the amount
   * has to be a dollar one.
   */
  protected readonly price = VerificationPriceConfig.PROVETTA_VERIFICATION_FEE_PRICE;
  protected readonly article = VerificationFaqUrlConfig.VERIFICATION;
  /**
   * A route within the app, unlike the links that go through supportSiteUrl. It opens in a new
   * tab, so the wizard keeps what was entered.
   */
  protected readonly ticketPath = SupportAddRoute.Ticket;
  protected readonly termsPath = SupportUrlConfig.TERMS;
  protected readonly privacyPath = SupportUrlConfig.PRIVACY;
  /**
   * The :brand: part names the placeholder, so a translation refers to it by that name and can
   * move it within the sentence. window.company has to be set before the component is created, or
   * reading its title throws.
   */
  protected readonly terms = $localize`${window.company.title}:brand: orders a report about you from a background check company, and checks your license and insurance where you have some. The fee is paid once, whatever comes of it. A verification holds for one year.`;
}
