/*
 * Builds the form for a profession's services and shows them as tags to choose from. The form
 * keeps its text field enabled only while an "other" service is chosen, and the template shows the
 * field by that same flag. Long lists start shortened, with a button to expand them. The parent
 * owns the form and passes it in, so the choices outlive this component.
 */
import { ChangeDetectionStrategy, Component, computed, inject, input, signal } from '@angular/core';
import { FormControl, FormGroup, ReactiveFormsModule, Validators } from '@angular/forms';
import type { ProfessionalProfile } from '@app/features/business-profile/api/professional-profile';
import { ProfessionalCategoriesService } from '@app/features/professional-categories/api/professional-categories.service';
import { isOtherSubcategory } from '@app/features/professional-categories/api/professional-category-labels';
import { LinkDirective } from '@app/ui/buttons/link.directive';
import { ControlRadioGroupComponent } from '@app/ui/forms/choices/control-radio-group.component';
import { ControlRadioTagComponent } from '@app/ui/forms/choices/control-radio-tag.component';
import { PicklineInputComponent } from '@app/ui/forms/controls/pickline-input.component';
import { ValidationFieldDirective } from '@app/ui/forms/validation/validation-field.directive';

export type ServicesForm = ReturnType<typeof servicesForm>;

/**
 * Both controls start from the saved profile. Services default to an empty list, which fails the
 * required rule, so at least one must be chosen. The text may have up to 127 characters.
 */
export function servicesForm({ subcategories, other_text }: ProfessionalProfile) {
  const form = new FormGroup({
    subcategories: new FormControl(subcategories ?? [], { nonNullable: true, validators: Validators.required }),
    other_text: new FormControl(other_text, [Validators.required, Validators.maxLength(127)]),
  });
  // Angular leaves disabled controls out of a group's validity, so the required text can't block
  // the form when no chosen service asks for it.
  const toggleText = (chosen: number[]) => {
    const isNeeded = chosen.some(isOtherSubcategory);
    // Switches only on a real change. The text starts enabled, so with nothing chosen the first
    // call compares false with true and disables it. Without events, the switch does not announce
    // itself as a change of value.
    if (isNeeded !== form.controls.other_text.enabled) form.controls.other_text[isNeeded ? 'enable' : 'disable']({ emitEvent: false });
  };
  // valueChanges does not emit the value a control starts with, so the saved choice needs this
  // first call.
  toggleText(form.controls.subcategories.value);
  form.controls.subcategories.valueChanges.subscribe(toggleText);
  return form;
}

/**
 * How many services show before the list is expanded: indexes 0 to 14. The button appears from the
 * 16th option on.
 */
const FIRST = 15;

/** What exactly a service pro does within the profession. */
@Component({
  selector: 'on-boarding-services',
  changeDetection: ChangeDetectionStrategy.OnPush,
  imports: [
    ControlRadioGroupComponent,
    ControlRadioTagComponent,
    LinkDirective,
    PicklineInputComponent,
    ReactiveFormsModule,
    ValidationFieldDirective,
  ],
  template: `
    <div [formGroup]="form()">
      <control-radio-group
        aria-labelledby="profession_profile_services-title"
        data-test="subcategories"
        formControlName="subcategories"
        name="subcategories"
        type="multiple"
      >
        @for (option of shown(); track option.key) {
          <control-radio-tag [attr.data-test]="option.value" [key]="option.key">{{ option.value }}</control-radio-tag>
        }
      </control-radio-group>
      @if (options().length > first) {
        <button data-test="toggle-services" link type="button" (click)="isExpanded.set(!isExpanded())">
          @if (isExpanded()) {
            <ng-container i18n>Show less</ng-container>
          } @else {
            <ng-container i18n>Show more</ng-container>
          }
        </button>
      }
      @if (form().controls.other_text.enabled) {
        <pickline-input
          data-test="other-text"
          formControlName="other_text"
          i18n-label
          i18n-placeholder
          label="What else do you do?"
          placeholder="Describe your service"
          validationField
        />
      }
    </div>
  `,
  styles: `
    button,
    pickline-input {
      margin-top: var(--space-4);
    }
  `,
})
export class OnBoardingServicesComponent {
  readonly form = input.required<ServicesForm>();
  readonly category = input.required<number>();

  private readonly professionalCategoriesService = inject(ProfessionalCategoriesService);
  protected readonly first = FIRST;
  protected readonly isExpanded = signal(false);
  /**
   * Follows the category input, so another profession brings its own list.
   */
  protected readonly options = computed(() => this.professionalCategoriesService.getSubCategoryOptions(this.category()));
  /** What is chosen stays in sight. */
  protected readonly shown = computed(() => {
    // A control's value is not a signal, so choosing a tag does not recompute the list. It is read
    // afresh when the form, the options or isExpanded change, so collapsing the list counts what
    // was chosen while it was open.
    const chosen = this.form().controls.subcategories.value;
    // With 20 options and the one at index 17 chosen, the collapsed list has 16 tags: the first 15
    // and that one. The original order is kept.
    return this.options().filter(({ key }, index) => this.isExpanded() || index < FIRST || chosen.includes(key));
  });
}
