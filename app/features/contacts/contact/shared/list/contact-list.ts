import type { Action } from '@app/ui/patterns/actions/action-menu.component';
import type { UserClientItem } from '../../api/user-client';

/** How the list of an address book tells of its people. */
export interface ContactListBook {
  channel: 'tenant' | 'owner' | 'professional';
  /** What one of them is called: "Tenant". */
  kind: string;
  link: (id: string) => string;
  actions: (contact: UserClientItem) => Action[];
  /** What the list tells beside names and numbers: `label` stands above its column. */
  info: { label: string; test: string; of: (contact: UserClientItem) => string };
}
