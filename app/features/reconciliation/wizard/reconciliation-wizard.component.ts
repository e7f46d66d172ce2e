import { ChangeDetectionStrategy, Component, inject, signal } from '@angular/core';
import { takeUntilDestroyed } from '@angular/core/rxjs-interop';
import { FormControl, FormGroup, ReactiveFormsModule, Validators } from '@angular/forms';
import { withoutNotice } from '@app/core/http/request-context';
import { WayBack } from '@app/core/router/way-back';
import { UserService } from '@app/core/user/user.service';
import type { StripeConnectAccountBank } from '@app/features/payments/api/stripe-connect-account-bank';
import { StripeConnectAccountBankApi } from '@app/features/payments/api/stripe-connect-account-bank.api';
import { StripeConnectSourceService } from '@app/features/payments/api/stripe-connect-source.service';
import { BtnDefaultDirective } from '@app/ui/buttons/btn-default.directive';
import {
  ExplanationMessageComponent,
  ExplanationMessageDescriptionDirective,
  ExplanationMessageTitleDirective,
} from '@app/ui/display/explanation-message/explanation-message.component';
import { PicklineDatePickerComponent } from '@app/ui/forms/dates/pickline-date-picker.component';
import { ValidationFieldDirective } from '@app/ui/forms/validation/validation-field.directive';
import { KsWizardExtraDirective, KsWizardStepDirective, WizardLayoutComponent } from '@app/ui/patterns/wizard/wizard-layout.component';
import { WizardPage } from '@app/ui/patterns/wizard/wizard-page';
import { toDateTime } from '@app/ui/services/dates/date-time';
import { Wizard } from '@app/ui/wizard/wizard';
import { UIRouter } from '@uirouter/core';
import { type Observable, firstValueFrom, map, of } from 'rxjs';
import type { Reconciliation } from '../api/reconciliation';
import { ReconciliationReportSocketService } from '../api/reconciliation-report-socket.service';
import { ReconciliationRoute, reconciliationList } from '../api/reconciliation-route';
import { ReconciliationApi, reconciliationItemQuery } from '../api/reconciliation.api';
import { ReconciliationStorageService } from '../reconciliation-storage.service';
import { ReconciliationWizardActionService } from '../reconciliation-wizard-action.service';
import { firstStart } from '../shared/first-start';
import {
  StripeConnectAccountBankSelectComponent,
  StripeConnectAddSourceBankDirective,
} from '../shared/stripe-connect-account-bank-select.component';
import { ASSOCIATE, associateStep } from './associate-step';
import { ReconciliationWizardAssociateComponent } from './reconciliation-wizard-associate.component';

const mayRead = (bank: StripeConnectAccountBank | undefined) =>
  StripeConnectSourceService.isBankRequiresPermissionTransactions(bank?.customer_sources[0]);

/** Begins a report for one bank account, and links the payments that have gone through it. */
@Component({
  selector: 'reconciliation-wizard',
  changeDetection: ChangeDetectionStrategy.OnPush,
  imports: [
    BtnDefaultDirective,
    ExplanationMessageComponent,
    ExplanationMessageDescriptionDirective,
    ExplanationMessageTitleDirective,
    KsWizardExtraDirective,
    KsWizardStepDirective,
    PicklineDatePickerComponent,
    ReactiveFormsModule,
    ReconciliationWizardAssociateComponent,
    StripeConnectAccountBankSelectComponent,
    StripeConnectAddSourceBankDirective,
    ValidationFieldDirective,
    WizardLayoutComponent,
  ],
  templateUrl: './reconciliation-wizard.component.html',
})
export class ReconciliationWizardComponent {
  private readonly reconciliationApi = inject(ReconciliationApi);
  private readonly reconciliationStorageService = inject(ReconciliationStorageService);
  private readonly reconciliationWizardActionService = inject(ReconciliationWizardActionService);
  private readonly stripeConnectAccountBankApi = inject(StripeConnectAccountBankApi);
  private readonly wayBack = inject(WayBack);
  private readonly params = inject(UIRouter).globals.params;
  private readonly userId = inject(UserService).user().id;

