/*
 * Runs the wizard against a played host: moving through the steps, saving drafts, asking before a
 * loss, signing and submitting. Most tests open the screen through `open`, or through `openTerms`
 * where nothing but the signature is left to do, and then compare the step titles, notices and
 * requests. The table of field names checks by itself which step an error of the host leads to.
 */
import { HttpRequest } from '@angular/common/http';
import { TestBed } from '@angular/core/testing';
import { localHost } from '@app/core/testing/local-host';
import { type Answers, refusal } from '@app/core/testing/played-host';
import { ESignatureActionService } from '@app/features/documents/signature/api/e-signature-action.service';
import { ScreeningStatus } from '@app/features/screening/api/screening-request';
import { InputHarness } from '@app/ui/forms/controls/testing/input.harness';
import { DatePickerHarness } from '@app/ui/forms/dates/testing/date-picker.harness';
import { openScreen } from '@app/ui/testing/open-screen';
import { feature } from '../applications.lazy-states';
import { ApplicationWizardDraft } from './application-wizard-draft';
import { stepOf } from './application-wizard-steps';

const features = [
  'applications',
  'listings',
  'screenings',
  'properties',
  'files',
  'contacts',
  'payments',
  'accounting',
  'leases',
  'messenger',
];
/** Of Ethan Brooks. */
const DRAFT = '/applications/2';

/**
 * Opens the wizard as a tenant. `answers` replaces single answers of the host, and `titles` reads
 * the steps that are shown at the moment of the call.
 */
async function open(answers: Answers = {}, address = `${DRAFT}/edit`) {
  const screen = await openScreen(address, { feature, host: await localHost(features, 'tenant'), answers });
  return { screen, titles: () => screen.texts('ks-wizard-step [data-test=title]') };
}

// Indexes and nested names do not matter for the step: `profile.pets.2.name` leads to the same
// step as any other pet would. The move-in date belongs to the applicant's step although it is no
// field of the profile.
it.each([
  ['profile.pets.2.name', 'pets'],
  ['profile.emergencyContacts', 'emergency_contacts'],
  ['profile.birthday', 'applicant'],
  ['preferred_move_in_date', 'applicant'],
  ['answers.0.explain', 'background_questions'],
  ['pay_stubs_files', 'attachments'],
  ['filled_documents', 'documents_to_fill_out'],
  ['signature', 'terms'],
])('leads with %s to the step "%s"', (field, step) => expect(stepOf(field)).toBe(step));

it('stores each step, and goes on where the renter was', async () => {
  const { screen, titles } = await open();
  expect(await titles()).toEqual(['Start the application process']);
  expect(await screen.texts('[data-test=costs]')).toEqual(['Application fee£25.00']);
  await screen.click('Next');
  await (await screen.get(DatePickerHarness.with({ label: 'Preferred move-in date' }))).setDate('03/01/2031');
  await screen.click('Next');
  // The order counts, and so does the number: first what was entered, then the step as completed.
  // A third PATCH, for example one for the start page, would fail here.
  expect(screen.sent(`PATCH ${DRAFT}`)).toMatchObject([
    { data: { attributes: { preferred_move_in_date: '03/01/2031' } } },
    { data: { attributes: { completed_sections: ['applicant'] } } },
  ]);
  // Leaving by another address stores nothing more to ask about, so a notice with the day, such as
  // "Mar 05", is all that appears.
  await screen.goTo('/elsewhere');
  expect(await screen.notices()).toEqual([expect.stringMatching(/^Saved as a draft until \w{3} \d\d$/)]);
  // Opened again, the wizard shows the completed step and the one after it, not the start page.
  await screen.goTo(`${DRAFT}/edit`);
  expect(await titles()).toEqual(['Applicant information', 'Additional occupants']);
});

it('says that answers and documents are stored, once each time', async () => {
  const screen = await openScreen('/', { host: await localHost(features, 'tenant') });
  // The draft is used without its screen, so the test has to supply the injection context that a
  // component would give. The application is loaded before `begin`, and the forms are read after
  // both.
  const draft = TestBed.runInInjectionContext(() => new ApplicationWizardDraft());
  await draft.load('1');
  TestBed.runInInjectionContext(() => draft.begin());
  const [answer] = draft.forms.questions.formGroup.controls.answers.controls;
  answer!.controls.is_yes.setValue(false);
  await draft.saveAnswers();
  // Nothing has changed since the first save, so this one must add no notice. The same holds for
  // the documents below, where nothing was filled in: three saves, one notice.
  await draft.saveAnswers();
  await draft.saveDocuments();
  expect(await screen.notices()).toEqual(['Answers has been updated']);
});

