/*
 * Checks that a component can work directly on the form control bound to its host. Two small hosts
 * do so in different ways, one by extending the wrapper base and one by injecting the binding, and
 * a page binds them by name, by instance, by model and not at all. The last test covers a picker
 * without a binding.
 */
import { ChangeDetectionStrategy, Component, type OnInit, type Type, signal } from '@angular/core';
import { TestBed } from '@angular/core/testing';
import { FormControl, FormGroup, FormsModule, NG_VALUE_ACCESSOR, ReactiveFormsModule } from '@angular/forms';
import { getBoundControl, injectBoundControl } from './bound-control';
import { FormControlWrapperBase } from './form-control-wrapper-base';
import { PassThroughControlDirective } from './pass-through-control.directive';

@Component({
  selector: 'test-wrapper',
  changeDetection: ChangeDetectionStrategy.OnPush,
  imports: [ReactiveFormsModule],
  template: '<input [formControl]="control" [name]="name" />',
  providers: [{ provide: NG_VALUE_ACCESSOR, useExisting: TestWrapperComponent, multi: true }],
})
class TestWrapperComponent extends FormControlWrapperBase implements OnInit {
  ngOnInit(): void {
    this.setComponentControl();
  }
}

@Component({
  selector: 'test-picker',
  changeDetection: ChangeDetectionStrategy.OnPush,
  imports: [ReactiveFormsModule],
  template: '<input [formControl]="control()" />',
  hostDirectives: [PassThroughControlDirective],
})
class TestPickerComponent {
  private readonly binding = injectBoundControl();
  /**
   * A function instead of a stored control, so that the lookup happens when the template asks and
   * not while the component is being constructed.
   */
  protected readonly control = () => getBoundControl(this.binding);
}

@Component({
  changeDetection: ChangeDetectionStrategy.OnPush,
  imports: [FormsModule, ReactiveFormsModule, TestPickerComponent, TestWrapperComponent],
  template: `
    <form [formGroup]="form">
      <test-wrapper formControlName="named" />
      <test-wrapper name="given" [formControl]="direct" />
      <test-picker formControlName="named" />
    </form>
    <test-wrapper name="model" [(ngModel)]="model" />
    <test-wrapper />
  `,
})
class TestPageComponent {
  /**
   * Two elements of the page bind to this one control, a wrapper and the picker.
   */
  readonly form = new FormGroup({ named: new FormControl('one') });
  readonly direct = new FormControl('two');
  readonly model = signal('three');
}

@Component({ changeDetection: ChangeDetectionStrategy.OnPush, imports: [TestPickerComponent], template: '<test-picker />' })
class TestUnboundPickerComponent {}

const create = async <Page>(page: Type<Page>) => {
  const fixture = TestBed.createComponent(page);
  // NgModel writes its first value in a later microtask, so "three" is there only after this wait.
  await fixture.whenStable();
  return { page: fixture.componentInstance, inputs: [...(fixture.nativeElement as HTMLElement).querySelectorAll('input')], fixture };
};

it('wrappers work on the very control of their form, however it is bound', async () => {
  const { page, inputs, fixture } = await create(TestPageComponent);
  // In document order. The picker sets no name, hence "=one", and the unbound wrapper has neither
  // name nor value.
  expect(inputs.map(({ value, name }) => `${name}=${value}`)).toEqual(['named=one', 'given=two', '=one', 'model=three', '=']);
  for (const input of inputs) {
    // The picker still shows "one" at its turn, because Angular does not write a change made in
    // one input back to the other views of that control. So both write "one!", and not "one!!".
    input.value += '!';
    input.dispatchEvent(new Event('input'));
  }
  await fixture.whenStable();
  expect([page.form.value.named, page.direct.value, page.model()]).toEqual(['one!', 'two!', 'three!']);
});

it('a picker without a form says what it lacks', async () => {
  // The error is thrown while the component is created; inside the async helper it becomes a
  // rejection.
  await expect(create(TestUnboundPickerComponent)).rejects.toThrow('No form-control binding is provided in the current context');
});
