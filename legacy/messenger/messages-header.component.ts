/*
 * Draws the bar above an open conversation: avatars, a heading that may be a link, a line about
 * the other side, and buttons to invite, print or delete. The texts and the address are derived
 * when the bound thread changes and kept in plain fields, while the conditions of the buttons are
 * getters that AngularJS evaluates again during its digests. The work behind the buttons goes to
 * injected services. A confirmed deletion is then written back to the shared conversation state,
 * from which the header also reads whether there are messages.
 */
import { PermissionAction } from '@app/core/permissions/permission-action';
import { PermissionSection } from '@app/core/permissions/permission-section';
import type { PermissionService } from '@app/core/permissions/permission.service';
import type { HybridRouter } from '@app/core/router/hybrid-router';
import { UserClientRole } from '@app/core/user/user-role';
import { getContactLink } from '@app/features/contacts/contact/api/contact-route';
import { LeadRoute } from '@app/features/leads/api/lead-route';
import { MaintenanceRoute } from '@app/features/maintenance/api/maintenance-route';
import type { MessengerContact, Thread } from '@app/features/messenger/api/message';
import type { IComponentOptions } from 'angular';
import type { AsyncFactory } from '../core/async.factory';
import type { Translate } from '../widgets/texts/text-filters';
import type { ActiveConversationService } from './active-conversation.service';
import { MessengerThreadType as Type } from './messenger-names';
import type { MessengerRowsService } from './messenger-rows.service';
import { type MessengerService, isGroup } from './messenger.service';

/** What the current generation asks, and does. */
export interface MessengerActions {
  export(threadId: number): Promise<void>;
  /**
   * A false result makes the header leave the conversation state untouched.
   */
  deleteThreadMessages(threadId: number): Promise<boolean>;
}

interface LeadActions {
  showInviteApplyModal(id: number, email: string | null): Promise<unknown>;
}

class MessagesHeaderController {
  /**
   * AngularJS injects by position, so these names must stay in the order of the constructor's
   * parameters. A swap would still compile, but hand over the wrong service.
   */
  static readonly $inject = [
    '$async',
    'ActiveConversationService',
    'GEN2MessengerActionService',
    'HybridRouter',
    'LeadActionsService',
    'MessengerRowsService',
    'MessengerService',
    'PermissionService',
    'transFilter',
  ];

  /**
   * Bound one-way and compared by reference: changing a field inside the same object does not run
   * $onChanges, so the derived texts would stay as they were.
   */
  thread!: Thread;
  hideConversation!: () => void;

  name = '';
  about = '';
  /**
   * Empty when there is no page to go to or no permission for it; the template then draws the name
   * as plain text instead of a link.
   */
  address = '';
  /**
   * Holds at least one entry once $onChanges has run; the template draws no more than the first
   * three.
   */
  people: Pick<MessengerContact, 'id' | 'name'>[] = [];
  /** Of a conversation in which more than two may take part. */
  names = '';

  constructor(
    private readonly $async: AsyncFactory,
    private readonly conversation: ActiveConversationService,
    private readonly actions: MessengerActions,
    private readonly router: HybridRouter,
    private readonly leadActions: LeadActions,
    private readonly messengerRowsService: MessengerRowsService,
    private readonly messengerService: MessengerService,
    private readonly permissionService: PermissionService,
    private readonly trans: Translate,
  ) {}

  get hasMessages(): boolean {
    // Messages that are still undefined count like an empty list, so the print and delete buttons
    // stay away in both cases.
    return !!this.conversation.activeConv.messages?.length;
  }

  get canRemoveConversation(): boolean {
    const { hasMessages, thread } = this;
    // The cheap conditions come first: for an empty, group or archived conversation the permission
    // is not even asked.
    return hasMessages && !isGroup(thread) && !thread.meta.is_archived && this.messengerService.hasAccess(thread, PermissionAction.Delete);
  }

  $onChanges(): void {
    const { thread } = this;
    this.name = this.messengerRowsService.nameOf(thread);
    const role = this.messengerService.setReadableRole(thread);
    // An empty role is kept as it is and not sent through the translation.
    this.about = role && this.trans(role);
    this.address = this.addressOf(thread);
    // A participant without a contact yields an empty array, which flatMap flattens away.
    const others = thread.participants.flatMap(({ contact }) => contact ?? []);
    // A pair gets a single avatar. A known client decides this even if several participants have
    // contacts.
    const isPair = !!thread.client || !others.length || thread.type === Type.privateSubAdmin;
    // Without a client, a pair still needs somebody to draw: a thread with no contacts, named
    // "Office", gives one person with id 0 and the name "Office".
    this.people = isPair ? [thread.client ?? { id: 0, name: this.name }] : others;
    const names = others.map(({ name }) => name).join(', ');
    // Replaces the role set above, so it must come after it. The template shows this text only
    // while the names are empty.
    if (thread.type === Type.maintenanceRequestsBidding) this.about = names;
    // For a group, filled names take the place of the role line in the template.
    this.names = isGroup(thread) ? names : '';
  }

  /** With the keys that open a link elsewhere, the browser follows it by itself. */
  openUserProfile(event: MouseEvent): void {
    if (event.ctrlKey || event.metaKey || event.shiftKey) return;
    // Otherwise the browser would load the address itself besides the router's navigation.
    event.preventDefault();
    void this.router.navigateByUrl(this.address);
  }

