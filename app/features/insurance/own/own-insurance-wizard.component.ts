/*
 * Leads a tenant through two steps, the details of a policy and then its papers, and records both
 * at once. `page` loads the rental and begins a wizard for its id. The form groups live in this
 * component, where the template and the wizard share them. At the end their values are merged into
 * one request, after which the tenant is told and taken to the insurance tab of the rental.
 */
import { ChangeDetectionStrategy, Component, inject } from '@angular/core';
import { FormGroup } from '@angular/forms';
import { PropertyNamePipe } from '@app/features/properties/pickers/property-name.pipe';
import { RentalRoute, RentalViewTab } from '@app/features/rentals/api/rental-route';
import { LinkTextDirective } from '@app/ui/buttons/link-text.directive';
import { ExplanationMessageComponent } from '@app/ui/display/explanation-message/explanation-message.component';
import { LeaseInsuranceFaqUrlConfig } from '@app/ui/display/external-link/faq-url-config';
import { SupportSiteUrlDirective } from '@app/ui/display/external-link/support-site-url.directive';
import { NotifyService } from '@app/ui/notify/notify.service';
import { KsWizardStepDirective, WizardLayoutComponent } from '@app/ui/patterns/wizard/wizard-layout.component';
import { WizardPage } from '@app/ui/patterns/wizard/wizard-page';
import { Wizard } from '@app/ui/wizard/wizard';
import type { RentalInsurance } from '../api/rental-insurance';
import { RentalInsuranceApi } from '../api/rental-insurance.api';
import { InsuranceWizardStep } from '../wizard/insurance-wizard-step';
import { type InsuredRental, InsuredRentalService } from '../wizard/insured-rental';
import { OwnInsuranceFieldsComponent } from './own-insurance-fields.component';
import { OwnInsurancePapersComponent } from './own-insurance-papers.component';
import { ownInsuranceFields, ownInsurancePapers } from './own-insurance.form';

/** A tenant records the policy that they have with any other company. */
@Component({
  selector: 'own-insurance-wizard',
  changeDetection: ChangeDetectionStrategy.OnPush,
  imports: [
    ExplanationMessageComponent,
    KsWizardStepDirective,
    LinkTextDirective,
    OwnInsuranceFieldsComponent,
    OwnInsurancePapersComponent,
    PropertyNamePipe,
    SupportSiteUrlDirective,
    WizardLayoutComponent,
  ],
  template: `
    <ks-wizard-layout [exitLink]="RentalRoute.View(page.id()!)" [wizard]="page">
      @if (page.record(); as rental) {
        <div slot="about">
          <strong>{{ rental.property | propertyName: rental.unit?.name }}</strong>
          <ng-container i18n>Renters insurance</ng-container>
        </div>
      }
      <ng-template ksWizardStep="insuranceDetails">
        <own-insurance-fields [form]="policy" />
        <explanation-message type="question">
          <ng-container i18n>
            The coverage information will be sent straight to your landlord and may be declined if the insurance does not meet the lease
            requirement.
          </ng-container>
          <a i18n link-text [supportSiteUrl]="article">Learn more</a>
        </explanation-message>
      </ng-template>
      <ng-template ksWizardStep="insuranceAttach"><own-insurance-papers [form]="papers" /></ng-template>
    </ks-wizard-layout>
  `,
  styles: `
    explanation-message {
      margin-top: var(--space-4);
    }
  `,
})
export class OwnInsuranceWizardComponent {
  private readonly insuredRentalService = inject(InsuredRentalService);
  private readonly notifyService = inject(NotifyService);
  private readonly rentalInsuranceApi = inject(RentalInsuranceApi);

  protected readonly article = LeaseInsuranceFaqUrlConfig.OWN_INSURANCE;
  /**
   * Made here and not in `begin`, because the template binds the same instance that the wizard
   * gets as the `control` of a step. With two instances, what is typed would never reach the
   * wizard. No policy is passed, so the controls start empty.
   */
  protected readonly policy = new FormGroup(ownInsuranceFields());
  /**
   * A group of its own, so that the second step has its own control. The edit dialog puts the same
   * controls into a single group instead.
   */
  protected readonly papers = new FormGroup(ownInsurancePapers());

  /**
   * Exposed for the exit link in the template.
   */
  protected readonly RentalRoute = RentalRoute;
  /**
   * Stands below the services and the form groups because its callbacks read them: fields are set
   * from top to bottom, so they are there whenever the callbacks run.
   */
  protected readonly page = new WizardPage<InsuredRental, RentalInsurance>({
    load: (id) => this.insuredRentalService.load(id, false),
    // Only the id is taken from the loaded rental; the template reads the rest from
    // `page.record()`.
    begin: ({ id }) => this.begin(id),
  });

  /**
   * Describes the steps and what happens at the end. The content of a step comes from a
   * `ksWizardStep` template above, so a step that is added here needs one there too. `rentalId` is
   * kept by the callbacks, so saving and the way back concern the same rental.
   */
  private begin(rentalId: string): Wizard<RentalInsurance> {
    // Serves both as the key in `categories` and as the `category` of the steps. The constant
    // keeps them equal, so that each step finds its title there.
    const category = 'insurance_exists';
    return new Wizard<RentalInsurance>({
      categories: { [category]: $localize`Your Renters Insurance` },
      steps: [
        {
          id: InsuranceWizardStep.InsuranceDetails,
          category,
          title: $localize`Your Renters Insurance`,
          description: $localize`Enter your existing Renters Insurance policy details.`,
          control: this.policy,
        },
        {
          id: InsuranceWizardStep.InsuranceAttach,
          category,
          title: $localize`Do you have the policy at hand?`,
          description: $localize`Your landlord sees what you attach. You can also do it later.`,
          control: this.papers,
        },
      ],
      finishText: $localize`Save insurance`,
      // The values are read when this runs, not when the wizard is built. `getRawValue` includes
      // disabled controls. The two groups have no key in common; if they had, the value of
      // `papers` would win.
      send: () => this.rentalInsuranceApi.create(rentalId, { ...this.policy.getRawValue(), ...this.papers.getRawValue() }),
      sent: () => {
        // The notice comes before the change of page, so it doesn't wait for the rental to open.
        this.notifyService.success($localize`Insurance has been added`);
        this.insuredRentalService.showRental(rentalId, RentalViewTab.Insurance);
      },
    });
  }
}
