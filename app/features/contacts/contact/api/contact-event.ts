import { ImportEvent } from '@app/ui/import/import-record';

export enum ContactEvent {
  /** Somebody has accepted, declined or ended a connection. */
  ConnectionChanged = 'Modules\\Contacts\\Events\\ConnectionChanged',
}

/** What a list of contacts follows. */
export const contactListEvents = [ContactEvent.ConnectionChanged, ImportEvent.Progress] as const;
