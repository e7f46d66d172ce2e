/*
 * Reads, creates, changes, deletes and reorders the landlord's screening questions over HTTP.
 * Single questions go through the JSON:API service with their type and attributes, whereas their
 * order goes as a plain list of ids through the other service. The list is an Observable, but the
 * writes are turned into promises, so they need no subscriber. A created question is brought into
 * the shape of the list before it is returned.
 */
import type { HttpContext } from '@angular/common/http';
import { Injectable, inject } from '@angular/core';
import { ApiService } from '@app/core/http/api.service';
import { JsonApiService } from '@app/core/http/json-api.service';
import { type Observable, firstValueFrom, map } from 'rxjs';
import type { ApplicationQuestion } from './application-question';

type Id = number | string;
type Settings = Omit<ApplicationQuestion, 'id' | 'application_screening_question_text'>;
/**
 * The answer to a create has its text in a flat field, not in the related record that the list
 * includes.
 */
type CreatedQuestion = Omit<ApplicationQuestion, 'application_screening_question_text'> & { question: string };

export class ApplicationQuestionApiConfig {
  static readonly TYPE = 'application_screening_question';
  static readonly TYPE_CREATE = ApplicationQuestionApiConfig.TYPE;
  static readonly ENDPOINT = '/applications/questions';
  static readonly ITEM = (id: Id) => `${ApplicationQuestionApiConfig.ENDPOINT}/${id}`;
  static readonly POSITIONS = `${ApplicationQuestionApiConfig.ENDPOINT}/positions`;
}

/** The landlord's own questions, in the order in which applicants are asked. */
@Injectable({ providedIn: 'root' })
export class ApplicationQuestionApi {
  private readonly apiService = inject(ApiService);
  private readonly jsonApiService = inject(JsonApiService);

  getList(context?: HttpContext): Observable<ApplicationQuestion[]> {
    // The text is a related record, so it has to be asked for by name.
    const params = { include: ['application_screening_question_text'] };
    return this.jsonApiService
      .get<ApplicationQuestion[]>(ApplicationQuestionApiConfig.ENDPOINT, { params, context })
      .pipe(map(({ data }) => data));
  }

  /**
   * Takes the text flat. The type leaves out is_show, so callers cannot choose it here.
   */
  async create(question: Omit<Settings, 'is_show'> & { question: string }, context?: HttpContext): Promise<ApplicationQuestion> {
    const { ENDPOINT, TYPE_CREATE } = ApplicationQuestionApiConfig;
    const { data } = await firstValueFrom(this.jsonApiService.post<CreatedQuestion>(ENDPOINT, TYPE_CREATE, question, { context }));
    return getTransformedQuestion(data);
  }

  /**
   * Settings has neither the id nor the text, so by its type this changes flags only.
   */
  async update(settings: Partial<Settings>, id: Id, context?: HttpContext): Promise<void> {
    const { ITEM, TYPE } = ApplicationQuestionApiConfig;
    await firstValueFrom(this.jsonApiService.patch(ITEM(id), TYPE, settings, { context }));
  }

  async delete(id: Id, context?: HttpContext): Promise<void> {
    await firstValueFrom(this.jsonApiService.delete(ApplicationQuestionApiConfig.ITEM(id), { context }));
  }

  /**
   * The position of an id in the list is what carries the order, so callers pass the ids already
   * sorted. Ids are sent as numbers: '12' and 12 both go out as 12.
   */
  async updatePositions(ids: readonly Id[], context?: HttpContext): Promise<void> {
    await firstValueFrom(this.apiService.put(ApplicationQuestionApiConfig.POSITIONS, ids.map(Number), { context }));
  }
}

/** As the list holds it. */
function getTransformedQuestion({ question, ...rest }: CreatedQuestion): ApplicationQuestion {
  // Nests the text, so that callers can read a new question as they read one from the list.
  return { ...rest, application_screening_question_text: { id: '', question, created_at: null, updated_at: null } };
}