  protected readonly exitLink = reconciliationList.link;
  protected readonly firstStart = firstStart();
  protected readonly associate = ASSOCIATE;
  protected readonly bankId = new FormControl<string | null>(null, Validators.required);
  protected readonly start = new FormGroup({
    date_start: new FormControl(toDateTime().startOfYear().format(), { nonNullable: true, validators: Validators.required }),
  });
  protected readonly payments = new FormControl<number[]>([], { nonNullable: true, validators: Validators.required });
  private readonly bank = signal<StripeConnectAccountBank | undefined>(undefined);
  protected readonly reconciliation = signal<Reconciliation | undefined>(undefined);
  /** Reports whose statement has come as a whole. */
  private readonly imported = new Set<number>();

  protected readonly page = new WizardPage({
    param: null,
    list: reconciliationList,
    load: () => this.findBank(this.params['sourceId']),
    begin: ({ bank }) => this.begin(bank),
  });

  constructor() {
    inject(ReconciliationReportSocketService)
      .recordsImported$.pipe(takeUntilDestroyed())
      .subscribe(({ has_more, reconciliation_id: id }) => (has_more ? this.imported.delete(id) : this.imported.add(id)));
  }

  private findBank(sourceId: string | undefined): Observable<{ bank?: StripeConnectAccountBank }> {
    if (!sourceId) return of({});
    const query = { filter: { has_reconciliation: false }, custom: { take: 9999 } };
    return this.stripeConnectAccountBankApi
      .getList({ ...query, include: ['account', 'customer_sources'] }, withoutNotice())
      .pipe(map(({ list }) => ({ bank: list.find(({ source_id }) => source_id === sourceId) })));
  }

  private begin(bank: StripeConnectAccountBank | undefined): Wizard<true> {
    this.bank.set(bank);
    this.bankId.setValue(bank?.source_id ?? null);
    const isSettled = mayRead(bank);
    return new Wizard<true>({
      categories: { Bank: $localize`Bank account`, [ASSOCIATE]: $localize`Payments` },
      savedBy: 'step',
      steps: [
        {
          id: 'BankAccount',
          category: 'Bank',
          title: $localize`Which bank account do you want to reconcile?`,
          description: $localize`Its statement is compared with your ledger, line by line.`,
          control: this.bankId,
          // Another one would be another report.
          when: () => !isSettled && !this.reconciliation(),
          nextText: $localize`Next`,
          save: async () => mayRead(this.bank()) || this.connect(),
        },
        {
          id: 'Report',
          category: 'Bank',
          title: $localize`New reconciliation report`,
          description: $localize`Enter the period of time to pull the statement transactions and compare to the accounting records.`,
          control: this.start,
          nextText: $localize`Next`,
          save: () => this.saveReport(),
        },
        associateStep(this.payments, this.reconciliation),
      ],
      send: () => this.remember(),
      sent: () => this.wayBack.goOn(ReconciliationRoute.ToStatement(this.reconciliation()!.id)),
    });
  }

  /** Whoever chooses one that doesn't hand out its statement is asked for that at once. */
  protected choose(bank: StripeConnectAccountBank | undefined): void {
    if (!bank || bank.source_id === this.bank()?.source_id) return;
    this.bank.set(bank);
    if (!mayRead(bank)) void this.connect();
  }

  private async connect(): Promise<boolean> {
    const bank = this.bank()!;
    const [source] = bank.customer_sources;
    const answer = await this.reconciliationWizardActionService.fca({ sourceId: Number(source!.id), accountName: bank.account_name });
    if (!answer) return false;
    this.bank.set({ ...bank, customer_sources: [{ ...source!, addons: answer.addons }] });
    return true;
  }

  /** Whoever comes back to the date changes the report that is there by now. */
  private async saveReport(): Promise<void> {
    const [{ date_start }, made] = [this.start.getRawValue(), this.reconciliation()];
    const saved = made
      ? await this.reconciliationApi.update(made.id, { date_start })
      : await this.reconciliationApi.create({ date_start, source_id: Number(this.bank()!.customer_sources[0]!.id) });
    this.reconciliation.set(await firstValueFrom(this.reconciliationApi.getItem(saved.id, reconciliationItemQuery)));
  }

  /** The report then says at once that its statement is still on its way. */
  private async remember(): Promise<true> {
    const { id, bank_id } = this.reconciliation()!;
    await this.reconciliationStorageService.init(this.userId);
    const isImported = this.imported.has(Number(id));
    // It is only a help: the report knows by itself.
    await this.reconciliationStorageService.setValue(Number(id), isImported ? null : bank_id).catch(() => undefined);
    return true;
  }
}
