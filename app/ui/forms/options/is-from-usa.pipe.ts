import { Pipe, type PipeTransform, inject } from '@angular/core';
import type { User } from '@app/core/user/user';
import { UserService } from '@app/core/user/user.service';

/** Whether somebody lives in the USA; without a user, the one who is signed in. */
@Pipe({ name: 'isFromUsa' })
export class IsFromUsaPipe implements PipeTransform {
  private readonly users = inject(UserService);

  transform(user?: User | null): boolean {
    return this.users.isFromUsa(user ?? undefined);
  }
}
