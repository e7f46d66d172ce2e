/*
 * Leads a tenant from the personal details to the payment, and ends with a subscription, a
 * one-time purchase of past months, or both. The lease comes from the id in the address or is
 * picked in the first step; either way choose() fills the lease, subscription and periods signals.
 * Those signals, with the answer in purchaseBackRent, decide which steps are shown, what state
 * says and which endpoint send() calls. They must be filled before the steps that depend on them,
 * and they stay as they were before the payment until leave() has read them.
 */
import { ChangeDetectionStrategy, Component, computed, inject, signal, viewChild } from '@angular/core';
import { FormControl, FormGroup, Validators } from '@angular/forms';
import { HomeRoute } from '@app/core/links/home-route';
import { RouterLinkDirective } from '@app/core/links/router-link.directive';
import { UserService } from '@app/core/user/user.service';
import type { Lease } from '@app/features/leases/api/lease';
import { LeaseApi } from '@app/features/leases/api/lease.api';
import { RentalRoute } from '@app/features/rentals/api/rental-route';
import { BtnDefaultDirective } from '@app/ui/buttons/btn-default.directive';
import { LinkTextDirective } from '@app/ui/buttons/link-text.directive';
import { SupportSiteUrlDirective } from '@app/ui/display/external-link/support-site-url.directive';
import { PlaceholderActionsDirective, PlaceholderTitleDirective } from '@app/ui/display/placeholders/placeholder-slots';
import { PlaceholderComponent } from '@app/ui/display/placeholders/placeholder.component';
import {
  ControlRadioCardDescriptionDirective,
  ControlRadioCardIconDirective,
  ControlRadioCardTitleDirective,
} from '@app/ui/forms/choices/control-radio-card-slots';
import { ControlRadioCardComponent } from '@app/ui/forms/choices/control-radio-card.component';
import { PicklineFormsModule } from '@app/ui/forms/pickline-forms.module';
import { WellDoneService } from '@app/ui/modal/well-done/well-done.service';
import { KsWizardStepDirective, WizardLayoutComponent } from '@app/ui/patterns/wizard/wizard-layout.component';
import { WizardPage } from '@app/ui/patterns/wizard/wizard-page';
import { toDateTime } from '@app/ui/services/dates/date-time';
import { Wizard } from '@app/ui/wizard/wizard';
import { UIRouter } from '@uirouter/core';
import { firstValueFrom } from 'rxjs';
import { type BackRentPeriods, type CreditBureau, CreditBureauWizardState, type ProductCoupon } from '../api/credit-bureau';
import { CreditBureauFaqUrlConfig } from '../api/credit-bureau-links';
import { CreditBureauRentalQuery } from '../api/credit-bureau-rental-query';
import { getBackRentPeriods, hasBackRent } from '../api/credit-bureau-rules';
import { CreditBureauApi, CreditBureauBackRentApi } from '../api/credit-bureau.api';
import { CreditBureauEventService, CreditBureauService } from '../api/credit-bureau.service';
import { RentHistoryComponent } from '../shared/rent-history.component';
import { creditBureauUserForm } from './credit-bureau-user.form';
import { CreditBureauWizardPaymentComponent } from './credit-bureau-wizard-payment.component';
import { CreditBureauWizardUserDetailsComponent } from './credit-bureau-wizard-user-details.component';

/**
 * Lets the periods signal start with two empty lists, so that what is computed from it works
 * before a lease is known.
 */
const NOTHING: BackRentPeriods = { past_periods: [], active_periods: [] };

/** A tenant has the rent of a lease reported, or adds past months to what is reported already. */
@Component({
  selector: 'credit-bureau-wizard',
  changeDetection: ChangeDetectionStrategy.OnPush,
  imports: [
    BtnDefaultDirective,
    ControlRadioCardComponent,
    ControlRadioCardDescriptionDirective,
    ControlRadioCardIconDirective,
    ControlRadioCardTitleDirective,
    CreditBureauWizardPaymentComponent,
    CreditBureauWizardUserDetailsComponent,
    KsWizardStepDirective,
    LinkTextDirective,
    PicklineFormsModule,
    PlaceholderActionsDirective,
    PlaceholderComponent,
    PlaceholderTitleDirective,
    RentHistoryComponent,
    RouterLinkDirective,
    SupportSiteUrlDirective,
    WizardLayoutComponent,
  ],
  templateUrl: './credit-bureau-wizard.component.html',
  styles: `
    .article {
      margin: 0 0 var(--space-4);
    }
  `,
})
export class CreditBureauWizardComponent {
  private readonly backRentApi = inject(CreditBureauBackRentApi);
  private readonly creditBureauApi = inject(CreditBureauApi);
  private readonly creditBureauService = inject(CreditBureauService);
  private readonly eventService = inject(CreditBureauEventService);
  private readonly leaseApi = inject(LeaseApi);
  private readonly router = inject(UIRouter);
  private readonly wellDoneService = inject(WellDoneService);
  /**
   * Read once, when the component is created. It has to stay above the fields below that use it in
   * their initialisers: the exit link, the details form and the page.
   */
  private readonly leaseId = this.router.globals.params['id'] as string | undefined;

