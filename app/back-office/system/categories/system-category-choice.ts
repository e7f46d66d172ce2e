/*
 * Leads from a main category down to a deeper one through a row of selects, each filled according
 * to the choice above it. A choice empties the steps below and sends the number of the next
 * through one stream, where a newer read replaces the one still running. The form tells whether
 * the way is deep enough, and mapping turns it into a place. It has to be created in an injection
 * context.
 */
import { type WritableSignal, inject, signal } from '@angular/core';
import { takeUntilDestroyed } from '@angular/core/rxjs-interop';
import { FormControl, FormGroup } from '@angular/forms';
import { type Observable, Subject, catchError, of, switchMap } from 'rxjs';
import type { SystemCategory, SystemCategoryMapMethod, SystemCategoryMapping, SystemCategoryParams } from '../api/system-category';
import { SystemCategoryApi } from '../api/system-category.api';

interface Step {
  readonly label: string;
  readonly control: FormControl<number | null>;
  /** Nothing while it loads, or while nothing is chosen above. */
  readonly offered: WritableSignal<readonly SystemCategory[] | undefined>;
  readonly hasFailed: WritableSignal<boolean>;
}

interface ChoiceOptions {
  action: SystemCategoryMapMethod;
  params: SystemCategoryParams;
  /** One select for each level. */
  labels: readonly string[];
  /** So deep it has to go, where there is something. */
  least: number;
  /** What is moved or replaced can't take its own place. */
  except?: number;
}

/** The way from a main category down to the one that is wanted. For a dialog's field. */
export class SystemCategoryChoice {
  private readonly systemCategoryApi = inject(SystemCategoryApi);
  private readonly loads = new Subject<number>();

  readonly steps: readonly Step[] = this.options.labels.map((label, index) => {
    // Undefined and empty differ: undefined still counts as needed, empty means there is nothing
    // to choose.
    const offered = signal<readonly SystemCategory[] | undefined>(undefined);
    // With a least of 2, the second select is required while it loads and when it has entries. If
    // it turns out empty, the main category alone is enough.
    const isNeeded = () => index < this.options.least && offered()?.length !== 0;
    return {
      label,
      offered,
      hasFailed: signal(false),
      control: new FormControl<number | null>(null, ({ value }) => (value === null && isNeeded() ? { required: true } : null)),
    };
  });
  readonly form = new FormGroup(Object.fromEntries(this.steps.map(({ control }, index) => [`level_${index}`, control])));

  constructor(private readonly options: ChoiceOptions) {
    // Subscribed before the first load below, since a Subject doesn't repeat what was sent
    // earlier.
    this.loads
      .pipe(
        switchMap((index) => this.read(index)),
        takeUntilDestroyed(),
      )
      .subscribe();
    // The last step has none after it, so its choice loads nothing.
    this.steps.forEach(({ control }, index) =>
      control.valueChanges.pipe(takeUntilDestroyed()).subscribe(() => this.steps[index + 1] && this.load(index + 1)),
    );
    this.load(0);
  }

  get mapping(): SystemCategoryMapping {
    // Steps without a choice fall out. With 3, 17 and nothing chosen, the main category is 3 and
    // the sub-category 17; with 3 alone there is no sub-category. Read it once the first select
    // has a value, as the main category is taken for granted.
    const [mainCategory, ...below] = this.steps.flatMap(({ control, offered }) => offered()?.find(({ id }) => id === control.value) ?? []);
    return { mainCategory: mainCategory!, subCategory: below.at(-1) };
  }

  /** Whatever was chosen from here on belongs to another branch. */
  load(from: number): void {
    for (const { control, hasFailed, offered } of this.steps.slice(from)) {
      offered.set(undefined);
      hasFailed.set(false);
      // Silent, or each reset would start a load of the step below it.
      control.reset(null, { emitEvent: false });
    }
    this.loads.next(from);
  }

  private read(index: number): Observable<unknown> {
    const { control, hasFailed, offered } = this.steps[index]!;
    const { action, except, params } = this.options;
    // Undefined for the first step, which therefore reads the main categories that suit the
    // action.
    const above = this.steps[index - 1]?.control.value;
    // Nothing chosen above means nothing to read. Passing through the stream still cancels a read
    // that is under way.
    if (index && !above) return of(null);
    const found$ = above
      ? this.systemCategoryApi.getSubcategories(above, params)
      : this.systemCategoryApi.getFilteredCategories(params, action);
    return found$.pipe(
      switchMap((found) => {
        offered.set(found.filter(({ id }) => id !== except));
        // The validator looks at a signal, which forms don't follow, so it has to run again by
        // hand. It is silent because a value event would load the next step; the form then
        // announces the new state itself.
        control.updateValueAndValidity({ emitEvent: false });
        this.form.updateValueAndValidity();
        return of(found);
      }),
      catchError(() => {
        // Caught inside the single read, so the stream lives on and a later load of the same step
        // can try again. What is offered stays undefined, so a needed step still blocks the form.
        hasFailed.set(true);
        return of(null);
      }),
    );
  }
}
