/*
 * Takes the payment for one checkout. The saved cards and banks are loaded once; from them and the
 * fee settings ways works out what can be chosen, and effects in the constructor keep the form's
 * way, source and name in step with it. submit runs pay, which settles an unclear earlier try, or
 * lets a typed coupon count first and then sends the payment or transfer. The result carries fee,
 * total and method along; a failure is thrown on to the caller once the state for the next try is
 * set.
 */
import {
  ChangeDetectionStrategy,
  Component,
  DestroyRef,
  type OnInit,
  computed,
  effect,
  inject,
  input,
  linkedSignal,
  output,
  signal,
  viewChild,
} from '@angular/core';
import { toSignal } from '@angular/core/rxjs-interop';
import { FormControl, FormGroup, Validators } from '@angular/forms';
import { OutsideRefusal, errorBody } from '@app/core/http/error-body';
import { inBackground } from '@app/core/http/request-context';
import { Sending } from '@app/core/http/sending';
import { RouterLinkDirective } from '@app/core/links/router-link.directive';
import { difference, sum } from '@app/core/model/money';
import { UserService } from '@app/core/user/user.service';
import {
  ControlRadioCardDescriptionDirective,
  ControlRadioCardIconDirective,
  ControlRadioCardTitleDirective,
} from '@app/ui/forms/choices/control-radio-card-slots';
import { ControlRadioGroupComponent } from '@app/ui/forms/choices/control-radio-group.component';
import { ControlRadioPointComponent } from '@app/ui/forms/choices/control-radio-point.component';
import { ControlRadioScenarioShortComponent } from '@app/ui/forms/choices/control-radio-scenario-short.component';
import { PicklineFormsModule } from '@app/ui/forms/pickline-forms.module';
import { ModalModule } from '@app/ui/modal/modal.module';
import { ModalRef } from '@app/ui/modal/modal-ref';
import { CurrencyFormatPipe } from '@app/ui/services/currency/currency-format.pipe';
import { splitName } from '../api/credit-card-strategy';
import { CreditCardService } from '../api/credit-card.service';
import { type Checkout, CheckoutCode, type CheckoutPayment } from '../api/checkout';
import type { PayWith } from '../api/checkout.api';
import { type CustomerSource, isSourceCard } from '../api/customer-source';
import { StripeConnectCustomerSourceApi } from '../api/customer-source.api';
import { feeOf, isDebitCard } from '../api/payment-fee';
import { PaymentGateway } from '../api/payment-gateway';
import { PaymentProduct, type ProductReference, paymentProductI18n } from '../api/payment-product';
import { PaymentFeeService } from '../api/payment-fee.service';
import { PaymentSourceType } from '../api/payment-source-type';
import type { StripeCardElement } from '../api/stripe-client';
import { UserPaymentsService } from '../api/user-payments.service';
import { StripeApi } from '../api/stripe.api';
import { StripeConnectAccountRoute } from '../api/stripe-connect-account-route';
import { StripeConnectSourceService } from '../api/stripe-connect-source.service';
import { StripeCardComponent } from '../cards/stripe-card.component';
import { CheckoutInfoComponent } from './checkout-info.component';
import { CheckoutPaymentService, UnknownOutcome } from './checkout-payment.service';
import { CheckoutStripeProductCouponComponent } from './checkout-stripe-product-coupon.component';
import { PayWay, totalOf, waysFor } from './checkout-steps';

/** What the payer has paid in the end, and with what. */
export interface PaidCheckout extends CheckoutPayment {
  fee: number;
  total: number;
  method: string;
}

type InfoType = 'saved' | 'enter';

/**
 * Three ways share the card as their source and differ in funding, which enters the fee and goes
 * along with the payment. Undefined means that the way doesn't tell debit from credit.
 */
const WAYS = {
  [PayWay.DebitCard]: { title: $localize`Debit card`, icon: 'ri-bank-card-fill', source: PaymentSourceType.Card, funding: 'debit' },
  [PayWay.CreditCard]: { title: $localize`Credit card`, icon: 'ri-bank-card-line', source: PaymentSourceType.Card, funding: 'credit' },
  [PayWay.Card]: { title: $localize`Card`, icon: 'ri-bank-card-line', source: PaymentSourceType.Card, funding: undefined },
  [PayWay.BankAccount]: { title: $localize`Bank account`, icon: 'ri-bank-line', source: PaymentSourceType.BankAccount, funding: undefined },
} as const;

