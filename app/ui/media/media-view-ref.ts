import { Subject } from 'rxjs';

/** One opening of the viewer: what its slides hear of it. */
export class MediaViewRef {
  /** Another slide is shown. */
  readonly change$ = new Subject<void>();
  readonly close$ = new Subject<void>();
}
