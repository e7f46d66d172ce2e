/*
 * Runs the move-in wizard from the first question to the activated lease. `page` calls `load`,
 * which fetches a draft if there is one, and then `begin`, which fills the form and builds the
 * wizard from the step list. The form belongs to the draft, which is provided per component and
 * shared by the steps. Answers are sent per category, when its last step is saved, and the
 * finished wizard activates the lease and goes on to its page.
 */
import { HttpContext } from '@angular/common/http';
import { ChangeDetectionStrategy, Component, computed, inject, viewChild } from '@angular/core';
import { takeUntilDestroyed } from '@angular/core/rxjs-interop';
import { NOT_FOUND_REDIRECT } from '@app/core/http/request-context';
import { BreadcrumbService } from '@app/core/router/breadcrumb.service';
import { WayBack } from '@app/core/router/way-back';
import { PermissionAction } from '@app/core/permissions/permission-action';
import { PermissionSection } from '@app/core/permissions/permission-section';
import { PermissionService } from '@app/core/permissions/permission.service';
import { TenantRoute } from '@app/features/contacts/contact/api/contact-route';
import { PropertyHelper } from '@app/features/properties/api/property.helper';
import { ModalService } from '@app/ui/modal/modal.service';
import { WellDoneService } from '@app/ui/modal/well-done/well-done.service';
import { KsWizardStepDirective, WizardLayoutComponent } from '@app/ui/patterns/wizard/wizard-layout.component';
import { WizardPage } from '@app/ui/patterns/wizard/wizard-page';
import { CurrencyService } from '@app/ui/services/currency/currency.service';
import { MediaService } from '@app/ui/services/viewport/media.service';
import { Wizard } from '@app/ui/wizard/wizard';
import type { WizardStep } from '@app/ui/wizard/wizard-options';
import { UIRouter } from '@uirouter/core';
import { LeaseStatusHelper } from '../api/lease';
import { LeaseActionService } from '../api/lease-action.service';
import type { ActivatedLease, LandlordLease } from '../api/lease-write';
import { LeaseInsuranceFormComponent } from '../insurance/lease-insurance-form.component';
import { LeaseInsuranceService } from '../insurance/lease-insurance.service';
import { getLeaseExitLink } from '../shared/lease-exit-link';
import { LeaseDepositFieldsComponent } from '../shared/lease-deposit-fields.component';
import { LeaseHomeComponent } from '../shared/lease-home.component';
import { LeaseTenantShareComponent } from '../shared/lease-tenant-share.component';
import { LeaseWizardSplitListComponent } from '../shared/lease-wizard-split-list.component';
import { LeaseWizardDraft } from './lease-wizard-draft';
import { LeaseWizardDurationComponent } from './lease-wizard-duration.component';
import { LeaseWizardInsuranceChoiceComponent } from './lease-wizard-insurance-choice.component';
import { LeaseWizardLateFeeOptionsComponent } from './lease-wizard-late-fee-options.component';
import { LeaseWizardLateFeeComponent } from './lease-wizard-late-fee.component';
import { LeaseWizardRentRecurringComponent } from './lease-wizard-rent-recurring.component';
import { LeaseWizardCategory as Category, LeaseWizardStep as Step } from './lease-wizard-step';
import { leaseWizardSteps } from './lease-wizard-steps';
import { LeaseWizardTenantComponent } from './lease-wizard-tenant.component';

