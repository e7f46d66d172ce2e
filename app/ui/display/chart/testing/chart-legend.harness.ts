import { ComponentHarness } from '@angular/cdk/testing';

/** What a statistic says in words. */
export class ChartLegendHarness extends ComponentHarness {
  static readonly hostSelector = 'chart-legend, home-widget-legend';

  /** The rows, such as "Tenants 33"; while they are loading, as many dots. */
  async rows(): Promise<string[]> {
    const items = await this.locatorForAll('[role="listitem"], loading-skeleton')();
    return Promise.all(items.map(async (item) => (await item.text()).replace(/\s+/g, ' ').trim() || '…'));
  }
}
