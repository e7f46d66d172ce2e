import { ChangeDetectionStrategy, Component, computed, inject } from '@angular/core';
import { AlignType } from '@app/ui/forms/options/align-type.options';
import { ListPage } from '@app/ui/patterns/list/list-page';
import { ListPageModule } from '@app/ui/patterns/list/list-page.module';
import { MediaService } from '@app/ui/services/viewport/media.service';
import { contactListEvents } from '../../contact/api/contact-event';
import { ContactRoute } from '../../contact/api/contact-route';
import type { ImportForbidReason } from '../../import/api/import-entity';
import { ImportContactRoute } from '../../import/api/import-route';
import { ImportBtnComponent } from '../../import/shared/import-btn.component';
import type { Client } from '../api/client';
import { ProfessionalContactApi } from '../api/professional-contact.api';
import { contactListFilter } from './contact-list.filter';
import { ContactListItemComponent } from './contact-list-item.component';

@Component({
  selector: 'contact-list',
  changeDetection: ChangeDetectionStrategy.OnPush,
  imports: [ContactListItemComponent, ImportBtnComponent, ListPageModule],
  template: `
    <list-page heading="Contacts" i18n-heading [texts]="texts">
      <ng-template listActions>
        <import-btn [forbidReason]="forbidReason()" [hasPermission]="true" [link]="importLink" />
        <a btn data-test="add-contact" i18n icon="ri-add-line" [routerLink]="addLink">Add contact</a>
      </ng-template>
      <ng-template let-clients [listRows]="list">
        <div class="card-grid">
          @for (client of clients; track client.id) {
            <contact-list-item data-test="main-card" [align]="align()" [contact]="client" />
          }
        </div>
      </ng-template>
    </list-page>
  `,
})
export class ContactListComponent {
  private readonly isMobile = inject(MediaService).isMobile;
  private readonly professionalContactApi = inject(ProfessionalContactApi);

  protected readonly addLink = ContactRoute.Add;
  protected readonly importLink = ImportContactRoute.Wizard;
  protected readonly align = computed(() => (this.isMobile() ? AlignType.Horizontal : AlignType.Column));
  protected readonly texts = {
    icon: 'ri-contacts-book-line',
    empty: $localize`No contacts`,
    description: $localize`There are no contacts on this page.`,
    next: $localize`Add the people you work for, or import them from a spreadsheet.`,
    failed: $localize`The contacts could not be loaded`,
  };

  protected readonly list = new ListPage<Client>({
    filter: contactListFilter,
    take: 12,
    follows: contactListEvents,
    load: ({ filter, custom }) => this.professionalContactApi.getList({ ...filter, ...custom }),
  });
  protected readonly forbidReason = computed(() => this.list.meta()?.['import_forbid_reason'] as ImportForbidReason | null | undefined);
}
