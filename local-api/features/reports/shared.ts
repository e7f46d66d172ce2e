import { UserClientRole, UserRoleHelper } from '@app/core/user/user-role';
import { ContactStatus } from '@app/features/contacts/contact/api/contact-status';
import type { ReportType } from '@app/features/reports/api/report-type';
import type { Call } from '../../core/call';
import { transactions } from '../accounting/transactions';
import { type ClientRow, clients } from '../contacts/clients';
import { isSharedWith } from '../contacts/owner-reports';
import { belongsTo, ownershipsOf, ownerships } from '../properties/ownership';
import type { GeneratedReport, GeneratedRow } from './generated.part';

/** With whose eyes a report is made, and what of it may be shown. */
export interface Eyes {
  readonly call: Call;
  readonly isShown: (propertyId: number | null, row?: GeneratedRow) => boolean;
}

export const isOwner = ({ me }: Call): boolean => UserRoleHelper.isOwnerRole(me.role);

/** As the managers of an owner's properties know them. */
function contactsOf({ me, store }: Call): readonly ClientRow[] {
  const isConnected = ({ role, status }: ClientRow) => role === UserClientRole.Owner && status === ContactStatus.Accepted;
  const hasProperty = ({ id }: ClientRow) => ownershipsOf(id, store).length > 0;
  return store.by(clients, 'relation_id', me.id).filter((contact) => isConnected(contact) && hasProperty(contact));
}

export const managersOf = (call: Call): Call[] => (isOwner(call) ? contactsOf(call).map(({ accountId }) => call.seenBy(accountId)) : []);

export const isSharedReport = (type: ReportType, call: Call): boolean =>
  contactsOf(call).some(({ id }) => isSharedWith(id, type, call.store));

/** The account's own, or those of each manager who shares this kind with the owner: then of the owner's properties alone. */
export function eyesFor(type: ReportType, call: Call, report?: GeneratedReport): readonly Eyes[] {
  if (!isOwner(call)) return [{ call, isShown: () => true }];
  const { store } = call;
  return contactsOf(call)
    .filter(({ id }) => isSharedWith(id, type, store))
    .map(({ accountId, id }) => ({
      call: call.seenBy(accountId),
      isShown: (propertyId, row) => {
        if (!propertyId || !belongsTo(store.by(ownerships, 'property_id', propertyId)[0], id)) return false;
        // What is hidden from owners, and what others of them get, is in none of their files.
        return !row || ((!row.invoice || call.sees(transactions, row.invoice)) && (report?.isShared?.(row, call) ?? true));
      },
    }));
}
