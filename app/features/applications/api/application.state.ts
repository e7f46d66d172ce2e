/*
 * Holds one application in the store, together with what the host finds missing in its records. A
 * fetch fills both at once, and later actions fold in what has been saved elsewhere, without
 * loading again. Adding a completed section is the exception: it sends the change itself, through
 * a queue, and then dispatches an update with the answer. Changes to records go through one
 * helper, which keeps records and warnings in step. A reset empties the state and stops a fetch
 * under way.
 */
import { Injectable, inject } from '@angular/core';
import type { JsonApiQuery } from '@app/core/http/json-api-query';
import { Action, Actions, Selector, State, type StateContext, ofActionDispatched } from '@ngxs/store';
import { type Observable, forkJoin, takeUntil, tap } from 'rxjs';
import type { Application, ApplicationCompletedSectionType, ApplicationRecord } from './application';
import { ApplicationJsonApi } from './application-json.api';
import { ApplicationValidationService } from './application-validation.service';
import type { RecordErrors, RecordOf, RecordSection } from './record-section';
import type { RenterProfile } from './renter-profile';

export class ApplicationStateFetch {
  static readonly type = '[Application] Fetch';
  constructor(
    readonly id: number | string,
    readonly query?: Partial<JsonApiQuery<ApplicationRecord>>,
    /** Asks what it lacks as well. */
    readonly validation = false,
  ) {}
}

/** What has been saved. */
export class ApplicationUpdate {
  static readonly type = '[Application] Update';
  constructor(readonly changes: Partial<Application>) {}
}

/** Saves it too. */
export class ApplicationCompletedSectionAdd {
  static readonly type = '[Application] Add completed section';
  constructor(readonly section: `${ApplicationCompletedSectionType}`) {}
}

/** What has been saved of the renter’s profile. */
export class ApplicationProfileUpdate {
  static readonly type = '[Application] Update profile';
  constructor(readonly changes: Partial<RenterProfile>) {}
}

/** A record that has been added or changed. The host takes none that lacks something: it loses its warning. */
export class ApplicationRecordSaved {
  static readonly type = '[Application] Record saved';
  constructor(
    readonly section: RecordSection,
    readonly record: RecordOf,
  ) {}
}

export class ApplicationRecordDeleted {
  static readonly type = '[Application] Record deleted';
  constructor(
    readonly section: RecordSection,
    readonly id: string,
  ) {}
}

/**
 * Also ends a running fetch, whose answer would otherwise fill the state again.
 */
export class ApplicationStateReset {
  static readonly type = '[Application] Reset';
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

/**
 * Warnings are keyed by section, record id and field, as in { pets: { 1: { name: ['Required
 * field'] } } }.
 */
interface ApplicationStateModel {
  application: Application | null;
  /** Nothing where none was asked for, or nothing is missing. */
  validation: RecordErrors | null;
}

type Context = StateContext<ApplicationStateModel>;

/**
 * Used for the start and for each reset, so handlers must build new objects and not change this
 * one.
 */
const defaults: ApplicationStateModel = { application: null, validation: null };

/** The one application that is filled in, changed or looked at. */
@State<ApplicationStateModel>({ name: 'application', defaults })
@Injectable()
export class ApplicationState {
  private readonly actions$ = inject(Actions);
  private readonly applicationApi = inject(ApplicationJsonApi);
  private readonly applicationValidationService = inject(ApplicationValidationService);
  /**
   * The end of the queue of section saves; each new save is chained to it.
   */
  private saving: Promise<void> = Promise.resolve();

  @Selector()
  static application({ application }: ApplicationStateModel): Application | null {
    return application;
  }

  @Selector()
  static property({ application }: ApplicationStateModel): Application['property'] | undefined {
    return application?.property;
  }

  @Selector()
  static profile({ application }: ApplicationStateModel): RenterProfile | undefined {
    return application?.profile;
  }

  @Selector()
  static validation({ validation }: ApplicationStateModel): RecordErrors | null {
    return validation;
  }

  /** A slow answer for one application never takes the place of another one. */
  @Action(ApplicationStateFetch, { cancelUncompleted: true })
  fetch({ setState }: Context, { id, query, validation }: ApplicationStateFetch): Observable<unknown> {
    // forkJoin takes the array as a source that emits null once, so the result is a pair with or
    // without validation.
    const errors = validation ? this.applicationValidationService.getValidation(id) : [null];
    // Waits for both answers, so the application and its warnings are set together, and nothing is
    // set if either fails. The errors name records by place, which is why they are translated with
    // the profile that has just been loaded.
    return forkJoin([this.applicationApi.getItem(id, query), errors]).pipe(
      takeUntil(this.actions$.pipe(ofActionDispatched(ApplicationStateReset))),
      tap(([application, found]) =>
        setState({ application, validation: this.applicationValidationService.transform(found, application.profile) }),
      ),
    );
  }

