/*
 * Drives the form frame through small host pages and checks what is sent, what is shown and where
 * the focus goes. The first tests use `open`, which mounts a page with two equal forms and a
 * replaceable `send`. Later ones go through `openScreen` with played answers to requests, and the
 * last group opens the same note form in a dialog. Tests that need a request to stay open keep the
 * resolver of its promise and call it when the answer is due.
 */
import { TestbedHarnessEnvironment } from '@angular/cdk/testing/testbed';
import { HttpErrorResponse } from '@angular/common/http';
import { ChangeDetectionStrategy, Component, inject, input } from '@angular/core';
import { TestBed } from '@angular/core/testing';
import { FormArray, FormControl, FormGroup, ReactiveFormsModule, Validators } from '@angular/forms';
import { ApiService } from '@app/core/http/api.service';
import { withoutNotice } from '@app/core/http/request-context';
import type { ServerErrors } from '@app/core/http/validation-store';
import { refusal } from '@app/core/testing/played-host';
import { UIRouter, memoryLocationPlugin, servicesPlugin } from '@uirouter/core';
import { firstValueFrom } from 'rxjs';
import { BtnDirective } from '../../buttons/btn.directive';
import { ModalRef } from '../../modal/modal-ref';
import { ModalService } from '../../modal/modal.service';
import { ConfirmHarness } from '../../modal/testing/confirm.harness';
import { ModalHarness } from '../../modal/testing/modal.harness';
import { openScreen } from '../../testing/open-screen';
import { ControlCheckboxGroupComponent } from '../choices/control-checkbox-group.component';
import { ControlCheckboxItemComponent } from '../choices/control-checkbox-item.component';
import { ChoiceGroupHarness } from '../choices/testing/choice-group.harness';
import { PicklineInputComponent } from '../controls/pickline-input.component';
import { InputHarness } from '../controls/testing/input.harness';
import { ValidationFieldDirective } from '../validation/validation-field.directive';
import { FormFrameDirective } from './form-frame.directive';

/**
 * A function, so that the two forms of a page share no controls. Only `title` has a rule, so
 * emptying it is enough to make the form invalid.
 */
const newForm = () =>
  new FormGroup({
    title: new FormControl('Boiler', Validators.required),
    sender: new FormGroup({ lastName: new FormControl('Wolf') }),
    loans: new FormArray([new FormControl('1'), new FormControl('2')]),
    site: new FormControl(''),
  });

/**
 * Both forms have the same paths, so an error that strayed into the wrong one would show up. The
 * site field carries a `name` that differs from its control path, which lets the server call it
 * "owner.website".
 */
@Component({
  changeDetection: ChangeDetectionStrategy.OnPush,
  imports: [FormFrameDirective, PicklineInputComponent, ReactiveFormsModule, ValidationFieldDirective],
  template: `
    @for (form of forms; track $index) {
      <form [formGroup]="form" [send]="send" (sent)="sent.push($event)">
        <pickline-input formControlName="title" label="Title" validationField />
        <div formGroupName="sender"><pickline-input formControlName="lastName" label="Name" validationField /></div>
        @for (loan of form.controls.loans.controls; track loan) {
          <pickline-input validationField [formControl]="loan" [label]="'Loan ' + $index" />
        }
        <pickline-input formControlName="site" label="Site" name="owner.website" validationField />
        <button>Save</button>
      </form>
    }
  `,
})
class Page {
  readonly forms = [newForm(), newForm()];
  readonly sent: unknown[] = [];
  readonly send = vi.fn((): Promise<unknown> => Promise.resolve('saved'));
}

/**
 * The frame does not export this text, so the copy has to change together with it.
 */
const UNSAID = 'This could not be saved. Please check what you have entered, and try again.';

/** Sends a note, on a page or in a dialog. */
@Component({
  changeDetection: ChangeDetectionStrategy.OnPush,
  imports: [BtnDirective, FormFrameDirective, PicklineInputComponent, ReactiveFormsModule, ValidationFieldDirective],
  template: `
    <form [formGroup]="form" [send]="create" (sent)="modalRef?.close($event)">
      <pickline-input formControlName="title" label="Title" validationField />
      <button btn type="submit">Add</button>
    </form>
  `,
})
class NotePage {
  private readonly api = inject(ApiService);
  /**
   * Null on a plain page, where the answer then closes nothing.
   */
  protected readonly modalRef = inject(ModalRef, { optional: true });
  readonly isSaidHere = input(false);
  protected readonly form = new FormGroup({ title: new FormControl('') });
  /**
   * The input is read at each call, so a test can choose per run whether a refusal also raises a
   * notice.
   */
  protected readonly create = () => this.api.post('/notes', this.form.value, { context: this.isSaidHere() ? withoutNotice() : undefined });
}

