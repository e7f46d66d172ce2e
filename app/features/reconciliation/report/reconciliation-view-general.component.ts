/*
 * Takes one report and gives its separate HTML template two things on top of it: the difference
 * between the balances, and a way to write an amount as money. The report is a required input read
 * through signals, so both follow when the parent passes another one.
 */
import { ChangeDetectionStrategy, Component, computed, inject, input } from '@angular/core';
import { CurrencyService } from '@app/ui/services/currency/currency.service';
import { DateFormatPipe } from '@app/ui/services/dates/date-format.pipe';
import type { Reconciliation } from '../api/reconciliation';
import { ReconciliationBalanceHelper } from '../api/reconciliation-balance.helper';
import { ReconciliationBankComponent } from '../shared/reconciliation-bank.component';
import { ReconciliationViewMatchProgressComponent } from './reconciliation-view-match-progress.component';

/** What a report comes to: both balances and their difference read as a sum. */
@Component({
  selector: 'reconciliation-view-general',
  changeDetection: ChangeDetectionStrategy.OnPush,
  imports: [DateFormatPipe, ReconciliationBankComponent, ReconciliationViewMatchProgressComponent],
  templateUrl: './reconciliation-view-general.component.html',
  styleUrl: './reconciliation-view-general.component.css',
  host: { class: 'm-panel-main-shadow', 'data-test': 'general-info' },
})
export class ReconciliationViewGeneralComponent {
  readonly reconciliation = input.required<Reconciliation>();

  private readonly currencyService = inject(CurrencyService);

  protected readonly difference = computed(() => ReconciliationBalanceHelper.diffBalance(this.reconciliation()));

  /**
   * The currency is read from the report's own bank at each call, so the report has to come with
   * its `bank`, and the amount has to be in that currency already.
   */
  protected money(amount: number): string {
    return this.currencyService.getAmount(amount, this.reconciliation().bank.currency);
  }
}
