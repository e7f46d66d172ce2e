import { Injectable, inject } from '@angular/core';
import type { JsonApiQuery } from '@app/core/http/json-api-query';
import { withoutNotice } from '@app/core/http/request-context';
import { Action, Actions, Selector, State, type StateContext, ofActionDispatched } from '@ngxs/store';
import { type Observable, takeUntil, tap } from 'rxjs';
import type { MaintenanceRecord, MaintenanceRequest } from './maintenance';
import { MaintenanceApi } from './maintenance.api';

type Id = number | string;

export class FetchRequest {
  static readonly type = '[Maintenance request] Fetch';
  constructor(
    readonly id: Id,
    readonly query: Partial<JsonApiQuery<MaintenanceRecord>>,
  ) {}
}

/** What has been saved. Wherever no page shows the request, nothing happens. */
export class UpdateRequest {
  static readonly type = '[Maintenance request] Update';
  constructor(
    readonly id: Id,
    readonly changes: Partial<MaintenanceRequest>,
  ) {}
}

export class ClearRequest {
  static readonly type = '[Maintenance request] Clear';
}

interface MaintenanceRequestStateModel {
  request?: MaintenanceRequest;
}

type Context = StateContext<MaintenanceRequestStateModel>;

/** The request whose page is open. Its sections, menus and dialogs change it here, so that all of the page follows. */
@State<MaintenanceRequestStateModel>({ name: 'maintenance_request', defaults: {} })
@Injectable()
export class MaintenanceRequestState {
  private readonly actions$ = inject(Actions);
  private readonly maintenanceApi = inject(MaintenanceApi);

  @Selector()
  static request({ request }: MaintenanceRequestStateModel): MaintenanceRequest | undefined {
    return request;
  }

  /** A slow answer for one request never lands in the page of another one. */
  @Action(FetchRequest, { cancelUncompleted: true })
  fetch({ patchState }: Context, { id, query }: FetchRequest): Observable<MaintenanceRequest> {
    return this.maintenanceApi.getItem(id, query, withoutNotice()).pipe(
      takeUntil(this.actions$.pipe(ofActionDispatched(ClearRequest))),
      tap((request) => patchState({ request })),
    );
  }

  @Action(UpdateRequest)
  update({ getState, patchState }: Context, { id, changes }: UpdateRequest): void {
    const { request } = getState();
    if (request && Number(request.id) === Number(id)) patchState({ request: { ...request, ...changes } });
  }

  @Action(ClearRequest)
  clear({ setState }: Context): void {
    setState({});
  }
}
