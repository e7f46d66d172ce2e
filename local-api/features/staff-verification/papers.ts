/*
 * Finds the files that a person has handed in, across verifications, phones and programme papers.
 * One walk over the three tables tags each file with its place, and both lookups rest on it. One
 * of them picks a single file by id, the other tells all files of one place.
 */
import type { VerificationCard } from '@app/back-office/verification/api/staff-verification';
import type { StoredFile } from '@app/core/model/stored-file';
import type { Call } from '../../core/call';
import { goesWith, table } from '../../core/feature';
import type { Row } from '../../core/store';
import { userTable } from '../../core/user';
import { privateFiles } from '../files/file-owner.part';
import { rowFiles } from '../files/row-files';
import { type FileRow, recordOf } from '../files/stored-files';
import { phones } from '../verification/phone';
import { provettaPapers, verifications } from '../verification/records';

/** What older verifications have asked for: a card, and photos of an ID. */
export interface CardRow extends Row, VerificationCard {
  readonly user_id: number;
}

export const cards = table<CardRow>('identity_card');
export const cardsOfUser = goesWith(userTable, cards, 'user_id');

export const privatePhotos = privateFiles(verifications);
export const privateBills = privateFiles(phones);
export const privateLicenses = privateFiles(provettaPapers);

/** Photos of IDs, phone bills and licenses of one person. */
function papersOf(call: Call, userId: number): { place: string; file: FileRow }[] {
  // The names are part of where a file is kept, so they have to be the same as when it was stored.
  const places = [
    { table: verifications, name: 'photos' },
    { table: phones, name: 'bills' },
    { table: provettaPapers, name: 'file' },
  ];
  // The cast is for the type checker alone: all three tables are read by user_id, whatever else
  // their rows hold.
  return places.flatMap(({ table: from, name }) =>
    call.store.by(from as typeof phones, 'user_id', userId).flatMap(({ id }) =>
      rowFiles(from.type)
        .find(call, id, name)
        .map((file) => ({ place: name, file })),
    ),
  );
}

/**
 * A file id of somebody else finds nothing, since only this person's papers are searched.
 */
export const paperOf = (call: Call, userId: number, fileId: number): FileRow | undefined =>
  papersOf(call, userId).find(({ file }) => file.id === fileId)?.file;

export const toldPapers = (call: Call, userId: number, place: 'bills' | 'file' | 'photos'): StoredFile[] =>
  papersOf(call, userId)
    .filter((paper) => paper.place === place)
    .map(({ file }) => recordOf(call, file) as StoredFile);
