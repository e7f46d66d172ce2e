/*
 * Runs the wizard that joins the identity check with the background check programme. WizardPage
 * gets two callbacks: load fetches the data of both parts, and begin builds the Wizard from the
 * steps they offer. IdentitySteps and ProgrammeSteps hold the state and the forms, and the
 * template hands these to the component of each step. At the end send picks one of three ways,
 * back to an open category, through checkout, or straight to the API, and finish leads to the
 * security settings.
 */
import { ChangeDetectionStrategy, Component, inject } from '@angular/core';
import { BreadcrumbService } from '@app/core/router/breadcrumb.service';
import { WayBack } from '@app/core/router/way-back';
import { UserService } from '@app/core/user/user.service';
import { AccountRoute } from '@app/features/account-settings/api/account-route';
import { CheckoutService } from '@app/features/payments/api/checkout.service';
import { PaymentProduct } from '@app/features/payments/api/payment-product';
import { ModalService } from '@app/ui/modal/modal.service';
import { WellDoneService } from '@app/ui/modal/well-done/well-done.service';
import { KsWizardStepDirective, WizardLayoutComponent } from '@app/ui/patterns/wizard/wizard-layout.component';
import { WizardPage } from '@app/ui/patterns/wizard/wizard-page';
import { Wizard } from '@app/ui/wizard/wizard';
import { identityCategories } from '../../api/verification-labels';
import { VerificationStep } from '../../api/verification-step';
import { VerificationApi } from '../../api/verification.api';
import { IdentitySteps } from '../../wizard/identity-steps';
import { PhoneProof } from '../../wizard/phone-proof';
import { VerificationSessionStepComponent } from '../../wizard/verification-session-step.component';
import { VerificationWizardPhoneNexmoComponent } from '../../wizard/verification-wizard-phone-nexmo.component';
import { ProgrammeCategory, ProgrammeStep } from '../api/programme-step';
import { ProgrammeSteps } from './programme-steps';
import { ProvettaApplicantComponent } from './provetta-applicant.component';
import { ProvettaCheckoutComponent } from './provetta-checkout.component';
import { ProvettaInsuranceComponent, ProvettaLicenseComponent } from './provetta-papers.component';

/** A service pro in the USA proves who they are, and pays for a check of their background. */
@Component({
  selector: 'provetta-verification-wizard',
  changeDetection: ChangeDetectionStrategy.OnPush,
  imports: [
    KsWizardStepDirective,
    ProvettaApplicantComponent,
    ProvettaCheckoutComponent,
    ProvettaInsuranceComponent,
    ProvettaLicenseComponent,
    VerificationSessionStepComponent,
    VerificationWizardPhoneNexmoComponent,
    WizardLayoutComponent,
  ],
  template: `
    <ks-wizard-layout [exitLink]="exitLink" [wizard]="page">
      <ng-template [ksWizardStep]="Step.Document">
        <verification-session-step [step]="Step.Document" [stepData]="identity.of(Step.Document)" />
      </ng-template>
      <ng-template [ksWizardStep]="Step.Address">
        <verification-session-step [step]="Step.Address" [stepData]="identity.of(Step.Address)" />
      </ng-template>
      <ng-template [ksWizardStep]="Step.IdNumber">
        <verification-session-step [step]="Step.IdNumber" [stepData]="identity.of(Step.IdNumber)" />
      </ng-template>
      <ng-template [ksWizardStep]="Step.Phone">
        <verification-wizard-phone-nexmo [stepData]="identity.of(Step.Phone)" />
      </ng-template>
      <ng-template [ksWizardStep]="ProgrammeStep.Applicant"><provetta-wizard-applicant [form]="programme.applicant" /></ng-template>
      <ng-template [ksWizardStep]="ProgrammeStep.License"><provetta-wizard-license [form]="programme.license" /></ng-template>
      <ng-template [ksWizardStep]="ProgrammeStep.Insurance"><provetta-wizard-insurance [form]="programme.insurance" /></ng-template>
      <ng-template [ksWizardStep]="ProgrammeStep.Checkout">
        <provetta-wizard-checkout [agreement]="programme.agreement" />
      </ng-template>
    </ks-wizard-layout>
  `,
  providers: [IdentitySteps, PhoneProof, ProgrammeSteps],
})
export class ProvettaVerificationWizardComponent {
  private readonly checkoutService = inject(CheckoutService);
  private readonly modalService = inject(ModalService);
  private readonly userService = inject(UserService);
  private readonly verificationApi = inject(VerificationApi);
  private readonly wayBack = inject(WayBack);
  private readonly wellDoneService = inject(WellDoneService);

