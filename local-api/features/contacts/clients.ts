import { UserClientRole } from '@app/core/user/user-role';
import type { UserClientRecord } from '@app/features/contacts/contact/api/user-client';
import { type RowOf, resource, seeds } from '../../core/feature';

export interface ClientRow extends RowOf<UserClientRecord> {
  accountId: number;
}

/** The address books of landlords. */
export const clients = resource<ClientRow, UserClientRecord>({
  type: 'userClient',
  section: 'contacts',
  visible: (client, { me }) => client.accountId === me.accountId,
});

const { Owner, Professional } = UserClientRole;

/** The clients of account 2 begin with 201. */
export const clientSeeds = seeds(clients, () => {
  const client = (id: number, role: UserClientRole, name: string, more: Partial<ClientRow>): ClientRow => ({
    ...{ id, accountId: 2, role, name, email: null, phone: null, website: null, relation_id: null },
    ...more,
  });
  return [
    client(201, Owner, 'Grace Whitfield', { email: 'owner@demo.test', phone: '15125550144', relation_id: 5 }),
    client(202, Owner, 'Henry Lowell', { email: 'henry.lowell@demo.test', phone: '15125550187' }),
    client(203, Professional, 'Austin Water Works', {
      email: 'service@waterworks.test',
      website: 'https://waterworks.test',
      phone: '15125550101',
    }),
    client(204, Professional, 'Lone Star Electric', { email: 'hello@lonestar.test', phone: '15125550119' }),
  ];
});