  @Action(ApplicationUpdate)
  update({ getState, patchState }: Context, { changes }: ApplicationUpdate): void {
    const { application } = getState();
    // Tests for the key, not the value: a null in the changes overwrites, whereas an absent key
    // leaves the old value. Keys outside UPDATED are dropped.
    const taken = Object.fromEntries(UPDATED.filter((key) => key in changes).map((key) => [key, changes[key]]));
    // Merged field by field, so a partial meta does not wipe the rest. Without meta in the changes
    // this is undefined and spreads to nothing.
    const meta = changes.meta && { meta: { ...application?.meta, ...changes.meta } };
    // With no application yet, the changes alone become one.
    patchState({ application: { ...application, ...taken, ...meta } as Application });
  }

  /** One after the other, each to those before. The host answers with what other tabs have finished too. */
  @Action(ApplicationCompletedSectionAdd)
  addCompletedSection({ getState, dispatch }: Context, { section }: ApplicationCompletedSectionAdd): Promise<void> {
    // An application must be loaded by now. Its id is remembered because another one may have
    // taken its place when the queue gets here.
    const { id } = getState().application!;
    const add = async () => {
      // Read when its turn comes, not at dispatch, so that it sees the sections stored by earlier
      // saves.
      const { application } = getState();
      // A section that is already there ends here without a request.
      if (application?.id !== id || application.completed_sections.some((each) => each === section)) return;
      // The whole list is sent: with 'pets' stored, adding 'vehicles' sends both.
      const sections = [...application.completed_sections, section as ApplicationCompletedSectionType];
      const { completed_sections } = await this.applicationApi.update(id, { completed_sections: sections });
      // Checked again, since the application may have been replaced or reset while the request
      // ran.
      if (getState().application?.id === id) dispatch(new ApplicationUpdate({ completed_sections }));
    };
    // Passed for success and for failure: a failed save rejects for its own dispatcher, yet the
    // next one still runs.
    this.saving = this.saving.then(add, add);
    return this.saving;
  }

  @Action(ApplicationProfileUpdate)
  updateProfile({ getState, patchState }: Context, { changes }: ApplicationProfileUpdate): void {
    const { application } = getState();
    // Merges one level deep, so a list in the changes, such as pets, replaces the old one whole.
    // Without an application the changes are dropped.
    if (application) patchState({ application: { ...application, profile: { ...application.profile, ...changes } } });
  }

  @Action(ApplicationRecordSaved)
  keepRecord(context: Context, { section, record }: ApplicationRecordSaved): void {
    // A known id is replaced in its place; an unknown one goes to the end.
    this.changeRecords(context, section, record.id, (records) =>
      records.some(({ id }) => id === record.id) ? records.map((each) => (each.id === record.id ? record : each)) : [...records, record],
    );
  }

  @Action(ApplicationRecordDeleted)
  removeRecord(context: Context, { section, id }: ApplicationRecordDeleted): void {
    this.changeRecords(context, section, id, (records) => records.filter((record) => record.id !== id));
  }

  @Action(ApplicationStateReset)
  reset({ setState }: Context): void {
    setState(defaults);
  }

  /**
   * Applies a change to the list of one section and drops the warnings of the record concerned, in
   * a single patch. The given function must return a new list and leave the old one as it is.
   */
  private changeRecords(
    { getState, patchState }: Context,
    section: RecordSection,
    id: string,
    change: (records: readonly RecordOf[]) => RecordOf[],
  ): void {
    const { application, validation } = getState();
    if (!application) return;
    const { applicants = [], profile } = application;
    // Additional occupants live among the applicants of the application; the other sections are
    // lists in the profile.
    const changed =
      section === 'additional_occupants'
        ? { applicants: change(applicants) }
        : { profile: { ...profile, [section]: change(profile[section]) } };
    // Copies the section's warnings without those of this id. The fallback covers a section
    // without warnings and a state without validation, which stays null below.
    const { [id]: _settled, ...others } = validation?.[section] ?? {};
    patchState({
      application: { ...application, ...changed } as Application,
      validation: validation && { ...validation, [section]: others },
    });
  }
}
