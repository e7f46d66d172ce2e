import { Directive, Injector, type OnDestroy, inject, input } from '@angular/core';
import { type ControlValueAccessor, FormControl, NgControl, NgModel } from '@angular/forms';
import { Subscription } from 'rxjs';
import { getBoundControl } from './bound-control';

/** For components whose inner pieces read and write the very control of the form. */
@Directive()
export abstract class FormControlWrapperBase implements ControlValueAccessor, OnDestroy {
  readonly givenName = input('', { alias: 'name' });

  control!: FormControl;
  name = '';

  protected readonly subs = new Subscription();
  protected onChange: (value: unknown) => void = () => {};
  protected onTouched: () => void = () => {};
  private readonly injector = inject(Injector);

  writeValue(_value: unknown): void {}

  registerOnChange(onChange: (value: unknown) => void): void {
    this.onChange = onChange;
  }

  registerOnTouched(onTouched: () => void): void {
    this.onTouched = onTouched;
  }

  setDisabledState(_isDisabled: boolean): void {}

  ngOnDestroy(): void {
    this.subs.unsubscribe();
  }

  /** To be called once, when the component starts. Outside a form it works on a control of its own. */
  protected setComponentControl(): void {
    const binding = this.injector.get(NgControl, null, { self: true, optional: true });
    this.name = this.givenName() || String(binding?.name ?? '');
    this.control = binding ? getBoundControl(binding) : new FormControl();
    if (binding instanceof NgModel) {
      this.subs.add(this.control.valueChanges.subscribe((value) => binding.viewToModelUpdate(value)));
    }
  }
}
