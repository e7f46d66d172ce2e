import { DestroyRef, type Signal, computed, effect, inject, signal, untracked } from '@angular/core';
import { toSignal } from '@angular/core/rxjs-interop';
import { type AbstractControl, FormGroup } from '@angular/forms';
import { SessionStorageService } from '@app/core/storage/session-storage.service';
import { UserService } from '@app/core/user/user.service';
import { from, lastValueFrom, map, merge } from 'rxjs';
import { MediaService } from '../services/viewport/media.service';
import type { Sending, WizardOptions, WizardStep } from './wizard-options';

/** The steps behind the user, and how each was passed. */
type Passed = ReadonlyMap<string, 'completed' | 'skipped'>;

interface Stored {
  passed: [string, 'completed' | 'skipped'][];
  answers: Record<string, unknown>;
}

/**
 * Where somebody is in a wizard, and what is left to do. For a component's field, which `ks-wizard-layout` shows:
 *
 *     protected readonly wizard = new Wizard({ categories, steps, send: () => this.leaseApi.create(…), sent: (lease) => … });
 */
export class Wizard<Answer = unknown> {
  /** The answers that count: those of the steps up to the current one. */
  readonly form = new FormGroup<Record<string, AbstractControl>>({});
  readonly isCompleted = signal(false);
  /** The cross has been used. */
  isClosed = false;
  /** As the next button does. The layout has a form frame for it. */
  submit: () => unknown = () => this.next();

  private follow?: () => unknown;
  private hasAnswers = false;
  private readonly isMobile = inject(MediaService).isMobile;
  private readonly passed = signal<Passed>(new Map());
  /** Where the user wants to be. What is still open before that comes first. */
  private readonly place = signal(0);
  private readonly answers: Signal<unknown>;
  /** Steps whose answers have been saved. A change makes all that follow it unsaved again. */
  private saved: ReadonlySet<string>;

  /** Those that the answers so far ask for. */
  readonly steps = computed(() => {
    this.answers();
    return this.options.steps.filter(({ when }) => !when || when());
  });
  /** The one with the next button. */
  readonly current = computed(() => {
    const steps = this.steps();
    const step = this.findNext() ?? steps.at(-1)!;
    return this.options.isWholeCategory ? steps[steps.map(({ category }) => category).lastIndexOf(step.category)]! : step;
  });
  /** Where "Back" leads. */
  readonly previous = computed(() => {
    const first = this.options.isWholeCategory ? this.category().steps[0]! : this.current();
    return this.steps()[this.steps().indexOf(first) - 1];
  });
  readonly categories = computed(() =>
    Object.entries(this.options.categories).flatMap(([id, title]) => {
      const steps = this.steps().filter(({ category }) => category === id);
      const passed = steps.filter((step) => this.passed().has(step.id));
      const progress = (100 * passed.length) / steps.length;
      const hasFailed = steps.some((step) => step.hasFailed?.());
      return steps.length ? { id, title, steps, progress, hasFailed, isActive: this.current().category === id } : [];
    }),
  );
  readonly category = computed(() => this.categories().find(({ isActive }) => isActive)!);
  /** The desk shows the category up to the current step, phones that step alone. */
  readonly visible = computed(() => {
    const { steps } = this.category();
    return this.isMobile() && !this.options.isWholeCategory ? [this.current()] : steps.slice(0, steps.indexOf(this.current()) + 1);
  });
  readonly nextText = computed(() => {
    const step = this.current();
    // Its own text may follow what is entered.
    this.answers();
    const own = typeof step.nextText === 'function' ? step.nextText() : step.nextText;
    if (own) return own;
    if (step === this.steps().at(-1)) return this.options.finishText ?? $localize`Finish`;
    return step === this.category().steps.at(-1) ? $localize`Continue` : $localize`Next`;
  });

  constructor(private readonly options: WizardOptions<Answer>) {
    const changes = options.steps.flatMap(({ control }) => control?.valueChanges ?? []);
    this.answers = toSignal(merge(...changes).pipe(map(() => ({}))));
    const completed = options.steps.filter(({ isCompleted }) => isCompleted).map(({ id }) => id);
    this.saved = new Set(completed);
    this.begin(new Map(completed.map((id) => [id, 'completed'])));

    effect(() => this.gather());
    if (options.storageKey) this.remember(`wizard:${inject(UserService).user().id}:${options.storageKey}`);
  }

  /** Whether whoever leaves now would lose something. */
  get isChanged(): boolean {
    if (this.isCompleted()) return false;
    return this.options.isChanged?.() ?? (this.hasAnswers || this.options.steps.some(isChanged));
  }

  /** Asks what is to be asked here before the user leaves, if it isn't the usual question. */
  leave(): Promise<boolean> | undefined {
    const { isClosed } = this;
    // Whoever stays may go another way later.
    this.isClosed = false;
    return this.isCompleted() ? undefined : this.options.leave?.(isClosed);
  }

  get isWholeCategory(): boolean {
    return !!this.options.isWholeCategory;
  }

  /** Whether a choice in this step moves on by itself. */
  isPassedByChoice(step: WizardStep): boolean {
    return !this.options.isCategoryConfirmed || step.id !== this.category().steps.at(-1)!.id;
  }

  /** Saves what is new on the screen, and moves on or sends all. For the form frame. */
  readonly next = async (): Promise<void> => {
    const steps = this.visible().filter(({ id }) => this.passed().get(id) !== 'skipped');
    for (const step of steps) {
      if (this.saved.has(step.id) && !step.control?.dirty) continue;
      if (step.save && (await answerOf(step.save())) === false) return this.goTo(step);
      this.hasAnswers = !this.isStored(step) && (this.hasAnswers || !!step.control);
      step.control?.markAsPristine();
      this.saved = new Set([...this.saved].filter((id) => this.placeOf(id) < this.placeOf(step.id))).add(step.id);
    }
    if (this.follow) {
      this.passed.update((passed) => new Map([...passed, ...steps.map(({ id }) => [id, 'completed'] as const)]));
      await this.follow();
    } else if (!this.pass(steps, 'completed')) {
      await this.send();
    }
  };

