/*
 * Records a payment that a bank account already shows, as an invoice written together with its
 * payment, and gives back the id of that payment. The proposal handed to the modal picks the
 * income or expense variant and fills in date, currency, amount and bank account. The chosen
 * section and contact then flow through an effect into the form model, which also makes the body
 * that `save` sends. The fields rely on their order: the model is built from the ones above it,
 * and the form comes from the model.
 */
import { ChangeDetectionStrategy, Component, Injector, computed, effect, inject, signal } from '@angular/core';
import { UserService } from '@app/core/user/user.service';
import type { UserClientItem } from '@app/features/contacts/contact/api/user-client';
import { UserClientSelectCreateDirective } from '@app/features/contacts/pickers/user-client-select-create.directive';
import { UserClientSelectComponent } from '@app/features/contacts/pickers/user-client-select.component';
import { controlValueSignal } from '@app/ui/forms/model/control-value-signal';
import { PicklineFormsModule } from '@app/ui/forms/pickline-forms.module';
import { ModalBase } from '@app/ui/modal/modal-base';
import { ModalModule } from '@app/ui/modal/modal.module';
import { DateTime } from '@app/ui/services/dates/date-time';
import { firstValueFrom } from 'rxjs';
import { PaymentApi } from '../api/payment.api';
import type { TransactionAccountOption } from '../api/transaction-account';
import type { ProposedPayment } from '../shared/invoice-payment.service';
import { TransactionAccountSelectComponent } from '../shared/transaction-account-select.component';
import { InvoiceFormModel } from './invoice-form.model';
import { InvoicePlaceComponent } from './invoice-place.component';
import { invoicePayments } from './invoice-variants';
import { TransactionAccountPublicChangeDirective, TransactionPropertyAssociationChangeDirective } from './transaction-change.directives';

@Component({
  selector: 'invoice-payment-modal',
  changeDetection: ChangeDetectionStrategy.OnPush,
  imports: [
    InvoicePlaceComponent,
    ModalModule,
    PicklineFormsModule,
    TransactionAccountPublicChangeDirective,
    TransactionAccountSelectComponent,
    TransactionPropertyAssociationChangeDirective,
    UserClientSelectComponent,
    UserClientSelectCreateDirective,
  ],
  templateUrl: './invoice-payment-modal.component.html',
  styles: `
    [data-test='bank'] {
      margin-bottom: var(--space-4);
    }
  `,
})
export class InvoicePaymentModalComponent extends ModalBase<ProposedPayment, string> {
  private readonly injector = inject(Injector);
  private readonly paymentApi = inject(PaymentApi);
  private readonly userService = inject(UserService);

  protected readonly proposed = this.modalRef.data;
  /**
   * `InvoiceVariants` lets either side be absent, but `invoicePayments` defines both, so the
   * assertion holds.
   */
  protected readonly variant = invoicePayments[this.proposed.isExpense ? 'expense' : 'income']!;
  protected readonly since = DateTime.from(this.proposed.since);
  /**
   * The last argument is true unless the setting is on: with no settings at all, the optional
   * chain gives undefined, and its negation is true.
   */
  private readonly model = new InvoiceFormModel(
    this.variant,
    DateTime.from(this.proposed.date),
    this.proposed.bank.currency,
    {},
    undefined,
    !this.userService.master().settings?.accounting?.hide_late_fee_transaction_from_owner,
  );
  protected readonly form = this.model.formGroup;
  protected readonly section = controlValueSignal(() => this.form.controls.section);
  protected readonly isGeneral = computed(() => !!this.model.sectionOf(this.section()).isGeneral);
  protected readonly payer = signal<UserClientItem | undefined>(undefined);
  /** Owners see the rest in any case. */
  protected readonly account = signal<TransactionAccountOption | undefined>(undefined);
  protected readonly isPM = this.userService.isPM();
  protected readonly texts = { property: $localize`Property`, general: $localize`General` };

  constructor() {
    super();
    // Patching touches just these controls and leaves the defaults of the model in the others. The
    // form holds the bank account by number, so an id of '12' goes in as 12.
    this.form.patchValue({ amount: this.proposed.amount, payments: [{ bank_account_id: Number(this.proposed.bank.id) }] });
    // Runs again when the section or the contact changes. The first run waits until the
    // constructor is done, so the model follows a form that already has the proposed amount.
    effect(() => this.model.follow(this.section(), this.payer()));
  }

  /**
   * An arrow function in a field keeps `this` when it is passed on as a callback. The section is
   * read at the moment of saving, since it decides which api writes the invoice.
   */
  protected readonly save = async (): Promise<string> => {
    const { api: type, isGeneral } = this.model.sectionOf(this.section());
    // The class of the api is known only now, outside of an injection context, so the stored
    // injector resolves it instead of `inject`.
    const api = this.injector.get(type);
    const body = this.model.getBody();
    // An api may answer with one record or a list. Wrapping and flattening makes both a list: a
    // single 7 gives 7, and a list of 7 and 8 gives 7 too, as the first is taken.
    const [created] = [await (isGeneral && api.createGeneral ? api.createGeneral(body) : api.create(body))].flat();
    // What was created is an invoice, but the caller needs the payment, so that is looked up by
    // the id of its transaction. The lookup has to wait for the creation.
    const { list } = await firstValueFrom(this.paymentApi.getList({ filter: { transaction_id: Number(created!.id) } }));
    return list[0]!.id;
  };
}
