/*
 * Builds the menu of actions for one contact and carries them out for the role that a subclass
 * names. The contact's rules decide which entries are shown, and most entries call back into the
 * methods here. Deleting, archiving, unarchiving and ending a connection go through ask, which
 * hands the request to ConfirmActionService as a function, while invitations are sent straight
 * away and then announced. The role drives texts, routes and API paths alike, so it has to match
 * the contact.
 */
import { inject } from '@angular/core';
import { PermissionAction } from '@app/core/permissions/permission-action';
import { PermissionSection } from '@app/core/permissions/permission-section';
import { rightsIn } from '@app/core/permissions/rights-in';
import { UserClientRole } from '@app/core/user/user-role';
import { userClientRoleI18n } from '@app/core/user/user-role-i18n';
import { NotifyService } from '@app/ui/notify/notify.service';
import { confirmDefaults } from '@app/ui/modal/confirm/confirm-data.options';
import type { Action } from '@app/ui/patterns/actions/action-menu.component';
import { deleteAction, editAction } from '@app/ui/patterns/actions/common-actions';
import { type ConfirmedAction, ConfirmActionService } from '@app/ui/patterns/actions/confirm-action.service';
import { ConnectionApi } from '../api/connection.api';
import { ContactItemApi } from '../api/contact-item.api';
import { addressBookRoutes } from '../api/contact-route';
import type { ContactMeta, ContactRulesRecord, UserClient } from '../api/user-client';
import { type Addressee, messageAction } from './message-action';

type Id = number | string;
/**
 * Id and name are enough for these methods, so they can be called without rules or meta.
 */
type NamedContact = Pick<ActedContact, 'id' | 'name'>;

/** Of a list, or of its own page. */
export interface ActedContact extends Addressee, Pick<UserClient, 'name' | 'email'> {
  rules: ContactRulesRecord['attributes'];
  /** On its own page, and of those who rent. */
  meta?: Partial<ContactMeta>;
}

/** Those with an address book of their own. */
export type ContactBook = Exclude<UserClientRole, UserClientRole.Client>;

interface Losses {
  /** What goes with a contact that is deleted. */
  deleted: string;
  /** What is shared no longer. */
  connection: string;
}

/**
 * The Record type makes the compiler ask for both texts for every role in ContactBook. They are
 * translated as the module loads, so translations have to be there by then.
 */
const lost: Record<ContactBook, Losses> = {
  [UserClientRole.Tenant]: {
    deleted: $localize`Are you sure you want to delete it? All leases, applications and related transactions will be deleted!`,
    connection: $localize`Are you sure you want to disable the connection between you and this tenant? All shared items, such as leases, transactions, requests, and messages will not be available to your tenant.`,
  },
  [UserClientRole.Owner]: {
    deleted: $localize`Are you sure you want to delete it? Owner will be removed from all assigned properties and all related transactions will be deleted!`,
    connection: $localize`Are you sure you want to disable the connection between you and this owner? All shared items, such as properties, reports, requests, and communication will not be available to your owner.`,
  },
  [UserClientRole.Professional]: {
    deleted: $localize`Are you sure you want to delete it? Service pro will be removed from all assigned maintenance requests and all related transactions will be deleted!`,
    connection: $localize`Are you sure you want to disable the connection between you and this service pro? All shared items, such as maintenance requests and communication will not be available to your service pro.`,
  },
};

/**
 * Fixes the section, so calls below name just the action. Entries about accounting spell out both.
 */
const right = rightsIn(PermissionSection.Contacts);
/**
 * Spread into the dialogs of archive and unarchive, which undo each other. Deleting and removing a
 * connection leave it out.
 */
const plain = { type: confirmDefaults.type, btnConfirmColor: confirmDefaults.btnConfirmColor };

/** What can be done with a contact of any role. Each tells whether it has happened, and says so to the user. */
export abstract class AddressBookActionService {
  /**
   * Set by the subclass after the fields of this class, so nothing here may read it in an
   * initialiser; methods and the name getter read it later.
   */
  abstract readonly role: ContactBook;
  /** Whoever invites somebody without an address is asked for it. */
  protected readonly asksForEmail: boolean = false;

  /**
   * Calls to inject work only while the injector creates the instance, so subclasses have to be
   * provided and not built with new.
   */
  private readonly confirmAction = inject(ConfirmActionService);
  private readonly connectionApi = inject(ConnectionApi);
  private readonly contactApi = inject(ContactItemApi);
  private readonly notifyService = inject(NotifyService);

