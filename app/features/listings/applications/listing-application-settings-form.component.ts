/*
 * Binds the fields for online applications, the fee and the screening report to a form group that
 * the parent owns, so values and validation live outside this component. From the listing's
 * property it derives what the template can offer: the currency, whether that currency can be paid
 * online, and whether a report is possible in that country. An effect keeps the accordion in step
 * with the `screening_required` switch.
 */
import { ChangeDetectionStrategy, Component, computed, effect, inject, input, viewChild } from '@angular/core';
import { RouterLinkDirective } from '@app/core/links/router-link.directive';
import { CountryHelper } from '@app/core/model/country.helper';
import { PaymentGatewayService } from '@app/features/payments/api/payment-gateway.service';
import { SettingsPaymentRoute } from '@app/features/payments/api/settings-payment-route';
import { ScreeningFaqUrlConfig } from '@app/features/screening/api/screening-faq-url-config';
import { ScreeningPackageSelectComponent } from '@app/features/screening/pickers/screening-package-select.component';
import { LinkDirective } from '@app/ui/buttons/link.directive';
import { AccordionIconComponent } from '@app/ui/display/accordion/accordion-icon.component';
import { AccordionStateDirective } from '@app/ui/display/accordion/accordion-state.directive';
import { ExplanationBannerModule } from '@app/ui/display/banners/explanation-banner.module';
import { SupportSiteUrlDirective } from '@app/ui/display/external-link/support-site-url.directive';
import { controlValueSignal } from '@app/ui/forms/model/control-value-signal';
import { PicklineFormsModule } from '@app/ui/forms/pickline-forms.module';
import { PanelMainAccordionComponent, PanelMainBodyDirective } from '@app/ui/panels/panel-main.component';
import { PanelPieceDirective } from '@app/ui/panels/panel-pieces';
import type { Listing } from '../api/listing';
import type { ListingApplicationSettingsFormModel } from './listing-application-settings.form-model';

/** Whether renters apply for a home online, what they pay then, and which report is asked of them. */
@Component({
  selector: 'listing-application-settings-form',
  changeDetection: ChangeDetectionStrategy.OnPush,
  imports: [
    AccordionIconComponent,
    ExplanationBannerModule,
    LinkDirective,
    PanelMainAccordionComponent,
    PanelMainBodyDirective,
    PanelPieceDirective,
    PicklineFormsModule,
    RouterLinkDirective,
    ScreeningPackageSelectComponent,
    SupportSiteUrlDirective,
  ],
  templateUrl: './listing-application-settings-form.component.html',
  styles: `
    .terms,
    .fee {
      display: grid;
      gap: var(--space-4);
    }

    pickline-switch,
    pickline-amount {
      margin: 0;
    }

    pickline-amount {
      max-width: 240px;
    }

    panel-main-accordion {
      padding-top: var(--space-2);
      border-top: 1px solid var(--line);
    }

    p {
      margin-bottom: var(--space-4);
      color: var(--muted);
    }
  `,
})
export class ListingApplicationSettingsFormComponent {
  readonly listing = input.required<Listing>();
  readonly parentFormGroup = input.required<ListingApplicationSettingsFormModel['formGroup']>();

  private readonly paymentGatewayService = inject(PaymentGatewayService);
  private readonly accordion = viewChild(AccordionStateDirective);

  protected readonly howItWorks = ScreeningFaqUrlConfig.HOW_IT_WORKS;
  protected readonly paymentsLink = SettingsPaymentRoute.List;
  /**
   * Passed as a function because a required input can't be read yet while the fields are being
   * initialised; Angular throws if it is.
   */
  protected readonly value = controlValueSignal(() => this.parentFormGroup());
  /**
   * Undefined for a listing without a property, which `isPaidOnline` must then cope with.
   */
  protected readonly currency = computed(() => this.listing().property?.currency);
  /**
   * A missing currency counts as not payable, and the gateway isn't asked about it.
   */
  protected readonly isPaidOnline = computed(() => {
    const currency = this.currency();
    return !!currency && this.paymentGatewayService.isCurrencyAvailable(currency);
  });
  /**
   * The same test on the country decides in the form model whether a package is required and in
   * the dialog whether the bureaus are checked. Change the three together, or the form could
   * demand a field that isn't offered.
   */
  protected readonly canBeScreened = computed(() => CountryHelper.isUSA(this.listing().property?.country));

  constructor() {
    // It has no will of its own: the switch alone opens and closes it.
    effect(() => {
      // The accordion is undefined while it isn't drawn. As `viewChild` is a signal, the effect
      // runs again once it appears.
      const isOpen = this.accordion()?.isOpen;
      // Reading `isOpen()` makes the effect depend on it, so a click on the accordion itself is
      // undone at once. Example: the switch is on and someone closes the panel; `isOpen` is false,
      // differs from true and is set back to true. The next run finds them equal and writes
      // nothing, which ends the cycle.
      if (isOpen && isOpen() !== this.value().screening_required) isOpen.set(this.value().screening_required);
    });
  }
}
