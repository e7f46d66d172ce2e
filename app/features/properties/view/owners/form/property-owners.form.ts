/*
 * Holds the whole form for the ownership of a property and keeps its parts consistent. Data comes
 * in through setOwners and then setFromProperty; afterwards rows are added and removed through the
 * model. A listener on the rows reacts when their number changes: it gives a sole remaining owner
 * the full share and allows distributions only while there are rows. The number seen last is kept
 * in `count`, which tells a removal from an addition.
 */
import { FormControl, FormGroup, Validators } from '@angular/forms';
import { FormModel } from '@app/ui/forms/model/form-model';
import { FormRows } from '@app/ui/forms/model/form-rows';
import { NamedFormats } from '@app/ui/services/dates/date-formats.options';
import { toDateTime } from '@app/ui/services/dates/date-time';
import type { PropertyOwner, PropertyOwnership } from '../../../api/ownership';
import { PropertyDistributionForm } from './property-distribution.form';
import { PropertyFeeForm, PropertyManagementFeeForm } from './property-fee.form';

/**
 * The day for a net distribution that has none saved.
 */
const DISTRIBUTION_DAY = 1;

/**
 * An empty share is null and fails as required until it is filled in. The limits apply to each row
 * by itself.
 */
const newOwner = ({ owner_id, ownership }: Partial<PropertyOwner> = {}) =>
  new FormGroup({
    owner_id: new FormControl(owner_id ?? null, Validators.required),
    ownership: new FormControl(ownership ?? null, [Validators.required, Validators.min(0.01), Validators.max(100)]),
  });

/** To whom a property belongs, what they get, and what they are charged. */
export class PropertyOwnersForm extends FormModel {
  override readonly formGroup = new FormGroup({
    owners: new FormRows(newOwner),
    owner_notes: new FormControl('', { nonNullable: true, validators: Validators.maxLength(300) }),
    flatDistribution: new PropertyDistributionForm(),
    netDistribution: new PropertyDistributionForm(),
    managementFirstRent: new PropertyManagementFeeForm(),
    managementGoingRent: new PropertyManagementFeeForm(),
    renewalFee: new PropertyFeeForm(),
    serviceFee: new PropertyFeeForm(),
  });

  /** How many owners there were before the latest change. */
  private count = 0;

  constructor() {
    super();
    const { owners } = this.formGroup.controls;
    owners.valueChanges.subscribe(() => {
      // Typing in a row also arrives here, but the number of rows is then the same.
      if (owners.length === this.count) return;
      const isLess = owners.length < this.count;
      // Has to be stored before the share is set below: setValue makes the rows emit again, and
      // that nested call must find an equal count and return.
      this.count = owners.length;
      // Whoever remains alone has all of it.
      if (isLess && this.count === 1) owners.at(0).controls.ownership.setValue(100);
      this.fitDistributions();
    });
    // There are no rows yet, so both distributions begin switched off and disabled.
    this.fitDistributions();
  }

  /**
   * Meant to run after setOwners. The other way round, a property without owners would have its
   * distribution switches reset to false after they were filled.
   */
  setFromProperty(property: Partial<PropertyOwnership>, today = toDateTime()): void {
    const { flatDistribution, netDistribution, ...fees } = this.formGroup.controls;
    const { flatDistributionRecurring: flat, netDistributionRecurring: net, ownerSettings: settings } = property;
    // One that runs keeps its start. A new one is due on the day on which it begins.
    if (flat?.start_date && !flat.end_date) flatDistribution.controls.start_date.disable();
    else flatDistribution.isDayFree = false;
    // Patching writes to a disabled start as well. An ended distribution keeps its old start as
    // the proposal, and today is used when there is none.
    flatDistribution.patchValue({
      amount: flat?.amount ?? null,
      day: flat?.day ?? null,
      start_date: flat?.start_date ?? today.format(NamedFormats.DBDateString),
      isActive: !!property.is_flat_distribution,
    });
    // The reserve is kept in the amount of the net distribution; toBody sends it back as
    // reserve_amount.
    netDistribution.patchValue({
      amount: property.reserve_amount ?? null,
      day: net?.day ?? DISTRIBUTION_DAY,
      isActive: !!property.is_net_distribution,
    });
    // An empty object changes nothing, so a fee without settings keeps the defaults: off, percent,
    // no amount.
    fees.managementFirstRent.patchValue(settings?.management_fee_settings.from_first_rent ?? {});
    fees.managementGoingRent.patchValue(settings?.management_fee_settings.from_going_rent ?? {});
    // The switch is stored apart from the settings and is merged in last. Missing settings spread
    // to nothing.
    fees.renewalFee.patchValue({ ...settings?.renewal_fee_settings, isActive: !!settings?.is_renewal_fee_enabled });
    fees.serviceFee.patchValue({ ...settings?.service_fee_settings, isActive: !!settings?.is_service_fee_enabled });
    fees.owner_notes.setValue(property.owner_notes ?? '');
  }

  /** A property without owners begins with a row for one. */
  setOwners(owners: readonly Partial<PropertyOwner>[]): void {
    // Makes the loaded rows count as added. With the old count, loading one owner over two would
    // look like a removal and overwrite a share of 70 with 100.
    this.count = 0;
    this.formGroup.controls.owners.fill(owners);
    // With no rows the count is still 0, so the listener sees no change and would leave old
    // switches on. The row added next enables them again, switched off.
    if (!owners.length) this.fitDistributions();
    if (!owners.length) this.addOwner();
  }

  addOwner(): void {
    const { owners } = this.formGroup.controls;
    owners.push(newOwner(this.firstShare()));
  }

  removeOwner(index: number): void {
    // The listener does the rest: from two rows to one the share becomes 100, from three to two
    // the shares stay as they are.
    this.formGroup.controls.owners.removeAt(index);
  }

  /** The first one has all of it. */
  readonly firstShare = () => (this.formGroup.controls.owners.length ? {} : { ownership: 100 });

  /** Nothing is distributed to nobody. */
  private fitDistributions(): void {
    const { owners, flatDistribution, netDistribution } = this.formGroup.controls;
    for (const { controls } of [flatDistribution, netDistribution]) {
      if (owners.length) {
        controls.isActive.enable();
      } else {
        // Disabling alone would keep a true in the raw value, from which the request body is
        // built. Enabling later does not bring the old value back.
        controls.isActive.setValue(false);
        controls.isActive.disable();
      }
    }
  }
}
