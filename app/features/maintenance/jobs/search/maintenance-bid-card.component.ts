/*
 * Draws one job as a card with picture, status, title, place, time left and size. Picture and
 * status are derived from the bid, so they follow when another bid object is set. A click on the
 * title writes the job's id into the two-way `selected`; the button's pressed state and the class
 * on the host both come from comparing that id with the card's own.
 */
import { ChangeDetectionStrategy, Component, computed, input, model } from '@angular/core';
import type { EStatusOptions } from '@app/ui/display/status/e-status-options';
import { EStatusComponent } from '@app/ui/display/status/e-status.component';
import { TimeHoursLeftPipe } from '@app/ui/services/dates/time-hours-left.pipe';
import { AvatarUrlPipe } from '@app/ui/services/media/avatar-url.pipe';
import { ImageSize } from '@app/ui/services/media/image-size';
import { maintenanceJobSizeShortI18n } from '../../api/maintenance-labels';
import { expiryOf } from '../api/bid-expiry';
import type { MaintenanceBid } from '../api/maintenance-bid';
import { MaintenanceBidCardStatus, MaintenanceBidHelper } from '../api/maintenance-bid.helper';

/**
 * The word on the screen is not always that of the code: Submitted is shown as "Requested".
 */
const statuses: EStatusOptions<MaintenanceBidCardStatus> = {
  [MaintenanceBidCardStatus.New]: { text: $localize`New`, color: 'primary' },
  [MaintenanceBidCardStatus.Viewed]: { text: $localize`Viewed`, color: 'inactive' },
  [MaintenanceBidCardStatus.Submitted]: { text: $localize`Requested`, color: 'progress' },
};

/** A job among others. */
@Component({
  selector: 'maintenance-bid-card',
  changeDetection: ChangeDetectionStrategy.OnPush,
  imports: [AvatarUrlPipe, EStatusComponent, TimeHoursLeftPipe],
  template: `
    @let job = bid();
    <div class="picture">
      @if (picture(); as picture) {
        <img alt="" loading="lazy" [src]="picture | avatarUrl: picture.type : ImageSize.Preview" />
      } @else {
        <i aria-hidden="true" class="ri-tools-line"></i>
      }
      <e-status [options]="statuses" [status]="status()" />
    </div>
    <h2>
      <button
        data-test="job"
        type="button"
        [id]="'job-' + job.id"
        [attr.aria-pressed]="selected() === job.id"
        (click)="selected.set(job.id)"
      >
        {{ job.maintenance_request.title }}
      </button>
    </h2>
    <p>{{ job.maintenance_request.property.cityAddress }}</p>
    <dl>
      <div>
        <dt i18n>Time left</dt>
        <dd data-test="time-left"><i aria-hidden="true" class="ri-timer-line"></i>{{ expiryOf(job) | timeHoursLeft }}</dd>
      </div>
      <div>
        <dt i18n>Size</dt>
        <dd data-test="size"><i aria-hidden="true" class="ri-hammer-line"></i>{{ sizes[job.size] }}</dd>
      </div>
    </dl>
  `,
  styleUrl: './maintenance-bid-card.component.css',
  host: { '[class.is-selected]': 'selected() === bid().id' },
})
export class MaintenanceBidCardComponent {
  /**
   * Its id also becomes part of the button's element id, as `job-` and the id. The search page
   * finds the card by it when the focus has to come back, so the two must change together.
   */
  readonly bid = input.required<MaintenanceBid>();
  /**
   * The id selected in the whole list, not a flag for this card. The comparison is strict, so it
   * must have the same type as the bid's id; null and undefined mark no card.
   */
  readonly selected = model<MaintenanceBid['id'] | null>();

  /**
   * Templates see only members of their class, so the imported enum, function and labels are
   * repeated as fields.
   */
  protected readonly ImageSize = ImageSize;
  protected readonly expiryOf = expiryOf;
  protected readonly sizes = maintenanceJobSizeShortI18n;
  protected readonly statuses = statuses;
  /**
   * Undefined when the gallery is empty, and then the template draws an icon in its place.
   */
  protected readonly picture = computed(() => this.bid().maintenance_request.gallery[0]);
  /**
   * `follow` on the search page compares this same status to find out whether a card is out of
   * date.
   */
  protected readonly status = computed(() => MaintenanceBidHelper.getStatus(this.bid()));
}
