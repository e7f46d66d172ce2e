/*
 * Runs the invoice form for whichever variant the route data names. The loaded record, if there is
 * one, helps to pick the variant and fills a new model, whose form group feeds the signals below.
 * An effect passes the chosen section and payer back to the model, which enables or disables
 * controls accordingly. Saving takes the body from the model, sends it through the API of the
 * section and may then record a payment, whose failure doesn't undo the save.
 */
import {
  ChangeDetectionStrategy,
  Component,
  ErrorHandler,
  Injector,
  computed,
  effect,
  inject,
  signal,
  untracked,
  viewChild,
} from '@angular/core';
import { HttpErrorResponse } from '@angular/common/http';
import { FormControl } from '@angular/forms';
import { PermissionAction } from '@app/core/permissions/permission-action';
import { PermissionSection } from '@app/core/permissions/permission-section';
import { permissionSignal } from '@app/core/permissions/permission-signal';
import { HybridActivatedRoute } from '@app/core/router/hybrid-activated-route';
import { UserService } from '@app/core/user/user.service';
import type { UserClientItem } from '@app/features/contacts/contact/api/user-client';
import { UserClientSelectCreateDirective } from '@app/features/contacts/pickers/user-client-select-create.directive';
import { UserClientSelectComponent } from '@app/features/contacts/pickers/user-client-select.component';
import { MaintenanceCategoryAssociationDirective } from '@app/features/maintenance/pickers/maintenance-category-association.directive';
import { PropertyNamePipe } from '@app/features/properties/pickers/property-name.pipe';
import { reconciliationTarget } from '@app/features/reconciliation/api/reconciliation-target';
import { ReconciliationBankSelectComponent } from '@app/features/reconciliation/pickers/reconciliation-bank-select.component';
import { NavigationService } from '@app/shell/sidebar/navigation.service';
import { UploadFilesComponent } from '@app/ui/files/fields/upload-files.component';
import { PicklineInputStubComponent } from '@app/ui/forms/controls/pickline-input-stub.component';
import { FormFrameDirective } from '@app/ui/forms/frame/form-frame.directive';
import { controlValueSignal } from '@app/ui/forms/model/control-value-signal';
import { FormPage } from '@app/ui/patterns/form/form-page';
import { FormPageModule } from '@app/ui/patterns/form/form-page.module';
import { Currency } from '@app/ui/services/currency/currency.options';
import { CurrencyService } from '@app/ui/services/currency/currency.service';
import { DateFormatService } from '@app/ui/services/dates/date-format.service';
import { recurrenceFrequencyLabels } from '@app/ui/services/dates/recurrence-frequency.options';
import { FileOther } from '@app/ui/services/media/file-other';
import { transMapper } from '@app/ui/services/text/trans-mapper';
import { RecurringExplanationComponent } from '../../recurring/form/recurring-explanation.component';
import type { Transaction } from '../api/transaction';
import { TransactionRoute } from '../api/transaction-route';
import { TransactionItemQuery } from '../api/transaction-queries';
import { TransactionCategory } from '../api/transaction-terms';
import { TransactionApi } from '../api/transaction.api';
import { PaymentActionService } from '../payments/payment-action.service';
import { PaymentMethodFieldsComponent } from '../payments/payment-method-fields.component';
import { TransactionAccountSelectComponent } from '../shared/transaction-account-select.component';
import { InvoiceFormModel } from './invoice-form.model';
import { InvoicePlaceComponent } from './invoice-place.component';
import type { InvoicePage } from './invoice-form.states';
import type { InvoiceField, InvoiceSource, InvoiceVariant } from './invoice-variant';
import { TransactionAccountPublicChangeDirective, TransactionPropertyAssociationChangeDirective } from './transaction-change.directives';

