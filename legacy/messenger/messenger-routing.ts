/*
 * Registers an abstract state, which brings in the messenger's code, and below it the state that
 * fetches what the page needs. The resolves form a chain: the widgets, then the messenger module,
 * then the channels and the linked thread. That order matters because the REST service is asked of
 * the injector only once the module has been loaded into it.
 */
import { MessengerRoute } from '@app/features/messenger/api/messenger-route';
import { PageSettings } from '@app/shell/frame/page-settings';
import type { Ng1StateDeclaration } from '@uirouter/angularjs';
import type { StateRegistry, Transition } from '@uirouter/core';
import angular, { type IModule, type auto } from 'angular';
import { loadWidgets } from '../core/widgets';
import { activeChannel } from './messenger-names';
import type { MessengerUsersRestService } from './messenger-users-rest.service';

/**
 * A change of these parameters neither leaves nor re-enters the state, so the resolves do not run
 * again and the component has to follow the address itself.
 */
const dynamic = { dynamic: true };

/** All that the page is made of comes with the first visit. */
const loadMessenger = async ($injector: auto.IInjectorService): Promise<true> => {
  const { sharedMessengerModule } = await import('./messenger.module');
  // The application is already running, so a module that arrives now has to be added to its
  // injector before its services can be found.
  $injector.loadNewModules([sharedMessengerModule.name]);
  return true;
};

const statesOf = (url: string, page: string): Ng1StateDeclaration[] => [
  {
    name: 'messages',
    parent: 'app.root',
    abstract: true,
    url,
    component: page,
    data: {
      title: $localize`Messaging`,
      pageSettings: new PageSettings({ isBreadCrumbs: false, isFooter: false, isMobileNavigation: true, isIgnoreContainerOnMobile: false }),
    },
    resolve: { lateNames: loadWidgets, messenger: ['$injector', 'lateNames', loadMessenger] },
  },
  {
    name: 'messages.list',
    url: '?threadId&clientId&channel',
    params: { threadId: dynamic, clientId: dynamic, channel: dynamic },
    views: { content: 'messengerMainLayout' },
    resolve: {
      // The page says that they could not be loaded.
      channels: [
        '$injector',
        'messenger',
        ($injector: auto.IInjectorService) =>
          restOf($injector)
            .index()
            .catch(() => null),
      ],
      excludedThread: [
        '$injector',
        '$transition$',
        'messenger',
        ($injector: auto.IInjectorService, transition: Transition) => restOf($injector).indexThread(transition.params()),
      ],
    },
    // Moving between conversations only changes dynamic parameters and does not count as leaving,
    // so the kept channel lasts until another state is entered.
    onExit: () => activeChannel.forget(),
  },
];

/**
 * Looks the service up at the time of the call. A resolve that uses it must therefore depend on
 * 'messenger', even though it makes no use of that value.
 */
const restOf = ($injector: auto.IInjectorService) => $injector.get<MessengerUsersRestService>('MessengerUsersRestService');

/**
 * Both modules register states under the same names, and the router refuses a name twice. One
 * application can therefore include only one of them.
 */
const routing = (id: string, url: string, page: string): IModule =>
  angular
    .module(id, [])
    .run(['$stateRegistry', (registry: StateRegistry) => statesOf(url, page).forEach((state) => registry.register(state))]);

export const messengerRouting = routing('MessengerRouting', MessengerRoute.Main, 'landlordAppComponent');

/** Tenants, owners and service pros have a newer messenger at "/messages". Nothing leads to this one. */
export const sharedOldMessengerRouting = routing('SharedOldMessengerRouting', '/messages_old', 'sharedAppComponent').component(
  'sharedAppComponent',
  { template: '<ui-view name="content"></ui-view>' },
);
