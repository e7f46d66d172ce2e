import { type AbstractControl, type FormGroup, type ValidatorFn, Validators } from '@angular/forms';
import type { ParamDeclaration } from '@uirouter/core';

interface EmitOptions {
  onlySelf?: boolean;
  emitEvent?: boolean;
}

/** Owns the state of a form, or of a list's filter, whose controls then stand in the address. */
export abstract class FormModel {
  abstract readonly formGroup: FormGroup;

  /** Tells nobody, unless the options say so. */
  toggleEnable(key: string, enable: boolean, options: EmitOptions = {}): this {
    const control = this.controlOf(key);
    const silent = { emitEvent: false, ...options };
    if (enable) {
      control.enable(silent);
    } else {
      control.disable(silent);
    }
    return this;
  }

  /** The caller judges the control anew when it needs to. */
  toggleValidator(key: string, validator: ValidatorFn, add: boolean): this {
    const control = this.controlOf(key);
    if (add) {
      control.addValidators(validator);
    } else {
      control.removeValidators(validator);
    }
    return this;
  }

  toggleRequiredValidator(key: string, on: boolean): this {
    return this.toggleValidator(key, Validators.required, on);
  }

  /** Declares a parameter for each control; its changes don't load the state anew. */
  getRouterParams(defaults: Record<string, ParamDeclaration> = {}): Record<string, ParamDeclaration> {
    return Object.fromEntries(Object.keys(this.formGroup.controls).map((key) => [key, { ...defaults[key], dynamic: true }]));
  }

  getRouterParamsUrl(prefix = ''): string {
    return `${prefix}${prefix ? '&' : '?'}${this.getControlKeys(this.formGroup).join('&')}`;
  }

  getControlKeys(group: FormGroup): string[] {
    return Object.keys(group.controls).map((key) => (key === 'date' ? '{date:urlObject}' : key));
  }

  private controlOf(key: string): AbstractControl {
    const control = this.formGroup.controls[key];
    if (!control) {
      throw new Error(`[FormModel]: There is no control "${key}"`);
    }
    return control;
  }
}
