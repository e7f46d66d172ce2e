/*
 * Tests the action menu and the services that confirm an action or open a dialog for it, with
 * played answers in place of a host. A menu with one action of each kind serves most tests, and a
 * component that shows a record stands beside it where a new reading has to be seen. Most tests
 * work the screen through harnesses, as a user would, and then look at requests, notices or texts.
 */
import { ChangeDetectionStrategy, Component, inject } from '@angular/core';
import { TestBed } from '@angular/core/testing';
import { refusal } from '@app/core/testing/played-host';
import { ApiService } from '@app/core/http/api.service';
import { PermissionAction } from '@app/core/permissions/permission-action';
import { PermissionSection } from '@app/core/permissions/permission-section';
import { UserRole } from '@app/core/user/user-role';
import { MenuBtnIconDirective } from '../../display/menu/menu-btn-icon.directive';
import { MenuHarness } from '../../display/menu/testing/menu.harness';
import { InputHarness } from '../../forms/controls/testing/input.harness';
import { ModalBase } from '../../modal/modal-base';
import { ModalService } from '../../modal/modal.service';
import { ConfirmHarness } from '../../modal/testing/confirm.harness';
import { openScreen } from '../../testing/open-screen';
import { RecordPage } from '../record/record-page';
import { type Action, ActionMenuComponent } from './action-menu.component';
import { ConfirmActionService } from './confirm-action.service';
import { DialogActionService } from './dialog-action.service';

@Component({
  selector: 'note-menu',
  changeDetection: ChangeDetectionStrategy.OnPush,
  imports: [ActionMenuComponent, MenuBtnIconDirective],
  template: '<action-menu [actions]="actions"><button menuBtnIcon></button></action-menu>',
})
class NoteMenuComponent {
  private readonly api = inject(ApiService);
  private readonly confirmAction = inject(ConfirmActionService);
  /**
   * Static, as a test has no hold of the instance that openScreen creates. It keeps its value from
   * test to test, so it means something only after the action has run.
   */
  static outcome: unknown;

  /**
   * One entry for each case: a right is needed, a refusal is given, the action makes no sense, the
   * action can run. "Delete" resolves with an object or with false, and the menu passes on an
   * event only for exactly true, so no reload comes from here.
   */
  protected readonly actions: Action[] = [
    { label: 'Edit', link: '/notes/5/edit', right: { section: PermissionSection.Properties, action: PermissionAction.Edit } },
    { label: 'Archive', refusal: 'It is in use.' },
    { label: 'Restore', isShown: false },
    { label: 'Delete', isDanger: true, run: async () => (NoteMenuComponent.outcome = await this.delete()) },
  ];

  private delete() {
    return this.confirmAction.run({
      title: 'You are about to delete this note',
      reason: { label: 'Why' },
      // The reason that was typed comes in as the argument and goes out in the body.
      send: (reason) => this.api.post('/notes/5/delete', { reason }),
      success: 'Gone',
    });
  }
}

@Component({
  selector: 'note-status',
  changeDetection: ChangeDetectionStrategy.OnPush,
  template: '<output>{{ page.record()?.status }}</output>',
})
class NoteStatusComponent {
  private readonly api = inject(ApiService);
  protected readonly page = new RecordPage({ id: () => 5, load: () => this.api.get<{ status: string }>('/notes/5') });
}

/**
 * The two are siblings with no binding between them, so news of a refused change can't travel by
 * an input or an output.
 */
@Component({
  changeDetection: ChangeDetectionStrategy.OnPush,
  imports: [NoteMenuComponent, NoteStatusComponent],
  template: '<note-status /><note-menu />',
})
class NotePageComponent {}

it('offers what makes sense, and keeps in sight what is refused or forbidden', async () => {
  const member = { role: UserRole.LandlordAdmin, permissions: [] };
  const menu = await (await openScreen(NoteMenuComponent, { user: member })).get(MenuHarness);
  // The user has no permissions, so "Edit" is forbidden, and "Archive" carries its own refusal:
  // both are listed, but not as enabled. "Restore" is in neither list.
  expect(await menu.entries()).toEqual(['Edit', 'Archive', 'Delete']);
  expect(await menu.entries({ isEnabled: true })).toEqual(['Delete']);
});

it('asks until the action has succeeded', async () => {
  let isAccepted = false;
  // A function, so that the answer depends on `isAccepted` at the time of the request: first a
  // refusal, later a success for the same question.
  const answer = () => (isAccepted ? { id: 5 } : refusal(422, { errors: { reason: ['Too short'] } }));
  const screen = await openScreen(NoteMenuComponent, { answers: { 'POST /notes/5/delete': answer } });
  await (await screen.get(MenuHarness)).choose('Delete');
  await (await screen.get(ConfirmHarness)).confirm();
  // A reason is required, so confirming without one sends no request.
  expect(screen.sent('POST /notes/5/delete')).toEqual([]);

  const reason = await screen.get(InputHarness);
  await reason.setValue('x');
  await (await screen.get(ConfirmHarness)).confirm();
  // The refusal names the field `reason`, and its message appears at that input. The question is
  // still open and can be confirmed again.
  expect(await reason.errorText()).toBe('Too short');

  isAccepted = true;
  await (await screen.get(ConfirmHarness)).confirm();
  expect(await screen.notices()).toEqual([expect.stringContaining('Gone')]);
  // The answer comes wrapped in an object, which tells even an empty answer from the false of a
  // cancelled question.
  expect(NoteMenuComponent.outcome).toEqual({ answer: { id: 5 } });
});

// Each row holds the end of the test's name, what the dialog closes with, the notices expected and
// what `run` resolves with. With null the success function must not be called: it would fail on
// taking `title` from null.
it.each([
  ['what was saved', { title: 'Lift' }, ['Lift has been saved'], true],
  ['nothing when the user thinks better of it', null, [], false],
])('tells after a dialog %s', async (_what, result, notices, isDone) => {
  const screen = await openScreen('/');
  class NoteDialog extends ModalBase<undefined, { title: string }> {}
  // The dialog is never drawn: `ask` is replaced, and the class above only supplies the types of
  // data and result.
  vi.spyOn(TestBed.inject(ModalService), 'ask').mockResolvedValue(result);
  const run = TestBed.inject(DialogActionService).run(Promise.resolve(NoteDialog), undefined, ({ title }) => `${title} has been saved`);
  expect([await run, await screen.notices()]).toEqual([isDone, notices]);
});

it('has the page read again what the host refuses to change', async () => {
  let status = 'New';
  // The record is answered by a function, so each reading gets the present status; the refusal is
  // the same each time.
  const answers = { 'GET /notes/5': () => ({ status }), 'POST /notes/5/delete': refusal(409, { message: 'It is being worked on.' }) };
  const screen = await openScreen(NotePageComponent, { answers });
  expect(await screen.texts('output')).toEqual(['New']);
  // By somebody else.
  status = 'In progress';
  await (await screen.get(MenuHarness)).choose('Delete');
  await (await screen.get(InputHarness)).setValue('Old');
  await (await screen.get(ConfirmHarness)).confirm();
  // Polled, as the new reading is a request of its own, which the test has no promise for.
  await expect.poll(() => screen.texts('output')).toEqual(['In progress']);
});
