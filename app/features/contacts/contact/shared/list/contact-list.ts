import { PhoneComponent } from '@app/ui/forms/phone/phone.component';
import type { Action } from '@app/ui/patterns/actions/action-menu.component';
import type { ListTexts } from '@app/ui/patterns/list/list-rows.component';
import { type CellIcon, type RowTable, drawnBy } from '@app/ui/patterns/table/column';
import type { UserClientItem } from '../../api/user-client';
import { ContactConnectionComponent } from './contact-connection.component';

/** How the list of an address book tells of its people. */
export interface ContactListBook {
  channel: 'tenant' | 'owner' | 'professional';
  heading: string;
  texts: ListTexts;
  addText: string;
  addLink: string;
  importLink: string;
  /** What one of them is called: "Tenant". */
  kind: string;
  link: (id: string) => string;
  actions: (contact: UserClientItem) => Action[];
  /** What the list tells beside names and numbers: `label` stands above its column. In a lane, the property stands above it. */
  /** Beside the name: what is proved about them. */
  marks?: (contact: UserClientItem) => CellIcon[];
  info: { label: string; test: string; of: (contact: UserClientItem, isInLane: boolean) => string };
}

export const contactTable = ({ actions, channel, info, kind, link, marks }: ContactListBook): RowTable<UserClientItem> => ({
  alignId: channel,
  columns: [
    {
      title: kind,
      key: `${channel}-name`,
      person: (contact) => contact,
      note: ({ email }, { isCard }) => (isCard ? null : email),
      icon: marks,
    },
    { title: info.label, key: info.test, text: (contact, { isInLane }) => info.of(contact, isInLane), card: 'note' },
    {
      title: $localize`Phone`,
      key: 'phone',
      cell: drawnBy(PhoneComponent, ({ phone }: UserClientItem) => (phone ? { value: phone } : null)),
      width: '156px',
      card: 'none',
    },
    {
      title: $localize`Connection`,
      cell: drawnBy(ContactConnectionComponent, (contact: UserClientItem) => ({ contact, channel })),
      width: '130px',
      card: 'corner',
    },
  ],
  link: ({ id }) => link(id),
  actions,
});
