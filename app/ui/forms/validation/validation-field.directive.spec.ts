/*
 * Runs the validation field directive inside a small real form and reads what each field displays.
 * A test changes controls, the store or the host's signals, then waits until the directive's
 * delayed evaluation has settled and compares the text of one field. That text packs three facts
 * into one string: a star for required, an exclamation mark for a shown error, then the message.
 * Server errors go through the store that the form component provides, which is the one its fields
 * listen to.
 */
import { ChangeDetectionStrategy, Component, forwardRef, signal } from '@angular/core';
import { type ComponentFixture, TestBed } from '@angular/core/testing';
import {
  type ControlValueAccessor,
  FormControl,
  FormGroup,
  FormsModule,
  NG_VALUE_ACCESSOR,
  ReactiveFormsModule,
  Validators,
} from '@angular/forms';
import { ValidationStore } from '@app/core/http/validation-store';
import { FormFields } from '../frame/form-fields';
import { ValidationFieldDirective } from './validation-field.directive';
import { VALIDATION_FORM_ELEMENT, type ValidationFormElement } from './validation-form-element';
import { ValidationGroupDirective } from './validation-group.directive';
import { VALIDATION_MESSAGE } from './validation-messages';
import { PasswordValidators } from './validators/password-validators';

@Component({
  selector: 'test-field',
  changeDetection: ChangeDetectionStrategy.OnPush,
  template: `{{ required ? '*' : '' }}{{ isShowError ? '!' : '' }}{{ errorMessage }}`,
  providers: [
    { provide: NG_VALUE_ACCESSOR, useExisting: forwardRef(() => TestFieldComponent), multi: true },
    { provide: VALIDATION_FORM_ELEMENT, useExisting: forwardRef(() => TestFieldComponent) },
  ],
})
class TestFieldComponent implements ControlValueAccessor, ValidationFormElement {
  /**
   * Plain properties that the directive overwrites. With OnPush they are redrawn because the
   * directive marks the view after each change.
   */
  isShowError = false;
  errorMessage = '';
  required = false;
  writeValue(): void {}
  registerOnChange(): void {}
  registerOnTouched(): void {}
}

/**
 * FormFields and ValidationStore are provided here, so every instance starts with its own. The
 * `minlength` text reaches the fields below through VALIDATION_MESSAGE.
 */
@Component({
  changeDetection: ChangeDetectionStrategy.OnPush,
  imports: [FormsModule, ReactiveFormsModule, TestFieldComponent, ValidationFieldDirective, ValidationGroupDirective],
  providers: [FormFields, ValidationStore, { provide: VALIDATION_MESSAGE, useValue: { minlength: 'Longer, please' } }],
  template: `
    <form [formGroup]="form()">
      <test-field id="email" formControlName="email" [validationField]="{ email: 'No e-mail' }" />
      <test-field
        id="city"
        formControlName="city"
        name="address.0.city"
        validationField
        [validationFieldOptions]="{ showMessage: texts() }"
      />
      <test-field id="password" formControlName="password" validationField />
      <test-field id="again" formControlName="password_confirmation" validationField [validationGroup]="keys()" />
    </form>
    @if (modelShown()) {
      <test-field id="model" name="nick" [(ngModel)]="nick" required validationField />
    }
  `,
})
class TestFormComponent {
  /**
   * `newForm` is declared further down, which works because this initializer runs only when a test
   * creates the component.
   */
  readonly form = signal(newForm());
  /**
   * An empty string is turned into "no list" by the group directive, so every error of the group
   * counts.
   */
  readonly keys = signal<string[] | ''>('');
  readonly texts = signal(true);
  readonly modelShown = signal(false);
  nick = '';
}

/**
 * The confirmation has no validator of its own at first. An own error would hide the group's
 * mismatch, which the group tests look for.
 */
const newForm = () =>
  new FormGroup(
    {
      email: new FormControl('', [Validators.email, Validators.required]),
      city: new FormControl('', Validators.minLength(3)),
      password: new FormControl(''),
      password_confirmation: new FormControl(''),
    },
    PasswordValidators.passwordMatch(),
  );

