import { ChangeDetectionStrategy, Component, computed, effect, inject, untracked } from '@angular/core';
import { Validators } from '@angular/forms';
import { RouterLinkDirective } from '@app/core/links/router-link.directive';
import { UrlService } from '@app/core/router/url.service';
import { UserService } from '@app/core/user/user.service';
import { addDays } from '@app/features/accounting/recurring/api/recurrence-dates';
import { TenantRecurringApi } from '@app/features/accounting/recurring/api/recurring.api';
import { LeaseInvoicingType } from '@app/features/leases/api/lease';
import { BlockedPaymentMethodHelper } from '@app/features/payments/api/blocked-payment-method.helper';
import { CreditCardService } from '@app/features/payments/api/credit-card.service';
import type { CustomerSource } from '@app/features/payments/api/customer-source';
import { StripeConnectCustomerSourceApi } from '@app/features/payments/api/customer-source.api';
import { feeOf, calculateFee } from '@app/features/payments/api/payment-fee';
import { PaymentGateway } from '@app/features/payments/api/payment-gateway';
import { PaymentGatewayHelper } from '@app/features/payments/api/payment-gateway.helper';
import { PaymentSourceType } from '@app/features/payments/api/payment-source-type';
import { StripeConnectAccountRoute } from '@app/features/payments/api/stripe-connect-account-route';
import { StripeConnectSourceService } from '@app/features/payments/api/stripe-connect-source.service';
import { BtnDefaultDirective } from '@app/ui/buttons/btn-default.directive';
import { ExplanationBannerModule } from '@app/ui/display/banners/explanation-banner.module';
import { controlValueSignal } from '@app/ui/forms/model/control-value-signal';
import { FormPage } from '@app/ui/patterns/form/form-page';
import { FormPageModule } from '@app/ui/patterns/form/form-page.module';
import { type Fact, FactsComponent } from '@app/ui/patterns/view/facts.component';
import { CurrencyService } from '@app/ui/services/currency/currency.service';
import { DateFormatService } from '@app/ui/services/dates/date-format.service';
import { DateTime } from '@app/ui/services/dates/date-time';
import { recurrenceFrequencyLabels } from '@app/ui/services/dates/recurrence-frequency.options';
import { firstValueFrom } from 'rxjs';
import { AutopayDueDayOption, type AutopayTerms, type TenantRecurring, getAllowedDates } from '../api/autopay';
import { RentalRoute, RentalViewTab } from '../api/rental-route';
import { RentalAutopayActionService } from './rental-autopay-action.service';
import { RentalAutopayForm, getAutopayData, getAutopayOptions } from './rental-autopay.form';

const dueDayI18n: Record<AutopayDueDayOption, string> = {
  [AutopayDueDayOption.AutopayOnDueDay]: $localize`On the due day`,
  [AutopayDueDayOption.Autopay3DaysBeforeDueDay]: $localize`3 days before the due day`,
  [AutopayDueDayOption.Autopay5DaysBeforeDueDay]: $localize`5 days before the due day`,
};

interface Loaded {
  recurring: TenantRecurring;
  sources: readonly CustomerSource[];
}

const dayOf = (date: Date | string | null): string => (date ? DateTime.from(date).format('yyyy-MM-dd') : '');

/** A tenant has the rent pay itself. */
@Component({
  selector: 'rental-autopay',
  changeDetection: ChangeDetectionStrategy.OnPush,
  imports: [BtnDefaultDirective, ExplanationBannerModule, FactsComponent, FormPageModule, RouterLinkDirective],
  templateUrl: './rental-autopay.component.html',
  styles: `
    explanation-banner {
      margin: var(--space-4) 0;
    }

    .ways {
      display: flex;
      flex-wrap: wrap;
      gap: var(--space-2);
    }

    form p {
      margin-bottom: var(--space-2);
    }

    form button {
      display: block;
      margin-top: var(--space-4);
    }
  `,
})
export class RentalAutopayComponent {
  private readonly actionService = inject(RentalAutopayActionService);
  private readonly creditCardService = inject(CreditCardService);
  private readonly currencyService = inject(CurrencyService);
  private readonly dateFormatService = inject(DateFormatService);
  private readonly recurringApi = inject(TenantRecurringApi);
  private readonly sourceApi = inject(StripeConnectCustomerSourceApi);
  private readonly urlService = inject(UrlService);
  private readonly userService = inject(UserService);

