/*
 * Checks the document wizard in two ways: the form and its list of steps on their own, and the
 * whole screen driven through harnesses against canned answers. The first kind sets controls by
 * hand and compares step ids, validity or what read returns. The second starts from openWizard,
 * which names the template, picks its type and goes on, and then looks at the requests that were
 * sent. Timed saves come about when a test moves the faked clock.
 */
import type { StoredFile } from '@app/core/model/stored-file';
import type { Feature } from '@app/core/portals/feature';
import { ChoiceGroupHarness } from '@app/ui/forms/choices/testing/choice-group.harness';
import { InputHarness } from '@app/ui/forms/controls/testing/input.harness';
import { EditorHarness } from '@app/ui/forms/rich-text/testing/editor.harness';
import { openScreen } from '@app/ui/testing/open-screen';
import { DocumentSourceType, GroupType } from '../api/document-template';
import { states } from '../template.states';
import './document-wizard.component';
import { DocumentWizardStep as Step } from './document-wizard-step';
import { documentWizardSteps } from './document-wizard-steps';
import { DocumentWizardForm } from './document-wizard.form';

const feature: Feature = { states: { landlord: states } };
const PATH = '/landlord/documents';
/**
 * Only updated_at tells one save from another; name and type come back the same whatever was sent.
 */
const answerOf = (save: number) => ({ id: 1, updated_at: `Save ${save}`, group: { name: 'Rent', type: GroupType.NoticeTenant } });

async function openWizard(type: string) {
  // Just the interval functions are faked, so promises and timeouts go on in real time.
  vi.useFakeTimers({ toFake: ['setInterval', 'clearInterval'] });
  onTestFinished(() => void vi.useRealTimers());
  let saves = 1;
  const screen = await openScreen('/documents/wizard?flow=text_editor', {
    feature,
    user: 'pm',
    answers: {
      [`POST ${PATH}/validate`]: {},
      [`POST ${PATH}`]: answerOf(1),
      // Counts on from the POST, which answers as Save 1: the first PUT gives Save 2, the next
      // Save 3. A GET gives Save 9, so a stamp taken from a fresh read would show in the requests.
      [`PUT ${PATH}/1`]: () => answerOf(++saves),
      [`GET ${PATH}/1`]: answerOf(9),
    },
  });
  // Looks for the group inside the element that has the step's id, so that groups of other steps
  // are not hit.
  const answer = async (step: Step, text: string) => (await screen.get(ChoiceGroupHarness.with({ selector: `#${step} *` }))).choose(text);
  await (await screen.get(InputHarness)).setValue('Rent');
  await screen.click('Next');
  await answer(Step.Type, type);
  await screen.click('Continue');
  return {
    answer,
    screen,
    write: async (text: string) => (await screen.get(EditorHarness)).setValue(text),
    // Thirty seconds pass at once on the faked clock; the texts are read for the await alone and
    // dropped.
    wait: async () => {
      vi.advanceTimersByTime(30_000);
      await screen.texts();
    },
  };
}

// Types come with and without attachments: a notice is not asked for confirmation, an owner
// agreement not for a signature, in line with what read sends.
it.each([
  [GroupType.AgreementTenant, true, [Step.AttachmentsUpload, Step.Confirmation, Step.Signature]],
  [GroupType.AgreementTenant, false, [Step.Signature]],
  [GroupType.NoticeTenant, true, [Step.AttachmentsUpload, Step.Signature]],
  [GroupType.NoticeTenant, false, [Step.Signature]],
  [GroupType.AgreementOwner, true, [Step.AttachmentsUpload, Step.Confirmation]],
  [GroupType.AgreementOwner, false, []],
])('asks for what belongs to a template (%s, with attachments: %s)', (type, hasFiles, expected) => {
  const form = new DocumentWizardForm(DocumentSourceType.TextEditor);
  form.type.setValue(type);
  form.hasFiles.setValue(hasFiles);
  const save = async () => undefined;
  // The conditions are evaluated here, after both answers are set; the first four steps are cut
  // off below and not compared.
  const asked = documentWizardSteps(form, { general: save, content: save }).filter(({ when }) => !when || when());
  expect(asked.map(({ id }) => id).slice(4)).toEqual(expected);
});

it('asks for a file and its fields where a template is uploaded', () => {
  const form = new DocumentWizardForm(DocumentSourceType.UploadedFile);
  const save = async () => undefined;
  const steps = documentWizardSteps(form, { general: save, content: save });
  expect(steps.map(({ id }) => id)).toEqual([Step.Name, Step.Type, Step.PdfUpload, Step.PdfEditor]);
  // A page without any field is of no use.
  expect(steps.at(-1)!.control!.valid).toBe(false);
});

it('takes attachments back that were saved before', () => {
  const form = new DocumentWizardForm(DocumentSourceType.TextEditor);
  // Has to come before the files, since a value set here clears the answers that follow it.
  form.hasFiles.setValue(true);
  form.files.setValue([{ id: 1 } as StoredFile]);
  form.isReviewed.setValue(true);
  // Sets the files back to an empty list and the review to null. No type is chosen, so
  // can_review_files turns false through that reset and not through the rule for notices.
  form.hasFiles.setValue(false);
  expect(form.read()).toMatchObject({ files: [], can_review_files: false });
});

it('creates one template, however often it is saved, and each save rests on the one before', async () => {
  const { answer, screen, wait, write } = await openWizard('Tenant notice');
  // With nothing written no save goes out: the single POST expected below already holds One.
  await wait();
  await write('One');
  await wait();
  // Nothing was written since the last save, so this wait sends no PUT: the first one expected
  // holds Two.
  await wait();
  await write('Two');
  await wait();
  await screen.click('Continue');
  await answer(Step.AttachmentsSelect, 'No');
  await answer(Step.Signature, 'Yes');
  await screen.click('Create template');

  expect(screen.sent(`POST ${PATH}`)).toMatchObject([{ content: '<p>One</p>' }]);
  expect(screen.sent(`PUT ${PATH}/1`)).toMatchObject([
    { content: '<p>Two</p>', updated_at: 'Save 1' },
    { updated_at: 'Save 2' },
    { updated_at: 'Save 3', is_default_signature_enabled: true },
  ]);
  expect(screen.url).toBe('/documents/personal/1/view');
});

it('waits for the button after the last answer about an owner agreement', async () => {
  const { answer, screen, write } = await openWizard('Owner agreement');
  await write('One');
  await screen.click('Continue');
  await answer(Step.AttachmentsSelect, 'Yes');
  // Yes would bring further steps; No leaves this question as the last one, and still nothing may
  // be sent before the button is clicked.
  await answer(Step.AttachmentsSelect, 'No');
  expect(screen.sent(`POST ${PATH}`)).toEqual([]);
  await screen.click('Create template');
  expect(screen.sent(`POST ${PATH}`)).toHaveLength(1);
});
