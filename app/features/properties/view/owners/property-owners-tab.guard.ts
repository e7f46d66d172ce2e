/*
 * Lets a transition pass unless it leads to the owners tab and the user is no property manager.
 */
import { Injectable, inject } from '@angular/core';
import { BaseGuard } from '@app/core/guards/base.guard';
import type { GuardResult } from '@app/core/router/guard-runner';
import { UserService } from '@app/core/user/user.service';
import type { Transition } from '@uirouter/core';
import { PropertyViewTab } from '../../api/property-route';

/** Only property managers work for owners. All others are sent to the profile. */
@Injectable({ providedIn: 'root' })
export class PropertyOwnersTabGuard extends BaseGuard {
  private readonly userService = inject(UserService);

  canActivate(transition: Transition): GuardResult {
    const { id, tab, redirectUrl } = transition.params();
    if (this.userService.isPM() || tab !== PropertyViewTab.Owners) return true;
    // The same state with another tab. The id and redirectUrl are carried over, so the user stays
    // on the same property, and both ways of rejecting lead there.
    const profile = { name: transition.to().name!, params: { id, tab: PropertyViewTab.Profile, redirectUrl } };
    return this.reject(transition, { redirectState: profile, fallbackState: profile });
  }
}
