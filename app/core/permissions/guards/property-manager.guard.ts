/*
 * Answers the question of `AccessGuard` by what `isPM` says at that moment.
 */
import { Injectable } from '@angular/core';
import { AccessGuard } from '@app/shell/guards/access.guard';

@Injectable({ providedIn: 'root' })
export class PropertyManagerGuard extends AccessGuard {
  protected isAllowed(): boolean {
    return this.userService.isPM();
  }
}
