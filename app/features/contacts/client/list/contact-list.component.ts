/*
 * Shows the clients of a service pro in a searchable, paged table with buttons for adding and
 * importing. Nearly everything is configuration for `ListPage`: where the filter comes from, how a
 * page is loaded, which columns are drawn and what a row links to and offers. The import button
 * additionally reads the metadata of the loaded list to learn whether importing is refused.
 */
import { ChangeDetectionStrategy, Component, computed, inject } from '@angular/core';
import { PhoneComponent } from '@app/ui/forms/phone/phone.component';
import { ListPage } from '@app/ui/patterns/list/list-page';
import { ListPageModule } from '@app/ui/patterns/list/list-page.module';
import { drawnBy } from '@app/ui/patterns/table/column';
import { contactListEvents } from '../../contact/api/contact-event';
import { ContactRoute } from '../../contact/api/contact-route';
import { ContactConnectionComponent } from '../../contact/shared/list/contact-connection.component';
import type { ImportForbidReason } from '../../import/api/import-entity';
import { ImportContactRoute } from '../../import/api/import-route';
import { ImportBtnComponent } from '../../import/shared/import-btn.component';
import type { Client } from '../api/client';
import { ProfessionalContactApi } from '../api/professional-contact.api';
import { ContactActionService } from '../shared/contact-action.service';
import { contactListFilter } from './contact-list.filter';

@Component({
  selector: 'contact-list',
  changeDetection: ChangeDetectionStrategy.OnPush,
  imports: [ImportBtnComponent, ListPageModule],
  template: `
    <list-page heading="Contacts" i18n-heading [list]="list" [texts]="texts">
      <ng-template listActions>
        <import-btn [forbidReason]="forbidReason()" [hasPermission]="true" [link]="importLink" />
        <a btn data-test="add-contact" i18n icon="ri-add-line" [routerLink]="addLink">Add contact</a>
      </ng-template>
    </list-page>
  `,
})
export class ContactListComponent {
  private readonly contactActionService = inject(ContactActionService);
  private readonly professionalContactApi = inject(ProfessionalContactApi);

  protected readonly addLink = ContactRoute.Add;
  protected readonly importLink = ImportContactRoute.Wizard;
  /**
   * `next` suggests adding or importing, the two actions that the template offers above the list.
   */
  protected readonly texts = {
    icon: 'ri-contacts-book-line',
    empty: $localize`No contacts`,
    description: $localize`There are no contacts on this page.`,
    next: $localize`Add the people you work for, or import them from a spreadsheet.`,
    failed: $localize`The contacts could not be loaded`,
  };

  /**
   * The phone cell returns null for a client without a number, so `PhoneComponent` is never handed
   * an empty value. `as const` keeps the channel at the literal `'client'`, where a plain string
   * would lose that type.
   */
  protected readonly list = new ListPage<Client>({
    filter: contactListFilter,
    take: 12,
    follows: contactListEvents,
    // Both parts end up in one flat query, and `custom` wins where the names collide. Opening
    // `/contacts?search=lee&page=2` asks for `search=lee`, `page=2` and `take=12`.
    load: ({ filter, custom }) => this.professionalContactApi.getList({ ...filter, ...custom }),
    table: {
      columns: [
        { title: $localize`Contact`, key: 'contact-name', person: (client) => client },
        {
          title: $localize`Phone`,
          key: 'phone',
          cell: drawnBy(PhoneComponent, ({ phone }: Client) => (phone ? { value: phone } : null)),
          width: '156px',
        },
        {
          title: $localize`Connection`,
          cell: drawnBy(ContactConnectionComponent, (contact: Client) => ({ contact, channel: 'client' as const })),
          width: '130px',
          card: 'corner',
        },
      ],
      // Rows lead to the view of the client, not to the edit form.
      link: ({ id }) => ContactRoute.View(id),
      // Worked out for each client, as the entries depend on status and addresses.
      actions: (client) => this.contactActionService.actionsFor(client),
    },
  });
  /**
   * Undefined until a list with metadata is there. The cast only names the type; the value from
   * the server isn't checked against it.
   */
  protected readonly forbidReason = computed(() => this.list.meta()?.['import_forbid_reason'] as ImportForbidReason | null | undefined);
}
