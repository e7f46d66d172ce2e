import { Injectable, inject } from '@angular/core';
import { ApiService } from '@app/core/http/api.service';
import { firstValueFrom } from 'rxjs';
import type { ApplicationAnswer } from './application';
import { ApplicationJsonApiConfig } from './application-json.api';

type Id = number | string;

export class ApplicationAnswerApiConfig {
  static readonly ANSWERS = (id: Id) => `${ApplicationJsonApiConfig.ITEM(id)}/answers`;
}

/** What applicants answer to the questions of a landlord. Those that are not sent stay as they are. */
@Injectable({ providedIn: 'root' })
export class ApplicationAnswerApi {
  private readonly apiService = inject(ApiService);

  async update({ id, answers }: { id: Id; answers: readonly ApplicationAnswer[] }): Promise<void> {
    const given = answers.map(({ id: answerId, is_yes, explain }) => ({ id: answerId, is_yes, explain }));
    await firstValueFrom(this.apiService.put(ApplicationAnswerApiConfig.ANSWERS(id), { answers: given }));
  }
}
