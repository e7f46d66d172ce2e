import {
  Directive,
  type ElementRef,
  type Signal,
  type TemplateRef,
  afterRenderEffect,
  booleanAttribute,
  inject,
  input,
  signal,
  viewChild,
} from '@angular/core';
import type { AbstractControl, ValidationErrors, Validator } from '@angular/forms';
import type { MatCalendarView } from '@angular/material/datepicker';
import { type DateInput, type DateTime, toDateTime } from '../../services/dates/date-time';
import { PickerDateHelper } from '../../services/dates/picker-date.helper';
import { PickerFormatService } from '../../services/dates/picker-format.service';
import { MediaService } from '../../services/viewport/media.service';
import { FieldControlBase } from '../controls/field-control-base';
import { FieldPopup } from '../controls/field-popup';
import type { CalendarComponent } from './calendar.component';
import type { TimeWheel } from './time-wheels';

const CALENDAR_WIDTH = 296;

/** A field whose value is typed, or picked from a calendar. Its component is drawn by `date-field.html` and provides `FieldPopup`. */
@Directive()
export abstract class DateFieldBase<Value> extends FieldControlBase<Value> implements Validator {
  /** The first day that can be chosen; "today" is one. */
  readonly min = input<DateInput | null>();
  readonly max = input<DateInput | null>();
  /** Which of the days between them can be chosen. */
  readonly filter = input<(day: Date) => boolean>(() => true);
  readonly allowClear = input(false, { transform: booleanAttribute });
  /** The heading of the picker. */
  readonly title = input('');

  protected abstract readonly heading: string;
  protected abstract readonly text: Signal<string>;
  /** Those that the calendar marks. */
  protected abstract readonly days: Signal<(Date | null)[]>;
  protected readonly isRange: boolean = false;
  /** What the calendar offers first. */
  protected readonly startView: Signal<MatCalendarView> = signal('month');
  /** For a time of day. */
  protected readonly wheels: Signal<TimeWheel[]> = signal([]);
  protected readonly time: Signal<DateTime> = signal(toDateTime());

  protected readonly isOpen = signal(false);
  protected readonly formats = inject(PickerFormatService);
  protected readonly media = inject(MediaService);

  private readonly popup = inject(FieldPopup);
  private readonly field = viewChild.required<ElementRef<HTMLInputElement>>('field');
  private readonly panel = viewChild.required<TemplateRef<unknown>>('panel');
  private readonly calendar = viewChild<CalendarComponent>('calendar');
  /** The keyboard is on its way to the calendar, which may have to be loaded first. */
  private readonly isAwaited = signal(false);

  constructor() {
    super();
    afterRenderEffect(() => {
      if (this.isAwaited() && this.calendar()) {
        this.calendar()!.focus();
        this.isAwaited.set(false);
      }
    });
  }

  abstract validate(control: AbstractControl): ValidationErrors | null;
  protected abstract choose(day: Date): void;
  protected abstract clear(): void;

  protected onInput(_event: Event): void {}
  protected onBlur(): void {}
  protected turn(_wheel: TimeWheel, _position: number): void {}
  protected confirm(): void {}

  /** How a typed date is written. */
  protected get hint(): string {
    return '';
  }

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
    this.isAwaited.set(false);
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
    const field = this.field().nativeElement;
    const isOpening = event.key === 'ArrowDown' || (field.readOnly && (event.key === 'Enter' || event.key === ' '));
    if (event.key === 'Escape' && this.isOpen()) {
      // A dialog around the field stays open.
      event.stopPropagation();
      this.leave();
    } else if (isOpening && event.target === field) {
      this.open();
      this.isAwaited.set(true);
    } else if (event.key === 'Tab' && !this.media.isMobile() && event.target === this.lastStop(event.shiftKey)) {
      // The popup stands at the end of the page. From here, Tab goes on to the next field.
      field.focus();
      if (!event.shiftKey) return;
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

  /** Where the keyboard leaves the popup, forwards or backwards. */
  private lastStop(isBackwards: boolean): Element | undefined {
    const stops = [...(this.popup.element?.querySelectorAll('button:not([tabindex="-1"]), time-wheel') ?? [])];
    return stops.at(isBackwards ? 0 : -1);
  }
}
