/*
 * Lets a `user-client-select` offer the creation of a client, by handing three callbacks to
 * `offerCreation` for the select on the same element.
 */
import { Directive, booleanAttribute, inject, input } from '@angular/core';
import { CONTROL_SELECT } from '@app/ui/forms/select/select-tokens';
import { offerCreation } from '@app/ui/patterns/picker/offer-creation';
import { ContactActionService } from '../client/shared/contact-action.service';

/** Offers service pros to add the client that is missing: `<user-client-select contactSelectCreate />`. */
@Directive({ selector: 'user-client-select[contactSelectCreate]' })
export class ContactSelectCreateDirective {
  readonly contactSelectCreate = input(true, { transform: booleanAttribute });

  constructor() {
    const contactActionService = inject(ContactActionService);
    offerCreation(inject(CONTROL_SELECT, { self: true }), {
      text: () => $localize`Add new client`,
      // Read through the signal on each call, so a bound value may change later.
      isOffered: () => this.contactSelectCreate(),
      // Gives undefined instead of an id when `create` resolves to nothing.
      create: async () => (await contactActionService.create())?.id,
    });
  }
}
