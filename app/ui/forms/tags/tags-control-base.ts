import { Directive, forwardRef, signal, type Provider } from '@angular/core';
import { FormControl, type ValidationErrors } from '@angular/forms';
import { ChipHost } from '../choices/chip-item';
import { FieldControlBase } from '../controls/field-control-base';
import { provideControl } from '../controls/kit-control-base';
import type { SelectKey } from '../select/select-settings';
import { FormValidators } from '../validation/validators/form-validators';

export const provideTagsControl = (control: () => unknown): Provider[] => [
  ...provideControl(control),
  { provide: ChipHost, useExisting: forwardRef(control) },
];

/** A list of texts. Enter, a comma and leaving the field add what is typed; a pasted list is split. */
@Directive({
  host: {
    '(focusout)': 'onFocusout($event)',
    '(input)': 'onInput($event)',
    '(keydown.enter)': 'onEnter($event)',
    '(paste)': 'onPaste($event)',
  },
})
export abstract class TagsControlBase extends FieldControlBase<string[]> implements ChipHost {
  protected readonly separator: RegExp = /[,;\t\r\n]+/;

  protected readonly tags = signal<readonly string[]>([]);
  /** What may become the next tag. */
  protected readonly text = new FormControl('', {
    nonNullable: true,
    validators: ({ value }): ValidationErrors | null => this.slipIn(value),
  });

  override writeValue(tags: string[] | null): void {
    this.tags.set(tags ?? []);
    this.text.reset();
  }

  override setDisabledState(isDisabled: boolean): void {
    super.setDisabledState(isDisabled);
    this.text[isDisabled ? 'disable' : 'enable']({ emitEvent: false });
  }

  /** Removes the tag whose button was clicked. */
  onAction(key: SelectKey): void {
    this.change(this.tags().filter((tag) => tag !== key));
  }

  /** What stands against a text as a tag, beside that it is there already. */
  protected abstract judge(text: string): ValidationErrors | null;

  protected onInput({ target }: Event): void {
    const { value } = this.text;
    // Whoever corrects an entry before its comma has not finished it with every letter.
    const typed = value.slice(0, (target as HTMLInputElement).selectionStart ?? value.length);
    if (this.separator.test(typed.slice(-1))) {
      this.add(value);
    }
  }

  protected onEnter(event: Event): void {
    if (this.text.value && event.target instanceof HTMLInputElement) {
      // The form is sent by the next one.
      event.preventDefault();
      this.add(this.text.value);
    }
  }

  protected onPaste(event: ClipboardEvent): void {
    const list = event.clipboardData?.getData('text') ?? '';
    const { selectionStart, selectionEnd } = event.target as HTMLInputElement;
    // A field of one line would join the lines of a list.
    if (this.separator.test(list.trim())) {
      event.preventDefault();
      const { value } = this.text;
      this.add(value.slice(0, selectionStart ?? 0) + list + value.slice(selectionEnd ?? 0));
    }
  }

  protected onFocusout({ target }: Event): void {
    // Buttons lose the focus too, even as they go away.
    if (target instanceof HTMLInputElement) {
      this.onLeave();
    }
  }

  protected onLeave(): void {
    this.add(this.text.value);
    this.onTouched();
  }

  /** What can't be added stays in the field, to be corrected: with its comma, so that the next entry isn't typed onto it. */
  protected add(list: string): void {
    const entries = this.entriesIn(list);
    const fresh = entries.length > 1 ? entries.filter((entry) => !this.tags().includes(entry)) : entries;
    const rest = fresh.filter((entry) => {
      const isRefused = !!this.slipIn(entry);
      if (!isRefused) {
        this.change([...this.tags(), entry]);
      }
      return isRefused;
    });
    this.text.setValue(rest.map((entry) => `${entry},`).join(' '));
  }

  /** What stands against the first entry that can't become a tag. */
  protected slipIn(list: string): ValidationErrors | null {
    const isNew = FormValidators.notIncludedIn(this.tags());
    for (const entry of this.entriesIn(list)) {
      const slip = this.judge(entry) ?? isNew(new FormControl(entry));
      if (slip) return slip;
    }
    return null;
  }

  private entriesIn(list: string): string[] {
    const texts = list.split(this.separator).map((text) => text.trim());
    return [...new Set(texts.filter(Boolean))];
  }

  private change(tags: string[]): void {
    this.tags.set(tags);
    this.text.updateValueAndValidity();
    this.onChange(tags);
    this.onTouched();
  }
}
