import { computed, inject } from '@angular/core';
import { userClientRoleI18n, userRolePluralI18n } from '@app/core/user/user-role-i18n';
import { RecordPage } from '@app/ui/patterns/record/record-page';
import { from } from 'rxjs';
import { ContactItemApi } from '../../api/contact-item.api';
import { addressBookRoutes } from '../../api/contact-route';
import type { ActedContact, AddressBookActionService } from '../address-book-action.service';

/** Somebody of a landlord's address book, with what their page says and offers: `new ContactPage<Owner>(inject(OwnerActionService))`. */
export class ContactPage<Contact extends ActedContact> extends RecordPage<Contact> {
  readonly kind = userClientRoleI18n[this.actionService.role];
  readonly listName = userRolePluralI18n[this.actionService.role];
  readonly listLink = addressBookRoutes[this.actionService.role].List;
  readonly actions = computed(() => {
    const contact = this.record();
    return contact ? this.actionService.actionsFor(contact) : [];
  });

  constructor(private readonly actionService: AddressBookActionService) {
    const contactItemApi = inject(ContactItemApi);
    super((id) => from(contactItemApi.getItem<Contact>(actionService.role, id)));
  }
}
