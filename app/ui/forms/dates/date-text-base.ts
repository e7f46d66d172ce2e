import { Directive, computed, signal } from '@angular/core';
import type { ValidationErrors } from '@angular/forms';
import { type DateTime, toDateTime } from '../../services/dates/date-time';
import { DateFieldBase } from './date-field-base';

/** One date in the field: the account's way to write it there, the form's in the form. */
@Directive()
export abstract class DateTextBase extends DateFieldBase<string> {
  /** As typed, or as the account writes the chosen date. */
  protected override readonly text = signal('');
  protected readonly value = signal<DateTime | null>(null);
  protected override readonly days = computed(() => [this.value()?.toDate() ?? null]);

  protected abstract readonly withTime: boolean;

  override writeValue(value: string | null): void {
    const date = value ? toDateTime(value) : null;
    this.value.set(date?.isValid ? date : null);
    this.text.set(date?.isValid ? this.formats.dateStringToPicklineDate(date.format(this.formFormat), this.withTime) : '');
  }

  /** A text that is no date never reaches the form, so the form must hear of it in another way. */
  validate(): ValidationErrors | null {
    const date = this.value();
    if (!date) return this.text().trim() ? { pattern: true } : null;
    const day = toDateTime(date.format()).toDate();
    const { minDay: min, maxDay: max } = this;
    if (min && day < min) return { min: { min: this.write(min), actual: this.write(day) } };
    if (max && day > max) return { max: { max: this.write(max), actual: this.write(day) } };
    return this.filter()(day) ? null : { pattern: true };
  }

  protected override onInput({ target }: Event): void {
    const text = (target as HTMLInputElement).value;
    const value = this.formats.picklineDateToDateString(text.trim(), this.withTime);
    this.text.set(text);
    this.value.set(value ? toDateTime(value) : null);
    this.onChange(value);
  }

  protected override onBlur(): void {
    const value = this.value();
    if (value) this.writeValue(value.format(this.formFormat));
  }

  protected change(date: DateTime): void {
    const value = date.format(this.formFormat);
    this.writeValue(value);
    this.onChange(value);
  }

  protected override clear(): void {
    this.writeValue(null);
    this.onChange(null);
  }

  private get formFormat(): string {
    return this.withTime ? 'DatetimeString' : 'DateString';
  }

  private write(day: Date): string {
    return this.formats.dateStringToPicklineDate(toDateTime(day).format());
  }
}
