import { UserClientRole } from '@app/core/user/user-role';
import { AssigneeType } from '@app/features/contacts/contact/api/assignee';
import { equipmentCategoryName } from '@app/features/equipment/api/equipment-category-labels';
import { maintenancePriorityI18n, maintenanceStatusI18n, maintenanceStatusOptions } from '@app/features/maintenance/api/maintenance-labels';
import { MaintenanceCategory, MaintenanceMainCategory } from '@app/features/maintenance/category/api/maintenance-category';
import type { Rows } from '../../core/store';
import { dayIn, millisecondsOf } from '../../core/time';
import { categories, chainOf } from '../maintenance/categories';
import { type RequestRow, requests, tenantIdsOf } from '../maintenance/requests';
import { ReportGenerateOptionalColumn as Optional } from '@app/features/reports/api/report-filters';
import { ReportType } from '@app/features/reports/api/report-type';
import { Currency } from '@app/ui/services/currency/currency.options';
import { clients } from '../contacts/clients';
import { nameOf } from '../contacts/name-of';
import { equipment } from '../equipment/equipment';
import { type GeneratedRow, generatedReport } from './generated.part';
import { contacts, property, tenants, unit } from './home-reports';

/** "Plumbing -> Leak". */
const categoryName = (id: number, store: Rows): string =>
  chainOf(store, id)
    .map(({ name }) => name)
    .join(' -> ');

interface RequestLine extends GeneratedRow {
  readonly request: RequestRow;
  readonly date: string;
}

export const maintenance = generatedReport<RequestLine>(ReportType.Maintenance, {
  values: ['date', 'property_id', 'unit_id', 'owner_id', 'professional_id', 'tenant_id', 'status', 'priority', 'category_id'],
  choices: {
    professional_id: {
      label: 'Service pro',
      as: 'professionals',
      options: (call) =>
        call
          .rows(clients)
          .filter(({ role }) => role === UserClientRole.Professional)
          .map((pro) => ({ key: String(pro.id), value: nameOf(pro) })),
      fits: ({ request }, id) => request.assignee_type !== AssigneeType.Landlord && String(request.assignee_id) === id,
    },
    status: {
      label: 'Status',
      as: 'statuses',
      options: () => maintenanceStatusOptions.map(({ key, value }) => ({ key: String(key), value })),
      fits: ({ request }, status) => String(request.status) === status,
    },
    priority: {
      label: 'Priority',
      as: 'priorities',
      options: () => Object.entries(maintenancePriorityI18n).map(([key, value]) => ({ key, value })),
      fits: ({ request }, priority) => String(request.priority) === priority,
    },
    category_id: {
      label: 'Category',
      as: 'categories',
      options: ({ store }) =>
        [...store.all(categories)]
          .filter(({ id, level }) => level <= MaintenanceCategory.Second && id !== MaintenanceMainCategory.Other)
          .map(({ id }) => ({ key: String(id), value: categoryName(id, store) }))
          .sort((one, other) => one.value.localeCompare(other.value)),
      fits: ({ request }, id, { store }) => chainOf(store, request.category_id).some((category) => String(category.id) === id),
    },
  },
  rows: ({ date }, call) =>
    call
      .rows(requests)
      .map((request): RequestLine => ({
        request,
        date: dayIn(call.zone, millisecondsOf(request.created_at)),
        property_id: request.property_id,
        unit_id: request.unit_id,
        client_ids: tenantIdsOf(request, call.store),
        currency: Currency.USA,
      }))
      .filter((line) => !date || (line.date >= date.gte && line.date <= date.lte)),
  columns: [
    { title: 'Date', kind: 'day', value: ({ date }) => date },
    { title: 'Request', value: ({ request }) => request.title },
    property,
    unit,
    { title: 'Status', value: ({ request }) => maintenanceStatusI18n[request.status] },
    { title: 'Priority', value: ({ request }) => maintenancePriorityI18n[request.priority] },
  ],
  optional: {
    [Optional.Tenant]: { value: tenants },
    [Optional.Equipment]: {
      value: ({ request }, call) =>
        (request.equipment_ids ?? [])
          .flatMap((id) => call.seen(equipment, id) ?? [])
          .map(({ make, category_id }) => `${make} ${equipmentCategoryName(category_id)}`)
          .join(', '),
    },
    ...contacts,
  },
  isShared: ({ request }, call) => call.sees(requests, request),
  each: 'property_id',
});
