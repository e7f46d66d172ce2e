/*
 * Lets a landlord order a screening, either for the application whose id is in the route or for
 * anybody, with a home picked first. load() or loadHome() fills the form with the place and notes
 * which packages it allows; the steps then ask for package, applicant, payer, customer and terms.
 * The property step comes up only for the full plus package or after the host has refused the
 * address. send() places the order and charges the landlord where they pay, and leave() opens the
 * application. A change of home drops the package and starts over.
 */
import { ChangeDetectionStrategy, Component, inject, signal } from '@angular/core';
import { takeUntilDestroyed } from '@angular/core/rxjs-interop';
import { closeNotice, errorBody } from '@app/core/http/error-body';
import { safePath } from '@app/core/http/safe-address';
import { RouterLinkDirective } from '@app/core/links/router-link.directive';
import { Country } from '@app/core/model/country';
import { BreadcrumbService } from '@app/core/router/breadcrumb.service';
import { UserService } from '@app/core/user/user.service';
import type { Application } from '@app/features/applications/api/application';
import { ApplicationJsonApi } from '@app/features/applications/api/application-json.api';
import { ApplicationRoute } from '@app/features/applications/api/application-route';
import { CheckoutService } from '@app/features/payments/api/checkout.service';
import { PaymentProduct } from '@app/features/payments/api/payment-product';
import { PropertyApi } from '@app/features/properties/api/property.api';
import { PropertyGroupMultiDirective } from '@app/features/properties/pickers/property-group-multi.directive';
import { PropertyGroupComponent } from '@app/features/properties/pickers/property-group.component';
import { PropertySelectComponent } from '@app/features/properties/pickers/property-select.component';
import { PropertySelectCreateDirective } from '@app/features/properties/pickers/property-select-create.directive';
import { UnitSelectComponent } from '@app/features/properties/pickers/unit-select.component';
import { BtnDefaultDirective } from '@app/ui/buttons/btn-default.directive';
import { LinkDirective } from '@app/ui/buttons/link.directive';
import { SupportSiteUrlDirective } from '@app/ui/display/external-link/support-site-url.directive';
import {
  PlaceholderActionsDirective,
  PlaceholderDescriptionDirective,
  PlaceholderTitleDirective,
} from '@app/ui/display/placeholders/placeholder-slots';
import { PlaceholderComponent } from '@app/ui/display/placeholders/placeholder.component';
import { GeoModule } from '@app/ui/forms/address/geo.module';
import { PicklineFormsModule } from '@app/ui/forms/pickline-forms.module';
import { WellDoneService } from '@app/ui/modal/well-done/well-done.service';
import { KsWizardStepDirective, WizardLayoutComponent } from '@app/ui/patterns/wizard/wizard-layout.component';
import { WizardPage } from '@app/ui/patterns/wizard/wizard-page';
import { Wizard } from '@app/ui/wizard/wizard';
import { UIRouter } from '@uirouter/core';
import { distinctUntilChanged, firstValueFrom } from 'rxjs';
import { ApplicationScreeningHelper } from '../api/application-screening.helper';
import { ScreeningFaqUrlConfig } from '../api/screening-faq-url-config';
import { ScreeningPackagePriceService } from '../api/screening-package-price.service';
import type { ScreeningPackageType } from '../api/screening-package-type';
import { ScreeningPayer } from '../api/screening-request';
import { ScreeningRoute } from '../api/screening-route';
import { type PlacedScreening, ScreeningApi } from '../api/screening.api';
import { ScreeningIsLandlordPaymentResponsiblePipe } from '../api/screening.pipes';
import { ScreeningPackageSelectComponent } from '../pickers/screening-package-select.component';
import { ScreeningTermsControlComponent } from '../pickers/screening-terms-control.component';
import { ScreeningOrderForm } from './screening-order.form';
import { ScreeningPayerComponent } from './screening-payer.component';

/** A landlord orders a report, about the applicant that the address names or about anybody else. */
@Component({
  selector: 'screening-request-wizard',
  changeDetection: ChangeDetectionStrategy.OnPush,
  imports: [
    BtnDefaultDirective,
    GeoModule,
    KsWizardStepDirective,
    LinkDirective,
    PicklineFormsModule,
    PlaceholderActionsDirective,
    PlaceholderComponent,
    PlaceholderDescriptionDirective,
    PlaceholderTitleDirective,
    PropertyGroupComponent,
    PropertyGroupMultiDirective,
    PropertySelectComponent,
    PropertySelectCreateDirective,
    RouterLinkDirective,
    ScreeningPackageSelectComponent,
    ScreeningPayerComponent,
    ScreeningTermsControlComponent,
    SupportSiteUrlDirective,
    UnitSelectComponent,
    WizardLayoutComponent,
  ],
  templateUrl: './screening-request-wizard.component.html',
  styleUrl: './screening-wizard.css',
})
export class ScreeningRequestWizardComponent {
  private readonly applicationApi = inject(ApplicationJsonApi);
  private readonly checkoutService = inject(CheckoutService);
  private readonly priceService = inject(ScreeningPackagePriceService);
  private readonly propertyApi = inject(PropertyApi);
  private readonly router = inject(UIRouter);
  private readonly screeningApi = inject(ScreeningApi);
  private readonly wellDoneService = inject(WellDoneService);
  /**
   * Declared after router and before applicationId, exitLink and page: field initialisers run from
   * top to bottom, and these read it or each other.
   */
  private readonly params = this.router.globals.params;

