/*
 * Offers banks in a picker field, and a directive on the same element can add an entry for
 * creating one. The component supplies the loading and the options to its `ListPicker` base, and
 * passes itself to the field that draws it. It also provides itself as `CONTROL_SELECT`, which is
 * how the directive finds it without knowing its class. Loaded banks are reduced to the verified
 * ones and get another id before they become options.
 */
import { ChangeDetectionStrategy, Component, Directive, booleanAttribute, inject, input } from '@angular/core';
import { outputFromObservable } from '@angular/core/rxjs-interop';
import type { FiltersOf } from '@app/core/http/api-record';
import { inBackground } from '@app/core/http/request-context';
import { PermissionAction } from '@app/core/permissions/permission-action';
import { PermissionSection } from '@app/core/permissions/permission-section';
import { permissionSignal } from '@app/core/permissions/permission-signal';
import { HybridRouter } from '@app/core/router/hybrid-router';
import { PaymentAccountOptionService } from '@app/features/payments/api/payment-account-option.service';
import {
  type StripeConnectAccountBank,
  type StripeConnectAccountBankRecord,
  StripeConnectAccountBankStatus,
} from '@app/features/payments/api/stripe-connect-account-bank';
import { StripeConnectAccountBankApi } from '@app/features/payments/api/stripe-connect-account-bank.api';
import { StripeConnectAccountRoute } from '@app/features/payments/api/stripe-connect-account-route';
import type { SelectOption } from '@app/ui/forms/options/select-option';
import { CONTROL_SELECT } from '@app/ui/forms/select/select-tokens';
import { ListPicker } from '@app/ui/patterns/picker/list-picker';
import { offerCreation } from '@app/ui/patterns/picker/offer-creation';
import { PickerFieldComponent } from '@app/ui/patterns/picker/picker-field.component';
import { firstValueFrom } from 'rxjs';

/** One of the verified banks to which the user is paid out: those without a report, unless the filter says otherwise. */
@Component({
  selector: 'stripe-connect-account-bank-select',
  changeDetection: ChangeDetectionStrategy.OnPush,
  imports: [PickerFieldComponent],
  template: '<picker-field [picker]="this" />',
  providers: [{ provide: CONTROL_SELECT, useExisting: StripeConnectAccountBankSelectComponent }],
})
export class StripeConnectAccountBankSelectComponent extends ListPicker<StripeConnectAccountBank> {
  override readonly name = input('bank_id');
  override readonly label = input($localize`Bank account`);
  override readonly filter = input<FiltersOf<StripeConnectAccountBankRecord>>();
  override readonly test = 'bank-account';
  /**
   * `chosen$` comes from the base class, whose fields are set before this one, so it can be read
   * here.
   */
  readonly bankChange = outputFromObservable(this.chosen$);

  private readonly paymentAccountOptionService = inject(PaymentAccountOptionService);
  private readonly stripeConnectAccountBankApi = inject(StripeConnectAccountBankApi);

  protected async load({ take, ...filter }: FiltersOf<StripeConnectAccountBankRecord> & { take: number }) {
    // `take` is separated from the filter and sent under `custom`. The default for
    // `has_reconciliation` stands before the spread, so a filter with `has_reconciliation: true`
    // turns it round.
    const query = { filter: { has_reconciliation: false, ...filter }, custom: { take }, include: ['account', 'customer_sources'] } as const;
    // `as const` has made `include` readonly, so it is copied into an ordinary array for the call.
    const { list } = await firstValueFrom(
      this.stripeConnectAccountBankApi.getList({ ...query, include: [...query.include] }, inBackground()),
    );
    // This happens after the answer has come, so fewer than `take` can remain: of 10 banks with 3
    // unverified, 7 are offered.
    const verified = list.filter(({ status }) => status === StripeConnectAccountBankStatus.Verified);
    // Everybody else names a bank by the provider's id.
    return verified.map((bank) => ({ ...bank, id: bank.source_id }));
  }

  /**
   * Receives the banks as `load` returns them, with `source_id` already in the place of `id`.
   */
  protected toOptions(banks: readonly StripeConnectAccountBank[]): SelectOption[] {
    return this.paymentAccountOptionService.transformBanksToOptions(banks);
  }
}

/** Leads to where a missing one is added. */
@Directive({ selector: 'stripe-connect-account-bank-select[stripeConnectAddSourceBank]' })
export class StripeConnectAddSourceBankDirective {
  /**
   * The bare attribute counts as true, so binding false is the way to withdraw the entry.
   */
  readonly stripeConnectAddSourceBank = input(true, { transform: booleanAttribute });

  constructor() {
    const router = inject(HybridRouter);
    const mayEdit = permissionSignal({ section: PermissionSection.Payments, action: PermissionAction.Edit });
    // `self` limits the search to the directive's own element, so it can't attach itself to a
    // select further up. Text and condition are functions because the input has no bound value yet
    // in the constructor, and the right may change later.
    offerCreation(inject(CONTROL_SELECT, { self: true }), {
      text: () => $localize`Add bank account`,
      isOffered: () => mayEdit() && this.stripeConnectAddSourceBank(),
      create: async () => {
        await router.navigateByUrl(StripeConnectAccountRoute.Bank);
        // The user leaves for another page and no bank exists yet, so there is nothing to choose.
        return undefined;
      },
    });
  }
}
