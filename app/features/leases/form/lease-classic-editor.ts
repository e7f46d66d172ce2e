/*
 * Holds one lease while it is created, drafted or edited on a single page, and saves it part by
 * part. `show` spreads a stored lease over the signals and forms and remembers what the forms
 * would send. Saving terms, charges or fees sends that part, marks its form pristine and loads the
 * lease again; in `edit` mode just the differences from what was remembered go out. A lease has to
 * be loaded before charges, fees or activation, because these read `lease` without a check. Forms
 * with unsaved entries survive a reload.
 */
import { type HttpContext, HttpErrorResponse } from '@angular/common/http';
import { Injectable, type Signal, computed, inject, signal } from '@angular/core';
import { FormControl } from '@angular/forms';
import { errorBody } from '@app/core/http/error-body';
import { withoutNotice } from '@app/core/http/request-context';
import { PermissionAction } from '@app/core/permissions/permission-action';
import { PermissionSection } from '@app/core/permissions/permission-section';
import { permissionSignal } from '@app/core/permissions/permission-signal';
import { UserService } from '@app/core/user/user.service';
import { ApplicationJsonApi } from '@app/features/applications/api/application-json.api';
import type { ApplicationActionType } from '@app/features/applications/api/information-request';
import { LeaseDateService } from '@app/features/accounting/recurring/api/lease-date.service';
import { getChangedFields } from '@app/ui/forms/model/get-changed-fields';
import { Currency } from '@app/ui/services/currency/currency.options';
import { DateFormatService } from '@app/ui/services/dates/date-format.service';
import { UIRouter } from '@uirouter/core';
import { firstValueFrom } from 'rxjs';
import { LandlordLeaseApi } from '../api/landlord-lease.api';
import { LeaseStatusHelper } from '../api/lease';
import { LeaseRules } from '../api/lease-rules';
import type { ActivatedLease, LandlordLease, LeaseStepInfo, LeaseTenant } from '../api/lease-write';
import type { LeaseInsuranceData } from '../insurance/lease-insurance-form.component';
import { LeaseInsuranceService } from '../insurance/lease-insurance.service';
import { ScenarioMode } from '../scenario/scenario-mode';
import { OtherTenantsService } from '../shared/other-tenants.service';
import { LeaseApplicationMapper, leaseApplicationQuery } from './lease-application.mapper';
import { LeaseClassicActionService } from './lease-classic-action.service';
import type { LeaseClassicMode } from './lease-classic-mode';
import { LeaseClassicMapper } from './lease-classic.mapper';
import { LeaseClassicLateFeeForm } from './models/lease-classic-late-fee.form';
import { LeaseClassicPropertyForm } from './models/lease-classic-property.form';
import { LeaseClassicRenewalFeeForm } from './models/lease-classic-renewal-fee.form';
import { LeaseClassicTransactionForm } from './models/lease-classic-transaction.form';

/** The lease of the one-page form: what is stored of it, what is entered, and how each part is saved. */
@Injectable()
export class LeaseClassicEditor {
  private readonly applicationApi = inject(ApplicationJsonApi);
  protected readonly landlordLeaseApi = inject(LandlordLeaseApi);
  private readonly leaseClassicActionService = inject(LeaseClassicActionService);
  private readonly leaseInsuranceService = inject(LeaseInsuranceService);
  protected readonly otherTenantsService = inject(OtherTenantsService);
  /**
   * A copy taken at construction, so later navigation doesn't change the ids read from it.
   */
  private readonly params = { ...inject(UIRouter).globals.params };
  /**
   * `Number(undefined)` is NaN, so a missing id becomes null here, and undefined in `id`.
   */
  private readonly applicationId = Number(this.params['application_id']) || null;
  protected readonly today = inject(DateFormatService).today();
  protected readonly userService = inject(UserService);

  /**
   * Fields are initialised from top to bottom: `today` and `params` must stand above the forms
   * that take them.
   */
  readonly propertyForm = new LeaseClassicPropertyForm(this.today, this.params);
  readonly transactionForm = new LeaseClassicTransactionForm(inject(LeaseDateService), this.today);
  readonly lateFeeForm = new LeaseClassicLateFeeForm(this.userService.master().settings?.accounting);
  readonly renewalFeeForm = new LeaseClassicRenewalFeeForm();
  readonly insurance = new FormControl<LeaseInsuranceData>({}, { nonNullable: true });

  /** Of a new lease, once its first part is saved: also when it can't be read then. */
  readonly id = signal(Number(this.params['lease_id']) || undefined);
  readonly lease = signal<LandlordLease | undefined>(undefined);
  readonly clients = signal<readonly LeaseTenant[]>([]);
  /** An earlier visit has begun it. */
  private readonly isOpened = !!this.id();

