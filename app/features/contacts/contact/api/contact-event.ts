import { ImportEvent } from '@app/ui/import/import-record';

export enum ContactEvent {
  /** Somebody was added to the address book, changed or deleted. */
  Changed = 'Modules\\Contacts\\Events\\ContactsChanged',
  /** Somebody has accepted, declined or ended a connection. */
  ConnectionChanged = 'Modules\\Contacts\\Events\\ConnectionChanged',
}

/** What a list of contacts follows. */
export const contactListEvents = [ContactEvent.Changed, ContactEvent.ConnectionChanged, ImportEvent.Progress] as const;
