import { Injectable, NgZone, inject } from '@angular/core';
import { type RawParams, type StateDeclaration, type StateObject, UIRouter, type UrlRule } from '@uirouter/core';
import { QueryUrlSerializer } from '../http/query-url-serializer';
import type { HybridActivatedRoute } from './hybrid-activated-route';

export interface HybridUrlExtras {
  relativeTo?: HybridActivatedRoute;
  queryParams?: RawParams | null;
  queryParamsHandling?: 'merge' | 'preserve' | '' | null;
  fragment?: string;
}

export interface HybridNavigationExtras extends HybridUrlExtras {
  replaceUrl?: boolean;
}

type StateRule = UrlRule & { state?: StateObject };

/** Navigation by address, over the states of both generations. */
@Injectable({ providedIn: 'root' })
export class HybridRouter {
  private readonly router = inject(UIRouter);
  private readonly urlSerializer = inject(QueryUrlSerializer);
  private readonly zone = inject(NgZone);

  get url(): string {
    return this.router.urlService.url();
  }

  get path(): string {
    return this.router.urlService.path();
  }

  /** The first command is the whole path; "." with `relativeTo` stands for the current one. */
  createUrlTree(commands: readonly string[], extras: HybridUrlExtras = {}): string {
    const [first] = commands;
    const path = first === undefined ? (extras.relativeTo?.snapshot.url ?? '') : first === '.' && extras.relativeTo ? this.path : first;
    const query = this.urlSerializer.serialize({ queryParams: this.getQueryParams(extras) });
    return path + query + (extras.fragment ? `#${extras.fragment}` : '');
  }

  navigate(commands: readonly string[], extras: HybridNavigationExtras = {}): Promise<void> {
    return this.navigateByUrl(this.createUrlTree(commands, extras), extras);
  }

  async navigateByUrl(url: string, { replaceUrl = false }: Pick<HybridNavigationExtras, 'replaceUrl'> = {}): Promise<void> {
    if (!url) return;
    const target = this.getStateFromUrl(url);
    // Screens navigate after an `await` too, which has left the zone; their successor belongs into it.
    await this.zone.run(async () => {
      // Only the address rules know how to load the module behind a future state.
      if (!target) return void this.router.urlService.url(url, replaceUrl);
      try {
        await this.router.stateService.go(target.state, target.params, { location: replaceUrl ? 'replace' : true });
      } catch {
        // Turned away, overtaken or failed: the router's hooks have dealt with it, and the user is still where they were.
      }
    });
  }

  /** The state that the address opens, as on a page load; nothing while its module has yet to be loaded. */
  getStateFromUrl(url: string): { state: StateDeclaration; params: RawParams } | undefined {
    const [, path = '', query, hash = ''] = /^([^?#]*)(?:\?([^#]*))?(?:#(.*))?$/s.exec(url) ?? [];
    const search: RawParams = {};
    for (const [key, value] of new URLSearchParams(query)) search[key] = key in search ? [search[key], value].flat() : value;
    const found = this.router.urlService.match({ path: decodePath(path) || this.path, search, hash });
    const state = (found?.rule as StateRule | undefined)?.state;
    return state && !isFutureState(state) ? { state: state.self, params: found!.match } : undefined;
  }

  private getQueryParams({ queryParams, queryParamsHandling }: HybridUrlExtras): RawParams {
    const { '#': _fragment, ...current } = this.router.globals.params;
    if (queryParamsHandling === 'merge') return { ...current, ...queryParams };
    return queryParamsHandling === 'preserve' ? current : (queryParams ?? {});
  }
}

/** Whether a state only stands in for those of a module that has yet to be loaded. */
export function isFutureState({ name }: { name?: string }): boolean {
  return !!name?.endsWith('.**');
}

function decodePath(path: string): string {
  try {
    return decodeURIComponent(path);
  } catch {
    return path;
  }
}
