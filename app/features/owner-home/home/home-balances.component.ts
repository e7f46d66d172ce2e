/*
 * Shows what an owner and their managers owe each other, offers online payment and counts the
 * quotes waiting for approval. The parent supplies the transactions; each new value reloads the
 * balances, and a newer request replaces one still running. Approvals load at the start and again
 * on each socket event. Errors are caught inside the inner requests, so a failed read gives null
 * and the next trigger can still succeed.
 */
import { ChangeDetectionStrategy, Component, computed, inject, input, output } from '@angular/core';
import { toObservable, toSignal } from '@angular/core/rxjs-interop';
import { inBackground } from '@app/core/http/request-context';
import { SocketService } from '@app/core/realtime/socket.service';
import { RouterLinkDirective } from '@app/core/links/router-link.directive';
import type { Transaction } from '@app/features/accounting/transaction/api/transaction';
import { TransactionAccount } from '@app/features/accounting/transaction/api/transaction-account';
import { TransactionRoute } from '@app/features/accounting/transaction/api/transaction-route';
import { TransactionFilterStatus } from '@app/features/accounting/transaction/api/transaction-status';
import { MaintenanceRoute } from '@app/features/maintenance/api/maintenance-route';
import { MaintenanceApprovalStatus } from '@app/features/maintenance/api/maintenance-terms';
import { MaintenanceApi } from '@app/features/maintenance/api/maintenance.api';
import { MaintenanceApprovalEvent } from '@app/features/maintenance/approval/api/maintenance-approval-event';
import { OwnerMaintenanceApprovalApi } from '@app/features/maintenance/approval/api/maintenance-approval.api';
import { PayOnlineService } from '@app/features/payments/api/pay-online.service';
import { ReportRoute } from '@app/features/reports/api/report-route';
import { BtnDirective } from '@app/ui/buttons/btn.directive';
import { LinkDirective } from '@app/ui/buttons/link.directive';
import { CurrencyFormatPipe } from '@app/ui/services/currency/currency-format.pipe';
import { type Observable, catchError, map, of, startWith, switchMap } from 'rxjs';
import { OwnerPropertyApi } from '../api/owner-property.api';

/** How many quotes wait for the owner, and where. */
interface Approvals {
  pending: number;
  link: string;
}

/** The money between an owner and their managers, and what else waits for the owner. */
@Component({
  selector: 'home-balances',
  changeDetection: ChangeDetectionStrategy.OnPush,
  imports: [BtnDirective, CurrencyFormatPipe, LinkDirective, RouterLinkDirective],
  templateUrl: './home-balances.component.html',
  styleUrl: './home-balances.component.css',
})
export class HomeBalancesComponent {
  /** Those that are open. Nothing until they are loaded. */
  readonly transactions = input.required<readonly Transaction[] | undefined>();
  /**
   * Carries no value: it tells the parent that a payment action ended with a truthy result, so it
   * can react.
   */
  readonly payOnlineResult = output();

  private readonly approvalApi = inject(OwnerMaintenanceApprovalApi);
  private readonly maintenanceApi = inject(MaintenanceApi);
  private readonly payOnlineService = inject(PayOnlineService);
  private readonly propertyApi = inject(OwnerPropertyApi);

  protected readonly transactionLink = TransactionRoute.List;
  /**
   * Also spread into `ownOnes` below, so both filters keep the same status.
   */
  protected readonly openOnes = { status: TransactionFilterStatus.WithBalance };
  /** They may stand on a later page than what the home has loaded. */
  protected readonly ownOnes = { ...this.openOnes, account_id: TransactionAccount.IncomeOwnerContribution };
  protected readonly reportLink = ReportRoute.List;
  /** Anew with the transactions. Null when they could not be read. */
  protected readonly balances = toSignal(
    toObservable(this.transactions).pipe(switchMap(() => this.propertyApi.getBalances().pipe(catchError(() => of(null))))),
  );
  /** Anew when a manager asks for another one, or takes it back. */
  protected readonly approvals = toSignal(
    inject(SocketService)
      .news([MaintenanceApprovalEvent.Changed])
      .pipe(
        startWith(null),
        switchMap(() => this.readApprovals()),
      ),
  );
  /**
   * While the transactions are undefined, the service gets an empty list and still returns an
   * action object, which the template and payOnline() can read.
   */
  protected readonly payment = computed(() => this.payOnlineService.actionFor(this.transactions() ?? []));

  protected async payOnline(): Promise<void> {
    // `run` is optional. Without it, or when it resolves to something falsy, nothing is emitted.
    if (await this.payment().run?.()) this.payOnlineResult.emit();
  }

  private readApprovals(): Observable<Approvals | null> {
    // Two requests at most: the statistic gives the count, and findApprovals() turns it into a
    // link. The catch here covers a failed statistic and yields null, which keeps the socket
    // stream alive for the next event.
    return this.approvalApi.getStatistic(inBackground()).pipe(
      switchMap(({ meta }) => this.findApprovals((meta as { pending: number }).pending)),
      catchError(() => of(null)),
    );
  }

  /** A single one leads to its request. */
  private findApprovals(pending: number): Observable<Approvals> {
    // None or several lead to the list, with no second request: 0 and 4 both stop here, and just 1
    // goes on to look up its request.
    if (pending !== 1) return of({ pending, link: MaintenanceRoute.List });
    const asked = this.maintenanceApi.getList({ filter: { approval_status: MaintenanceApprovalStatus.Pending } }, inBackground());
    // The list can come back empty if the quote was settled between the two requests, hence the
    // check before reading the id. The catch of its own keeps the count of 1 when the lookup
    // fails; left to the one in readApprovals(), the count would be lost as null.
    return asked.pipe(
      map(({ list: [request] }) => ({ pending, link: request ? MaintenanceRoute.View(request.id) : MaintenanceRoute.List })),
      catchError(() => of({ pending, link: MaintenanceRoute.List })),
    );
  }
}
