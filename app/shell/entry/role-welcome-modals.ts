import { Injectable, type Type } from '@angular/core';
import type { UserRole } from '@app/core/user/user-role';

/** What greets a new account, by role. Filled by the feature that signs people up. */
@Injectable({ providedIn: 'root' })
export class RoleWelcomeModals {
  readonly modals: Partial<Record<UserRole, () => Promise<Type<unknown>>>> = {};
}
