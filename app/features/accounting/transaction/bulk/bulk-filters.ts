/*
 * Constants for work on many invoices at once: the accounting rights it asks for, the filters that
 * take their values from the address, and an empty first page to show before there is anything to
 * load.
 */
import { PermissionAction } from '@app/core/permissions/permission-action';
import { PermissionSection } from '@app/core/permissions/permission-section';
import { rightsIn } from '@app/core/permissions/rights-in';
import { ListFilter } from '@app/ui/patterns/list/list-filter';

/**
 * Binds the section once, so the rights below name only their action.
 */
const right = rightsIn(PermissionSection.Accounting);

export const bulkRights = {
  add: right(PermissionAction.Create),
  edit: right(PermissionAction.Edit),
  delete: right(PermissionAction.Delete),
};

/** The address says whose invoices they are. */
export const bulkPaymentFilter = new ListFilter({}, { searchKey: '', addressKeys: ['client_id', 'lease_id', 'property_id', 'section'] });
/**
 * Takes a month from the address, but neither a lease nor a section.
 */
export const managementToolFilter = new ListFilter({}, { searchKey: '', addressKeys: ['client_id', 'property_id', 'month'] });

/** As long as nobody is chosen. */
export const noInvoices = { list: [], pagination: { current_page: 1, per_page: 20, count: 0, total: 0, total_pages: 1 } };
