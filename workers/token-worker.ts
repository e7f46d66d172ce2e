import { type RefreshTokenMessage, TokenWorkerMessageType, type WorkerMessage, WorkerMessageType } from '@app/core/workers/worker-message';
import { type Tab, TabWorker } from './tab-worker';
import type { RenewalError } from './worker-http';

/** Renews the access token for the tabs: those that ask at the same time share one renewal. */
export class TokenWorker extends TabWorker {
  protected override async receive(tab: Tab, data: WorkerMessage): Promise<void> {
    if (data.type !== TokenWorkerMessageType.RefreshToken) return super.receive(tab, data);
    const { token } = data.message as RefreshTokenMessage;
    await this.http.refreshToken(token).then(
      (message) => tab.postMessage({ type: TokenWorkerMessageType.TokenAvailable, message }),
      ({ message, status }: RenewalError) => tab.postMessage({ type: WorkerMessageType.Error, message, status }),
    );
  }
}
