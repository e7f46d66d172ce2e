import { Injectable, inject } from '@angular/core';
import { UserAccountPermission } from '@app/back-office/shell/api/staff-permissions';
import { UserService } from '@app/core/user/user.service';
import type { LoginSession } from './login-session';

const UNKNOWN = $localize`Unknown device`;

@Injectable({ providedIn: 'root' })
export class SessionService {
  private readonly userService = inject(UserService);

  /** Staff who may see where others are signed in. */
  get isUserSessionAvailable(): boolean {
    return UserAccountPermission.hasSessionsPermission(this.userService.user().role);
  }

  getDevice({ user_agent: { is_app, os_family, ua_family } }: Pick<LoginSession, 'user_agent'>): string {
    if (is_app) return `${os_family || UNKNOWN} ${window.company.title} Mobile App`;
    return ua_family ? `${ua_family} - ${os_family || UNKNOWN}` : UNKNOWN;
  }
}
