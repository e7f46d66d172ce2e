import { AppChannel } from '@app/core/broadcast/broadcast-channels';
import type { Counters } from '@app/core/counters/counter-type';
import { countersOf } from '@app/core/counters/role-counters';
import { AnswerOrder } from '@app/core/http/answer-order';
import type { User } from '@app/core/user/user';
import { CounterWorkerMessageType, type ViewerMessage, type WorkerMessage, WorkerMessageType } from '@app/core/workers/worker-message';
import { type Tab, TabWorker } from './tab-worker';
import { RenewalError } from './worker-http';

interface CounterRequest {
  selected?: string[];
  organization?: string;
}

/** Fetches badge counters once for all tabs. */
export class CounterWorker extends TabWorker {
  private readonly orders = new Map<string | undefined, AnswerOrder>();
  /** On which the tabs work: those of staff may look at several. */
  private readonly organizations = new Set<string | undefined>();
  private user?: User;

  constructor() {
    super();
    this.channels.onmessage<{ user: User }>(AppChannel.User, ({ user }) => this.setUser(user));
    this.channels.onmessage<{ organization?: string }>(
      AppChannel.Organization,
      ({ organization }) => void this.organizations.add(organization),
    );
    this.channels.onmessage<{ message: CounterRequest }>(AppChannel.Counter, ({ message }) => {
      // What has changed concerns whoever looks.
      const organizations = message.organization || !this.organizations.size ? [message.organization] : this.organizations;
      for (const organization of organizations) void this.fetchCounters({ ...message, organization });
    });
  }

  protected override receive(tab: Tab, data: WorkerMessage): void {
    if (data.type !== CounterWorkerMessageType.Viewer) return super.receive(tab, data);
    const { user, organization } = data.message as ViewerMessage;
    this.setUser(user);
    this.organizations.add(organization);
  }

  private setUser(user: User): void {
    if (this.user?.id !== user.id) this.organizations.clear();
    this.user = user;
  }

  private orderOf(organization: string | undefined): AnswerOrder {
    const order = this.orders.get(organization) ?? new AnswerOrder();
    this.orders.set(organization, order);
    return order;
  }

  /** Without a list, all that the user's screens show. */
  private async fetchCounters({ selected = countersOf(this.user?.role), organization }: CounterRequest): Promise<void> {
    if (this.user?.has_active_on_boarding || !selected.length) return;
    const query = new URLSearchParams(selected.map((key) => ['selected[]', key]));
    if (organization) query.set('organization', organization);
    const path = `/counters?${query}`;
    const isNewest = this.orderOf(organization).ask();
    try {
      const response = await this.http.fetchWithRetry(path);
      if (!response.ok) return this.fail(`fetchCounters: failed to fetch file "${path}"`);
      // An empty record arrives as an empty list, which has no entries either.
      const counters: Counters = await response.json();
      this.tellAll({ organization, message: Object.fromEntries(Object.entries(counters).filter(([key]) => isNewest(key))) });
    } catch (error) {
      // The session has ended, as the page's own requests learn too.
      if (error instanceof RenewalError && error.status === 401) return;
      this.fail(`Error during counters fetch: ${(error as Error).message}`);
    }
  }

  private fail(message: string): void {
    this.tellAll({ type: WorkerMessageType.Error, message });
  }
}
