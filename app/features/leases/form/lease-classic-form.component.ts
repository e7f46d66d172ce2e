import { HttpContext } from '@angular/common/http';
import { ChangeDetectionStrategy, Component, computed, effect, inject, untracked, viewChild } from '@angular/core';
import { NOT_FOUND_REDIRECT } from '@app/core/http/request-context';
import { RouterLinkDirective } from '@app/core/links/router-link.directive';
import { BreadcrumbService } from '@app/core/router/breadcrumb.service';
import { WayBack } from '@app/core/router/way-back';
import { PermissionAction } from '@app/core/permissions/permission-action';
import { PermissionSection } from '@app/core/permissions/permission-section';
import { permissionSignal } from '@app/core/permissions/permission-signal';
import { TenantRoute } from '@app/features/contacts/contact/api/contact-route';
import { PropertyNamePipe } from '@app/features/properties/pickers/property-name.pipe';
import { BtnDefaultDirective } from '@app/ui/buttons/btn-default.directive';
import { BtnDirective } from '@app/ui/buttons/btn.directive';
import { WellDoneService } from '@app/ui/modal/well-done/well-done.service';
import { NotifyService } from '@app/ui/notify/notify.service';
import { KsWizardExtraDirective, KsWizardStepDirective, WizardLayoutComponent } from '@app/ui/patterns/wizard/wizard-layout.component';
import { WizardPage } from '@app/ui/patterns/wizard/wizard-page';
import { Wizard } from '@app/ui/wizard/wizard';
import { UIRouter } from '@uirouter/core';
import { LeaseActionService } from '../api/lease-action.service';
import type { ActivatedLease, LandlordLease, LeaseStepInfo } from '../api/lease-write';
import type { LeaseInsuranceData } from '../insurance/lease-insurance-form.component';
import { getLeaseExitLink } from '../shared/lease-exit-link';
import { LeaseClassicEditor } from './lease-classic-editor';
import type { LeaseClassicMode } from './lease-classic-mode';
import { LeaseClassicCategory as Category } from './lease-classic-step';
import { leaseClassicSteps } from './lease-classic-steps';
import { LeaseClassicDepositComponent } from './sections/lease-classic-deposit.component';
import { LeaseClassicInsuranceComponent } from './sections/lease-classic-insurance.component';
import { LeaseClassicInvoicingTypeComponent } from './sections/lease-classic-invoicing-type.component';
import { LeaseClassicLateFeeComponent } from './sections/lease-classic-late-fee.component';
import { LeaseClassicManagementFeeComponent } from './sections/lease-classic-management-fee.component';
import { LeaseClassicOtherTransactionComponent } from './sections/lease-classic-other-transaction.component';
import { LeaseClassicPropertyComponent } from './sections/lease-classic-property.component';
import { LeaseClassicRenewPropertyComponent } from './sections/lease-classic-renew-property.component';
import { LeaseClassicRenewalFeeComponent } from './sections/lease-classic-renewal-fee.component';
import { LeaseClassicRentComponent } from './sections/lease-classic-rent.component';
import { LeaseClassicResidentComponent } from './sections/lease-classic-resident.component';
import { LeaseClassicUtilitiesComponent } from './sections/lease-classic-utilities.component';

const titles: Record<Category, string> = {
  [Category.PropertyTenant]: $localize`Property and tenants`,
  [Category.Transaction]: $localize`Transactions`,
  [Category.ExtraFee]: $localize`Extra fees`,
  [Category.AdditionalServices]: $localize`Additional services`,
};

const savedTexts: Record<Category, string> = {
  [Category.PropertyTenant]: $localize`Property and tenants have been saved`,
  [Category.Transaction]: $localize`Transactions have been saved`,
  [Category.ExtraFee]: $localize`Extra fees have been saved`,
  [Category.AdditionalServices]: $localize`Additional services have been saved`,
};

const MOVE_IN = $localize`Complete move in`;
const finishTexts: Record<LeaseClassicMode, string> = {
  create: MOVE_IN,
  draft: MOVE_IN,
  edit: $localize`Update`,
  renew: $localize`Renew lease`,
};

/** Moves somebody in, completes a draft, changes a running lease or renews it, with all that a lease can have. */
@Component({
  selector: 'lease-classic-form',
  changeDetection: ChangeDetectionStrategy.OnPush,
  imports: [
    BtnDefaultDirective,
    BtnDirective,
    KsWizardExtraDirective,
    KsWizardStepDirective,
    LeaseClassicDepositComponent,
    LeaseClassicInsuranceComponent,
    LeaseClassicInvoicingTypeComponent,
    LeaseClassicLateFeeComponent,
    LeaseClassicManagementFeeComponent,
    LeaseClassicOtherTransactionComponent,
    LeaseClassicPropertyComponent,
    LeaseClassicRenewPropertyComponent,
    LeaseClassicRenewalFeeComponent,
    LeaseClassicRentComponent,
    LeaseClassicResidentComponent,
    LeaseClassicUtilitiesComponent,
    PropertyNamePipe,
    RouterLinkDirective,
    WizardLayoutComponent,
  ],
  templateUrl: './lease-classic-form.component.html',
  // A renewal brings its own.
  providers: [
    {
      provide: LeaseClassicEditor,
      useFactory: () => inject(LeaseClassicEditor, { optional: true, skipSelf: true }) ?? new LeaseClassicEditor(),
    },
  ],
})
export class LeaseClassicFormComponent {
  protected readonly editor = inject(LeaseClassicEditor);
  private readonly leaseActionService = inject(LeaseActionService);
  private readonly notifyService = inject(NotifyService);
  private readonly router = inject(UIRouter);
  private readonly wayBack = inject(WayBack);
  private readonly wellDoneService = inject(WellDoneService);

