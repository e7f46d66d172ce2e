/*
 * Draws a button with the number of filters that are set, and asks for the filter panel by
 * publishing an event. The number starts from the setFilter binding and then follows the
 * pagingFilterCount events, while CorePagingFilterService decides what counts.
 */
import type { IComponentOptions, IScope } from 'angular';
import { EmitterEvent } from '../../core/model/emitter-event';
import type { EmitterService } from '../../core/utils/emitter.service';
import type { CorePagingFilterService, PageFilter } from './core-paging-filter.service';

class BtnFilterController {
  static readonly $inject = ['$scope', 'CorePagingFilterService', 'EmitterService'];

  setClass!: string;
  setFilter?: PageFilter;
  /** Of the filters that are set. */
  count = 0;

  constructor(
    private readonly $scope: IScope,
    private readonly corePagingFilterService: CorePagingFilterService,
    private readonly emitterService: EmitterService,
  ) {}

  $onInit(): void {
    // The binding is counted just once, so a later change to it shows only when the event brings
    // the new filter.
    this.countFilters(this.setFilter);
    this.emitterService.listen(this.$scope, EmitterEvent.pagingFilterCount, ({ newValue }: { newValue: PageFilter }) =>
      this.countFilters(newValue),
    );
  }

  /**
   * The filters live on the root scope and outlast this button, so they are emptied here for the
   * next page.
   */
  $onDestroy(): void {
    this.corePagingFilterService.bind({});
  }

  showFilterPanel(): void {
    this.emitterService.publish(EmitterEvent.details, { isShow: true });
  }

  private countFilters(filter?: PageFilter): void {
    // Values for price_from and price_to give 1, not 2. At 0 the template leaves the number out.
    this.count = this.corePagingFilterService.groupCountFilter(filter).length;
  }
}

/** Opens the panel with the filter of the page. */
export const btnFilter: IComponentOptions = {
  bindings: { setClass: '@', setFilter: '<?' },
  controller: BtnFilterController,
  template: `
    <button type="button" class="m-button neutral transparent ri-filter-3-line {{ ::$ctrl.setClass }}" ng-click="$ctrl.showFilterPanel()">
      {{ ::('general.filter.title' | trans) }} <span ng-if="$ctrl.count">({{ $ctrl.count }})</span>
    </button>
  `,
};
