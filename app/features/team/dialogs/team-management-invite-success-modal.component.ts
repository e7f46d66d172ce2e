/*
 * Shows a small dialog saying that a team member was invited and what happens next, with one
 * button in its footer that closes it. It sends nothing itself.
 */
import { ChangeDetectionStrategy, Component } from '@angular/core';
import { ModalBase } from '@app/ui/modal/modal-base';
import { ModalModule } from '@app/ui/modal/modal.module';

@Component({
  selector: 'team-management-invite-success-modal',
  changeDetection: ChangeDetectionStrategy.OnPush,
  imports: [ModalModule],
  template: `
    <modal data-test="success-invite-team-member" size="sm">
      <modal-title i18n>Team member invited</modal-title>
      <modal-body>
        <p i18n>
          Team member will receive an invite to sign up their {{ company }} account. Once team member created an account, the status will be
          active.
        </p>
      </modal-body>
      <modal-footer><button btn color="primary" data-test="confirm" i18n modalClose type="button">Got it</button></modal-footer>
    </modal>
  `,
})
export class TeamManagementInviteSuccessModalComponent extends ModalBase {
  /**
   * Read once when the dialog is created, so the global company must be set by then.
   */
  protected readonly company = window.company.title;
}
