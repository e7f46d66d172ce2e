import { notFound } from '../../core/errors';
import { routes } from '../../core/feature';
import { leases } from '../leases/leases';
import { tenantsOnLease } from './agreements';
import { templateValues } from './template-values';

export const templateInformation = routes((api) =>
  api.get('/landlord/leases/:id/template_information', { section: 'leases' }, (call) => {
    const lease = call.row(leases);
    const tenantId = Number(call.query['tenant_id']) || undefined;
    if (tenantId && !tenantsOnLease(lease, call.store).some(({ id }) => id === tenantId)) throw notFound();
    return templateValues(call, lease, tenantId);
  }),
);
