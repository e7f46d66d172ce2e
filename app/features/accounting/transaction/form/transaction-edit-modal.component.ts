/*
 * Shows an invoice in a modal, lets the user change it and sends the change to the API that fits
 * its section. The invoice comes in as the data of the modal and gives the section, the limits of
 * the form and the wording of its errors. The fields build on each other from top to bottom, so
 * their order matters: the section needs the invoice, and the form needs both the invoice and the
 * user. On saving, the section decides once more, this time between three APIs.
 */
import { ChangeDetectionStrategy, Component, Injector, type Type, inject } from '@angular/core';
import { withoutBar } from '@app/core/http/request-context';
import { UserService } from '@app/core/user/user.service';
import { UploadFilesComponent } from '@app/ui/files/fields/upload-files.component';
import type { Entered } from '@app/ui/forms/frame/form-frame.directive';
import { PicklineFormsModule } from '@app/ui/forms/pickline-forms.module';
import { ModalBase } from '@app/ui/modal/modal-base';
import { ModalModule } from '@app/ui/modal/modal.module';
import { CurrencyService } from '@app/ui/services/currency/currency.service';
import { FileOther } from '@app/ui/services/media/file-other';
import type { Transaction } from '../api/transaction';
import { TransactionAccountSection } from '../api/transaction-account';
import { TransactionApi } from '../api/transaction.api';
import { TransactionHelper } from '../api/transaction.helper';
import { ManagementFeeApi, TransactionGeneralApi } from '../api/transaction-write.api';
import { TransactionAccountSelectComponent } from '../shared/transaction-account-select.component';
import { TransactionAccountPublicChangeDirective } from './transaction-change.directives';
import { TransactionEditFormModel } from './transaction-edit-form.model';

/** Changes an invoice, which comes with its files. */
@Component({
  selector: 'transaction-edit-modal',
  changeDetection: ChangeDetectionStrategy.OnPush,
  imports: [
    ModalModule,
    PicklineFormsModule,
    TransactionAccountPublicChangeDirective,
    TransactionAccountSelectComponent,
    UploadFilesComponent,
  ],
  templateUrl: './transaction-edit-modal.component.html',
})
export class TransactionEditModalComponent extends ModalBase<Transaction, true> {
  private readonly currencyService = inject(CurrencyService);
  /**
   * Kept so that `save` can fetch the one API it needs, instead of injecting all three up front.
   */
  private readonly injector = inject(Injector);

  protected readonly transaction = this.modalRef.data;
  protected readonly section = this.transaction.meta.account_section;
  private readonly isGeneral = TransactionHelper.isGeneralSection(this.section);
  private readonly userService = inject(UserService);
  /**
   * Only a property manager has owners to show an invoice to, and a general section belongs to no
   * property.
   */
  protected readonly hasOwner = this.userService.isPM() && !this.isGeneral;
  protected readonly fileType = FileOther.TransactionReceipt;
  /**
   * Functions, so the texts are made when an error is shown. A minimum above 0.01 can only come
   * from what is settled: with 40 settled the message names that amount in the currency of the
   * invoice. The minimum of 0.01 just asks for an amount above 0.
   */
  protected readonly messages = {
    min: ({ min }: { min: number }) =>
      min > 0.01
        ? $localize`${this.currencyService.getAmount(min, this.transaction.currency)}:amount: is paid or discounted already`
        : $localize`Enter an amount above 0`,
    max: () => $localize`Some of this invoice is paid already. Please write a new one for what is added.`,
  };
  /**
   * The second argument is true for users outside the landlord stack whose invoice belongs to
   * another user. Both ids go through `Number`, so that "5" and 5 count as the same user.
   */
  protected readonly form = new TransactionEditFormModel(
    this.transaction,
    !this.userService.isLandlordStack() && Number(this.transaction.user_id) !== Number(this.userService.user().id),
  ).formGroup;

  /**
   * An arrow function in a field, so `this` holds when it is handed on as a callback.
   */
  protected readonly save = async (changed: Entered<typeof this.form>): Promise<void> => {
    const ofProperty = this.section === TransactionAccountSection.ManagementFees ? ManagementFeeApi : TransactionApi;
    // A general section is decided first; management fees are told from other sections only after
    // that. The type asks for no more than `edit`, which is all that the three need to have in
    // common.
    const type: Type<Pick<TransactionApi, 'edit'>> = this.isGeneral ? TransactionGeneralApi : ofProperty;
    // A refused edit rejects the promise of `save` too, so whoever calls it learns of the failure.
    await this.injector.get(type).edit(this.transaction.id, changed, withoutBar());
  };
}