  print(): void {
    void this.actions.export(this.thread.id);
  }

  get mayInvite(): boolean {
    // Also guards the dialog: the button that opens it is drawn only while the thread has a lead
    // with an id.
    return !!this.thread.lead?.id && this.permissionService.hasPermission(PermissionSection.Leads, PermissionAction.Create);
  }

  showInviteApplyModal(): void {
    // The cast relies on mayInvite having held; called for a thread without a lead, this line
    // would throw.
    const { id, email } = this.thread.lead as { id: number; email: string | null };
    void this.leadActions.showInviteApplyModal(id, email);
  }

  /**
   * Calls $async while the instance is being built, so it depends on the constructor's parameter
   * properties being assigned before the field initializers run.
   */
  readonly deleteConversation = this.$async(async (): Promise<void> => {
    const { thread } = this;
    if (!(await this.actions.deleteThreadMessages(thread.id))) return;
    // The deleted thread is replaced by a copy without a last message, and the others keep their
    // identity: of threads 4, 7 and 9, deleting in 7 makes one new object. A list that is not
    // there stays undefined.
    const threads = this.conversation.activeConv.threads?.map((each) => (each.id === thread.id ? { ...each, last_message: null } : each));
    // Page 1 of 1 goes with the empty list, so the pagination does not point to older pages.
    this.conversation.patch({ threads, messages: [], messagePagination: { current_page: 1, last_page: 1 } });
  });

  /**
   * The first subject found decides: lead, then maintenance request, then private client. A lead
   * the user may not see gives an empty address, even if the thread also has a request that could
   * be opened.
   */
  private addressOf({ client, lead, maintenance_request, maintenance_request_bid_match, type }: Thread): string {
    // A thread about a bid may carry no request of its own; the id then comes from the bid.
    const request = maintenance_request?.id ?? maintenance_request_bid_match?.bid.maintenance_request_id;
    const may = (section: PermissionSection) => this.permissionService.hasPermission(section);
    if (lead) return lead.id && may(PermissionSection.Leads) ? LeadRoute.View(lead.id) : '';
    if (request) return may(PermissionSection.Workorders) ? MaintenanceRoute.View(request) : '';
    if (type !== Type.privateClient || !client?.id || !may(PermissionSection.Contacts)) return '';
    // Looks the role up among the known values, which also narrows its type. A role outside the
    // enum finds nothing and ends as an empty address.
    const role = Object.values(UserClientRole).find((each) => each === client.role);
    return (role && getContactLink({ id: client.id, role })) ?? '';
  }
}

/** With whom one talks, or about what. */
export const messagesHeader: IComponentOptions = {
  bindings: { thread: '<', hideConversation: '&' },
  controller: MessagesHeaderController,
  template: `
    <header class="conversation-header m-header-mobile">
      <button
        type="button"
        class="back m-button-icon neutral no-background ri-arrow-left-line"
        data-test="back-btn"
        title="{{ ::('general.back' | trans) }}"
        aria-label="{{ ::('general.back' | trans) }}"
        ng-click="$ctrl.hideConversation()"
      ></button>
      <span class="avatar-list">
        <messenger-avatar ng-repeat="person in $ctrl.people | limitTo: 3" item="person" square-side="34"></messenger-avatar>
      </span>
      <div class="who">
        <h2 data-test="user-name" title="{{ $ctrl.name }}">
          <a ng-if="$ctrl.address" ng-href="{{ $ctrl.address }}" ng-click="$ctrl.openUserProfile($event)">{{ $ctrl.name }}</a>
          <span ng-if="!$ctrl.address">{{ $ctrl.name }}</span>
        </h2>
        <p title="{{ $ctrl.names }}">
          <messages-list-workorder-info
            ng-if="$ctrl.thread.maintenance_request"
            workorder="$ctrl.thread.maintenance_request"
          ></messages-list-workorder-info>
          <span ng-if="$ctrl.about && !$ctrl.names" data-test="user-role">{{ $ctrl.about }}</span>
          <span ng-if="$ctrl.names" data-test="participants">{{ $ctrl.names }}</span>
        </p>
      </div>
      <span class="actions">
        <button
          ng-if="$ctrl.mayInvite"
          type="button"
          class="m-button-icon neutral no-background ri-user-add-line"
          data-test="invite-to-apply"
          title="{{ ::('chat.invite' | trans) }}"
          aria-label="{{ ::('chat.invite' | trans) }}"
          ng-click="$ctrl.showInviteApplyModal()"
        ></button>
        <button
          ng-if="$ctrl.hasMessages"
          type="button"
          class="m-button-icon neutral no-background ri-printer-line"
          data-test="print-conversation"
          title="{{ ::('chat.print' | trans) }}"
          aria-label="{{ ::('chat.print' | trans) }}"
          ng-click="$ctrl.print()"
        ></button>
        <button
          ng-if="$ctrl.canRemoveConversation"
          type="button"
          class="m-button-icon danger no-background ri-delete-bin-line"
          data-test="remove-conversation"
          title="{{ ::('chat.delete' | trans) }}"
          aria-label="{{ ::('chat.delete' | trans) }}"
          ng-click="$ctrl.deleteConversation()"
        ></button>
      </span>
    </header>
  `,
};
