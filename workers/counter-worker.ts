import { AppChannel } from '@app/core/broadcast/broadcast-channels';
import type { User } from '@app/core/user/user';
import { WorkerMessageType } from '@app/core/workers/worker-message';
import { TabWorker } from './tab-worker';

interface CounterRequest {
  selected?: string[];
  organization?: string;
}

/** Fetches badge counters once for all tabs. */
export class CounterWorker extends TabWorker {
  private user?: User;
  private organization?: string;

  constructor() {
    super();
    this.channels.onmessage<{ user: User }>(AppChannel.User, ({ user }) => (this.user = user));
    this.channels.onmessage<{ organization?: string }>(AppChannel.Organization, ({ organization }) => (this.organization = organization));
    this.channels.onmessage<{ message: CounterRequest }>(AppChannel.Counter, ({ message }) => this.fetchCounters(message));
  }

  private async fetchCounters({ selected = [], organization = this.organization }: CounterRequest): Promise<void> {
    if (this.user?.has_active_on_boarding || !selected.length) return;
    const query = new URLSearchParams(selected.map((key) => ['selected[]', key]));
    if (organization) query.set('organization', organization);
    const path = `/counters?${query}`;
    try {
      const response = await this.http.fetchWithRetry(path);
      if (!response.ok) return this.fail(`fetchCounters: failed to fetch file "${path}"`);
      const counters = await response.json();
      // An empty record arrives as an empty list.
      this.tellAll({ message: Array.isArray(counters) ? {} : counters });
    } catch (error) {
      this.fail(`Error during counters fetch: ${(error as Error).message}`);
    }
  }

  private fail(message: string): void {
    this.tellAll({ type: WorkerMessageType.Error, message });
  }
}
