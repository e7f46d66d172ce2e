/*
 * Shows newly made backup codes in a small modal by handing the modal's data straight to the
 * download component. Whoever opens it has to pass an object with `file_url`, because the modal
 * sends no request of its own.
 */
import { ChangeDetectionStrategy, Component } from '@angular/core';
import { ModalBase } from '@app/ui/modal/modal-base';
import { ModalModule } from '@app/ui/modal/modal.module';
import { TwoFactorBackupCodesComponent } from './two-factor-backup-codes.component';

@Component({
  selector: 'two-factor-backup-codes-modal',
  changeDetection: ChangeDetectionStrategy.OnPush,
  imports: [ModalModule, TwoFactorBackupCodesComponent],
  template: `
    <modal size="sm">
      <modal-title i18n>New backup codes</modal-title>
      <modal-body><two-factor-backup-codes [file]="modalRef.data" /></modal-body>
      <modal-footer><button btn data-test="done" i18n modalClose type="button">Done</button></modal-footer>
    </modal>
  `,
})
export class TwoFactorBackupCodesModalComponent extends ModalBase<{ file_url: string }> {}
