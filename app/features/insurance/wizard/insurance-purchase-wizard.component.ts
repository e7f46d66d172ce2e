/*
 * Runs the purchase for one rental, from loading it to showing the policy that was bought. Once
 * the rental is there, the form is built first and the wizard's steps around it; the last question
 * fetches a price into a signal, and the amount and the purchase are read from that price and the
 * form together. At the end the payment component supplies the card, and the policy that comes
 * back is kept in a signal of its own.
 */
import { ChangeDetectionStrategy, Component, inject, signal, viewChild } from '@angular/core';
import { UserService } from '@app/core/user/user.service';
import { PropertyNamePipe } from '@app/features/properties/pickers/property-name.pipe';
import { RentalRoute } from '@app/features/rentals/api/rental-route';
import { ControlRadioCardDescriptionDirective, ControlRadioCardTitleDirective } from '@app/ui/forms/choices/control-radio-card-slots';
import { ControlRadioCardComponent } from '@app/ui/forms/choices/control-radio-card.component';
import { PicklineFormsModule } from '@app/ui/forms/pickline-forms.module';
import { routeParamSignal } from '@app/ui/forms/model/route-param-signal';
import { KsWizardStepDirective, WizardLayoutComponent } from '@app/ui/patterns/wizard/wizard-layout.component';
import { WizardPage } from '@app/ui/patterns/wizard/wizard-page';
import { toDateTime } from '@app/ui/services/dates/date-time';
import { transMapper } from '@app/ui/services/text/trans-mapper';
import { Wizard } from '@app/ui/wizard/wizard';
import { lossesNumberI18n } from '../api/insurance-labels';
import type { InsuranceQuote } from '../api/insurance-quote';
import type { DwellingType } from '../api/insurance-terms';
import type { RentalInsurance } from '../api/rental-insurance';
import { RentalInsuranceApi } from '../api/rental-insurance.api';
import type { RentalWizardFlow } from '../api/rental-wizard';
import { InsuranceAddressFieldsComponent } from './insurance-address-fields.component';
import { InsuranceAssurantPolicyWizardComponent } from './insurance-assurant-policy-wizard.component';
import { InsuranceConsentComponent } from './insurance-consent.component';
import { InsuranceDateFieldsComponent } from './insurance-date-fields.component';
import { InsuranceHolderComponent } from './insurance-holder.component';
import { InsurancePaymentComponent } from './insurance-payment.component';
import { InsurancePlanChoiceComponent } from './insurance-plan-choice.component';
import { InsurancePurchaseForm } from './insurance-purchase.form';
import { purchaseCategories, purchaseSteps, quoteSteps } from './insurance-purchase-steps';
import { type InsuredRental, InsuredRentalService } from './insured-rental';

/** A tenant answers the insurer's questions, and buys a policy at the price that they make. */
@Component({
  selector: 'insurance-purchase-wizard',
  changeDetection: ChangeDetectionStrategy.OnPush,
  imports: [
    ControlRadioCardComponent,
    ControlRadioCardDescriptionDirective,
    ControlRadioCardTitleDirective,
    InsuranceAddressFieldsComponent,
    InsuranceAssurantPolicyWizardComponent,
    InsuranceConsentComponent,
    InsuranceDateFieldsComponent,
    InsuranceHolderComponent,
    InsurancePaymentComponent,
    InsurancePlanChoiceComponent,
    KsWizardStepDirective,
    PicklineFormsModule,
    PropertyNamePipe,
    WizardLayoutComponent,
  ],
  templateUrl: './insurance-purchase-wizard.component.html',
})
export class InsurancePurchaseWizardComponent {
  private readonly insuredRentalService = inject(InsuredRentalService);
  private readonly rentalInsuranceApi = inject(RentalInsuranceApi);
  private readonly userService = inject(UserService);

  private readonly flow = routeParamSignal<RentalWizardFlow | undefined>('flow');
  /**
   * Start and dwelling come from the address and are read once, when the wizard begins. They count
   * as proposals: the form decides whether to take them.
   */
  private readonly start = routeParamSignal('start');
  private readonly dwelling = routeParamSignal<DwellingType | undefined>('dwelling');

  protected readonly lossNumbers = transMapper(lossesNumberI18n);
  protected readonly yesterday = toDateTime().addDays(-1);
  /**
   * Set in begin, not in the constructor, since it needs the loaded rental. Nothing may read it
   * before that.
   */
  protected form!: InsurancePurchaseForm;
  /**
   * Empty until the last question is saved. A later price replaces it.
   */
  protected readonly quote = signal<InsuranceQuote | undefined>(undefined);
  protected readonly bought = signal<RentalInsurance | undefined>(undefined);
  /**
   * Undefined while the payment step isn't rendered.
   */
  private readonly payment = viewChild(InsurancePaymentComponent);

  protected readonly RentalRoute = RentalRoute;
  protected readonly page = new WizardPage<InsuredRental, RentalInsurance>({
    load: (id) => this.insuredRentalService.load(id, true),
    begin: (rental) => this.begin(rental),
  });

  /**
   * The sum due now under the chosen plan, not the price of the whole year. It is undefined
   * without a quote; with one, a plan must have been chosen, as readPurchase looks up its
   * schedule.
   */
  protected get amount(): string | undefined {
    return this.quote() && this.form.readPurchase(this.package).amount;
  }

  /**
   * The first package of the quote is the one on sale. Callers must make sure that there is a
   * quote.
   */
  private get package() {
    return this.quote()!.quotedetails.packages[0]!;
  }

  private begin(rental: InsuredRental): Wizard<RentalInsurance> {
    // The form must exist before the steps are built, as they take its controls and its state.
    this.form = new InsurancePurchaseForm(rental, this.insuredRentalService.isRequired(rental, this.flow()), this.userService.user());
    // This changes the form as well as answering: an accepted day is written into the date
    // control, and the flag then marks the date step as completed.
    const isDateKnown = this.form.takeOffered(this.start(), this.dwelling());
    return new Wizard<RentalInsurance>({
      categories: purchaseCategories,
      steps: [
        ...quoteSteps(this.form, { isDateKnown, quote: () => this.askForPrice(), leave: () => this.leave() }),
        ...purchaseSteps(this.form),
      ],
      finishText: $localize`Purchase insurance`,
      send: () => this.purchase(),
      sent: (policy) => this.bought.set(policy),
    });
  }

  /**
   * The signal is set after the answer has arrived, so a failed request leaves the former price,
   * if any, in place and the error goes on to the caller.
   */
  private async askForPrice(): Promise<void> {
    this.quote.set(await this.rentalInsuranceApi.validateQuote(this.page.id()!, this.form.readQuote()));
  }

  /**
   * The answers are read before the card is asked for, and are joined with it only in the
   * callback. Another try reads them again, so an unchanged form gives the same answers.
   */
  private purchase(): Promise<RentalInsurance> {
    const answers = this.form.readPurchase(this.package);
    return this.payment()!
      .card()
      .payBy((credit_card) => this.rentalInsuranceApi.purchase(this.page.id()!, { ...answers, credit_card }));
  }

  /**
   * Marks the wizard as completed though nothing was bought, then moves to the rental. The signal
   * for the bought policy stays empty.
   */
  private leave(): void {
    this.page.wizard()!.isCompleted.set(true);
    this.insuredRentalService.showRental(this.page.id()!);
  }
}
