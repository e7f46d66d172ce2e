/*
 * Renders its template once, as the directive is created, with a context that reads the user, the
 * account owner and the extra data from `UserService`.
 */
import { Directive, TemplateRef, ViewContainerRef, inject } from '@angular/core';
import type { AuthData, User } from './user';
import { UserService } from './user.service';

interface UserDataContext {
  $implicit: User;
  master: User;
  meta: AuthData;
}

/** `*userData="let user; let master = master; let meta = meta"`: the current user, always as of now. */
@Directive({ selector: '[userData]' })
export class UserDataDirective {
  constructor() {
    const userService = inject(UserService);
    // Getters, not values: each change detection asks the service again, where copied values would
    // stay as they were at creation.
    inject(ViewContainerRef).createEmbeddedView<UserDataContext>(inject(TemplateRef), {
      get $implicit() {
        return userService.user();
      },
      get master() {
        return userService.master();
      },
      get meta() {
        return userService.meta();
      },
    });
  }

  /**
   * Used by the template type checker alone, to give the `let` variables their types.
   */
  static ngTemplateContextGuard(_directive: UserDataDirective, _context: unknown): _context is UserDataContext {
    return true;
  }
}