it('asks before something is lost that was entered and not stored', async () => {
  const { screen } = await open();
  await screen.click('Next');
  await (await screen.get(InputHarness.with({ label: 'About the applicant' }))).setValue('I play the cello.');
  document.querySelector<HTMLElement>('[data-test=close-wizard]')!.click();
  // Until the dialog is drawn, the query gives null and the click throws, which makes `waitFor`
  // try again. Cancelling must leave the renter on the same page.
  await vi.waitFor(() => document.querySelector<HTMLElement>('modal-confirm [data-test=cancel]')!.click());
  await screen.texts();
  expect(screen.url).toBe(`${DRAFT}/edit`);
});

/** All is there but the signature, as far as this page knows. */
async function openTerms(answers: Answers) {
  // The plain host is returned too, so that a test can change its data without the page taking
  // part.
  const host = await localHost(features, 'tenant');
  const answer: typeof host.answer = async (request) => {
    const body = (await host.answer(request)) as { data: { attributes: object; relationships: object }; included: object[] };
    // Only reading the application itself is altered. Other requests, such as a PATCH of the same
    // address, get the host's own answer.
    if (request.method !== 'GET' || !request.url.endsWith(DRAFT)) return body;
    // No field is asked for by customization and no fee is due, so that the signature alone holds
    // up the submission.
    const asked = { customization: { general: { fields: {} }, attachments: { fields: {} } }, signature_required: true, fee_amount: null };
    const screening = { type: 'screening_request', id: '9' };
    return {
      data: {
        ...body.data,
        attributes: { ...body.data.attributes, ...asked, completed_sections: ['applicant', 'attachments'] },
        relationships: { ...body.data.relationships, screenings: { data: [screening] } },
      },
      included: [...body.included, { ...screening, attributes: { status: ScreeningStatus.RequestedTenant } }],
    };
  };
  const screen = await openScreen(`${DRAFT}/edit`, { feature, host: { ...host, answer }, answers });
  // The dialog stays open until its signature is stored.
  vi.spyOn(TestBed.inject(ESignatureActionService), 'openESignatureModal').mockImplementation(async (_drawing, _text, save) => {
    // Stands for what the renter would draw or type. It goes to the `save` callback of the caller,
    // as from the real dialog.
    const signature = { initials: 'EB', is_draw: false, confirm_name: 'Ethan Brooks' };
    // A failed save ends as undefined instead of a rejection, so the caller sees the same as when
    // nobody has signed.
    return save!(signature).then(
      () => signature,
      () => undefined,
    );
  });
  return { screen, host, titles: () => screen.texts('ks-wizard-step [data-test=title]') };
}

it('is submitted with a signature that is stored', async () => {
  // The answer below is a function that reads this flag with each request, so the same address
  // first refuses with 503 and later accepts.
  let isDown = true;
  const submitted = { data: { type: 'application', id: '2', attributes: { status: 'submitted' } } };
  const { screen } = await openTerms({
    [`PUT ${DRAFT}/signature`]: () => (isDown ? refusal(503) : { data: { type: 'application', id: '2', attributes: {} } }),
    [`PUT ${DRAFT}/submission`]: submitted,
  });
  document.querySelector<HTMLInputElement>('[data-test=confirm] input')!.click();
  await screen.click('Sign here');
  await screen.click('Submit');
  // The signature was refused, so "Submit" must not reach the host.
  expect(screen.sent(`PUT ${DRAFT}/submission`)).toEqual([]);

  isDown = false;
  await screen.click('Sign here');
  await screen.click('Submit');
  expect([screen.url, await screen.texts('application-well-done-modal')]).toEqual([
    `${DRAFT}/details`,
    [expect.stringMatching(/submitted successfully\..*asks for a screening report about you/)],
  ]);
  // The 9 is the id of the screening request that `openTerms` adds to the application, not the
  // application's own 2.
  expect(document.querySelector('[data-test=continue-screening]')!.getAttribute('href')).toBe('/screening/9/wizard');
});

it('leads to what the host still misses, and shows what another tab has stored meanwhile', async () => {
  // Only the signature has a prepared answer here. Unlike in the test above, none is given for the
  // submission.
  const { screen, host, titles } = await openTerms({
    [`PUT ${DRAFT}/signature`]: { data: { type: 'application', id: '2', attributes: {} } },
  });
  document.querySelector<HTMLInputElement>('[data-test=confirm] input')!.click();
  await screen.click('Sign here');
  const body = { data: { type: 'renter_profile', id: '2', attributes: { about: 'Two quiet people' } } };
  // Sent straight to the host, as another tab would do it: the page learns of the new text only
  // after "Submit".
  await host.answer(new HttpRequest('PATCH', 'http://api.test/renter_profiles/2', body));
  await screen.click('Submit');
  expect(await titles()).toEqual(['Applicant information']);
  expect(await (await screen.get(InputHarness.with({ label: 'About the applicant' }))).value()).toBe('Two quiet people');
  expect(await screen.notices()).toEqual([expect.stringContaining('Please complete this step')]);
});
