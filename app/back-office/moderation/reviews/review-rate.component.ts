/*
 * Draws a rate as a row of filled and empty stars, which are hidden from screen readers in favour
 * of one label on the host.
 */
import { ChangeDetectionStrategy, Component, input } from '@angular/core';
import { ReviewConfig } from '@app/features/contacts/professional/api/review-config';

/** How content a landlord is, as stars. */
@Component({
  selector: 'review-rate',
  changeDetection: ChangeDetectionStrategy.OnPush,
  template: `
    @for (star of stars; track star) {
      <i aria-hidden="true" [class]="star <= rate() ? 'ri-star-fill' : 'ri-star-line'"></i>
    }
  `,
  styles: `
    :host {
      color: var(--brand);
      white-space: nowrap;
    }
  `,
  host: { role: 'img', '[attr.aria-label]': 'label()' },
})
export class ReviewRateComponent {
  readonly rate = input.required<number>();

  /**
   * Counts from 1, so a rate of 3.5 fills three stars: 4 <= 3.5 is false.
   */
  protected readonly stars = Array.from({ length: ReviewConfig.MAX_RATE }, (_, index) => index + 1);
  protected readonly label = () => $localize`${this.rate()}:rate: of ${ReviewConfig.MAX_RATE}:most: stars`;
}
