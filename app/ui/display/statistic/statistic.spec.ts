/*
 * Renders the tile pieces in small host components and checks the classes, hover titles and group
 * counts that end up in the DOM. The first host holds pieces that must render; the second holds a
 * link with no text, which must throw as soon as change detection runs.
 */
import { ChangeDetectionStrategy, Component, signal } from '@angular/core';
import { TestBed } from '@angular/core/testing';
import { WidgetStatisticModule } from './widget-statistic.module';

@Component({
  changeDetection: ChangeDetectionStrategy.OnPush,
  imports: [WidgetStatisticModule],
  template: `
    <widget-stats id="alone" />
    <widget-stats-list><widget-stats id="listed" /></widget-stats-list>
    <widget-stats-icon [icon]="icon()" />
    <widget-stats-action id="action">View</widget-stats-action>
    <widget-stats-action id="titled" title="All leases">View</widget-stats-action>
    <widget-stats-skeleton id="two" />
    <widget-stats-skeleton id="one" widgetStatsSkeletonOneGroup />
  `,
})
class TestStatisticComponent {
  readonly icon = signal('ri-bank-line');
}

@Component({
  changeDetection: ChangeDetectionStrategy.OnPush,
  imports: [WidgetStatisticModule],
  template: `<a widgetStatsLink><i></i></a>`,
})
class TestEmptyLinkComponent {}

it('tells its pieces by what they are and where they stand', () => {
  const fixture = TestBed.createComponent(TestStatisticComponent);
  fixture.detectChanges();
  const find = (selector: string): HTMLElement => fixture.nativeElement.querySelector(selector);
  // Both lists are sorted, so the order in which Angular adds the classes doesn't matter.
  expect([...find('#alone').classList].sort()).toEqual(['lg', 'shadow', 'widget-stats']);
  expect([...find('#listed').classList].sort()).toEqual(['lg', 'shadow-md', 'widget-stats']);
  // The first action has no title and falls back to its text; the second keeps the title it was
  // given.
  expect([find('#action').title, find('#titled').title]).toEqual(['View', 'All leases']);
  expect(['#two', '#one'].map((id) => find(id).querySelectorAll('widget-stats-group').length)).toEqual([2, 1]);

  fixture.componentInstance.icon.set('ri-user-fill');
  fixture.detectChanges();
  // The new icon class has replaced "ri-bank-line", while the fixed class and the default colour
  // stay.
  expect([...find('widget-stats-icon').classList].sort()).toEqual(['default', 'ri-user-fill', 'widget-stats-icon']);
});

it('refuses a link without a text', () => {
  const fixture = TestBed.createComponent(TestEmptyLinkComponent);
  expect(() => fixture.detectChanges()).toThrow('[widgetStatsLink]: should have text content.');
});