describe('validationField', () => {
  let fixture: ComponentFixture<TestFormComponent>;
  let store: ValidationStore;
  const form = () => fixture.componentInstance.form();
  // `whenStable` also covers the 100 ms delay, because the directive holds a pending task until it
  // has evaluated.
  const shown = async (id: string) => {
    await fixture.whenStable();
    return fixture.nativeElement.querySelector(`#${id}`).textContent;
  };

  beforeEach(() => {
    fixture = TestBed.createComponent(TestFormComponent);
    fixture.autoDetectChanges();
    // Taken from the component's injector, since `TestBed.inject` would return a different store.
    store = fixture.debugElement.injector.get(ValidationStore);
  });

  it('says nothing of an untouched form, and everything after triggerValidation', async () => {
    expect(await shown('email')).toBe('*');
    form().triggerValidation();
    expect(await shown('email')).toBe('*!Required field');
    // Setting a value by code doesn't reset touched, so the field stays visible and moves from the
    // required error to the e-mail one.
    form().controls.email.setValue('x');
    expect(await shown('email')).toBe('*!No e-mail');
    form().reset();
    expect(await shown('email')).toBe('*');
  });

  it('lets a field that was off begin anew once it is on, however often the form was sent before', async () => {
    const { email } = form().controls;
    email.disable();
    // A disabled control is skipped and stays untouched, so enabling it brings back the star but
    // no error.
    form().triggerValidation();
    email.enable();
    expect(await shown('email')).toBe('*');
    email.markAsTouched();
    expect(await shown('email')).toBe('*!Required field');
  });

  it('waits while a button is pressed, which an error would push away', async () => {
    // The directive asks the document for an active button, and the body now stands in for one.
    // The fixture's own `querySelector` belongs to the element and still works.
    const pressed = vi.spyOn(document, 'querySelector').mockReturnValue(document.body);
    form().triggerValidation();
    // Past the first timer at 100 ms, which only starts another. `shown` can't be used here: the
    // pending task stays open while the button counts as pressed.
    await new Promise((resolve) => setTimeout(resolve, 150));
    expect(fixture.nativeElement.querySelector('#email').textContent).toBe('*');
    pressed.mockRestore();
    expect(await shown('email')).toBe('*!Required field');
  });

  it('takes texts provided above the field', async () => {
    form().controls.city.setValue('x');
    form().controls.city.markAsTouched();
    expect(await shown('city')).toBe('!Longer, please');
    // Without texts the field is still marked, so the exclamation mark remains and only the
    // message goes.
    fixture.componentInstance.texts.set(false);
    expect(await shown('city')).toBe('!');
  });

  it('follows validators and a form that are exchanged', async () => {
    form().controls.city.addValidators(Validators.required);
    expect(await shown('city')).toBe('*');
    // The new city control lacks the added validator, so the star disappears. The directive has to
    // notice the exchange and follow the new control.
    fixture.componentInstance.form.set(newForm());
    expect(await shown('city')).toBe('');
    form().triggerValidation();
    expect(await shown('email')).toBe('*!Required field');
  });

  it('shows the error that the server reports for its name until the field changes', async () => {
    // The city is addressed by its `name` input, not by its place in the form. Of several texts
    // for one path, the first is shown, and the field needn't have been touched.
    store.set({ 'address.0.city': ['Unknown city', 'Too far'], password: ['Too old'] });
    expect(await shown('city')).toBe('!Unknown city');
    // The form is invalid because of its empty required e-mail. The server error is kept outside
    // the controls, so the city itself remains valid.
    expect(form().valid).toBe(false);
    expect(form().controls.city.valid).toBe(true);

    // This emits events but leaves the value as it was, and only a different value clears a server
    // error.
    form().controls.city.updateValueAndValidity();
    expect(await shown('city')).toBe('!Unknown city');
    form().controls.city.setValue('Springfield');
    expect(await shown('city')).toBe('');
    expect(await shown('password')).toBe('!Too old');
  });

  it('pays no attention to what other requests have brought about', async () => {
    TestBed.inject(ValidationStore).set({ email: ['Taken'] });
    expect(await shown('email')).toBe('*');
  });

  it('takes its server error with it when it goes', async () => {
    fixture.componentInstance.modelShown.set(true);
    await fixture.whenStable();
    store.set({ nick: ['Taken'], email: ['Taken'] });
    expect(await shown('model')).toBe('*!Taken');
    // Destroying the field clears the error stored under `nick` alone, so its successor starts
    // without it while the e-mail keeps its own.
    fixture.componentInstance.modelShown.set(false);
    await fixture.whenStable();
    fixture.componentInstance.modelShown.set(true);
    expect(await shown('model')).toBe('*');
    expect(await shown('email')).toBe('*!Taken');
  });

  describe('for its group', () => {
    const again = () => form().controls.password_confirmation;

    it('shows a difference of the passwords once it was touched, until they agree', async () => {
      form().controls.password.setValue('secret');
      expect(await shown('again')).toBe('');
      again().markAsTouched();
      expect(await shown('again')).toBe('!The password confirmation does not match');
      // The change happens in the other field. It arrives here because the directive also listens
      // to the events of the group.
      form().controls.password.setValue('');
      expect(await shown('again')).toBe('');
    });

    it('puts its own error and then the server error first', async () => {
      form().controls.password.setValue('secret');
      again().addValidators(Validators.required);
      // Adding a validator doesn't run it, so the control has to be validated again.
      again().updateValueAndValidity();
      form().triggerValidation();
      expect(await shown('again')).toBe('*!Required field');
      again().setValue('other');
      // Must follow `setValue`, since a changed value would clear this error. It hides the
      // mismatch of "secret" and "other", which returns after `clearAll`.
      store.set({ password_confirmation: ['Leaked'] });
      expect(await shown('again')).toBe('*!Leaked');
      store.clearAll();
      expect(await shown('again')).toBe('*!The password confirmation does not match');
    });

    it('shows only errors that are listed for it', async () => {
      // The mismatch has the key `passwordMatch`, which this list leaves out, so even a touched
      // field shows nothing.
      fixture.componentInstance.keys.set(['total']);
      form().controls.password.setValue('secret');
      form().triggerValidation();
      expect(await shown('again')).toBe('');
    });
  });
});
