/*
 * Registers the HTTP routes of maintenance requests and decides who may delete one. Each route
 * names the section a caller needs, and those that write also name the roles; the work itself is
 * left to create, change, check, resolve and the other imported functions. Answers that carry
 * requests go through itemDocument or listDocument. Deleting runs from call.row through mayDelete
 * to takeAway, which gets the caller's account, so the others keep their request.
 */
import { UserRole, UserRoleHelper } from '@app/core/user/user-role';
import { maintenancePermissionsOf } from '@app/features/maintenance/api/maintenance-permissions';
import type { Call } from '../../core/call';
import { itemDocument, listDocument } from '../../core/document';
import { forbidden } from '../../core/errors';
import { routes } from '../../core/feature';
import { allOptional } from '../../core/fields';
import { addMaterials, removeMaterial } from './materials';
import { printRequest } from './printing';
import { takeAway } from './request-access';
import { requestFields } from './request-fields';
import { approvals } from './request-parts';
import { type RequestRow, requests } from './requests';
import { resolve } from './resolving';
import { addReview } from './reviews';
import { change, check, create } from './saving';

/**
 * What is closed can always go. Before that, tenants give up what others have reported, service pros their own jobs, and landlords what
 * nobody else has or was asked about.
 */
function mayDelete({ me, store }: Call, { id, accounts, author_id, landlord_id, status }: RequestRow): boolean {
  const deletable = maintenancePermissionsOf(me.role).delete;
  // The status decides first: for a closed request it doesn't matter who wrote it or who else has
  // it.
  if (deletable.includes(status)) return true;
  if (UserRoleHelper.isTenantRole(me.role)) return author_id !== me.accountId;
  if (UserRoleHelper.isProfessionalRole(me.role)) return !landlord_id;
  // Once a tenant or service pro shares the request, accounts holds somebody besides the author.
  const isOwn = accounts.every((account) => account === author_id);
  // A role without any deletable status gets nothing from this rule either. One approval keeps an
  // open request, whatever its outcome.
  return deletable.length > 0 && isOwn && !store.by(approvals, 'request_id', id).length;
}

function remove(call: Call): void {
  const request = call.row(requests);
  if (!mayDelete(call, request)) throw forbidden('This request cannot be deleted while it is open.');
  takeAway(call, request, call.me.accountId);
}

const section = 'workorders';
/** Owners only read. */
const writing = { section, roles: [UserRole.Landlord, UserRole.LandlordAdmin, UserRole.Tenant, UserRole.Professional] };

export const requestRoutes = routes((api) => {
  const item = '/maintenance_requests/:id';
  /** Lanes ask for those of one property after the other. */
  const listed = ({ filter, me, store }: Call) => {
    const { property_id } = filter;
    if (!property_id) return store.by(requests, 'accounts', me.accountId);
    // The filter holds one id or a list. Given 102, 101 and 102 again, the Set leaves 102 and 101,
    // so no request is listed twice.
    return [...new Set([property_id].flat())].flatMap((id) => store.by(requests, 'property_id', Number(id)));
  };
  api.get('/maintenance_requests', { section }, (call) => listDocument(call, requests, listed(call)));
  api.get(`/v2${item}`, { section }, (call) => itemDocument(call, requests, call.row(requests)));
  api.post('/maintenances', writing, (call) => itemDocument(call, requests, create(call)));
  api.patch('/maintenances/:id', writing, (call) => itemDocument(call, requests, change(call)));
  // With allOptional a half-filled form reaches check, and create isn't called.
  api.post('/maintenance_requests/validate', writing, (call) => check(call, call.body(allOptional(requestFields[call.me.role!]!))));
  api.get(`${item}/print`, { section }, (call) => printRequest(call, call.row(requests)));
  api.delete(item, writing, remove);
  const editing = { ...writing, action: 'edit' } as const;
  api.put(`${item}/resolve`, editing, resolve);
  // Tenants aren't shown what a job has taken.
  const working = { ...editing, roles: [UserRole.Landlord, UserRole.LandlordAdmin, UserRole.Professional] };
  api.post(`${item}/materials`, working, addMaterials);
  api.delete(`${item}/materials/:materialId`, working, removeMaterial);
  api.post('/maintenance_requests/reviews', { ...editing, roles: [UserRole.Landlord, UserRole.LandlordAdmin] }, addReview);
});
