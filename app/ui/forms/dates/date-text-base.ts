import { Directive, Injector, computed, inject, signal } from '@angular/core';
import { takeUntilDestroyed, toObservable } from '@angular/core/rxjs-interop';
import { NgControl, type ValidationErrors } from '@angular/forms';
import { skip } from 'rxjs';
import { type DateTime, toDateTime } from '../../services/dates/date-time';
import { rewriteValue } from '../model/form-changes';
import { DateFieldBase } from './date-field-base';

/** One date in the field: the account's way to write it there, the form's in the form. */
@Directive()
export abstract class DateTextBase extends DateFieldBase<string> {
  /** As typed, or as the account writes the chosen date. */
  protected override readonly text = signal('');
  protected readonly value = signal<DateTime | null>(null);
  protected override readonly days = computed(() => [this.value()?.toDate() ?? null]);

  protected abstract readonly withTime: boolean;

  private readonly injector = inject(Injector);
  private isEntered = false;
  private onValidatorChange = () => {};

  constructor() {
    super();
    const bounds = computed(() => [this.minDay, this.maxDay].map((day) => day && this.write(day)).join());
    toObservable(bounds)
      .pipe(skip(1), takeUntilDestroyed())
      .subscribe(() => this.onValidatorChange());
  }

  /** The form holds dates in one way, also those that a record has brought. What is no date would stay there unseen. */
  override writeValue(value: string | null): void {
    this.isEntered = false;
    const date = value && this.formats.toFormDate(value, this.withTime);
    this.show(date);
    // The binding learns of its control only after the first value.
    if (date !== value) queueMicrotask(() => this.adopt(value, date));
  }

  private adopt(value: string | null, date: string | null): void {
    const control = this.injector.get(NgControl, null, { self: true, optional: true })?.control;
    if (control?.value === value) rewriteValue(control, date);
  }

  registerOnValidatorChange(onValidatorChange: () => void): void {
    this.onValidatorChange = onValidatorChange;
  }

  /** A text that is no date never reaches the form, so the form must hear of it in another way. */
  validate(): ValidationErrors | null {
    const date = this.value();
    if (!date) return this.text().trim() ? { pattern: { reason: this.explain() } } : null;
    // A record with an older date can still be saved where new ones begin today.
    if (!this.isEntered) return null;
    const day = toDateTime(date.format()).toDate();
    const { minDay: min, maxDay: max } = this;
    if (min && day < min) return { min: { min: this.write(min), actual: this.write(day) } };
    if (max && day > max) return { max: { max: this.write(max), actual: this.write(day) } };
    return this.filter()(day) ? null : { pattern: true };
  }

  private explain(): string {
    return this.formats.explainDay(this.text(), this.withTime) ?? $localize`Write it as ${this.hint}:format:`;
  }

  protected override onInput({ target }: Event): void {
    const text = (target as HTMLInputElement).value;
    const value = this.formats.picklineDateToDateString(text.trim(), this.withTime);
    this.text.set(text);
    this.value.set(value ? toDateTime(value) : null);
    this.isEntered = true;
    this.onChange(value);
  }

  protected override onBlur(): void {
    const value = this.value();
    if (value) this.show(value.format(this.formFormat));
  }

  protected change(date: DateTime): void {
    const value = date.format(this.formFormat);
    this.show(value);
    this.isEntered = true;
    this.onChange(value);
  }

  protected override clear(): void {
    this.show(null);
    this.onChange(null);
  }

  private show(value: string | null): void {
    const date = value ? toDateTime(value) : null;
    this.value.set(date?.isValid ? date : null);
    this.text.set(date?.isValid ? this.formats.dateStringToPicklineDate(date.format(this.formFormat), this.withTime) : '');
  }

  private get formFormat(): string {
    return this.withTime ? 'DatetimeString' : 'DateString';
  }

  private write(day: Date): string {
    return this.formats.dateStringToPicklineDate(toDateTime(day).format());
  }
}
