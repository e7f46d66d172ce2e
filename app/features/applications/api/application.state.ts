import { Injectable, inject } from '@angular/core';
import type { JsonApiQuery } from '@app/core/http/json-api-query';
import { Action, Selector, State, type StateContext } from '@ngxs/store';
import { type Observable, tap } from 'rxjs';
import type { Application, ApplicationRecord } from './application';
import { ApplicationJsonApi } from './application-json.api';

export class ApplicationStateFetch {
  static readonly type = '[Application] Fetch';
  constructor(
    readonly id: number | string,
    readonly query?: Partial<JsonApiQuery<ApplicationRecord>>,
  ) {}
}

/** What has been saved. */
export class ApplicationUpdate {
  static readonly type = '[Application] Update';
  constructor(readonly changes: Partial<Application>) {}
}

/** The profile, the other applicants and the landlord have actions of their own, or never change. */
const UPDATED = [
  'id',
  'customization',
  'preferred_move_in_date',
  'property_id',
  'property',
  'unit_id',
  'unit',
  'pay_stubs_files',
  'letter_of_employment_files',
  'bank_statement_files',
  'tax_returns_files',
  'verification_income_files',
  'photo_id_files',
  'blank_documents',
  'filled_documents',
  'additional_files',
  'answers',
  'tenantSignature',
  'status',
  'completed_sections',
  'rules',
] as const satisfies readonly (keyof Application)[];

interface ApplicationStateModel {
  application: Application | null;
}

type Context = StateContext<ApplicationStateModel>;

/** The one application that is filled in, changed or looked at. */
@State<ApplicationStateModel>({ name: 'application', defaults: { application: null } })
@Injectable()
export class ApplicationState {
  private readonly applicationApi = inject(ApplicationJsonApi);

  @Selector()
  static application({ application }: ApplicationStateModel): Application | null {
    return application;
  }

  @Selector()
  static property({ application }: ApplicationStateModel): Application['property'] | undefined {
    return application?.property;
  }

  /** A slow answer for one application never takes the place of another one. */
  @Action(ApplicationStateFetch, { cancelUncompleted: true })
  fetch({ patchState }: Context, { id, query }: ApplicationStateFetch): Observable<Application> {
    return this.applicationApi.getItem(id, query).pipe(tap((application) => patchState({ application })));
  }

  @Action(ApplicationUpdate)
  update({ getState, patchState }: Context, { changes }: ApplicationUpdate): void {
    const { application } = getState();
    const taken = Object.fromEntries(UPDATED.filter((key) => key in changes).map((key) => [key, changes[key]]));
    const meta = changes.meta && { meta: { ...application?.meta, ...changes.meta } };
    patchState({ application: { ...application, ...taken, ...meta } as Application });
  }
}