  protected readonly banksLink = StripeConnectAccountRoute.Bank;
  protected readonly form = new RentalAutopayForm().formGroup;
  protected readonly page: FormPage<Loaded> = new FormPage<Loaded>({
    load: async (id) => {
      const [recurring, { list }] = await Promise.all([firstValueFrom(this.recurringApi.getItem(id)), this.sourceApi.getSources()]);
      return { recurring, sources: list };
    },
    list: (loaded) => ({ name: loaded?.recurring.property.name ?? $localize`Rentals`, link: this.getBackLink(loaded) }),
    link: (): string => this.getBackLink(this.page.record()),
    name: () => null,
    edit: {
      heading: $localize`Auto pay`,
      hint: $localize`Your rent is paid on time, and you can stop it whenever you like.`,
      save: $localize`Confirm auto pay`,
    },
    read: ({ recurring }) => getAutopayData(recurring),
  });

  private readonly recurring = computed(() => this.page.record()?.recurring);
  protected readonly autopay = computed(() => (this.recurring()?.autopay?.is_enabled ? this.recurring()!.autopay : undefined));
  private readonly receiver = computed(() =>
    this.userService.meta()?.contacts?.find(({ user_id }) => user_id === Number(this.recurring()?.user_id)),
  );
  /** Those that the landlord takes from this tenant. */
  private readonly sources = computed(() =>
    (this.page.record()?.sources ?? []).filter(
      ({ type }) => !BlockedPaymentMethodHelper.isBlockedStripeConnectPaymentOption(this.receiver()?.blocked_payments, type),
    ),
  );
  protected readonly state = computed(() => {
    const receiver = this.receiver();
    const isTaken = PaymentGatewayHelper.isGatewayActive(receiver?.payments, PaymentGateway.StripeConnect);
    if (!isTaken || !this.recurring()?.meta.fee_settings) return 'stub';
    if (BlockedPaymentMethodHelper.isBlocked(receiver?.blocked_payments, PaymentGateway.StripeConnect)) return 'blocked';
    if (!this.recurring()?.meta.autopay.canSetupAutopay) return 'ended';
    return this.sources().length ? 'form' : 'no-sources';
  });
  protected readonly landlord = computed(() => this.receiver()?.user.name ?? $localize`Your landlord`);
  protected readonly currency = computed(() => this.recurring()?.property.currency ?? '');
  /** Whoever pays individually pays their own share, and nothing else. */
  protected readonly isShare = computed(
    () => this.recurring()?.recurringable.roommate_invoicing_type === LeaseInvoicingType.Separated && !!this.recurring()?.split.length,
  );

