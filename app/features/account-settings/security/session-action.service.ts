/*
 * Ends login sessions, one or all, after asking the user. Both methods give their texts and a
 * `send` callback to `ConfirmActionService.run` and reduce its result to a boolean, by which the
 * caller decides whether to reload. No list is touched here.
 */
import { Injectable, inject } from '@angular/core';
import { ConfirmActionService } from '@app/ui/patterns/actions/confirm-action.service';
import { confirmDefaults } from '@app/ui/modal/confirm/confirm-data.options';
import { AccountSessionApi } from '../api/account-session.api';
import type { LoginSession } from '../api/login-session';
import { SessionService } from '../api/session.service';
import { timePassed } from '../api/time-passed';

const { btnCancelTitle, btnConfirmTitle } = confirmDefaults;

/** Both give false when the user has thought better of it. */
@Injectable({ providedIn: 'root' })
export class SessionActionService {
  private readonly api = inject(AccountSessionApi);
  private readonly confirmAction = inject(ConfirmActionService);
  private readonly sessionService = inject(SessionService);

  async signOut(session: LoginSession): Promise<boolean> {
    // Worked out once, so that question and success message name the same device.
    const device = this.sessionService.getDevice(session);
    // A session without a start time gets the shorter question, which keeps an empty time away
    // from `timePassed`.
    const done = await this.confirmAction.run({
      btnCancelTitle,
      btnConfirmTitle,
      title: $localize`You're about to end this session`,
      description: session.time
        ? $localize`Are you sure you want to end a session that was started ${timePassed(session.time)} on ${device}`
        : $localize`Are you sure you want to end a session on ${device}?`,
      success: $localize`You have signed out on ${device}`,
      // Wrapped in a function, since calling the API right here would end the session before the
      // user has answered.
      send: () => this.api.signOut(session.id),
    });
    return !!done;
  }

  async signOutAll(): Promise<boolean> {
    const done = await this.confirmAction.run({
      btnCancelTitle,
      btnConfirmTitle,
      title: $localize`You're about to sign out from all devices`,
      description: $localize`Are you sure you want to sign out from all other devices?`,
      success: $localize`You have signed out on all devices.`,
      send: () => this.api.signOutAll(),
    });
    return !!done;
  }
}
