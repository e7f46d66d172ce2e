/*
 * Holds the wizard's form and the lease draft on the host, and saves the draft one category at a
 * time. The first save of the tenants creates the lease and puts its id into the route; later
 * saves update it by that id. Hence tenants must be saved before the other categories, unless the
 * route already brought an id. Loading refreshes the lease and insurance signals from the host,
 * and activation starts with such a load.
 */
import type { HttpContext } from '@angular/common/http';
import { Injectable, inject, signal } from '@angular/core';
import { UserService } from '@app/core/user/user.service';
import { LeaseDateService } from '@app/features/accounting/recurring/api/lease-date.service';
import { DateFormatService } from '@app/ui/services/dates/date-format.service';
import { UIRouter } from '@uirouter/core';
import { firstValueFrom } from 'rxjs';
import { LandlordLeaseApi } from '../api/landlord-lease.api';
import type { ActivatedLease, LandlordLease, LeaseInsuranceBody, LeaseResidentBody } from '../api/lease-write';
import { ScenarioMode } from '../scenario/scenario-mode';
import { OtherTenantsService } from '../shared/other-tenants.service';
import { LeaseWizardDataMapper } from './lease-wizard-data.mapper';
import { LeaseWizardCategory as Category } from './lease-wizard-step';
import { LeaseWizardForm } from './lease-wizard.form';

/**
 * The order in which the enum declares its categories counts here: save derives step_info from the
 * position in this list.
 */
const order = Object.values(Category);

/** The lease that the wizard writes, one category after another. Its id stands in the address, for the next visit. */
@Injectable()
export class LeaseWizardDraft {
  private readonly landlordLeaseApi = inject(LandlordLeaseApi);
  private readonly leaseDateService = inject(LeaseDateService);
  private readonly otherTenantsService = inject(OtherTenantsService);
  private readonly router = inject(UIRouter);

  /**
   * Without settings for accounting the grace period is undefined, and the form has to cope with
   * that.
   */
  readonly form = new LeaseWizardForm(inject(DateFormatService).today(), inject(UserService).settings()?.accounting?.late_fee_grace_period);
  readonly lease = signal<LandlordLease | undefined>(undefined);
  readonly insurance = signal<LeaseInsuranceBody>({});

  /**
   * Undefined on a fresh visit, until saveTenants has created the lease. The initializer reads the
   * router, so that field must stay above this one.
   */
  id = this.router.globals.params['lease_id'] as number | string | undefined;

  /**
   * Needs an id. Replaces whatever the lease and insurance signals held.
   */
  async load(context?: HttpContext): Promise<LandlordLease> {
    const lease = await firstValueFrom(this.landlordLeaseApi.getItem(this.id!, context));
    const { is_insurance_required, insurance_details, residents, property_unit } = lease;
    const { amount } = this.form.rent.controls;
    // The unit's price is only a suggestion: an amount already entered stays, and a price of 0
    // leaves the field empty instead of showing 0.
    if (!amount.value) amount.setValue(property_unit.price || null);
    this.lease.set(lease);
    this.insurance.set({ is_insurance_required, insurance_details, residents });
    return lease;
  }

  save(category: Category): Promise<unknown> {
    const place = order.indexOf(category);
    // Marks the saved category and those before it as done. At index 2, for example, residents,
    // transactions and notification are true and insurance is false.
    const step_info = { residents: true, transactions: place > 0, notification: place > 1, insurance: place > 2 };
    const id = this.id!;
    switch (category) {
      case Category.Tenants:
        return this.saveTenants({ ...LeaseWizardDataMapper.getPropertyTenantData(this.form), step_info });
      case Category.Transactions:
        return this.landlordLeaseApi.transactionUpdate(id, {
          ...LeaseWizardDataMapper.getTransactionData(this.form, this.leaseDateService),
          step_info,
        });
      case Category.ExtraFee:
        return this.landlordLeaseApi.notificationUpdate(id, { ...LeaseWizardDataMapper.getLateFeeData(this.form), step_info });
      case Category.Insurance:
        return this.landlordLeaseApi.insuranceUpdate(id, { ...this.insurance(), step_info });
    }
  }

  /** False when somebody lives there, and nobody else shall move in. */
  async activate(): Promise<ActivatedLease | false> {
    // Loads again, so that the question about other tenants and the activation rest on the lease
    // as the host has it now.
    const lease = await this.load();
    return (await this.otherTenantsService.confirm(lease.unit_id, lease)) && this.landlordLeaseApi.activate(lease.id);
  }

  private async saveTenants(body: LeaseResidentBody): Promise<void> {
    if (this.id) {
      await this.landlordLeaseApi.residentUpdate(this.id, body);
    } else {
      this.id = (await this.landlordLeaseApi.create({ ...body, flow: ScenarioMode.Simple })).id;
      // Replaces the history entry, so that the back button doesn't return to the address without
      // an id, where the wizard would start another lease.
      await this.router.stateService.go('.', { lease_id: this.id }, { location: 'replace' });
    }
    await this.load();
  }
}
