/*
 * Adds, changes and removes comments of tickets over HTTP. Each method turns an Observable of
 * ApiService into a Promise, so the request starts with the call and a failure rejects it.
 */
import { Injectable, inject } from '@angular/core';
import { ApiService } from '@app/core/http/api.service';
import type { StoredFile } from '@app/core/model/stored-file';
import { firstValueFrom } from 'rxjs';
import type { ToldComment } from './ticket-event';

type Id = number | string;

export class TicketCommentApiConfig {
  static readonly TYPE = 'feedback_comment';
  static readonly CREATE = '/feedbacks/comments';
  static readonly ITEM = (id: Id) => `${TicketCommentApiConfig.CREATE}/${id}`;
}

export interface WrittenComment {
  message: string;
  files?: Pick<StoredFile, 'id'>[];
  /** Staff may let a reply wait. */
  send_at?: string | null;
  is_draft?: boolean;
}

export interface SavedComment extends ToldComment {
  send_at: string | null;
  is_draft: boolean;
}

@Injectable({ providedIn: 'root' })
export class TicketCommentApi {
  private readonly apiService = inject(ApiService);

  /**
   * `feedback_id` ties the new comment to its ticket. `update` does without it, as the comment's
   * own id is in the address.
   */
  add(body: WrittenComment & { feedback_id: number }): Promise<SavedComment> {
    return firstValueFrom(this.apiService.post<SavedComment>(TicketCommentApiConfig.CREATE, body));
  }

  update(id: Id, body: WrittenComment): Promise<SavedComment> {
    return firstValueFrom(this.apiService.put<SavedComment>(TicketCommentApiConfig.ITEM(id), body));
  }

  async delete(id: Id): Promise<void> {
    // Awaited without a return: callers learn that it is done, not what the server has answered.
    await firstValueFrom(this.apiService.delete(TicketCommentApiConfig.ITEM(id)));
  }
}