  /** Saves what is on the screen, as `next` does, and goes on in another way. */
  async saveThen(follow: () => unknown): Promise<void> {
    this.follow = follow;
    await this.submit();
    this.follow = undefined;
  }

  /** Moves on without an answer to the rest of this category. */
  skipActiveCategory(): void {
    const { steps } = this.category();
    if (!this.pass(steps.slice(steps.indexOf(this.current())), 'skipped')) this.submit();
  }

  isSkipped({ id }: WizardStep): boolean {
    return this.passed().get(id) === 'skipped';
  }

  back(): void {
    const previous = this.previous();
    if (previous) this.goTo(previous);
  }

  goToCategory(id: string): void {
    const category = this.categories().find((each) => each.id === id)!;
    const step = category.steps.at(category.isActive || this.isMobile() ? 0 : -1)!;
    const isAhead = this.placeOf(step.id) > this.placeOf(this.current().id);
    if (isAhead && this.visible().some(isChanged)) void this.saveThen(() => this.goTo(step));
    else this.goTo(step);
  }

  /** Another answer may ask for other steps: all that come after it are to be passed again. */
  reset(step: WizardStep): void {
    const place = this.placeOf(step.id);
    this.move(new Map([...this.passed()].filter(([id]) => this.placeOf(id) < place)), place);
  }

  /** To a step that is still to be done, or to be done better. */
  goTo(step: WizardStep): void {
    if (this.options.isBackResetCompleted !== false) return this.reset(step);
    // What is left unsaved has to be passed again.
    const unsaved = this.visible().filter(isChanged);
    const passed = [...this.passed()].filter(
      ([id, how]) => (id !== step.id || how === 'completed') && !unsaved.some((each) => each.id === id),
    );
    this.move(new Map(passed), this.placeOf(step.id));
  }

  /** Whether another step follows. */
  private pass(steps: readonly WizardStep[], how: 'completed' | 'skipped'): boolean {
    const last = steps.at(-1);
    let place = last ? this.placeOf(last.id) + 1 : this.place();
    const passed = new Map([...this.passed(), ...steps.map(({ id }) => [id, how] as const)]);
    for (const { id, isDoneBefore } of this.steps()) {
      if (this.placeOf(id) < place) continue;
      if (passed.has(id) || !isDoneBefore?.()) break;
      passed.set(id, 'completed');
      this.saved = new Set([...this.saved, id]);
      place = this.placeOf(id) + 1;
    }
    this.move(passed, place);
    return !!this.findNext();
  }

  /** Whether the host has all up to this step by now. */
  private isStored(step: WizardStep): boolean {
    const { savedBy } = this.options;
    return savedBy === 'step' || (savedBy === 'category' && step.id === this.category().steps.at(-1)!.id);
  }

  private async send(): Promise<void> {
    const answer = await answerOf(this.options.send(this.form.value)).catch((error: unknown) => {
      this.goTo(this.current());
      throw error;
    });
    if (answer === false) return this.goTo(this.current());
    this.isCompleted.set(true);
    this.options.sent(answer);
  }

  /** At the first step that is open, if one is. */
  private begin(passed: Passed): void {
    const open = this.steps().find(({ id }) => !passed.has(id));
    this.move(passed, open ? this.placeOf(open.id) : 0);
  }

  private move(passed: Passed, place: number): void {
    this.passed.set(passed);
    this.place.set(place);
    untracked(() => this.gather());
  }

  private findNext(): WizardStep | undefined {
    return this.steps().find(({ id }) => !this.passed().has(id) || this.placeOf(id) >= this.place());
  }

  private placeOf(id: string): number {
    return this.options.steps.findIndex((step) => step.id === id);
  }

  /** What is hidden, skipped or yet to come is neither checked nor sent. */
  private gather(): void {
    const steps = this.steps();
    const reached = steps.slice(0, steps.indexOf(this.current()) + 1).filter(({ id }) => this.passed().get(id) !== 'skipped');
    for (const step of this.options.steps) {
      const { id, control } = step;
      if (!control || reached.includes(step) === id in this.form.controls) continue;
      if (reached.includes(step)) this.form.addControl(id, control, { emitEvent: false });
      else this.form.removeControl(id, { emitEvent: false });
    }
  }

  private remember(key: string): void {
    const storage = inject(SessionStorageService);
    const steps = this.options.steps.filter(({ isSecret }) => !isSecret);
    const stored = storage.get<Stored>(key);
    effect(() => {
      this.answers();
      const answers = Object.fromEntries(steps.map(({ id, control }) => [id, control?.value as unknown]));
      const passed = [...this.passed()].filter(([id]) => id in answers);
      storage.set(key, { passed, answers } satisfies Stored).catch(() => undefined);
    });
    // Leaving the page ends it, a reload doesn't.
    inject(DestroyRef).onDestroy(() => void storage.remove(key).catch(() => undefined));
    void stored.then(
      (value) => {
        if (!value) return;
        this.hasAnswers = value.passed.length > 0;
        for (const { id, control } of steps) if (id in value.answers) control?.patchValue(value.answers[id]);
        this.begin(new Map(value.passed));
      },
      () => undefined,
    );
  }
}

const isChanged = ({ control }: WizardStep): boolean => !!control?.dirty;

function answerOf<Answer>(sending: Sending<Answer>): Promise<Answer> {
  return lastValueFrom(from(sending), { defaultValue: undefined as Answer });
}
