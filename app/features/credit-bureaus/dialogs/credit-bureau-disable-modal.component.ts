/*
 * Asks for a reason before a rent reporting subscription is cancelled, then sends the request. The
 * opener passes the texts and the subscription through modalRef.data, and the modal form is given
 * save to run on submission. Once the form reports that it was sent, close shows a notice and
 * closes the dialog with true. The button that keeps the reporting does not pass through close, so
 * the opener gets true only after a sent request.
 */
import { ChangeDetectionStrategy, Component, inject } from '@angular/core';
import { FormControl, FormGroup, Validators } from '@angular/forms';
import { PicklineFormsModule } from '@app/ui/forms/pickline-forms.module';
import { ModalBase } from '@app/ui/modal/modal-base';
import { ModalModule } from '@app/ui/modal/modal.module';
import { NotifyService } from '@app/ui/notify/notify.service';
import type { CreditBureau } from '../api/credit-bureau';
import { CreditBureauApi } from '../api/credit-bureau.api';

interface Cancellation {
  /**
   * Ready text, set in bold into the question; the dialog does not work it out from a lease.
   */
  rentalDetails: string;
  /** Nothing once the card was removed. */
  last4: string | undefined;
  /**
   * Its id decides what is disabled; nothing else of it is read here.
   */
  subscription: CreditBureau;
}

@Component({
  selector: 'credit-bureau-disable-modal',
  changeDetection: ChangeDetectionStrategy.OnPush,
  imports: [ModalModule, PicklineFormsModule],
  template: `
    <form modal data-test="credit-bureau-disable-dialog" size="md" [formGroup]="form" [send]="save" (sent)="close()">
      <modal-title i18n>You're about to cancel rent reporting</modal-title>
      <modal-body>
        <p>
          <ng-container i18n
            >Are you sure, you would like to cancel rent reporting for the <b>{{ data.rentalDetails }}.</b></ng-container
          >
          @if (data.last4) {
            <ng-container i18n>Once you agree, your card **** {{ data.last4 }} won't be charged for this service anymore.</ng-container>
          }
        </p>
        <p i18n>Please tell us what made you cancel the rent reporting and how we can improve it.</p>
        <pickline-textarea
          data-test="description-input"
          formControlName="reason"
          i18n-label
          label="Description"
          name="reason"
          validationField
          [rows]="3"
        />
      </modal-body>
      <modal-footer>
        <button btn-default data-test="cancel" i18n modalClose type="button">Keep my reporting</button>
        <button btn data-test="confirm" i18n type="submit">Confirm</button>
      </modal-footer>
    </form>
  `,
})
export class CreditBureauDisableModalComponent extends ModalBase<Cancellation, boolean> {
  private readonly creditBureauApi = inject(CreditBureauApi);
  private readonly notifyService = inject(NotifyService);

  protected readonly data = this.modalRef.data;
  /**
   * An empty reason is refused, and so is one of more than 1000 characters; exactly 1000 still
   * pass.
   */
  protected readonly form = new FormGroup({
    reason: new FormControl('', { nonNullable: true, validators: [Validators.required, Validators.maxLength(1000)] }),
  });

  /**
   * An arrow function, because the template hands it over as a value and it still needs this
   * component as its this. The reason is read when it runs, so the text is the one in the form at
   * that time.
   */
  protected readonly save = () => this.creditBureauApi.disable(this.data.subscription.id, this.form.getRawValue().reason);

  protected close(): void {
    this.notifyService.success($localize`You have successfully disabled rent reporting`);
    // CreditBureauActionService.disable waits for this value and takes it as done.
    this.modalRef.close(true);
  }
}
