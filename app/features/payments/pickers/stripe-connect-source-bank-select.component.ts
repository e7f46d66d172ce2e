/*
 * Supplies a picker field with the user's bank accounts, leaving out those that aren't verified.
 * The component passes itself to the field as the picker; load fetches and filters the sources,
 * and toOptions turns them into what the select shows.
 */
import { ChangeDetectionStrategy, Component, booleanAttribute, inject, input } from '@angular/core';
import { outputFromObservable } from '@angular/core/rxjs-interop';
import { inBackground } from '@app/core/http/request-context';
import type { SelectOption } from '@app/ui/forms/options/select-option';
import { ListPicker } from '@app/ui/patterns/picker/list-picker';
import { PickerFieldComponent } from '@app/ui/patterns/picker/picker-field.component';
import type { BankSource } from '../api/customer-source';
import { StripeConnectCustomerSourceApi } from '../api/customer-source.api';
import { PaymentSourceType } from '../api/payment-source-type';
import { StripeConnectSourceService } from '../api/stripe-connect-source.service';

/** One of the verified bank accounts with which the user pays. */
@Component({
  selector: 'stripe-connect-source-bank-select',
  changeDetection: ChangeDetectionStrategy.OnPush,
  imports: [PickerFieldComponent],
  template: '<picker-field [picker]="this" />',
})
export class StripeConnectSourceBankSelectComponent extends ListPicker<BankSource> {
  override readonly name = input('source_id');
  override readonly label = input($localize`Bank account`);
  /**
   * On unless the parent binds false; the transform lets a bare attribute count as true.
   */
  override readonly preselect = input(true, { transform: booleanAttribute });
  override readonly test = 'bank-account';
  readonly sourceChange = outputFromObservable(this.chosen$);

  private readonly stripeConnectCustomerSourceApi = inject(StripeConnectCustomerSourceApi);
  private readonly stripeConnectSourceService = inject(StripeConnectSourceService);

  /**
   * Drops take from the request because the filter works on the answer: of 10 rows taken, 4
   * unverified ones would leave only 6 to choose from.
   */
  protected async load({ take: _all, ...params }: { take?: number }): Promise<BankSource[]> {
    const asked = { ...params, type: PaymentSourceType.BankAccount };
    const { list } = await this.stripeConnectCustomerSourceApi.getSources(asked, inBackground());
    // The cast relies on the type asked for above, which restricts the request to bank accounts.
    return (list as BankSource[]).filter(StripeConnectSourceService.isBankVerified);
  }

  protected toOptions(banks: readonly BankSource[]): SelectOption[] {
    return banks.map((bank) => this.stripeConnectSourceService.transformBankSourceToOption(bank));
  }
}
