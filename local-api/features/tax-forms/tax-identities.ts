import { TaxIdentityType } from '@app/features/tax-forms/api/tax-form';
import { goesWith, table } from '../../core/feature';
import { type Kind, choice, nullable, record, text } from '../../core/fields';
import { taxpayerNumber, unseal } from '../../core/secret';
import type { Row } from '../../core/store';
import type { Work } from '../../core/work';
import { clients } from '../contacts/clients';

export interface IdentityRow extends Row {
  readonly client_id: number;
  readonly identity_type: TaxIdentityType;
  /** Sealed. */
  readonly payer_id: string;
}

/** Kept for the forms of the next year. */
export const identities = table<IdentityRow>('tax_identity');
export const identityOfClient = goesWith(clients, identities, 'client_id');

const patterns = { [TaxIdentityType.SSN]: /^\d{3}-\d{2}-\d{4}$/, [TaxIdentityType.EIN]: /^\d{2}-\d{7}$/ };

const fields = record({ identity_type: choice(Object.values(TaxIdentityType)), payer_id: nullable(text(11)) });

interface SentIdentity {
  readonly identity_type: TaxIdentityType;
  readonly payer_id: string | null;
}

/** A number with all its digits. That of a contact may come back as it was told: then it stays. */
export const taxIdentity = (known?: Pick<IdentityRow, 'payer_id'>): Kind<SentIdentity> => ({
  read(sent, place) {
    const { identity_type, payer_id } = fields.read(sent, place);
    const kept = taxpayerNumber.kept(payer_id, known?.payer_id);
    if (kept && !patterns[identity_type]?.test(kept)) place.errors[`${place.path}.payer_id`] = 'Must have nine digits.';
    return { identity_type, payer_id: kept };
  },
});

/** With the number as it is. */
export function identityOf(clientId: number, work: Work): IdentityRow | undefined {
  const [row] = work.store.by(identities, 'client_id', clientId);
  return row && { ...row, payer_id: unseal(work, row.payer_id) };
}