  /**
   * A draft begun on this visit stays `create` even after it has an id, while one opened by its id
   * is `draft`. An opened lease counts as `draft` until it is loaded; past the draft status it is
   * `edit`.
   */
  readonly mode: Signal<LeaseClassicMode> = computed(() => {
    const lease = this.lease();
    if (lease && !LeaseStatusHelper.isDraft(lease.lease_status)) return 'edit';
    return this.isOpened ? 'draft' : 'create';
  });
  readonly currency = computed(() => this.lease()?.property.currency ?? Currency.USA);
  /**
   * True also without a lease or a rent charge, since `!undefined` is true; a rent marked
   * `is_zero` turns it off.
   */
  readonly isRecurring = computed(() => !this.lease()?.lease_transactions.rent?.meta.is_zero);
  readonly isInsurance = computed(() => !!this.lease() && this.leaseInsuranceService.isAvailable(this.lease()!));
  /** Without that, nobody knows the accounts to choose from. */
  readonly mayReadBooks = permissionSignal({ section: PermissionSection.Accounting, action: PermissionAction.View });
  readonly hasManagementFee = computed(() => this.isRecurring() && this.userService.isPM());

  /** Why a renewal proposes this rent. */
  readonly rentNote = signal('');
  readonly hasRenewalFee = computed(() => this.mode() === 'renew' && this.userService.isPM());

  /** What the forms would send of the lease. */
  protected readonly bodies = {
    // `getRawValue` includes disabled controls; the `.value` used for the fees leaves them out.
    terms: () => LeaseClassicMapper.getPropertyTenantData(this.propertyForm.formGroup.getRawValue()),
    charges: () => LeaseClassicMapper.getTransactionData(this.lease()!, this.transactionForm.formGroup.getRawValue()),
    fees: () => LeaseClassicMapper.getLateFeeData(this.lateFeeForm.formGroup.value, this.lease()!.lease_type),
  };
  /**
   * The bodies as they were when a form last matched the stored lease; `changesOf` compares with
   * them.
   */
  private readonly loaded: { [Part in keyof typeof this.bodies]?: ReturnType<(typeof this.bodies)[Part]> } = {};

  /** Something is entered, and not saved. */
  get isChanged(): boolean {
    return (
      [this.propertyForm, this.transactionForm, this.lateFeeForm, this.renewalFeeForm].some(({ formGroup }) => formGroup.dirty) ||
      this.insurance.dirty
    );
  }

  /** A new lease gets the next number, and the tenant or the application from whose page the user comes. */
  async begin(): Promise<void> {
    const { name, resident_ids } = this.propertyForm.formGroup.controls;
    const tenant = Number(this.params['id']);
    if (tenant) resident_ids.setValue([tenant]);
    // Both requests run side by side. The number is entered once both are through, so a failure of
    // either leaves the name untouched.
    const [{ number }] = await Promise.all([firstValueFrom(this.landlordLeaseApi.number()), this.takeOverApplication()]);
    name.setValue(String(number));
  }

  private async takeOverApplication(): Promise<void> {
    if (!this.applicationId) return;
    const application = await firstValueFrom(this.applicationApi.getItem(this.applicationId, leaseApplicationQuery));
    const actionType = this.params['action_type'] as ApplicationActionType;
    this.propertyForm.begin(LeaseApplicationMapper.getDataFromApplication(application, actionType));
  }

  async load(context?: HttpContext): Promise<LandlordLease> {
    // When this request fails, signals and forms keep what they had, since `show` comes after it.
    const lease = await firstValueFrom(this.landlordLeaseApi.getItem(this.id()!, context));
    this.show(lease);
    return lease;
  }

  protected show(lease: LandlordLease): void {
    const clients = lease.residents.map(({ user_client }) => user_client);
    const { is_insurance_required, insurance_details, residents } = lease;
    // Must come before the bodies are built below: `charges` and `fees` read this signal.
    this.lease.set(lease);
    this.clients.set(clients);
    // What is entered in another part, and not saved yet, stays.
    if (this.propertyForm.formGroup.pristine) this.propertyForm.setFromLease(lease);
    // Entered charges stay, but the form still gets the current lease and clients.
    if (this.transactionForm.formGroup.pristine) this.transactionForm.setFromLease(lease, clients);
    else this.transactionForm.setClients(lease, clients);
    if (this.lateFeeForm.formGroup.pristine) this.lateFeeForm.setFromLease(lease);
    if (this.insurance.pristine) this.insurance.setValue({ is_insurance_required, insurance_details, residents });
    // Taken from the filled form and not from the lease, so that conversions by form and mapper
    // don't count as changes. A dirty form keeps its former baseline.
    if (this.propertyForm.formGroup.pristine) this.loaded.terms = this.bodies.terms();
    if (this.transactionForm.formGroup.pristine) this.loaded.charges = this.bodies.charges();
    // Those of the account are proposed to a lease without its own.
    const isProposed = !lease.late_fee_settings;
    // With null as the baseline, proposed late fees differ from it and can be sent with the next
    // save, though nobody has touched them.
    if (this.lateFeeForm.formGroup.pristine)
      this.loaded.fees = isProposed ? { ...this.bodies.fees(), late_fee_settings: null } : this.bodies.fees();
  }

