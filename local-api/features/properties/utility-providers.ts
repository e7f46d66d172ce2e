import type { UtilityProvider } from '@app/features/properties/api/ownership';
import type { Row, Rows, Table } from '../../core/store';
import type { ClientRow } from '../contacts/clients';
import { nameOf } from '../contacts/name-of';
import type { HomeRecordRow } from './home-records';

// By name, since contacts read leases, whose tenants read this.
const homeRecords: Table<HomeRecordRow> = { type: 'home_record' };
const contacts: Table<ClientRow> = { type: 'userClient' };

/** Those who serve a house, as everybody knows them who lives there. */
export const providersOf = ({ id }: Row, store: Rows): UtilityProvider[] =>
  store
    .by(homeRecords, 'property_id', id)
    .filter(({ kind }) => kind === 'providers')
    .sort((one, other) => one.position - other.position)
    .map((row) => {
      const client = store.find(contacts, row.values['professional'] as number);
      const { id: clientId, email, website = null, phone } = client ?? {};
      return { id: row.id, ...row.values, professional: { id: clientId, name: client && nameOf(client), email, website, phone } } as never;
    });
