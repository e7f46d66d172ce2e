/*
 * Offers the actions on a reported profile and runs them, for renter and business profiles alike.
 * The profile's `type` tells the two apart: it picks the counter to lower and the wording of the
 * deactivation message. Both decisions ask first and touch the counter only after a truthy
 * outcome, while the details only open a dialog.
 */
import { Injectable, inject } from '@angular/core';
import { CounterType } from '@app/core/counters/counter-type';
import { CounterService } from '@app/core/counters/counter.service';
import { InfoType } from '@app/ui/display/info-type.options';
import { ModalService } from '@app/ui/modal/modal.service';
import type { Action } from '@app/ui/patterns/actions/action-menu.component';
import { ConfirmActionService } from '@app/ui/patterns/actions/confirm-action.service';
import { DialogActionService } from '@app/ui/patterns/actions/dialog-action.service';
import {
  type FlaggedProfile,
  FlaggedProfileStatus,
  FlaggedProfileType,
  type ProfileReport,
  flaggedProfileTypeI18n,
  profileReportReasonI18n,
} from '../api/flagged-profile';
import { FlaggedProfileApi } from '../api/flagged-profile.api';

/**
 * Gives each profile type a counter of its own, so a decision on a renter profile leaves the
 * business number alone. `count` indexes this map directly, so a new profile type needs an entry
 * here too.
 */
const counters = {
  [FlaggedProfileType.RentalProfile]: CounterType.ReportedTenantProfiles,
  [FlaggedProfileType.BusinessProfile]: CounterType.ReportedBusinessProfiles,
};

/** Each question names whom it is about: the list behind it moves when colleagues decide. */
@Injectable({ providedIn: 'root' })
export class FlaggedProfileActionService {
  private readonly confirmAction = inject(ConfirmActionService);
  private readonly counterService = inject(CounterService);
  private readonly dialogAction = inject(DialogActionService);
  private readonly flaggedProfileApi = inject(FlaggedProfileApi);
  private readonly modalService = inject(ModalService);

  actionsFor(profile: FlaggedProfile): Action[] {
    const { reports, status } = profile;
    // Shared by the two decisions. A deactivated profile with one report keeps Details and loses
    // both of them.
    const isShown = status === FlaggedProfileStatus.Flagged;
    return [
      { label: $localize`Details`, icon: 'ri-flag-line', type: 'details', isShown: reports.length > 0, run: () => this.details(reports) },
      { label: $localize`Unflag`, icon: 'ri-check-line', type: 'unflag', isShown, run: () => this.unflag(profile) },
      {
        label: $localize`Deactivate`,
        icon: 'ri-close-line',
        type: 'deactivate',
        isDanger: true,
        isShown,
        run: () => this.deactivate(profile),
      },
    ];
  }

  private async unflag(profile: FlaggedProfile): Promise<boolean> {
    const isDone = await this.confirmAction.run({
      type: InfoType.Info,
      title: $localize`You are about to unflag this profile`,
      description: `${profile.user.name}\n${$localize`Do you confirm this profile is safe?`}`,
      btnConfirmColor: 'primary',
      // The closure holds the profile the question was opened for, so the request goes to that one
      // even if the list has changed in the meantime.
      send: () => this.flaggedProfileApi.unflag(profile),
      success: $localize`Profile has been unflagged`,
    });
    return !!isDone && this.count(profile);
  }

  private async deactivate(profile: FlaggedProfile): Promise<boolean> {
    // In lower case because the word lands in the middle of a sentence: a label of `Business`
    // would read `Your business profile has been rejected`.
    const kind = flaggedProfileTypeI18n[profile.type].toLowerCase();
    const dialog = import('../shared/decline-modal.component').then((file) => file.DeclineModalComponent);
    const data = {
      title: $localize`Deactivate profile`,
      description: `${profile.user.name}\n${$localize`Are you sure you want to deactivate this profile?`}`,
      limit: 5000,
      preset: $localize`Your ${kind}:kind: profile has been rejected due to a reported issue. Make sure the information provided by you is accurate and safe.\nWe will review your profile and permanently deactivate it in case it goes against our Guidelines.`,
      send: (reason: string) => this.flaggedProfileApi.deactivate(profile, reason),
    };
    // The dialog has to finish first: its outcome decides whether the counter is touched, and a
    // falsy one is handed back with the number unchanged.
    return (await this.dialogAction.run(dialog, data, $localize`Profile has been deactivated`)) && this.count(profile);
  }

  private async details(reports: readonly ProfileReport[]): Promise<void> {
    // Profile reports keep their text in `details` and their reason code in `type`, so both are
    // mapped to what the modal prints. Unlike listing reports they carry a name, which appears
    // above the email.
    await this.modalService.ask(
      import('./report-details-modal.component').then((file) => file.ReportDetailsModalComponent),
      reports.map(({ created_at, details: text, email, name, type }) => ({
        created_at,
        email,
        name,
        text,
        reason: profileReportReasonI18n[type],
      })),
    );
  }

  /**
   * The constant `true` lets both decisions return this call's result as their own. It must come
   * after the dialog's success, since nothing here restores the number if the request fails.
   */
  private count({ type }: FlaggedProfile): true {
    this.counterService.minus(counters[type]);
    return true;
  }
}
