/*
 * Draws a card for each roommate on the lease, with contact facts and badges for a missing policy
 * or signature. The cards are computed from the two inputs, so a new list of roommates or a
 * changed lease status redraws them. Their number goes to the panel, which has its own text for a
 * lease without roommates.
 */
import { ChangeDetectionStrategy, Component, computed, input } from '@angular/core';
import type { LeaseRoommate, LeaseStatus } from '@app/features/leases/api/lease';
import { LeaseMoveInHelper } from '@app/features/leases/api/lease-move-in.helper';
import { LeaseRules } from '@app/features/leases/api/lease-rules';
import { LeasePanelComponent } from '@app/features/leases/shared/view/lease-panel.component';
import { BadgeComponent } from '@app/ui/display/status/badge.component';
import { PhoneMaskPipe } from '@app/ui/forms/phone/phone-mask.pipe';
import { type Fact, FactsComponent } from '@app/ui/patterns/view/facts.component';

/** Who stands on the lease, and what the landlord still waits for. */
@Component({
  selector: 'rental-view-tenant-information',
  changeDetection: ChangeDetectionStrategy.OnPush,
  imports: [BadgeComponent, FactsComponent, LeasePanelComponent],
  template: `
    <lease-panel
      empty="No roommates added"
      heading="Tenant information"
      hint="Tenant does not have any roommates."
      i18n-empty
      i18n-heading
      i18n-hint
      icon="ri-group-line"
      [count]="cards().length"
    >
      @for (card of cards(); track card.id) {
        <section>
          <h3>
            {{ card.name }}
            @if (card.mustInsure) {
              <badge color="warning" data-test="insurance-required-tooltip" i18n>Insurance required</badge>
            }
            @if (card.mustSign) {
              <badge color="warning" data-test="signature-required-tooltip" i18n>Signature required</badge>
            }
          </h3>
          <facts [facts]="card.facts" />
        </section>
      }
    </lease-panel>
  `,
  styles: `
    section + section {
      margin-top: var(--space-4);
      padding-top: var(--space-4);
      border-top: 1px solid var(--line);
    }

    h3 {
      display: flex;
      flex-wrap: wrap;
      gap: var(--space-2);
      margin-bottom: var(--space-2);
      font-size: var(--text-md);
    }
  `,
})
export class RentalViewTenantInformationComponent {
  readonly roommates = input.required<readonly LeaseRoommate[]>();
  /**
   * Needed besides the roommates because whether insurance is still pending depends on the lease's
   * status as well as on the person.
   */
  readonly rentalStatus = input.required<LeaseStatus>();

  /**
   * Does the rule checks and formatting once per change of the inputs, not at every check of the
   * template. An empty list gives no cards and a count of 0.
   */
  protected readonly cards = computed(() =>
    this.roommates().map((roommate) => {
      // Either may be missing. The facts below then pass the empty value on instead of building a
      // link around it; a present phone is masked for reading, while its link takes the unmasked
      // value behind a plus sign.
      const { email, phone } = roommate.contact;
      return {
        id: roommate.id,
        name: roommate.name,
        mustInsure: LeaseRules.isInsurancePending(roommate, this.rentalStatus()),
        mustSign: !LeaseMoveInHelper.hasSignedAgreement(roommate),
        facts: [
          { label: $localize`Email`, value: email, href: email && `mailto:${email}`, test: 'rommate-email' },
          {
            label: $localize`Work Phone`,
            value: phone && PhoneMaskPipe.transform(phone),
            href: phone && `tel:+${phone}`,
            test: 'rommate-phone',
          },
        ] satisfies Fact[],
      };
    }),
  );
}
