/*
 * Leads a renter through a requested screening: personal details, address, employment, then
 * consent and, where they pay, the checkout. load() sends the browser on when nothing is left to
 * do here, and begin() fills the form and builds the steps. On save the steps have the host check
 * their part; send() submits the whole and takes the payment; leave() goes on to the next page.
 * The isSubmitted signal links them: it hides the steps already sent and keeps send() from
 * submitting twice.
 */
import { NgTemplateOutlet } from '@angular/common';
import { ChangeDetectionStrategy, Component, computed, inject, signal } from '@angular/core';
import { safePath } from '@app/core/http/safe-address';
import { AnalyticsCategory, AnalyticsEvent } from '@app/core/tracking/analytics-event';
import { ApplicationRoute } from '@app/features/applications/api/application-route';
import { CheckoutService } from '@app/features/payments/api/checkout.service';
import { PaymentProduct } from '@app/features/payments/api/payment-product';
import { PropertyNamePipe } from '@app/features/properties/pickers/property-name.pipe';
import { LinkTextDirective } from '@app/ui/buttons/link-text.directive';
import { SupportSiteUrlDirective } from '@app/ui/display/external-link/support-site-url.directive';
import { GeoModule } from '@app/ui/forms/address/geo.module';
import { InputModeMaskDirective } from '@app/ui/forms/masks/input-mode-mask.directive';
import { SsnMaskDirective } from '@app/ui/forms/masks/ssn-mask.directive';
import { AgeLimit } from '@app/ui/forms/options/age-limit.options';
import { PicklineFormsModule } from '@app/ui/forms/pickline-forms.module';
import { WellDoneService } from '@app/ui/modal/well-done/well-done.service';
import { KsWizardStepDirective, WizardLayoutComponent } from '@app/ui/patterns/wizard/wizard-layout.component';
import { CurrencyFormatPipe } from '@app/ui/services/currency/currency-format.pipe';
import { toDateTime } from '@app/ui/services/dates/date-time';
import { WizardPage } from '@app/ui/patterns/wizard/wizard-page';
import { Wizard } from '@app/ui/wizard/wizard';
import { UIRouter } from '@uirouter/core';
import { firstValueFrom } from 'rxjs';
import { ScreeningFaqUrlConfig } from '../api/screening-faq-url-config';
import { screeningPackageI18n } from '../api/screening-package-labels';
import { ScreeningPackageOptionService } from '../api/screening-package-option.service';
import { ScreeningPackageHelper } from '../api/screening-package.helper';
import type { ScreeningRequest } from '../api/screening-request';
import { EmploymentStatus } from '../api/screening-request-body';
import { ScreeningRequestQuery } from '../api/screening-request-query';
import { ScreeningRenterApi } from '../api/screening-renter.api';
import { ScreeningRoute } from '../api/screening-route';
import { ScreeningStatusHelper } from '../api/screening-status.helper';
import { ScreeningApi } from '../api/screening.api';
import { ScreeningIsTenantPaymentResponsiblePipe } from '../api/screening.pipes';
import { TenantScreeningRoute } from '../api/tenant-screening-route';
import { ScreeningTermsControlComponent } from '../pickers/screening-terms-control.component';
import { ScreeningApplicantForm } from './screening-applicant.form';

/** Asked for a report, the renter says who they are, agrees, and pays where it is theirs to pay. */
@Component({
  selector: 'screening-renter-wizard',
  changeDetection: ChangeDetectionStrategy.OnPush,
  imports: [
    CurrencyFormatPipe,
    GeoModule,
    InputModeMaskDirective,
    KsWizardStepDirective,
    LinkTextDirective,
    NgTemplateOutlet,
    PicklineFormsModule,
    PropertyNamePipe,
    ScreeningTermsControlComponent,
    SsnMaskDirective,
    SupportSiteUrlDirective,
    WizardLayoutComponent,
  ],
  templateUrl: './screening-renter-wizard.component.html',
  styleUrl: './screening-wizard.css',
})
export class ScreeningRenterWizardComponent {
  private readonly checkoutService = inject(CheckoutService);
  private readonly optionService = inject(ScreeningPackageOptionService);
  private readonly router = inject(UIRouter);
  private readonly screeningApi = inject(ScreeningApi);
  private readonly screeningRenterApi = inject(ScreeningRenterApi);
  private readonly wellDoneService = inject(WellDoneService);