  protected readonly exitLink = getLeaseExitLink(this.router.globals.params);
  protected readonly page = new WizardPage<LandlordLease | null, ActivatedLease>({
    param: null,
    load: () => this.load(),
    begin: (lease) => this.begin(lease),
  });
  private readonly wizard = this.page.wizard;

  private readonly insurance = viewChild(LeaseClassicInsuranceComponent);
  private readonly mayDelete = permissionSignal({ section: PermissionSection.Leases, action: PermissionAction.Delete });
  protected readonly isRenewal = computed(() => this.editor.mode() === 'renew');
  /** A new lease that is stored already. */
  protected readonly isBegun = computed(() => this.editor.mode() === 'create' && !!this.editor.lease());
  protected readonly isRemovable = computed(() => this.isBegun() && this.mayDelete() && !this.wizard()?.previous());

  constructor() {
    const crumb = this.isRenewal() ? $localize`Renew lease` : this.editor.id() ? $localize`Lease` : $localize`Move in`;
    inject(BreadcrumbService).addLinkCrumb(crumb);
  }

  /** Keeps what is there, for another day. */
  protected async saveAsDraft(): Promise<void> {
    if (!(await this.leaseActionService.saveDraft())) return;
    await this.wizard()!.saveThen(() => {
      this.wizard()!.isCompleted.set(true);
      this.open(this.editor.lease()!);
    });
  }

  protected changeInsurance(data: LeaseInsuranceData): void {
    this.editor.insurance.setValue(data);
    this.editor.insurance.markAsDirty();
  }

  private async load(): Promise<LandlordLease | null | void> {
    if (!this.editor.id()) {
      await this.editor.begin();
      return null;
    }
    const lease = await this.editor.load(new HttpContext().set(NOT_FOUND_REDIRECT, { routerLink: this.exitLink }));
    if (this.editor.isAllowed(lease)) return lease;
    this.open(lease);
  }

  private begin(lease: LandlordLease | null): Wizard<ActivatedLease> {
    const { residents, transactions, notification, insurance } = lease?.step_info ?? {};
    const completed: Record<string, boolean | undefined> = {
      [Category.PropertyTenant]: residents,
      [Category.Transaction]: transactions,
      [Category.ExtraFee]: notification,
      [Category.AdditionalServices]: insurance,
    };
    const steps = leaseClassicSteps(this.editor, (category) => this.save(category));
    const wizard = new Wizard<ActivatedLease>({
      categories: titles,
      steps: steps.map((step) => ({ ...step, isCompleted: completed[step.category] })),
      finishText: finishTexts[this.editor.mode()],
      isBackResetCompleted: false,
      isWholeCategory: true,
      isChanged: () => this.editor.isChanged,
      // Whoever leaves a new lease gives it up, unless they save it as a draft.
      leave: () => (this.isBegun() && this.mayDelete() ? this.leaseActionService.deleteDraft(this.editor.id()!) : undefined),
      send: () => this.editor.activate(),
      sent: (activated) => this.finish(activated),
    });
    const { category_id } = this.router.globals.params;
    if (wizard.categories().some(({ id, progress }) => id === category_id && progress === 100)) wizard.goToCategory(category_id);
    // By its id: a transition to the same address would take back the one that follows the last save.
    const category = computed(() => wizard.category().id);
    effect(() => {
      const params = { lease_id: this.editor.id(), category_id: category() };
      if (!untracked(wizard.isCompleted)) void this.router.stateService.go('.', params, { location: 'replace' });
    });
    return wizard;
  }

  private async save(category: Category): Promise<unknown> {
    const step_info = this.getStepInfo(category);
    const saves: Record<Category, () => Promise<unknown>> = {
      [Category.PropertyTenant]: () => this.editor.savePropertyTenant(step_info),
      [Category.Transaction]: () => this.editor.saveTransactions(step_info),
      [Category.ExtraFee]: () => this.editor.saveExtraFees(step_info),
      [Category.AdditionalServices]: async () =>
        (await this.insurance()!.form().validateInsurance()) && this.editor.saveInsurance(step_info),
    };
    const isSaved = (await saves[category]()) !== false;
    const isLast = this.wizard()!.categories().at(-1)!.id === category;
    if (isSaved && !isLast && !this.isRenewal()) this.notifyService.hint(savedTexts[category]);
    return isSaved;
  }

  private getStepInfo(left: Category): LeaseStepInfo {
    const isDone = (category: Category) =>
      category === left ||
      this.wizard()!
        .categories()
        .some(({ id, progress }) => id === category && progress === 100);
    return {
      residents: isDone(Category.PropertyTenant),
      transactions: isDone(Category.Transaction),
      notification: isDone(Category.ExtraFee),
      insurance: isDone(Category.AdditionalServices),
    };
  }

  private finish(activated: ActivatedLease): void {
    if (this.isRenewal()) {
      this.wellDoneService.openAfterNavigate(
        import('./dialogs/lease-renew-well-done-modal.component').then((file) => file.LeaseRenewWellDoneModalComponent),
        activated,
      );
    } else if (this.editor.mode() === 'edit') {
      this.wellDoneService.openAfterNavigate(
        import('./dialogs/lease-edit-well-done-modal.component').then((file) => file.LeaseEditWellDoneModalComponent),
        activated,
      );
    } else {
      this.wellDoneService.openAfterNavigate(
        import('../shared/lease-move-in-well-done-modal.component').then((file) => file.LeaseMoveInWellDoneModalComponent),
        activated,
      );
    }
    this.open(activated);
  }

  private open({ id, tenant }: { id: number; tenant: { id: number } | null }): void {
    this.wayBack.goOn(TenantRoute.LeaseView(tenant!.id, id));
  }
}
