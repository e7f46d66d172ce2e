/*
 * Offers staff the next steps of a user's Provetta check and carries them out. actionsFor maps the
 * current status to menu actions, and each action runs one private method. Steps forward go
 * through confirm, which asks a plain question; steps that turn the user down go through refuse,
 * which asks for a written reason. Both send the request from inside the dialog and resolve to
 * whether the step was taken. The service holds no state, so callers must pass the status afresh
 * after a step.
 */
import { Injectable, inject } from '@angular/core';
import { ProvettaStatus } from '@app/features/verification/provetta/api/provetta-status';
import { InfoType } from '@app/ui/display/info-type.options';
import type { Action } from '@app/ui/patterns/actions/action-menu.component';
import { ConfirmActionService } from '@app/ui/patterns/actions/confirm-action.service';
import { DialogActionService } from '@app/ui/patterns/actions/dialog-action.service';
import { AdminProvettaApi } from '../api/admin-provetta.api';

/**
 * What differs between the refusals; refuse adds the parts they share.
 */
interface Refusal {
  title: string;
  description: string;
  /**
   * Text the reason starts from. Without it staff have to write their own, as when a verification
   * is cancelled.
   */
  preset?: string;
  send: (id: number, body: { reason: string }) => Promise<unknown>;
}

const LIMIT = 3000;
/**
 * A function and not a ready promise, so the modal's code is fetched when a refusal is first
 * opened and not when the service loads.
 */
const declineModal = () => import('@app/back-office/moderation/shared/decline-modal.component').then((file) => file.DeclineModalComponent);

/** The next steps of the programme. Each tells whether it has been taken. */
@Injectable({ providedIn: 'root' })
export class AdminProvettaActionService {
  private readonly confirmAction = inject(ConfirmActionService);
  private readonly dialogAction = inject(DialogActionService);
  private readonly provettaApi = inject(AdminProvettaApi);

  /**
   * Returns the visible actions for a status, in menu order. Requested offers one step,
   * ReportOrdered up to two, LicenseUpdated two and Verified one; a status without an entry gives
   * an empty array.
   */
  actionsFor(id: number, status: ProvettaStatus, isShowVerifyBtn: boolean): Action[] {
    const { LicenseUpdated, ReportOrdered, Requested, Verified } = ProvettaStatus;
    // Partial, because not every status has a next step. The run functions close over the id, so
    // the menu needs to know nothing about the user.
    const steps: Partial<Record<ProvettaStatus, Action[]>> = {
      [Requested]: [{ label: $localize`Report ordered`, type: 'order-report', run: () => this.reportOrder(id) }],
      [ReportOrdered]: [
        { label: $localize`Report failed`, type: 'fail-report', isDanger: true, run: () => this.reportFail(id) },
        { label: $localize`Verify`, type: 'verify-report', isShown: isShowVerifyBtn, run: () => this.reportVerify(id) },
      ],
      [LicenseUpdated]: [
        { label: $localize`Decline license`, type: 'decline-license', isDanger: true, run: () => this.licenseDecline(id) },
        { label: $localize`Confirm license`, type: 'confirm-license', run: () => this.licenseConfirm(id) },
      ],
      [Verified]: [{ label: $localize`Unverify`, type: 'cancel-programme', isDanger: true, run: () => this.verificationCancel(id) }],
    };
    // An action that does not set isShown counts as shown, so only 'verify-report' can drop out.
    // With ReportOrdered and isShowVerifyBtn false, 'fail-report' is all that remains.
    return (steps[status] ?? []).filter(({ isShown = true }) => isShown);
  }

  private licenseConfirm(id: number): Promise<boolean> {
    return this.confirm($localize`Would you like to confirm verification?`, $localize`Confirm`, () => this.provettaApi.licenseConfirm(id));
  }

  /**
   * Sends no order itself to the screening side as far as the question goes: staff confirm that
   * they have ordered the report already, and the step records it.
   */
  private reportOrder(id: number): Promise<boolean> {
    const question = $localize`Have you ordered a screening report for this user already?`;
    return this.confirm(question, $localize`Report ordered`, () => this.provettaApi.reportOrder(id));
  }

  private reportVerify(id: number): Promise<boolean> {
    return this.confirm($localize`Would you like to confirm verification?`, $localize`Confirm`, () => this.provettaApi.reportVerify(id));
  }

  private reportFail(id: number): Promise<boolean> {
    return this.refuse(id, {
      title: $localize`Provetta failed`,
      description: $localize`Please provide a reason why Provetta screening report was failed.`,
      preset: $localize`Your background could not be confirmed by the screening report.`,
      send: this.provettaApi.reportFail,
    });
  }

  private licenseDecline(id: number): Promise<boolean> {
    return this.refuse(id, {
      title: $localize`License declined`,
      description: $localize`Please provide a reason why license has been declined.`,
      preset: $localize`The license could not be confirmed. Please upload a photo of a valid license on which all of it can be read.`,
      send: this.provettaApi.licenseDecline,
    });
  }

  private verificationCancel(id: number): Promise<boolean> {
    return this.refuse(id, {
      title: $localize`Provetta unverification`,
      description: $localize`Please provide a reason why you cancel a verification. (This information is visible to Super only.)`,
      send: this.provettaApi.verificationCancel,
    });
  }

  /**
   * Takes send out of the refusal so that only texts are spread into the dialog options. The API
   * functions arrive detached from their object and are called that way, so they must not rely on
   * a this set by the caller.
   */
  private refuse(id: number, { send, ...texts }: Refusal): Promise<boolean> {
    return this.dialogAction.run(declineModal(), {
      ...texts,
      limit: LIMIT,
      isRich: true,
      confirm: $localize`Decline`,
      // The dialog knows only the reason; the id is added here and the reason wrapped as the
      // request body.
      send: (reason) => send(id, { reason }),
    });
  }

  /**
   * Shared by the three steps forward. The question goes in as the description, since the title is
   * the same for all of them.
   */
  private async confirm(description: string, btnConfirmTitle: string, send: () => Promise<unknown>): Promise<boolean> {
    const texts = { type: InfoType.Info, title: 'Provetta', description, btnCancelTitle: $localize`Cancel`, btnConfirmTitle };
    // The double negation turns whatever the confirmation resolves to into a plain boolean, so a
    // missing result counts as not taken.
    return !!(await this.confirmAction.run({ ...texts, btnConfirmColor: 'primary', send }));
  }
}
