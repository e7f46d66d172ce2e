/*
 * Builds queries for payment accounts that ask for every known meta key; the short one narrows the
 * account's own fields to three.
 */
import { JsonApiFilterQuery, type JsonApiQuery } from '@app/core/http/json-api-query';
import { PaymentAccountMetaKey, type StripeConnectAccountRecord } from './stripe-connect-account';
import { UserPaymentAccountApiConfig } from './stripe-connect-account.api';

type Query = Partial<JsonApiQuery<StripeConnectAccountRecord>>;

/** With all that the host tells on demand. */
export class PaymentAccountMetaQuery extends JsonApiFilterQuery<StripeConnectAccountRecord> {
  constructor({ filter, custom }: Query = {}) {
    // `with_meta` comes after the caller's filter and so replaces any that the caller passed.
    super({ custom, filter: { ...filter, with_meta: Object.values(PaymentAccountMetaKey) } });
  }
}

export class PaymentAccountShortQuery extends PaymentAccountMetaQuery {
  override fields = { [UserPaymentAccountApiConfig.TYPE]: ['name' as const, 'gateway_account_id' as const, 'is_main' as const] };
}
