import { ErrorHandler, NgZone, inject } from '@angular/core';
import { BehaviorSubject } from 'rxjs';
import { AuthenticationTokenService } from '../auth/authentication-token.service';
import { FingerprintService } from '../auth/fingerprint.service';
import { isBroadcastChannelSupported } from '../broadcast/broadcast-channels';
import { AppConfigService } from '../config/app-config.service';
import { environment } from '../environment';
import { type WorkerConfig, type WorkerMessage, WorkerMessageType } from './worker-message';

const ANSWER_TIME = 30_000;

/** A tab's wire to a worker that serves all tabs. */
export abstract class SharedWorkerClient {
  protected readonly authenticationTokenService = inject(AuthenticationTokenService);
  private readonly appConfigService = inject(AppConfigService);
  private readonly errorHandler = inject(ErrorHandler);
  private readonly fingerprintService = inject(FingerprintService);
  private readonly zone = inject(NgZone);
  private started?: Promise<boolean>;
  private port?: MessagePort;

  /** Until the worker has answered, and if it never does, the page does the work itself. */
  readonly isConnected$ = new BehaviorSubject(false);

  /** A tab with another version of the application has to get another worker: the version belongs into its name. */
  protected abstract createWorker(version: string): SharedWorker;
  protected abstract handleMessage(data: WorkerMessage): void;

  /** Tells whether there is a worker to work with. */
  init(): Promise<boolean> {
    this.started ??= this.zone.runOutsideAngular(async () => {
      if (!environment.isSharedWorkerSupported || !isBroadcastChannelSupported() || !('SharedWorker' in window)) return false;
      addEventListener('pagehide', () => this.disconnect());
      // The browser may bring back a page that has been left, just as it was.
      addEventListener('pageshow', ({ persisted }) => persisted && this.connect());
      return this.connect();
    });
    return this.started;
  }

  disconnect(): void {
    this.isConnected$.next(false);
    this.post(WorkerMessageType.Disconnect);
    this.port?.close();
    this.port = undefined;
  }

  protected post(type: WorkerMessage['type'], message?: unknown): void {
    this.port?.postMessage({ type, message });
  }

  protected handleFailure({ message }: WorkerMessage): void {
    this.errorHandler.handleError(new Error(String(message)));
  }

  private async connect(): Promise<boolean> {
    const { appVersion, externalApiUrl } = this.appConfigService;
    const config: WorkerConfig = {
      version: appVersion,
      externalApiUrl,
      token: this.authenticationTokenService.accessToken,
      body: await this.fingerprintService.withFingerprint({ grant_type: 'refresh_token' }),
    };
    let port: MessagePort | undefined;
    try {
      // This fails where the browser allows no worker.
      const worker = this.createWorker(appVersion);
      this.port = port = worker.port;
      await new Promise<void>((resolve, reject) => {
        worker.port.onmessage = ({ data }) =>
          data.type === WorkerMessageType.Created ? resolve() : this.zone.run(() => this.receive(data));
        worker.onerror = () => reject(new Error('A shared worker could not be loaded'));
        setTimeout(() => reject(new Error('Connection to worker timed out')), ANSWER_TIME);
        this.post(WorkerMessageType.Created, config);
      });
      this.isConnected$.next(true);
      return true;
    } catch (error) {
      // Whoever has left the page meanwhile misses no answer.
      if (this.port === port) this.errorHandler.handleError(error);
      return false;
    }
  }

  private receive(data: WorkerMessage): void {
    if (data.type === WorkerMessageType.Error) this.handleFailure(data);
    else this.handleMessage(data);
  }
}
