/*
 * Chooses at most one yes-or-no question for a property and binds it to the control of that name
 * in the parent's group. The choice is computed from the country, the state and whether it is a
 * single-family home, so the template follows when one of these inputs changes.
 */
import { ChangeDetectionStrategy, Component, booleanAttribute, computed, input } from '@angular/core';
import type { FormGroup } from '@angular/forms';
import { Country } from '@app/core/model/country';
import { UsState, usStateOptions } from '@app/ui/forms/options/us-state.options';
import { ControlRadioPointComponent } from '@app/ui/forms/choices/control-radio-point.component';
import { PicklineFormsModule } from '@app/ui/forms/pickline-forms.module';

/** What insurers of renters ask. It depends on the state, and may stay unanswered. */
@Component({
  selector: 'property-edit-insurance',
  changeDetection: ChangeDetectionStrategy.OnPush,
  imports: [ControlRadioPointComponent, PicklineFormsModule],
  template: `
    @if (question(); as question) {
      <p class="pkl-label" [id]="question.control">{{ question.text }}</p>
      <control-radio-group
        deselect
        [attr.aria-labelledby]="question.control"
        [formControl]="$any(parentFormGroup().controls[question.control])"
        [name]="question.control"
      >
        <control-radio-point i18n [key]="true">Yes</control-radio-point>
        <control-radio-point i18n [key]="false">No</control-radio-point>
      </control-radio-group>
    }
  `,
  styles: `
    /* No question, no gap. */
    :host:empty {
      display: none;
    }
  `,
})
export class PropertyEditInsuranceComponent {
  /** Holds the answers. */
  readonly parentFormGroup = input.required<FormGroup>();
  /**
   * The transform lets the bare attribute count as true.
   */
  readonly isSingleFamily = input(false, { transform: booleanAttribute });
  readonly country = input.required<string | null | undefined>();
  /** As a code or by its name. */
  readonly state = input.required<string | null | undefined>();

  protected readonly question = computed(() => {
    // The rules below are about US states, so another country, or none yet, ends in no question.
    if (this.country() !== Country.USA) return undefined;
    const typed = this.state()?.toLowerCase();
    // Compares code and name without regard to case: an option named Alabama is found by 'ALABAMA'
    // as well. An empty or unknown state finds no option and gives undefined.
    const state = usStateOptions.find(({ key, value }) => [key, value].some((name) => name.toLowerCase() === typed))?.key;
    // Comes first, so in these states masonry is asked even of a single-family home, in place of
    // the mobile home question.
    if (state === UsState.NorthCarolina || state === UsState.Alabama) {
      return { control: 'insurance_is_construction_type_masonry', text: $localize`Is the building made of masonry?` };
    }
    return this.isSingleFamily() ? { control: 'insurance_is_mobile_home', text: $localize`Is it a mobile home?` } : undefined;
  });
}
