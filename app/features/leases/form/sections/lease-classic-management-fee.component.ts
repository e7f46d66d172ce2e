/*
 * Edits two fees of the same shape, one for the first rent and one for the later ones, by running
 * one template over both form groups. Each has a switch, and once it is on a kind, which decides
 * how the amount is entered. Below them, an explanation gets the lease's rent and the present
 * values of both.
 */
import { ChangeDetectionStrategy, Component, computed, input } from '@angular/core';
import { FeeBasis } from '@app/core/model/fee-basis';
import { controlValueSignal } from '@app/ui/forms/model/control-value-signal';
import { PicklineFormsModule } from '@app/ui/forms/pickline-forms.module';
import type { LandlordLease } from '../../api/lease-write';
import type { LeaseClassicManagementFeeForm } from '../models/lease-classic-management-fee.form';
import { LeaseManagementFeeExplanationComponent } from './lease-management-fee-explanation.component';

/** What a property manager charges the owner with each rent. */
@Component({
  selector: 'lease-classic-management-fee',
  changeDetection: ChangeDetectionStrategy.OnPush,
  imports: [LeaseManagementFeeExplanationComponent, PicklineFormsModule],
  template: `
    <div class="charge">
      <div class="grid-form">
        @for (part of parts(); track part.key) {
          @let fee = part.form.getRawValue();
          <ng-container [formGroup]="part.form">
            <pickline-switch class="g-col-24" formControlName="activate" [attr.data-test]="part.key">{{ part.label }}</pickline-switch>
            @if (fee.activate) {
              <pickline-select
                class="g-col-md-12"
                formControlName="amount_type"
                i18n-label
                label="Kind"
                validationField
                [attr.data-test]="part.key + '-type'"
                [name]="part.path + 'amount_type'"
                [options]="types"
              />
              @if (fee.amount_type === FeeBasis.Flat) {
                <pickline-amount
                  class="g-col-md-12"
                  formControlName="amount"
                  i18n-label
                  label="Amount"
                  validationField
                  [attr.data-test]="part.key + '-amount'"
                  [currency]="currency()"
                  [name]="part.path + 'amount'"
                />
              } @else if (fee.amount_type) {
                <pickline-number
                  class="g-col-md-12"
                  formControlName="amount"
                  i18n-label
                  label="Percent of the rent"
                  validationField
                  [attr.data-test]="part.key + '-amount'"
                  [name]="part.path + 'amount'"
                />
              }
            }
          </ng-container>
        }
      </div>
      <lease-management-fee-explanation
        [amount]="lease().lease_transactions.rent?.amount ?? 0"
        [currency]="currency()"
        [fromFirstRent]="value().from_first_rent"
        [fromGoingRent]="value().from_going_rent"
      />
    </div>
  `,
  styleUrl: './charge-section.css',
})
export class LeaseClassicManagementFeeComponent {
  readonly currency = input.required<string>();
  /**
   * Gives the explanation its rent, with 0 standing in where the lease has none.
   */
  readonly lease = input.required<LandlordLease>();
  readonly parentFormGroup = input.required<LeaseClassicManagementFeeForm['formGroup']>();

  /**
   * Templates see members of the class, not imports. Flat asks for an amount of money, another
   * kind for a percentage, and no kind yet for nothing.
   */
  protected readonly FeeBasis = FeeBasis;
  /**
   * Also feeds the explanation, so that it follows what is entered.
   */
  protected readonly value = controlValueSignal(this.parentFormGroup);
  protected readonly parts = computed(() => {
    // Read for the dependency alone. The controls aren't signals, so without this line parts would
    // stay as they were, and the template would not be told to read the raw values again after a
    // change.
    this.value();
    const { from_first_rent, from_going_rent } = this.parentFormGroup().controls;
    // The key names the control, the test hooks and the path. For the first rent, the kind is
    // called management_fee_settings.from_first_rent.amount_type. It also tracks the loop, so the
    // fields stay in place although the objects are new after a change.
    return [
      { key: 'from_first_rent', label: $localize`With the first rent`, form: from_first_rent },
      { key: 'from_going_rent', label: $localize`With each later rent`, form: from_going_rent },
    ].map((part) => ({ ...part, path: `management_fee_settings.${part.key}.` }));
  });
  protected readonly types = [
    { key: FeeBasis.Rent, value: $localize`Percentage of the rent` },
    { key: FeeBasis.Flat, value: $localize`Fixed amount` },
  ];
}
