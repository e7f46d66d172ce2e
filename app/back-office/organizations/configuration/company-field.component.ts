/*
 * Draws the input that suits the kind of a field and binds it to a control that the caller made.
 * It holds no value itself: what is typed, and whether it is valid, lives in that control. A field
 * without a kind gets a plain text input.
 */
import { ChangeDetectionStrategy, Component, input } from '@angular/core';
import type { FormControl } from '@angular/forms';
import { PicklineFormsModule } from '@app/ui/forms/pickline-forms.module';
import type { CompanyField } from '../api/company-fields';

/** The control that fits a value of an organization. */
@Component({
  selector: 'company-field',
  changeDetection: ChangeDetectionStrategy.OnPush,
  imports: [PicklineFormsModule],
  template: `
    @switch (field().kind) {
      @case ('switch') {
        <pickline-switch [attr.data-test]="key()" [formControl]="control()">{{ field().label }}</pickline-switch>
      }
      @case ('number') {
        <pickline-number validationField [attr.data-test]="key()" [formControl]="control()" [label]="field().label" [name]="key()" />
      }
      @case ('secret') {
        <pickline-password
          autocomplete="off"
          validationField
          [attr.data-test]="key()"
          [formControl]="control()"
          [label]="field().label"
          [name]="key()"
        />
      }
      @case ('select') {
        <pickline-select
          validationField
          [attr.data-test]="key()"
          [formControl]="control()"
          [label]="field().label"
          [options]="field().options ?? []"
        />
      }
      @default {
        <pickline-input validationField [attr.data-test]="key()" [formControl]="control()" [label]="field().label" [name]="key()" />
      }
    }
  `,
})
export class CompanyFieldComponent {
  /**
   * Belongs to the form of the parent, so an edit here is part of what that form saves.
   */
  readonly control = input.required<FormControl<unknown>>();
  /**
   * Its options matter to a select alone, and a select without them has an empty list.
   */
  readonly field = input.required<CompanyField>();
  /**
   * Marks the input for tests in each case, and is also its name, except for a switch or a select.
   */
  readonly key = input.required<string>();
}
