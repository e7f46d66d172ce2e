/*
 * Shows one transaction with its payments, files and actions. `page` reads the record by its id;
 * every new reading sets off the effect in the constructor, which has `payments` reload by that
 * id, and the files and the creation date are computed from what has come in. The user's role
 * settles two things while the component is built: which list the page belongs to, and whether
 * QuickBooks data is asked for.
 */
import { ChangeDetectionStrategy, Component, computed, effect, inject, untracked } from '@angular/core';
import { UserService } from '@app/core/user/user.service';
import { CreatedAtDirective } from '@app/ui/display/cards/text-styles';
import {
  ExplanationMessageComponent,
  ExplanationMessageDescriptionDirective,
  ExplanationMessageTitleDirective,
} from '@app/ui/display/explanation-message/explanation-message.component';
import { FilesComponent } from '@app/ui/files/list/files.component';
import { PanelMainBodyDirective, PanelMainComponent } from '@app/ui/panels/panel-main.component';
import { PanelMainBodyPaddingDirective } from '@app/ui/panels/panel-padding';
import { PanelMainPlaceholderComponent } from '@app/ui/panels/panel-main-placeholder.component';
import { PanelMainIconDirective, PanelPieceDirective } from '@app/ui/panels/panel-pieces';
import { RemoteList } from '@app/ui/patterns/picker/remote-list';
import { focusKeeper } from '@app/ui/patterns/list/keep-focus';
import { ViewPage } from '@app/ui/patterns/view/view-page';
import { ViewPageModule } from '@app/ui/patterns/view/view-page.module';
import { DateFormatService } from '@app/ui/services/dates/date-format.service';
import { MediaService } from '@app/ui/services/viewport/media.service';
import { TransactionActionService } from '../actions/transaction-action.service';
import type { Payment } from '../api/payment';
import { PaymentApi } from '../api/payment.api';
import { TransactionEvent } from '../api/transaction-event';
import { TransactionItemQuery } from '../api/transaction-queries';
import { accountingList, payerTransactionList, serviceFeeList, transactionList } from '../api/transaction-route';
import { TransactionApi } from '../api/transaction.api';
import { TransactionService } from '../api/transaction.service';
import { TransactionStatusComponent } from '../shared/transaction-status.component';
import { TransactionAccountNamePipe } from '../shared/transaction.pipes';
import { PAGE } from './payment-rows';
import { TransactionViewClientComponent } from './transaction-view-client.component';
import { TransactionViewPaidProgressComponent } from './transaction-view-paid-progress.component';
import { TransactionViewPaymentSectionComponent } from './transaction-view-payment-section.component';
import { TransactionViewSummaryComponent } from './transaction-view-summary.component';

/** One invoice, with all that has settled it. */
@Component({
  selector: 'transaction-view',
  changeDetection: ChangeDetectionStrategy.OnPush,
  imports: [
    CreatedAtDirective,
    ExplanationMessageComponent,
    ExplanationMessageDescriptionDirective,
    ExplanationMessageTitleDirective,
    FilesComponent,
    PanelMainBodyDirective,
    PanelMainBodyPaddingDirective,
    PanelMainComponent,
    PanelMainIconDirective,
    PanelMainPlaceholderComponent,
    PanelPieceDirective,
    TransactionAccountNamePipe,
    TransactionStatusComponent,
    TransactionViewClientComponent,
    TransactionViewPaidProgressComponent,
    TransactionViewPaymentSectionComponent,
    TransactionViewSummaryComponent,
    ViewPageModule,
  ],
  templateUrl: './transaction-view.component.html',
  styleUrl: './transaction-view.component.css',
  host: { tabindex: '-1' },
})
export class TransactionViewComponent {
  private readonly dateFormatService = inject(DateFormatService);
  private readonly paymentApi = inject(PaymentApi);
  private readonly transactionActionService = inject(TransactionActionService);
  private readonly transactionApi = inject(TransactionApi);
  private readonly transactionService = inject(TransactionService);

  private readonly userService = inject(UserService);
  /**
   * Has to stand above `page`: fields are set in the order they are written, and the initializer
   * of `page` calls `listOfRole()`, which reads this one. Further down, it would still be
   * undefined there and a landlord would be taken for another role.
   */
  private readonly isLandlord = this.userService.isLandlordStack();

  protected readonly isMobile = inject(MediaService).isMobile;
  protected readonly texts = { void: $localize`This transaction is void`, waived: $localize`This late fee is waived` };
  protected readonly page = new ViewPage({
    // QuickBooks data is included for landlords alone, and `fields` narrows it to the time of its
    // last update. `as const` keeps the word a literal type, as a plain `string[]` would lose
    // which relation is meant.
    load: (id) =>
      this.transactionApi.getItem(
        id,
        new TransactionItemQuery({
          fields: { quickbooks: ['updated_at'] },
          include: ['clients', 'clients.avatar', 'clients.real_user.meta', ...(this.isLandlord ? (['quickbooks'] as const) : [])],
        }),
      ),
    follows: TransactionEvent.Changed,
    // Also asked while there is no record yet, hence the check. Invoice 5 is headed "Transaction
    // 5" on a wide screen and plain "Transaction" on a mobile one; `:number:` names the
    // placeholder for translators and is not shown.
    kind: (transaction) => (transaction && !this.isMobile() ? $localize`Transaction ${transaction.id}:number:` : $localize`Transaction`),
    list: this.listOfRole(),
    name: (transaction) => this.transactionService.getAccountName(transaction),
    actions: (transaction) => this.transactionActionService.actionsFor(transaction),
  });
  /**
   * The request reads the id from the record, and the `!` holds because the effect below calls
   * `reload()` after it has seen a record. Refunds are left out, the newest payments come first,
   * and `PAGE` sets how many make up one page.
   */
  protected readonly payments = new RemoteList<Payment>(
    ({ page }) =>
      this.paymentApi.getList({
        filter: { transaction_id: Number(this.page.record()!.id), is_refund: false },
        sort: '-date',
        custom: { take: PAGE, page },
        include: ['bank_account', 'client', 'files', 'rules', 'user'],
      }),
    () => undefined,
  );
  /** Those of the invoice, then those of its payments. */
  protected readonly files = computed(() => [
    ...(this.page.record()?.files ?? []),
    ...(this.payments.items()?.flatMap(({ files }) => files) ?? []),
  ]);
  /**
   * Computed when it is first read, so the `!` is no risk during construction. It would throw if
   * read before the record is there.
   */
  protected readonly createdOn = computed(() => this.dateFormatService.format(this.page.record()!.created_at, 'date'));

  constructor() {
    const keepFocus = focusKeeper();
    // Each new reading of the invoice asks for its payments too.
    effect(() => {
      // Reading the record here is what ties the effect to it. A run without a record ends at this
      // line, so no payments are asked for with a missing id.
      if (!this.page.record()) return;
      // Once all is paid, the button is gone that had it.
      keepFocus();
      // Signals read inside `reload()` do not become dependencies of the effect. Otherwise a
      // change in the list of payments, which the reload itself brings about, could start the
      // effect again.
      untracked(() => void this.payments.reload());
    });
  }

  /**
   * Runs during construction, so it may use only fields set above `page`. The first role that fits
   * wins: landlord, then admin, then tenant, and whoever is left gets `accountingList`.
   */
  private listOfRole() {
    if (this.isLandlord) return transactionList;
    if (this.userService.isAdmin()) return serviceFeeList;
    return this.userService.isTenant() ? payerTransactionList : accountingList;
  }
}
