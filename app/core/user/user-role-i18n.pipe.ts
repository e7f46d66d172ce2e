/*
 * Shows a user's full role name through `UserI18nService`. The pipe is pure, so a role changed
 * within the same object isn't noticed.
 */
import { Pipe, type PipeTransform, inject } from '@angular/core';
import type { User } from './user';
import { UserI18nService } from './user-i18n.service';

@Pipe({ name: 'userRoleI18n' })
export class UserRoleI18nPipe implements PipeTransform {
  private readonly userI18nService = inject(UserI18nService);

  transform(user: Pick<User, 'role' | 'mode'>): string {
    return this.userI18nService.getUserRoleI18n(user);
  }
}
