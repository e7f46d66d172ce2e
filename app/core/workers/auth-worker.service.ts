import { HttpStatusCode } from '@angular/common/http';
import { Injectable, inject } from '@angular/core';
import { UserStateService } from '../user/user-state.service';
import type { CurrentUserAnswer } from '../user/user.api';
import { SharedWorkerClient } from './shared-worker-client';
import type { WorkerMessage } from './worker-message';

/** Takes over the account when it has changed on the API host. */
@Injectable({ providedIn: 'root' })
export class AuthWorkerService extends SharedWorkerClient {
  private readonly userStateService = inject(UserStateService);

  protected override createWorker(version: string): SharedWorker {
    return new SharedWorker(new URL('../../../workers/auth.script.ts', import.meta.url), {
      type: 'module',
      name: `auth-worker-${version}`,
    });
  }

  /** The session has been ended elsewhere: the page's own request finds that out too, and leads to the sign-in. */
  protected override handleFailure(failure: WorkerMessage): void {
    if (failure.status !== HttpStatusCode.Unauthorized) return super.handleFailure(failure);
    this.userStateService.refreshUserData().catch(() => undefined);
  }

  protected override handleMessage({ message }: WorkerMessage): void {
    this.userStateService.takeOver(message as CurrentUserAnswer);
  }
}
