/*
 * Turns breakpoint names into media queries and streams whether the viewport matches them. The
 * public methods take their limits from BREAKPOINTS and end in observe(), which reduces the CDK's
 * results to distinct booleans. mediaMobile$ and mediaDesktop$ split the widths at md, and two
 * signals mirror them.
 */
import { BreakpointObserver } from '@angular/cdk/layout';
import { Injectable, inject } from '@angular/core';
import { toSignal } from '@angular/core/rxjs-interop';
import { type Observable, distinctUntilChanged, map } from 'rxjs';
import { Bind } from '../bind';

/**
 * Must stay in ascending order: mediaOnly() takes the next key as its upper limit.
 */
export const BREAKPOINTS = { xs: 0, sm: 576, md: 768, lg: 992, xl: 1200, xxl: 1400 } as const;
export type Breakpoint = keyof typeof BREAKPOINTS;
export const breakpointsKeys = Object.keys(BREAKPOINTS) as Breakpoint[];

/** A "max" condition ends this much below its breakpoint, so that it never holds together with the "min" condition. */
export const maxScreenRange = 0.02;

/** Whether the viewport meets a condition: at once, and again on every change. */
@Injectable({ providedIn: 'root' })
export class MediaService {
  private readonly observer = inject(BreakpointObserver);

  readonly mediaMobile$ = this.mediaMax('md');
  readonly mediaDesktop$ = this.mediaMin('md');
  /**
   * With requireSync the signal has no undefined at the start, and toSignal throws if the stream
   * has no value on subscription.
   */
  readonly isMobile = toSignal(this.mediaMobile$, { requireSync: true });
  readonly isDesktop = toSignal(this.mediaDesktop$, { requireSync: true });

  @Bind
  mediaMin(breakpoint: Breakpoint): Observable<boolean> {
    return this.observe(`(min-width: ${BREAKPOINTS[breakpoint]}px)`);
  }

  @Bind
  mediaMax(breakpoint: Breakpoint): Observable<boolean> {
    return this.observe(`(max-width: ${BREAKPOINTS[breakpoint] - maxScreenRange}px)`);
  }

  @Bind
  mediaBetween([lower, upper]: [Breakpoint, Breakpoint]): Observable<boolean> {
    return this.observeRange(BREAKPOINTS[lower], BREAKPOINTS[upper]);
  }

  @Bind
  mediaOnly(breakpoint: Breakpoint): Observable<boolean> {
    const next = breakpointsKeys[breakpointsKeys.indexOf(breakpoint) + 1];
    // For md this is 768px to 991.98px; xxl has no next key, so it has no upper limit.
    return next ? this.observeRange(BREAKPOINTS[breakpoint], BREAKPOINTS[next] - maxScreenRange) : this.mediaMin(breakpoint);
  }

  private observeRange(lower: number, upper: number): Observable<boolean> {
    // A limit of 0 is dropped: mediaOnly('xs') gives just (max-width: 575.98px).
    const limits = [lower && `(min-width: ${lower}px)`, upper && `(max-width: ${upper}px)`];
    return this.observe(limits.filter(Boolean).join(' and '));
  }

  private observe(query: string): Observable<boolean> {
    return this.observer.observe(query).pipe(
      map(({ matches }) => matches),
      distinctUntilChanged(),
    );
  }
}
