import { Injectable, NgZone, inject } from '@angular/core';
import { UIRouter } from '@uirouter/core';
import { HybridRouter } from './hybrid-router';

/** The address bar. */
@Injectable({ providedIn: 'root' })
export class UrlService {
  private readonly router = inject(UIRouter);
  private readonly hybridRouter = inject(HybridRouter);
  private readonly zone = inject(NgZone);

  /** Goes to an in-app path with its query. Silent: writes the address of what the current screen already shows. */
  url(path: string, silent = false): void {
    if (silent) this.adoptParams(path);
    this.zone.run(() => this.router.urlService.url(path, silent));
    // Else a navigation that comes to nothing would bring the former address back.
    if (silent) this.router.urlRouter.update(true);
  }

  /** The router enters a state when the address differs from what it knows of it: so it is told first. */
  private adoptParams(path: string): void {
    const { current, params, successfulTransitions } = this.router.globals;
    const target = this.hybridRouter.getStateFromUrl(path);
    if (target?.state !== current) return;
    Object.assign(params, target.params);
    const nodes = successfulTransitions.peekTail().treeChanges('to');
    nodes.forEach((node) => node.applyRawParams({ ...node.paramValues, ...target.params }));
  }
}
