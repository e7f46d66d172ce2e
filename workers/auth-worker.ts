import { AppChannel } from '@app/core/broadcast/broadcast-channels';
import { WorkerMessageType } from '@app/core/workers/worker-message';
import { TabWorker } from './tab-worker';

/** Fetches the user once for all tabs when the account has changed on the API host. */
export class AuthWorker extends TabWorker {
  constructor() {
    super();
    this.channels.onmessage(AppChannel.UpdateUser, () => this.fetchUser());
  }

  private async fetchUser(): Promise<void> {
    try {
      const response = await this.http.fetchWithRetry('/auth/user');
      if (!response.ok) throw new Error(`status ${response.status}`);
      this.tellAll({ message: await response.json() });
    } catch (error) {
      this.tellAll({ type: WorkerMessageType.Error, message: `Error during user fetch: ${(error as Error).message}` });
    }
  }
}
