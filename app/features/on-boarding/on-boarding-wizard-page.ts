/*
 * Loads data, builds a wizard from it and publishes that as a signal, next to a flag for a failed
 * load. The first load starts at construction, and reload() sends another through the same stream.
 */
import { Injector, inject, runInInjectionContext, signal } from '@angular/core';
import { takeUntilDestroyed } from '@angular/core/rxjs-interop';
import type { Wizard } from '@app/ui/wizard/wizard';
import { type Observable, Subject, catchError, map, of, startWith, switchMap } from 'rxjs';
import { OnBoardingWizardTracker } from './on-boarding-wizard-tracker';

/** A wizard that goes on from what the host knows already. For a component's field. */
export class OnBoardingWizardPage<Data> {
  /** Nothing until that is loaded. */
  readonly wizard = signal<Wizard | undefined>(undefined);
  readonly hasFailed = signal(false);
  private readonly turns = new Subject<void>();

  constructor(load: () => Observable<Data>, begin: (data: Data) => Wizard) {
    const injector = inject(Injector);
    const tracker = inject(OnBoardingWizardTracker);
    // The error is caught inside switchMap, so a failed load yields null and the stream stays
    // alive for reload(). The wrapper object keeps falsy data apart from that null.
    const loaded$ = this.turns.pipe(
      startWith(null),
      switchMap(() =>
        load().pipe(
          map((data) => ({ data })),
          catchError(() => of(null)),
        ),
      ),
    );
    loaded$.pipe(takeUntilDestroyed()).subscribe((loaded) => {
      this.hasFailed.set(!loaded);
      if (!loaded) return;
      // Data arrives outside the injection context, but the effect() in tracker.follow needs one.
      runInInjectionContext(injector, () => {
        const wizard = begin(loaded.data);
        tracker.follow(wizard);
        this.wizard.set(wizard);
      });
    });
  }

  reload(): void {
    this.hasFailed.set(false);
    this.turns.next();
  }
}
