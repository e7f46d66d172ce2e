/*
 * Keeps the open property, and the contacts who can own it, in one NGXS store slice. Each section
 * dispatches its own fetch with a query for the fields it needs, and the answer is merged over
 * what is already held, so the record grows as tabs are opened. Saves reach it through
 * UpdateProperty, without another request. ClearProperty both empties the slice and ends the
 * fetches under way, and has to come between two properties, because merging doesn't compare ids.
 */
import { Injectable, inject } from '@angular/core';
import type { JsonApiQuery } from '@app/core/http/json-api-query';
import { withoutNotice } from '@app/core/http/request-context';
import { Action, Actions, Selector, State, type StateContext, ofActionDispatched } from '@ngxs/store';
import { type Observable, forkJoin, map, takeUntil, tap } from 'rxjs';
import type { PropertyOwner } from '../api/ownership';
import type { Property, PropertyRecord } from '../api/property';
import { PropertyOwnerApi } from '../api/property-owner.api';
import { PropertyApi } from '../api/property.api';

export class FetchProperty {
  static readonly type = '[Property] Fetch';
  constructor(readonly id: string) {}
}

export class FetchPropertySpecs {
  static readonly type = '[Property] Fetch specifications';
  constructor(readonly id: string) {}
}

export class FetchPropertyFinancials {
  static readonly type = '[Property] Fetch financials';
  constructor(readonly id: string) {}
}

export class FetchPropertyProviders {
  static readonly type = '[Property] Fetch utility providers';
  constructor(readonly id: string) {}
}

export class FetchPropertyOwners {
  static readonly type = '[Property] Fetch owners';
  constructor(readonly id: string) {}
}

/** The contact is there already. */
export class CreatePropertyOwner {
  static readonly type = '[Property] Create owner';
  constructor(readonly owner: OwnerContact) {}
}

/** What has been saved. */
export class UpdateProperty {
  static readonly type = '[Property] Update';
  constructor(readonly changes: Partial<Property>) {}
}

/**
 * Has two listeners: the action handler, which resets the slice, and untilCleared, which stops
 * waiting for answers.
 */
export class ClearProperty {
  static readonly type = '[Property] Clear';
}

export type OwnerContact = PropertyOwner['user'];

interface PropertyStateModel {
  property?: Property;
  /** The contacts to whom it can belong. */
  owners: readonly OwnerContact[];
}

type Context = StateContext<PropertyStateModel>;

type PropertyFields = NonNullable<JsonApiQuery<PropertyRecord>['fields']>['property'];

/**
 * Names property fields and no includes, for sections that need nothing related. For example
 * only(['providers']) gives { fields: { property: ['providers'] } }.
 */
const only = (property: PropertyFields): Partial<JsonApiQuery<PropertyRecord>> => ({ fields: { property } });

/** What the sidebar and the profile show. */
const base: Partial<JsonApiQuery<PropertyRecord>> = {
  fields: {
    property: [
      ...(['type', 'name', 'fullAddress', 'currency', 'year', 'mls', 'property_status'] as const),
      ...(['amenities', 'custom_amenities', 'archived_at'] as const),
    ],
    user: ['name'],
    listings: ['status', 'contact_name'],
  },
  include: ['avatar', 'gallery', 'files', 'meta', 'unitSingle', 'unitSingle.listing', 'assignedAdmins'],
};

/** The property whose page is open. Its sections add what they load, and change it. */
@State<PropertyStateModel>({ name: 'property', defaults: { owners: [] } })
@Injectable()
export class PropertyState {
  private readonly actions$ = inject(Actions);
  private readonly propertyApi = inject(PropertyApi);
  private readonly propertyOwnerApi = inject(PropertyOwnerApi);

  @Selector()
  static property({ property }: PropertyStateModel): Property | undefined {
    return property;
  }

  @Selector()
  static owners({ owners }: PropertyStateModel): readonly OwnerContact[] {
    return owners;
  }

