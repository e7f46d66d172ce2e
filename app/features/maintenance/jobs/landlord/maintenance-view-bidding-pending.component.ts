/*
 * Shown while a job is posted and has no offers: it names the size asked for and lets the landlord
 * cancel. The request comes in from the parent, its bid is derived from it, and cancelling hands
 * the ids of both to the bid action service.
 */
import { ChangeDetectionStrategy, Component, computed, inject, input } from '@angular/core';
import { LinkDirective } from '@app/ui/buttons/link.directive';
import type { MaintenanceRequest } from '../../api/maintenance';
import { maintenanceJobSizeI18n } from '../../api/maintenance-labels';
import { MaintenanceBidActionService } from './maintenance-bid-action.service';

/** While nobody has bid yet. */
@Component({
  selector: 'maintenance-view-bidding-pending',
  changeDetection: ChangeDetectionStrategy.OnPush,
  imports: [LinkDirective],
  template: `
    @let job = bid();
    <h3 data-test="bidding-pending-title" i18n>Service Pros requested</h3>
    <p i18n>
      Size: <b data-test="bidding-size">{{ sizes[job.size] }}</b>
    </p>
    <hr />
    <p data-test="bidding-pending-description" i18n>
      We’re constantly scanning all Service Pros to the ones that match your request. You can adjust your request by canceling this one and
      creating a new one.
    </p>
    <button color="danger" data-test="cancel" i18n link type="button" (click)="onCancelRequestClick()">Cancel request</button>
  `,
  styleUrl: './bidding-stub.css',
})
export class MaintenanceViewBiddingPendingComponent {
  readonly item = input.required<MaintenanceRequest>();

  private readonly bidActionService = inject(MaintenanceBidActionService);
  protected readonly sizes = maintenanceJobSizeI18n;
  /**
   * The assertion rests on the parent, which renders this component only in its Pending state, and
   * biddingState gives that only when a bid exists. Without one, reading job.size in the template
   * would throw.
   */
  protected readonly bid = computed(() => this.item().bid!);

  /**
   * Nothing is changed or awaited here, so the view moves on only when the parent passes another
   * item.
   */
  protected onCancelRequestClick(): void {
    void this.bidActionService.cancelRequest(
      this.item().id,
      this.bid().id,
      $localize`Are you sure you would like to continue? After this request is canceled it will no longer be shown to any Service Pros.`,
    );
  }
}
