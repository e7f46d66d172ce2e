import { Pipe, type PipeTransform, inject } from '@angular/core';
import { UserService } from '@app/core/user/user.service';

/** Whoever has written a task; without a name it is the account owner's. */
@Pipe({ name: 'taskAuthorName' })
export class TaskAuthorNamePipe implements PipeTransform {
  private readonly userService = inject(UserService);

  transform(name?: string | null): string {
    return name ?? this.userService.masterOrSelf().name;
  }
}
