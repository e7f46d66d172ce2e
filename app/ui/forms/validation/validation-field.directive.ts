import {
  type AfterContentChecked,
  ChangeDetectorRef,
  DestroyRef,
  Directive,
  ElementRef,
  NgZone,
  type OnChanges,
  PendingTasks,
  booleanAttribute,
  inject,
  input,
} from '@angular/core';
import { takeUntilDestroyed, toObservable } from '@angular/core/rxjs-interop';
import { type AbstractControl, NgControl, RequiredValidator, Validators } from '@angular/forms';
import { type ServerErrors, ValidationStore } from '@app/core/http/validation-store';
import { Subject, merge, skip, switchMap } from 'rxjs';
import { controlPath } from '../frame/control-path';
import { FormFields, type ServerField } from '../frame/form-fields';
import { validatorsChanged$ } from './control-streams';
import { ValidationConfig } from './validation-config';
import { VALIDATION_FORM_ELEMENT } from './validation-form-element';
import { ValidationGroupDirective } from './validation-group.directive';
import { ValidationMessageService } from './validation-message.service';
import type { ValidationMessageTable } from './validation-messages';

export interface ValidationFieldOptions {
  /** Off while the texts stand elsewhere: the field is still marked. */
  showMessage?: boolean;
}

/** Decides alone what a field shows: its own error, else the server's, else one of its group. */
@Directive({ selector: '[validationField]', providers: [ValidationMessageService] })
export class ValidationFieldDirective implements ServerField, OnChanges, AfterContentChecked {
  readonly validationField = input({}, { transform: (messages: ValidationMessageTable | '' | undefined) => messages || {} });
  readonly validationFieldOptions = input<ValidationFieldOptions>({});
  /** The server's path of this field, where it differs from the field's place in the form. */
  readonly name = input<string | number | null>();

  readonly host = inject<ElementRef<HTMLElement>>(ElementRef).nativeElement;
  private readonly element = inject(VALIDATION_FORM_ELEMENT, { self: true });
  private readonly bound = inject(NgControl, { self: true });
  private readonly requiredAttribute = inject(RequiredValidator, { self: true, optional: true });
  private readonly group = inject(ValidationGroupDirective, { self: true, optional: true });
  private readonly messages = inject(ValidationMessageService);
  private readonly fields = inject(FormFields, { optional: true });
  /** That of the form around it: what any other request has brought about is no business of this field. */
  private readonly store = this.fields && inject(ValidationStore);
  private readonly view = inject(ChangeDetectorRef);
  private readonly zone = inject(NgZone);
  private readonly pendingTasks = inject(PendingTasks);

  private readonly watched = new Subject<AbstractControl>();
  private control?: AbstractControl;
  private form?: AbstractControl | null;
  private value: unknown;
  private serverErrors: ServerErrors = {};
  private timer?: ReturnType<typeof setTimeout>;
  private settled?: () => void;

  constructor() {
    if (!this.element) return;
    this.fields?.report(this, false);
    this.store?.errors$.pipe(takeUntilDestroyed()).subscribe((errors) => {
      this.serverErrors = errors;
      this.evaluateLater();
    });
    this.watched
      .pipe(
        switchMap((control) => merge(control.events, validatorsChanged$(control), this.form?.events ?? [])),
        takeUntilDestroyed(),
      )
      .subscribe(() => {
        if (this.control!.value !== this.value) {
          this.value = this.control!.value;
          this.forgetServerError();
        }
        this.evaluateLater();
      });
    if (this.element.isDisabled) {
      // Controls are also disabled without a word to the listeners of their form.
      toObservable(this.element.isDisabled)
        .pipe(skip(1))
        .subscribe(() => this.evaluateLater());
    }
    inject(DestroyRef).onDestroy(() => {
      clearTimeout(this.timer);
      this.settled?.();
      this.fields?.remove(this);
      // Another field of this name may take its place.
      this.forgetServerError();
    });
  }

  ngOnChanges(): void {
    this.evaluateLater();
  }

  /** The binding finds its control after this directive has started, and may exchange it later. */
  ngAfterContentChecked(): void {
    const control = this.element && this.bound.control;
    const form = this.group && (this.group.validationGroupForm() ?? control?.parent);
    if (control && (control !== this.control || form !== this.form)) {
      this.control = control;
      this.form = form;
      this.value = control.value;
      this.watched.next(control);
      this.evaluate();
    }
  }

  /** Waits outside the zone, so that many fields together cost one pass over the page. */
  private evaluateLater(): void {
    if (!this.control) {
      return;
    }
    clearTimeout(this.timer);
    this.settled ??= this.pendingTasks.add();
    this.timer = this.zone.runOutsideAngular(() =>
      setTimeout(() => {
        if (document.querySelector(':is(a, button, label):active')) {
          // An error that appears now would push the button, or the box, away from under the click.
          this.evaluateLater();
          return;
        }
        this.evaluate();
        this.settled?.();
        this.settled = undefined;
      }, ValidationConfig.validationDebounce),
    );
  }

  evaluate(): void {
    if (!this.control || !this.element) return;
    const message = this.findMessage();
    const shown = {
      isShowError: message !== undefined,
      errorMessage: this.validationFieldOptions().showMessage === false ? '' : (message ?? ''),
      required: this.control.hasValidator(Validators.required) || booleanAttribute(this.requiredAttribute?.required),
    };
    const { isShowError, errorMessage, required } = this.element;
    if (isShowError !== shown.isShowError || errorMessage !== shown.errorMessage || !!required !== shown.required) {
      Object.assign(this.element, shown);
      this.fields?.report(this, shown.isShowError);
      this.view.markForCheck();
    }
  }

  private findMessage(): string | undefined {
    const { errors, value, touched, dirty } = this.control!;
    const isSeen = touched || dirty;
    if (errors && isSeen) {
      return this.messages.getErrorMessage(errors, this.validationField(), value);
    }
    const groupErrors = !errors && isSeen && this.group?.errorsOf(this.form);
    return (
      this.serverErrors[this.path]?.[0] ??
      (groupErrors ? this.messages.getErrorMessage(groupErrors, this.group?.validationGroupMessage(), value) : undefined)
    );
  }

  get path(): string {
    return String(this.name() || controlPath(this.control) || (this.bound.name ?? ''));
  }

  private forgetServerError(): void {
    if (this.serverErrors[this.path]) {
      this.store?.clear(this.path);
    }
  }
}
