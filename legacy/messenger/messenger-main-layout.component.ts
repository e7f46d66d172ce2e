/*
 * Copies the router's parameters into `params` and hands them to messenger-main together with the
 * bindings `channels` and `excludedThread`. What is drawn depends on `channels`: with a value the
 * messenger appears, without one a placeholder whose link loads /messages as a full page. The
 * one-time bindings settle on their first defined value, so afterwards only `params` goes on
 * changing.
 */
import type { BreadcrumbService } from '@app/core/router/breadcrumb.service';
import type { Thread } from '@app/features/messenger/api/message';
import type { StateService } from '@uirouter/core';
import type { IComponentOptions } from 'angular';
import type { NamedThread } from './messenger-users-rest.service';

/** The landlord's page of the messenger. Links may lead there while it is open: then only the address changes. */
export const messengerMainLayout: IComponentOptions = {
  bindings: { channels: '<', excludedThread: '<' },
  controller: class {
    static readonly $inject = ['$element', '$state', 'BreadCrumbsService'];

    channels?: Record<string, boolean>;
    excludedThread?: Thread;
    params: NamedThread = { ...this.$state.params };

    constructor(
      private readonly $element: JQLite,
      private readonly $state: StateService,
      breadcrumbs: Pick<BreadcrumbService, 'addLinkCrumb'>,
    ) {
      breadcrumbs.addLinkCrumb($localize`Messaging`);
    }

    $postLink(): void {
      this.$element.addClass('u-flex--flex');
    }

    uiOnParamsChanged(): void {
      // A new object is needed here: messenger-main compares `params` by reference, and its
      // $onChanges would not run if the old one were altered in place.
      this.params = { ...this.$state.params };
    }
  },
  template: `
    <messenger-main
      ng-if="::$ctrl.channels"
      channels="::$ctrl.channels"
      excluded-thread="::($ctrl.excludedThread || null)"
      params="$ctrl.params"
    ></messenger-main>
    <placeholder ng-if="::!$ctrl.channels" columns="1" icon="ri-wifi-off-line" set-class="no-height">
      <heading>{{ ::('chat.failed' | trans) }}</heading>
      <actions
        ><a class="m-button" href="/messages" target="_self">{{ ::('chat.try_again' | trans) }}</a></actions
      >
    </placeholder>
  `,
};
