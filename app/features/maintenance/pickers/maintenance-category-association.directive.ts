/*
 * Preselects an account in the select it sits on, based on the category of a maintenance request.
 * The category input becomes a stream of requests for associations, whose latest answer is kept in
 * a signal. An effect then matches that answer with the options on offer and chooses the first fit
 * while the field is empty.
 */
import { Directive, effect, inject, input, untracked } from '@angular/core';
import { toObservable, toSignal } from '@angular/core/rxjs-interop';
import { inBackground } from '@app/core/http/request-context';
import { TransactionAccountSelectComponent } from '@app/features/accounting/transaction/shared/transaction-account-select.component';
import { PickedValueDirective } from '@app/ui/patterns/picker/picked-value.directive';
import { catchError, of, switchMap } from 'rxjs';
import { LandlordMaintenanceApi } from '../api/landlord-maintenance.api';
import { SystemCategoryType } from '../category/api/system-category-type';

/** While nobody has chosen an account, that of the request's category: `[maintenanceCategoryAssociation]="request.category_id"`. */
@Directive({ selector: 'transaction-account-select[maintenanceCategoryAssociation]' })
export class MaintenanceCategoryAssociationDirective {
  readonly maintenanceCategoryAssociation = input.required<number | undefined>();

  constructor() {
    const landlordMaintenanceApi = inject(LandlordMaintenanceApi);
    const select = inject(TransactionAccountSelectComponent);
    const { value } = inject(PickedValueDirective);
    // `switchMap` drops the answer for an earlier category when a new one comes in. The error is
    // caught inside it, so a failed request yields an empty list and the next category is still
    // looked up.
    const associated = toSignal(
      toObservable(this.maintenanceCategoryAssociation).pipe(
        switchMap((category_id) => {
          // Without a category there is nothing to ask, and the empty list also clears the
          // associations of the one before.
          if (!category_id) return of([]);
          const asked = { category_id, type: SystemCategoryType.Transaction };
          // Every account can be chosen without it too.
          return landlordMaintenanceApi.getCategoryAssociations(asked, inBackground()).pipe(catchError(() => of([])));
        }),
      ),
      { initialValue: [] },
    );
    // Runs again when associations or options arrive, so their order does not matter.
    effect(() => {
      // With associations 4 and 9 and options 9 and 12, this finds 9; without a match nothing is
      // chosen.
      const fitting = associated().find(({ id }) => select.options().some(({ key }) => key === id));
      // A value already there is kept. `untracked` keeps signals read inside `choose` from
      // triggering the effect.
      if (fitting && !value()) untracked(() => select.choose(fitting.id));
    });
  }
}
