import { NotificationGroupKey } from '@app/features/account-settings/api/notification-group-key';
import { EntityKind } from '@app/core/model/entity-kind';
import { TimelineAction } from '@app/features/calendar/timeline/api/timeline';
import { TenantRoute } from '@app/features/contacts/contact/api/contact-route';
import type { Call } from '../../core/call';
import type { Work } from '../../core/work';
import { nameOf } from '../contacts/name-of';
import { keepPaper } from '../documents/kept-papers';
import { mailNews } from '../feed/feed';
import { homeFor, tenantFor } from '../feed/hidden-names';
import { addPdfFor } from '../files/pdf-files';
import { files } from '../files/stored-files';
import type { LeaseRow } from '../leases/leases';
import { properties } from '../properties/properties';
import { remember, rememberFiles } from '../timeline/history';
import { type AgreementRow, agreementFiles, tenantsOnLease } from './agreements';

/** The landlord has the paper on the lease, and each tenant a copy among their own files, with what is attached. Answers with the files. */
export function keepPapers(work: Work, lease: LeaseRow, { id, name }: AgreementRow, paper: Buffer): number[] {
  const { store } = work;
  const signed_file = addPdfFor(lease.accountId, work, name, paper);
  rememberFiles(work, EntityKind.Lease, lease.id, [signed_file]);
  agreementFiles.keep(work, id, { signed_file });
  const accounts = new Set(tenantsOnLease(lease, store).flatMap(({ relation_id }) => relation_id ?? []));
  const papers = [store.find(files, signed_file.id)!, ...agreementFiles.find(work, id, 'files')];
  for (const accountId of accounts) for (const each of papers) keepPaper(work, accountId, each);
  return papers.map((each) => each.id);
}

/** The landlord hears of each signature, and everybody of the last one. */
export function tellSigned(call: Call, lease: LeaseRow, papers: readonly number[]): void {
  const isLast = papers.length > 0;
  const { store, me } = call;
  remember(call, EntityKind.Lease, lease.id, TimelineAction.Signed);
  const home = store.find(properties, lease.property_id)!.name;
  const tenants = tenantsOnLease(lease, store);
  const own = tenants.find(({ relation_id }) => relation_id === me.id)!;
  const { accountId, property_id } = lease;
  mailNews(call, { accountId, section: 'leases', property_id }, NotificationGroupKey.LeaseSigned, (reader) => ({
    subject: isLast
      ? `The lease agreement of ${homeFor(reader, home)} is signed`
      : `${tenantFor(reader, nameOf(own))} has signed the lease agreement of ${homeFor(reader, home)}`,
    text: isLast ? 'Everybody has signed. You find it on the page of the lease.' : 'Others still have to sign.',
    link: `${TenantRoute.LeaseView(own.id, lease.id)}?tab=agreement`,
  }));
  if (isLast) mailPapers(call, lease, `The lease agreement of ${home} is signed`, 'Everybody has signed.', papers);
}

/** Tenants find them among their files. Whoever has no account gets the papers themselves. */
export function mailPapers(call: Call, lease: LeaseRow, subject: string, text: string, attachments: readonly number[]): void {
  for (const { email, relation_id } of tenantsOnLease(lease, call.store)) {
    if (!email) continue;
    if (relation_id) call.mail({ to: email, subject, text: `${text} You find your copy among your files.`, link: '/file_manager' });
    else call.mail({ to: email, subject, text: `${text} You find it attached.`, attachments });
  }
}
