import { Injectable, NgZone, computed, inject, signal } from '@angular/core';
import type { Transition, UIRouter } from '@uirouter/core';
import { safePath } from '../http/safe-address';
import { SessionStorageService } from '../storage/session-storage.service';
import { browserNavigation } from './kept-history';

interface Page {
  /** Stays the same with another tab, filter or page number. */
  id: string;
  url: string;
}

/** For "app.root": an address may name where its page leads back to, whatever came before it. */
export const redirectParam = { url: '?redirectUrl', params: { redirectUrl: { dynamic: true, inherit: false } } };

/** What the tab keeps for a reload. */
const KEPT = 'way-back';

/**
 * Where the user came from, for the arrow at the top of a page, "Cancel", and whatever ends a page. Each page counts once: who comes to
 * it again has gone back.
 */
@Injectable({ providedIn: 'root' })
export class WayBack {
  private readonly sessionStorage = inject(SessionStorageService);
  private readonly zone = inject(NgZone);
  private router!: UIRouter;
  private readonly pages = signal<readonly Page[]>([]);
  private readonly named = signal<string | undefined>(undefined);
  /** The next page takes the place of this one. */
  private isDone = false;

  /** Where the way back leads. Nothing for a page that was opened from outside. */
  readonly address = computed(() => this.named() ?? this.pages().at(-2)?.url);

  follow(router: UIRouter): void {
    this.router = router;
    const kept = this.sessionStorage.get<Page[]>(KEPT).catch(() => null);
    void kept.then((pages) => this.pages.set(pages ?? []));
    // Ahead of the router's own hook that draws the page.
    router.transitionService.onSuccess({}, (transition) => this.add(transition), { priority: 1 });
  }

  /** Goes back as the browser's own button does, and else to the given page. */
  go(otherwise: string): void {
    const url = this.address() ?? otherwise;
    const steps = stepsTo(url);
    if (steps) history.go(steps);
    else this.goOn(url);
  }

  /** Opens another page in the place of this one: nobody comes back into a form that has been sent. */
  goOn(url: string): void {
    this.isDone = true;
    this.zone.run(() => this.router.urlService.url(url, true));
  }

  private add(transition: Transition): void {
    const url = this.router.urlService.url();
    const params = transition.params();
    const { path } = transition.$to();
    const root = path.findIndex(({ name }) => name === 'app.root');
    // Tabs that are pages of their own stand in a common frame.
    const page = path.slice(root + 1).find(({ self }) => 'component' in self || 'loadComponent' in self) ?? transition.$to();
    const id = JSON.stringify([page.name, ...page.parameters().map(({ id, dynamic }) => (dynamic ? null : params[id]))]);
    const isOpened = !transition.from().name && this.pages().at(-1)?.id !== id;
    const before = isOpened ? [] : this.pages().slice(0, this.isDone ? -1 : undefined);
    const known = before.findIndex((each) => each.id === id);

    const isKept = (this.isDone || transition.dynamic()) && this.named() !== url;
    this.named.set(safePath(params['redirectUrl']) ?? (isKept ? this.named() : undefined));
    // Who signs out leaves nothing behind.
    this.pages.set(root < 0 ? [] : [...(known < 0 ? before : before.slice(0, known)), { id, url }]);
    void this.sessionStorage.set(KEPT, this.pages()).catch(() => undefined);
    this.isDone = false;
  }
}

/** How far back an address stands in the browser's history, if that can be read. Entries from before this load would load it anew. */
function stepsTo(address: string): number {
  const navigation = browserNavigation();
  const here = navigation?.currentEntry?.index ?? 0;
  const entry = navigation
    ?.entries()
    .filter(({ index, sameDocument, url }) => sameDocument && index < here && url?.endsWith(address))
    .at(-1);
  return entry ? entry.index - here : 0;
}
