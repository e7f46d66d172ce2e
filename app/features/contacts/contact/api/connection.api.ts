/*
 * Requests, repeats, ends and reads the connection of one contact over HTTP. The writes go through
 * firstValueFrom, which subscribes at once, so calling them is enough; getItem returns the
 * observable and leaves subscribing to the caller. The id is that of the contact throughout.
 */
import { Injectable, inject } from '@angular/core';
import { ApiService } from '@app/core/http/api.service';
import { type Observable, firstValueFrom } from 'rxjs';
import { ConnectionEndpoints } from './contact-endpoints';
import type { ContactStatus } from './contact-status';

type Id = number | string;

export interface Connection {
  /** Of the contact. */
  id: number;
  status: ContactStatus;
}

/** Ties contacts to the real users behind them. */
@Injectable({ providedIn: 'root' })
export class ConnectionApi {
  private readonly apiService = inject(ApiService);

  send(body: { id: Id }): Promise<Connection> {
    return firstValueFrom(this.apiService.post<Connection>(ConnectionEndpoints.REQUEST, body));
  }

  /**
   * Uses the path of send; PUT in place of POST is what marks a repeat.
   */
  resend(id: Id): Promise<Connection> {
    return firstValueFrom(this.apiService.put<Connection>(ConnectionEndpoints.REQUEST, { id }));
  }

  remove(id: Id): Promise<unknown> {
    return firstValueFrom(this.apiService.delete(ConnectionEndpoints.ITEM(id)));
  }

  getItem(id: Id): Observable<Connection> {
    return this.apiService.get(ConnectionEndpoints.ITEM(id));
  }
}
