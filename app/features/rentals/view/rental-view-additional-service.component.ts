/*
 * Gathers the extra services for a lease, rent reporting and a moving company, in one panel. Each
 * service has its own condition computed from the rental, and the count derived from both decides
 * whether the panel is drawn at all. A further service therefore needs its condition, its place in
 * the template and its share in the count.
 */
import { ChangeDetectionStrategy, Component, computed, inject, input } from '@angular/core';
import { FeatureFlagKey } from '@app/back-office/system/api/feature-flag-key';
import { featureFlagSignal } from '@app/core/flags/feature-flag-signal';
import { CreditBureauService } from '@app/features/credit-bureaus/api/credit-bureau.service';
import { CreditBureauViewComponent } from '@app/features/credit-bureaus/shared/credit-bureau-view.component';
import type { Lease } from '@app/features/leases/api/lease';
import { LeasePanelComponent } from '@app/features/leases/shared/view/lease-panel.component';
import { MovingOfferService } from '@app/features/moving/api/moving-offer.service';
import { RentalViewMovingCompanyComponent } from '@app/features/moving/shared/rental-view-moving-company.component';

/** What can be had for a rental beside it. */
@Component({
  selector: 'rental-view-additional-service',
  changeDetection: ChangeDetectionStrategy.OnPush,
  imports: [CreditBureauViewComponent, LeasePanelComponent, RentalViewMovingCompanyComponent],
  template: `
    @if (count()) {
      <lease-panel empty="" heading="Additional services" i18n-heading icon="ri-service-line" [count]="count()">
        @if (isReportable()) {
          <credit-bureau-view [rental]="rental()" />
        }
        @if (isMoving()) {
          <rental-view-moving-company [id]="rental().id" />
        }
      </lease-panel>
    }
  `,
  styles: `
    credit-bureau-view,
    rental-view-moving-company {
      padding: var(--space-3) 0;

      & + & {
        border-top: 1px solid var(--line);
      }
    }
  `,
})
export class RentalViewAdditionalServiceComponent {
  readonly rental = input.required<Lease>();

  private readonly creditBureauService = inject(CreditBureauService);
  private readonly movingOfferService = inject(MovingOfferService);
  /**
   * Kept as a signal and read inside the computed below, so a change of the flag shows or hides
   * rent reporting without a reload.
   */
  private readonly isFeatureOn = featureFlagSignal(FeatureFlagKey.CreditBureaus);

  /** Whoever pays for it already can end it, also when it is no longer offered. */
  protected readonly isReportable = computed(
    () =>
      this.creditBureauService.hasSubscription(this.rental()) ||
      (this.isFeatureOn() && this.creditBureauService.isAvailable(this.rental())),
  );
  /**
   * Does not depend on the credit bureau flag, so the panel can appear for the moving offer alone.
   */
  protected readonly isMoving = computed(() => this.movingOfferService.isOffered(this.rental()));
  /**
   * Turns each condition into 0 or 1. Reporting without a moving offer gives 1 + 0 = 1; with
   * neither, the 0 is falsy and the template leaves out the panel, which is why its empty text can
   * stay blank.
   */
  protected readonly count = computed(() => Number(this.isReportable()) + Number(this.isMoving()));
}
