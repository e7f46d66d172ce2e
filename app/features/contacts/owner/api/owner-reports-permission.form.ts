/*
 * Holds a switch for each report that an owner may be shown, starting from the permissions passed
 * in.
 */
import { FormControl, FormGroup } from '@angular/forms';
import { FormModel } from '@app/ui/forms/model/form-model';
import { ReportType } from '@app/features/reports/api/report-type';
import type { OwnerReportsPermission } from './owner';

export class OwnerReportsPermissionForm extends FormModel {
  /**
   * Has no type of its own: it is inferred from the assignment in the constructor, so the controls
   * stay typed.
   */
  override readonly formGroup;

  constructor(permission: OwnerReportsPermission) {
    super();
    // With `nonNullable`, a reset returns to the permission given at the start instead of null.
    const control = (type: keyof OwnerReportsPermission) => new FormControl(permission[type], { nonNullable: true });
    // The keys are the report types themselves, so the value of the group has the shape of
    // `OwnerReportsPermission` and needs no mapping.
    this.formGroup = new FormGroup({
      [ReportType.RentRoll]: control(ReportType.RentRoll),
      [ReportType.Maintenance]: control(ReportType.Maintenance),
      [ReportType.DepositDetails]: control(ReportType.DepositDetails),
      [ReportType.LeaseStatement]: control(ReportType.LeaseStatement),
      [ReportType.Screening]: control(ReportType.Screening),
      [ReportType.TaxPreparer]: control(ReportType.TaxPreparer),
      [ReportType.OnlinePayments]: control(ReportType.OnlinePayments),
      [ReportType.OperatingStatement]: control(ReportType.OperatingStatement),
      [ReportType.PropertyExpense]: control(ReportType.PropertyExpense),
      [ReportType.PropertyOwnerStatement]: control(ReportType.PropertyOwnerStatement),
    });
  }
}