/** How the payer pays, what that adds, and the payment itself. */
@Component({
  selector: 'checkout-pay',
  changeDetection: ChangeDetectionStrategy.OnPush,
  imports: [
    CheckoutInfoComponent,
    CheckoutStripeProductCouponComponent,
    ControlRadioCardDescriptionDirective,
    ControlRadioCardIconDirective,
    ControlRadioCardTitleDirective,
    ControlRadioGroupComponent,
    ControlRadioPointComponent,
    ControlRadioScenarioShortComponent,
    CurrencyFormatPipe,
    ModalModule,
    PicklineFormsModule,
    RouterLinkDirective,
    StripeCardComponent,
  ],
  templateUrl: './checkout-pay.component.html',
  styleUrl: './checkout-pay.component.css',
})
export class CheckoutPayComponent implements OnInit {
  readonly checkout = input.required<Checkout>();
  readonly product = input<ProductReference>();
  readonly hasBack = input(false);
  readonly back = output();
  readonly paid = output<PaidCheckout>();

  private readonly checkoutPaymentService = inject(CheckoutPaymentService);
  private readonly creditCardService = inject(CreditCardService);
  private readonly paymentFeeService = inject(PaymentFeeService);
  private readonly sourceApi = inject(StripeConnectCustomerSourceApi);
  private readonly stripeApi = inject(StripeApi);

  /** Those of the account are closed to its team. */
  private readonly isMember = inject(UserService).isLandlordAdmin();
  /** Whoever is paid by a merchant account of their own, as outside the USA, has no banks here. */
  private readonly mayHaveBanks = inject(UserPaymentsService).isPaymentsAllowed(PaymentGateway.StripeConnect);
  /** Some tenants may pay by card alone. */
  private readonly mayUseBank = !inject(UserService).isTenant() || this.mayHaveBanks;
  /** What is saved belongs to the service's own account at the provider. */
  protected readonly maySave = computed(() => !this.isMember && this.checkout().gateway !== PaymentGateway.Stripe);
  protected readonly card = signal<StripeCardElement | undefined>(undefined);
  /** Nobody knows what has become of the last try. */
  protected readonly isUnknown = signal(false);
  protected readonly isPaying = signal(false);
  /** Of the last try. */
  private method = '';
  /**
   * Undefined while they are being loaded, empty when there are none or they can't be had. The
   * effect that chooses a way waits for a value.
   */
  private readonly sources = signal<readonly CustomerSource[] | undefined>(undefined);
  private readonly hasFailed = signal(false);

  protected readonly form = new FormGroup({
    way: new FormControl<PayWay | null>(null),
    info: new FormControl<InfoType>('saved', { nonNullable: true }),
    source: new FormControl<number | null>(null),
    /** Of a transfer. */
    destination: new FormControl<number | null>(null),
    name: new FormControl('', { nonNullable: true, validators: [Validators.required, Validators.maxLength(200)] }),
    save: new FormControl(false, { nonNullable: true }),
  });
  /**
   * Turns the form into a signal, so the computed values follow it. Disabled controls are missing
   * from this value; what needs every control reads getRawValue.
   */
  private readonly entered = toSignal(this.form.valueChanges, { initialValue: this.form.value });

  /**
   * One entry for each way the checkout allows, with its fee, texts and saved sources. It doesn't
   * read what the payer has chosen, so a choice doesn't build the list anew.
   */
  protected readonly ways = computed(() => {
    const checkout = this.checkout();
    const { gateway } = checkout;
    const settings = checkout.meta.fee_settings[gateway]!;
    // A tenant for whom mayHaveBanks is false doesn't see the bank at all, while a bank way that
    // is seen but can't pay gets a refusal.
    const open = waysFor(checkout).filter((key) => key !== PayWay.BankAccount || this.mayUseBank);
    return open.map((key) => {
      const { source, funding, ...shown } = WAYS[key];
      const fee = feeOf(checkout.meta.calculated_fee[gateway]!, source, funding);
      const isBank = source === PaymentSourceType.BankAccount;
      const info = isBank
        ? this.paymentFeeService.getBankInfo(settings, checkout.currency)
        : this.paymentFeeService.getCardInfo(settings, checkout.currency, funding);
      const options = this.optionsFor(key);
      // The refusal is held back until the sources are loaded, or banks would seem to be missing
      // at first.
      return {
        ...shown,
        key,
        fee,
        feeText: fee > 0 ? $localize`Including ${info}:fee: fee` : $localize`Including no fee`,
        arrival: isBank ? this.tellArrival() : '',
        options,
        refusal: isBank && this.sources() ? this.refuseBanks(options.length) : null,
      };
    });
  });
  /** Banks are taken, and there is none that can pay. */
  protected readonly isBankMissing = computed(
    () => this.mayHaveBanks && !this.isMember && !this.hasFailed() && this.ways().some(({ refusal }) => refusal),
  );
  protected readonly banksLink = StripeConnectAccountRoute.Bank;
  protected readonly way = computed(() => this.ways().find(({ key }) => key === this.entered().way));
  protected readonly texts = { from: $localize`From`, to: $localize`To` };
  protected readonly destinations = computed(() => this.way()?.options.filter(({ key }) => key !== this.entered().source) ?? []);
  protected readonly isBank = computed(() => this.way()?.key === PayWay.BankAccount);
  /**
   * A card is typed by choice, or because the way has no saved one. A bank is never typed.
   */
  protected readonly isTyped = computed(() => !this.isBank() && (this.entered().info === 'enter' || !this.way()?.options.length));
  /** A coupon makes another one of it. */
  protected readonly invoice = linkedSignal(() => this.checkout().invoice);
  /**
   * An invoice's amount stands as it is, without the fee of the way: 80 stays 80. With no such
   * amount, 100 to pay and a fee of 3 give 103.
   */
  protected readonly total = computed(() => this.invoice()?.amount ?? sum([totalOf(this.checkout()), this.way()?.fee]));
  protected readonly net = computed(() => difference(this.total(), this.invoice()?.tax_fee));
  protected readonly productName = computed(() => paymentProductI18n[this.product()?.key ?? PaymentProduct.ApplicationFee]);
  private readonly coupon = viewChild(CheckoutStripeProductCouponComponent);

