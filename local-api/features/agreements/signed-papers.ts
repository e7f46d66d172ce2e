import { EntityKind } from '@app/core/model/entity-kind';
import { TimelineAction } from '@app/features/calendar/timeline/api/timeline';
import { TenantRoute } from '@app/features/contacts/contact/api/contact-route';
import type { Call } from '../../core/call';
import type { Work } from '../../core/work';
import { userTable } from '../../core/user';
import { pageLink } from '../accounts/email-codes';
import { nameOf } from '../contacts/clients';
import { keepPaper } from '../documents/kept-papers';
import { addPdfFor } from '../files/pdf-files';
import { files } from '../files/stored-files';
import type { LeaseRow } from '../leases/leases';
import { properties } from '../properties/properties';
import { remember, rememberFiles } from '../timeline/history';
import { type AgreementRow, agreementFiles, tenantsOnLease } from './agreements';

/** The landlord has the paper on the lease, and each tenant a copy among their own files. */
export function keepSigned(work: Work, lease: LeaseRow, { id, name }: AgreementRow, paper: Buffer): void {
  const { store } = work;
  const signed_file = addPdfFor(lease.accountId, work, name, paper);
  rememberFiles(work, EntityKind.Lease, lease.id, [signed_file]);
  agreementFiles.keep(work, id, { signed_file });
  const accounts = new Set(tenantsOnLease(lease, store).flatMap(({ relation_id }) => relation_id ?? []));
  for (const accountId of accounts) keepPaper(work, accountId, store.find(files, signed_file.id)!);
}

/** The landlord hears of each signature, and everybody of the last one. */
export function tellSigned(call: Call, lease: LeaseRow, isLast: boolean): void {
  const { store, me } = call;
  remember(call, EntityKind.Lease, lease.id, TimelineAction.Signed);
  const home = store.find(properties, lease.property_id)!.name;
  const tenants = tenantsOnLease(lease, store);
  const own = tenants.find(({ relation_id }) => relation_id === me.id)!;
  const landlord = store.find(userTable, lease.accountId)!;
  call.mail({
    to: landlord.email,
    subject: isLast ? `The lease agreement of ${home} is signed` : `${nameOf(own)} has signed the lease agreement of ${home}`,
    text: isLast ? 'Everybody has signed. You find it on the page of the lease.' : 'Others still have to sign.',
    link: pageLink(call, `${TenantRoute.LeaseView(own.id, lease.id)}?tab=agreement`),
  });
  for (const { email } of isLast ? tenants : []) {
    if (!email) continue;
    const text = 'Everybody has signed. You find your copy among your files.';
    call.mail({ to: email, subject: `The lease agreement of ${home} is signed`, text, link: pageLink(call, '/file_manager') });
  }
}