  protected readonly form = new ScreeningApplicantForm();
  /**
   * Today less the legal age, worked out once when the component is made: the latest birthday of
   * somebody old enough.
   */
  protected readonly latestBirthday = toDateTime().subtractYears(AgeLimit.LegalAge);
  protected readonly statuses = [
    { key: EmploymentStatus.Employed, value: $localize`Employed` },
    { key: EmploymentStatus.SelfEmployed, value: $localize`Self-employed` },
    { key: EmploymentStatus.Student, value: $localize`Student` },
    { key: EmploymentStatus.NotEmployed, value: $localize`Not employed` },
  ];
  /** Only the payment is left. */
  private readonly isSubmitted = signal(false);

  protected readonly page = new WizardPage<ScreeningRequest, ScreeningRequest>({
    load: (id) => this.load(id),
    begin: (screening) => this.begin(screening),
    list: { name: $localize`Applications`, link: ApplicationRoute.Main },
  });

  /**
   * Asserted, not checked: this and the values computed from it may be read only once the record
   * is loaded.
   */
  protected readonly screening = computed(() => this.page.record()!);
  protected readonly title = computed(() => screeningPackageI18n[this.screening().package_type]);
  protected readonly contents = computed(() => {
    const { application, package_type } = this.screening();
    return this.optionService.getContents(package_type, application.property?.state);
  });
  protected readonly article = ScreeningFaqUrlConfig.HOW_IT_WORKS;
  protected readonly isPaidByTenant = computed(() =>
    ScreeningIsTenantPaymentResponsiblePipe.isTenant(this.screening().payment_responsible),
  );
  protected readonly isFullPlus = computed(() => ScreeningPackageHelper.isFullPlusCheck(this.screening().package_type));
  /**
   * Reads the record itself rather than screening(), because the way out has to work without a
   * record too. A redirect that safePath() accepts wins, then the screening's page, then the
   * applications.
   */
  protected readonly exitLink = computed(() => {
    const { id, application_id } = this.page.record() ?? {};
    return safePath(this.router.globals.params['redirectUrl']) ?? (id ? ScreeningRoute.View(id, application_id!) : ApplicationRoute.Main);
  });

  private async load(id: string): Promise<ScreeningRequest | void> {
    const screening = await firstValueFrom(this.screeningApi.getItem(id, ScreeningRequestQuery.request));
    // Set before isOpenFor(), which reads it. It follows the host's status on each load, so
    // somebody who comes back to pay after submitting finds just the last step.
    this.isSubmitted.set(ScreeningStatusHelper.isWaitingSubmit(screening.status));
    if (this.isOpenFor(screening)) return screening;
    // There may be no wizard yet, hence the optional call. The second argument of url() replaces
    // the history entry, so that Back doesn't lead here and on again.
    this.page.wizard()?.isCompleted.set(true);
    this.router.urlService.url(ScreeningRoute.View(screening.id, screening.application_id), true);
  }

