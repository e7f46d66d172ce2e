/*
 * Lists the ID number from the newest attempt's report with its country, inside the shared section
 * component that draws the status and the earlier attempts.
 */
import { ChangeDetectionStrategy, Component, computed, input } from '@angular/core';
import { FactsComponent } from '@app/ui/patterns/view/facts.component';
import type { IdentityAttempt } from '../api/staff-verification';
import { VerificationViewStripeSectionComponent } from './verification-view-stripe-section.component';

/** The end of the Social Security number: nobody here needs more of it. */
@Component({
  selector: 'verification-view-stripe-id-number',
  changeDetection: ChangeDetectionStrategy.OnPush,
  imports: [FactsComponent, VerificationViewStripeSectionComponent],
  template: `
    <verification-view-stripe-section
      data-test="id-number-section"
      i18n-sectionName
      icon="ri-hashtag"
      sectionName="ID number"
      [items]="items()"
    >
      <facts [facts]="facts()" />
    </verification-view-stripe-section>
  `,
})
export class VerificationViewStripeIdNumberComponent {
  readonly items = input.required<readonly IdentityAttempt[]>();

  protected readonly facts = computed(() => {
    // Undefined when the report or the number is missing; an empty string counts as missing too,
    // as both rows test it with !!value.
    const value = this.items()[0]?.stripe_report?.id_number;
    // The two rows appear and vanish together. The country is a fixed text and isn't read from the
    // report.
    return [
      { label: 'SSN', value, isShown: !!value, test: 'ssn' },
      { label: $localize`Country of ID number`, value: $localize`United States`, isShown: !!value },
    ];
  });
}