  /** A slow answer for one property never lands in the page of another one. */
  @Action(FetchProperty, { cancelUncompleted: true })
  fetchProperty(state: Context, { id }: FetchProperty): Observable<Property> {
    return this.fetch(state, id, base);
  }

  @Action(FetchPropertySpecs, { cancelUncompleted: true })
  fetchSpecs(state: Context, { id }: FetchPropertySpecs): Observable<Property> {
    return this.fetch(state, id, {
      fields: { property: ['paints', 'doors', 'floors'], property_key: ['keyname', 'type'] },
      include: ['keys'],
    });
  }

  @Action(FetchPropertyFinancials, { cancelUncompleted: true })
  fetchFinancials(state: Context, { id }: FetchPropertyFinancials): Observable<Property> {
    return this.fetch(state, id, only(['insurances', 'loans', 'purchase']));
  }

  @Action(FetchPropertyProviders, { cancelUncompleted: true })
  fetchProviders(state: Context, { id }: FetchPropertyProviders): Observable<Property> {
    return this.fetch(state, id, only(['providers']));
  }

  @Action(FetchPropertyOwners, { cancelUncompleted: true })
  fetchOwners(state: Context, { id }: FetchPropertyOwners): Observable<Property> {
    const fields = only([
      ...(['owners', 'owner_notes', 'ownerSettings', 'reserve_amount'] as const),
      ...(['is_net_distribution', 'netDistributionRecurring', 'is_flat_distribution', 'flatDistributionRecurring'] as const),
    ]);
    // forkJoin emits once both requests have completed, so contacts and ownership land together.
    // If either fails, neither is stored.
    return this.untilCleared(
      forkJoin([this.propertyOwnerApi.getList(id, withoutNotice()), this.propertyApi.getItem(id, fields, withoutNotice())]),
    ).pipe(
      tap(([contacts, share]) => {
        // The ids are turned into numbers to fit OwnerContact, so '7' becomes 7.
        const owners = contacts.map((contact) => ({ ...contact, id: Number(contact.id) }) as OwnerContact);
        // The state is read when the answer arrives, not when the request starts, so what other
        // sections have loaded in between is kept. Spreading an undefined property is fine and
        // adds nothing.
        state.patchState({ owners, property: { ...state.getState().property, ...share } });
      }),
      map(([, share]) => share),
    );
  }

  @Action(CreatePropertyOwner)
  createOwner({ getState, patchState }: Context, { owner }: CreatePropertyOwner): void {
    // Builds a new array, since NGXS state must not be changed in place. The contact goes last,
    // and nothing checks whether it is listed already.
    patchState({ owners: [...getState().owners, owner] });
  }

  @Action(UpdateProperty)
  updateProperty({ getState, patchState }: Context, { changes }: UpdateProperty): void {
    const { property } = getState();
    // With no property held the changes are dropped; otherwise a save answered after the page has
    // closed would leave a record made of a few fields.
    if (property) patchState({ property: { ...property, ...changes } });
  }

  @Action(ClearProperty)
  clearProperty({ setState }: Context): void {
    // setState replaces the whole slice, and that is what removes the property. A patch with the
    // same object would empty the owners and leave the property in place.
    setState({ owners: [] });
  }

  /** Each section brings its own share. */
  private fetch({ getState, patchState }: Context, id: string, query: Partial<JsonApiQuery<PropertyRecord>>): Observable<Property> {
    // The merge is shallow: a field in the new share replaces the held one entirely, and fields
    // that it lacks stay as they are. After the base and then the financials, both sets are
    // present.
    return this.untilCleared(this.propertyApi.getItem(id, query, withoutNotice())).pipe(
      tap((share) => patchState({ property: { ...getState().property, ...share } })),
    );
  }

  private untilCleared<Answer>(answer: Observable<Answer>): Observable<Answer> {
    // cancelUncompleted ends just an earlier run of the same action, whereas this ends the fetch
    // of any section. It reacts as soon as the clearing is dispatched, and the stream completes
    // without an error.
    return answer.pipe(takeUntil(this.actions$.pipe(ofActionDispatched(ClearProperty))));
  }
}