@Component({
  changeDetection: ChangeDetectionStrategy.OnPush,
  imports: [
    BtnDirective,
    ControlCheckboxGroupComponent,
    ControlCheckboxItemComponent,
    FormFrameDirective,
    ReactiveFormsModule,
    ValidationFieldDirective,
  ],
  template: `
    <form [formGroup]="form" [send]="send">
      <control-checkbox-group formControlName="days" validationField>
        <control-checkbox-item key="mo">Monday</control-checkbox-item>
      </control-checkbox-group>
      <button btn type="submit">Send</button>
    </form>
  `,
})
class ChoicePage {
  /**
   * `hidden` is required but has no field in the template. Once a day is chosen, the form is still
   * invalid with no field to show it, and the frame has to fall back to its general text.
   */
  protected readonly form = new FormGroup({
    days: new FormControl([], Validators.required),
    hidden: new FormControl('', Validators.required),
  });
  /**
   * Neither press in the test gets this far, because the form stays invalid.
   */
  protected readonly send = () => Promise.reject(new Error('It is not complete.'));
}

/** Its fields are components that bring the forms module themselves. */
@Component({
  changeDetection: ChangeDetectionStrategy.OnPush,
  imports: [FormFrameDirective],
  template: '<form [formGroup]="form" [send]="send"><button>Save</button></form>',
})
class OutlinePage {
  protected readonly form = newForm();
  readonly send = vi.fn(() => Promise.resolve());
}

async function open() {
  const fixture = TestBed.createComponent(Page);
  // A detached element takes no focus, and a detached form is not submitted by a click on its
  // button.
  document.body.append(fixture.nativeElement);
  await fixture.whenStable();
  const loader = TestbedHarnessEnvironment.loader(fixture);
  // Reads the fields of both forms in page order, so an error in the second form would appear in
  // the list too.
  const errors = async () => {
    const texts: string[] = [];
    for (const field of await loader.getAllHarnesses(InputHarness)) {
      const text = await field.errorText();
      if (text) texts.push(`${await field.label()}: ${text}`);
    }
    return texts;
  };
  const host: HTMLElement = fixture.nativeElement;
  // Counts on the Save buttons being the only buttons of the page: the first belongs to form 0,
  // the second to form 1.
  const [save, otherSave] = host.querySelectorAll('button');
  // A scripted click does not move the focus as a user's click does, so the button is focused
  // first.
  const press = async (button = save!) => {
    button.focus();
    button.click();
    await fixture.whenStable();
  };
  return { page: fixture.componentInstance, loader, errors, host, press, otherSave: otherSave!, fixture };
}

/**
 * Returns a function, so the rejected promise comes into being only when `send` is called and
 * never lies around unhandled.
 */
const refuse = (errors: ServerErrors) => () => Promise.reject(new HttpErrorResponse({ status: 422, error: { errors } }));

// Some tests search the whole document, and would otherwise find the page of the test before.
afterEach(() => document.body.replaceChildren());

it('sends once however often the button is pressed, which keeps the focus', async () => {
  const { page, host, press, fixture } = await open();
  // The promise runs its executor at once, so `finish` is set before the first click.
  let finish!: (answer: unknown) => void;
  page.send.mockReturnValue(new Promise((resolve) => (finish = resolve)));
  const button = host.querySelector('button')!;
  button.focus();
  button.click();
  button.click();
  // The frame awaits its validation before it calls `send`, so the call does not follow the click
  // at once.
  await vi.waitFor(() => expect(page.send).toHaveBeenCalled());
  expect([document.activeElement, button.getAttribute('aria-disabled')]).toEqual([button, 'true']);
  finish(7);
  await fixture.whenStable();
  expect([page.send.mock.calls.length, page.sent, button.hasAttribute('aria-disabled')]).toEqual([1, [7], false]);
  // With the answer there and no page on its way, the same content may be sent again.
  await press();
  expect(page.send).toHaveBeenCalledTimes(2);
});

