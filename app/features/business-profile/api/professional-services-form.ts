/*
 * Holds the form for a pro's services and keeps its fields consistent. Another category empties
 * the subcategories, and changes of either decide whether other_text is enabled. A disabled
 * control is not validated and is absent from the group's value, so a text that is not needed
 * cannot block the form.
 */
import { FormControl, FormGroup, Validators } from '@angular/forms';
import { ProfessionalCategory } from '@app/features/professional-categories/api/professional-category';
import { isOtherSubcategory } from '@app/features/professional-categories/api/professional-category-labels';
import type { ProfessionalProfile } from './professional-profile';

const { maxLength, required } = Validators;

/** What somebody does for a living, in the words of our lists, and in their own where those have none. */
export class ProfessionalServicesForm {
  readonly formGroup;

  constructor({ category = null, description, other_text, subcategories }: ProfessionalProfile = {}) {
    this.formGroup = new FormGroup({
      category: new FormControl<ProfessionalCategory | null>(category, required),
      subcategories: new FormControl(subcategories ?? [], { nonNullable: true }),
      other_text: new FormControl(other_text ?? '', { nonNullable: true, validators: [required, maxLength(127)] }),
      description: new FormControl(description ?? '', { nonNullable: true, validators: [required, maxLength(1000)] }),
    });
    const { controls } = this.formGroup;
    let chosen = controls.category.value;
    // valueChanges is silent about the values a control starts with, so the first state is set by
    // hand.
    this.toggleText();
    controls.category.valueChanges.subscribe((value) => {
      // Setting the same category again keeps the chosen subcategories.
      if (value !== chosen) controls.subcategories.setValue([]);
      chosen = value;
      this.toggleText();
    });
    controls.subcategories.valueChanges.subscribe(() => this.toggleText());
  }

  private toggleText(): void {
    const { category, other_text, subcategories } = this.formGroup.controls;
    // With the category Other the text is needed whatever the subcategories are; otherwise one
    // such subcategory is enough.
    const isNeeded = category.value === ProfessionalCategory.Other || subcategories.value.some(isOtherSubcategory);
    if (isNeeded !== other_text.enabled) other_text[isNeeded ? 'enable' : 'disable']();
  }
}
