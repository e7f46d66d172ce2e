/*
 * Keeps which bank receives the money of a property and lets an account read and change that
 * choice. The routes store a link from property to bank, and bankForProperty follows it for the
 * listing here and for payouts.
 */
import { invalid, notFound } from '../../core/errors';
import { goesWith, routes, table } from '../../core/feature';
import { nullable, text } from '../../core/fields';
import type { Row, Rows } from '../../core/store';
import { properties } from '../properties/properties';
import { access } from './access';
import { type AccountBankRow, UNVERIFIED, accountBanks, isBankVerified } from './bank-rows';

/** The bank to which the money of a property goes. */
interface PropertyBank extends Row {
  property_id: number;
  bank_id: number;
}

export const propertyBanks = table<PropertyBank>('property_bank');

export const bankOfProperty = goesWith(properties, propertyBanks, 'property_id');
export const propertiesOfBank = goesWith(accountBanks, propertyBanks, 'bank_id');

/**
 * Only the first link counts, so a property should have no more than one; the put route keeps to
 * that.
 */
export const bankForProperty = (propertyId: number | null, store: Rows): AccountBankRow | undefined =>
  store.find(accountBanks, store.by(propertyBanks, 'property_id', propertyId)[0]?.bank_id);

export const propertyBankRoutes = routes((api) => {
  const path = '/payments/stripe_connect/property_banks';
  api.get(path, access, (call) => {
    const list = call.rows(properties).flatMap(({ id }) => {
      const bank = bankForProperty(id, call.store);
      // Properties without a bank of their own are left out of the list.
      return bank ? { property_id: id, source_id: bank.source_id } : [];
    });
    return { list };
  });

  api.put(`${path}/:id`, access, (call) => {
    const { id } = call.row(properties);
    const { source_id } = call.body({ source_id: nullable(text(100)) });
    const [bank] = call.store.by(accountBanks, 'source_id', source_id);
    // An unknown source leaves bank undefined, so it gets the same answer as a bank of another
    // account.
    if (source_id && bank?.accountId !== call.me.accountId) throw notFound();
    if (bank && !isBankVerified(bank, call.store)) throw invalid({}, UNVERIFIED);
    // Old links go only after the checks have passed, and before the new one is added. When
    // source_id is null and no bank was found, this just clears the choice.
    for (const known of call.store.by(propertyBanks, 'property_id', id)) call.store.remove(propertyBanks, known.id);
    if (bank) call.store.add(propertyBanks, { property_id: id, bank_id: bank.id });
  });
});
