import { Injectable } from '@angular/core';
import type { Sending } from '@app/core/http/sending';
import type { StoredFile } from '@app/core/model/stored-file';
import type { SenderQuote } from '../../api/conversation-changes';

export interface Unsent {
  message: string;
  files: readonly StoredFile[];
  quote?: SenderQuote;
  /** What has become of the quoted message, when that is being edited. */
  edited?: string;
  /** The message may have arrived, and then it isn't posted again. */
  sending: Sending;
}

/** What was being written when its conversation was left, or failed after that. It waits there, by the id of the thread. */
@Injectable({ providedIn: 'root' })
export class UnsentMessages extends Map<number, Unsent> {}
