/*
 * Gives the forms of the profile their stored values and a way to save. A subclass declares a form
 * whose control names are profile keys; stored reads just those keys, and save passes changes on
 * to the service.
 */
import { Directive, computed, inject, input } from '@angular/core';
import type { FormControl, FormGroup } from '@angular/forms';
import { BusinessProfileService } from '../api/business-profile.service';
import type { ProfessionalProfile } from '../api/professional-profile';

/** What the forms of the profile share: their fields are its own. */
@Directive()
export abstract class BusinessProfileSection {
  readonly profile = input.required<ProfessionalProfile>();

  protected abstract readonly form: FormGroup;
  protected readonly businessProfileService = inject(BusinessProfileService);

  /**
   * Computed on first read, when the subclass has set its form; read during construction, form
   * would still be undefined. Null or missing values become the control's default, while false and
   * '' are kept.
   */
  protected readonly stored = computed((): object => {
    const profile = this.profile() as Record<string, unknown>;
    const controls = Object.entries(this.form.controls as Record<string, FormControl>);
    return Object.fromEntries(controls.map(([name, { defaultValue }]) => [name, profile[name] ?? defaultValue]));
  });

  protected readonly save = (changes: object): Promise<void> => this.businessProfileService.update(changes);
}
