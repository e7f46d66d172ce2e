/*
 * Reads the timeline of a record and writes its notes. Reading gives an observable of one page,
 * whereas creating, changing and deleting give promises that reject when the request fails. The
 * paths come from the static side of the timeline config, so no instance of it is needed here.
 */
import type { HttpContext } from '@angular/common/http';
import { Injectable, inject } from '@angular/core';
import { ApiService } from '@app/core/http/api.service';
import type { Pagination } from '@app/core/http/json-api.service';
import type { Changes } from '@app/core/http/list-changes';
import type { EntityKind } from '@app/core/model/entity-kind';
import type { StoredFile } from '@app/core/model/stored-file';
import { type Observable, firstValueFrom } from 'rxjs';
import type { Note } from './note';
import type { TimelineEntry, TimelineTab } from './timeline';
import { TimelineApiConfig } from './timeline-api-config';

/**
 * One page of one tab of one record.
 */
export interface TimelineQuery {
  id: number;
  type: EntityKind;
  tab: TimelineTab;
  page: number;
  take: number;
  /** Of a history that is told elsewhere. */
  url?: string;
}

export interface NoteForm {
  text: string;
  files?: StoredFile[] | null;
  /** "yyyy-MM-dd" */
  remind_date: string | null;
  assignee_id?: number | null;
}

/**
 * A note is tied to its record on creation; a later change carries the fields of the form alone.
 */
export interface NewNote extends NoteForm {
  entity_id: number;
  entity_type: EntityKind;
}

@Injectable({ providedIn: 'root' })
export class TimelineApi {
  private readonly apiService = inject(ApiService);

  /** Some kinds of records have entries with more on them. */
  getList<Entry extends TimelineEntry = TimelineEntry>(query: TimelineQuery): Observable<{ list: Entry[]; pagination: Pagination }> {
    const { id, type, tab, page, take, url } = query;
    // Names differ on the wire: the tab is sent as filter, and id and type as entity_id and
    // entity_type.
    const params = { page, entity_id: id, entity_type: type, filter: tab, take };
    return this.apiService.get(url ?? TimelineApiConfig.TIMELINE, { params });
  }

  /** Date and files are those that were sent, whatever the answer says of them. */
  async createTimelineNote(note: NewNote, context?: HttpContext): Promise<Note> {
    const { remind_date, files } = note;
    const answer = await firstValueFrom(this.apiService.post<Note>(TimelineApiConfig.NOTES, note, { context }));
    // Sent values are spread last and win over the answer. Files that were null or left out become
    // an empty list, so callers can go through them without a check.
    return { ...answer, remind_date, files: files ?? [] };
  }

  /**
   * Unlike on creation, the answer is passed on just as it comes.
   */
  updateTimelineNote(id: number, changes: Changes<NoteForm>, context?: HttpContext): Promise<Note> {
    return firstValueFrom(this.apiService.put<Note>(TimelineApiConfig.NOTES_ITEM(id), changes, { context }));
  }

  deleteTimelineNote({ id }: Pick<Note, 'id'>, context?: HttpContext): Promise<unknown> {
    return firstValueFrom(this.apiService.delete(TimelineApiConfig.NOTES_ITEM(id), { context }));
  }
}