  private readonly days = controlValueSignal(this.form.controls.days_before_due);
  private readonly sourceId = controlValueSignal(this.form.controls.source_id);
  private readonly amount = controlValueSignal(this.form.controls.amount);
  protected readonly options = computed(() => getAutopayOptions(this.recurring()!).map((key) => ({ key, value: dueDayI18n[key] })));
  private readonly starts = computed(() => this.recurring()?.meta.autopay.dates.nextInitiationDates ?? {});
  protected readonly start = computed(() => this.starts()[this.days() ?? 0] ?? '');
  /** Of the rent that is paid first. */
  private readonly due = computed(() => this.start() && addDays(this.start(), this.days() ?? 0));
  /** It is due too soon for this choice. */
  protected readonly leftOut = computed(() => {
    const next = this.starts()[AutopayDueDayOption.AutopayOnDueDay];
    return next && next < this.due() ? this.dateFormatService.format(next, 'date') : undefined;
  });
  private readonly ends = computed(() => {
    const recurring = this.recurring();
    return recurring ? getAllowedDates(recurring, recurring.meta.autopay.dates.maxEndDate).filter((date) => date >= this.due()) : [];
  });
  protected readonly endOptions = computed(() =>
    this.ends().map((key) => ({ key, value: this.dateFormatService.format(key, 'date') ?? key })),
  );
  protected readonly sourceOptions = computed(() =>
    this.sources().map((source) => ({
      key: source.id,
      value:
        source.type === PaymentSourceType.Card
          ? `${this.creditCardService.getCardBrandName(source.details.card_brand)} •••• ${source.last4}`
          : `${source.details.bank_name} •••• ${source.last4}`,
    })),
  );
  private readonly source = computed(() => this.sources().find(({ id }) => id === Number(this.sourceId())));
  protected readonly isUnverified = computed(() => {
    const source = this.source();
    return source?.type === PaymentSourceType.BankAccount && !StripeConnectSourceService.isBankVerified(source);
  });
  protected readonly facts = computed((): Fact[] => {
    const { account, period, property } = this.recurring()!;
    const day = (date: string | undefined) => date && this.dateFormatService.format(date, 'date');
    return [
      { label: $localize`Transaction`, value: account.name, test: 'category' },
      { label: $localize`Property`, value: property.name },
      { label: $localize`Schedule`, value: recurrenceFrequencyLabels[period], test: 'schedule' },
      { label: $localize`Due date`, value: day(this.due()) },
      { label: this.autopay() ? $localize`Next payment` : $localize`First payment`, value: day(this.start()), test: 'start_date' },
    ];
  });
  /** Above the box that has to be ticked: all that will happen. */
  protected readonly summary = computed(() => {
    const [recurring, source, start] = [this.recurring(), this.source(), this.start()];
    const settings = recurring?.meta.fee_settings;
    if (!recurring || !source || !start || !this.amount()) return undefined;
    const show = (amount: number) => this.currencyService.getAmount(amount, this.currency());
    const funding = source.type === PaymentSourceType.Card ? source.details.funding : undefined;
    const fee = settings ? feeOf(calculateFee(this.amount()!, settings), source.type, funding) : 0;
    const name = this.sourceOptions().find(({ key }) => key === source.id)!.value;
    const day = this.dateFormatService.format(start, 'date');
    return fee
      ? $localize`${show(this.amount()!)}:amount: and a fee of ${show(fee)}:fee: are taken from ${name}:source: for each rent, from ${day}:day: on.`
      : $localize`${show(this.amount()!)}:amount: are taken from ${name}:source: for each rent, from ${day}:day: on, without a fee.`;
  });

  constructor() {
    const { amount, end_date } = this.form.controls;
    // Each choice has its own first rent. Whoever pays all of it does so with every one.
    let before: number | undefined;
    effect(() => {
      const whole = this.recurring()?.meta.autopay.nextAmounts[this.days() ?? 0];
      if (!whole) return;
      amount.setValidators([Validators.required, Validators.min(0.01), Validators.max(whole)]);
      untracked(() => {
        amount.setValue(this.isShare() || amount.value === before ? whole : amount.value);
        if (this.isShare()) amount.disable();
      });
      before = whole;
    });
    // Another day may lie behind the chosen end: then it has to be chosen anew.
    effect(() => {
      const ends = this.ends();
      untracked(() => {
        if (end_date.value && ends.length && !ends.includes(dayOf(end_date.value))) end_date.setValue(null);
      });
    });
  }

  protected readonly backLink = computed(() => this.getBackLink(this.page.record()));

  protected readonly save = async (): Promise<unknown> => {
    const { confirmed: _confirmed, ...terms } = this.form.getRawValue();
    const chosen = { ...terms, end_date: dayOf(terms.end_date) } as AutopayTerms;
    const { id, autopay } = this.recurring()!;
    return autopay
      ? this.actionService.update({ ...chosen, id: autopay.id, is_enabled: autopay.is_enabled })
      : this.actionService.enable({ ...chosen, recurring_id: id });
  };

  protected async disable(): Promise<void> {
    if (await this.actionService.disable(this.autopay()!)) this.urlService.url(this.getBackLink(this.page.record()));
  }

  private getBackLink(loaded: Loaded | undefined): string {
    return loaded ? `${RentalRoute.View(loaded.recurring.item_id)}?tab=${RentalViewTab.Transaction}` : '/?tab=rentals';
  }
}
