/*
 * Sets up the view page of a contact by giving ViewPage its loader, names, list link and actions.
 * The role is taken from the action service alone, so these can't come from different address
 * books.
 */
import { inject } from '@angular/core';
import { userClientRoleI18n, userRolePluralI18n } from '@app/core/user/user-role-i18n';
import { ViewPage } from '@app/ui/patterns/view/view-page';
import { ContactEvent } from '../../api/contact-event';
import { ContactItemApi } from '../../api/contact-item.api';
import { addressBookRoutes } from '../../api/contact-route';
import type { ActedContact, AddressBookActionService } from '../address-book-action.service';

/** Somebody of a landlord's address book, with what their page says and offers: `contactPage<Owner>(inject(OwnerActionService))`. */
export function contactPage<Contact extends ActedContact>(actionService: AddressBookActionService): ViewPage<Contact> {
  // Needs an injection context, so contactPage is called from a field initialiser or a
  // constructor.
  const contactItemApi = inject(ContactItemApi);
  const { role } = actionService;
  return new ViewPage({
    // The type argument and the role reach this call separately, so the caller has to pair them.
    load: (id) => contactItemApi.getItem<Contact>(role, id),
    follows: ContactEvent.ConnectionChanged,
    kind: userClientRoleI18n[role],
    list: { name: userRolePluralI18n[role], link: addressBookRoutes[role].List },
    name: ({ name }) => name,
    actions: (contact) => actionService.actionsFor(contact),
  });
}
