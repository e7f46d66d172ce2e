import { Injectable } from '@angular/core';
import { AccessGuard } from '../../guards/access.guard';

@Injectable({ providedIn: 'root' })
export class AdminGuard extends AccessGuard {
  protected isAllowed(): boolean {
    return this.userService.isAdmin() && !this.userService.isLegal();
  }
}
