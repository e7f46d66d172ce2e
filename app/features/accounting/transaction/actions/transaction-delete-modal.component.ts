/*
 * Backs the dialog that deletes an invoice. It offers three reaches within a recurrence: the
 * invoice alone, it and the later ones, or everything posted. The choice sits in a single control,
 * which starts at the narrowest reach, and `delete` reads it at the moment of sending.
 */
import { ChangeDetectionStrategy, Component, inject } from '@angular/core';
import { FormControl, FormGroup } from '@angular/forms';
import { withoutBar } from '@app/core/http/request-context';
import {
  ExplanationMessageComponent,
  ExplanationMessageDescriptionDirective,
  ExplanationMessageTitleDirective,
} from '@app/ui/display/explanation-message/explanation-message.component';
import { ControlRadioPointComponent } from '@app/ui/forms/choices/control-radio-point.component';
import { PicklineFormsModule } from '@app/ui/forms/pickline-forms.module';
import { ModalBase } from '@app/ui/modal/modal-base';
import { ModalModule } from '@app/ui/modal/modal.module';
import type { Transaction } from '../api/transaction';
import { TransactionApi } from '../api/transaction.api';
import { TransactionRemoveOption } from '../api/transaction-terms';

/** Deletes an invoice, and those of the same recurrence that are chosen with it. */
@Component({
  selector: 'transaction-delete-modal',
  changeDetection: ChangeDetectionStrategy.OnPush,
  imports: [
    ControlRadioPointComponent,
    ExplanationMessageComponent,
    ExplanationMessageDescriptionDirective,
    ExplanationMessageTitleDirective,
    ModalModule,
    PicklineFormsModule,
  ],
  templateUrl: './transaction-delete-modal.component.html',
  styles: `
    control-radio-group {
      display: grid;
      gap: var(--space-3);
      margin-block: var(--space-4);
    }

    small {
      display: block;
      color: var(--muted);
      font-size: var(--text-sm);
    }
  `,
})
export class TransactionDeleteModalComponent extends ModalBase<Transaction, true> {
  private readonly transactionApi = inject(TransactionApi);

  protected readonly transaction = this.modalRef.data;
  /**
   * Starts at `This`, so nothing beyond the invoice itself is deleted unless someone picks more.
   * Being non-nullable, it also goes back to `This` on a reset, and the request never gets null
   * for an option.
   */
  protected readonly recurringActionControl = new FormControl(TransactionRemoveOption.This, { nonNullable: true });
  /**
   * Wraps the same control instance, so a change through the form is what `delete` reads below.
   */
  protected readonly form = new FormGroup({ option: this.recurringActionControl });
  /**
   * Ordered from the narrowest reach to the widest. The notes spell out what stays or goes, since
   * the labels alone don't say what happens to earlier invoices.
   */
  protected readonly options = [
    {
      key: TransactionRemoveOption.This,
      label: $localize`This invoice`,
      note: $localize`All others of this recurring invoice stay.`,
    },
    {
      key: TransactionRemoveOption.Future,
      label: $localize`This and future invoices`,
      note: $localize`Those that were due before stay.`,
    },
    {
      key: TransactionRemoveOption.All,
      label: $localize`All invoices`,
      note: $localize`Everything that this recurring invoice has posted.`,
    },
  ];
  /**
   * Keeps `this` when it's passed on as a value. The request is awaited, so a failure reaches the
   * caller as a rejection.
   */
  protected readonly delete = async (): Promise<void> => {
    await this.transactionApi.delete(this.transaction.id, this.recurringActionControl.value, withoutBar());
  };
}
