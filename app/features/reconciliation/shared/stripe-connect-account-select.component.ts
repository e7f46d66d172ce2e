/*
 * Offers payment accounts in a picker field. The `ListPicker` base is given two steps, loading the
 * accounts and turning them into options, and the component passes itself to the field as the
 * picker. Between the two steps each account's id is exchanged, so the options are built from the
 * gateway's id.
 */
import { ChangeDetectionStrategy, Component, inject, input } from '@angular/core';
import { inBackground } from '@app/core/http/request-context';
import { PaymentAccountOptionService } from '@app/features/payments/api/payment-account-option.service';
import type { StripeConnectAccount } from '@app/features/payments/api/stripe-connect-account';
import { StripeConnectAccountApi } from '@app/features/payments/api/stripe-connect-account.api';
import type { SelectOption } from '@app/ui/forms/options/select-option';
import { ListPicker } from '@app/ui/patterns/picker/list-picker';
import { PickerFieldComponent } from '@app/ui/patterns/picker/picker-field.component';
import { firstValueFrom } from 'rxjs';

/** One of the legal entities that are paid online. */
@Component({
  selector: 'stripe-connect-account-select',
  changeDetection: ChangeDetectionStrategy.OnPush,
  imports: [PickerFieldComponent],
  template: '<picker-field [picker]="this" />',
})
export class StripeConnectAccountSelectComponent extends ListPicker<StripeConnectAccount> {
  override readonly label = input($localize`Entity`);
  override readonly test = 'entity';

  private readonly paymentAccountOptionService = inject(PaymentAccountOptionService);
  private readonly stripeConnectAccountApi = inject(StripeConnectAccountApi);

  /**
   * The whole argument goes out as `custom`; no filter is applied, so accounts are offered
   * whatever their state.
   */
  protected async load(custom: { take: number }): Promise<StripeConnectAccount[]> {
    const { list } = await firstValueFrom(this.stripeConnectAccountApi.getList({ custom }, inBackground()));
    // Each account is copied with `gateway_account_id` as its `id`, and the loaded record stays as
    // it was. Code that needs the original id can't get it from these copies.
    return list.map((account) => ({ ...account, id: account.gateway_account_id }));
  }

  protected toOptions(accounts: readonly StripeConnectAccount[]): SelectOption[] {
    return this.paymentAccountOptionService.transformAccountsToOptions(accounts);
  }
}
