/*
 * Puts the name found on the document into a single row and hands it, with all attempts, to the
 * shared section component, which decides whether the row or a banner appears.
 */
import { ChangeDetectionStrategy, Component, computed, input } from '@angular/core';
import { FactsComponent } from '@app/ui/patterns/view/facts.component';
import type { IdentityAttempt } from '../api/staff-verification';
import { VerificationViewStripeSectionComponent } from './verification-view-stripe-section.component';

/** Whose document the payment provider has seen. */
@Component({
  selector: 'verification-view-stripe-document',
  changeDetection: ChangeDetectionStrategy.OnPush,
  imports: [FactsComponent, VerificationViewStripeSectionComponent],
  template: `
    <verification-view-stripe-section
      data-test="document-section"
      i18n-sectionName
      icon="ri-passport-line"
      sectionName="Document verification"
      [items]="items()"
    >
      <facts [facts]="facts()" />
    </verification-view-stripe-section>
  `,
})
export class VerificationViewStripeDocumentComponent {
  readonly items = input.required<readonly IdentityAttempt[]>();

  /**
   * Read from the newest attempt alone. The optional steps matter because the row is built even
   * when the attempt has no report, and then its value is undefined.
   */
  protected readonly facts = computed(() => [
    { label: $localize`Name on the document`, value: this.items()[0]?.stripe_report?.document?.name, test: 'document-name' },
  ]);
}