/** Writes an invoice, or another one like that of the address. */
@Component({
  selector: 'invoice-form',
  changeDetection: ChangeDetectionStrategy.OnPush,
  imports: [
    FormPageModule,
    InvoicePlaceComponent,
    MaintenanceCategoryAssociationDirective,
    PaymentMethodFieldsComponent,
    PicklineInputStubComponent,
    PropertyNamePipe,
    ReconciliationBankSelectComponent,
    RecurringExplanationComponent,
    TransactionAccountPublicChangeDirective,
    TransactionAccountSelectComponent,
    TransactionPropertyAssociationChangeDirective,
    UploadFilesComponent,
    UserClientSelectComponent,
    UserClientSelectCreateDirective,
  ],
  templateUrl: './invoice-form.component.html',
  styles: `
    /* The switches have a row of their own. */
    [data-test='is-public'] {
      grid-column-start: 1;
    }
  `,
})
export class InvoiceFormComponent {
  private readonly currencyService = inject(CurrencyService);
  private readonly errorHandler = inject(ErrorHandler);
  private readonly injector = inject(Injector);
  private readonly navigationService = inject(NavigationService);
  private readonly paymentActionService = inject(PaymentActionService);
  private readonly userService = inject(UserService);
  private readonly transactionApi = inject(TransactionApi);
  private readonly route = inject(HybridActivatedRoute).snapshot;
  /**
   * Read once, so a model that is built anew keeps the same default day.
   */
  private readonly today = inject(DateFormatService).today();
  private readonly frame = viewChild(FormFrameDirective);

  private readonly kind = this.route.data['invoice'] as InvoicePage;

  /**
   * No fixed category in the route data means a clone, whose category comes from the record.
   */
  protected readonly isClone = !this.kind.category;
  /**
   * A variant may bring its own way to load the source; otherwise the id fetches it. The list
   * address can depend on that source, and is the fixed one without it.
   */
  protected readonly page = new FormPage<InvoiceSource>({
    load: this.kind.variants.find?.() ?? ((id) => this.transactionApi.getItem(id, new TransactionItemQuery())),
    list: (source) => (source && this.kind.variants.place?.(source)) ?? this.kind.variants.list,
    link: ({ id }) => (this.kind.variants.link ?? TransactionRoute.Details)(id),
    add: (source) => ({ done: this.kind.variants.done, ...this.getTexts(source) }),
    isCopy: true,
    // The form is made of the record.
    read: () => ({}),
  });
  /**
   * The category of the route wins, then that of the loaded record. Until a record is there,
   * 'income' is looked up, so a kind with only an expense variant reaches it by the last fallback.
   */
  protected readonly variant = computed(() => {
    const { category, variants } = this.kind;
    const like = this.page.record()?.category === TransactionCategory.Expense ? 'expense' : 'income';
    // Some invoices go one way only.
    return variants[category ?? like] ?? variants.income ?? variants.expense!;
  });

  protected readonly request = computed(() => this.page.record()?.request);

  /**
   * A new variant or record makes a whole new model, and with it new controls; what was typed in
   * the old ones is gone.
   */
  private readonly model = computed(() => {
    // What is typed stays when the account changes meanwhile.
    const { currency, settings } = untracked(this.userService.master);
    // The setting matters for recurring invoices only. It just changes the default: a source with
    // its own `is_public` keeps that.
    const isHidden = this.has('recurrence') && !!settings?.accounting?.hide_late_fee_transaction_from_owner;
    return new InvoiceFormModel(this.variant(), this.today, currency ?? Currency.USA, this.route.params, this.page.record(), !isHidden);
  });
  protected readonly form = computed(() => this.model().formGroup);
  /**
   * The control is passed as a function, because each new model has controls of its own.
   */
  protected readonly section = controlValueSignal(() => this.form().controls.section);
  protected readonly currency = controlValueSignal(() => this.form().controls.currency);
  protected readonly start = controlValueSignal(() => this.form().controls.start_date);
  protected readonly end = controlValueSignal(() => this.form().controls.end_date);
  protected readonly period = controlValueSignal(() => this.form().controls.period);
  /**
   * The whole contact, since the form holds just its id and the model needs the role.
   */
  protected readonly payer = signal<UserClientItem | undefined>(undefined);
  /** It is no part of the invoice. */
  protected readonly markAsPaid = new FormControl(false, { nonNullable: true });

  /**
   * `sectionOf` falls back to the first section, so an unknown one has an answer here too.
   */
  protected readonly isGeneral = computed(() => !!this.model().sectionOf(this.section()).isGeneral);
  protected readonly hasOwner = computed(() => this.has('is_public') && !this.isGeneral() && this.userService.isPM());
  /** Without the owner's switch, the other one stands beside the amount. */
  protected readonly width = computed(() => {
    // It takes a choice of sections, a paid switch, the right to use it, and no owner's switch. If
    // one of these fails, the width is 12 columns.
    const isAlone = this.variant().sections.length > 1 && this.has('paid') && this.mayPay() && !this.hasOwner();
    return isAlone ? 'g-col-md-8' : 'g-col-md-12';
  });
  /** Whoever names no payer has an account by now. */
  protected readonly suggestFor = computed(() => (this.isClone || !this.variant().payers.length ? undefined : this.request()?.category_id));
  /** People of the request come first. */
  protected readonly contacts = computed(() => ({ roles: this.variant().payers, maintenance_request_id: this.request()?.id }));
  protected readonly mayPay = permissionSignal({ section: PermissionSection.Accounting, action: PermissionAction.Edit });