  protected readonly article = ScreeningFaqUrlConfig.HOW_IT_WORKS;
  protected readonly form = new ScreeningOrderForm();
  /**
   * Undefined means an order without an application: the home step appears, and the order names a
   * unit instead of an application.
   */
  protected readonly applicationId = this.params['applicationId'] as string | undefined;
  protected readonly exitLink =
    safePath(this.params['redirectUrl']) ?? (this.applicationId ? ApplicationRoute.View(this.applicationId) : ScreeningRoute.List);
  /** Of the place: which reports can be ordered there, and in which state it lies. */
  protected readonly requestable = signal<readonly ScreeningPackageType[]>([]);
  protected readonly state = signal<string | undefined>(undefined);
  /** The bureaus don't know the address of the home: it has to be corrected. */
  protected readonly wrongAddress = signal('');
  protected readonly properties = { country: Country.USA };

  protected readonly page = new WizardPage<Application | null, PlacedScreening>({
    param: this.applicationId ? 'applicationId' : null,
    // Without an id there is nothing to load: the record is null and the wizard starts with the
    // home step.
    load: async (id) => (id ? this.load(id) : null),
    begin: () => this.begin(),
    list: { name: $localize`Applications`, link: ApplicationRoute.Main },
  });
  /**
   * True without a record too: for a home picked here there is no application to judge.
   */
  protected readonly canBeScreened = () => !this.page.record() || ApplicationScreeningHelper.canBeScreened(this.page.record()!);

  constructor() {
    inject(BreadcrumbService).addLinkCrumb($localize`Screenings`, ScreeningRoute.List);
    this.form.setCustomer(inject(UserService).masterOrSelf());
    // takeUntilDestroyed() without an argument works only in an injection context, such as this
    // constructor. distinctUntilChanged() drops a repeated id, so the package isn't lost when the
    // same home is set again.
    const homes = this.form.home.controls.property_id.valueChanges;
    homes.pipe(distinctUntilChanged(), takeUntilDestroyed()).subscribe(() => this.forgetPackage());
  }

  /**
   * The order matters: the home tells which packages there are, the package tells what
   * checkApplicant() sends, and that check may bring up the property step right behind it.
   */
  private begin(): Wizard<PlacedScreening> {
    return new Wizard<PlacedScreening>({
      categories: { report: $localize`Screening report` },
      steps: [
        {
          id: 'home',
          category: 'report',
          title: $localize`For which home do they apply?`,
          control: this.form.home,
          when: () => !this.applicationId,
          save: () => this.loadHome(),
        },
        {
          id: 'package_type',
          category: 'report',
          title: $localize`What do you want to know?`,
          control: this.form.packageType,
        },
        {
          id: 'applicant',
          category: 'report',
          title: $localize`Applicant information`,
          description: $localize`Please add details about the applicant to be screened.`,
          control: this.form.applicant,
          save: () => this.checkApplicant(),
        },
        {
          id: 'property',
          category: 'report',
          title: $localize`Property information`,
          // A function, so that the text follows wrongAddress(): the host's words after a refusal,
          // the usual hint otherwise.
          description: () => this.wrongAddress() || $localize`The applicant's income is compared with the rent.`,
          control: this.form.property,
          when: () => this.form.isFullPlus || !!this.wrongAddress(),
          // Checks the address as it now stands, together with the rent. A refusal here isn't
          // caught, unlike the one in checkApplicant().
          save: () => this.screeningApi.validate({ package_type: this.form.packageType.value!, ...this.form.readProperty() }),
        },
        {
          id: 'payment_responsible',
          category: 'report',
          title: $localize`Who pays for the report?`,
          control: this.form.payer,
          isChoice: true,
        },
        {
          id: 'customer',
          category: 'report',
          title: $localize`Customer information (you)`,
          description: $localize`Please provide the required information below.`,
          control: this.form.customer,
        },
        { id: 'terms', category: 'report', control: this.form.terms },
      ],
      send: () => this.send(),
      sent: (placed) => this.leave(placed),
    });
  }

