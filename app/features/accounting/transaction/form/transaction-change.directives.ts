/*
 * Lets a choice in one picker fill in other fields of the same form. Each directive sits on the
 * element of a picker, injects that picker, and listens to its output from the constructor on.
 * Three of them patch the group around the control with what the choice already carries; the one
 * for service pros first asks the server where they have worked, and patches the root of the form.
 * None of them keeps state of its own: whether the user has acted is read from the `pristine` flag
 * of the control.
 */
import { Directive, booleanAttribute, inject, input } from '@angular/core';
import { outputToObservable } from '@angular/core/rxjs-interop';
import type { AbstractControl } from '@angular/forms';
import { UserClientRole } from '@app/core/user/user-role';
import { UserService } from '@app/core/user/user.service';
import { UserClientSelectComponent } from '@app/features/contacts/pickers/user-client-select.component';
import { LeaseSelectComponent } from '@app/features/leases/pickers/lease-select.component';
import { PropertySelectComponent } from '@app/features/properties/pickers/property-select.component';
import { EMPTY, catchError, switchMap, takeUntil } from 'rxjs';
import { TransactionClientApi } from '../api/transaction-client.api';
import { TransactionAccountSelectComponent } from '../shared/transaction-account-select.component';

/**
 * Null for a control that stands in no group; the callers then patch nothing.
 */
const formOf = ({ control }: { control: AbstractControl }): AbstractControl | null => control.parent;

/** A lease says where it is, and in which currency. */
@Directive({ selector: 'lease-select[transactionLeaseCurrencyChange]' })
export class TransactionLeaseCurrencyChangeDirective {
  constructor() {
    const select = inject(LeaseSelectComponent);
    const { master } = inject(UserService);
    select.leaseChange.subscribe((lease) => {
      // A lease that is cleared leaves property, unit and currency as they were.
      if (!lease) return;
      const { property_id, unit_id, property } = lease;
      // A property without a currency takes that of the master account. `patchValue` skips keys
      // the form has no control for, so forms without a unit or a currency can use this too.
      formOf(select)?.patchValue({ property_id, unit_id, currency: property.currency || master().currency });
    });
  }
}

@Directive({ selector: 'property-select[transactionPropertyCurrencyChange]' })
export class TransactionPropertyCurrencyChangeDirective {
  constructor() {
    const select = inject(PropertySelectComponent);
    const { master } = inject(UserService);
    select.propertyChange.subscribe((property) => {
      // As with leases, clearing the property keeps the currency that was set last.
      if (property) formOf(select)?.patchValue({ currency: property.currency || master().currency });
    });
  }
}

/** Where a chosen service pro has worked last, they work again. */
@Directive({ selector: 'user-client-select[transactionPropertyAssociationChange]' })
export class TransactionPropertyAssociationChangeDirective {
  /**
   * The bare attribute counts as true. It is read at each choice, so it may change while the form
   * is open.
   */
  readonly transactionPropertyAssociationChangeDisabled = input(false, { transform: booleanAttribute });

  constructor() {
    const select = inject(UserClientSelectComponent);
    const transactionClientApi = inject(TransactionClientApi);
    // `switchMap` drops the answer for an earlier client once another is chosen, so a slow reply
    // can't overwrite a newer choice. Only the first client of the selection counts.
    outputToObservable(select.clientChange)
      .pipe(
        switchMap(([client]) => {
          // Searched from the root, since the picker may stand in a nested group while the
          // property belongs to the whole form.
          const home = select.control.root.get('property_id');
          // An address that names both has its reasons.
          const isGiven = select.control.pristine && !!home?.value;
          // An emptied picker has no client, so this is false and nothing is asked.
          const isPro = client?.role === UserClientRole.Professional;
          if (!home || !isPro || isGiven || this.transactionPropertyAssociationChangeDisabled()) return EMPTY;
          // The error is caught inside the inner stream: one failed request ends quietly, and the
          // next choice is still heard. Caught further out, it would end the subscription.
          return transactionClientApi.getPropertyAssociation(client.id).pipe(
            catchError(() => EMPTY),
            // Whoever has chosen a property meanwhile knows better.
            takeUntil(home.valueChanges),
          );
        }),
      )
      .subscribe(({ property, unit }) => {
        // Without a property in the answer the form stays untouched. With one, a missing unit is
        // written as null, so that no unit of another property is left behind.
        if (property) select.control.root.patchValue({ property_id: property.id, unit_id: unit?.key ?? null });
      });
  }
}

/** What owners of properties see. An invoice that is opened stays as it is: only the user's own choice counts. */
@Directive({ selector: 'transaction-account-select[transactionAccountPublicChange]' })
export class TransactionAccountPublicChangeDirective {
  constructor() {
    const select = inject(TransactionAccountSelectComponent);
    const { settings } = inject(UserService);
    select.accountChange.subscribe((account) => {
      // A control that is filled by code stays pristine, which is how loading an invoice is told
      // from a choice by the user.
      if (select.control.pristine) return;
      // Both are needed: an account that can be hidden, and the setting to hide. If either is
      // missing, `is_public` becomes true again, also after another account had switched it off.
      const isHidden = !!account?.meta.can_be_hidden && !!settings()?.accounting?.hide_late_fee_transaction_from_owner;
      formOf(select)?.patchValue({ is_public: !isHidden });
    });
  }
}
