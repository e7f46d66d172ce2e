/*
 * Checks which entries `applicationActions` builds, in which order, with which refusals, and what
 * running them reports. `actionsOf` completes a partial application with id 7 and the status
 * 'submitted', then drops the entries that aren't shown, so each case names just what matters to
 * it. The service is a stub with two methods, enough for the entries that are run here.
 */
import { nextStepsAmong } from '@app/ui/patterns/view/next-steps.component';
import { type ActedApplication, type ApplicationActionService } from './application-action.service';
import { applicationActions } from './application-actions';

/**
 * `approve` answers like a dialog that was given up, `delete` like one that was completed; the
 * last test relies on this difference.
 */
const service = { approve: async () => undefined, delete: async () => true } as unknown as ApplicationActionService;
const actionsOf = (application: Partial<ActedApplication>, showViewActions = true) =>
  applicationActions({ id: 7, status: 'submitted', ...application }, service, showViewActions).filter(({ isShown = true }) => isShown);
const allowed = { allowed: true };

// In the last row `move_in` stands before `approve` in the rules, yet the labels come out the
// other way round: the order is that of the built list.
it.each<[string, Partial<ActedApplication>, showViewActions: boolean, labels: string[]]>([
  ['without rules', {}, true, ['View', 'Delete']],
  ['on its card', {}, false, ['Delete']],
  ['as a draft', { status: 'draft_saved' }, true, ['Continue application', 'View', 'Delete']],
  [
    'under rules',
    { rules: { move_in: allowed, approve: allowed, archive: { allowed: false, code: null } } },
    false,
    ['Approve', 'Move in', 'Delete'],
  ],
])('offers for an application %s what the host allows, in its order', (_which, application, showViewActions, labels) => {
  expect(actionsOf(application, showViewActions).map(({ label }) => label)).toEqual(labels);
});

// “Decline” counts as a next step in the first row because approving is offered too; without
// `approve` in the second row it drops out.
it.each<[string, ActedApplication['rules'], string[]]>([
  ['decided', { approve: allowed, decline: allowed }, ['Approve', 'Decline']],
  ['for whoever moves in once it is approved', { decline: allowed, move_in: allowed }, ['Move in']],
])('has its next step %s', (_when, rules, next) => {
  expect(nextStepsAmong(actionsOf({ rules })).map(({ label }) => label)).toEqual(next);
});

it('shows whoever lacks the right what could be done, and why they can’t', () => {
  const [approve] = actionsOf({ rules: { approve: { allowed: false, code: 'no_access' } } }, false);
  expect([approve!.label, approve!.refusal]).toEqual(['Approve', expect.stringContaining('permissions')]);
});

it('says why an application can’t be opened or deleted', () => {
  const refusals = (application: Partial<ActedApplication>) => actionsOf(application).map(({ refusal }) => refusal);
  expect(refusals({ rules: { delete: allowed } })).toEqual([null, null]);
  expect(refusals({ screenings: [{ status: 2 }] })).toEqual([
    null,
    'You can not delete the application while the status of its screening is “In progress”.',
  ]);
  // A draft begins with “Continue application”, which `slice(1)` skips to compare “View” and
  // “Delete”.
  expect(refusals({ status: 'draft' }).slice(1)).toEqual([
    'This application has not been submitted yet.',
    'You can not delete the application while its status is “Draft”.',
  ]);
});

it('lets the list around it load only after something was done', async () => {
  const [approve, remove] = actionsOf({ rules: { approve: allowed } }, false);
  expect([await approve!.run!(), await remove!.run!(), remove!.type]).toEqual([false, true, 'delete']);
});
