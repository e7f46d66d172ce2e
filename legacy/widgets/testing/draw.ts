/*
 * Lets tests run legacy widgets in a real AngularJS injector and a real page. A test first awaits
 * `startLegacy`, which replaces some services, loads the English texts and puts a user in the
 * store. It then gives the injector to `draw`, which compiles a template and returns ways to look
 * at it and to remove it.
 */
import 'angular';
import type { User } from '@app/core/user/user';
import { UserRole } from '@app/core/user/user-role';
import angular, { type auto, type IScope } from 'angular';
import { NEVER } from 'rxjs';
import { coreModule } from '../../core/core.module';
import type { TranslationService } from '../../core/translations/translation.service';
import { AuthTransformer } from '../../core/user/auth-transformer';
import type { StoreService } from '../../core/user/store.service';
import texts from '../../../public/config/en/en.json';
import { widgetsModule } from '../widgets.module';

/**
 * Runs the work at once and passes its result on, which callers of `runOutsideAngular` may need,
 * such as a timer's id.
 */
const run = (act: () => unknown) => act();

/** An injector of the legacy generation with its texts, and whatever the test puts in the place of other services. */
export async function startLegacy(services: Record<string, unknown> = {}, user: Partial<User> = {}): Promise<auto.IInjectorService> {
  const config = { promos: {}, supports: {}, titles: { keystead: 'Keystead' } };
  Object.assign(window, { company: { id: 'keystead', host: 'keystead.test', config } });
  const module = angular.module('test', [coreModule.name, widgetsModule.name]);
  const played = {
    // It would bring all that requests need.
    $templateRequest: {},
    AppConfigService: { appEnv: 'local' },
    BreadCrumbsService: { crumbs: [] },
    GEN2UserService: { user$: NEVER, meta$: NEVER },
    NgZone: { run, runOutsideAngular: run },
    ...services,
  };
  // Values of the `test` module are registered after those of the modules it depends on, so they
  // win under the same name. The caller's services were spread last and win over the defaults.
  for (const [name, service] of Object.entries(played)) module.value(name, service);
  // True turns on strict injection: a function without its `$inject` list throws instead of having
  // its parameter names read.
  const injector = angular.injector(['ng', 'test'], true);
  vi.stubGlobal(
    'fetch',
    vi.fn(async () => Response.json(texts)),
  );
  // `fetch` answers with the texts just while this runs.
  await injector.get<TranslationService>('TranslationService').init();
  // Undoes other globals stubbed through `vi` too, so a test should stub its own after
  // `startLegacy`.
  vi.unstubAllGlobals();
  // The user is a landlord unless the caller gives another role.
  injector.get<StoreService>('StoreService').store = new AuthTransformer({ role: UserRole.Landlord, ...user } as User);
  return injector;
}

/** A template that lives in the page, until `leave`. */
export function draw(injector: auto.IInjectorService, template: string, values: Record<string, unknown> = {}) {
  const scope: IScope & Record<string, unknown> = Object.assign(injector.get<IScope>('$rootScope').$new(), values);
  // The `main` around the template makes one root, so the first element holds all of it.
  const element = injector.get('$compile')(`<main>${template}</main>`)(scope)[0]!;
  document.body.append(element);
  // Comes after the element is in the page, so that widgets can measure or focus during the first
  // digest.
  scope.$digest();
  return {
    element,
    scope,
    find: (selector: string) => element.querySelector<HTMLElement>(selector),
    // Runs of white space become one space, so the template's indentation doesn't matter to a
    // comparison.
    text: () => element.textContent.replace(/\s+/g, ' ').trim(),
    leave: () => {
      // Comes first, so handlers of `$destroy` run while the element is still in the page.
      scope.$destroy();
      element.remove();
    },
  };
}