  /** What can be ordered, and what it holds, depends on the place. */
  private forgetPackage(): void {
    // The first choice of a home ends here, as no package is chosen then. Later ones have
    // something to undo.
    if (!this.form.packageType.value) return;
    this.form.packageType.reset();
    this.wrongAddress.set('');
    // A package is chosen in a running wizard, hence the assertion. The old address complaint is
    // cleared before the reset, as it decides whether the property step is there.
    const wizard = this.page.wizard()!;
    wizard.reset(wizard.steps()[0]!);
  }

  /**
   * A getter, as the value of a form control is no signal: it is read afresh each time, and gives
   * undefined before a package is chosen.
   */
  protected get price(): number | undefined {
    const type = this.form.packageType.value;
    return type ? this.priceService.getPrice(type) : undefined;
  }

  private async load(id: string): Promise<Application> {
    const application = await firstValueFrom(
      this.applicationApi.getItem(id, {
        fields: {
          application: ['status', 'rent'],
          application_meta: ['requestable_screening_package_types'],
          renter_profile: ['name', 'email'],
          property: ['address1', 'city', 'state', 'zip', 'country', 'currency'],
        },
        include: ['meta', 'profile', 'property'],
      }),
    );
    const { meta, property, rent } = application;
    this.form.setApplicant(application);
    // An application may come without a property; then nothing is prefilled for the place and
    // state() is undefined.
    if (property) this.form.setHome(property, rent);
    this.state.set(property?.state);
    this.requestable.set(meta.requestable_screening_package_types);
    return application;
  }

  private async loadHome(): Promise<void> {
    const { property_id, unit_id } = this.form.home.getRawValue();
    const property = await firstValueFrom(
      this.propertyApi.getItem(property_id!, {
        fields: {
          property: ['address1', 'city', 'state', 'zip', 'country', 'currency'],
          property_meta: ['requestable_screening_package_types'],
          units: ['price'],
        },
        include: ['meta', 'units'],
      }),
    );
    // Unit ids are converted, as unit_id is a number: '12' matches 12. A unit that isn't found
    // gives no rent. setHome() also overwrites an address corrected earlier, so saving the home
    // step again starts from the stored one.
    this.form.setHome(property, property.units.find(({ id }) => Number(id) === unit_id)?.price);
    this.state.set(property.state);
    this.requestable.set(property.meta.requestable_screening_package_types);
  }

  /** An address that the bureaus refuse is corrected in a step of its own. */
  private async checkApplicant(): Promise<void> {
    // Cleared first: otherwise an old complaint would survive a try that now succeeds.
    this.wrongAddress.set('');
    const { property } = this.form.readProperty();
    // The full plus package has a property step anyway, and its address is checked there. For the
    // others this request has to find out whether that step is needed.
    const home = this.form.isFullPlus ? {} : { property };
    try {
      await this.screeningApi.validate({ ...this.form.readApplicant(), ...home });
    } catch (error) {
      const wrong = Object.entries(errorBody(error).errors ?? {});
      // every() is true of an empty list, so an error without field errors has to be ruled out by
      // the length. With only 'property.address.zip' refused, the method goes on and the property
      // step appears; with 'applicant.email' refused as well, the error is thrown on.
      if (!wrong.length || !wrong.every(([field]) => field.startsWith('property.address.'))) throw error;
      closeNotice(error);
      // The texts of all fields in one line: ['Unknown street'] and ['Wrong ZIP'] give 'Unknown
      // street Wrong ZIP'.
      this.wrongAddress.set(wrong.flatMap(([, texts]) => texts).join(' '));
    }
  }

  /** False while the landlord hasn't paid: the next try pays for the same, or for what was changed since. */
  private async send(): Promise<PlacedScreening | false> {
    // The route's id is text and is turned into a number; without one, undefined makes read() send
    // the unit.
    const placed = await this.screeningApi.request(this.form.read(this.applicationId ? Number(this.applicationId) : undefined));
    // Where the applicant pays, the order is done at this point and no checkout opens.
    if (!ScreeningIsLandlordPaymentResponsiblePipe.isLandlord(placed.payment_responsible)) return placed;
    const product = { key: PaymentProduct.TransUnion, item_id: placed.id };
    // The placed order is handed on only after a completed checkout, as leave() needs it.
    return (await this.checkoutService.checkoutProduct({ product }, { skipSuccessStep: true })) && placed;
  }

  private leave({ application_id, payment_responsible }: PlacedScreening): void {
    // The last argument is true when the landlord was the one to pay. The modal is asked for
    // before the navigation that it waits for.
    this.wellDoneService.openAfterNavigate(
      import('./screening-wizard-well-done-modal.component').then((file) => file.ScreeningWizardWellDoneModalComponent),
      payment_responsible === ScreeningPayer.Landlord,
    );
    // The id comes from the placed order, because an order for a picked home began without an
    // application id.
    this.router.urlService.url(ApplicationRoute.View(application_id));
  }
}
