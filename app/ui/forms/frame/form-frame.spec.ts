import { TestbedHarnessEnvironment } from '@angular/cdk/testing/testbed';
import { HttpErrorResponse } from '@angular/common/http';
import { ChangeDetectionStrategy, Component } from '@angular/core';
import { TestBed } from '@angular/core/testing';
import { FormArray, FormControl, FormGroup, ReactiveFormsModule, Validators } from '@angular/forms';
import { PicklineInputComponent } from '../controls/pickline-input.component';
import { InputHarness } from '../controls/testing/input.harness';
import { ValidationFieldDirective } from '../validation/validation-field.directive';
import { FormFrameDirective } from './form-frame.directive';

const newForm = () =>
  new FormGroup({
    title: new FormControl('Boiler', Validators.required),
    sender: new FormGroup({ lastName: new FormControl('Wolf') }),
    loans: new FormArray([new FormControl('1'), new FormControl('2')]),
    site: new FormControl(''),
  });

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

async function open() {
  const fixture = TestBed.createComponent(Page);
  document.body.append(fixture.nativeElement);
  await fixture.whenStable();
  const loader = TestbedHarnessEnvironment.loader(fixture);
  const errors = async () => {
    const texts: string[] = [];
    for (const field of await loader.getAllHarnesses(InputHarness)) {
      const text = await field.errorText();
      if (text) texts.push(`${await field.label()}: ${text}`);
    }
    return texts;
  };
  const host: HTMLElement = fixture.nativeElement;
  const [save, otherSave] = host.querySelectorAll('button');
  const press = async (button = save!) => {
    button.focus();
    button.click();
    await fixture.whenStable();
  };
  return { page: fixture.componentInstance, loader, errors, host, press, otherSave: otherSave!, fixture };
}

const refusal =
  (error: object, status = 422) =>
  () =>
    Promise.reject(new HttpErrorResponse({ status, error }));

afterEach(() => document.body.replaceChildren());

it('sends once however often the button is pressed, which keeps the focus', async () => {
  const { page, host, press, fixture } = await open();
  let finish!: (answer: unknown) => void;
  page.send.mockReturnValue(new Promise((resolve) => (finish = resolve)));
  const button = host.querySelector('button')!;
  button.focus();
  button.click();
  button.click();
  await vi.waitFor(() => expect(page.send).toHaveBeenCalled());
  expect([document.activeElement, button.getAttribute('aria-disabled')]).toEqual([button, 'true']);
  finish(7);
  await fixture.whenStable();
  expect([page.send.mock.calls.length, page.sent, button.hasAttribute('aria-disabled')]).toEqual([1, [7], false]);
  await press();
  expect(page.send).toHaveBeenCalledTimes(2);
});

it('leads to the first faulty field instead of sending', async () => {
  const { page, errors, press } = await open();
  page.forms[0]!.controls.title.setValue('');
  await press();
  expect(page.send).not.toHaveBeenCalled();
  expect(await errors()).toEqual(['Title: Required field']);
  expect((document.activeElement as HTMLInputElement).closest('pickline-input')?.getAttribute('label')).toBe('Title');
});

it.each([
  ['title', 'Title'],
  ['sender.lastName', 'Name'],
  ['loans.1', 'Loan 1'],
  ['owner.website', 'Site'],
])('shows what the server says about "%s" at the field "%s" of this form alone', async (path, label) => {
  const { page, errors, loader, press, otherSave } = await open();
  page.send.mockImplementationOnce(refusal({ errors: { [path]: ['Taken'] } }));
  await press();
  expect(await errors()).toEqual([`${label}: Taken`]);
  await press(otherSave);
  expect(await errors()).toEqual([`${label}: Taken`]);
  await (await loader.getHarness(InputHarness.with({ label }))).setValue('Other');
  expect(await errors()).toEqual([]);
});

it.each([
  ['an error without a field', { errors: { team: ['Nobody is free.'] } }, 'Nobody is free.'],
  ['a refusal without a word', {}, 'This could not be saved. Please check what you have entered, and try again.'],
  ['a message that a notice tells', { message: 'No.' }, undefined],
])('says %s at the form', async (_what, error, text) => {
  const { page, host, press } = await open();
  page.send.mockImplementationOnce(refusal(error));
  await press();
  expect(host.querySelector('error-message')?.textContent).toBe(text);
  await press();
  expect(host.querySelector('error-message')).toBeNull();
});
