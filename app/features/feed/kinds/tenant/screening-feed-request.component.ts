/*
 * Lets the applicant cancel a requested screening report or go on to its next step. The link, its
 * visibility and the cancellation all draw on the entry's details, and the cancel button stays
 * even where the link is hidden.
 */
import { ChangeDetectionStrategy, Component, computed, inject, input } from '@angular/core';
import { RouterLinkDirective } from '@app/core/links/router-link.directive';
import { ScreeningActionService } from '@app/features/screening/api/screening-action.service';
import { ScreeningPackageType } from '@app/features/screening/api/screening-package-type';
import { TenantScreeningRoute } from '@app/features/screening/api/tenant-screening-route';
import { BtnDefaultDirective } from '@app/ui/buttons/btn-default.directive';
import { BtnDirective } from '@app/ui/buttons/btn.directive';
import type { FeedItem } from '../../api/feed-item';

/** A report waits for the applicant: go on with it, or say no. */
@Component({
  selector: 'screening-feed-request',
  changeDetection: ChangeDetectionStrategy.OnPush,
  imports: [BtnDefaultDirective, BtnDirective, RouterLinkDirective],
  template: `
    <button btn-default color="master" data-test="cancel-request" i18n size="sm" type="button" (click)="cancel()">Cancel request</button>
    @if (canContinue()) {
      <a btn i18n size="sm" [routerLink]="link()">Continue</a>
    }
  `,
  styleUrl: '../../shared/feed-buttons.css',
})
export class ScreeningFeedRequestComponent {
  readonly item = input.required<FeedItem>();
  readonly answered = input.required<() => void>();

  private readonly screeningActionService = inject(ScreeningActionService);

  /**
   * Only this one package type hides the link; an entry without a package type can still continue.
   */
  protected readonly canContinue = computed(() => this.item().details['screening_package_type'] !== ScreeningPackageType.RentPrepSmartMove);
  /**
   * Details are converted to what the route takes: a string id, a numeric application_id and a
   * real boolean, so an absent verification flag becomes false.
   */
  protected readonly link = computed(() => {
    const { screening_id, application_id, screening_is_awaiting_renter_identity_verification: isAsked } = this.item().details;
    return TenantScreeningRoute.Next({
      id: String(screening_id),
      application_id: Number(application_id),
      is_awaiting_renter_identity_verification: !!isAsked,
    });
  });

  protected async cancel(): Promise<void> {
    // The host hears of it only if decline resolves to a truthy value; otherwise the entry stays
    // unanswered.
    if (await this.screeningActionService.decline(String(this.item().details['screening_id']))) this.answered()();
  }
}
