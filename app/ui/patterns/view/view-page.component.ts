import { NgTemplateOutlet } from '@angular/common';
import {
  ChangeDetectionStrategy,
  Component,
  Directive,
  type OnInit,
  TemplateRef,
  ViewEncapsulation,
  booleanAttribute,
  computed,
  contentChild,
  contentChildren,
  effect,
  inject,
  input,
} from '@angular/core';
import { RouterLinkDirective } from '@app/core/links/router-link.directive';
import { PermissionService } from '@app/core/permissions/permission.service';
import { BreadcrumbService } from '@app/core/router/breadcrumb.service';
import { WayBack } from '@app/core/router/way-back';
import { takeUntilDestroyed } from '@angular/core/rxjs-interop';
import { UIRouter } from '@uirouter/core';
import { BtnDefaultDirective } from '../../buttons/btn-default.directive';
import { ActionEventService } from '../../display/menu/action-event.service';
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
import type { RecordPage } from '../record/record-page';

/** The column that says what the record is: `<ng-template [viewSide]="page" let-property>`. */
@Directive({ selector: 'ng-template[viewSide]' })
export class ViewSideDirective<Item> {
  readonly viewSide = input.required<RecordPage<Item>>();
  readonly template = inject<TemplateRef<{ $implicit: Item }>>(TemplateRef);

  static ngTemplateContextGuard<Item>(_directive: ViewSideDirective<Item>, _context: unknown): _context is { $implicit: Item } {
    return true;
  }
}

/**
 * The page of a record: a column about it, and sections behind tabs, of which the address names the open one. For its state:
 *
 *     url: '/:id/view/:tab', params: { tab: { value: 'profile', dynamic: true } }
 *
 * A section is made when it is first opened, and asks for its own share then:
 *
 *     <view-page kind="Note" listLink="/notes" listName="Notes" [actions]="actions()" [heading]="page.record()?.title">
 *       <ng-template [viewSide]="page" let-note>…</ng-template>
 *       <ng-template tab="History" tabKey="history">…</ng-template>
 *     </view-page>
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
  providers: [ActionEventService],
})
export class ViewPageComponent<Item> implements OnInit {
  /** "Property" */
  readonly kind = input.required<string>();
  /** What names this one, for the trail and the document's title. */
  readonly heading = input<string | null>();
  /** Where it belongs: "Properties". */
  readonly listName = input.required<string>();
  readonly listLink = input.required<string>();
  /** "edit" stands by itself where there is room. */
  readonly actions = input<readonly Action[]>([]);
  /** Phones show all sections below each other, instead of a strip of tabs. */
  readonly isStacked = input(false, { transform: booleanAttribute });

  private readonly breadcrumbService = inject(BreadcrumbService);
  private readonly permissionService = inject(PermissionService);
  private readonly router = inject(UIRouter);
  private readonly wayBack = inject(WayBack);
  protected readonly isMobile = inject(MediaService).isMobile;
  protected readonly side = contentChild.required<ViewSideDirective<Item>>(ViewSideDirective);
  private readonly contents = contentChildren(TabDirective);
  private readonly tab = routeParamSignal('tab');

  protected readonly page = computed(() => this.side().viewSide());
  protected readonly edit = computed(() =>
    this.actions().find(({ type, right, refusal, isShown = true }) => type === 'edit' && right && !refusal && isShown),
  );
  protected readonly others = computed(() => this.actions().filter((action) => action !== this.edit()));
  protected readonly tabs = computed(() =>
    this.contents()
      .filter((tab) => tab.isShow())
      .map((tab) => {
        const right = tab.right();
        return { tab, isOpen: !right || this.permissionService.hasPermission(right.section, right.action) };
      }),
  );
  protected readonly active = computed(() => (this.tabs().find(({ tab }) => tab.key() === this.tab()) ?? this.tabs()[0])?.tab.key());

  constructor() {
    inject(ActionEventService)
      .action$.pipe(takeUntilDestroyed())
      .subscribe(({ type }) => (type === 'delete' ? this.wayBack.go(this.listLink()) : this.page().reload()));
    let isNamed = false;
    effect(() => {
      const heading = this.heading();
      if (!heading) return;
      if (isNamed) this.breadcrumbService.updateLastCrumb(heading);
      else this.breadcrumbService.addCrumb(heading);
      isNamed = true;
    });
  }

  ngOnInit(): void {
    this.breadcrumbService.addLinkCrumb(this.listName(), this.listLink());
  }

  protected async run({ run }: Action): Promise<void> {
    if ((await run?.()) === true) this.page().reload();
  }

  protected open(tab: unknown): void {
    // Rows of the former tab had the page.
    this.router.stateService.go('.', { tab, page: null }, { location: 'replace' }).catch(() => undefined);
  }
}