/** Moves somebody in, one question after another. */
@Component({
  selector: 'lease-wizard',
  changeDetection: ChangeDetectionStrategy.OnPush,
  imports: [
    KsWizardStepDirective,
    LeaseDepositFieldsComponent,
    LeaseHomeComponent,
    LeaseInsuranceFormComponent,
    LeaseTenantShareComponent,
    LeaseWizardDurationComponent,
    LeaseWizardInsuranceChoiceComponent,
    LeaseWizardLateFeeComponent,
    LeaseWizardLateFeeOptionsComponent,
    LeaseWizardRentRecurringComponent,
    LeaseWizardSplitListComponent,
    LeaseWizardTenantComponent,
    WizardLayoutComponent,
  ],
  templateUrl: './lease-wizard.component.html',
  providers: [LeaseWizardDraft],
})
export class LeaseWizardComponent {
  /**
   * Provided by this component, so another opened wizard starts with a draft and a form of its
   * own.
   */
  protected readonly draft = inject(LeaseWizardDraft);
  private readonly currencyService = inject(CurrencyService);
  private readonly leaseActionService = inject(LeaseActionService);
  private readonly leaseInsuranceService = inject(LeaseInsuranceService);
  private readonly isMobile = inject(MediaService).isMobile;
  private readonly modalService = inject(ModalService);
  private readonly permissionService = inject(PermissionService);
  private readonly router = inject(UIRouter);
  private readonly wayBack = inject(WayBack);
  private readonly wellDoneService = inject(WellDoneService);

  protected readonly form = this.draft.form;
  protected readonly exitLink = getLeaseExitLink(this.router.globals.params);
  /**
   * `load` gives the stored draft, null for a new lease, or nothing once it has sent the user on
   * to a lease that isn't a draft.
   */
  protected readonly page = new WizardPage<LandlordLease | null, ActivatedLease>({
    param: null,
    load: () => this.load(),
    begin: (lease) => this.begin(lease),
  });

  /**
   * Undefined unless the insurance form is rendered, so it may be read without a check just while
   * that step is open.
   */
  private readonly insuranceForm = viewChild(LeaseInsuranceFormComponent);
  /**
   * Undefined until the draft holds a lease, as the currency is that of its property.
   */
  protected readonly currency = computed(() => this.draft.lease()?.property.currency);
  protected readonly home = computed(() => {
    const lease = this.draft.lease();
    return lease && PropertyHelper.getName(lease.property, lease.property_unit.name);
  });
  protected readonly tenants = computed(() =>
    this.form
      .clients()
      .map(({ name }) => name)
      .join(', '),
  );

  constructor() {
    inject(BreadcrumbService).addLinkCrumb($localize`Move in`);
    // Subscribed here because `takeUntilDestroyed` without an argument needs an injection context.
    // A stored answer is set without an event and therefore doesn't pass through `insure`.
    this.form.isInsured.valueChanges.pipe(takeUntilDestroyed()).subscribe((isInsured) => this.insure(!!isInsured));
  }

  /**
   * Without an id there is nothing to fetch, and null stands for a new lease. The context names
   * the exit link as the place to go if the lease isn't found.
   */
  private async load(): Promise<LandlordLease | null | void> {
    if (!this.draft.id) return null;
    const lease = await this.draft.load(new HttpContext().set(NOT_FOUND_REDIRECT, { routerLink: this.exitLink }));
    // The wizard takes drafts alone. Otherwise the user goes on to the lease's own page, and the
    // method resolves to undefined.
    if (LeaseStatusHelper.isDraft(lease.lease_status)) return lease;
    this.wayBack.goOn(TenantRoute.LeaseView(lease.tenant!.id, lease.id));
  }

