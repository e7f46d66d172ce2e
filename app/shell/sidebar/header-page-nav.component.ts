/*
 * Shows a page title either as a menu of links or as plain text. The given pages pass through
 * NavigationService.isOpen, and a menu appears just where at least two remain: of three pages with
 * one open, the plain title is left.
 */
import { ChangeDetectionStrategy, Component, computed, inject, input } from '@angular/core';
import { RouterLinkActiveDirective } from '@app/core/links/router-link-active.directive';
import { RouterLinkDirective } from '@app/core/links/router-link.directive';
import type { NavigationTarget } from '@app/core/portals/navigation';
import { HeaderPageNavTriggerComponent } from '@app/ui/display/menu/header-page-nav-trigger.component';
import { MenuModule } from '@app/ui/display/menu/menu.module';
import { HeaderPageTitleComponent } from '@app/ui/lists/header/header-page';
import type { RawParams } from '@uirouter/core';
import { NavigationService } from './navigation.service';

/**
 * Extends NavigationTarget, so that a page can be handed to isOpen as it is, with its conditions
 * on rights, flags or countries. The label is both the text of the link and its data-test
 * attribute.
 */
interface NeighbourPage extends NavigationTarget {
  label: string;
  /** What it shows first. */
  queryParams?: RawParams;
}

/** The title of a page, which leads to its neighbours: to those that are there, and open to the user. */
@Component({
  selector: 'header-page-nav',
  changeDetection: ChangeDetectionStrategy.OnPush,
  imports: [HeaderPageNavTriggerComponent, HeaderPageTitleComponent, MenuModule, RouterLinkActiveDirective, RouterLinkDirective],
  template: `
    @if (open().length > 1) {
      <menu menuNoApp>
        <header-page-nav-trigger menuTrigger [title]="title()" />
        @for (page of open(); track page.route) {
          <a menuItem routerLinkActive [attr.data-test]="page.label" [queryParams]="page.queryParams" [routerLink]="page.route">{{
            page.label
          }}</a>
        }
      </menu>
    } @else {
      <header-page-title>{{ title() }}</header-page-title>
    }
  `,
})
export class HeaderPageNavComponent {
  readonly title = input.required<string>();
  /**
   * Their order is the order in the menu. Routes must differ, as the loop tracks the links by
   * them.
   */
  readonly pages = input.required<readonly NeighbourPage[]>();

  private readonly navigationService = inject(NavigationService);
  /**
   * isOpen reads signals of the user and the feature flags, so the list is worked out again when
   * these change, not just when pages does.
   */
  protected readonly open = computed(() => this.pages().filter((page) => this.navigationService.isOpen(page)));
}