  /** The money stands on a statement that is compared with the ledger. */
  protected readonly hasBank = computed(() => this.navigationService.isOpen(reconciliationTarget));

  /** Where the host names the fields. */
  protected readonly entry = computed(() => (this.has('recurrence') ? '' : 'transactions.0.'));

  protected readonly texts = {
    invoice: $localize`Invoice`,
    payment: $localize`Payment`,
    dueDate: $localize`Due date`,
    date: $localize`Date`,
    property: $localize`Property`,
    general: $localize`General`,
  };
  protected readonly currencies = computed(() => this.currencyService.options);
  protected readonly periods = transMapper(recurrenceFrequencyLabels);
  /**
   * Recurrence is asked first, so a recurring invoice gets its own type even if its variant also
   * has a payment method.
   */
  protected readonly fileType = computed(() => {
    if (this.has('recurrence')) return FileOther.TransactionRecurringAttachments;
    return this.has('method') ? FileOther.TransactionPaymentReceipt : FileOther.TransactionReceipt;
  });

  constructor() {
    // Runs again for a new section, payer or model, so a model that has just been made gets its
    // controls enabled or disabled too.
    effect(() => this.model().follow(this.section(), this.payer()));
  }

  protected has(field: InvoiceField): boolean {
    return this.variant().fields.includes(field);
  }

  private getTexts(source?: InvoiceSource): InvoiceVariant['page'] {
    const { category, variants } = this.kind;
    if (category) return variants[category]!.page;
    // `isNamed` is a switch and not a text, so it is taken out. With it set and a source at hand,
    // heading and crumb come from the variant that fits the record; the other texts stay those of
    // the clone.
    const { isNamed, ...clone } = variants.clone!;
    const { heading, crumb } = isNamed && source ? this.variant().page : clone;
    return { ...clone, heading, crumb };
  }

  /** The lease of another tenant goes at once, also while the new list is on its way. */
  protected choosePayer([payer]: readonly UserClientItem[]): void {
    // An emptied choice keeps the last payer.
    if (!payer) return;
    // The first payer keeps the lease: with client 1 and lease 10 in the address, choosing client
    // 1 leaves 10, and client 2 after that clears it. For a request `item_id` names the request,
    // so it stays.
    if (!this.request() && this.payer() && this.payer()!.id !== payer.id) this.form().controls.item_id.reset();
    this.payer.set(payer);
  }

  protected readonly save = async (): Promise<{ id: number | string }> => {
    const { api: type, isGeneral } = this.model().sectionOf(this.section());
    // Sections can have different APIs, so the one to use is looked up only now.
    const api = this.injector.get(type);
    const body = this.model().getBody();
    // The API may answer with one record or a list: `flat` makes [[{ id: 77 }]] into [{ id: 77 }],
    // and an empty list leaves `created` undefined.
    const [created] = [await (isGeneral && api.createGeneral ? api.createGeneral(body) : api.create(body))].flat();
    if (!created) {
      const message = $localize`Ooops! Something went wrong on our end. Please try again later.`;
      // Nothing was written, though the request itself succeeded. It is thrown as a response error
      // to carry the message to the page, and before any payment is tried.
      throw new HttpErrorResponse({ status: 200, error: { message } });
    }
    // Awaited, so the save ends only after the payment was tried.
    if (this.markAsPaid.value && this.mayPay()) await this.recordPayment(created as Transaction);
    // An invoice for a request gives back that request, not the invoice.
    return this.request() ?? created;
  };

  /** The invoice is written by now: whatever happens to the payment, a second attempt would write it again. */
  private async recordPayment(transaction: Transaction): Promise<void> {
    this.frame()?.keep();
    try {
      await this.paymentActionService.create(transaction);
    } catch (error) {
      // Not thrown again, so `save` still succeeds.
      this.errorHandler.handleError(error);
    }
  }
}
