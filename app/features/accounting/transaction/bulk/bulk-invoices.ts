/*
 * Holds the ticked invoices of a list with an amount for each, and records them as paid, pays them
 * online or deletes them together. The ticks in `amounts.selection` are the shared state: the
 * signals and all three actions read their rows from there. An action that reports success ends in
 * `forget`, which clears the ticks and reloads the list. Instances have to be created in an
 * injection context, since fields call `inject`.
 */
import { type Signal, computed, inject } from '@angular/core';
import { FormControl, FormGroup, Validators } from '@angular/forms';
import { PayOnlineService } from '@app/features/payments/api/pay-online.service';
import type { ListPage } from '@app/ui/patterns/list/list-page';
import { Selection } from '@app/ui/patterns/list/selection';
import { TickedAmounts } from '../../shared/amounts/ticked-amounts';
import type { Transaction } from '../api/transaction';
import { TransactionDataState, transactionDataStateI18n } from '../api/transaction-data-state';
import { InvoiceBulkActionService } from './invoice-bulk-action.service';

/** Open invoices that are paid or deleted together. For a component's field. */
export class BulkInvoices {
  /** All that is left to pay of a ticked invoice is proposed, and no more is taken. */
  readonly amounts = new TickedAmounts(new Selection(this.list), ({ balance }) => {
    // With a balance of 80, the amounts 0.01 and 80 pass, while 0, 80.01 and an emptied field
    // don't.
    const limits = [Validators.required, Validators.min(0.01), Validators.max(balance)];
    return new FormGroup({ amount: new FormControl<number | null>(balance, limits) });
  });
  /** What has to be done before anything can happen. */
  readonly missing: Signal<{ title: string; description: string } | undefined> = computed(() => {
    // The order decides which message shows: first what the host waits for, then an empty list,
    // then missing ticks. With a tick and nothing to wait for, the result is undefined.
    const waitsFor = this.waitsFor() ?? (this.list.isEmpty() ? TransactionDataState.NoData : undefined);
    const state = waitsFor ?? (this.amounts.selection.count() ? undefined : TransactionDataState.NotSelected);
    return state && transactionDataStateI18n[state];
  });
  private readonly payOnlineService = inject(PayOnlineService);
  /** Pays the amounts that stand in the rows. */
  readonly online = computed(() =>
    this.payOnlineService.actionFor(this.amounts.selection.rows(), (invoice) => Number(this.amounts.of(invoice)!.value.amount)),
  );
  private readonly invoiceBulkActionService = inject(InvoiceBulkActionService);

  /**
   * `amounts` reads `this.list` while the fields are set up, so these parameter properties must be
   * assigned before them, which TypeScript does with `useDefineForClassFields` off.
   */
  constructor(
    private readonly list: ListPage<Transaction>,
    private readonly waitsFor: () => TransactionDataState | undefined = () => undefined,
    private readonly isOfOne = false,
  ) {}

  /**
   * An arrow function in a field keeps `this` when it is handed on as a callback.
   */
  readonly pay = async (): Promise<void> => {
    const { amounts } = this;
    const invoices = amounts.selection.rows();
    const checked = invoices.map((invoice) => ({ invoice, amount: amounts.of(invoice)!.value.amount! }));
    // The first ticked invoice speaks for all of them, so with `isOfOne` at least one has to be
    // ticked before this runs.
    const client = this.isOfOne ? (invoices[0]!.client ?? undefined) : undefined;
    try {
      if (await this.invoiceBulkActionService.recordAsPaid({ client, checked, totals: amounts.totals() })) this.forget();
    } catch (error) {
      // Somebody else has paid some of it.
      this.list.reload();
      // Passed on so that the caller learns of the failure. The ticks stay, as `forget` isn't
      // reached.
      throw error;
    }
  };

  async payOnline(): Promise<void> {
    // Without a `run` the result is undefined, which counts as not paid and leaves the ticks.
    if (await this.online().run?.()) this.forget();
  }

  async delete(): Promise<void> {
    if (await this.invoiceBulkActionService.delete(this.amounts.selection.rows())) this.forget();
  }

  private forget(): void {
    // The ticks go before the reload, so the old choice isn't carried over to the new rows.
    this.amounts.selection.tickAll(false);
    this.list.reload();
  }
}
