import type { SenderQuote } from '../../api/conversation-changes';
import type { Message, MessageEvent, MessageReadEvent, Thread } from '../../api/message';
import type { MessengerChannelName } from '../../api/messenger-channel';

export interface ThreadFilter {
  channel: MessengerChannelName;
  q?: string | null;
}

/** The first page of a channel. The named thread is selected, else the first one where both stand side by side. */
export class FetchThreads {
  static readonly type = '[Messenger] Fetch threads';
  constructor(
    readonly filter: ThreadFilter,
    readonly thread_id?: number | string | null,
  ) {}
}

export class FetchMoreThreads {
  static readonly type = '[Messenger] Fetch more threads';
}

export class SelectThread {
  static readonly type = '[Messenger] Select thread';
  constructor(readonly thread: Thread) {}
}

export class UnselectThread {
  static readonly type = '[Messenger] Unselect thread';
}

/** Its messages are gone for the user. */
export class RemoveThread {
  static readonly type = '[Messenger] Remove thread';
  constructor(readonly thread: Thread) {}
}

/** Also after they could not be read. */
export class FetchPreviousMessages {
  static readonly type = '[Messenger] Fetch previous messages';
}

export class AddMessage {
  static readonly type = '[Messenger] Add message';
  constructor(readonly message: Message) {}
}

export class UpdateMessage {
  static readonly type = '[Messenger] Update message';
  constructor(readonly message: Message) {}
}

/** For everybody it leaves a line that says so; for the user alone it goes. */
export class RemoveMessage {
  static readonly type = '[Messenger] Remove message';
  constructor(
    readonly message: Message,
    readonly isForEveryone: boolean,
  ) {}
}

/** A file of it is gone. */
export class RemoveMessageFile {
  static readonly type = '[Messenger] Remove message file';
  constructor(
    readonly message: Message,
    readonly fileId: number,
  ) {}
}

export class MarkThreadAsRead {
  static readonly type = '[Messenger] Mark thread as read';
  constructor(readonly thread: Thread) {}
}

export class SetSenderQuote {
  static readonly type = '[Messenger] Set sender quote';
  constructor(readonly quote: SenderQuote) {}
}

export class ClearSenderQuote {
  static readonly type = '[Messenger] Clear sender quote';
}

/** A channel opens: nothing of the last one is left. */
export class ClearConversation {
  static readonly type = '[Messenger] Clear conversation';
}

/** The realtime service has told of a message, new or changed. */
export class HearMessage {
  static readonly type = '[Messenger] Hear message';
  constructor(
    readonly event: MessageEvent,
    readonly isNew: boolean,
  ) {}
}

export class HearRead {
  static readonly type = '[Messenger] Hear read';
  constructor(readonly event: MessageReadEvent) {}
}

/** The connection was lost for a while: what came meanwhile was never told. */
export class ReadAgain {
  static readonly type = '[Messenger] Read again';
}
