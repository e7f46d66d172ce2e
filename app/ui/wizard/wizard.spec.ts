/*
 * Drives a `Wizard` without any component and compares the ids of its visible steps after `next`,
 * `back` and `goToCategory`. Each test gets its wizard from `begin`, with its own screen size and
 * options.
 */
import { TestBed } from '@angular/core/testing';
import { MediaService } from '../services/viewport/media.service';
import { Wizard } from './wizard';
import type { WizardOptions } from './wizard-options';

/**
 * None has a control, so nothing is ever dirty here and saving depends on `save` and `isCompleted`
 * alone.
 */
const steps = [
  { id: 'a', category: 'one' },
  { id: 'b', category: 'one' },
  { id: 'c', category: 'two' },
];

function begin(isMobile: boolean, options: Partial<WizardOptions<unknown>>) {
  TestBed.configureTestingModule({ providers: [{ provide: MediaService, useValue: { isMobile: () => isMobile } }] });
  // `Wizard` calls `inject`, `toSignal` and `effect` while it is built, which needs an injection
  // context. The given options come last and replace the defaults.
  const wizard = TestBed.runInInjectionContext(
    () => new Wizard({ categories: { one: 'One', two: 'Two' }, steps, send: async () => undefined, sent: () => undefined, ...options }),
  );
  return { wizard, visible: () => wizard.visible().map(({ id }) => id) };
}

// Each row holds a name, the options, the ids seen before each `next`, and those seen after one
// `back` from the end.
it.each([
  ['the steps of a category below each other', { isMobile: false }, [['a'], ['a', 'b'], ['c']], ['a', 'b']],
  ['one step at a time on phones', { isMobile: true }, [['a'], ['b'], ['c']], ['b']],
  ['whole categories, where they are pages of a form', { isMobile: true, isWholeCategory: true }, [['a', 'b'], ['c']], ['a', 'b']],
])('shows %s', async (_what, { isMobile, ...options }, expected, before) => {
  const { wizard, visible } = begin(isMobile, options);
  const seen: string[][] = [];
  // Ends because `send` gives undefined; only false would keep the wizard on its last step.
  while (!wizard.isCompleted()) {
    seen.push(visible());
    await wizard.next();
  }
  expect(seen).toEqual(expected);
  wizard.back();
  expect(visible()).toEqual(before);
});

it('goes on where an earlier visit ended, and leaves done what saves itself', async () => {
  const save = vi.fn(async () => undefined);
  const visited = steps.map((step) => ({ ...step, save, isCompleted: step.category === 'one' }));
  const { wizard, visible } = begin(false, { steps: visited, isBackResetCompleted: false });
  expect(visible()).toEqual(['c']);

  // Lands on b, the last step of a category that isn't active on the desk. Both steps stay passed,
  // hence the progress of 100.
  wizard.goToCategory('one');
  expect(visible()).toEqual(['a', 'b']);
  expect(wizard.categories().map(({ progress }) => progress)).toEqual([100, 0]);
  await wizard.next();
  expect(visible()).toEqual(['c']);
  expect(save).not.toHaveBeenCalled();
});

it('passes over what an earlier visit has done, once the first answer tells it', async () => {
  let isKnown = false;
  const save = vi.fn(async () => void (isKnown = true));
  const visited = steps.map((step) => ({ ...step, save, isDoneBefore: () => isKnown && step.id === 'b' }));
  const { wizard, visible } = begin(true, { steps: visited, isBackResetCompleted: false });
  await wizard.next();
  // Passing a makes b count as done, so `pass` goes from place 1 to 2 and b's `save` never runs.
  expect([visible(), save.mock.calls.length]).toEqual([['c'], 1]);
  // `previous` goes by the order of the steps, so b can be visited though it was passed over.
  wizard.back();
  expect(visible()).toEqual(['b']);
});