it('sends the same once while the code of the next page comes, and what is changed meanwhile', async () => {
  const router = new UIRouter();
  router.plugin(servicesPlugin);
  router.plugin(memoryLocationPlugin);
  // The code of this page never arrives, so the transition stays pending and the frame keeps
  // counting one page on its way.
  router.stateRegistry.register({ name: 'next.**', url: '/next', lazyLoad: () => new Promise(() => undefined) });
  TestBed.configureTestingModule({ providers: [{ provide: UIRouter, useValue: router }] });
  const { page, loader, press } = await open();
  await press();
  void router.stateService.go('next');
  // Already sent, unchanged and with a page on its way: the frame takes the form for leaving and
  // refuses. Typing "Stove" below makes it changed, which lifts the refusal.
  await press();
  expect(page.send).toHaveBeenCalledTimes(1);
  await (await loader.getHarness(InputHarness)).setValue('Stove');
  await press();
  expect(page.send).toHaveBeenCalledTimes(2);
});

// This page does not import the forms module, so no Angular form directive stands at the form to
// cancel the event. Only the frame's own handler can.
it('is never sent by the browser, which would put what was entered into the address', async () => {
  const fixture = TestBed.createComponent(OutlinePage);
  await fixture.whenStable();
  // Without `cancelable`, `defaultPrevented` would stay false whatever the handler did.
  const submit = new Event('submit', { cancelable: true });
  (fixture.nativeElement as HTMLElement).querySelector('form')!.dispatchEvent(submit);
  await vi.waitFor(() => expect(fixture.componentInstance.send).toHaveBeenCalledTimes(1));
  expect(submit.defaultPrevented).toBe(true);
});

it('knows what was typed after it had been sent', async () => {
  const { page, loader, host } = await open();
  let finish!: (answer: unknown) => void;
  page.send.mockReturnValue(new Promise((resolve) => (finish = resolve)));
  const title = await loader.getHarness(InputHarness);
  await title.setValue('Lift');
  host.querySelector('button')!.click();
  await vi.waitFor(() => expect(page.send).toHaveBeenCalled());
  // The frame took its snapshot before the call, with an empty site. Setting a value by code marks
  // nothing dirty; that came from typing "Lift", and the difference from the snapshot keeps the
  // form from being marked pristine.
  page.forms[0]!.controls.site.setValue('lift.test');
  finish(7);
  await vi.waitFor(() => expect(page.sent).toEqual([7]));
  expect(page.forms[0]!.dirty).toBe(true);
});

it('leads to the first faulty field instead of sending', async () => {
  const { page, errors, press } = await open();
  page.forms[0]!.controls.title.setValue('');
  await press();
  expect(page.send).not.toHaveBeenCalled();
  expect(await errors()).toEqual(['Title: Required field']);
  expect((document.activeElement as HTMLInputElement).closest('pickline-input')?.getAttribute('label')).toBe('Title');
});

// Paths without a field of their own are included. "loans" goes to the first field below it,
// "loans.0", and "owner.website.0" is shortened until "owner.website" matches. Labels count from
// 0, so "Loan 1" is the second loan.
it.each([
  ['title', 'Title'],
  ['sender.lastName', 'Name'],
  ['loans.1', 'Loan 1'],
  ['loans', 'Loan 0'],
  ['owner.website', 'Site'],
  ['owner.website.0', 'Site'],
])('shows what the server says about "%s" at the field "%s" of this form alone', async (path, label) => {
  const { page, errors, loader, press, otherSave } = await open();
  // Only the first call is refused; the other form's press gets the default answer. Its submit
  // clears its own errors, and the one in the first form has to survive that.
  page.send.mockImplementationOnce(refuse({ [path]: ['Taken'] }));
  await press();
  expect(await errors()).toEqual([`${label}: Taken`]);
  await press(otherSave);
  expect(await errors()).toEqual([`${label}: Taken`]);
  await (await loader.getHarness(InputHarness.with({ label }))).setValue('Other');
  expect(await errors()).toEqual([]);
});

it('leads to a choice as well, and names what no field can show', async () => {
  const screen = await openScreen(ChoicePage);
  await screen.click('Send');
  expect(document.activeElement?.closest('control-checkbox-group')).not.toBeNull();
  // `hidden` is invalid here as well, but a field already shows an error, so nothing is said at
  // the form.
  expect(await screen.texts('error-message')).toEqual([]);

  const days = await screen.get(ChoiceGroupHarness);
  await days.choose('Monday');
  await screen.click('Send');
  expect(await screen.texts('error-message')).toEqual([UNSAID]);
});

