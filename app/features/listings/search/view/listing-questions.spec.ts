/*
 * Opens the question dialog on a host that answers with a 404, sends a question, and checks where
 * the reason appears and that the text is still there.
 */
import { TestBed } from '@angular/core/testing';
import { refusal } from '@app/core/testing/played-host';
import { ButtonHarness } from '@app/ui/buttons/testing/button.harness';
import { InputHarness } from '@app/ui/forms/controls/testing/input.harness';
import { ModalService } from '@app/ui/modal/modal.service';
import { openScreen } from '@app/ui/testing/open-screen';
import { ListingSendQuestionModalComponent } from './listing-send-question-modal.component';

it('says in the dialog why a question was refused, and keeps what was written', async () => {
  const message = 'This home is no longer listed.';
  const screen = await openScreen('/', { user: 'tenant', answers: { 'POST /v1/listings/abc/questions': refusal(404, { message }) } });
  TestBed.inject(ModalService).open(ListingSendQuestionModalComponent, { data: { uuid: 'abc' } });
  const question = await screen.get(InputHarness.with({ label: 'Message' }));
  await question.setValue('Is there a balcony?');
  await (await screen.get(ButtonHarness.with({ name: 'Send a message' }))).click();
  // The empty second list matters as much as the first: the reason belongs in the dialog and must
  // not come up as a notice too.
  expect([await screen.texts('error-message'), await screen.notices()]).toEqual([[message], []]);
  expect(await question.value()).toBe('Is there a balcony?');
});
