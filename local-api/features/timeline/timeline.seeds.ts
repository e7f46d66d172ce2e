/*
 * Seeds the history of three contacts from one list of events, so that notes, files and history
 * entries agree with each other. The list is flattened and numbered from 8200, and three seeders
 * then read it: each event gives a history row, and those with a note or a file give a row of that
 * kind as well. The shared id is what links them, so all three have to keep using it.
 */
import { EntityKind } from '@app/core/model/entity-kind';
import { TimelineAction } from '@app/features/calendar/timeline/api/timeline';
import { FileOther } from '@app/ui/services/media/file-other';
import { seeds } from '../../core/feature';
import type { SeededRows } from '../../core/seeded-rows';
import { clients } from '../contacts/clients';
import { drawnContent } from '../files/drawn-pictures';
import { placeOf } from '../files/row-files';
import { files } from '../files/stored-files';
import { history } from './history';
import { type NoteRow, notes } from './notes';

/**
 * An event holds a note, a file or neither, and the seeders below tell them apart by which key is
 * filled.
 */
interface Happened {
  readonly action: TimelineAction;
  readonly note?: Pick<NoteRow, 'text' | 'assignee_id'> & { /** Days from today. */ readonly remindOn?: number };
  readonly file?: string;
}

const did = (action: TimelineAction): Happened => ({ action });
/**
 * `remindOn` counts from today, not from the day of writing: a note written at -231 with a
 * reminder at -224 was due a week later. Without an assignee the note is for nobody in particular.
 */
const wrote = (text: string, remindOn?: number, assignee_id: number | null = null): Happened => ({
  action: TimelineAction.CreatedNote,
  note: { text, remindOn, assignee_id },
});
const added = (file: string): Happened => ({ action: TimelineAction.UploadFile, file });

/**
 * The id of a user, given as the assignee of some reminders.
 */
const NINA = 3;
const { Created, Changed, Archived, Unarchived, AskedToConnect, Connected } = TimelineAction;

/** By contact: what happened so many days from today. */
const contacts: readonly {
  readonly accountId: number;
  readonly id: number;
  /**
   * Days are negative for the past. Ids follow the position in the flattened list, so an event put
   * in the middle shifts the ids of all that come after it, along with their file tokens.
   */
  readonly events: readonly (readonly [day: number, happened: Happened])[];
}[] = [
  {
    accountId: 1,
    id: 101,
    events: [
      [-290, did(Created)],
      [-289, added('Passport.jpg')],
      [-288, wrote('References are good: paid on time for four years, and left the flat clean.')],
      [-286, did(AskedToConnect)],
      [-285, did(Connected)],
      [-270, added('Welcome letter.jpg')],
      [-262, did(Changed)],
      [-255, wrote('Two sets of keys and one for the mailbox were handed over.')],
      [-231, wrote('Ask for the proof of the renters insurance', -224, NINA)],
      [-223, added('Renters insurance.jpg')],
      [-204, did(Changed)],
      [-188, wrote('The neighbor below has complained about the dog. Ethan will use a rug.')],
      [-187, wrote('Call the neighbor and ask whether it is quieter now', -173)],
      [-160, did(Changed)],
      [-141, did(Archived)],
      [-141, did(Unarchived)],
      [-140, wrote('Archived by mistake. Everything is back as it was.')],
      [-118, added('Parking permit.jpg')],
      [-97, did(Changed)],
      [-81, wrote('Would like to repaint the living room. Light colors are fine, at his own cost.')],
      [-75, wrote('Look at the new paint', -60, NINA)],
      [-52, did(Changed)],
      [-40, wrote('Asked for a later due day, as his salary arrives on the 3rd. We stay with the 1st, without a late fee before the 5th.')],
      [-33, added('Letter from the employer.jpg')],
      [-21, did(Changed)],
      [-12, wrote('Prefers to be called after 5 PM.')],
      [-9, wrote('Offer another year at the same rent', 3)],
      [-5, did(Changed)],
      [-2, wrote('Talk about the bicycle in the stairway', 7, NINA)],
      [-1, wrote('Will be away for a week. His friend Joel has a key and waters the plants.')],
    ],
  },
  {
    accountId: 2,
    id: 211,
    events: [
      [-200, did(Created)],
      [-199, wrote('Came through the listing. Quick and friendly.')],
      [-4, wrote('Ask about the second parking space', 5)],
    ],
  },
  {
    accountId: 6,
    id: 602,
    events: [
      [-90, did(Created)],
      [-60, wrote('The main valve is behind the washing machine.')],
      [-3, wrote('Offer the yearly check of the boiler', 8)],
    ],
  },
];

/** All rows of one event have its id. */
const events = contacts
  .flatMap(({ accountId, id: entity_id, events: own }) => own.map(([day, happened]) => ({ accountId, entity_id, day, ...happened })))
  .map((event, index) => ({ id: 8200 + index, ...event }));

/**
 * The part that notes and history share, which the files borrow their time from. The id's
 * remainder by 7 takes up to six hours off, so that entries do not all fall on the same time of
 * day: 8200 leaves 3, so day -290 becomes -290.125, three hours earlier. The account's id also
 * serves as the author's.
 */
const aboutOf = (seeded: SeededRows, { id, accountId, entity_id, day }: Omit<(typeof events)[number], keyof Happened>) => ({
  id,
  accountId,
  author_id: accountId,
  entity_id,
  entity_type: EntityKind.Contact,
  created_at: seeded.time(day - (id % 7) / 24),
});

export const noteSeeds = seeds(notes, (seeded) =>
  events.flatMap(({ note, ...event }) => {
    // An empty array adds nothing to `flatMap`, so events without a note leave no row.
    if (!note) return [];
    const { remindOn, ...written } = note;
    // Compared with undefined because 0 is a valid day, meaning today, and must not turn into
    // null.
    return { ...aboutOf(seeded, event), ...written, remind_date: remindOn === undefined ? null : seeded.day(remindOn) };
  }),
);

/**
 * One row for each event. `note_id` and `file_id` repeat the event's id, since the note and the
 * file are seeded under it, and the keys are left out where there is no such thing.
 */
export const historySeeds = seeds(history, (seeded) =>
  events.map(({ action, note, file, ...event }) => ({
    ...aboutOf(seeded, event),
    action,
    ...(note && { note_id: event.id }),
    ...(file && { file_id: event.id, file_name: file }),
  })),
);

/**
 * The 36 events take the ids 8200 to 8235, well within the range given here. The passport is the
 * second event, so its file has the id 8201, the token `contact-file-8201` and the drawing number
 * 820100. Owner and place both name the contact, and the time is that of the history entry.
 */
export const contactFileSeeds = seeds(files, [8200, 8299], (seeded) =>
  events.flatMap(({ file, ...event }) => {
    if (!file) return [];
    const { id, accountId, entity_id } = event;
    return {
      id,
      token: `contact-file-${id}`,
      accountId,
      type: FileOther.UserFile,
      position: id,
      name: file,
      ext: 'jpg',
      media: 'image/jpeg',
      size: 52_000,
      created_at: aboutOf(seeded, event).created_at,
      owner: { type: clients.type, id: entity_id },
      place: placeOf(clients.type, entity_id, 'files'),
      ...drawnContent('receipt', [id * 100], FileOther.UserFile),
    };
  }),
);
