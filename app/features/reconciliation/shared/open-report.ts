import { computed, inject } from '@angular/core';
import { takeUntilDestroyed, toObservable } from '@angular/core/rxjs-interop';
import { HybridActivatedRoute } from '@app/core/router/hybrid-activated-route';
import { storeWith } from '@app/core/store-with';
import { filter, skip } from 'rxjs';
import { FetchReconciliation, ReconciliationState } from '../reconciliation.state';
import { refusalOf } from '../report/reconciliation-report-action.service';

/** The report around one of its tabs. For a component's field. */
export class OpenReport {
  readonly id = Number(inject(HybridActivatedRoute).snapshot.params['id']);
  private readonly store = storeWith(ReconciliationState);
  readonly record = this.store.selectSignal(ReconciliationState.reconciliation);
  /** Why nothing can be changed now. */
  readonly refusal = computed(() => {
    const record = this.record();
    return record && refusalOf(record);
  });

  constructor(list: () => { reload(): void }) {
    // Another start brings other rows, and so does the statement that has come.
    toObservable(computed(() => this.record() && `${this.record()!.date_start} ${this.record()!.meta.is_importing}`))
      .pipe(filter(Boolean), skip(1), takeUntilDestroyed())
      .subscribe(() => list().reload());
  }

  /** Its figures follow what was done to a row. */
  reload(): void {
    this.store.dispatch(new FetchReconciliation(this.id));
  }
}
