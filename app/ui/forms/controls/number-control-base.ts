import { Directive, ElementRef, NgZone, type Provider, effect, forwardRef, inject, input } from '@angular/core';
import { type AbstractControl, NG_VALIDATORS, type ValidationErrors, type Validator, Validators } from '@angular/forms';
import { Maskito } from '@maskito/core';
import { maskitoNumber } from '@maskito/kit';
import { provideControl } from './kit-control-base';
import { TextControlBase } from './text-control-base';

export const provideNumberField = (field: () => unknown): Provider[] => [
  ...provideControl(field),
  { provide: NG_VALIDATORS, useExisting: forwardRef(field), multi: true },
];

/** A pasted "$1,234.50" becomes 1234.50. */
const PLAIN = { thousandSeparator: '', decimalPseudoSeparators: ['.'], minusSign: '-' };

/** A field that holds a number: plain digits while one types, and as people read it otherwise. */
@Directive()
export abstract class NumberControlBase extends TextControlBase<number> implements Validator {
  readonly min = input<number>();
  readonly max = input<number>();

  protected readonly fractionDigits: number = 10;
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
      this.onLimitsChange();
    });
  }

  validate(control: AbstractControl): ValidationErrors | null {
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
    this.number = text === '' || isNaN(Number(text)) ? null : Number(text);
    return this.number;
  }

  private startTyping(target: EventTarget | null): void {
    if (target instanceof HTMLInputElement && !target.readOnly) {
      const min = (this.min() ?? -1) < 0 ? undefined : 0;
      this.text.setValue(this.number === null ? '' : this.digits(this.number), { emitEvent: false });
      this.mask = new Maskito(target, maskitoNumber({ maximumFractionDigits: this.fractionDigits, min, ...PLAIN }));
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
