import type { Action } from '@app/ui/patterns/actions/action-menu.component';
import type { ListTexts } from '@app/ui/patterns/list/list-rows.component';
import type { UserClientItem } from '../../api/user-client';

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
  info: { label: string; test: string; of: (contact: UserClientItem, isInLane: boolean) => string };
}
