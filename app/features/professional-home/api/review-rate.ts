import { ReviewConfig } from '@app/features/contacts/professional/api/review-config';

/** In whole percent. Halves go upward, as they are written: 4.025 is 81. */
export const reviewRate = (average: number | null | undefined): number =>
  Math.round(Number((((average ?? 0) * 100) / ReviewConfig.MAX_RATE).toFixed(6)));
