import { Directive, ElementRef, NgZone, type Provider, booleanAttribute, effect, forwardRef, inject, input } from '@angular/core';
import { type AbstractControl, NG_VALIDATORS, type ValidationErrors, type Validator, Validators } from '@angular/forms';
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
  /** Why the text gives no number. It then stays as it is, and the form gets nothing. */
  private reason?: string;
  private isTyping = false;
  private isClicked = false;
  private onLimitsChange = () => {};

  constructor() {
    super();
    const host = inject<ElementRef<HTMLElement>>(ElementRef).nativeElement;
    inject(NgZone).runOutsideAngular(() => {
      host.addEventListener('pointerdown', () => (this.isClicked = true));
      host.addEventListener('focusin', ({ target }) => this.startTyping(target));
      host.addEventListener('beforeinput', (event) => this.refuseLetters(event));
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
    if (this.reason) return { pattern: { reason: this.reason } };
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
    this.reason = undefined;
    return this.render();
  }

  /** Nothing is rounded or guessed: who has written it knows what was meant. */
  protected override parse(text: string): number | null {
    const number = readNumber(text);
    const digits = this.fractionDigits;
    if (Number.isNaN(number)) this.reason = $localize`Write it as ${this.display(this.isWhole() ? 1250 : 1250.5)}:example:`;
    else if (number !== null && Number(number.toFixed(digits)) !== number) this.reason = $localize`Use ${digits}:count: decimals at most`;
    else this.reason = undefined;
    this.number = this.reason ? null : number;
    return this.number;
  }

  private startTyping(target: EventTarget | null): void {
    if (target instanceof HTMLInputElement && !target.readOnly) {
      this.isTyping = true;
      this.show();
      // What the browser does on Tab. A click places the caret.
      if (!this.isClicked) {
        target.select();
      }
    }
  }

  private endTyping(): void {
    this.isClicked = false;
    this.isTyping = false;
    this.show();
  }

  /** What is pasted may hold more, and is judged as a whole. */
  private refuseLetters(event: InputEvent): void {
    const isSigned = (this.min() ?? -1) < 0;
    if (event.data?.length === 1 && !(isSigned ? /[-\d.,]/ : /[\d.,]/).test(event.data)) event.preventDefault();
  }

  /** Shows the number anew, unless somebody types. */
  protected refresh(): void {
    if (!this.isTyping) this.show();
  }

  private show(): void {
    if (!this.reason) this.text.setValue(this.render(), { emitEvent: false });
  }

  private render(): string {
    if (this.number === null) {
      return '';
    }
    return this.isTyping ? this.digits(this.number) : this.display(this.number);
  }

  private digits(number: number): string {
    return String(Number(number.toFixed(this.fractionDigits)));
  }
}
