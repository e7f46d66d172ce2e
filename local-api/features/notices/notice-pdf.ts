/*
 * Prints a notice with the signatures of the sides that are handed in. storedSignature finds the
 * file rows, readDrawn loads their content, and peopleOf joins it to names and addresses for
 * printNotice.
 */
import { DocumentAssigneeType } from '@app/features/documents/template/api/document-element';
import { GroupType } from '@app/features/documents/template/api/document-template';
import type { Call } from '../../core/call';
import { readContent } from '../../core/data';
import { userTable } from '../../core/user';
import { nameOf } from '../contacts/name-of';
import { type People, type Person, printFilled, signedOn } from '../documents/filled-documents';
import type { FileRow } from '../files/stored-files';
import { type NoticeRow, noticeFiles, receiverOf } from './notices';

export type Drawn = Required<Pick<Person, 'signature' | 'initials'>>;
export type Side = 'sender' | 'receiver';

export const readDrawn = (call: Call, { signature, initials }: Record<keyof Drawn, FileRow>): Drawn => ({
  signature: readContent(call, signature.content)!,
  initials: readContent(call, initials.content)!,
});

/**
 * Both pictures or nothing: a signature whose initials are missing counts as none.
 */
export function storedSignature(call: Call, { id }: Pick<NoticeRow, 'id'>, side: Side): Record<keyof Drawn, FileRow> | undefined {
  const [[signature], [initials]] = [noticeFiles.find(call, id, `${side}_signature`), noticeFiles.find(call, id, `${side}_initials`)];
  return signature && initials && { signature, initials };
}

type Sides = Partial<Record<Side, Drawn>>;

/** The landlord, who signs by sending, and the tenant. */
export function peopleOf(
  call: Call,
  notice: Pick<NoticeRow, 'accountId' | 'created_at' | 'tenant_id'> & Partial<NoticeRow>,
  { sender, receiver }: Sides,
): People {
  const { accountId, created_at, tenant_id } = notice;
  const landlord = call.store.find(userTable, accountId)!;
  // The landlord is keyed by role, the tenant by contact id, which is also the assignee_id that
  // fields carry. The landlord's day comes from created_at, so a later reprint shows the same day,
  // while the tenant's is the day of this call.
  return new Map<unknown, Person>([
    [
      DocumentAssigneeType.Sender,
      { name: nameOf(landlord), email: landlord.email, ...(sender && { ...sender, day: signedOn(created_at, landlord) }) },
    ],
    [
      tenant_id,
      {
        ...receiverOf(notice, call.store),
        ...(receiver && { ...receiver, day: signedOn(call.now, landlord) }),
      },
    ],
  ]);
}

/**
 * Lets a copy be printed before it has a row, as previewing and sending do. A stored notice fits
 * as well.
 */
type Unsent = Omit<NoticeRow, 'id' | 'receiver_id' | 'signed_at' | 'status' | 'updated_at'>;

export const printNotice = (call: Call, notice: Unsent, uploaded_file: FileRow | null | undefined, sides: Sides): Promise<Buffer> =>
  printFilled(call, peopleOf(call, notice, sides), { ...notice, type: GroupType.NoticeTenant, uploaded_file });
