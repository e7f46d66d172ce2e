import { Directive, ElementRef, NgZone, type Provider, booleanAttribute, effect, forwardRef, inject, input } from '@angular/core';
import { type AbstractControl, NG_VALIDATORS, type ValidationErrors, type Validator, Validators } from '@angular/forms';
import { Maskito, type MaskitoPreprocessor } from '@maskito/core';
import { provideControl } from './kit-control-base';
import { readNumber } from './read-number';
import { TextControlBase } from './text-control-base';

export const provideNumberField = (field: () => unknown): Provider[] => [
  ...provideControl(field),
  { provide: NG_VALIDATORS, useExisting: forwardRef(field), multi: true },
];

const MANY_DIGITS = 10;

/** A field that holds a number: plain digits while one types, and as people read it otherwise. */
@Directive()
export abstract class NumberControlBase extends TextControlBase<number> implements Validator {
  readonly min = input<number>();
  readonly max = input<number>();
  readonly isWhole = input(false, { transform: booleanAttribute });

  protected readonly fractionDigits: number = MANY_DIGITS;
  private number: number | null = null;
  private mask?: Maskito;
  private isClicked = false;
  private onLimitsChange = () => {};

  constructor() {
    super();
    const host = inject<ElementRef<HTMLElement>>(ElementRef).nativeElement;
    inject(NgZone).runOutsideAngular(() => {
      host.addEventListener('pointerdown', () => (this.isClicked = true));
      host.addEventListener('focusin', ({ target }) => this.startTyping(target));
      host.addEventListener('focusout', () => this.endTyping());
    });
    effect(() => {
      this.min();
      this.max();
      this.isWhole();
      this.onLimitsChange();
    });
  }

  validate(control: AbstractControl): ValidationErrors | null {
    if (this.isWhole() && control.value && !Number.isInteger(Number(control.value))) return { whole: true };
    return Validators.min(this.min()!)(control) ?? Validators.max(this.max()!)(control);
  }

  registerOnValidatorChange(onLimitsChange: () => void): void {
    this.onLimitsChange = onLimitsChange;
  }

  /** The number as it stands in the field while nobody types. */
  protected display(number: number): string {
    return this.digits(number);
  }

  protected override format(value: number | null): string {
    // The server writes some numbers as texts.
    this.number = value === null || value === undefined || (value as unknown) === '' ? null : Number(value);
    return this.render();
  }

  protected override parse(text: string): number | null {
    const number = readNumber(text);
    this.number = number === null ? null : Number(number.toFixed(this.fractionDigits));
    return this.number;
  }

  private startTyping(target: EventTarget | null): void {
    if (target instanceof HTMLInputElement && !target.readOnly) {
      const isSigned = (this.min() ?? -1) < 0;
      this.text.setValue(this.number === null ? '' : this.digits(this.number), { emitEvent: false });
      this.mask = new Maskito(target, { mask: isSigned ? /^-?[\d.,]*$/ : /^[\d.,]*$/, preprocessors: [plain(isSigned)] });
      // What the browser does on Tab. A click places the caret.
      if (!this.isClicked) {
        target.select();
      }
    }
  }

  private endTyping(): void {
    this.isClicked = false;
    if (this.mask) {
      this.mask.destroy();
      this.mask = undefined;
      this.text.setValue(this.render(), { emitEvent: false });
    }
  }

  /** Shows the number anew, unless somebody types. */
  protected refresh(): void {
    if (!this.mask) this.text.setValue(this.render(), { emitEvent: false });
  }

  private render(): string {
    if (this.number === null) {
      return '';
    }
    return this.mask ? this.digits(this.number) : this.display(this.number);
  }

  private digits(number: number): string {
    return String(Number(number.toFixed(this.fractionDigits)));
  }
}

/** What is pasted loses its signs and blanks. "(500)" is less than nothing, and nothing at all where that is not allowed. */
const plain =
  (isSigned: boolean): MaskitoPreprocessor =>
  ({ data, elementState }) => {
    const isNegative = data.length > 1 && (readNumber(data) ?? 0) < 0;
    const digits = data.replace(isSigned && !isNegative ? /[^-\d.,]/g : /[^\d.,]/g, '');
    return { elementState, data: !isNegative ? digits : isSigned ? `-${digits}` : '' };
  };
