/*
 * Turns each dependent of a lease into a card with a name and a list of facts, and shows the cards
 * in a panel. The number of cards is also the panel's count, so an empty list brings up the
 * placeholder.
 */
import { ChangeDetectionStrategy, Component, computed, inject, input } from '@angular/core';
import { PhoneMaskPipe } from '@app/ui/forms/phone/phone-mask.pipe';
import { type Fact, FactsComponent } from '@app/ui/patterns/view/facts.component';
import { DateFormatService } from '@app/ui/services/dates/date-format.service';
import type { LeaseDependent } from '../../api/lease';
import { LeasePanelComponent } from './lease-panel.component';

/** Who lives there beside the tenants. */
@Component({
  selector: 'lease-view-dependent',
  changeDetection: ChangeDetectionStrategy.OnPush,
  imports: [FactsComponent, LeasePanelComponent],
  template: `
    <lease-panel empty="No dependents added" heading="Dependents" i18n-empty i18n-heading icon="ri-contacts-line" [count]="cards().length">
      @for (card of cards(); track $index) {
        <section>
          <h3 [attr.data-test]="card.name">{{ card.name }}</h3>
          <facts [facts]="card.facts" />
        </section>
      }
    </lease-panel>
  `,
  styleUrl: './lease-cards.css',
})
export class LeaseViewDependentComponent {
  readonly dependents = input.required<readonly LeaseDependent[]>();

  private readonly dateFormatService = inject(DateFormatService);

  /**
   * A missing first or last name is dropped before joining, so no stray space remains. `&&` passes
   * an empty email, phone or birthday on as it is, without formatting it or building a link. The
   * phone link puts a plus before the stored number, 15551234567 giving tel:+15551234567, so the
   * number has to include its country code but no plus.
   */
  protected readonly cards = computed(() =>
    this.dependents().map(({ firstName, lastName, email, phone, relation, birthday }) => ({
      name: [firstName, lastName].filter(Boolean).join(' '),
      facts: [
        { label: $localize`Email`, value: email, href: email && `mailto:${email}`, test: 'email-description' },
        {
          label: $localize`Work Phone`,
          value: phone && PhoneMaskPipe.transform(phone),
          href: phone && `tel:+${phone}`,
          test: 'phone-number-description',
        },
        { label: $localize`Relation`, value: relation, test: 'emergency-relationship-description' },
        { label: $localize`Date of birth`, value: birthday && this.dateFormatService.format(birthday, 'date'), test: 'birth-description' },
      ] satisfies Fact[],
    })),
  );
}
