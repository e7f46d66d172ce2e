/*
 * Pairs each share of a charge with its tenant and its amount control, and adds the shares up. It
 * is given only the array of shares and reaches the charge through the array's parent group. The
 * value of that group drives both the rows and the total, so an edited amount or a changed list of
 * shares updates them together.
 */
import { ChangeDetectionStrategy, Component, type Signal, computed, inject, input } from '@angular/core';
import { type FormArray, ReactiveFormsModule } from '@angular/forms';
import { sum } from '@app/core/model/money';
import type { AccountUser } from '@app/ui/display/avatar/account-user-info.pipe';
import { UserInfoComponent } from '@app/ui/display/info/user-info.component';
import { PicklineAmountComponent } from '@app/ui/forms/controls/pickline-amount.component';
import { controlValueSignal } from '@app/ui/forms/model/control-value-signal';
import { ValidationFieldDirective } from '@app/ui/forms/validation/validation-field.directive';
import { ValidationGroupDirective } from '@app/ui/forms/validation/validation-group.directive';
import { CurrencyFormatPipe } from '@app/ui/services/currency/currency-format.pipe';
import { CurrencyService } from '@app/ui/services/currency/currency.service';
import type { LeaseSplit } from '../api/lease-write';
import type { LeaseSplitRow } from './lease-split.form';

/**
 * Ids come as numbers or as strings, which is why they are converted before they are compared.
 */
type Client = AccountUser & { id: number | string; email?: string | null };

interface Charge {
  amount: number | null;
  split: LeaseSplit[];
}

/** What each tenant pays of a charge, whose group has the `splitValidator`. */
@Component({
  selector: 'lease-wizard-split-list',
  changeDetection: ChangeDetectionStrategy.OnPush,
  imports: [
    CurrencyFormatPipe,
    PicklineAmountComponent,
    ReactiveFormsModule,
    UserInfoComponent,
    ValidationFieldDirective,
    ValidationGroupDirective,
  ],
  templateUrl: './lease-wizard-split-list.component.html',
  styleUrl: './lease-wizard-split-list.component.css',
})
export class LeaseWizardSplitListComponent {
  readonly split = input.required<FormArray<LeaseSplitRow>>();
  readonly clients = input.required<readonly Client[]>();
  readonly currency = input<string | null>();
  /** The server's path of the list, such as "lease_transactions.rent.split". */
  readonly name = input.required<string>();

  private readonly currencyService = inject(CurrencyService);
  /**
   * The array must be in its group before this is first read. `parent` is no signal, so attaching
   * the array later would go unnoticed.
   */
  protected readonly charge = computed(() => this.split().parent!);
  protected readonly value = controlValueSignal(this.charge) as Signal<Charge>;
  protected readonly total = computed(() => sum(this.value().split.map(({ amount }) => amount)));
  /**
   * Value and control of a share are matched by index, so both must keep the same order. Both ids
   * go through `Number`, so "7" finds 7; a share whose tenant is not among the clients still gets
   * a row, with `client` undefined.
   */
  protected readonly rows = computed(() =>
    this.value().split.map(({ client_id }, index) => ({
      client: this.clients().find(({ id }) => Number(id) === Number(client_id)),
      control: this.split().at(index).controls.amount,
    })),
  );

  /**
   * The key is the name of the validation error. The sign of `missing` picks the sentence and the
   * amount is shown without it: 50 reads as 50 short, -20 as 20 too much.
   */
  protected readonly messages = {
    split: ({ missing }: { missing: number }) => {
      const amount = this.currencyService.getAmount(Math.abs(missing), this.currency());
      return missing > 0 ? $localize`The shares are ${amount}:amount: short.` : $localize`The shares are ${amount}:amount: too much.`;
    },
  };
}
