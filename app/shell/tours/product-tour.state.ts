/*
 * Keeps the tour in the store: whether it is open, the active key and group, and the user's
 * record. Most actions only patch a value, while those for the status and the last step go to the
 * server first and store its answer. `ProductTourService` dispatches them and reads the selectors
 * as signals. `SetProductTour` has to come before the actions that save, since they need the id of
 * the record.
 */
import { Injectable, inject } from '@angular/core';
import type { Written } from '@app/core/http/resource-api';
import type { NavigationMainGroup } from '@app/core/portals/navigation';
import { Action, Selector, State, type StateContext } from '@ngxs/store';
import type { ProductTour, ProductTourKey, ProductTourRecord, ProductTourStatus } from './product-tour';
import { ProductTourApi } from './product-tour.api';

export class SetProductTour {
  static readonly type = '[Product tour] set product tour data';
  constructor(readonly productTour: ProductTour) {}
}

/**
 * Opens the tour without choosing a step, which `UpdateActiveKey` does.
 */
export class OpenProductTour {
  static readonly type = '[Product tour] is open';
}

export class CloseProductTour {
  static readonly type = '[Product tour] is closed';
}

/**
 * Null for a step outside the navigation, and when no step is active.
 */
export class UpdateActiveNavigationGroup {
  static readonly type = '[Product tour] update active navigation group';
  constructor(readonly group: NavigationMainGroup | null) {}
}

/**
 * Null takes the popup away, even while the tour is still open.
 */
export class UpdateActiveKey {
  static readonly type = '[Product tour] update active key';
  constructor(readonly key: ProductTourKey | null) {}
}

export class UpdateProductTourStatus {
  static readonly type = '[Product tour] update status';
  constructor(readonly status: ProductTourStatus) {}
}

/**
 * Carries the whole list of passed steps, not just what was added to it.
 */
export class UpdateLastStep {
  static readonly type = '[Product tour] update last step and passed steps';
  constructor(
    readonly key: ProductTourKey,
    readonly passedSteps: ProductTourKey[],
  ) {}
}

/**
 * `isOpen` and `activeKey` are separate, because the tour is open without a step while the closing
 * modal waits for its answer.
 */
interface ProductTourStateModel {
  activeGroup: NavigationMainGroup | null;
  activeKey: ProductTourKey | null;
  isOpen: boolean;
  /**
   * Null until the first save, when `ensureRecord()` puts the record here.
   */
  productTour: ProductTour | null;
}

type Context = StateContext<ProductTourStateModel>;

@State<ProductTourStateModel>({
  name: 'product_tour',
  defaults: { activeGroup: null, activeKey: null, isOpen: false, productTour: null },
})
@Injectable()
export class ProductTourState {
  private readonly productTourApi = inject(ProductTourApi);

  @Selector()
  static getProductTour({ productTour }: ProductTourStateModel): ProductTour | null {
    return productTour;
  }

  @Selector()
  static getIsOpen({ isOpen }: ProductTourStateModel): boolean {
    return isOpen;
  }

  @Selector()
  static getActiveGroup({ activeGroup }: ProductTourStateModel): NavigationMainGroup | null {
    return activeGroup;
  }

  @Selector()
  static getActiveKey({ activeKey }: ProductTourStateModel): ProductTourKey | null {
    return activeKey;
  }

  @Action(SetProductTour)
  setProductTour({ patchState }: Context, { productTour }: SetProductTour): void {
    patchState({ productTour });
  }

  @Action(OpenProductTour)
  openProductTour({ patchState }: Context): void {
    patchState({ isOpen: true });
  }

  @Action(CloseProductTour)
  closedProductTour({ patchState }: Context): void {
    patchState({ isOpen: false });
  }

  @Action(UpdateActiveNavigationGroup)
  updateActiveNavigationGroup({ patchState }: Context, { group }: UpdateActiveNavigationGroup): void {
    patchState({ activeGroup: group });
  }

  @Action(UpdateActiveKey)
  updateActiveKey({ patchState }: Context, { key }: UpdateActiveKey): void {
    patchState({ activeKey: key });
  }

  /**
   * NGXS waits for a returned promise, so the dispatch completes after the server has answered and
   * fails when the request does. The queue of `ProductTourService` relies on this for its order.
   */
  @Action(UpdateProductTourStatus)
  updateStatus(context: Context, { status }: UpdateProductTourStatus): Promise<void> {
    return this.update(context, { status });
  }

  @Action(UpdateLastStep)
  updateLastStep(context: Context, { key, passedSteps }: UpdateLastStep): Promise<void> {
    return this.update(context, { last_step: key, passed_steps: passedSteps });
  }

  private async update({ getState, patchState }: Context, changes: Written<ProductTourRecord>): Promise<void> {
    // Holds because `ensureRecord()` runs before each save. If it fails, the action isn't
    // dispatched.
    const { id } = getState().productTour!;
    // Patched only with the server's answer: after a failed request the record in the store is
    // still the old one.
    patchState({ productTour: await this.productTourApi.update(id, changes) });
  }
}