  constructor() {
    const modal = inject(ModalRef);
    // Whatever is pressed, the dialog stays until it can say what has become of the money.
    modal.isHeld = this.isPaying;
    // The dialog outlives this step, so it must not go on asking a component that is gone.
    inject(DestroyRef).onDestroy(() => (modal.isHeld = () => false));
    effect(() => {
      const { way } = this.form.controls;
      const open = this.ways().filter(({ refusal }) => !refusal);
      // Nothing is chosen before the sources are there, and a way that is still open is left
      // alone, so the payer's own choice holds.
      if (!this.sources() || open.some(({ key }) => key === way.value)) return;
      // That of the primary card, which stands first.
      const primary = this.sources()!.find((source) => isSourceCard(source) && source.is_default)?.id;
      // The way that offers the primary card wins, else the first open one, else none. With a
      // primary credit card that can be CreditCard even if DebitCard stands first.
      way.setValue((open.find(({ options }) => options.some(({ key }) => key === primary)) ?? open[0])?.key ?? null);
    });
    // Keeps the source among those of the chosen way. When it isn't one of them, the first option
    // is taken, or null if the way has none.
    effect(() => {
      const options = this.way()?.options ?? [];
      const { source } = this.form.controls;
      if (!options.some(({ key }) => key === source.value)) source.setValue(options[0]?.key ?? null);
    });
    effect(() => {
      const { name } = this.form.controls;
      // Nobody has to fill in what is not shown.
      if (this.isTyped()) name.enable();
      else name.disable();
    });
  }

  /**
   * The checkout input has its value only from here on, and load reads it too, through maySave; in
   * the constructor that would throw.
   */
  ngOnInit(): void {
    if (this.checkout().is_transfer) this.form.controls.destination.addValidators(Validators.required);
    void this.load();
  }

  private tellArrival(): string {
    const isFaster = this.checkout().meta.ndp_settings?.receiver.is_enabled;
    return isFaster ? $localize`, arrives on the next business day` : $localize`, arrives in 4 business days`;
  }

  /**
   * Turns one try into either a PaidCheckout or a thrown error. The dialog is held from the first
   * line on and released in both cases.
   */
  protected readonly submit = async (): Promise<PaidCheckout> => {
    this.isPaying.set(true);
    try {
      // A try of its own: what was answered to the last one holds no longer.
      const payment = await new Sending().run(() => this.pay());
      return { ...payment, fee: this.way()?.fee ?? 0, total: this.total(), method: this.method };
    } catch (error) {
      // Set anew after each failure: only an UnknownOutcome makes the next submit ask what became
      // of this try before anything is paid.
      this.isUnknown.set(error instanceof UnknownOutcome);
      // The form is turned to the other kind of card for the next try, while the error still goes
      // on to the caller.
      if (errorBody(error).code === CheckoutCode.Funding) this.changeFunding();
      throw error;
    } finally {
      this.isPaying.set(false);
    }
  };

