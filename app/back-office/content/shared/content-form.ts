/*
 * Builds a reactive form from the field table of a content type and keeps its required rules in
 * line with three things: the status, the optional block and whether a draft is being saved. A
 * loaded record goes through read, which updates that state and returns the values without writing
 * them to the controls. Validators do not follow the state by themselves, so askAgain has to run
 * after a change to it.
 */
import { signal } from '@angular/core';
import { type AbstractControl, FormControl, FormGroup, type ValidatorFn, Validators } from '@angular/forms';
import { FormValidators } from '@app/ui/forms/validation/validators/form-validators';
import { RichTextValidators } from '@app/ui/forms/validation/validators/rich-text-validators';
import { type ContentField, type ContentRecord, type ContentType, WebinarStatus, isEmptyValue, valueAt } from '../api/content-type';
import { embedAddress } from '../api/embed-code';

/**
 * The key stays the full dotted one, even where the control sits in an inner group.
 */
export interface FormField extends ContentField {
  key: string;
  control: FormControl<unknown>;
}

/** The fields of a type. Those of "details.url" and the like stand in a group of their own. */
export class ContentForm {
  readonly group = new FormGroup<Record<string, AbstractControl>>({});
  readonly fields: readonly FormField[];
  /** Whether it has what a record has together, or not at all. */
  readonly hasBlock = signal(false);
  /** What a draft lacks may follow later. */
  isDraft = false;
  /**
   * A new record counts as upcoming, so fields meant for another status stay hidden until read
   * sets it.
   */
  private readonly status = signal(WebinarStatus.Upcoming);

  constructor(private readonly type: ContentType) {
    this.fields = Object.entries(type.fields).map(([key, field]) => {
      const control = new FormControl<unknown>(emptyOf(field), rulesOf(field));
      const [part, inner] = key.split('.') as [string, string?];
      // "details.url" creates the group details, and "details.text" then joins it. A plain field
      // must not be called details as well, because the cast expects a group there. Keys have at
      // most two parts.
      if (!inner) this.group.addControl(part, control);
      else if (this.group.contains(part)) (this.group.get(part) as FormGroup).addControl(inner, control);
      else this.group.addControl(part, new FormGroup({ [inner]: control }));
      return { ...field, key, control };
    });
    // The controls start without the required rule, which is added here.
    this.askAgain();
  }

  /** Fields of another status have no place in the form. */
  isShown({ status }: ContentField): boolean {
    return !status || status === this.status();
  }

  isInBlock({ key }: { key: string }): boolean {
    return !!this.type.block?.keys.includes(key);
  }

  /** What it holds of a record. */
  read(record: ContentRecord): object {
    if (this.type.isRecorded) this.status.set(record.status as WebinarStatus);
    // One filled field is enough for the block to count as present.
    this.hasBlock.set(this.fields.some((field) => this.isInBlock(field) && !isEmptyValue(valueAt(record, field.key))));
    // Comes after both signals are set, because the required rules are worked out from them.
    this.askAgain();
    const held: Record<string, unknown> = {};
    for (const { key, ...field } of this.fields) {
      const [part, inner] = key.split('.') as [string, string?];
      const value = valueAt(record, key) ?? emptyOf(field);
      // Object(undefined) gives an empty object, so the first inner key starts the group and later
      // ones are added: url and text end up together under details.
      held[part] = inner ? { ...Object(held[part]), [inner]: value } : value;
    }
    return held;
  }

  toggleBlock(): void {
    this.hasBlock.update((has) => !has);
    // The signal is already switched, so turning the block on fills in the first option of a
    // field, and turning it off leaves null.
    for (const field of this.fields) if (this.isInBlock(field)) field.control.reset((this.hasBlock() && field.options?.[0]?.key) || null);
    // Has to follow the loop, because reset marks controls as pristine and the change would
    // otherwise not count as one.
    this.group.markAsDirty();
    this.askAgain();
  }

  /** Asks for less while a draft is saved. */
  async asDraft(save: () => Promise<unknown>): Promise<void> {
    this.isDraft = true;
    this.askAgain();
    try {
      await save();
    } finally {
      // Runs after a failed save too; otherwise the next publication would be checked by the
      // looser draft rules.
      this.isDraft = false;
      this.askAgain();
    }
  }

  /**
   * While a draft is saved, the name alone is required. Otherwise block fields are required only
   * if the block is present. Optional and hidden fields are exempt in both cases.
   */
  private isNeeded(key: string, field: ContentField): boolean {
    if (field.isOptional || !this.isShown(field)) return false;
    return this.isDraft ? key === this.type.nameKey : !this.isInBlock({ key }) || this.hasBlock();
  }

  private askAgain(): void {
    for (const { control, key, ...field } of this.fields) {
      // Adding the same function twice has no effect, and removal works by reference, so this can
      // be repeated freely.
      if (this.isNeeded(key, field)) control.addValidators(Validators.required);
      else control.removeValidators(Validators.required);
      // Changed validators take effect with this call. It emits nothing, so listeners such as the
      // address proposal do not take it for an entry.
      control.updateValueAndValidity({ emitEvent: false });
    }
  }
}

/** "All countries" and the like stand for none. */
export const emptyOf = ({ options }: ContentField): '' | null => (options?.[0]?.key === '' ? '' : null);

/**
 * The kinds rich and embed must state a max. Plain and long text fall back to 255, and kinds not
 * named here get no rule of their own.
 */
function rulesOf({ kind, max }: ContentField): ValidatorFn[] {
  if (kind === 'url') return [FormValidators.url, Validators.maxLength(2000)];
  if (kind === 'rich') return [RichTextValidators.maxCharacters(max!)];
  // An empty value passes, as the required rule decides about that.
  if (kind === 'embed')
    return [Validators.maxLength(max!), ({ value }) => (!value || embedAddress(String(value)) ? null : { embedCode: true })];
  return kind === 'text' || kind === 'long' ? [Validators.maxLength(max ?? 255)] : [];
}
