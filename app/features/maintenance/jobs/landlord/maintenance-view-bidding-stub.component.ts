/*
 * Invites the landlord to post a request as a job when no bid exists for it yet. The button hands
 * the whole request to the bid action service; this component keeps no state of its own.
 */
import { ChangeDetectionStrategy, Component, inject, input } from '@angular/core';
import { BtnDefaultDirective } from '@app/ui/buttons/btn-default.directive';
import type { MaintenanceRequest } from '../../api/maintenance';
import { MaintenanceBidActionService } from './maintenance-bid-action.service';

/** Before anybody was asked. */
@Component({
  selector: 'maintenance-view-bidding-stub',
  changeDetection: ChangeDetectionStrategy.OnPush,
  imports: [BtnDefaultDirective],
  template: `
    <h3 i18n>Nobody to do it yet?</h3>
    <p i18n>Post this request as a job. Service pros who work nearby tell you for how much they would do it, and you choose.</p>
    <button btn-default data-test="post-job" i18n icon="ri-megaphone-line" type="button" (click)="bidActionService.add(item())">
      Post a job
    </button>
  `,
  styleUrl: './bidding-stub.css',
})
export class MaintenanceViewBiddingStubComponent {
  readonly item = input.required<MaintenanceRequest>();

  /**
   * Protected, not private, because the template calls add on it directly.
   */
  protected readonly bidActionService = inject(MaintenanceBidActionService);
}
