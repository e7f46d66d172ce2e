import type { UserService } from '@app/core/user/user.service';
import { BehaviorSubject } from 'rxjs';
import type { AuthTransformer } from './auth-transformer';

/** The signed-in user for legacy services. Nobody has signed in while the record is empty. */
export class StoreService {
  static readonly $inject = ['GEN2UserService'];

  readonly authUser$ = new BehaviorSubject({} as AuthTransformer);
  readonly currentUserUpdate$ = this.userService.user$;
  readonly currentMetaUpdate$ = this.userService.meta$;

  constructor(private readonly userService: UserService) {}

  get auth(): AuthTransformer {
    return this.authUser$.value;
  }

  set store(user: AuthTransformer) {
    this.authUser$.next(user);
  }
}
