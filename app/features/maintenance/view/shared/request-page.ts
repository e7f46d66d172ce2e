/*
 * Ties the general view page to the store state that holds one maintenance request. A load
 * dispatches a fetch with the query of the role, and the page reads the record back from the store
 * as a signal. Events about messages, approvals, bids and transactions are handed over for the
 * page to follow.
 */
import { DestroyRef, inject } from '@angular/core';
import type { JsonApiQuery } from '@app/core/http/json-api-query';
import { storeWith } from '@app/core/store-with';
import { TransactionEvent } from '@app/features/accounting/transaction/api/transaction-event';
import { MessengerEvent } from '@app/features/messenger/api/message';
import type { Action } from '@app/ui/patterns/actions/action-menu.component';
import { type ViewOptions, ViewPage } from '@app/ui/patterns/view/view-page';
import { catchError } from 'rxjs';
import type { MaintenanceRecord, MaintenanceRequest } from '../../api/maintenance';
import { ClearRequest, FetchRequest, MaintenanceRequestState } from '../../api/maintenance-request.state';
import { maintenanceList } from '../../api/maintenance-route';
import { MaintenanceApprovalEvent } from '../../approval/api/maintenance-approval-event';
import { MaintenanceBidEvent } from '../../jobs/api/maintenance-bid';

interface RequestPageOptions extends Pick<ViewOptions<MaintenanceRequest>, 'actions' | 'dialogs' | 'id'> {
  query: Partial<JsonApiQuery<MaintenanceRecord>>;
}

/** The page of a request, which each role has in its own way. For a component's field. */
export class RequestPage extends ViewPage<MaintenanceRequest> {
  constructor({ query, ...options }: RequestPageOptions) {
    const store = storeWith(MaintenanceRequestState);
    const shown = store.selectSignal(MaintenanceRequestState.request);
    // The state belongs to the store and would outlast the page, so it is emptied with the owner
    // of this object.
    inject(DestroyRef).onDestroy(() => store.dispatch(new ClearRequest()));
    super({
      load: (id) =>
        store.dispatch(new FetchRequest(id, query)).pipe(
          catchError((error: unknown) => {
            // The one before must not stand there in its place.
            if (Number(shown()?.id) !== Number(id)) store.dispatch(new ClearRequest());
            // Thrown again so that the failure still reaches the page. If 7 is held and loading 9
            // fails, 7 is cleared; if a reload of 7 fails, 7 stays. With nothing held the
            // comparison is against NaN, which equals nothing, so it clears as well.
            throw error;
          }),
        ),
      held: shown,
      follows: [
        MessengerEvent.MessageCreated,
        MessengerEvent.MessageRead,
        MaintenanceApprovalEvent.Changed,
        MaintenanceBidEvent.Changed,
        TransactionEvent.Changed,
      ],
      kind: (request) => (request ? `#${request.original_id}` : $localize`Request`),
      list: maintenanceList,
      name: ({ original_id }) => `#${original_id}`,
      ...options,
    });
  }

  async run({ run }: Action): Promise<void> {
    // Only a result of exactly true reloads. An action without run yields undefined and changes
    // nothing.
    if ((await run?.()) === true) this.reload();
  }
}
