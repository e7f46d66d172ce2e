/*
 * Draws the sample sections as live widgets beside their markup, and supplies the data and
 * handlers that the samples name. At the start each sample's markup goes into the template cache
 * under an id, by which the page's template then asks for it. Widgets answer through `report`,
 * whose texts the samples print, while the other handlers publish events or call services to set
 * widgets going.
 */
import '@app/ui/guideline/guideline.component.css';
import type { IComponentOptions, IScope, ITemplateCacheService } from 'angular';
import { EmitterEvent } from '../../core/model/emitter-event';
import type { EmitterService } from '../../core/utils/emitter.service';
import type { LegacyDateRange } from '../dates/date.service';
import type { Notify } from '../dialogs/notify.service';
import type { PageFilter } from '../filter/core-paging-filter.service';
import type { AnchorSmoothScrollService } from '../gestures/anchor-smooth-scroll.service';
import type { RateUsService } from '../gestures/rate-us.service';
import type { ContextMenuEntry } from '../menus/context-menu-list.directive';
import { sections } from './examples';
import './overview.component.css';

/**
 * The id is the same for any name, so an avatar takes a later picture from here as a new version
 * of the one it shows.
 */
const picture = (name: string) => ({ id: 1, sizes: { tiny: { url: `/images/shared/flags/${name}.svg` } } });

class LegacyOverviewController {
  static readonly $inject = ['$scope', '$templateCache', 'AnchorSmoothScrollService', 'EmitterService', 'Notify', 'RateUsService'];

  names!: string[];

  readonly sections = sections.map(({ title, examples }, at) => ({
    title,
    examples: examples.map((example, index) => ({ ...example, id: `example-${at}-${index}` })),
  }));
  /**
   * Just the first has a picture, so the others show initials. Two share a city, so filtering by
   * Austin leaves Anna and Cleo, and by Dallas Ben alone.
   */
  readonly people = [
    { id: 1, name: 'Anna Smith', city: 'Austin', avatar: picture('us') },
    { id: 2, name: 'Ben Lee', city: 'Dallas' },
    { id: 3, name: 'Cleo Park', city: 'Austin' },
  ];
  /**
   * 90 minutes, or 5,400,000 milliseconds, before the controller was made. It is fixed then, so
   * the samples of dates all start from one moment.
   */
  readonly moment = Date.now() - 90 * 60 * 1000;
  readonly entries: ContextMenuEntry[] = ['Copy', 'Forward'].map((value) => ({
    value,
    title: value,
    action: () => this.report('menu', value),
  }));
  /**
   * Read once from the injected service, so the constructor's parameter properties must be set
   * before this initializer runs.
   */
  readonly mayRate = this.rateUsService.isRateUsAvailable;
  /** What the widgets have told last. */
  readonly reports: Record<string, string> = {};
  period?: LegacyDateRange;
  email = '';
  filter: PageFilter = {};
  private isHeaderHidden = false;

  constructor(
    private readonly $scope: IScope,
    private readonly $templateCache: ITemplateCacheService,
    private readonly anchorSmoothScrollService: AnchorSmoothScrollService,
    private readonly emitterService: EmitterService,
    private readonly notify: Notify,
    private readonly rateUsService: RateUsService,
  ) {}

  $onInit(): void {
    // Done in `$onInit`, before the first digest draws the repeated samples, so that each id is in
    // the cache when `dynamic-content` asks for it.
    for (const { id, template } of this.sections.flatMap(({ examples }) => examples)) this.$templateCache.put(id, template);
    this.emitterService.listen(this.$scope, EmitterEvent.pagingFilterUpdated, ({ newValue }: { newValue: PageFilter }) => {
      this.filter = newValue;
    });
  }

  /**
   * Keeps the last value under each name. Texts stay as they are and other values become JSON, so
   * a period is printed as an object with `date` and `range`.
   */
  report(name: string, value: unknown): void {
    this.reports[name] = typeof value === 'string' ? value : JSON.stringify(value);
  }

  changePicture(): void {
    // Has the id of Anna's picture, so avatars of that record swap the flag without a change to
    // the record itself.
    this.emitterService.publish(EmitterEvent.globalUpdate, picture('ca'));
  }

  refuse(): void {
    // Errors go by field name, and `email` is the name of the sample field in the form. A field
    // can have several messages, hence the list.
    this.emitterService.publish(EmitterEvent.formError, { email: ['This address is taken.'] });
  }

  accept(): void {
    this.emitterService.publish(EmitterEvent.formSuccess);
  }

  ask(): void {
    const question = { title: 'Leave the conversation?', description: 'You will get no more messages of it.' };
    void this.notify.confirmNew(question).then((isConfirmed) => this.report('answer', isConfirmed ? 'Yes' : 'No'));
  }

  toggleHeader(): void {
    this.isHeaderHidden = !this.isHeaderHidden;
    // The event carries the wanted state and not a request to toggle, so the flag is kept here:
    // the first click sends true, the second false.
    this.emitterService.publish(EmitterEvent.mobileHeader, { isHide: this.isHeaderHidden });
  }

  scrollUp(): void {
    this.anchorSmoothScrollService.scrollTop('smooth');
  }

  rate(): void {
    this.rateUsService.launchRateUs();
  }
}

/** The demonstration page of the legacy widgets. */
export const legacyOverview: IComponentOptions = {
  bindings: { names: '<' },
  controller: LegacyOverviewController,
  template: `
    <div class="l-guidelines legacy-overview"><div>
      <h1>Legacy generation</h1>
      <section ng-repeat="section in ::$ctrl.sections">
        <h2>{{ ::section.title }}</h2>
        <div class="examples">
          <div ng-repeat="example in ::section.examples" ng-class="::{ wide: example.isWide }">
            <div class="live" dynamic-content="{{ ::example.id }}"></div>
            <code>{{ ::example.template }}</code>
          </div>
        </div>
      </section>
      <section>
        <h2>Services of the current generation</h2>
        <p>Legacy screens can inject them by these names.</p>
        <ul class="names"><li ng-repeat="name in ::$ctrl.names"><code>{{ ::name }}</code></li></ul>
      </section>
    </div></div>
  `,
};
