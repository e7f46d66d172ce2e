/*
 * Runs FormGuard inside a real router with two states, list and form, where leaving the form goes
 * through the guard. The modal service is replaced by a mock whose answers stand for the user's
 * choice. openForm enters the form and returns a leave function, which the tests call to see where
 * the router ends up.
 */
import { TestBed } from '@angular/core/testing';
import { leaveHook } from '@app/core/guards/guard-hook';
import { provideMemoryRouter } from '@app/core/router/testing/memory-router';
import { Company } from '@frontend/global/company/company';
import { type StateDeclaration, UIRouter } from '@uirouter/core';
import { ModalService } from '../../modal/modal.service';
import { FormDirtyService } from './form-dirty.service';
import { FormGuard } from './form.guard';

/**
 * Shared by the tests and not reset between them, so its count of calls runs on.
 */
const confirmLeave = vi.fn();

/** On a page with a form, whose state provides what is given. */
async function openForm(state: Partial<StateDeclaration>) {
  window.company = new Company('dormly', { dormly: { host: 'dormly.test', name: 'Dormly', short_name: 'Dormly' } });
  TestBed.configureTestingModule({
    providers: [
      { provide: ModalService, useValue: { confirmLeave } },
      provideMemoryRouter([
        { name: 'list', url: '/list' },
        { name: 'form', url: '/form', onExit: leaveHook(FormGuard), ...state },
      ]),
    ],
  });
  const { globals, stateService } = TestBed.inject(UIRouter);
  // Refused transitions are expected here, so the router's default handler stays quiet.
  stateService.defaultErrorHandler(() => undefined);
  await stateService.go('form');
  return {
    leave: async () => {
      const failure = await stateService.go('list').then(
        () => undefined,
        ({ detail }) => detail,
      );
      // Gives the rejection's detail if there is one, or else the name of the state that is now
      // current.
      return failure ?? globals.current.name;
    },
  };
}

describe('FormGuard', () => {
  // The resolve hands out this same object on each entry, so a test can change isDirty while the
  // form is open.
  const dirty = new FormDirtyService();
  const resolve = [{ token: FormDirtyService, resolveFn: () => dirty }];

  it('asks before unsaved changes are lost, and only then', async () => {
    const { leave } = await openForm({ resolve });
    dirty.isDirty = true;
    confirmLeave.mockResolvedValueOnce(false);
    await leave();
    expect(TestBed.inject(UIRouter).globals.current.name).toBe('form');

    confirmLeave.mockResolvedValueOnce(true);
    expect(await leave()).toBe('list');

    // The consent above led to the list, so the form has to be entered again before it can be left
    // clean.
    await TestBed.inject(UIRouter).stateService.go('form');
    dirty.isDirty = false;
    expect(await leave()).toBe('list');
    // One call for the refusal and one for the consent; the clean leave adds none.
    expect(confirmLeave).toHaveBeenCalledTimes(2);
  });

  it('tells the developer what a guarded state lacks', async () => {
    const { leave } = await openForm({});
    expect(String(await leave())).toContain('[FormGuard]: FormDirtyService is not provided!');
  });
});
