/*
 * Drives `WayBack` through a router held in memory and checks which address it names after a
 * series of visits. `load` builds fresh services over a fixed tree of states, `visit` walks
 * through addresses in order, and the tests then read `address()` or call `go` and `goOn`. Within
 * a test, sessionStorage carries the trail from one load to the next.
 */
import { TestBed } from '@angular/core/testing';
import { Company } from '@frontend/global/company/company';
import { HybridRouter } from './hybrid-router';
import { provideMemoryRouter } from './testing/memory-router';
import { WayBack, redirectParam } from './way-back';

/**
 * Dynamic parameters count as null in a page's id, so "/notes/5/text" and "/notes/5/files" are one
 * page.
 */
const dynamic = { dynamic: true };
/**
 * The trail looks for the first state below "app.root" that has a `component` key. For both report
 * tabs that is `report`, which gives them a single id.
 */
const component = class {};

describe('WayBack', () => {
  let wayBack: WayBack;
  let router: HybridRouter;
  const visit = async (...urls: string[]) => {
    for (const url of urls) await router.navigateByUrl(url);
  };

  /** The page loads, in the same tab. */
  const load = () => {
    // The reset discards the services and their signals but leaves sessionStorage alone, so a
    // second call within a test acts as a reload.
    TestBed.resetTestingModule();
    window.company = new Company('keystead', { keystead: { host: 'keystead.test', name: 'Keystead', short_name: 'Keystead' } });
    TestBed.configureTestingModule({
      providers: [
        provideMemoryRouter([
          { name: 'home', abstract: true },
          { name: 'home.main', url: '/' },
          { name: 'login', url: '/login' },
          { name: 'app', abstract: true, component } as object,
          { name: 'app.root', abstract: true, ...redirectParam },
          { name: 'notes', parent: 'app.root', url: '/notes', abstract: true },
          { name: 'notes.list', url: '?q&page', params: { q: dynamic, page: dynamic } },
          { name: 'notes.view', url: '/:id/:tab', params: { tab: dynamic } },
          { name: 'notes.edit', url: '/:id/change/now' },
          { name: 'report', parent: 'app.root', url: '/report/:id', abstract: true, component } as object,
          { name: 'report.text', url: '/text' },
          { name: 'report.costs', url: '/costs' },
        ]),
      ],
    });
    router = TestBed.inject(HybridRouter);
    wayBack = TestBed.inject(WayBack);
  };

  beforeEach(() => {
    // Must come before `load`: the stored trail is read while the router is being set up.
    sessionStorage.clear();
    load();
  });

  // In the excursion row, the second visit to note 5 finds its id at index 1. The trail is cut to
  // the list alone before the note is added again, so the way back is "/notes".
  it.each<[string, string[], string | undefined]>([
    ['nowhere from the first page', ['/notes/5/text'], undefined],
    ['to the list with its filter and page', ['/notes?q=a', '/notes?q=a&page=2', '/notes/5/text'], '/notes?q=a&page=2'],
    ['to the list, whatever tabs were opened', ['/notes', '/notes/5/text', '/notes/5/files'], '/notes'],
    ['to the tab that was open', ['/notes', '/notes/5/text', '/notes/5/files', '/notes/5/change/now'], '/notes/5/files'],
    ['to the list after an excursion to another page', ['/notes', '/notes/5/text', '/notes/7/text', '/notes/5/files'], '/notes'],
    ['to another record', ['/notes', '/notes/5/text', '/notes/7/text'], '/notes/5/text'],
    ['out of a frame whose tabs are pages', ['/notes', '/report/1/text', '/report/1/costs'], '/notes'],
    ['where the address says', ['/notes', '/notes/5/text?redirectUrl=/report/1/text', '/notes/5/files'], '/report/1/text'],
    ['never to another site', ['/notes', '/notes/5/text?redirectUrl=https://evil.test'], '/notes'],
    ['nowhere once somebody has signed out', ['/notes', '/login', '/notes/5/text'], undefined],
  ])('leads %s', async (_where, urls, address) => {
    await visit(...urls);
    expect(wayBack.address()).toBe(address);
  });

  // The first page after a load keeps the stored trail only if its id equals the last one stored.
  // Another tab of note 5 does, while note 7 starts an empty trail.
  it.each([
    ['the same page', '/notes/5/files', '/notes?q=a'],
    ['another address', '/notes/7/text', undefined],
  ])('knows after a reload where the user came from: %s', async (_which, url, address) => {
    await visit('/notes?q=a', '/notes/5/files');
    load();
    await visit(url);
    expect(wayBack.address()).toBe(address);
  });

  it('never leads into a form that has been sent', async () => {
    await visit('/notes?page=2', '/notes/5/change/now');
    wayBack.goOn('/notes/5/text');
    // `goOn` returns nothing to await, so the test polls until the address has changed.
    await vi.waitFor(() => expect(router.url).toBe('/notes/5/text'));
    expect(wayBack.address()).toBe('/notes?page=2');
  });

  it('takes the way of the browser where that tells its entries, and else leads there without loading the page anew', async () => {
    const go = vi.spyOn(history, 'go').mockReturnValue();
    const entries = ['/notes?page=2', '/notes/5/text', '/notes/5/text?page=2'].map((path, index) => ({
      index,
      sameDocument: true,
      url: `https://a.test${path}`,
    }));
    await visit('/notes?page=2', '/notes/5/text');
    vi.stubGlobal('navigation', { currentEntry: entries[2], entries: () => entries });
    wayBack.go('/');
    // The current index is 2 and the list stands at 0, hence -2: one step back passes both entries
    // of the note.
    expect(go).toHaveBeenCalledExactlyOnceWith(-2);
    // An entry of another document is filtered out, which leaves 0 steps, so `go` falls through to
    // the router and `history.go` stays at one call.
    entries[0]!.sameDocument = false;
    wayBack.go('/');
    await vi.waitFor(() => expect(router.url).toBe('/notes?page=2'));
    expect(go).toHaveBeenCalledOnce();
    vi.unstubAllGlobals();
  });
});
