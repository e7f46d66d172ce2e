/*
 * Shows the home a lease is for, followed by the banners on agreements and insurance. The lease
 * comes from the parent, as do the tenant and the answer to whether insurance is available. A
 * lease may come without its property, and then a sentence about missing access takes the place of
 * the details. The insurance banner needs two things at once: insurance has to be available, and
 * the status of the lease has to fit.
 */
import { ChangeDetectionStrategy, Component, computed, inject, input } from '@angular/core';
import { PropertyDetailsInfoComponent } from '@app/features/properties/pickers/property-details-info.component';
import { MediaService } from '@app/ui/services/viewport/media.service';
import { LeaseAgreementBannerComponent } from '../../agreements/lease-agreement-banner.component';
import { type Lease, LeaseStatus, LeaseStatusHelper } from '../../api/lease';
import { LeaseInsuranceBannerComponent } from '../insurance/lease-insurance-banner.component';

/** For which home a lease is, and what its tenants have signed and insured. */
@Component({
  selector: 'lease-view-home',
  changeDetection: ChangeDetectionStrategy.OnPush,
  imports: [LeaseAgreementBannerComponent, LeaseInsuranceBannerComponent, PropertyDetailsInfoComponent],
  template: `
    <section>
      <h2 i18n>Property</h2>
      @if (lease().property; as property) {
        <property-details-info [property]="property" [tooltipDirection]="isMobile() ? 'top' : 'bottom'" [unit]="lease().unit" />
      } @else {
        <p i18n>You have no access to properties. Ask the owner of the account for it.</p>
      }
    </section>

    <lease-agreement-banner [lease]="lease()" [tenantId]="tenantId()" />
    @if (isInsuranceAvailable() && isAhead()) {
      <lease-insurance-banner [lease]="lease()" />
    }
  `,
  styles: `
    :host {
      display: block;
      padding: 0 var(--space-5) var(--space-5);
    }

    section {
      padding-top: var(--space-4);
      border-top: 1px solid var(--line);

      > p {
        margin: 0;
        color: var(--muted);
      }
    }

    h2 {
      margin-bottom: var(--space-3);
      font-size: var(--text-md);
    }

    @media (max-width: 767.98px) {
      :host {
        padding: 0 var(--space-4) var(--space-4);
        border-bottom: 1px solid var(--line);
      }

      section {
        border: 0;
      }
    }
  `,
})
export class LeaseViewHomeComponent {
  readonly lease = input.required<Lease>();
  /**
   * Passed on to the agreement banner; nothing else here depends on the tenant.
   */
  readonly tenantId = input.required<string>();
  readonly isInsuranceAvailable = input.required<boolean>();

  /**
   * A signal of the media service, called in the template, so the tooltip changes sides when the
   * viewport does.
   */
  protected readonly isMobile = inject(MediaService).isMobile;
  /**
   * True for what the helper counts as active, and for a lease still to begin, which is compared
   * by itself. A draft or an ended lease gets no insurance banner, even where insurance is
   * available.
   */
  protected readonly isAhead = computed(() => {
    const { lease_status } = this.lease();
    return LeaseStatusHelper.isActive(lease_status) || lease_status === LeaseStatus.Future;
  });
}
