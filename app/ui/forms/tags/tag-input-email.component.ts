/*
 * Collects addresses as tags and acts as a validator of its own form control, so that text left in
 * the field counts as well as the tags. The isTyping flag decides how much of that text validate()
 * looks at: input sets it, and adding takes it back. After each switch the forms library is asked
 * to validate again, because the tags themselves may not have changed.
 */
import { ChangeDetectionStrategy, Component, NgModule, forwardRef } from '@angular/core';
import { FormControl, NG_VALIDATORS, ReactiveFormsModule, type ValidationErrors, type Validator, Validators } from '@angular/forms';
import { ChipItemComponent } from '../choices/chip-item.component';
import { FieldFrameComponent } from '../controls/field-frame.component';
import { FieldInputDirective } from '../controls/field-input.directive';
import { PicklineLabelDirective } from '../controls/pickline-label.directive';
import { TagsControlBase, provideTagsControl } from './tags-control-base';

/** A list of e-mail addresses. An address with a slip keeps the form from being sent without it. */
@Component({
  selector: 'tag-input-email',
  changeDetection: ChangeDetectionStrategy.OnPush,
  imports: [ChipItemComponent, FieldFrameComponent, FieldInputDirective, ReactiveFormsModule],
  templateUrl: './tag-input-email.component.html',
  styleUrl: './tag-input-email.component.css',
  host: { class: 'pkl-form pkl-keystead' },
  hostDirectives: [{ directive: PicklineLabelDirective, inputs: ['label', 'labelStyle'] }],
  providers: [
    ...provideTagsControl(() => TagInputEmailComponent),
    { provide: NG_VALIDATORS, useExisting: forwardRef(() => TagInputEmailComponent), multi: true },
  ],
})
export class TagInputEmailComponent extends TagsControlBase implements Validator {
  protected override readonly separator = /[\s,;]+/;
  private isTyping = false;
  private onValidatorChange = () => {};

  /** Nobody is told of a slip in an address that they are still typing. */
  validate(): ValidationErrors | null {
    const { value } = this.text;
    // While typing, the last unfinished word is cut off: "bad@, dan@demo" is judged as "bad@, "
    // and still fails for its first entry.
    return this.slipIn(this.isTyping ? value.replace(/[^\s,;]+$/, '') : value);
  }

  registerOnValidatorChange(onValidatorChange: () => void): void {
    this.onValidatorChange = onValidatorChange;
  }

  protected override judge(text: string): ValidationErrors | null {
    return Validators.email(new FormControl(text));
  }

  protected override onInput(event: Event): void {
    this.isTyping = true;
    // The flag must be set by now, as validate() reads it. The base class comes last, since a
    // separator makes it call add(), which ends the typing.
    this.onValidatorChange();
    super.onInput(event);
  }

  protected override add(list: string): void {
    if (list) {
      super.add(list);
      this.isTyping = false;
      // The base class sets the leftover text after its last onChange. Until this call, the form's
      // verdict may rest on the older text, in which an entry just added counts as a duplicate.
      this.onValidatorChange();
    }
  }
}

@NgModule({ imports: [TagInputEmailComponent], exports: [TagInputEmailComponent] })
export class TagInputEmailModule {}
