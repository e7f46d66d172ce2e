import type { SeededRows } from '../../core/seeded-rows';
import type { ClientRow } from './clients';
import { type BookRole, emptyClients } from './empty-client';

const personOf = (name: string): Partial<ClientRow> => {
  const [firstName = '', ...rest] = name.split(' ');
  return { firstName, lastName: rest.join(' ') };
};

const mailOf = (name: string): string =>
  `${name
    .toLowerCase()
    .normalize('NFD')
    .replace(/[^a-z ]/g, '')
    .replaceAll(' ', '.')}@mail.test`;

/** A contact that has all it needs, made of a name: the way in which seeds of every address book make theirs. */
export const clientOf =
  (seeded: SeededRows) =>
  (id: number, accountId: number, role: BookRole, name: string, more: Partial<ClientRow> = {}): ClientRow => ({
    ...emptyClients[role],
    id,
    accountId,
    role,
    email: mailOf(name),
    phone: `1512555${String(id).padStart(4, '0')}`,
    created_at: seeded.time((id % 100) - 300),
    ...(more.isCompany ? { company: name } : personOf(name)),
    ...more,
    archived_at: more.archived_at ? seeded.time(-40) : null,
    requested_at: more.status ? seeded.time(-20) : null,
  });
