import { AppChannel } from '@app/core/broadcast/broadcast-channels';
import { AnswerOrder } from '@app/core/http/answer-order';
import { WorkerMessageType } from '@app/core/workers/worker-message';
import { TabWorker } from './tab-worker';
import type { RenewalError } from './worker-http';

/** Fetches the user once for all tabs when the account has changed on the API host. */
export class AuthWorker extends TabWorker {
  private readonly order = new AnswerOrder();

  constructor() {
    super();
    this.channels.onmessage(AppChannel.UpdateUser, () => this.fetchUser());
  }

  private async fetchUser(): Promise<void> {
    // The host ends the connection of whoever signs out, which the tabs know.
    if (!this.http.config.token) return;
    const isNewest = this.order.ask();
    try {
      const response = await this.http.fetchWithRetry('/auth/user');
      if (!response.ok) throw new Error(`status ${response.status}`);
      const message = await response.json();
      if (isNewest()) this.tellAll({ message });
    } catch (error) {
      const { message, status } = error as Partial<RenewalError>;
      this.tellAll({ type: WorkerMessageType.Error, message: `Error during user fetch: ${message}`, status });
    }
  }
}
