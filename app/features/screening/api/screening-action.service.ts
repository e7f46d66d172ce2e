/*
 * Cancels or declines a screening request, both by way of `ConfirmActionService`, and lists the
 * menu actions for a request. The menu's cancel entry leads back to `cancel`, so the confirmation
 * text and the call to `ScreeningApi` stand in one place.
 */
import { Injectable, inject } from '@angular/core';
import type { Action } from '@app/ui/patterns/actions/action-menu.component';
import { ConfirmActionService } from '@app/ui/patterns/actions/confirm-action.service';
import type { ScreeningRequest } from './screening-request';
import { ScreeningRoute } from './screening-route';
import { ScreeningApi } from './screening.api';

type Id = ScreeningRequest['id'];

/** What can be done with a request for a report. Each answers with true once it is done. */
@Injectable({ providedIn: 'root' })
export class ScreeningActionService {
  private readonly confirmActionService = inject(ConfirmActionService);
  private readonly screeningApi = inject(ScreeningApi);

  /** By the landlord who has ordered it. */
  async cancel(id: Id): Promise<boolean> {
    const done = await this.confirmActionService.run({
      title: $localize`You're about to cancel this request`,
      description: $localize`Are you sure you want to cancel the request for a screening report?`,
      // Passed as a function, so that putting the question together sends nothing yet.
      send: () => this.screeningApi.cancel(id),
    });
    // Whatever `run` answers becomes a plain boolean: a falsy answer counts as not done.
    return !!done;
  }

  /** By the renter who is asked. */
  async decline(id: Id): Promise<boolean> {
    const done = await this.confirmActionService.run({
      title: $localize`You're about to decline this request`,
      description: $localize`The landlord gets no report about you, and may choose somebody else.`,
      send: () => this.screeningApi.decline(id),
    });
    return !!done;
  }

  /**
   * Both entries are returned even when `rules` forbid them; `isShown` carries the verdict, so
   * whoever draws the menu has to heed it. Declining has no entry here.
   */
  actionsFor({ id, application_id, rules }: Pick<ScreeningRequest, 'id' | 'application_id' | 'rules'>): Action[] {
    return [
      {
        type: 'view',
        icon: 'ri-eye-line',
        label: $localize`View`,
        link: ScreeningRoute.View(id, application_id),
        isShown: rules.viewReport.allowed,
      },
      { type: 'cancel', icon: 'ri-close-circle-line', label: $localize`Cancel`, run: () => this.cancel(id), isShown: rules.cancel.allowed },
    ];
  }
}
