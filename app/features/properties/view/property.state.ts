import { HttpContext } from '@angular/common/http';
import { Injectable, inject } from '@angular/core';
import type { JsonApiQuery } from '@app/core/http/json-api-query';
import { IGNORE_ERROR_NOTIFY } from '@app/core/http/request-context';
import { Action, Actions, Selector, State, type StateContext, ofActionDispatched } from '@ngxs/store';
import { type Observable, takeUntil, tap } from 'rxjs';
import type { Property, PropertyRecord } from '../api/property';
import { PropertyApi } from '../api/property.api';

export class FetchProperty {
  static readonly type = '[Property] Fetch';
  constructor(readonly id: string) {}
}

/** With what has been saved. */
export class UpdateProperty {
  static readonly type = '[Property] Update';
  constructor(readonly changes: Partial<Property>) {}
}

export class ClearProperty {
  static readonly type = '[Property] Clear';
}

interface PropertyStateModel {
  property?: Property;
}

type Context = StateContext<PropertyStateModel>;

const base: Partial<JsonApiQuery<PropertyRecord>> = { include: ['avatar', 'gallery', 'files', 'meta', 'unitSingle'] };

/** The page itself says that it can't be loaded. */
const context = new HttpContext().set(IGNORE_ERROR_NOTIFY, true);

/** The property whose page is open. Its sections add what they load, and change it. */
@State<PropertyStateModel>({ name: 'property', defaults: {} })
@Injectable()
export class PropertyState {
  private readonly actions$ = inject(Actions);
  private readonly propertyApi = inject(PropertyApi);

  @Selector()
  static property({ property }: PropertyStateModel): Property | undefined {
    return property;
  }

  /** A slow answer for one property never lands in the page of another one. */
  @Action(FetchProperty, { cancelUncompleted: true })
  fetchProperty({ patchState }: Context, { id }: FetchProperty): Observable<Property> {
    return this.propertyApi.getItem(id, base, context).pipe(
      takeUntil(this.actions$.pipe(ofActionDispatched(ClearProperty))),
      tap((property) => patchState({ property })),
    );
  }

  @Action(UpdateProperty)
  updateProperty({ getState, patchState }: Context, { changes }: UpdateProperty): void {
    const { property } = getState();
    if (property) patchState({ property: { ...property, ...changes } });
  }

  @Action(ClearProperty)
  clearProperty({ setState }: Context): void {
    setState({});
  }
}