  /** In lists and on its page. */
  actionsFor(contact: ActedContact): Action[] {
    const { id, archived_at, meta, rules } = contact;
    const edit = right(PermissionAction.Edit);
    // False when meta is missing, so the archive entry then carries no refusal and depends on
    // rules.archive alone.
    const hasLease = !!meta?.has_active_lease;
    // An empty address counts as none. With no address and asksForEmail false, both invitation
    // entries carry the refusal; with asksForEmail true they carry none.
    const isReachable = this.asksForEmail || !!contact.email;
    // The :role: after the expression names the placeholder for translators and is not printed.
    const unreachable = isReachable ? null : $localize`Add an email address to invite this ${this.name}:role:.`;
    return [
      editAction({ link: addressBookRoutes[this.role].Edit(id), isShown: !archived_at, right: edit }),
      messageAction(this.role, contact),
      {
        label: $localize`Invite to connect`,
        icon: 'ri-user-add-line',
        // The arrow keeps this and looks the method up when it runs, so an override of invite in a
        // subclass is the one called.
        run: () => this.invite(contact),
        isShown: rules.connect.allowed,
        refusal: unreachable,
        right: edit,
        type: 'send_connection',
        isNext: true,
      },
      {
        label: $localize`Resend invitation`,
        icon: 'ri-mail-send-line',
        run: () => this.resendInvitation(id),
        isShown: rules.reconnect.allowed,
        refusal: unreachable,
        right: edit,
        type: 'resend_connection',
      },
      {
        label: $localize`Remove connection`,
        icon: 'ri-user-unfollow-line',
        run: () => this.removeConnection(contact),
        isShown: rules.disconnect.allowed,
        right: edit,
        type: 'remove_connection',
      },
      ...this.furtherActions(contact),
      {
        label: $localize`Archive`,
        icon: 'ri-archive-line',
        run: () => this.archive(contact),
        isShown: rules.archive.allowed,
        refusal: hasLease ? $localize`A ${this.name}:role: with an active lease can't be archived.` : null,
        right: edit,
        type: 'archive',
      },
      {
        label: $localize`Unarchive`,
        icon: 'ri-inbox-unarchive-line',
        run: () => this.unarchive(contact),
        isShown: rules.unarchive.allowed,
        right: edit,
        type: 'unarchive',
      },
      deleteAction({ run: () => this.delete(contact), isShown: !archived_at, right: right(PermissionAction.Delete) }),
    ];
  }

  delete({ id, name }: NamedContact): Promise<boolean> {
    return this.ask({
      subject: name,
      title: $localize`You're about to delete this ${this.name}:role:`,
      description: lost[this.role].deleted,
      btnConfirmTitle: $localize`Delete`,
      // Wrapped in a function so that preparing the dialog sends nothing. For tenant 7 it becomes
      // a DELETE on /landlord/tenants/7.
      send: () => this.contactApi.deleteItem(this.role, id),
    });
  }

  archive({ id, name }: NamedContact): Promise<boolean> {
    return this.ask({
      subject: name,
      ...plain,
      title: $localize`You're about to archive this ${this.name}:role:`,
      description: $localize`Are you sure you want to archive the ${this.name}:role:?`,
      send: () => this.contactApi.archive(this.role, id),
    });
  }

  unarchive({ id, name }: NamedContact): Promise<boolean> {
    return this.ask({
      subject: name,
      ...plain,
      title: $localize`You're about to unarchive this ${this.name}:role:`,
      description: $localize`Are you sure you want to unarchive the ${this.name}:role:?`,
      send: () => this.contactApi.unarchive(this.role, id),
    });
  }

  /**
   * Needs no role for the request, since connections have one path for all roles; the role only
   * picks the warning.
   */
  removeConnection({ id, name }: NamedContact): Promise<boolean> {
    return this.ask({
      subject: name,
      title: $localize`You're about to remove this connection`,
      description: lost[this.role].connection,
      send: () => this.connectionApi.remove(id),
    });
  }

  /**
   * Gives true or rejects, never false: if sending fails, the error goes to the caller and no
   * success is announced. Only the id is sent, and asking for an address is left to overrides.
   */
  async invite({ id }: ActedContact): Promise<boolean> {
    await this.connectionApi.send({ id });
    return this.sayInvited();
  }

  async resendInvitation(id: Id): Promise<boolean> {
    // Awaited first, so the notice appears only after the host has accepted the request.
    await this.connectionApi.resend(id);
    return this.sayInvited();
  }

  /** Those that only one role has. */
  protected furtherActions(_contact: ActedContact): Action[] {
    // Empty here, so the spread in actionsFor adds nothing unless a subclass overrides this. What
    // it returns stands between the connection entries and Archive.
    return [];
  }

  /** Opens the form that writes one for this contact. */
  protected invoiceAction(link: string, client_id: Id): Action {
    return {
      label: $localize`Add invoice`,
      icon: 'ri-add-line',
      link,
      queryParams: { client_id },
      right: { section: PermissionSection.Accounting, action: PermissionAction.Create },
      type: 'add-invoice',
    };
  }

  /** Where they are paid together, while something is open. */
  protected openInvoicesAction(label: string, link: string, { id }: ActedContact, isShown?: boolean): Action {
    // Leaving out isShown hides the entry, since undefined becomes false. The link doubles as the
    // type, which tells apart entries that lead to different pages.
    return {
      label,
      icon: 'ri-money-dollar-circle-line',
      link,
      queryParams: { client_id: id },
      isShown: !!isShown,
      right: { section: PermissionSection.Accounting, action: PermissionAction.Edit },
      type: link,
    };
  }

  private get name(): string {
    // Lower case because the role stands inside sentences: a label "Tenant" reads "delete this
    // tenant".
    return userClientRoleI18n[this.role].toLowerCase();
  }

  /**
   * The return type is the literal true, so both callers can pass it on as their result.
   */
  private sayInvited(): true {
    this.notifyService.success($localize`The invitation has been sent`);
    return true;
  }

  private async ask(action: ConfirmedAction): Promise<boolean> {
    // The default cancel title comes first, so an action that brings its own replaces it. The
    // double negation turns an empty result into false, which keeps the promise a plain boolean.
    return !!(await this.confirmAction.run({ btnCancelTitle: confirmDefaults.btnCancelTitle, ...action }));
  }
}
