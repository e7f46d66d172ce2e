/*
 * Presents the benefits of a policy and takes a start date and a type of dwelling along to the
 * purchase. `page` loads the rental, from which the form is computed together with the `flow` of
 * the route and the current user. `goOn` reads the form and hands its values to the wizard as
 * parameters of the route.
 */
import { ChangeDetectionStrategy, Component, computed, inject } from '@angular/core';
import { UserService } from '@app/core/user/user.service';
import { PropertyNamePipe } from '@app/features/properties/pickers/property-name.pipe';
import { BtnDirective } from '@app/ui/buttons/btn.directive';
import { LinkDirective } from '@app/ui/buttons/link.directive';
import { LeaseInsuranceFaqUrlConfig } from '@app/ui/display/external-link/faq-url-config';
import { SupportSiteUrlDirective } from '@app/ui/display/external-link/support-site-url.directive';
import { routeParamSignal } from '@app/ui/forms/model/route-param-signal';
import { PicklineFormsModule } from '@app/ui/forms/pickline-forms.module';
import { RecordPage } from '@app/ui/patterns/record/record-page';
import { RecordShareComponent } from '@app/ui/patterns/record/record-share.component';
import { ImageUrlPipe } from '@app/ui/services/media/image-url.pipe';
import { UIRouter } from '@uirouter/core';
import { RentalWizardBranch, RentalWizardCategoryID, type RentalWizardFlow } from '../api/rental-wizard';
import { InsuranceDateFieldsComponent } from '../wizard/insurance-date-fields.component';
import { InsurancePurchaseForm } from '../wizard/insurance-purchase.form';
import { InsuredRentalService } from '../wizard/insured-rental';

/** What a policy is good for, and the way to one. */
@Component({
  selector: 'insurance-promo',
  changeDetection: ChangeDetectionStrategy.OnPush,
  imports: [
    BtnDirective,
    ImageUrlPipe,
    InsuranceDateFieldsComponent,
    LinkDirective,
    PicklineFormsModule,
    PropertyNamePipe,
    RecordShareComponent,
    SupportSiteUrlDirective,
  ],
  templateUrl: './insurance-promo.component.html',
  styleUrl: './insurance-promo.component.css',
})
export class InsurancePromoComponent {
  private readonly insuredRentalService = inject(InsuredRentalService);
  private readonly router = inject(UIRouter);
  private readonly userService = inject(UserService);
  /**
   * Undefined when the address has no `flow`. It has a part in whether insurance is required, and
   * `goOn` passes it on unchanged.
   */
  private readonly flow = routeParamSignal<RentalWizardFlow | undefined>('flow');

  protected readonly article = LeaseInsuranceFaqUrlConfig.PURCHASE_INSURANCE;
  /**
   * The amounts are fixed words for the reader; they are not read from a plan or a policy.
   */
  protected readonly reasons = [
    {
      icon: 'ri-fire-line',
      title: $localize`Your belongings`,
      text: $localize`Fire, theft or a burst pipe: what you own is replaced, up to $20,000.`,
    },
    {
      icon: 'ri-scales-3-line',
      title: $localize`Your liability`,
      text: $localize`If somebody is hurt in your home, or you damage what isn't yours, up to $100,000 are paid.`,
    },
    {
      icon: 'ri-mail-check-line',
      title: $localize`Your landlord knows`,
      text: $localize`They are told of your policy right away: there is nothing to send.`,
    },
  ];
  protected readonly page = new RecordPage({ load: (id) => this.insuredRentalService.load(id, true) });
  /**
   * Stays empty until the rental is loaded. When the rental, the flow or the user changes, a new
   * form is made and what was entered in the old one is dropped.
   */
  protected readonly form = computed(() => {
    const rental = this.page.record();
    return rental && new InsurancePurchaseForm(rental, this.insuredRentalService.isRequired(rental, this.flow()), this.userService.user());
  });

  /**
   * May run only once the rental is loaded. Before that `form()` is empty and reading `date` would
   * throw, which the `!` hides from the compiler.
   */
  protected readonly goOn = async (): Promise<void> => {
    const { policyEffectiveDate, dwellingType } = this.form()!.date.getRawValue();
    // The parameters have to be declared in the address of `rental.wizard` to arrive. `start` and
    // `dwelling` are query parameters there, so both choices are kept when the page is loaded
    // again.
    await this.router.stateService.go('rental.wizard', {
      id: this.page.id(),
      categoryId: RentalWizardCategoryID.Insurance,
      flow: this.flow(),
      branch: RentalWizardBranch.InsurancePurchase,
      start: policyEffectiveDate,
      dwelling: dwellingType,
    });
  };
}
