import { ChangeDetectionStrategy, Component, booleanAttribute, inject, input } from '@angular/core';
import { outputFromObservable, toObservable } from '@angular/core/rxjs-interop';
import { inBackground } from '@app/core/http/request-context';
import type { SelectOption } from '@app/ui/forms/options/select-option';
import { ListPicker } from '@app/ui/patterns/picker/list-picker';
import { PickerFieldComponent } from '@app/ui/patterns/picker/picker-field.component';
import { filter, map } from 'rxjs';
import type { LiabilityAccount } from '../../transaction/api/liability-account';
import { TransactionAccountLiabilityApi, TransactionAccountLiabilityService, liabilityKey } from '../api/transaction-account-liability.api';

interface Liability {
  id: string;
  account: LiabilityAccount;
}

/** An account on which money is held for a contact, by its id and currency: "12|USD". */
@Component({
  selector: 'transaction-account-liability-select',
  changeDetection: ChangeDetectionStrategy.OnPush,
  imports: [PickerFieldComponent],
  template: '<picker-field [picker]="this" />',
})
export class TransactionAccountLiabilitySelectComponent extends ListPicker<Liability> {
  /** Without one, there is nothing to choose. */
  readonly clientId = input<number | string | null>();
  override readonly preselect = input(true, { transform: booleanAttribute });
  override readonly test = 'apply-from';

  private readonly liabilityApi = inject(TransactionAccountLiabilityApi);
  private readonly liabilityService = inject(TransactionAccountLiabilityService);

  /** Not before they are known: a page that was opened for one of them would forget it. */
  readonly liabilityLoad = outputFromObservable(
    toObservable(this.items).pipe(
      filter((items) => !!items),
      map((items) => items.map(({ account }) => account)),
    ),
  );

  protected override params(): object {
    return { client_id: this.clientId(), ...this.filter() };
  }

  protected async load({ client_id, take: _all, ...params }: { client_id?: unknown; take?: number }): Promise<Liability[]> {
    if (!client_id) return [];
    const accounts = await this.liabilityApi.getCategories({ client_id, ...params }, inBackground());
    return accounts.map((account) => ({ id: liabilityKey(account), account }));
  }

  protected toOptions(items: readonly Liability[]): SelectOption[] {
    return this.liabilityService.transformToOptions(items.map(({ account }) => account));
  }
}
