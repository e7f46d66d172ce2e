import type { ComponentHarness, HarnessQuery } from '@angular/cdk/testing';
import { TestbedHarnessEnvironment } from '@angular/cdk/testing/testbed';
import { LocationStrategy } from '@angular/common';
import { HttpBackend, HttpErrorResponse } from '@angular/common/http';
import { MockLocationStrategy } from '@angular/common/testing';
import { ErrorHandler, type Provider, type Type, provideZoneChangeDetection } from '@angular/core';
import { type ComponentFixture, TestBed } from '@angular/core/testing';
import { AppEnv } from '@app/core/config/api-config';
import { APP_CONFIG } from '@app/core/config/app-config.token';
import { FailureNotice } from '@app/core/failure-notice';
import { provideCoreHttp } from '@app/core/http/http.providers';
import { FEATURES, type Feature } from '@app/core/portals/feature';
import { itemsFor, portalOf } from '@app/core/portals/portal';
import { HybridRouter } from '@app/core/router/hybrid-router';
import { routerConfig } from '@app/core/router/router-config';
import type { LocalHost } from '@app/core/testing/local-host';
import { redirectParam } from '@app/core/router/way-back';
import { type Answers, PlayedHost } from '@app/core/testing/played-host';
import type { User } from '@app/core/user/user';
import { UserLandlordMode, UserRole } from '@app/core/user/user-role';
import { SetAuthData, SetUser, UserState } from '@app/core/user/user.state';
import { Company } from '@frontend/global/company/company';
import { Store, provideStore } from '@ngxs/store';
import { type Ng2StateDeclaration, UIRouterModule, UIView } from '@uirouter/angular';
import { type StateDeclaration, type Transition, UIRouter } from '@uirouter/core';
import { refuseBarriers } from './barriers';
import { ButtonHarness } from '../buttons/testing/button.harness';
import { NotifyService } from '../notify/notify.service';
import { NotifyHarness } from '../notify/testing/notify.harness';

const API = 'http://api.test';
const person = { id: 1, name: 'Ann Lee', firstName: 'Ann', lastName: 'Lee', email: 'ann@demo.test', country: 'US', currency: 'USD' };

const users = {
  landlord: { ...person, role: UserRole.Landlord },
  pm: { ...person, role: UserRole.Landlord, mode: UserLandlordMode.PM },
  tenant: { ...person, role: UserRole.Tenant },
  owner: { ...person, role: UserRole.Owner },
  professional: { ...person, role: UserRole.Professional },
  staff: { ...person, role: UserRole.Super },
} satisfies Record<string, User>;

interface ScreenOptions {
  /** Who looks at it: somebody of that role, or a certain account. Nobody is signed in with `null`. */
  user?: keyof typeof users | Partial<User> | null;
  /** The local API, whose account looks at the screen. A request that it doesn't know fails the test. */
  host?: LocalHost;
  /** Played ones, for failures and races, come before those of the host. Without a host, they are all there is. */
  answers?: Answers;
  /** Its addresses exist. Other pages are there too, and empty. */
  feature?: Feature;
  /** Of the window, in pixels. */
  width?: number;
  /** Of a component that isn't opened by its address. */
  inputs?: Record<string, unknown>;
  providers?: Provider[];
}

/**
 * Opens a screen as the application does, by its address or alone, in front of the local API or of answers that the test plays:
 *
 *     const screen = await openScreen('/notes', { feature, host: await localHost(['notes'], 'pm') });
 *     await screen.click('Add note');
 */
export async function openScreen(what: string | Type<unknown>, options: ScreenOptions = {}): Promise<Screen> {
  const { host: local, user = local?.user ?? 'landlord', answers = {}, feature = {}, width = 1280, inputs = {}, providers = [] } = options;
  const organizations = { keystead: { host: 'keystead.test', name: 'Keystead', short_name: 'Keystead' } };
  window.company = new Company('keystead', organizations);
  setWidth(width);
  const account = typeof user === 'string' ? users[user] : user && { ...person, ...user };
  const host = new PlayedHost(API, answers, local);
  const faults: unknown[] = [];
  TestBed.configureTestingModule({
    imports: [UIRouterModule.forRoot({ config: routerConfig, states: [] })],
    providers: [
      provideZoneChangeDetection(),
      provideCoreHttp(),
      provideStore([UserState]),
      { provide: ErrorHandler, useValue: { handleError: (error: { rejection?: unknown }) => faults.push(error.rejection ?? error) } },
      { provide: APP_CONFIG, useValue: { app_version: '1', app_env: AppEnv.Local, external_api_url: API, organizations } },
      { provide: FailureNotice, useExisting: NotifyService },
      { provide: FEATURES, useValue: [feature] },
      { provide: HttpBackend, useValue: host },
      { provide: LocationStrategy, useClass: MockLocationStrategy },
      ...providers,
    ],
    rethrowApplicationErrors: false,
  });
  TestBed.inject(Store).dispatch([new SetUser(account), ...(local ? [new SetAuthData(local.authData)] : [])]);

  const { stateRegistry } = TestBed.inject(UIRouter);
  // As in the page, an abstract state without a component leaves its place to the states below it.
  stateRegistry.decorator('views', (state, build) => {
    if (state.abstract && !state.views && !(state.self as Ng2StateDeclaration).component) Object.assign(state, { component: UIView });
    return build!(state);
  });
  const portal = portalOf(account?.role);
  for (const state of [...frame, ...(feature.states?.open ?? []), ...(account ? itemsFor(portal, feature.states) : [])]) {
    // The router writes into what it gets, and the next test has the same feature.
    stateRegistry.register({ ...state } as StateDeclaration);
  }

  const fixture = TestBed.createComponent(typeof what === 'string' ? UIView : what);
  for (const [name, value] of Object.entries(inputs)) fixture.componentRef.setInput(name, value);
  fixture.autoDetectChanges();
  const screen = new Screen(fixture, host, faults);
  await screen.goTo(typeof what === 'string' ? what : '/');
  await refuseBarriers(typeof what === 'string' ? document : fixture.nativeElement);
  onTestFinished(() => screen.verify());
  return screen;
}

