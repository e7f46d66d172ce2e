import { Injectable } from '@angular/core';
import type { StoredFile } from '@app/core/model/stored-file';
import type { SenderQuote } from '../store/conversation.actions';

interface Unsent {
  message: string;
  files: readonly StoredFile[];
  quote?: SenderQuote;
}

/** What failed after its conversation had been left. It waits there, by the id of the thread. */
@Injectable({ providedIn: 'root' })
export class UnsentMessages extends Map<number, Unsent> {}
