/*
 * Maps the HTTP paths of screenings to their handlers and states who may call each. Reading needs
 * only the section, ordering and canceling a landlord role with the right to create, and the
 * applicant's steps a tenant role. Most of the work lies in the imported modules; listing, reading
 * and canceling are put together here.
 */
import { UserRole } from '@app/core/user/user-role';
import { ScreeningStatus } from '@app/features/screening/api/screening-request';
import { itemDocument, listDocument } from '../../core/document';
import { forbidden } from '../../core/errors';
import { routes } from '../../core/feature';
import * as agreeing from './agreeing';
import { end } from './ending';
import * as identity from './identity';
import { partyFields } from './order-fields';
import * as ordering from './ordering';
import { printReport } from './printing';
import { mayCancel, screeningRequests } from './requests';

const section = 'applications';
const landlord = { section, action: 'create', roles: [UserRole.Landlord, UserRole.LandlordAdmin] } as const;
const applicant = { roles: [UserRole.Tenant] } as const;
/**
 * Adds the personal mark to the tenant role, for submitting and for the identity check; declining
 * and validating do without it.
 */
const oneself = { ...applicant, isPersonal: 'account' } as const;

export const screeningRoutes = routes((api) => {
  api.get('/screenings', { section }, (call) => {
    // Sorts a copy, since `sort` would reorder the store's own array. Equal times fall back to the
    // higher id: of 3 and 5, 5 comes first.
    const newestFirst = [...call.store.all(screeningRequests)].sort((one, other) =>
      one.created_at === other.created_at ? other.id - one.id : one.created_at < other.created_at ? 1 : -1,
    );
    return listDocument(call, screeningRequests, newestFirst);
  });
  api.get('/screenings/:id', { section }, (call) => {
    // Reports can be part of this answer, so no cache may keep it.
    call.answerHeaders['cache-control'] = 'no-store';
    return itemDocument(call, screeningRequests, call.row(screeningRequests));
  });
  api.get('/screenings/:id/print', { section }, printReport);

  api.post('/screenings/validate', landlord, ordering.check);
  api.post('/screenings/validate_landlord', { roles: landlord.roles }, (call) => {
    call.body(partyFields);
    return {};
  });
  api.post('/screenings', landlord, ordering.order);
  api.post('/screenings/:id/cancel', landlord, (call) => {
    const request = call.row(screeningRequests);
    // Checked before `end` changes anything: a request that is InProcess, for instance, is
    // refused.
    if (!mayCancel(request)) throw forbidden('This screening can’t be canceled any more.');
    return itemDocument(call, screeningRequests, end(call, request, ScreeningStatus.Canceled));
  });

  api.post('/screenings/:id/decline', applicant, agreeing.decline);
  api.post('/screenings/:id/validate', applicant, agreeing.check);
  api.put('/screenings/:id/submit', oneself, agreeing.submit);
  api.get('/screenings/:id/verification', oneself, identity.running);
  api.post('/screenings/:id/verification', oneself, identity.start);
  api.put('/screenings/:id/verification', oneself, identity.answer);
});
