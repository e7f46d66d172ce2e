/*
 * Shows a menu of links for creating things, taken from the navigation service under the place
 * "create-new". One computed list both fills the menu and hides the host item while it is empty,
 * so no button is left that opens nothing. A click on a link follows its route and also has the
 * sidebar service close the sidebar, which on a phone would otherwise cover the page just opened.
 */
import { ChangeDetectionStrategy, Component, computed, inject, input, output } from '@angular/core';
import { RouterLinkDirective } from '@app/core/links/router-link.directive';
import { MenuModule } from '@app/ui/display/menu/menu.module';
import { NavigationService } from '../sidebar/navigation.service';
import { SidebarService } from '../sidebar/sidebar.service';

/** What a landlord adds most, from wherever they are: an entry of the sidebar and of the bottom navigation. */
@Component({
  selector: 'li[createNewActions]',
  host: { '[hidden]': '!open().length' },
  changeDetection: ChangeDetectionStrategy.OnPush,
  imports: [MenuModule, RouterLinkDirective],
  template: `
    <menu data-test="create-new" (isActive)="isActive.emit($event)">
      <button menuTrigger type="button" [class]="triggerClass()" i18n-title title="Create new">
        <i class="icon ri-add-line" aria-hidden="true"></i>
        <span class="title" i18n>Create new</span>
      </button>
      @for (link of open(); track link.route) {
        <a menuItem [routerLink]="link.route" (click)="sidebarService.closeChosen()"
          ><i [class]="link.icon" aria-hidden="true"></i>{{ link.label }}</a
        >
      }
    </menu>
  `,
  styles: `
    .menu {
      display: flex;
      justify-content: center;
    }

    .create-new {
      width: 40px;
      height: 40px;
      border-radius: 50%;
      background: var(--brand-active);
      color: var(--on-brand);
      font-size: 22px;

      .title {
        display: none;
      }
    }
  `,
})
export class CreateNewActionsComponent {
  /**
   * Becomes the class of the trigger, so each place decides how its button looks: "create-new"
   * picks the round button from the styles of this component.
   */
  readonly triggerClass = input.required<string>();
  readonly isActive = output<boolean>();

  private readonly navigation = inject(NavigationService);
  protected readonly sidebarService = inject(SidebarService);
  protected readonly open = computed(() => this.navigation.links('create-new'));
}
