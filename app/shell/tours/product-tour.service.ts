/*
 * Decides which steps there are and which one is active. Item directives add and remove
 * themselves, and the steps are the configured ones that have an item, in the order of the
 * configuration. The position is derived from the active key, so it stays right when items come or
 * go. The store shows a new step at once, while progress is saved behind it in a queue.
 */
import { Injectable, computed, inject, signal } from '@angular/core';
import { storeWith } from '@app/core/store-with';
import { UserService } from '@app/core/user/user.service';
import { firstValueFrom } from 'rxjs';
import { ProductTourStatus } from './product-tour';
import { PRODUCT_TOUR_CONFIG, type ProductTourStep } from './product-tour-config';
import type { ProductTourItemDirective } from './product-tour-item.directive';
import { ProductTourApi } from './product-tour.api';
import {
  CloseProductTour,
  OpenProductTour,
  ProductTourState,
  SetProductTour,
  UpdateActiveKey,
  UpdateActiveNavigationGroup,
  UpdateLastStep,
  UpdateProductTourStatus,
} from './product-tour.state';

/** The tour through the application, step by step. What isn't on the page for this user is left out of it. */
@Injectable({ providedIn: 'root' })
export class ProductTourService {
  private readonly productTourApi = inject(ProductTourApi);
  private readonly store = storeWith(ProductTourState);
  private readonly userService = inject(UserService);

  readonly isOpen = this.store.selectSignal(ProductTourState.getIsOpen);
  readonly activeKey = this.store.selectSignal(ProductTourState.getActiveKey);
  readonly activeGroup = this.store.selectSignal(ProductTourState.getActiveGroup);
  private readonly productTour = this.store.selectSignal(ProductTourState.getProductTour);

  private readonly items = signal<readonly ProductTourItemDirective[]>([]);
  private readonly steps = computed(() => PRODUCT_TOUR_CONFIG.filter((step) => this.items().some((item) => item.key() === step.key)));
  /** What the current step explains. */
  readonly activeItem = computed(() => this.items().find((item) => !!item.key() && item.key() === this.activeKey()));
  /**
   * Counts from 1. It is 0 when no step is active or the active one has left the page, as
   * `findIndex` then gives -1.
   */
  readonly currentStepNumber = computed(() => this.steps().findIndex(({ key }) => key === this.activeKey()) + 1);
  readonly maxStepCount = computed(() => this.steps().length);

  private saving: Promise<unknown> = Promise.resolve();

  addItem(item: ProductTourItemDirective): void {
    // A new array each time, since a signal takes the same reference for no change.
    this.items.update((items) => [...items, item]);
  }

  removeItem(item: ProductTourItemDirective): void {
    this.items.update((items) => items.filter((other) => other !== item));
  }

  start(): void {
    this.store.dispatch(new OpenProductTour());
    void this.save(new UpdateProductTourStatus(ProductTourStatus.Started));
    this.show(0);
  }

  next(): void {
    // A number that counts from 1 is also the index of the step after it: at step 1 it is 1, the
    // second step.
    this.show(this.currentStepNumber());
  }

  back(): void {
    // At step 3 this gives index 1, the second step. At step 1 it gives -1, where there is none.
    this.show(this.currentStepNumber() - 2);
  }

  /** No step is shown any more, but the tour isn't over: the user may want to begin anew. */
  clear(): void {
    this.activate(null);
  }

  close(): void {
    this.clear();
    this.store.dispatch(new CloseProductTour());
  }

  /**
   * Saves the status only and doesn't close a tour that is open.
   */
  skip(): Promise<unknown> {
    return this.save(new UpdateProductTourStatus(ProductTourStatus.Skipped));
  }

  finish(): Promise<unknown> {
    this.close();
    return this.save(new UpdateProductTourStatus(ProductTourStatus.Finished));
  }

  private show(index: number): void {
    const step = this.steps()[index];
    // Beyond either end the current step stays, and nothing is saved.
    if (!step) return;
    this.activate(step);
    // Taken from the order of the steps, not from what was seen: going back from step 3 to 2
    // leaves only the first as passed.
    const passedSteps = this.steps()
      .slice(0, index)
      .map(({ key }) => key);
    void this.save(new UpdateLastStep(step.key, passedSteps));
  }

  private activate(step: ProductTourStep | null): void {
    // Steps in the header have no group, so the group is reset to null along with the step.
    this.store.dispatch([new UpdateActiveNavigationGroup(step?.group ?? null), new UpdateActiveKey(step?.key ?? null)]);
  }

  /** One after the other, as they happened. The tour goes on when one fails. */
  private save(change: UpdateProductTourStatus | UpdateLastStep): Promise<unknown> {
    // The record comes first, because the state needs its id to save a change.
    this.saving = this.saving.then(() => this.ensureRecord()).then(() => firstValueFrom(this.store.dispatch(change)));
    // The caught promise is the new end of the queue, so callers don't see a failure either.
    return (this.saving = this.saving.catch(() => undefined));
  }

  /** New users have none yet. */
  private async ensureRecord(): Promise<void> {
    // Runs within the queue, so that two quick changes don't create two records.
    if (this.productTour()) return;
    const known = this.userService.user().product_tour;
    this.store.dispatch(new SetProductTour(known ?? (await this.productTourApi.create())));
  }
}
