import { NgTemplateOutlet } from '@angular/common';
import {
  ChangeDetectionStrategy,
  Component,
  Directive,
  ElementRef,
  NgZone,
  TemplateRef,
  ViewEncapsulation,
  booleanAttribute,
  computed,
  contentChild,
  contentChildren,
  effect,
  inject,
  input,
  signal,
  untracked,
  viewChild,
} from '@angular/core';
import { takeUntilDestroyed } from '@angular/core/rxjs-interop';
import { RouterLinkDirective } from '@app/core/links/router-link.directive';
import { PermissionService } from '@app/core/permissions/permission.service';
import { BreadcrumbService } from '@app/core/router/breadcrumb.service';
import { WayBack } from '@app/core/router/way-back';
import { UIRouter } from '@uirouter/core';
import { BtnDefaultDirective } from '../../buttons/btn-default.directive';
import { type ActionEvent, ActionEventService } from '../../display/menu/action-event.service';
import { MenuBtnIconDirective } from '../../display/menu/menu-btn-icon.directive';
import { MobileHeaderComponent } from '../../display/page-pieces/mobile-header.component';
import { routeParamSignal } from '../../forms/model/route-param-signal';
import { BackBtnComponent } from '../../page-view/back-btn.component';
import { PermissionPlaceholderComponent } from '../../permissions/permission-placeholder.component';
import { PermissionTooltipDirective } from '../../permissions/permission-tooltip.directive';
import { MediaService } from '../../services/viewport/media.service';
import { TabDirective, TabsComponent } from '../../tabs/tabs.component';
import { type Action, ActionMenuComponent } from '../actions/action-menu.component';
import { RecordFailureComponent } from '../record/record-failure.component';
import { RecordPage } from '../record/record-page';
import { keepInSight } from './keep-in-sight';
import { NextStepsComponent, nextStepsAmong } from './next-steps.component';
import type { ViewPage } from './view-page';

/** The column that says what the record is: `<ng-template [viewSide]="page" let-property>`. */
@Directive({ selector: 'ng-template[viewSide]' })
export class ViewSideDirective<Item> {
  readonly viewSide = input.required<ViewPage<Item>>();
  readonly template = inject<TemplateRef<{ $implicit: Item }>>(TemplateRef);

  static ngTemplateContextGuard<Item>(_directive: ViewSideDirective<Item>, _context: unknown): _context is { $implicit: Item } {
    return true;
  }
}

/**
 * What else that column says. Phones have it behind the first tab, so that name and state alone stand above the strip. `<ng-template viewMore>`
 */
@Directive({ selector: 'ng-template[viewMore]' })
export class ViewMoreDirective {
  readonly template = inject<TemplateRef<unknown>>(TemplateRef);
}

/**
 * Of a record with a page of sections instead of tabs: what it is stands above them across the whole width, with its own tools and menu, and
 * the column at the right says what else is to be known. `<ng-template viewMain>`
 */
@Directive({ selector: 'ng-template[viewMain]' })
export class ViewMainDirective {
  readonly template = inject<TemplateRef<unknown>>(TemplateRef);
}

/** What stands beside the menu at the head of the page, where an `Action` won't do: `<ng-template viewTools>`. */
@Directive({ selector: 'ng-template[viewTools]' })
export class ViewToolsDirective {
  readonly template = inject<TemplateRef<unknown>>(TemplateRef);
}

/**
 * The page of a record: a column about it, and sections behind tabs, of which the address names the open one. For its state:
 *
 *     url: '/:id/view/:tab', params: { tab: { value: 'profile', dynamic: true } }
 *
 * A section is made when it is first opened, and asks for its own share then:
 *
 *     <view-page>
 *       <ng-template [viewSide]="page" let-note>…</ng-template>
 *       <ng-template tab="History" tabKey="history">…</ng-template>
 *     </view-page>
 *
 * It stands beside a list as well, in a component that hands the `id` of its page over.
 */
@Component({
  selector: 'view-page',
  changeDetection: ChangeDetectionStrategy.OnPush,
  encapsulation: ViewEncapsulation.None,
  imports: [
    ActionMenuComponent,
    BackBtnComponent,
    BtnDefaultDirective,
    MenuBtnIconDirective,
    MobileHeaderComponent,
    NextStepsComponent,
    NgTemplateOutlet,
    PermissionPlaceholderComponent,
    PermissionTooltipDirective,
    RecordFailureComponent,
    RouterLinkDirective,
    TabDirective,
    TabsComponent,
  ],
  templateUrl: './view-page.component.html',
  styleUrl: './view-page.component.css',
  providers: [ActionEventService, { provide: RecordPage, useFactory: () => inject<ViewPageComponent<unknown>>(ViewPageComponent).page() }],
})
export class ViewPageComponent<Item> {
  /** Phones show all sections below each other, instead of a strip of tabs. */
  readonly isStacked = input(false, { transform: booleanAttribute });

