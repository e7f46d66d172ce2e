/*
 * Shows the last dialog of an identity check that can't go on online. The id of the screening
 * request comes in as the modal's data and is printed beside the phone number, so the user can
 * quote it on the call. The title bar has no close button; the footer button closes the dialog
 * with true.
 */
import { ChangeDetectionStrategy, Component } from '@angular/core';
import { PhoneComponent } from '@app/ui/forms/phone/phone.component';
import { ModalBase } from '@app/ui/modal/modal-base';
import { ModalModule } from '@app/ui/modal/modal.module';
import { TransUnionConfig } from '../api/screening-score.helper';

/** Only a call helps now. */
@Component({
  selector: 'screening-verification-attempt-end-modal',
  changeDetection: ChangeDetectionStrategy.OnPush,
  imports: [ModalModule, PhoneComponent],
  template: `
    <modal size="sm" [config]="{ btnCloseShow: false }">
      <modal-title i18n>Identity verification issue. Manual verification is required.</modal-title>
      <modal-body>
        <p i18n>Please contact TransUnion ShareAble for Rentals call center to get further assistance.</p>
        <p><ng-container i18n>Phone:</ng-container>&ngsp;<phone [value]="phone" />.</p>
        <p i18n>Provide them your screening request ID: {{ id }}.</p>
      </modal-body>
      <modal-footer>
        <button btn data-test="back-home" i18n type="button" (click)="modalRef.close(true)">Back to home page</button>
      </modal-footer>
    </modal>
  `,
})
export class ScreeningVerificationAttemptEndModalComponent extends ModalBase<number | string, true> {
  /**
   * Works as a field initialiser because the constructor of ModalBase has finished by then, so
   * modalRef is set.
   */
  protected readonly id = this.modalRef.data;
  protected readonly phone = TransUnionConfig.callCenterPhone;
}
