import { Injectable, inject } from '@angular/core';
import { type RawParams, UIRouter } from '@uirouter/core';
import { type Observable, defer, delay, map, startWith } from 'rxjs';
import { TransitionHookUtil } from './transition-hook.util';

export interface HybridRouteSnapshot {
  data: Record<string, unknown>;
  fragment: string | null;
  params: RawParams;
  /** The declared parameters of the state: one that a screen reads has to be declared there. */
  queryParams: RawParams;
  url: string;
}

/** The current state as screens know a route: its data, parameters and path. */
@Injectable({ providedIn: 'root' })
export class HybridActivatedRoute {
  private readonly router = inject(UIRouter);

  readonly params: Observable<RawParams> = defer(() =>
    TransitionHookUtil.getHookObservable(this.router.transitionService.onFinish).pipe(
      map((transition) => transition.params()),
      // The state itself changes only after this hook.
      delay(0),
      startWith({ ...this.router.globals.params }),
    ),
  );
  readonly queryParams = this.params;

  get snapshot(): HybridRouteSnapshot {
    const { globals, urlService } = this.router;
    return {
      data: globals.current.data ?? {},
      fragment: urlService.hash() || null,
      params: { ...globals.params },
      queryParams: { ...globals.params },
      url: urlService.path(),
    };
  }
}
