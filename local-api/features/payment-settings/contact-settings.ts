import { UserClientRole } from '@app/core/user/user-role';
import { PaymentGateway } from '@app/features/payments/api/payment-gateway';
import { PaymentIntentStatus } from '@app/features/payments/api/payment-intent-status';
import { notFound } from '../../core/errors';
import { extend, routes } from '../../core/feature';
import { record, yesNo } from '../../core/fields';
import { clients } from '../contacts/clients';
import { tellPaymentsJob } from '../merchant-accounts/accounts';
import { blockedPayments, ownBlocked } from '../payments/blocked-payments';
import { customerSources, isBank } from '../payments/customer-sources';

/** With what a contact may not pay, once that was set for them alone; and whether they could pay by bank account at all. */
export const contactPayments = extend(clients, {
  attributes: { blocked_payments: (contact, { store }) => ownBlocked(contact, store)?.blocked ?? null },
  relations: {
    meta: {
      of: 'contact_meta',
      attributes: {
        has_active_bank: ({ relation_id }, { store }) =>
          !!relation_id &&
          store
            .by(customerSources, 'userId', relation_id)
            .some((source) => isBank(source) && source.setup.status === PaymentIntentStatus.Succeeded),
      },
    },
  },
});

const blocked_payments = record({ [PaymentGateway.StripeConnect]: record({ card: yesNo, bank_account: yesNo }) });

export const contactSettingRoutes = routes((api) =>
  api.put('/landlord/contacts/:id/payment_settings', { section: 'payments', action: 'edit' }, (call) => {
    const contact = call.row(clients);
    if (![UserClientRole.Tenant, UserClientRole.Owner].includes(contact.role)) throw notFound();
    const { blocked_payments: blocked } = call.body({ blocked_payments });
    const known = ownBlocked(contact, call.store);
    if (known) call.store.change(blockedPayments, known.id, { blocked });
    else call.store.add(blockedPayments, { clientId: contact.id, blocked });
    call.later(tellPaymentsJob, 0, contact.accountId);
    return {};
  }),
);
