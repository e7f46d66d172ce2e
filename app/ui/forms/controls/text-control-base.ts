/*
 * Joins a text input to a form through an inner control that holds the raw text. The form's value
 * passes through `format` into that control, and typed text through `parse` to the form.
 */
import { ChangeDetectorRef, Directive, inject } from '@angular/core';
import { FormControl } from '@angular/forms';
import { FieldControlBase } from './field-control-base';

/** A field in which one types. The text stays as typed; the form gets what `parse` makes of it. */
@Directive()
export abstract class TextControlBase<Value = string> extends FieldControlBase<Value> {
  protected readonly text = new FormControl('', { nonNullable: true });
  private readonly view = inject(ChangeDetectorRef);

  override writeValue(value: Value | null): void {
    // Without an event, so that listeners to the inner control do not take the form's value for
    // typing.
    this.text.setValue(this.format(value), { emitEvent: false });
    // The form calls from outside the template, which `OnPush` would not notice.
    this.view.markForCheck();
  }

  override setDisabledState(isDisabled: boolean): void {
    super.setDisabledState(isDisabled);
    this.text[isDisabled ? 'disable' : 'enable']({ emitEvent: false });
  }

  protected onInput({ target }: Event): void {
    if (target instanceof HTMLInputElement || target instanceof HTMLTextAreaElement) {
      this.onChange(this.parse(target.value));
      this.onTouched();
    }
  }

  protected format(value: Value | null): string {
    // 0 becomes "0"; null and undefined leave the field empty.
    return String(value ?? '');
  }

  protected abstract parse(text: string): Value | null;
}
