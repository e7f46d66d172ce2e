import type { HttpRequest } from '@angular/common/http';
import { Injectable } from '@angular/core';
import { BehaviorSubject } from 'rxjs';

/** Tells whether any request is under way, also one that keeps away from the bar at the top of the page. */
@Injectable({ providedIn: 'root' })
export class LoaderService {
  private readonly requests = new Set<HttpRequest<unknown>>();

  readonly isLoading$ = new BehaviorSubject(false);

  add(request: HttpRequest<unknown>): void {
    this.requests.add(request);
    this.isLoading$.next(true);
  }

  remove(request: HttpRequest<unknown>): void {
    this.requests.delete(request);
    this.isLoading$.next(this.requests.size > 0);
  }
}
