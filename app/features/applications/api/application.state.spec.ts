/*
 * Tests the application state against a local host whose answers can be replaced for single
 * requests. Each test of the state opens a store of its own, dispatches actions and then looks at
 * snapshots or at the requests that were sent. The last test needs no store and checks just the
 * order of incomes.
 */
import { ChangeDetectionStrategy, Component } from '@angular/core';
import { TestBed } from '@angular/core/testing';
import { storeWith } from '@app/core/store-with';
import { localHost } from '@app/core/testing/local-host';
import { type Answers, refusal } from '@app/core/testing/played-host';
import { openScreen } from '@app/ui/testing/open-screen';
import { firstValueFrom } from 'rxjs';
import {
  ApplicationCompletedSectionAdd,
  ApplicationRecordDeleted,
  ApplicationState,
  ApplicationStateFetch,
  ApplicationUpdate,
} from './application.state';
import { sortIncomes } from './record-section';
import { type Income, IncomeType } from './renter-profile';

@Component({ changeDetection: ChangeDetectionStrategy.OnPush, template: '' })
class NothingComponent {}

const features = ['applications', 'screenings', 'properties', 'files', 'contacts', 'payments', 'accounting', 'leases'];

/**
 * Actions given to one call of done are dispatched without waiting for each other, whereas awaited
 * calls run in turn. The tests use this difference to bring about overlapping saves.
 */
async function open(answers: Answers = {}) {
  const screen = await openScreen(NothingComponent, { host: await localHost(features, 'tenant'), answers });
  const store = TestBed.runInInjectionContext(() => storeWith(ApplicationState));
  const done = (...actions: object[]) => Promise.all(actions.map((action) => firstValueFrom(store.dispatch(action))));
  // The pets are included because validation errors are matched to records by their place in the
  // profile.
  const fetch = (id: number) => done(new ApplicationStateFetch(id, { include: ['profile', 'profile.pets'] }, true));
  return { screen, store, fetch, done };
}

it('takes what was saved beside what never changes there', async () => {
  const { store, done } = await open();
  const saved = (changes: object) => done(new ApplicationUpdate(changes));
  // Nothing has been fetched, so this update creates the application. The landlord is not among
  // the keys that an update takes and is missing from the expected result.
  await saved({ id: '7', status: 'draft', meta: { should_pay_fee: true, draft_deletion_at: null }, landlord: { name: 'Ann' } });
  // Carries one field of meta; draft_deletion_at has to survive from the update before.
  await saved({ status: 'submitted', meta: { should_pay_fee: false } });
  expect(store.selectSnapshot(ApplicationState.application)).toEqual({
    id: '7',
    status: 'submitted',
    meta: { should_pay_fee: false, draft_deletion_at: null },
  });
});

it('loses no finished section, of two at once or of another tab', async () => {
  const { screen, store, fetch, done } = await open();
  await fetch(1);
  // Both start before either is stored. The second request must still contain 'pets', which shows
  // that it waited for the first.
  await done(new ApplicationCompletedSectionAdd('pets'), new ApplicationCompletedSectionAdd('vehicles'));
  // The section is already there, so no third request may follow; the expected array has exactly
  // two.
  await done(new ApplicationCompletedSectionAdd('pets'));
  expect(screen.sent('PATCH /applications/1')).toMatchObject([
    { data: { attributes: { completed_sections: ['pets'] } } },
    { data: { attributes: { completed_sections: ['pets', 'vehicles'] } } },
  ]);
  expect(store.selectSnapshot(ApplicationState.application)?.completed_sections).toEqual(['pets', 'vehicles']);
});

it('says that a section could not be stored, and goes on with the next one', async () => {
  // Read anew at each request, so the same host can refuse first and accept later.
  let isDown = true;
  const saved = { data: { type: 'application', id: '1', attributes: { completed_sections: ['vehicles'] } } };
  const { store, fetch, done } = await open({ 'PATCH /applications/1': () => (isDown ? refusal(503) : saved) });
  await fetch(1);
  // The refusal reaches whoever dispatched the action.
  await expect(done(new ApplicationCompletedSectionAdd('pets'))).rejects.toMatchObject({ status: 503 });
  isDown = false;
  // The queue must not stay stuck on the earlier failure, nor send the section that failed.
  await done(new ApplicationCompletedSectionAdd('vehicles'));
  expect(store.selectSnapshot(ApplicationState.application)?.completed_sections).toEqual(['vehicles']);
});

it('keeps what is wrong with a record when its place moves', async () => {
  // Place 0 is the fetched pet with id '1'. Place 1 finds no record, and unit_id belongs to no
  // record, so both are left out.
  const errors = { 'profile.pets.0.name': ['Required field'], 'profile.pets.1.type': ['Required field'], unit_id: ['Required field'] };
  const { store, fetch, done } = await open({ 'GET /applications/3/validation': refusal(422, { errors }) });
  await fetch(3);
  // The second one has gone since the host has counted them.
  expect(store.selectSnapshot(ApplicationState.validation)).toEqual({ pets: { 1: { name: ['Required field'] } } });
  // Removes the pet together with its errors; the section itself stays as an empty object.
  await done(new ApplicationRecordDeleted('pets', '1'));
  expect(store.selectSnapshot(ApplicationState.validation)).toEqual({ pets: {} });
  expect(store.selectSnapshot(ApplicationState.profile)?.pets).toEqual([]);
});

it('shows jobs before other incomes, and what somebody does now before what is over', () => {
  const income = (id: string, type: IncomeType, is_current: boolean, start_date: string) =>
    ({ id, type, is_current, start_date }) as Income;
  const sorted = sortIncomes([
    income('pension', IncomeType.Retirement, true, '2029-01-01'),
    income('first job', IncomeType.FullTime, false, '2015-01-01'),
    income('old job', IncomeType.PartTime, true, '2020-01-01'),
    income('second job', IncomeType.FullTime, false, '2018-01-01'),
    income('new job', IncomeType.SelfEmployed, true, '2024-01-01'),
  ]);
  // Within each group the later start comes first: 2024 before 2020, then 2018 before 2015. The
  // pension is last although it is current and has the latest start.
  expect(sorted.map(({ id }) => id)).toEqual(['new job', 'old job', 'second job', 'first job', 'pension']);
});
