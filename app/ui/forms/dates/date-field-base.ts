import { Directive, type ElementRef, type TemplateRef, booleanAttribute, inject, input, signal, viewChild } from '@angular/core';
import type { AbstractControl, ValidationErrors, Validator } from '@angular/forms';
import type { DateInput } from '../../services/dates/date-time';
import { PickerDateHelper } from '../../services/dates/picker-date.helper';
import { PickerFormatService } from '../../services/dates/picker-format.service';
import { MediaService } from '../../services/viewport/media.service';
import { FieldControlBase } from '../controls/field-control-base';
import { FieldPopup } from '../controls/field-popup';
import type { CalendarComponent } from './calendar.component';

const CALENDAR_WIDTH = 296;

/** A field whose value is typed, or picked from a calendar. Its component provides `FieldPopup`. */
@Directive()
export abstract class DateFieldBase<Value> extends FieldControlBase<Value> implements Validator {
  /** The first day that can be chosen; "today" is one. */
  readonly min = input<DateInput | null>();
  readonly max = input<DateInput | null>();
  /** Which of the days between them can be chosen. */
  readonly filter = input<(day: Date) => boolean>(() => true);
  readonly allowClear = input(false, { transform: booleanAttribute });

  protected readonly isOpen = signal(false);
  protected readonly formats = inject(PickerFormatService);
  protected readonly media = inject(MediaService);

  private readonly popup = inject(FieldPopup);
  private readonly field = viewChild.required<ElementRef<HTMLInputElement>>('field');
  private readonly panel = viewChild.required<TemplateRef<unknown>>('panel');
  private readonly calendar = viewChild<CalendarComponent>('calendar');

  abstract validate(control: AbstractControl): ValidationErrors | null;
  protected abstract clear(): void;

  protected get minDay(): Date | null {
    return PickerDateHelper.getMinDate(this.min()) || null;
  }

  protected get maxDay(): Date | null {
    return PickerDateHelper.getMaxDate(this.max()) || null;
  }

  protected open(): void {
    if (this.isOpen() || this.disabled) return;
    this.isOpen.set(true);
    if (this.media.isMobile()) this.popup.openSheet(this.panel(), () => this.leave());
    else this.popup.openAt(this.field().nativeElement.closest<HTMLElement>('.pkl-box')!, this.panel(), CALENDAR_WIDTH);
  }

  protected close(): void {
    if (!this.isOpen()) return;
    this.isOpen.set(false);
    this.popup.close();
    this.onTouched();
  }

  /** Closes, and the keyboard is back at the field. */
  protected leave(): void {
    this.close();
    this.field().nativeElement.focus();
  }

  protected onClearClick(): void {
    this.clear();
    this.onTouched();
    this.leave();
  }

  protected onKeydown(event: KeyboardEvent): void {
    if (event.key === 'Escape' && this.isOpen()) {
      // A dialog around the field stays open.
      event.stopPropagation();
      this.leave();
    } else if (event.key === 'ArrowDown' && event.target === this.field().nativeElement) {
      this.open();
      this.calendar()?.focus();
    } else {
      return;
    }
    event.preventDefault();
  }

  protected onFocusout({ relatedTarget }: FocusEvent): void {
    const next = relatedTarget as Node | null;
    const isInside = next === this.field().nativeElement || (next && this.popup.element?.contains(next));
    if (isInside || this.media.isMobile()) return;
    if (this.isOpen()) this.close();
    else this.onTouched();
  }
}
