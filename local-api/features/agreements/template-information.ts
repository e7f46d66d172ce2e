import { routes } from '../../core/feature';
import { leases } from '../leases/leases';
import { templateValues } from './template-values';

export const templateInformation = routes((api) =>
  api.get('/landlord/leases/:id/template_information', { section: 'leases' }, (call) =>
    templateValues(call, call.row(leases), Number(call.query['tenant_id']) || undefined),
  ),
);
