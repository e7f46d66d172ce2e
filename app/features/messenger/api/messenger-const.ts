import { FileOther } from '@app/ui/services/media/file-other';

export enum MessengerConst {
  CHARACTER_LIMIT = 1000,
  FILES_MAX_COUNT = 5,
  /** In minutes. */
  MAX_AVAILABLE_EDIT_TIME = 15,
}

/** Whoever has written a message can edit it for a while. */
export const isMessageChangeable = (created_at: string, now = Date.now()): boolean =>
  now - Date.parse(created_at) < MessengerConst.MAX_AVAILABLE_EDIT_TIME * 60_000;

/** Shared by both generations of the messenger. */
export const MessengerConfig = {
  messageCharactersLimit: MessengerConst.CHARACTER_LIMIT,
  messagesPage: 1,
  config: { multiple: true, maxCount: MessengerConst.FILES_MAX_COUNT, fileType: FileOther.Message },
} as const;