  private readonly breadcrumbService = inject(BreadcrumbService);
  private readonly eventsAround = inject(ActionEventService, { optional: true, skipSelf: true });
  private readonly permissionService = inject(PermissionService);
  private readonly router = inject(UIRouter);
  private readonly wayBack = inject(WayBack);
  protected readonly isMobile = inject(MediaService).isMobile;
  protected readonly side = contentChild.required<ViewSideDirective<Item>>(ViewSideDirective);
  protected readonly more = contentChild(ViewMoreDirective);
  protected readonly main = contentChild(ViewMainDirective);
  protected readonly tools = contentChild(ViewToolsDirective);
  private readonly contents = contentChildren(TabDirective);
  private readonly tabOfAddress = routeParamSignal<unknown>('tab');
  private readonly tabOfPanel = signal<unknown>(undefined);

  readonly page = computed(() => this.side().viewSide());
  protected readonly isNarrow = computed(() => this.isMobile() && !this.page().isBeside());
  /** Those that can't be done now say why in the menu. */
  protected readonly buttons = computed(() =>
    this.page()
      .actions()
      .filter(({ type, isButton = type === 'edit', refusal, isShown = true }) => isButton && !refusal && isShown),
  );
  protected readonly others = computed(() => {
    const actions = this.page().actions();
    const shown = [...nextStepsAmong(actions), ...(this.isNarrow() ? [] : this.buttons())];
    return actions.filter((action) => !shown.includes(action));
  });
  protected readonly tabs = computed(() =>
    this.contents()
      .filter((tab) => tab.isShow())
      .map((tab) => {
        const right = tab.right();
        return { tab, isOpen: !right || this.permissionService.hasPermission(right.section, right.action) };
      }),
  );
  protected readonly isOnePage = computed(() => this.tabs().length === 1 || (this.isMobile() && this.isStacked()));
  protected readonly active = computed(() => {
    const key = this.page().isBeside() ? this.tabOfPanel() : this.tabOfAddress();
    return (this.tabs().find(({ tab }) => tab.key() === key) ?? this.tabs()[0])?.tab.key();
  });

  /** Stands in front of the section that the address names, where all are below each other. */
  private readonly sought = viewChild<string, ElementRef<HTMLElement>>('sought', { read: ElementRef });

  constructor() {
    const zone = inject(NgZone);
    effect((onCleanup) => {
      const section = this.sought()?.nativeElement.nextElementSibling;
      if (section) onCleanup(zone.runOutsideAngular(() => keepInSight(section)));
    });
    inject(ActionEventService)
      .action$.pipe(takeUntilDestroyed())
      .subscribe((event) => this.follow(event));
    const crumbs = this.breadcrumbService;
    /** Beside a list, the trail is that one's. */
    const isOwn = computed(() => !!this.page().id() && !this.page().isBeside());
    let isNamed = false;
    effect(() => {
      const { name, link } = this.page().list;
      if (isOwn()) untracked(() => crumbs.addLinkCrumb(name, link));
    });
    effect(() => {
      const name = this.page().name();
      if (!name || !isOwn()) return;
      untracked(() => (isNamed ? crumbs.updateLastCrumb(name) : crumbs.addCrumb(name)));
      isNamed = true;
    });
  }

  protected idOf(record: unknown): unknown {
    return (record as { id?: unknown }).id;
  }

  protected async run(action: Action): Promise<void> {
    if ((await action.run?.()) === true) this.tell(action);
  }

  protected tell({ type = 'reload' }: Action): void {
    this.follow({ type });
  }

  protected open(tab: unknown): void {
    this.tabOfPanel.set(tab);
    if (this.page().isBeside()) return;
    // Rows of the former tab had the page.
    this.router.stateService.go('.', { tab, page: null }, { location: 'replace' }).catch(() => undefined);
  }

  private follow(event: ActionEvent): void {
    const { isBeside, list } = this.page();
    if (isBeside()) this.eventsAround?.action$.next(event);
    if (event.type !== 'delete') this.page().reload();
    else if (!isBeside()) this.wayBack.go(list.link);
  }
}