  /**
   * The enums are repeated as fields because a template can reach only members of its class.
   */
  protected readonly ProgrammeStep = ProgrammeStep;
  protected readonly Step = VerificationStep;
  protected readonly exitLink = AccountRoute.Security;
  /**
   * IdentitySteps and ProgrammeSteps are listed in this component's providers, so each wizard gets
   * fresh instances that are destroyed with it.
   */
  protected readonly identity = inject(IdentitySteps);
  protected readonly programme = inject(ProgrammeSteps);
  protected readonly page = new WizardPage({ param: null, load: () => this.load(), begin: () => this.begin() });
  /**
   * Read once, so that begin and send agree on whether the identity steps are part of this run,
   * even if the user record changes meanwhile.
   */
  private readonly isVerified = this.userService.isVerified();

  constructor() {
    inject(BreadcrumbService).addLinkCrumb($localize`Verification`);
  }

  private async load(): Promise<object> {
    // Both parts load side by side, and a failure of either rejects the whole load. Only the
    // identity steps are returned; the programme keeps what it has loaded in its own service.
    const [steps] = await Promise.all([this.identity.load(), this.programme.load()]);
    return steps;
  }

  private begin(): Wizard {
    // Verified users get the programme's steps alone. For the others identity comes first, in the
    // order given by toWizardSteps.
    const wizard = new Wizard({
      categories: {
        ...identityCategories,
        [ProgrammeCategory.Provetta]: $localize`Background`,
        [ProgrammeCategory.CreditCard]: $localize`Payment`,
      },
      steps: [...(this.isVerified ? [] : this.identity.toWizardSteps()), ...this.programme.toWizardSteps()],
      isBackResetCompleted: false,
      // "No" to landlords' jobs drops what was entered, and hands in the rest: not by a slip.
      isCategoryConfirmed: true,
      savedBy: 'step',
      leave: () => this.modalService.confirmLeave({ description: $localize`Are you sure you want to leave the verification process?` }),
      finishText: $localize`Submit`,
      send: () => this.send(),
      sent: () => this.finish(),
    });
    // Has to wait until the wizard exists, since the identity steps are handed the finished object
    // to follow.
    this.identity.follow(wizard);
    return wizard;
  }

  /** Paying hands in both, the identity and the programme. False: the user stays. */
  private async send(): Promise<unknown> {
    // Identity steps left open hold back both payment and request. A verified user has none in
    // this wizard, so nothing is looked up.
    const open = this.isVerified ? undefined : this.identity.findOpen();
    if (open) {
      // The wizard is there by now, as send is called from it. The false returned next keeps the
      // user on the category just opened.
      this.page.wizard()!.goToCategory(open);
      return false;
    }
    // With the programme wanted, checkout is the only call, and create is not made as well. The
    // purchase is tied to the user's id.
    if (this.programme.isWanted) {
      const product = { key: PaymentProduct.ProvettaVerifid, item_id: this.userService.user().id };
      return this.checkoutService.checkoutProduct({ product }, { skipSuccessStep: true });
    }
    // Reached when the programme is not wanted. An unverified user's request is created; for a
    // verified one there is nothing to send, and true lets the wizard end.
    return this.isVerified || this.verificationApi.create();
  }

  private finish(): void {
    // Asked for before goOn starts the navigation that the modal waits for. The import loads the
    // modal's code only at this point.
    this.wellDoneService.openAfterNavigate(
      import('../../wizard/verification-well-done-modal.component').then((file) => file.VerificationWellDoneModalComponent),
    );
    this.wayBack.goOn(AccountRoute.Security);
  }
}