  protected readonly article = CreditBureauFaqUrlConfig.HOW_TO_ENABLE;
  protected readonly exitLink = this.leaseId ? RentalRoute.View(this.leaseId) : HomeRoute.View;

  /**
   * The second argument is true when the address has no lease id, which is just when the details
   * step needs lease_id from this form.
   */
  protected readonly details = creditBureauUserForm(inject(UserService).user(), !this.leaseId);
  /**
   * Null means not answered yet and fails the required rule. False passes it, so a tenant can
   * decline the past months and go on.
   */
  protected readonly purchaseBackRent = new FormControl<boolean | null>(null, Validators.required);
  /**
   * Former leases are included unless the tenant switches them off, and a reset goes back to true
   * rather than null.
   */
  protected readonly history = new FormGroup({ include_ended_leases: new FormControl(true, { nonNullable: true }) });

  /** Of the address, or the chosen one. */
  protected readonly lease = signal<Lease | undefined>(undefined);
  /**
   * Null means that the lease isn't reported yet. Anything else turns the wizard into a purchase
   * of past months: no personal details, no choice, and another endpoint.
   */
  private readonly subscription = signal<CreditBureau | null>(null);
  protected readonly periods = signal(NOTHING);
  protected readonly coupon = signal<ProductCoupon | null>(null);
  /**
   * Undefined until the payment component is rendered. send() relies on it being there, which is
   * why payment has to be the last step.
   */
  private readonly payment = viewChild(CreditBureauWizardPaymentComponent);

  protected readonly page = new WizardPage<Lease[], CreditBureau>({
    param: this.leaseId ? 'id' : null,
    load: (id) => this.load(id),
    begin: () => this.begin(),
  });
  /**
   * Empty while the page has no record yet. With an id in the address the record holds that one
   * lease.
   */
  protected readonly options = computed(() => this.creditBureauService.getRentalOptions(this.page.record() ?? []));
  /**
   * The check for a record tells "still loading" from "loaded, but no lease fits", so that the
   * latter isn't announced too early. With a lease id in the address this stays false.
   */
  protected readonly isNoneSuitable = computed(() => !this.leaseId && !!this.page.record() && !this.options().length);
  /** Without periods of the present lease, those of former ones are all there is. */
  protected readonly canLeaveOutEnded = computed(() => this.periods().past_periods.length > 0 && this.activePeriods().length > 0);
  /**
   * A computed runs when it is first read, so canLeaveOutEnded may refer to this one although it
   * is declared above it.
   */
  private readonly activePeriods = computed(() => getBackRentPeriods(this.periods().active_periods, this.today));

  private get today(): string {
    return toDateTime().format('yyyy-MM-dd');
  }

  /**
   * Months of former leases come first, then those of the present one. With 3 past periods and 5
   * active ones left by the rules, this gives 8 with the switch on and 5 with it off. The switch
   * is a plain form value that a computed wouldn't notice, so the list is put together at each
   * read.
   */
  protected get reported() {
    const { include_ended_leases: isWhole } = this.history.getRawValue();
    return [...(isWhole ? this.periods().past_periods : []), ...this.activePeriods()];
  }

  /**
   * A subscriber can only be adding past months. For others the answer counts only as long as the
   * lease has back rent: somebody who said yes, went back and picked a lease without any gets
   * Subscription, not Both.
   */
  protected get state(): CreditBureauWizardState {
    if (this.subscription()) return CreditBureauWizardState.BackRent;
    return this.hasBackRent() && this.purchaseBackRent.value ? CreditBureauWizardState.Both : CreditBureauWizardState.Subscription;
  }

  private hasBackRent(): boolean {
    return hasBackRent(this.periods(), this.subscription(), this.today);
  }

  /**
   * Returns the leases to work with, or nothing when the tenant is sent away to the lease page.
   */
  private async load(id: string): Promise<Lease[] | void> {
    const query = new CreditBureauRentalQuery();
    // Without an id in the address the tenant picks from this list. The select options and the
    // search in the details step both use it, so a lease that isn't in the answer can't be chosen.
    if (!this.leaseId) return (await firstValueFrom(this.leaseApi.getList({ ...query, custom: { take: 9999 } }))).list;
    const lease = await firstValueFrom(this.leaseApi.getItem(id, query));
    // Must be awaited before the check below, which reads the subscription and periods that it
    // sets.
    await this.choose(lease);
    // A lease that is reported already is open only if past months are left to buy. One that isn't
    // has to be available and must have no reason to be disabled.
    const isOpen = this.subscription()
      ? this.hasBackRent()
      : this.creditBureauService.isAvailable(lease) && !this.creditBureauService.getDisabledState(lease);
    if (isOpen) return [lease];
    // There is nothing to be had.
    this.page.wizard()?.isCompleted.set(true);
    // The second argument replaces the history entry, so that the back button doesn't lead into
    // the closed wizard again.
    this.router.urlService.url(RentalRoute.View(id), true);
  }

