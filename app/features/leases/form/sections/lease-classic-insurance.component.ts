/*
 * Puts a switch for the whole lease into the insurance form and shares one data model with it.
 * Flipping the switch writes the same answer to the lease and to all its tenants.
 */
import { ChangeDetectionStrategy, Component, input, model, viewChild } from '@angular/core';
import { FormsModule } from '@angular/forms';
import { PicklineSwitchComponent } from '@app/ui/forms/controls/pickline-switch.component';
import type { LandlordLease } from '../../api/lease-write';
import { type LeaseInsuranceData, LeaseInsuranceFormComponent } from '../../insurance/lease-insurance-form.component';

/** Whether the tenants have to be insured. */
@Component({
  selector: 'lease-classic-insurance',
  changeDetection: ChangeDetectionStrategy.OnPush,
  imports: [FormsModule, LeaseInsuranceFormComponent, PicklineSwitchComponent],
  template: `
    <lease-insurance-form [lease]="lease()" [(data)]="data">
      <pickline-switch
        data-test="is-insurance-required"
        i18n
        [ngModel]="data().is_insurance_required"
        [ngModelOptions]="{ standalone: true }"
        (ngModelChange)="require($event)"
        >Required</pickline-switch
      >
    </lease-insurance-form>
  `,
})
export class LeaseClassicInsuranceComponent {
  readonly lease = input.required<LandlordLease>();
  readonly data = model.required<LeaseInsuranceData>();

  /**
   * Can be read once the view exists; before that, a required query throws.
   */
  readonly form = viewChild.required(LeaseInsuranceFormComponent);

  /** At first, of all tenants. */
  protected require(is_insurance_required: boolean): void {
    // Starts from the tenants in data, or from the lease's if there are none yet. They are copied,
    // so the lease stays as it was. Choices made for single tenants are overwritten.
    const residents = (this.data().residents ?? this.lease().residents).map((tenant) => ({ ...tenant, is_insurance_required }));
    this.data.update((data) => ({ ...data, is_insurance_required, residents }));
  }
}
