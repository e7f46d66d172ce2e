/*
 * Carries out what staff decide about a person's identity check: verify, override, decline, ignore
 * or unverify. Declining and unverifying open a dialog that asks for a reason; the others ask for
 * a simple confirmation. Each hands its request to the dialog as send, together with a success
 * message naming the person and the new status, and resolves to a boolean that callers can use to
 * refresh what they show.
 */
import { Injectable, inject } from '@angular/core';
import { UserService } from '@app/core/user/user.service';
import { InfoType } from '@app/ui/display/info-type.options';
import { ConfirmActionService } from '@app/ui/patterns/actions/confirm-action.service';
import { DialogActionService } from '@app/ui/patterns/actions/dialog-action.service';
import { AdminVerificationApi } from '../api/admin-verification.api';
import type { VerifiedPerson } from '../api/staff-verification';
import { VerificationDisplay, verificationDisplayI18n } from '../api/verification-display';
import { verificationDeclineMessage } from './verification-decline-message';

/**
 * Only these three fields are needed, so callers can pass any object that has them.
 */
type Person = Pick<VerifiedPerson, 'id' | 'name' | 'organization'>;

const LIMIT = 3000;
const declineModal = () => import('@app/back-office/moderation/shared/decline-modal.component').then((file) => file.DeclineModalComponent);

/**
 * Builds the success message, with the status label taken from the shared translations. It is put
 * together before the dialog opens, so it states the outcome in advance and must only be shown
 * after the request succeeds.
 */
const changed = ({ name }: Person, display: VerificationDisplay): string =>
  $localize`${name}:name: status changed to ${verificationDisplayI18n[display]}:status:!`;

/** What staff decide about somebody's identity. Each tells whether it has happened. */
@Injectable({ providedIn: 'root' })
export class AdminVerificationActionService {
  private readonly confirmAction = inject(ConfirmActionService);
  private readonly dialogAction = inject(DialogActionService);
  private readonly userService = inject(UserService);
  private readonly verificationApi = inject(AdminVerificationApi);

  /**
   * The reason starts from a prepared message that names the person, the staff member and the
   * company; staff can change it before it is sent.
   */
  decline(user: Person): Promise<boolean> {
    const { config, title } = window.company;
    // The organization picks its own title, and one that is not listed falls back to the general
    // title. The cast to Partial makes the type admit that a lookup can find nothing.
    const company = (config.titles as Partial<Record<string, string>>)[user.organization] ?? title;
    return this.dialogAction.run(
      declineModal(),
      {
        title: $localize`Decline verification?`,
        description: $localize`${user.name}:name: reads this on the security page.`,
        limit: LIMIT,
        isRich: true,
        preset: verificationDeclineMessage(user.name, this.userService.user().name ?? '', company),
        confirm: $localize`Decline`,
        send: (reason) => this.verificationApi.decline(user.id, { reason }),
      },
      changed(user, VerificationDisplay.Declined),
    );
  }

  /**
   * Calls the confirmation directly and not through confirm, because it warns instead of informing
   * and ends in Ignored, where confirm reports Verified.
   */
  async ignore(user: Person): Promise<boolean> {
    return !!(await this.confirmAction.run({
      type: InfoType.Warning,
      title: $localize`Ignore user`,
      description: $localize`${user.name}:name: will be restricted to request verification for one month.`,
      btnCancelTitle: $localize`Cancel`,
      btnConfirmTitle: $localize`Ignore`,
      send: () => this.verificationApi.ignore(user.id),
      success: changed(user, VerificationDisplay.Ignored),
    }));
  }

  verify(user: Person): Promise<boolean> {
    return this.confirm(user, $localize`Confirm ${user.name}:name: verification?`, $localize`Verify`, () =>
      this.verificationApi.verify(user.id),
    );
  }

  /** Though a check has failed. */
  override(user: Person): Promise<boolean> {
    // Ends in the same Verified message as verify, but asks a question that mentions the failed
    // checks and calls its own endpoint.
    const question = $localize`Not all checks have passed. Do you want to verify ${user.name}:name: all the same?`;
    return this.confirm(user, question, $localize`Override`, () => this.verificationApi.override(user.id));
  }

  /**
   * Uses the same modal as decline but with no prepared text, so the reason has to be written from
   * scratch. The note tells staff who will be able to read it.
   */
  unverify(user: Person): Promise<boolean> {
    return this.dialogAction.run(
      declineModal(),
      {
        title: $localize`Unverify user`,
        description: $localize`Please provide a reason why you cancel a verification for ${user.name}:name:.`,
        note: $localize`This information is visible to Super Admin only.`,
        limit: LIMIT,
        isRich: true,
        confirm: $localize`Unverify`,
        send: (reason) => this.verificationApi.unverify(user.id, { reason }),
      },
      changed(user, VerificationDisplay.Unverified),
    );
  }

  /**
   * Shared by verify and override only. The success message is fixed to Verified, so a decision
   * with another outcome must not go through here.
   */
  private async confirm(user: Person, description: string, btnConfirmTitle: string, send: () => Promise<unknown>): Promise<boolean> {
    return !!(await this.confirmAction.run({
      type: InfoType.Info,
      title: $localize`User verification`,
      description,
      btnCancelTitle: $localize`Cancel`,
      btnConfirmTitle,
      btnConfirmColor: 'primary',
      send,
      success: changed(user, VerificationDisplay.Verified),
    }));
  }
}
