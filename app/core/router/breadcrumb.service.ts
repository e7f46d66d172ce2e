import { Injectable } from '@angular/core';
import type { RawParams } from '@uirouter/core';
import { BehaviorSubject } from 'rxjs';

export interface StateCrumb {
  label: string;
  type: 'state';
  state?: string;
  params?: RawParams;
}

export interface LinkCrumb {
  label: string;
  type: 'link';
  url?: string;
  params?: RawParams;
}

export type Crumb = StateCrumb | LinkCrumb;

/** The trail above the page. Screens add their crumbs when they open; the last one also names the document. */
@Injectable({ providedIn: 'root' })
export class BreadcrumbService {
  private readonly trail = new BehaviorSubject<readonly Crumb[]>(firstTrail());

  readonly crumbs$ = this.trail.asObservable();

  get crumbs(): readonly Crumb[] {
    return this.trail.value;
  }

  addCrumb(label: string, state?: string, params: RawParams = {}): void {
    this.trail.next([...this.crumbs, { label, type: 'state', state, params }]);
  }

  addLinkCrumb(label: string, url?: string, params: RawParams = {}): void {
    this.trail.next([...this.crumbs, { label, type: 'link', url, params }]);
  }

  updateLastCrumb(label: string, state?: string, params: RawParams = {}): void {
    this.trail.next([...this.crumbs.slice(0, -1), { label, type: 'state', state, params }]);
  }

  updateLastLinkCrumb(label: string, url?: string, params: RawParams = {}): void {
    this.trail.next([...this.crumbs.slice(0, -1), { label, type: 'link', url, params }]);
  }

  clear(): void {
    this.trail.next(firstTrail());
  }
}

function firstTrail(): Crumb[] {
  return [{ label: $localize`Dashboard`, type: 'state', state: 'home.main' }];
}
