/*
 * Sorts the user's enabled widgets into the places of the dashboard. The saved settings are
 * reduced to the enabled types, and those in `FIXED` are taken out. What remains is dealt out in
 * its saved order to `firstType`, `thirdType` and `others`. Everything is computed from the user's
 * `meta` signal, so a changed choice rearranges the cards without further calls.
 */
import { NgTemplateOutlet } from '@angular/common';
import { ChangeDetectionStrategy, Component, computed, inject } from '@angular/core';
import { PermissionAction } from '@app/core/permissions/permission-action';
import { PermissionSection } from '@app/core/permissions/permission-section';
import { UserService } from '@app/core/user/user.service';
import { ScreeningRoute } from '@app/features/screening/api/screening-route';
import { HomeWidgetModule } from '@app/ui/display/home-widget/home-widget.module';
import { HomeStatisticWidgetType as Type } from '../api/home-statistic-widget';
import { CardActionComponent } from './card-action.component';
import { HomeBarsWidgetComponent } from './home-bars-widget.component';
import { HomeFiguresWidgetComponent } from './home-figures-widget.component';
import { HomeListWidgetComponent } from './home-list-widget.component';
import { HomeTasksWidgetComponent } from './home-tasks-widget.component';
import { HomeTodayWidgetComponent } from './home-today-widget.component';
import { HomeTreemapWidgetComponent } from './home-treemap-widget.component';

/**
 * Each type here needs an entry in the `treemaps` table of the treemap widget, which reads it
 * without a check.
 */
const TREEMAPS = [Type.WidgetUnits, Type.WidgetLeases, Type.WidgetDeposits, Type.WidgetOnlinePayments];
/**
 * Kept out of the free places, whatever their position in the settings.
 */
const FIXED = [Type.WidgetCalendar, Type.WidgetRecentlyViewedUnits, Type.WidgetFinancials];

/** All cards, in the places that the user's choice gives them. */
@Component({
  selector: 'home-widgets',
  changeDetection: ChangeDetectionStrategy.OnPush,
  imports: [
    CardActionComponent,
    HomeBarsWidgetComponent,
    HomeFiguresWidgetComponent,
    HomeListWidgetComponent,
    HomeTasksWidgetComponent,
    HomeTodayWidgetComponent,
    HomeTreemapWidgetComponent,
    HomeWidgetModule,
    NgTemplateOutlet,
  ],
  templateUrl: './home-widgets.component.html',
  styleUrl: './home-widgets.component.css',
})
export class HomeWidgetsComponent {
  private readonly meta = inject(UserService).meta;

  /**
   * Returning an empty array drops a disabled entry, so filtering and mapping happen in one pass
   * and the order stays. Missing settings give no cards.
   */
  private readonly enabled = computed(() =>
    (this.meta().dashboard_statistics_settings ?? []).flatMap(({ type, is_enabled }) => (is_enabled ? type : [])),
  );
  private readonly free = computed(() => this.enabled().filter((type) => !FIXED.includes(type)));
  protected readonly firstType = computed(() => this.free()[0]);
  /**
   * Filled only beside the financials. With Units, Financials, Leases and Deposits enabled, the
   * first is Units, the third Leases, and `others` holds Deposits. Without Financials this is
   * undefined and Leases moves to `others`.
   */
  protected readonly thirdType = computed(() => (this.hasFinancials() ? this.free()[1] : undefined));
  /**
   * Must skip exactly as many types as `firstType` and `thirdType` use, or a card would appear
   * twice or be lost.
   */
  protected readonly others = computed(() => this.free().slice(this.hasFinancials() ? 2 : 1));
  protected readonly hasFinancials = computed(() => this.enabled().includes(Type.WidgetFinancials));
  protected readonly hasUnits = computed(() => this.enabled().includes(Type.WidgetRecentlyViewedUnits));

  protected readonly Type = Type;
  protected readonly screening = {
    label: $localize`Start here`,
    link: ScreeningRoute.List,
    right: { section: PermissionSection.Applications, action: PermissionAction.View },
  };
  protected readonly isTreemap = (type: Type): boolean => TREEMAPS.includes(type);
}
