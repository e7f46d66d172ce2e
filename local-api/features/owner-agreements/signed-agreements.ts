/*
 * Puts an agreement into force and hands out its papers. The status changes first, then the signed
 * paper is stored as a PDF and kept on the agreement. After that the owners get the same set of
 * papers, as copies, by mail or both.
 */
import { AgreementStatus } from '@app/features/contacts/owner/api/owner-agreement';
import type { Call } from '../../core/call';
import { keepPaper } from '../documents/kept-papers';
import { addPdfFor } from '../files/pdf-files';
import { files } from '../files/stored-files';
import { type AgreementRow, agreementFiles, agreements, managerOf, ownersOf } from './owner-agreements';

/** From now on it holds. The manager has the paper on the agreement, and each owner a copy among their own files, with what is attached. */
export function conclude(call: Call, { id }: AgreementRow, paper: Buffer, isTold = true): void {
  const { store } = call;
  const agreement = store.change(agreements, id, { status: AgreementStatus.Active });
  const title = `Property management agreement ${agreement.number}`;
  const signed_file = addPdfFor(agreement.accountId, call, title, paper);
  agreementFiles.keep(call, id, { signed_file });
  // Read after the PDF was added, since it must be among the papers. With two attached files an
  // owner gets three papers, the signed one first.
  const papers = [store.find(files, signed_file.id)!, ...agreementFiles.find(call, id, 'files')];
  const manager = managerOf(agreement, call).name;
  for (const { email, relation_id } of ownersOf(agreement, store)) {
    if (relation_id) for (const each of papers) keepPaper(call, relation_id, each, agreement.property);
    // The copies are made before this line, so a connected owner without an email, or one in a
    // call with isTold false, still has them.
    if (!email || !isTold) continue;
    const mail = { to: email, subject: `Your property management agreement #${agreement.number} with ${manager}` };
    if (relation_id) call.mail({ ...mail, text: 'It holds now. You find your copy among your files.', link: '/file_manager' });
    else call.mail({ ...mail, text: 'It holds now. You find it attached.', attachments: papers.map((each) => each.id) });
  }
}
