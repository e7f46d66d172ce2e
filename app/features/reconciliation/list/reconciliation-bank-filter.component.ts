/*
 * Lets the user narrow the list to a legal entity and then to one of its bank accounts. Both
 * selects write straight into the form they are given, under account_id and source_id. The second
 * is drawn only once an entity is chosen, and follows that choice through banks.
 */
import { ChangeDetectionStrategy, Component, computed, input } from '@angular/core';
import { type FormControl, type FormGroup, ReactiveFormsModule } from '@angular/forms';
import { controlValueSignal } from '@app/ui/forms/model/control-value-signal';
import { ValidationFieldDirective } from '@app/ui/forms/validation/validation-field.directive';
import { StripeConnectAccountBankSelectComponent } from '../shared/stripe-connect-account-bank-select.component';
import { StripeConnectAccountSelectComponent } from '../shared/stripe-connect-account-select.component';

/** A legal entity, and one of its bank accounts. */
@Component({
  selector: 'reconciliation-bank-filter',
  changeDetection: ChangeDetectionStrategy.OnPush,
  imports: [ReactiveFormsModule, StripeConnectAccountBankSelectComponent, StripeConnectAccountSelectComponent, ValidationFieldDirective],
  template: `
    <stripe-connect-account-select allowClear validationField [formControl]="form().controls['account_id']!" />
    @if (banks(); as filter) {
      <stripe-connect-account-bank-select allowClear validationField [filter]="filter" [formControl]="form().controls['source_id']!" />
    }
  `,
  styles: `
    :host {
      display: grid;
      gap: var(--space-3);
    }
  `,
})
export class ReconciliationBankFilterComponent {
  readonly form = input.required<FormGroup<Record<string, FormControl>>>();

  /**
   * Passed as a function, because a required input can't be read yet while the fields are being
   * set.
   */
  private readonly entity = controlValueSignal(() => this.form().controls['account_id']!);
  /**
   * Falsy without an entity, which hides the second select. has_reconciliation is null here,
   * whereas loadBanks asks with false.
   */
  protected readonly banks = computed(() => this.entity() && { account_id: this.entity() as string, has_reconciliation: null });
}