  private begin(screening: ScreeningRequest): Wizard<ScreeningRequest> {
    // Comes first, so that the wizard starts with the known values in its controls.
    this.form.set(screening);
    return new Wizard<ScreeningRequest>({
      categories: { report: $localize`Screening report` },
      steps: [
        {
          id: 'info',
          category: 'report',
          title: $localize`Applicant information`,
          description: $localize`Complete the following wizard to pass screening.`,
          control: this.form.info,
          isSecret: true,
          // Asked anew on each call: once isSubmitted turns true, this step and the next two drop
          // out and the terms remain.
          when: () => !this.isSubmitted(),
          // Sends this group alone, so that the host can refuse a name or number here and not only
          // at the final submit.
          save: () => this.screeningRenterApi.validate(this.screening().id, this.form.readInfo()),
        },
        {
          id: 'address',
          category: 'report',
          title: $localize`Where do you live?`,
          control: this.form.address,
          when: () => !this.isSubmitted(),
          save: () => this.screeningRenterApi.validate(this.screening().id, this.form.readAddress()),
        },
        {
          id: 'employment',
          category: 'report',
          title: $localize`What do you live on?`,
          control: this.form.employment,
          when: () => !this.isSubmitted(),
          // Only the full plus package has the income checked here; for the others the step saves
          // without a request. The employment status is left to the final submit.
          save: async () => {
            const { monthly_income } = this.form.employment.getRawValue();
            if (this.isFullPlus()) await this.screeningRenterApi.validate(this.screening().id, { monthly_income });
          },
        },
        {
          id: 'terms',
          category: 'report',
          title: $localize`Do you agree?`,
          control: this.form.terms,
          nextText: () => (this.isPaidByTenant() ? $localize`Pay & submit` : $localize`Submit`),
        },
      ],
      send: () => this.send(),
      sent: (screening) => this.leave(screening),
    });
  }

  /** Its page says what became of all others, and what the bureau asks. */
  private isOpenFor({ status, payment_responsible, is_awaiting_renter_identity_verification: isAsked }: ScreeningRequest): boolean {
    // Open means still requested, or submitted with the renter's payment due. Once submitted, a
    // screening that the landlord pays for is closed here, and so is one that waits for the
    // identity check.
    const isUnpaid = this.isSubmitted() && !isAsked && ScreeningIsTenantPaymentResponsiblePipe.isTenant(payment_responsible);
    return ScreeningStatusHelper.isRequestedTenant(status) || isUnpaid;
  }

  /** False while it isn't paid: what was submitted isn't sent again. */
  private async send(): Promise<ScreeningRequest | false> {
    const { id } = this.screening();
    if (!this.isSubmitted()) {
      await this.screeningRenterApi.submit(id, this.form.read(), !!this.form.terms.value);
      // Set only after the submit has succeeded: a failed submit is tried again, while a checkout
      // that was broken off leads back to the payment alone.
      this.isSubmitted.set(true);
    }
    if (this.isPaidByTenant()) {
      const product = { key: PaymentProduct.TransUnion, item_id: Number(id) };
      if (!(await this.checkoutService.checkoutProduct({ product }, { skipSuccessStep: true }))) return false;
    }
    // Loaded again, because submit and payment may have changed it; leave() decides by the
    // identity flag of this fresh copy.
    return firstValueFrom(this.screeningApi.getItem(id, ScreeningRequestQuery.request));
  }

  private leave({ id, application_id, is_awaiting_renter_identity_verification, package_type }: ScreeningRequest): void {
    // Where window.mobile is missing, the optional call drops the event and the rest goes on.
    window.mobile?.firebaseAnalytics.event(AnalyticsCategory.Screening, {
      eventName: AnalyticsEvent.TTScreeningPurchase,
      screeningType: package_type,
    });
    // The identity check comes before any praise: with the flag set, the method ends here and the
    // well-done modal isn't asked for.
    if (is_awaiting_renter_identity_verification) {
      this.router.urlService.url(TenantScreeningRoute.Verification(id, application_id));
      return;
    }
    // Asked for before url() starts the navigation. The import() loads the modal's code only when
    // it comes to this.
    this.wellDoneService.openAfterNavigate(
      import('./screening-request-well-done-modal.component').then((file) => file.ScreeningRequestWellDoneModalComponent),
    );
    this.router.urlService.url(ScreeningRoute.View(id, application_id));
  }
}
