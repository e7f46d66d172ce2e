import { part } from '../../core/feature';
import type { Work } from '../../core/work';

/** Notices what a piece of work has changed, whoever has changed it, and tells those whom it concerns by `work.notify`. */
export const feedNews = part((tell: (work: Work) => void) => ({ tell }));