// `notices` and `text` are what is expected in the notices and at the form. In each row just one
// of them is filled: a failure is told in one place, not in both and not in neither.
it.each<[what: string, status: number, error: object, isSaidHere: boolean, notices: string[], text: string[]]>([
  ['an error without a field', 422, { message: 'Invalid.', errors: { team: ['Nobody is free.'] } }, false, [], ['Nobody is free.']],
  ['a refusal without a word', 422, {}, false, [], [UNSAID]],
  ['a message', 409, { message: 'Too late.' }, false, ['Too late.'], []],
  ['a message that is meant for the form', 409, { message: 'Too late.' }, true, [], ['Too late.']],
  ['a flood', 429, { message: 'No.' }, false, ['Too many requests. Please try again in a minute!'], []],
  ['a broken host', 500, {}, false, ['Ooops! Something went wrong.'], []],
  ['a silent host', 0, {}, false, [], [expect.stringContaining("Our servers don't answer.")]],
])('tells %s once', async (_what, status, error, isSaidHere, notices, text) => {
  const screen = await openScreen(NotePage, { inputs: { isSaidHere }, answers: { 'POST /notes': refusal(status, error) } });
  await screen.click('Add');
  expect([await screen.notices(), await screen.texts('error-message')]).toEqual([notices, text]);
});

it('takes the notice of a refusal away with the next try', async () => {
  // Each request takes the next answer: first the refusal, then the accepted note.
  const answers = [refusal(409, { message: 'Too late.' }), { id: 5 }];
  const screen = await openScreen(NotePage, { answers: { 'POST /notes': () => answers.shift() } });
  await screen.click('Add');
  expect(await screen.notices()).toEqual(['Too late.']);
  await screen.click('Add');
  expect(await screen.notices()).toEqual([]);
});

describe('in a dialog', () => {
  const open = async () => {
    let answer!: (body: unknown) => void;
    const screen = await openScreen('/', { answers: { 'POST /notes': () => new Promise((resolve) => (answer = resolve)) } });
    const modal = TestBed.inject(ModalService).open(NotePage, { ariaLabel: 'Add note' });
    const title = await screen.get(InputHarness);
    // `answer` is set only when the request arrives, after this returns. The wrapper looks it up
    // at the time of the call; handing over the variable itself would pass on undefined.
    return { screen, modal, title, answer: (body: unknown) => answer(body) };
  };

  it('asks before a slip of the hand loses what is typed, and only then', async () => {
    const { screen, modal, title } = await open();
    // Subscribed before anything is dismissed, so that the closing cannot be missed.
    const closed = firstValueFrom(modal.afterClosed$);
    await title.setValue('Boiler');
    await (await screen.get(ModalHarness)).dismiss();
    await (await screen.get(ConfirmHarness)).decline();
    expect([modal.isClosing, await title.value()]).toEqual([false, 'Boiler']);
    // Back to the saved empty title: the control is still dirty, but its value no longer differs,
    // so nothing is asked.
    await title.setValue('');
    await (await screen.get(ModalHarness)).dismiss();
    expect(await closed).toBeNull();
  });

  it('asks for patience while the host is slow, and for no more once it has answered', async () => {
    const { screen, title, answer } = await open();
    await title.setValue('Boiler');
    // Has to come before the click, since submitting starts the timer. It fires after 6000 ms:
    // nothing shows at 5000, and the text is there at 6500.
    vi.useFakeTimers({ toFake: ['setTimeout', 'clearTimeout'] });
    onTestFinished(() => void vi.useRealTimers());
    document.querySelector<HTMLElement>('[type=submit]')!.click();
    const shown = () => document.querySelector('error-message')?.textContent;
    await vi.advanceTimersByTimeAsync(5000);
    expect(shown()).toBeUndefined();
    await vi.advanceTimersByTimeAsync(1500);
    expect(shown()).toBe('This takes longer than usual. Please wait a moment.');
    vi.useRealTimers();
    answer({ id: 5 });
    expect(await screen.texts('error-message')).toEqual([]);
  });

  it('sends nothing more while the dialog closes', async () => {
    const { screen, modal, title, answer } = await open();
    const submit = () => document.querySelector<HTMLElement>('[type=submit]')!.click();
    // A closing that never finishes holds the dialog in the state in which a second submit must be
    // refused.
    vi.spyOn(modal.container, 'onClose').mockReturnValue(new Promise(() => undefined));
    await title.setValue('Boiler');
    submit();
    await vi.waitFor(() => expect(screen.sent('POST /notes')).toHaveLength(1));
    answer({ id: 5 });
    await vi.waitFor(() => expect(modal.result).toEqual({ id: 5 }));
    submit();
    // Gives a second submit, if one had started, a turn to reach the request before the count.
    await new Promise((resolve) => setTimeout(resolve));
    expect(screen.sent('POST /notes')).toEqual([{ title: 'Boiler' }]);
  });
});
