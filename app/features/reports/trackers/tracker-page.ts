import { type Signal, computed, effect, inject, signal, untracked } from '@angular/core';
import { takeUntilDestroyed } from '@angular/core/rxjs-interop';
import type { FormGroup } from '@angular/forms';
import { routeParamSignal } from '@app/ui/forms/model/route-param-signal';
import { RecordPage } from '@app/ui/patterns/record/record-page';
import { Currency } from '@app/ui/services/currency/currency.options';
import { UIRouter } from '@uirouter/core';
import type { Observable } from 'rxjs';
import type { Schedule, TrackerData } from '../api/tracker';

/** What a result was made from: the fields may hold something else by now. */
export interface Calculated {
  entered: object;
  currency: string;
}

type Place = Record<string, number | null>;

/** What both trackers do: the address names a property, and a loan, whose records the form is filled with. */
export class TrackerPage<Data extends TrackerData, Result extends Schedule<unknown, unknown>> {
  private readonly router = inject(UIRouter);
  private readonly place: Signal<Place>;
  readonly data: RecordPage<Data>;
  /** Of the fields: that of the chosen property. */
  readonly currency = computed(() => this.data.record()?.options.property?.currency ?? Currency.USA);
  readonly result = signal<(Result & Calculated) | undefined>(undefined);

  /** `keys` are those of the form that stand in the address. Each one depends on those before it. */
  constructor(
    readonly form: FormGroup,
    private readonly keys: readonly string[],
    load: (place: Place) => Observable<Data>,
  ) {
    const params = keys.map((key) => [key, routeParamSignal<number | null>(key)] as const);
    this.place = computed(() => Object.fromEntries(params.map(([key, value]) => [key, value() ?? null])));
    this.data = new RecordPage<Data>({ param: null, id: () => JSON.stringify(this.place()), load: () => load(this.place()) });
    effect(() => {
      const place = this.place();
      untracked(() => form.patchValue(place, { emitEvent: false }));
    });
    for (const [index, key] of keys.entries()) {
      form.controls[key]!.valueChanges.pipe(takeUntilDestroyed()).subscribe((value: number | null) =>
        this.go({ [key]: value && Number(value), ...this.emptyFrom(index + 1) }),
      );
    }
  }

  show(result: Result | undefined): void {
    this.result.set(result && { ...result, currency: this.currency(), entered: this.form.getRawValue() });
    // Whoever chooses the same one again wants the fields filled.
    if (!result) this.go(this.emptyFrom(0));
  }

  private emptyFrom(index: number): Place {
    return Object.fromEntries(this.keys.slice(index).map((key) => [key, null]));
  }

  private go(place: Place): void {
    this.router.stateService.go('.', place, { location: 'replace' }).catch(() => undefined);
  }
}