  private begin(lease: LandlordLease | null): Wizard<ActivatedLease> {
    if (lease) {
      this.form.setFromLease(lease);
    } else {
      // Route parameters are text or missing. Number('5') gives 5, while a missing one gives NaN,
      // which `||` turns into null, so that the required validator asks for the home.
      const { id, property_id, unit_id } = this.router.globals.params;
      this.form.home.setValue({ property_id: Number(property_id) || null, unit_id: Number(unit_id) || null });
      // The control is still invalid at this point, with one id and no clients, until `setClients`
      // delivers the record.
      if (id) this.form.tenantIds.setValue([Number(id)]);
    }
    // A new lease has no step info, so all four flags are undefined and its steps count as open.
    const { residents, transactions, notification, insurance } = lease?.step_info ?? {};
    const completed = {
      [Category.Tenants]: residents,
      [Category.Transactions]: transactions,
      [Category.ExtraFee]: notification,
      [Category.Insurance]: insurance,
    };
    const steps = leaseWizardSteps(this.form, {
      isMobile: this.isMobile,
      // The currency is read when a title asks for the amount, because it isn't known while a new
      // lease has no draft.
      money: (amount) => this.currencyService.getAmount(amount, this.currency()),
      // False while the draft holds no lease, so a new lease starts without insurance steps.
      isInsuranceAvailable: () => !!this.draft.lease() && this.leaseInsuranceService.isAvailable(this.draft.lease()!),
    });
    // The type is written out because the initializer refers to `wizard` itself, in `save`. That
    // is fine at runtime, since the callback runs after the assignment.
    const wizard: Wizard<ActivatedLease> = new Wizard({
      categories: {
        [Category.Tenants]: $localize`Property and tenants`,
        [Category.Transactions]: $localize`Rent and deposit`,
        [Category.ExtraFee]: $localize`Late fees`,
        [Category.Insurance]: $localize`Insurance`,
      },
      steps: steps.map((step) => ({
        ...step,
        isCompleted: completed[step.category as Category],
        // The last step is looked up at the time of saving, because answers move it: a no to late
        // fees ends the category at its first question, a one-time fee at the amount.
        save: () => this.save(step, wizard.category().steps.at(-1)!),
      })),
      isCategoryConfirmed: true,
      savedBy: 'category',
      leave: (isClosed) => this.giveUp(isClosed),
      finishText: $localize`Complete move in`,
      send: () => this.draft.activate(),
      sent: (activated) => this.leave(activated),
    });
    return wizard;
  }

  /** Whoever closes the wizard gives up the draft that it has begun. Whoever just goes elsewhere finds it again. */
  private giveUp(isClosed: boolean): Promise<boolean> | undefined {
    const mayDelete = this.permissionService.hasPermission(PermissionSection.Leases, PermissionAction.Delete);
    // Deleting takes a closed wizard, a stored draft and the permission. Without one of these, the
    // user is treated like somebody who goes elsewhere.
    if (isClosed && this.draft.id && mayDelete) return this.leaseActionService.deleteDraft(this.draft.id);
    // Undefined means that there is nothing to ask, as no change would be lost.
    if (!this.page.wizard()?.isChanged) return undefined;
    const description = $localize`Are you sure you want to leave without saving? You will lose any changes made on current section.`;
    return this.modalService.confirmLeave({ description });
  }

  /** What belongs together is sent with the last of its steps. */
  private async save({ id, category }: WizardStep, last: WizardStep): Promise<unknown> {
    // The insurance step has no control in the step list, so its form is validated here. False
    // ends the save before anything is sent.
    if (id === Step.Insurance && !(await this.insuranceForm()!.validateInsurance())) return false;
    // Leaving an earlier step of the category sends nothing, and its answers wait in the form.
    return id === last.id ? this.draft.save(category as Category) : undefined;
  }

  private leave(activated: ActivatedLease): void {
    // Requested before the navigation below, which the modal is to follow. The dynamic import
    // loads its code when it is needed.
    this.wellDoneService.openAfterNavigate(
      import('../shared/lease-move-in-well-done-modal.component').then((file) => file.LeaseMoveInWellDoneModalComponent),
      activated,
    );
    this.wayBack.goOn(TenantRoute.LeaseView(activated.tenant.id, activated.id));
  }

  /** All tenants, until some are chosen. */
  private insure(is_insurance_required: boolean): void {
    // Overwrites the flag of each resident, so a selection made per tenant is lost when the
    // general answer changes. Without a lease, `residents` becomes undefined.
    this.draft.insurance.update((data) => ({
      ...data,
      is_insurance_required,
      residents: this.draft.lease()?.residents.map((resident) => ({ ...resident, is_insurance_required })),
    }));
  }
}
