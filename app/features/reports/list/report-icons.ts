import type { ReportItem } from '../api/report-item';

export const specialOffer = { icon: 'ri-pushpin-line', title: $localize`Special offer` };

/** Says what a click on it does. */
export const favouriteIcon = ({ is_active }: ReportItem) =>
  is_active ? { icon: 'ri-star-fill', title: $localize`Unmark favourite` } : { icon: 'ri-star-line', title: $localize`Mark as favourite` };
