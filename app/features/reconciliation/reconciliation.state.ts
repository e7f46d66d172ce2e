/*
 * Keeps at most one report in an NGXS store slice and derives from it what its bank still allows.
 * A fetch empties the slice first, unless the same report is already open, and fills it with the
 * answer. Setting or clearing replaces the slice at once and also cuts off a fetch that is still
 * running, so a late answer can't overwrite it. The selectors build on one another: the report,
 * then the two conditions of its bank, then the banner.
 */
import { Injectable, inject } from '@angular/core';
import { inBackground, withoutNotice } from '@app/core/http/request-context';
import { Action, Actions, Selector, State, type StateContext, ofActionDispatched } from '@ngxs/store';
import { type Observable, takeUntil, tap } from 'rxjs';
import type { Reconciliation } from './api/reconciliation';
import { ReconciliationBankHelper } from './api/reconciliation-bank.helper';
import { ReconciliationApi, reconciliationItemQuery } from './api/reconciliation.api';

/** Reads a report. That which is open already stays in sight meanwhile: so its figures follow what was done to its lines. */
export class FetchReconciliation {
  static readonly type = '[Reconciliation] Fetch state';
  constructor(readonly id: number | string) {}
}

export class SetReconciliation {
  static readonly type = '[Reconciliation] Set state';
  constructor(readonly payload: Reconciliation) {}
}

export class DeleteReconciliation {
  static readonly type = '[Reconciliation] Delete state';
}

interface ReconciliationStateModel {
  reconciliation?: Reconciliation;
}

type Context = StateContext<ReconciliationStateModel>;

/** The report that is open. */
@State<ReconciliationStateModel>({ name: 'reconciliation', defaults: {} })
@Injectable()
export class ReconciliationState {
  private readonly actions$ = inject(Actions);
  private readonly reconciliationApi = inject(ReconciliationApi);

  @Selector()
  static reconciliation({ reconciliation }: ReconciliationStateModel): Reconciliation | undefined {
    return reconciliation;
  }

  /** Its bank account was removed: it can be read, and nothing else. */
  @Selector([ReconciliationState.reconciliation])
  static isDeactivated(reconciliation: Reconciliation | undefined): boolean {
    return !!reconciliation && ReconciliationBankHelper.isDeactivated(reconciliation);
  }

  /** Nothing can be changed then either, until the bank is connected again. */
  @Selector([ReconciliationState.reconciliation])
  static isDisconnected(reconciliation: Reconciliation | undefined): boolean {
    return !!reconciliation && ReconciliationBankHelper.isDisconnected(reconciliation);
  }

  @Selector([ReconciliationState.isDeactivated, ReconciliationState.isDisconnected])
  static isShowBanner(isDeactivated: boolean, isDisconnected: boolean): boolean {
    // When both conditions hold the banner stays away: a removed account outranks a lost
    // connection.
    return isDisconnected && !isDeactivated;
  }

  /**
   * A newer fetch cancels the one before, so the id asked for last wins, in whatever order the
   * answers would have come.
   */
  @Action(FetchReconciliation, { cancelUncompleted: true })
  fetch({ getState, setState }: Context, { id }: FetchReconciliation): Observable<Reconciliation> {
    // Ids come as number or text, so '7' and 7 must count as the same report. With nothing open,
    // Number(undefined) is NaN, which equals nothing, and the slice is emptied.
    const isOpen = Number(getState().reconciliation?.id) === Number(id);
    if (!isOpen) setState({});
    // The takeUntil stands before the tap, so a read that is cut off completes without writing.
    return this.reconciliationApi.getItem(id, reconciliationItemQuery, isOpen ? inBackground() : withoutNotice()).pipe(
      takeUntil(this.actions$.pipe(ofActionDispatched(SetReconciliation, DeleteReconciliation))),
      tap((reconciliation) => setState({ reconciliation })),
    );
  }

  @Action(SetReconciliation)
  set({ setState }: Context, { payload }: SetReconciliation): void {
    setState({ reconciliation: payload });
  }

  @Action(DeleteReconciliation)
  clear({ setState }: Context): void {
    setState({});
  }
}
