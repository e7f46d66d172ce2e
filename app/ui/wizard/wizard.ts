import { DestroyRef, type Signal, computed, effect, inject, signal, untracked } from '@angular/core';
import { toSignal } from '@angular/core/rxjs-interop';
import { type AbstractControl, FormGroup } from '@angular/forms';
import { SessionStorageService } from '@app/core/storage/session-storage.service';
import { UserService } from '@app/core/user/user.service';
import { from, lastValueFrom, map, merge } from 'rxjs';
import { MediaService } from '../services/viewport/media.service';
import { WizardStatusService } from './wizard-status.service';
import type { Sending, WizardStep } from './wizard-step';

export interface WizardOptions<Answer> {
  /** The titles of the categories by their ids, in their order. */
  categories: Record<string, string>;
  /** In the order of the categories. */
  steps: readonly WizardStep[];
  /** After the last step, with the answers that count, by step. When it fails, the wizard stays there. */
  send: (answers: Record<string, unknown>) => Sending<Answer>;
  /** Leads on. From now on, nobody is asked about leaving. */
  sent(answer: Answer): unknown;
  finishText?: string;
  /** False for steps that save themselves: they stay done when the user goes back over them. */
  isBackResetCompleted?: boolean;
  /** Under this name the answers outlive a reload of the tab. They lie open there: nothing for numbers of accounts and the like. */
  storageKey?: string;
}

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

  private readonly isMobile = inject(MediaService).isMobile;
  private readonly passed = signal<Passed>(new Map());
  /** Where the user wants to be. What is still open before that comes first. */
  private readonly place = signal(Infinity);
  private readonly answers: Signal<unknown>;

  /** Those that the answers so far ask for. */
  readonly steps = computed(() => {
    this.answers();
    return this.options.steps.filter(({ when }) => !when || when());
  });
  readonly current = computed(() => this.findNext(this.passed(), this.place()) ?? this.steps().at(-1)!);
  readonly previous = computed(() => this.steps()[this.steps().indexOf(this.current()) - 1]);
  readonly categories = computed(() =>
    Object.entries(this.options.categories).flatMap(([id, title]) => {
      const steps = this.steps().filter(({ category }) => category === id);
      const passed = steps.filter((step) => step !== this.current() && this.passed().has(step.id));
      const progress = (100 * passed.length) / steps.length;
      return steps.length ? { id, title, steps, progress, isActive: this.current().category === id } : [];
    }),
  );
  readonly category = computed(() => this.categories().find(({ isActive }) => isActive)!);
  /** The desk shows the category up to the current step, phones that step alone. */
  readonly visible = computed(() => {
    const { steps } = this.category();
    return this.isMobile() ? [this.current()] : steps.slice(0, steps.indexOf(this.current()) + 1);
  });
  readonly nextText = computed(() => {
    const step = this.current();
    if (step.nextText) return step.nextText;
    if (step === this.steps().at(-1)) return this.options.finishText ?? $localize`Finish`;
    return step === this.category().steps.at(-1) ? $localize`Continue` : $localize`Next`;
  });

  constructor(private readonly options: WizardOptions<Answer>) {
    const changes = options.steps.flatMap(({ control }) => control?.valueChanges ?? []);
    this.answers = toSignal(merge(...changes).pipe(map(() => ({}))));
    this.passed.set(new Map(options.steps.filter(({ isCompleted }) => isCompleted).map(({ id }) => [id, 'completed'])));

    const { wizards } = inject(WizardStatusService);
    wizards.add(this);
    inject(DestroyRef).onDestroy(() => wizards.delete(this));
    effect(() => this.gather());
    if (options.storageKey) this.remember(`wizard:${inject(UserService).user().id}:${options.storageKey}`);
  }

  /** Saves what is new on the screen, and moves on. For the form frame. */
  readonly next = async (): Promise<void> => {
    const visible = this.visible();
    for (const step of visible) {
      const isNew = !this.passed().has(step.id) || step.control?.dirty;
      if (isNew && step.save && (await answerOf(step.save())) === false) return this.goTo(step);
      // A later failure doesn't save it again.
      step.control?.markAsPristine();
    }
    await this.pass(visible, 'completed');
  };

  /** Moves on without an answer to the rest of this category. */
  skipActiveCategory(): Promise<void> {
    const { steps } = this.category();
    return this.pass(steps.slice(steps.indexOf(this.current())), 'skipped');
  }

  back(): void {
    const previous = this.previous();
    if (previous) this.goTo(previous);
  }

  goToCategory(id: string): void {
    const category = this.categories().find((each) => each.id === id)!;
    this.goTo(category.steps.at(category.isActive || this.isMobile() ? 0 : -1)!);
  }

  /** Another answer may ask for other steps: all that come after it are to be passed again. */
  reset(step: WizardStep): void {
    const place = this.placeOf(step.id);
    this.move(new Map([...this.passed()].filter(([id]) => this.placeOf(id) < place)), place);
  }

  private goTo(step: WizardStep): void {
    if (this.options.isBackResetCompleted !== false) return this.reset(step);
    this.move(new Map([...this.passed()].filter(([id, how]) => id !== step.id || how === 'completed')), this.placeOf(step.id));
  }

  private async pass(steps: readonly WizardStep[], how: 'completed' | 'skipped'): Promise<void> {
    const passed: Passed = new Map([...this.passed(), ...steps.map(({ id }) => [id, how] as const)]);
    const place = this.placeOf(steps.at(-1)!.id) + 1;
    const isLast = !this.findNext(passed, place);
    this.move(passed, place);
    if (!isLast) return;
    const answer = await answerOf(this.options.send(this.form.value));
    this.isCompleted.set(true);
    this.options.sent(answer);
  }

  private move(passed: Passed, place: number): void {
    this.passed.set(passed);
    this.place.set(place);
    untracked(() => this.gather());
  }

  private findNext(passed: Passed, place: number): WizardStep | undefined {
    return this.steps().find(({ id }) => !passed.has(id) || this.placeOf(id) >= place);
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
      if (!control || reached.includes(step) === this.form.contains(id)) continue;
      if (reached.includes(step)) this.form.addControl(id, control, { emitEvent: false });
      else this.form.removeControl(id, { emitEvent: false });
    }
  }

  private remember(key: string): void {
    const storage = inject(SessionStorageService);
    const { steps } = this.options;
    const stored = storage.get<Stored>(key);
    effect(() => {
      this.answers();
      const answers = Object.fromEntries(steps.map(({ id, control }) => [id, control?.value as unknown]));
      storage.set(key, { passed: [...this.passed()], answers } satisfies Stored).catch(() => undefined);
    });
    // Leaving the page ends it, a reload doesn't.
    inject(DestroyRef).onDestroy(() => void storage.remove(key).catch(() => undefined));
    void stored.then(
      (value) => {
        if (!value) return;
        for (const { id, control } of steps) control?.patchValue(value.answers[id]);
        this.passed.set(new Map(value.passed));
      },
      () => undefined,
    );
  }
}

function answerOf<Answer>(sending: Sending<Answer>): Promise<Answer> {
  return lastValueFrom(from(sending), { defaultValue: undefined as Answer });
}
