/*
 * Builds the form of the six privacy switches, in which hiding a person also turns off their email
 * and phone.
 */
import { FormControl, FormGroup } from '@angular/forms';
import { FormModel } from '@app/ui/forms/model/form-model';
import type { MaintenanceSettings } from '../api/maintenance-settings';

/**
 * A missing value becomes false, so a form made without settings begins with everything off.
 */
const yesNo = (value?: boolean) => new FormControl(!!value, { nonNullable: true });

/** Nobody is reached who isn't shown. */
export class MaintenancePrivacyForm extends FormModel {
  override readonly formGroup;

  constructor(settings: Partial<MaintenanceSettings> = {}) {
    super();
    this.formGroup = new FormGroup({
      show_tenant: yesNo(settings.show_tenant),
      show_tenant_email: yesNo(settings.show_tenant_email),
      show_tenant_phone: yesNo(settings.show_tenant_phone),
      show_professional: yesNo(settings.show_professional),
      show_professional_email: yesNo(settings.show_professional_email),
      show_professional_phone: yesNo(settings.show_professional_phone),
    });
    const { controls } = this.formGroup;
    this.follow(controls.show_tenant, [controls.show_tenant_email, controls.show_tenant_phone]);
    this.follow(controls.show_professional, [controls.show_professional_email, controls.show_professional_phone]);
  }

  private follow(person: FormControl<boolean>, details: readonly FormControl<boolean>[]): void {
    person.valueChanges.subscribe((isShown) => {
      // Showing a person again doesn't bring the details back. The silent `setValue` is enough for
      // listeners of the group: a control emits before its group does, so the group's own emission
      // already has the details off.
      if (!isShown) for (const detail of details) detail.setValue(false, { emitEvent: false });
    });
  }
}