  private async pay(): Promise<CheckoutPayment> {
    if (this.isUnknown()) {
      // Paying again could take the money twice, so the earlier try is looked up first. If no
      // payment is found, the refusal thrown here lets submit clear isUnknown, and the next submit
      // pays. payWith isn't run on this path, so the method reported is still that of the earlier
      // try.
      const payment = await this.checkoutPaymentService.settle(this.checkout());
      if (!payment) throw new OutsideRefusal($localize`This was not paid, and no money was taken. You can pay it now.`);
      return payment;
    }
    // Nobody pays the full price who has typed a coupon.
    if (await this.coupon()?.use()) throw new OutsideRefusal($localize`Your coupon counts now. Please look at the new total.`);
    const { source, destination } = this.form.getRawValue();
    // For a transfer only the side effect counts: it sets method, the name reported afterwards.
    const payWith = await this.payWith();
    return this.checkout().is_transfer
      ? this.checkoutPaymentService.transfer(this.checkout(), { source_id: source!, destination_id: destination! })
      : this.checkoutPaymentService.pay(this.checkout(), payWith);
  }

  /**
   * Gives the id of a saved source, or first makes a payment method out of the typed card, so that
   * the payment is sent with an id and not with the card.
   */
  private async payWith(): Promise<PayWith> {
    const { source, name, save } = this.form.getRawValue();
    const way = this.way()!;
    const { funding } = WAYS[way.key];
    if (!this.isTyped()) {
      this.method = way.options.find(({ key }) => key === source)!.name;
      return { source_id: source!, funding };
    }
    const card = this.card();
    if (!card) throw new OutsideRefusal($localize`The card can be typed in a moment.`);
    const { id, card: made } = await this.stripeApi.createPaymentMethod(this.checkout().meta.key, card, name);
    this.method = this.nameOf(made);
    return { payment_method: id, funding, ...(save && { save: splitName(name) }) };
  }

  /**
   * count is the number of verified banks, and null means the bank can be used. The order matters:
   * after a failed load or for a member the list is empty as well, and the last text would wrongly
   * say that there is no bank. A transfer needs two, so one is refused there, while an ordinary
   * payment is fine with one.
   */
  private refuseBanks(count: number): string | null {
    if (this.hasFailed()) return $localize`Your bank accounts could not be loaded.`;
    if (this.isMember) return $localize`The bank accounts of the account are open to its owner alone.`;
    if (this.checkout().is_transfer && count === 1) return $localize`You have no second verified bank account.`;
    return count ? null : $localize`You have no verified bank account.`;
  }

  private changeFunding(): void {
    const { way } = this.form.controls;
    way.setValue(way.value === PayWay.DebitCard ? PayWay.CreditCard : PayWay.DebitCard);
    // The card that was typed shall pay, and no saved one of that kind.
    this.form.controls.info.setValue('enter');
  }

  private async load(): Promise<void> {
    // An empty list and not undefined, as no request follows and the choice of a way waits for a
    // value.
    if (!this.maySave()) return this.sources.set([]);
    try {
      const { list } = await this.sourceApi.getSources({}, inBackground());
      // The primary one moves to the front and the rest keep their order, since the sort is
      // stable. optionsFor keeps that order, so a primary source is the first option of its way
      // and gets chosen by default.
      this.sources.set([...list].sort((one, other) => Number(other.is_default) - Number(one.is_default)));
    } catch {
      // A card can be typed all the same.
      this.hasFailed.set(true);
      this.sources.set([]);
    }
  }

  private nameOf({ brand, last4 }: { brand: string; last4: string }): string {
    return `${this.creditCardService.getCardBrandName(brand)} •••• ${last4}`;
  }

  /** `name` is what it is called once it has paid. */
  private optionsFor(way: PayWay): { key: number; value: string; note?: string; name: string }[] {
    // An empty array drops a source from the options, and sources still loading give no options at
    // all.
    return (this.sources() ?? []).flatMap((source) => {
      if (!isSourceCard(source)) {
        const isOffered = way === PayWay.BankAccount && StripeConnectSourceService.isBankVerified(source);
        const name = `${source.details.bank_name} •••• ${source.last4}`;
        return isOffered ? { key: source.id, value: name, note: source.details.account_name, name } : [];
      }
      const isDebit = isDebitCard(source.details.funding);
      // Card takes every card. Where the ways are split by funding, a card that isn't debit by
      // isDebitCard counts as credit; BankAccount matches neither, so no card is offered there.
      const isOffered = way === PayWay.Card || way === (isDebit ? PayWay.DebitCard : PayWay.CreditCard);
      const name = this.nameOf({ brand: source.details.card_brand, last4: source.last4 });
      return isOffered ? { key: source.id, value: `${name}, ${this.creditCardService.getExpiration(source.details)}`, name } : [];
    });
  }
}
