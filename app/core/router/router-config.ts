import { type Injector, NgZone } from '@angular/core';
import { RejectType, Rejection, type Transition, type UIRouter } from '@uirouter/core';
import { LoadingBarService } from '../loading-bar/loading-bar.service';
import { BreadcrumbService } from './breadcrumb.service';
import { ENTRY_GUARDS, GuardRunner, TRANSITION_GUARDS } from './guard-runner';
import { isFutureState } from './hybrid-router';
import { PageTitleService } from './page-title.service';
import { keepHistory } from './kept-history';
import { keepPicture } from './kept-picture';
import { keepPlace } from './page-place';
import { email, urlObject } from './param-types';
import { RouterStateService } from './router-state.service';
import { WayBack } from './way-back';

/** A module that loads sooner starts no loading bar. */
const LAZY_LOAD_PATIENCE = 100;

/** Without a session there is no home page yet. */
export const firstState = ({ stateRegistry }: UIRouter): string => (stateRegistry.get('home.main') ? 'home.main' : 'auth.login');

/** Sets the state router up, before any state of the current generation is registered. What needs the router itself can't be injected yet. */
export function routerConfig(router: UIRouter, injector: Injector): void {
  const routerState = injector.get(RouterStateService);
  routerState.init(router.transitionService);
  injector.get(PageTitleService).init(routerState);

  const errors: unknown[] = (window.myAppErrorLog = []);
  router.stateService.defaultErrorHandler((error) => errors.push(error));

  router.urlService.rules.otherwise(() => ({
    state: firstState(router),
    // Else "Back" would lead to the unknown address, and so here again.
    options: { location: 'replace' },
  }));
  router.urlService.config.type('urlObject', urlObject);
  router.urlService.config.type('email', email);

  showLazyLoading(router, injector);
  refuseEmptyModules(router);
  dropOvertaken(router);
  dropLeft(router);
  runGuards(router, injector);
  // Ahead of whatever clears the old page: its trail belongs to the picture.
  keepPicture(router, injector.get(NgZone));
  resetTrail(router, injector.get(BreadcrumbService));
  releaseLeftOutlets(router);
  recoverFromErrors(router);
  keepHistory(router);
  keepPlace(router, injector);
  injector.get(WayBack).follow(router);
}

function showLazyLoading({ transitionService }: UIRouter, injector: Injector): void {
  const bar = injector.get(LoadingBarService).useRef('router');
  const zone = injector.get(NgZone);
  transitionService.onCreate({}, (transition) => {
    if (!isFutureState(transition.to())) return;
    let stop = () => clearTimeout(timer);
    const timer = zone.runOutsideAngular(() =>
      setTimeout(() => {
        bar.start();
        stop = () => bar.complete();
      }, LAZY_LOAD_PATIENCE),
    );
    transition.promise.then(
      () => stop(),
      () => stop(),
    );
  });
}

/** An address below a module that none of its states covers is as unknown as any other: without this, a blank page. */
function refuseEmptyModules({ transitionService }: UIRouter): void {
  transitionService.onBefore({}, (transition) => !isFutureState(transition.to()), { priority: -1 });
}

/** A module may arrive when the user has long gone elsewhere: the router would still follow, and mix up both screens. */
function dropOvertaken({ globals, transitionService }: UIRouter): void {
  transitionService.onBefore(
    {},
    (transition) => {
      const newest = globals.transitionHistory.peekTail();
      const isOvertaken = newest && newest.originalTransition().$id > transition.originalTransition().$id;
      return isOvertaken ? Rejection.superseded().toPromise() : true;
    },
    { priority: -1 },
  );
}

/** "Back" while the next page is on its way leads to the one that still stands there: the router sees nothing to do, and would follow. */
function dropLeft({ globals, transitionService, urlService }: UIRouter): void {
  const isBack = () => !!globals.$current.name && globals.$current.url?.format(globals.params) === urlService.url();
  urlService.onChange(() => {
    if (isBack()) globals.transition?.abort();
  });
  // Until the user has said whether to leave a form, the router knows of none.
  transitionService.onBefore(
    {},
    (transition) => transition.originalTransition().options().source !== 'url' || transition.ignored() || !isBack(),
    { priority: -1 },
  );
}

function runGuards({ transitionService }: UIRouter, injector: Injector): void {
  transitionService.onBefore({}, (transition) => injector.get(GuardRunner).run(transition, injector.get(TRANSITION_GUARDS)));
  transitionService.onEnter({}, (transition) => void injector.get(GuardRunner).enforce(transition, injector.get(ENTRY_GUARDS)));
}

/** At the finish, not at the success: by then the new screen has added its own crumbs. */
function resetTrail({ transitionService }: UIRouter, breadcrumbs: BreadcrumbService): void {
  transitionService.onFinish({}, (transition) => {
    if (!transition.dynamic()) breadcrumbs.clear();
  });
}

/**
 * Outlets inside the screens that are being left must not be filled with views of the new ones. They leave the router's list
 * once nothing can stop the transition any more: until then the user may stay, and what was typed with them.
 */
function releaseLeftOutlets({ transitionService, viewService }: UIRouter): void {
  const release = (transition: Transition) => {
    const left = new Set(transition.exiting().map(({ name }) => name));
    const outlets = viewService._pluginapi._registeredUIViews();
    outlets.splice(0, outlets.length, ...outlets.filter((outlet) => !left.has(outlet.creationContext.name)));
  };
  // Ahead of the router's own hook that fills the outlets.
  transitionService.onSuccess({}, release, { priority: 1 });
}

function recoverFromErrors({ globals, transitionService, urlRouter }: UIRouter): void {
  transitionService.onError({}, (transition) => {
    const { type, detail } = transition.error();
    if (type !== RejectType.ERROR) return;
    console.error('Resolve Error: ', detail);
    // Back to the address of the page that stays: else a second click on the same link would do nothing.
    if (globals.lastStartedTransitionId <= transition.$id) urlRouter.update();
  });
}
