import { FileOther } from '@app/ui/services/media/file-other';

export enum MessengerConst {
  CHARACTER_LIMIT = 1000,
  FILES_MAX_COUNT = 5,
  /** In minutes. */
  MAX_AVAILABLE_EDIT_TIME = 15,
}

/** Shared by both generations of the messenger. */
export const MessengerConfig = {
  messageCharactersLimit: MessengerConst.CHARACTER_LIMIT,
  messagesPage: 1,
  config: { multiple: true, maxCount: MessengerConst.FILES_MAX_COUNT, fileType: FileOther.Message },
} as const;