  /** Of a lease that runs, only what was changed is sent: somebody else may have changed the rest. */
  private changesOf<Part extends keyof typeof this.bodies>(part: Part): Partial<ReturnType<(typeof this.bodies)[Part]>> {
    // In `edit` mode, moving the end from 02/01/2026 to 05/01/2026 and nothing else leaves just
    // `rent_to` of the terms; in `create` and `draft` the whole part goes out.
    const now = this.bodies[part]() as ReturnType<(typeof this.bodies)[Part]>;
    return this.mode() === 'edit' ? getChangedFields(this.loaded[part], now) : now;
  }

  async savePropertyTenant(step_info: LeaseStepInfo): Promise<void> {
    const id = this.id();
    if (id) await this.landlordLeaseApi.residentUpdate(id, { ...this.changesOf('terms'), step_info });
    else {
      const begun = { ...this.bodies.terms(), step_info, flow: ScenarioMode.Advance, application_id: this.applicationId };
      // Stored before the reload: if that fails, the next save finds an id and updates instead of
      // creating a second lease.
      this.id.set((await this.landlordLeaseApi.create(begun)).id);
    }
    // Has to precede the reload, since `show` refills pristine forms and renews their baseline,
    // and passes over dirty ones.
    this.propertyForm.formGroup.markAsPristine();
    await this.load();
  }

  /** False when the lease has to end later: the user has been asked, and saves again. */
  async saveTransactions(step_info: LeaseStepInfo): Promise<boolean> {
    // The end belongs to the terms but goes along with the charges, which may be refused because
    // of it. Unchanged in `edit` mode, it is undefined, and JSON leaves it out.
    const { rent_to } = this.changesOf('terms');
    const lease_transactions = this.changesOf('charges');
    const send = (context: HttpContext) =>
      this.landlordLeaseApi.transactionUpdate(this.id()!, { lease_transactions, rent_to, step_info }, context);
    if (!(await this.askForLaterEnd(send))) return false;
    this.transactionForm.formGroup.markAsPristine();
    await this.load();
    return true;
  }

  /** The dialog says what is wrong, and the form whatever else is refused. */
  protected async askForLaterEnd(send: (context: HttpContext) => Promise<unknown>): Promise<boolean> {
    try {
      await send(withoutNotice());
      return true;
    } catch (error) {
      const { errors } = errorBody(error);
      // Anything but a refused `rent_to` goes on to the caller, as a dialog about the end couldn't
      // settle it.
      if (!(error instanceof HttpErrorResponse) || !errors?.['rent_to']) throw error;
      // The dialog starts from the end as entered, which may differ from the stored one.
      const lease = { ...this.lease()!, rent_to: this.bodies.terms().rent_to };
      const later = await this.leaseClassicActionService.provideNewRentTo(lease, errors);
      // `patchValue` doesn't mark the form dirty, so a pristine one is refilled from the stored
      // lease after the next successful save. A dismissed dialog leaves the end as it is, and the
      // result is false as well.
      if (later) this.propertyForm.formGroup.patchValue({ rent_to: later });
      return false;
    }
  }

  async saveExtraFees(step_info: LeaseStepInfo): Promise<void> {
    await this.landlordLeaseApi.notificationUpdate(this.id()!, { ...this.changesOf('fees'), step_info });
    this.lateFeeForm.formGroup.markAsPristine();
    await this.load();
  }

  saveInsurance(step_info: LeaseStepInfo): Promise<unknown> {
    // Insurance has no entry in `bodies`, so its whole value is sent whatever the mode.
    return this.landlordLeaseApi.insuranceUpdate(this.id()!, { ...this.insurance.value, step_info });
  }

  /** Whether a stored lease can be worked on here. */
  isAllowed({ lease_status }: LandlordLease): boolean {
    return LeaseRules.canEdit(lease_status);
  }

  /** False when somebody lives there, and nobody else shall move in. */
  async activate(): Promise<ActivatedLease | false> {
    const lease = this.lease()!;
    // A lease in `edit` mode is past its draft, so the question about other tenants is skipped.
    // Otherwise a refusal there returns before anything is activated.
    const isMovingIn = this.mode() !== 'edit';
    if (isMovingIn && !(await this.otherTenantsService.confirm(lease.unit_id, lease))) return false;
    return this.landlordLeaseApi.activate(lease.id);
  }
}
