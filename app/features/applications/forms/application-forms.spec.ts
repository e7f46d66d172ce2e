/*
 * Checks the rules of the application forms and the texts that explain why an application is
 * closed, by calling the helpers and form models directly, without drawing a component. The cases
 * for closed applications overlap on purpose, so that they also fix which reason wins. The form
 * cases walk through the steps of an applicant and look at validity after each one.
 */
import { ScreeningStatus } from '@app/features/screening/api/screening-request';
import type { ApplicationAnswer } from '../api/application';
import { requiredFields } from '../api/customization';
import { ApplicationDenyTextHelper } from '../shared/application-deny-text.helper';
import { ApplicationAnswersForm } from './application-answers.form';
import { ApplicationAttachmentsForm } from './application-attachments.form';

const { Error, InProcess } = ScreeningStatus;
const noAccess = { update: { allowed: false, code: 'sub_admin.permissions.no_access_to_resource' } };
const gone = { isDeleted: true };

// For editing, a running screening comes before a deleted property, that before a missing right,
// and the status comes last. For deleting, the approved status is named even where the property is
// gone or the right is missing. The first row puts a failed screening before the running one, so
// looking at the first screening alone would not do. An unknown status gets a text without a
// status name.
it.each<[string, Parameters<typeof ApplicationDenyTextHelper.getEditDenyText>[0], edit: string, remove: string]>([
  [
    'a running screening, whatever else there is',
    { status: 'draft', property: gone, screenings: [{ status: Error }, { status: InProcess }], rules: noAccess },
    'You can not edit the application while the status of its screening is “In progress”.',
    'You can not delete the application while the status of its screening is “In progress”.',
  ],
  [
    'a deleted property',
    { status: 'approved', property: gone, rules: noAccess },
    'You can not edit application, when property is deleted.',
    'You can not delete the application while its status is “Approved”.',
  ],
  [
    'a missing right',
    { status: 'approved', rules: noAccess },
    'You do not have sufficient permissions to do this action. Please contact the main account administrator for details.',
    'You can not delete the application while its status is “Approved”.',
  ],
  [
    'the status',
    { status: 'accepted', screenings: [{ status: Error }] },
    'You can not edit the application while its status is “In review”.',
    'You can not delete the application while its status is “In review”.',
  ],
  ['a status of tomorrow', { status: 'frozen' as never }, 'You can not edit the application.', 'You can not delete the application.'],
])('an application is closed for %s', (_why, application, edit, remove) => {
  expect(ApplicationDenyTextHelper.getEditDenyText(application)).toBe(edit);
  expect(ApplicationDenyTextHelper.getDeleteDenyText(application)).toBe(remove);
});

it('a company is asked for its name, and a person for both', () => {
  const required = (is_company: boolean) =>
    requiredFields({ general: { fields: { middle_name: { required: true } } } }, 'general', { name: { is_company } });
  // The middle name is required by the landlord's rule, yet a company isn't asked for it. The rule
  // is called `middle_name`, while the result is the path of the control, `name.middle`.
  expect([required(true), required(false)]).toEqual([['name.company'], ['name.first', 'name.last', 'name.middle']]);
});

it('an answer needs the explanation that it calls for, and sends no other', () => {
  const asked: ApplicationAnswer = {
    id: 1,
    questionText: { question: 'Have you ever been evicted?' },
    is_tick_required: true,
    is_answer_required_after_yes: true,
    is_answer_required_after_no: false,
    is_yes: null,
    explain: null,
  };
  const form = new ApplicationAnswersForm([asked]);
  const answer = form.formGroup.controls.answers.controls[0]!;
  // Neither yes nor no is chosen yet, and the choice is required.
  expect(answer.valid).toBe(false);
  answer.patchValue({ is_yes: true });
  // Yes enables the explanation, which is still empty and therefore fails its own required rule.
  expect(answer.valid).toBe(false);
  answer.patchValue({ explain: 'In 2019' });
  expect([answer.valid, form.entered]).toEqual([true, [{ is_yes: true, explain: 'In 2019' }]]);
  answer.patchValue({ is_yes: false });
  // No disables the explanation. Its control still holds "In 2019", but a disabled control is left
  // out of the group's value, so `entered` fills in null and the group is valid.
  expect([answer.valid, form.entered]).toEqual([true, [{ is_yes: false, explain: null }]]);
});

it('terms are accepted and signed until the application is submitted', () => {
  const draft = { submitted_at: null, signature_required: true, tenantSignature: null };
  const { terms } = new ApplicationAttachmentsForm({}, draft, true).formGroup.controls;
  terms!.patchValue({ confirm: true });
  // The tick alone isn't enough while the signature is required and missing.
  expect(terms!.valid).toBe(false);
  // The stored signature fills the control from the start, so the tick is all that is left to do.
  // The file controls carry no rules of their own here, so the whole form becomes valid.
  const signed = new ApplicationAttachmentsForm({}, { ...draft, tenantSignature: { file_url: '/signature.png' } }, true).formGroup;
  signed.patchValue({ terms: { confirm: true } });
  expect(signed.valid).toBe(true);
  expect(new ApplicationAttachmentsForm({}, { ...draft, submitted_at: '2026-03-01' }, true).formGroup.contains('terms')).toBe(false);
});
