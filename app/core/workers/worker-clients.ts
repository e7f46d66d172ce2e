import type { Type } from '@angular/core';
import { AuthWorkerService } from './auth-worker.service';
import { CounterWorkerService } from './counter-worker.service';
import type { SharedWorkerClient } from './shared-worker-client';
import { TokenWorkerService } from './token-worker.service';

/** Those that every signed-in page has. The realtime connection meets its worker by itself. */
export const workerClients: Type<SharedWorkerClient>[] = [TokenWorkerService, CounterWorkerService, AuthWorkerService];
