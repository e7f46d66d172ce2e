/*
 * Applies the rules of maintenance-transitions to the signed-in user. Each question first goes
 * through `changer`, which reads the role and compares the author anew, so nothing is kept between
 * calls.
 */
import { Injectable, inject } from '@angular/core';
import { UserService } from '@app/core/user/user.service';
import type { SelectOption } from '@app/ui/forms/options/select-option';
import type { MaintenanceRequest } from './maintenance';
import { maintenanceStatusOptions } from './maintenance-labels';
import type { MaintenanceStatus } from './maintenance-terms';
import { type StatusChanger, mayChangeStatus, mayMoveTo } from './maintenance-transitions';
import { MaintenanceService } from './maintenance.service';

type AuthorId = MaintenanceRequest['author_id'] | null;

/** Which status the signed-in user can choose next. */
@Injectable({ providedIn: 'root' })
export class MaintenanceStatusTransitionService {
  private readonly maintenanceService = inject(MaintenanceService);
  private readonly userService = inject(UserService);

  canChangeStatus({ author_id, status }: Pick<MaintenanceRequest, 'author_id' | 'status'>): boolean {
    return mayChangeStatus(this.changer(author_id), status);
  }

  canBeTransitedToStatus(from: MaintenanceStatus, to: MaintenanceStatus, authorId?: AuthorId): boolean {
    return mayMoveTo(this.changer(authorId), from, to);
  }

  /** With the current one. */
  getAllowedOptions(current: MaintenanceStatus, authorId?: AuthorId): SelectOption<MaintenanceStatus>[] {
    // The current status has to be let in by itself, since mayMoveTo refuses a move from a status
    // to itself. Without that a select would have no option for its present value.
    return maintenanceStatusOptions.filter(({ key }) => key === current || this.canBeTransitedToStatus(current, key, authorId));
  }

  private changer(authorId?: AuthorId): StatusChanger {
    // Without an author id, `isAuthor` is false and the role alone decides, so callers who leave
    // it out may miss Archived for an author.
    return { role: this.userService.user()?.role, isAuthor: !!authorId && this.maintenanceService.isAuthor(authorId) };
  }
}
