import { inject } from '@angular/core';
import type { Transition } from '@uirouter/core';
import type { GuardResult } from '../router/guard-runner';
import { UserService } from '../user/user.service';
import { BaseGuard } from './base.guard';

/** Base of the guards with one question and nothing to say when the answer is no. */
export abstract class AccessGuard extends BaseGuard {
  protected readonly userService = inject(UserService);

  canActivate(transition: Transition): GuardResult {
    return this.isAllowed() || this.reject(transition);
  }

  protected abstract isAllowed(): boolean;
}
