/*
 * Shows as many fields of a form as are filled or asked for. A subclass names the keys and the
 * validator, and the form stays the owner of the values. The number of fields follows from the
 * user's count and the last filled key. Adding only raises the count, while the start and a
 * removal rewrite the controls so that later values move up.
 */
import { Directive, ElementRef, Injector, type OnInit, type Signal, afterNextRender, computed, inject, input, signal } from '@angular/core';
import { toObservable, toSignal } from '@angular/core/rxjs-interop';
import type { FormControl, FormGroup, ValidatorFn } from '@angular/forms';
import { map, startWith, switchMap } from 'rxjs';
import { controlPath } from '../frame/control-path';
import { controlValueSignal } from '../model/control-value-signal';
import { controlStateChanged$ } from '../validation/control-streams';

/** A field for the first of several keys of a form, and more as the user asks for them. No gap stays between the filled ones. */
@Directive()
export abstract class AdditionalFieldsBase implements OnInit {
  readonly parentFormGroup = input.required<FormGroup>();

  protected abstract readonly allKeys: Signal<readonly string[]>;
  protected abstract readonly validator: ValidatorFn;

  private readonly host = inject<ElementRef<HTMLElement>>(ElementRef).nativeElement;
  private readonly injector = inject(Injector);
  private readonly count = signal(1);
  /**
   * Keys that the form lacks drop out, so a form with two of three keys has two places at most.
   */
  protected readonly keys = computed(() => this.allKeys().filter((key) => key in this.parentFormGroup().controls));
  private readonly record = controlValueSignal(this.parentFormGroup);
  /** Others may have added some to the record meanwhile. */
  private readonly places = computed(() =>
    Math.max(this.count(), ...this.keys().map((key, index) => (this.record()[key] ? index + 1 : 0))),
  );
  /**
   * With a count of 1 and only the third key filled, `places` is max(1, 0, 0, 3) = 3, so a filled
   * field is never hidden.
   */
  protected readonly shown = computed(() => this.keys().slice(0, this.places()));
  protected readonly isFull = computed(() => this.places() >= this.keys().length);
  /**
   * `disabled` is no signal, so it is read anew after each change of state. `startWith` covers a
   * form that has not changed yet, and `switchMap` lets go of a replaced form.
   */
  protected readonly isDisabled = toSignal(
    toObservable(this.parentFormGroup).pipe(
      switchMap((form) =>
        controlStateChanged$(form).pipe(
          startWith(undefined),
          map(() => form.disabled),
        ),
      ),
    ),
  );

  /**
   * The required input can't be read before this hook.
   */
  ngOnInit(): void {
    this.keys().forEach((key) => this.control(key).addValidators(this.validator));
    const values = this.values();
    // The first value stays even when empty, so that one field is left: 'a', '', 'b' becomes 'a',
    // 'b', and the count 2.
    this.write(values.filter((value, index) => !index || value));
  }

  protected control(key: string): FormControl<string> {
    return this.parentFormGroup().controls[key] as FormControl<string>;
  }

  protected path(key: string): string {
    return controlPath(this.control(key));
  }

  protected add(): void {
    // Counts from what is shown, since the record may have filled more places than `count` holds.
    this.count.set(this.places() + 1);
    this.focus(':scope > .field:last-of-type input');
  }

  protected remove(index: number): void {
    // Empty places that aren't shown must not enter the count: with two of three shown, removing
    // one has to leave 1, not 2.
    const values = this.values().slice(0, this.places());
    this.write(values.filter((_, at) => at !== index));
    // A value set by code doesn't mark the form as changed by itself.
    this.parentFormGroup().markAsDirty();
    this.focus(':scope > button');
  }

  /** Whoever works by keyboard goes on there. */
  private focus(target: string): void {
    // The target may only exist after the next render. Event handlers run outside an injection
    // context, hence the injector.
    afterNextRender(() => this.host.querySelector<HTMLElement>(target)?.focus(), { injector: this.injector });
  }

  private values(): string[] {
    return this.keys().map((key) => this.control(key).value ?? '');
  }

  private write(values: string[]): void {
    this.keys().forEach((key, index) => {
      const value = values[index] ?? '';
      // Null and '' count as the same, so an untouched empty control keeps its null and emits
      // nothing. Keys beyond the given values are emptied.
      if (value !== (this.control(key).value ?? '')) {
        this.control(key).setValue(value);
      }
    });
    this.count.set(values.length);
  }
}
