/*
 * Runs the identity check as a wizard with templates for document, address, ID number and phone.
 * WizardPage gets two callbacks: one loads through IdentitySteps, the other builds the Wizard out
 * of the steps found there. Every step template reads its data from that same IdentitySteps. When
 * the wizard sends, a verification is created, and after that the closing dialog is lined up and
 * the user is taken on.
 */
import { ChangeDetectionStrategy, Component, inject } from '@angular/core';
import { BreadcrumbService } from '@app/core/router/breadcrumb.service';
import { WayBack } from '@app/core/router/way-back';
import { AccountRoute } from '@app/features/account-settings/api/account-route';
import { ModalService } from '@app/ui/modal/modal.service';
import { WellDoneService } from '@app/ui/modal/well-done/well-done.service';
import { KsWizardStepDirective, WizardLayoutComponent } from '@app/ui/patterns/wizard/wizard-layout.component';
import { WizardPage } from '@app/ui/patterns/wizard/wizard-page';
import { Wizard } from '@app/ui/wizard/wizard';
import { identityCategories } from '../api/verification-labels';
import { VerificationStep } from '../api/verification-step';
import { VerificationApi } from '../api/verification.api';
import { IdentitySteps } from './identity-steps';
import { PhoneProof } from './phone-proof';
import { VerificationSessionStepComponent } from './verification-session-step.component';
import { VerificationWizardPhoneNexmoComponent } from './verification-wizard-phone-nexmo.component';

/** Somebody proves who they are, for staff to judge. */
@Component({
  selector: 'verification-wizard',
  changeDetection: ChangeDetectionStrategy.OnPush,
  imports: [KsWizardStepDirective, VerificationSessionStepComponent, VerificationWizardPhoneNexmoComponent, WizardLayoutComponent],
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
    </ks-wizard-layout>
  `,
  providers: [IdentitySteps, PhoneProof],
})
export class VerificationWizardComponent {
  private readonly modalService = inject(ModalService);
  private readonly verificationApi = inject(VerificationApi);
  private readonly wayBack = inject(WayBack);
  private readonly wellDoneService = inject(WellDoneService);

  /**
   * A template sees just the members of its class, so the enum has to be put on the instance.
   */
  protected readonly Step = VerificationStep;
  protected readonly exitLink = AccountRoute.Security;
  protected readonly identity = inject(IdentitySteps);
  /**
   * Arrow functions keep this bound to the component when the page calls them. The steps that
   * begin needs come from the object that load works on, so both must use the same identity.
   */
  protected readonly page = new WizardPage({ param: null, load: () => this.identity.load(), begin: () => this.begin() });

  constructor() {
    inject(BreadcrumbService).addLinkCrumb($localize`Verification`);
  }

  private begin(): Wizard {
    const wizard = new Wizard({
      categories: identityCategories,
      steps: this.identity.toWizardSteps(),
      isBackResetCompleted: false,
      savedBy: 'step',
      leave: () => this.modalService.confirmLeave({ description: $localize`Are you sure you want to leave the verification process?` }),
      finishText: $localize`Submit`,
      // Nothing typed in the steps is passed along here; the call takes no arguments.
      send: () => this.verificationApi.create(),
      sent: () => this.finish(),
    });
    // Connected before the wizard is returned, so identity already follows it when the page
    // receives it.
    this.identity.follow(wizard);
    return wizard;
  }

  private finish(): void {
    // The import fetches the dialog's code when the wizard is finished, not with the wizard. Its
    // promise is passed on without waiting, so the navigation below starts regardless of the
    // download.
    this.wellDoneService.openAfterNavigate(
      import('./verification-well-done-modal.component').then((file) => file.VerificationWellDoneModalComponent),
    );
    // Comes after the request for the dialog, which is meant to open once a navigation is done.
    // The same route serves as the exit link.
    this.wayBack.goOn(AccountRoute.Security);
  }
}
