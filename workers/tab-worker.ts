import { BroadcastChannels } from '@app/core/broadcast/broadcast-channels';
import { type WorkerConfig, type WorkerMessage, WorkerMessageType } from '@app/core/workers/worker-message';
import { WorkerHttp } from './worker-http';

/** A tab's end of the wire, as the worker sees it. */
export type Tab = Pick<MessagePort, 'postMessage' | 'close' | 'onmessage'>;

/** What all workers do alike: know their tabs, and take over what requests need. */
export abstract class TabWorker {
  protected readonly tabs = new Set<Tab>();
  protected readonly channels = new BroadcastChannels();
  protected readonly http = new WorkerHttp(this.channels);

  connect(tab: Tab): void {
    this.tabs.add(tab);
    tab.onmessage = ({ data }) => this.receive(tab, data);
  }

  protected receive(tab: Tab, { type, message }: WorkerMessage): void {
    switch (type) {
      case WorkerMessageType.Created:
        this.http.config = message as WorkerConfig;
        tab.postMessage({ type });
        break;
      case WorkerMessageType.Disconnect:
        this.tabs.delete(tab);
        tab.close();
        break;
      default:
        tab.postMessage({ type: WorkerMessageType.Error, message: `Unknown message type: ${type}` });
    }
  }

  protected tellAll(message: WorkerMessage): void {
    for (const tab of this.tabs) tab.postMessage(message);
  }
}

/** Lets tabs connect: the last line of each worker's own script. */
export function serve(worker: TabWorker): void {
  addEventListener('connect', (event) => worker.connect((event as MessageEvent).ports[0]!));
}