function setWidth(width: number): void {
  const limits = (query: string) => [...query.matchAll(/(min|max)-width: *([\d.]+)/g)];
  const isWithin = ([, name, limit]: string[]) => (name === 'min' ? width >= Number(limit) : width <= Number(limit));
  const matches = (query: string) => limits(query).length > 0 && limits(query).every(isWithin);
  const listening = { addListener: () => undefined, removeListener: () => undefined };
  vi.stubGlobal('matchMedia', (query: string) => ({ matches: matches(query), ...listening }));
  onTestFinished(() => void vi.unstubAllGlobals());
}

/** What the application has around the pages of all features. */
const frame: StateDeclaration[] = [
  { name: 'app', abstract: true },
  { name: 'app.root', abstract: true, ...redirectParam },
  { name: 'common', parent: 'app.root', abstract: true },
  { name: 'home', parent: 'app.root', abstract: true },
  { name: 'home.main', url: '/' },
  { name: 'elsewhere', parent: 'app.root', url: '/{path:.*}' },
];

class Screen {
  private readonly loader = TestbedHarnessEnvironment.documentRootLoader(this.fixture);
  private readonly router = TestBed.inject(UIRouter);
  private readonly panes = new WeakSet<Element>();
  private transition?: Transition;

  constructor(
    private readonly fixture: ComponentFixture<unknown>,
    private readonly host: PlayedHost,
    private readonly faults: unknown[],
  ) {
    this.router.transitionService.onCreate({}, (transition) => void (this.transition = transition));
  }

  get url(): string {
    return this.router.urlService.url();
  }

  async goTo(url: string): Promise<void> {
    await TestBed.inject(HybridRouter).navigateByUrl(url);
    await this.settle();
  }

  /** A control of the kit, also within a dialog. */
  async get<Harness extends ComponentHarness>(control: HarnessQuery<Harness>): Promise<Harness> {
    await this.settle();
    return this.loader.getHarness(control);
  }

  async all<Harness extends ComponentHarness>(controls: HarnessQuery<Harness>): Promise<Harness[]> {
    await this.settle();
    return this.loader.getAllHarnesses(controls);
  }

  /** A button or a link, by the name that a user reads. Nobody presses what an open dialog covers. */
  async click(name: string | RegExp): Promise<void> {
    const [inDialog] = await this.all(ButtonHarness.with({ name, ancestor: '[role=dialog]' }));
    await (inDialog ?? (await this.get(ButtonHarness.with({ name })))).click();
    await this.settle();
  }

  /** What stands on the page, or in the elements that are asked for. */
  async texts(selector = 'body'): Promise<string[]> {
    await this.settle();
    return [...document.querySelectorAll(selector)].map(({ textContent }) => textContent.replace(/\s+/g, ' ').trim());
  }

  async notices(): Promise<string[]> {
    return Promise.all((await this.all(NotifyHarness)).map((notice) => notice.getText()));
  }

  /** The bodies of the requests so far, and the queries of those without one: `sent('POST /notes')`. */
  sent(request: keyof Answers): unknown[] {
    return this.host.sent(request);
  }

  verify(): void {
    const { unanswered } = this.host;
    if (unanswered.length) throw new Error(`The test has no answer to ${unanswered.join(', ')}.`);
    // What the host refuses, the interceptors have told the user.
    const fault = this.faults.find((each) => !(each instanceof HttpErrorResponse));
    if (fault) throw fault;
  }

  /** Pages whose code has yet to arrive, and requests. */
  private async settle(): Promise<void> {
    let awaited;
    do {
      awaited = this.transition;
      await awaited?.promise.catch(() => undefined);
      await this.fixture.whenStable();
      // What was asked for may lead to another page.
    } while (awaited !== this.transition);
    this.verify();
    // Dialogs and menus that have opened since.
    for (const pane of document.querySelectorAll('.cdk-overlay-pane')) {
      if (this.panes.has(pane)) continue;
      this.panes.add(pane);
      await refuseBarriers(pane);
    }
  }
}