  /**
   * Both requests have to succeed before a signal is touched. If one fails, the three signals keep
   * what they had and still belong to the same lease.
   */
  private async choose(lease: Lease): Promise<void> {
    const [subscription, periods] = await Promise.all([this.creditBureauApi.get(lease), this.backRentApi.getPeriods(lease.id)]);
    this.lease.set(lease);
    this.subscription.set(subscription);
    this.periods.set(periods);
  }

  /**
   * The conditions of the steps give three main paths. A new subscriber without back rent sees
   * details and payment. One with back rent also gets the choice, and the history after a yes. A
   * subscriber starts at the history and goes on to payment.
   */
  private begin(): Wizard<CreditBureau> {
    this.eventService.start();
    return new Wizard<CreditBureau>({
      categories: { details: $localize`Tenant details`, backRent: $localize`Reporting option`, payment: $localize`Payment` },
      steps: [
        {
          id: 'details',
          category: 'details',
          title: $localize`Tenant details`,
          control: this.details,
          isSecret: true,
          when: () => !this.subscription(),
          save: async () => {
            const { lease_id } = this.details.getRawValue();
            // Ids are turned into numbers because the select's keys are numbers: '42' === 42 would
            // find nothing. Waiting for choose() matters, as the later steps ask for the
            // subscription and periods of the lease picked here.
            if (!this.leaseId) await this.choose(this.page.record()!.find(({ id }) => Number(id) === lease_id)!);
          },
        },
        {
          id: 'choice',
          category: 'backRent',
          title: $localize`Select the reporting option`,
          description: $localize`Report your ongoing rent payments only or additionally select one-time historical reporting of rent payments up to 24 months.`,
          control: this.purchaseBackRent,
          isChoice: true,
          // Asked only if there are two options to choose between.
          when: () => !this.subscription() && this.hasBackRent(),
        },
        {
          id: 'history',
          category: 'backRent',
          title: $localize`Your rent history`,
          description: $localize`These months are reported to the credit bureau as they were paid.`,
          control: this.history,
          // A subscriber comes here without having been asked, others only after a yes.
          when: () => this.hasBackRent() && (!!this.subscription() || !!this.purchaseBackRent.value),
        },
        { id: 'payment', category: 'payment', title: $localize`Payment` },
      ],
      finishText: $localize`Pay and enable`,
      send: () => this.send(),
      sent: () => this.leave(),
    });
  }

  /**
   * Hands the payment component a callback, which gets the payment's fields and makes the request
   * that fits the state. The answer isn't written to the subscription signal: state would then say
   * BackRent, and leave() would report and show the wrong purchase.
   */
  private send(): Promise<CreditBureau> {
    const { state } = this;
    const subscription = this.subscription();
    // Takes the consent and the form's lease_id out of what is sent. The id is taken from the
    // lease signal instead, which is also filled when the lease came from the address.
    const { agree: _agree, lease_id: _lease, ...person } = this.details.getRawValue();
    // True for BackRent and Both. It also guards include_ended_leases, whose control starts as
    // true and would otherwise be sent as true by somebody who buys no past months.
    const withBackRent = state !== CreditBureauWizardState.Subscription;
    return this.payment()!.payBy((paid) => {
      const body = {
        ...paid,
        include_back_rent_report: withBackRent,
        include_ended_leases: withBackRent && this.history.getRawValue().include_ended_leases,
      };
      // A subscriber's request names the subscription and leaves out the person, since the details
      // step was skipped.
      return subscription
        ? this.backRentApi.purchase(subscription.id, body)
        : this.creditBureauApi.enable({ ...person, lease_id: Number(this.lease()!.id), ...body });
    });
  }

  /**
   * Reads the state while the signals still describe the lease before the purchase, then records
   * the events, hands over the modal and goes to the lease page. After a purchase of both,
   * haveBackRent is therefore still true, and the modal checks the state as well.
   */
  private leave(): void {
    const { state } = this;
    if (state === CreditBureauWizardState.BackRent) this.eventService.purchase();
    else this.eventService.subscribe(state === CreditBureauWizardState.Both);
    this.eventService.finished();
    const lease = this.lease()!;
    this.wellDoneService.openAfterNavigate(
      import('./credit-bureau-wizard-well-done-modal.component').then((file) => file.CreditBureauWizardWellDoneModalComponent),
      { state, lease, haveBackRent: this.hasBackRent() },
    );
    this.router.urlService.url(RentalRoute.View(lease.id));
  }
}
