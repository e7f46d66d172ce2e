/*
 * Draws a message over a grid of blank cards, with an image or icon, a heading, a description and
 * actions as far as they are given. Defaults and filled slots are settled in `$onInit`, before the
 * template reads them. The number of cards and the grid's columns both follow from one test for a
 * compact layout, asked again at each digest. The variant for searches is the same component with
 * its own icon and translated texts.
 */
import '@app/ui/display/placeholders/placeholder.component.css';
import type { IComponentOptions, ITranscludeFunction } from 'angular';
import type { MdMedia } from '../../core/utils/md-media';

export class PlaceholderController {
  static readonly $inject = ['$element', '$transclude', 'MdMediaFactory'];

  /**
   * Adds a status line below the message and marks the block as busy. The message itself stays.
   */
  isLoading?: boolean;
  columns?: number;
  align?: 'column' | 'horizontal';
  icon?: string;
  background?: 'white' | 'gray' | 'default';
  setClass?: string;

  /**
   * These four flags must be final before the first digest. The template binds them once, and
   * false counts as a settled value, so a later true would not show.
   */
  hasImage = false;
  hasTitle = false;
  hasDescription = false;
  hasActions = false;

  constructor(
    private readonly $element: JQLite,
    private readonly $transclude: ITranscludeFunction,
    private readonly media: Pick<MdMedia, '$mdMedia'>,
  ) {}

  /** One for each blank card behind the message. The views ask again when the window passes the width of phones. */
  get elements(): number[] {
    // Four columns give 0, 1, 2, 3, a compact layout 0, 1. The numbers serve `ng-repeat` as
    // distinct items, which it needs to tell the cards apart.
    return Array.from({ length: this.isCompact ? 2 : this.columns! }, (_card, index) => index);
  }

  get gridColumns(): string {
    // Must agree with `elements`: three columns give `repeat(3, 1fr)` for three cards in one row,
    // while a compact layout puts its two cards one below the other.
    return this.isCompact ? '1fr' : `repeat(${this.columns}, 1fr)`;
  }

  $onInit(): void {
    // Both getters for the cards count on this default once the layout isn't compact. Null is
    // replaced as well as undefined.
    this.columns ??= 4;
    // An empty text counts as none here, unlike for the icon below. With `default` the template
    // leaves the cards out.
    this.background ||= 'gray';
    // An empty one is wanted so.
    this.icon ??= 'ri-play-list-add-line';
    // A filled image slot wins over the icon, which the template then doesn't draw.
    this.hasImage = this.$transclude.isSlotFilled('customImage');
    this.hasTitle = this.$transclude.isSlotFilled('heading');
    this.hasDescription = this.$transclude.isSlotFilled('description');
    this.hasActions = this.$transclude.isSlotFilled('actions');
  }

  $postLink(): void {
    // Goes on the component's own tag, which its template can't reach.
    this.$element.addClass('u-flex--flex');
  }

  private get isCompact(): boolean {
    // The horizontal layout is compact at any width, so the media query is asked just for the
    // others. Its answer isn't kept, so a resized window is seen at the next digest.
    return this.align === 'horizontal' || this.media.$mdMedia('xs-max');
  }
}

/** What a list or a screen shows while it is empty. */
export const placeholder: IComponentOptions = {
  bindings: { isLoading: '<?', columns: '<?', align: '<?', icon: '@?', background: '@?', setClass: '@?' },
  transclude: { customImage: '?customImage', heading: '?heading', description: '?description', actions: '?actions' },
  controller: PlaceholderController,
  template: `
    <div class="m-placeholder {{ ::$ctrl.background }} {{ $ctrl.align || 'column' }} {{ ::$ctrl.setClass }}" aria-busy="{{ !!$ctrl.isLoading }}">
      <div
        ng-if="::$ctrl.background !== 'default'"
        class="placeholder-cards"
        aria-hidden="true"
        ng-style="{ 'grid-template-columns': $ctrl.gridColumns }"
      >
        <div class="placeholder-card" ng-repeat="card in $ctrl.elements"></div>
      </div>
      <div class="placeholder-message">
        <div ng-if="::$ctrl.hasImage" class="placeholder-image" ng-transclude="customImage"></div>
        <i ng-if="::(!$ctrl.hasImage && $ctrl.icon)" aria-hidden="true" class="placeholder-icon {{ ::$ctrl.icon }}"></i>
        <div ng-if="::$ctrl.hasTitle" class="placeholder-title" ng-transclude="heading"></div>
        <div ng-if="::$ctrl.hasDescription" class="placeholder-description" ng-transclude="description"></div>
        <div ng-if="::$ctrl.hasActions" class="placeholder-actions" ng-transclude="actions"></div>
        <p ng-if="$ctrl.isLoading" role="status" class="s-dots-animation">{{ ::('general.loading' | trans) }}</p>
      </div>
    </div>
  `,
};

/** A search has found nothing. */
export const placeholderNoSearch: IComponentOptions = {
  bindings: { isLoading: '<?', columns: '<?', align: '<?', background: '@?', setClass: '@?' },
  template: `
    <placeholder
      icon="ri-search-line"
      background="{{ ::$ctrl.background }}"
      set-class="{{ ::$ctrl.setClass }}"
      align="$ctrl.align"
      columns="$ctrl.columns"
      is-loading="$ctrl.isLoading"
    >
      <heading>{{ ::('general.no_search.title' | trans) }}</heading>
      <description>{{ ::('general.no_search.description' | trans) }}</description>
    </placeholder>
  `,
};
