/*
 * Lets users into pages of the first steps by what they lack or how far they have come.
 * canActivate asks the isAllowed of the subclass and sends whoever is refused to its otherwise
 * state. Guards that depend on the progress at the host implement isOpen instead, and the base
 * class fetches the progress for them.
 */
import { Injectable, inject } from '@angular/core';
import { BaseGuard } from '@app/core/guards/base.guard';
import type { GuardResult } from '@app/core/router/guard-runner';
import { UserHelper } from '@app/core/user/user.helper';
import { UserService } from '@app/core/user/user.service';
import type { Transition } from '@uirouter/core';
import { firstValueFrom } from 'rxjs';
import { OnBoardingDataService } from './api/on-boarding-data.service';
import { OnBoardingStatusService } from './api/on-boarding-status.service';
import type { OnBoardingProgress } from './api/on-boarding.api';
import { hasName } from './on-boarding-redirect';
import { OnBoardingCoreState, OnBoardingState } from './on-boarding-state';

abstract class OnBoardingGuard extends BaseGuard {
  protected readonly user = inject(UserService).user;

  /** Where everybody else goes. */
  protected abstract readonly otherwise: string;
  /**
   * May answer at once or later: canActivate awaits both.
   */
  protected abstract isAllowed(): boolean | Promise<boolean>;

  async canActivate(transition: Transition): Promise<GuardResult> {
    // The same state serves as redirect and as fallback, so a refused user has one destination.
    return (await this.isAllowed()) || this.reject(transition, { redirectState: this.otherwise, fallbackState: this.otherwise });
  }
}

@Injectable({ providedIn: 'root' })
export class NoRoleGuard extends OnBoardingGuard {
  protected readonly otherwise = OnBoardingCoreState.Redirect;

  protected isAllowed(): boolean {
    // nextCoreState sends only signed-in users without a role to the role page, which is just whom
    // this lets in, so the two do not contradict each other.
    return UserHelper.isSignedIn(this.user()) && !this.user().role;
  }
}

@Injectable({ providedIn: 'root' })
export class NoNameGuard extends OnBoardingGuard {
  protected readonly otherwise = OnBoardingCoreState.Redirect;

  protected isAllowed(): boolean {
    // A name of blanks counts as missing, as it does in nextCoreState.
    return UserHelper.isSignedIn(this.user()) && !hasName(this.user());
  }
}

/** In front of the first steps of a role. */
@Injectable({ providedIn: 'root' })
export class OnBoardingFinishedGuard extends OnBoardingGuard {
  private readonly onBoardingStatusService = inject(OnBoardingStatusService);
  protected readonly otherwise = 'home.main';

  protected isAllowed(): boolean {
    // Read anew at each check, as the status can change while the page is open.
    return !this.onBoardingStatusService.isOnBoardingFinished;
  }
}

/** Base of the guards that ask how far the user has come. */
export abstract class OnBoardingProgressGuard extends OnBoardingGuard {
  private readonly progress$ = inject(OnBoardingDataService).onBoardingProgress$;

  protected abstract isOpen(progress: OnBoardingProgress): boolean;

  protected async isAllowed(): Promise<boolean> {
    // Takes the first value and unsubscribes. If the stream fails or ends without a value, this
    // rejects, and canActivate with it, without a redirect.
    return this.isOpen(await firstValueFrom(this.progress$));
  }
}

@Injectable({ providedIn: 'root' })
export class OnBoardingInviterGuard extends OnBoardingProgressGuard {
  protected readonly otherwise = OnBoardingState.Redirect;

  protected isOpen({ inviter }: OnBoardingProgress): boolean {
    return !!inviter;
  }
}
