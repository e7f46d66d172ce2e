/*
 * Runs the setup of a payment account from loading to the closing modal. The page object gets
 * load(), which fills the draft, and begin(), which makes the forms, the steps and the Wizard from
 * it. From then on the steps save through the draft, which holds the account's id and owners for
 * all of them. Submitting goes through the draft too, and finish() then leaves for the bank page.
 */
import { ChangeDetectionStrategy, Component, inject } from '@angular/core';
import { BreadcrumbService } from '@app/core/router/breadcrumb.service';
import { WayBack } from '@app/core/router/way-back';
import { WellDoneService } from '@app/ui/modal/well-done/well-done.service';
import { KsWizardStepDirective, WizardLayoutComponent } from '@app/ui/patterns/wizard/wizard-layout.component';
import { WizardPage } from '@app/ui/patterns/wizard/wizard-page';
import { Wizard } from '@app/ui/wizard/wizard';
import { StripeConnectAccountEntityOwnerListComponent } from '../account/entity/stripe-connect-account-entity-owner-list.component';
import { PersonFieldsComponent } from '../account/owner/person-fields.component';
import { StripeConnectAccountActionService } from '../account/stripe-connect-account-action.service';
import { SettingsPaymentRoute } from '../api/settings-payment-route';
import { StripeConnectAccountBankActionService } from '../api/stripe-connect-account-bank-action.service';
import { StripeConnectAccountRoute } from '../api/stripe-connect-account-route';
import { StripeConnectWizardBankComponent } from './stripe-connect-wizard-bank.component';
import { StripeConnectWizardBusinessDetailsComponent } from './stripe-connect-wizard-business-details.component';
import { StripeConnectWizardDraft } from './stripe-connect-wizard-draft';
import { StripeConnectWizardInfoComponent } from './stripe-connect-wizard-info.component';
import { StripeConnectWizardPersonalDetailsComponent } from './stripe-connect-wizard-personal-details.component';
import { StripeConnectWizardBankType as BankType, StripeConnectWizardCategory as Category } from './stripe-connect-wizard-step';
import { stripeConnectWizardSteps } from './stripe-connect-wizard-steps';
import { type StripeConnectWizardForms, wizardForms } from './stripe-connect-wizard.form';
import { StripeConnectWellDoneType } from './stripe-connect-well-done-type';

/** Opens an account with the payment provider, for an individual or a company. */
@Component({
  selector: 'stripe-connect-wizard',
  changeDetection: ChangeDetectionStrategy.OnPush,
  imports: [
    KsWizardStepDirective,
    PersonFieldsComponent,
    StripeConnectAccountEntityOwnerListComponent,
    StripeConnectWizardBankComponent,
    StripeConnectWizardBusinessDetailsComponent,
    StripeConnectWizardInfoComponent,
    StripeConnectWizardPersonalDetailsComponent,
    WizardLayoutComponent,
  ],
  templateUrl: './stripe-connect-wizard.component.html',
  providers: [StripeConnectWizardDraft],
})
export class StripeConnectWizardComponent {
  /**
   * Provided by this component, so each wizard has a draft of its own that ends with it.
   */
  protected readonly draft = inject(StripeConnectWizardDraft);
  private readonly accountActions = inject(StripeConnectAccountActionService);
  private readonly bankActions = inject(StripeConnectAccountBankActionService);
  private readonly wayBack = inject(WayBack);
  private readonly wellDoneService = inject(WellDoneService);

  protected readonly exitLink = SettingsPaymentRoute.List;
  /**
   * begin() needs a finished load(): it reads the entity, the owners and the bank type only once.
   */
  protected readonly page = new WizardPage({ param: null, load: () => this.draft.load(), begin: () => this.begin() });
  /**
   * Unset until begin() has run, despite the "!", so nothing may read it earlier.
   */
  protected forms!: StripeConnectWizardForms;

  constructor() {
    inject(BreadcrumbService).addLinkCrumb($localize`Set up online payments`);
  }

  private begin(): Wizard {
    const { draft } = this;
    const bankType = draft.isInstant() ? BankType.Instant : BankType.Manual;
    // Two known owners give true. None gives null and not false, because the question is then
    // still open and must not look like a "No".
    this.forms = wizardForms(draft.entity(), draft.holder, bankType, draft.owners().length > 0 || null);
    const steps = stripeConnectWizardSteps(draft, this.forms, { addOwner: () => this.addOwner(), addBank: () => this.addBank() });
    return new Wizard({
      categories: {
        [Category.Details]: $localize`Details`,
        [Category.CompanyOwner]: $localize`Company owners`,
        [Category.BankAccount]: $localize`Bank account`,
      },
      steps,
      isBackResetCompleted: false,
      savedBy: 'step',
      // The id is looked up on leaving, since the account is opened only by the first save. Before
      // that there is nothing to take back.
      leave: () => (draft.id ? draft.giveUp() : undefined),
      send: () => draft.submit(),
      sent: () => this.finish(),
    });
  }

  /**
   * The new owner goes into a new array, because a signal doesn't notify when it gets the same one
   * again. The steps that ask for and list owners depend on this. Without an owner the draft stays
   * as it is and the result is false.
   */
  private async addOwner(): Promise<boolean> {
    const owner = await this.accountActions.addOwner(this.draft.id);
    if (owner) this.draft.owners.update((owners) => [...owners, owner]);
    return !!owner;
  }

  /**
   * The id must exist by now, which the details step sees to. isInstant is a signal, so it still
   * works when taken out of the draft.
   */
  private addBank(): Promise<boolean> {
    const { id, isInstant } = this.draft;
    return isInstant() ? this.bankActions.addInstantBank(id) : this.bankActions.addBank(id);
  }

  /**
   * Other accounts decide the type: if the list held only this account, or none, it is General;
   * with one other id in it, Complete. The modal is requested before goOn() starts the navigation
   * that it waits for, so keep this order. Its code is imported only here, at the end.
   */
  private finish(): void {
    this.wellDoneService.openAfterNavigate(
      import('./stripe-connect-well-done-modal.component').then((file) => file.StripeConnectWellDoneModalComponent),
      { type: this.draft.isFurther() ? StripeConnectWellDoneType.Complete : StripeConnectWellDoneType.General },
    );
    this.wayBack.goOn(StripeConnectAccountRoute.Bank);
  }
}
