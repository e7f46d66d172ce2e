import { FormControl, FormGroup } from '@angular/forms';
import type { UserSettings } from '@app/core/user/user';
import { UtilityCategories } from '@app/features/properties/api/utility-categories';
import { FormModel } from '@app/ui/forms/model/form-model';
import type { UtilityPayers } from '../../api/lease';
import type { LandlordLease } from '../../api/lease-write';
import { LeaseWizardLateFeeForm } from '../../shared/late-fee.form';
import { LeaseClassicManagementFeeForm } from './lease-classic-management-fee.form';

const newPayers = () =>
  new FormGroup(
    Object.fromEntries(
      UtilityCategories.utilityKeys.map((key) => [key, new FormControl<UtilityPayers[string]>('null', { nonNullable: true })]),
    ),
  );

/** What comes beside rent and deposits: late fees, the fee of a property manager, and who pays which utility. */
export class LeaseClassicLateFeeForm extends FormModel {
  private readonly fees;
  override readonly formGroup;

  constructor(private readonly accountSettings: UserSettings['accounting']) {
    super();
    this.fees = new LeaseWizardLateFeeForm(accountSettings?.late_fee_grace_period);
    this.formGroup = new FormGroup({
      ...this.fees.formGroup.controls,
      management_fee_settings: new LeaseClassicManagementFeeForm().formGroup,
      options_utilities_payers: newPayers(),
    });
  }

  setFromLease({ property_unit, options_utilities_payers, management_fee_settings, ...lease }: LandlordLease): void {
    this.fees.setFromLease({ ...lease, late_fee_settings: lease.late_fee_settings ?? this.accountSettings?.late_fee_settings ?? {} });
    if (management_fee_settings) this.formGroup.patchValue({ management_fee_settings });
    // What the lease says holds over what is known of the home, and nothing stays of one that was chosen before.
    const payers = { ...newPayers().value, ...property_unit.options_utilities_payers, ...options_utilities_payers };
    this.formGroup.patchValue({ options_utilities_payers: payers });
  }
}
