import { HttpErrorResponse } from '@angular/common/http';
import { Injectable } from '@angular/core';
import { type Observable, Subject, defer, map, take } from 'rxjs';
import type { TokenAnswer } from '../auth/authentication-token.service';
import { SharedWorkerClient } from './shared-worker-client';
import { type RefreshTokenMessage, TokenWorkerMessageType, type WorkerMessage } from './worker-message';

/** Has the access token renewed, once for all tabs. */
@Injectable({ providedIn: 'root' })
export class TokenWorkerService extends SharedWorkerClient {
  private readonly answers$ = new Subject<TokenAnswer | HttpErrorResponse>();

  /** Fails as a request of the page would: with 401 when the API host refuses. */
  renew(refused: string | null): Observable<TokenAnswer> {
    return defer(() => {
      const message: RefreshTokenMessage = { token: refused };
      this.post(TokenWorkerMessageType.RefreshToken, message);
      return this.answers$.pipe(
        take(1),
        map((answer) => {
          if (answer instanceof HttpErrorResponse) throw answer;
          return answer;
        }),
      );
    });
  }

  protected override createWorker(version: string): SharedWorker {
    return new SharedWorker(new URL('../../../workers/token.script.ts', import.meta.url), {
      type: 'module',
      name: `token-worker-${version}`,
    });
  }

  protected override handleMessage({ message }: WorkerMessage): void {
    this.answers$.next(message as TokenAnswer);
  }

  protected override handleFailure({ status, message }: WorkerMessage): void {
    this.answers$.next(new HttpErrorResponse({ status, statusText: String(message) }));
  }
}
