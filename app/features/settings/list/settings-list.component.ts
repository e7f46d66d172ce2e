/*
 * Lists the subjects of settings that the navigation service offers, each with an icon, a
 * description and links to its pages. The title of a subject leads to the same place as its first
 * link, so a subject needs at least one link or the template fails. Subjects and pages are tracked
 * by their test ids, which therefore have to be unique within their list. When there are no
 * subjects, a placeholder takes their place.
 */
import { ChangeDetectionStrategy, Component, computed, inject } from '@angular/core';
import { RouterLinkDirective } from '@app/core/links/router-link.directive';
import { BreadcrumbService } from '@app/core/router/breadcrumb.service';
import { UserService } from '@app/core/user/user.service';
import { NavigationService } from '@app/shell/sidebar/navigation.service';
import { LinkDirective } from '@app/ui/buttons/link.directive';
import { PlaceholderDescriptionDirective, PlaceholderTitleDirective } from '@app/ui/display/placeholders/placeholder-slots';
import { PlaceholderComponent } from '@app/ui/display/placeholders/placeholder.component';
import { SettingsModule } from '@app/ui/display/settings/settings.module';
import { HeaderPageComponent, HeaderPageLeftDirective, HeaderPageTitleComponent } from '@app/ui/lists/header/header-page';

/** Leads to the settings of all features. */
@Component({
  selector: 'settings-list-page',
  changeDetection: ChangeDetectionStrategy.OnPush,
  imports: [
    HeaderPageComponent,
    HeaderPageLeftDirective,
    HeaderPageTitleComponent,
    LinkDirective,
    PlaceholderComponent,
    PlaceholderDescriptionDirective,
    PlaceholderTitleDirective,
    RouterLinkDirective,
    SettingsModule,
  ],
  template: `
    <header-page>
      <header-page-left><header-page-title i18n>Settings</header-page-title></header-page-left>
    </header-page>
    <settings-layout>
      <settings-list>
        @for (item of items(); track item.test) {
          <settings-item [icon]="item.icon">
            <settings-item-title
              ><a [attr.data-test]="item.test" [routerLink]="item.links[0]!.route">{{ item.title }}</a></settings-item-title
            >
            <settings-item-description>{{ item.description }}</settings-item-description>
            <settings-item-links>
              @for (page of item.links; track page.test) {
                @if (page.isDisabled?.(owner())) {
                  <span aria-disabled="true" class="off" [attr.data-test]="page.test">{{ page.label }}</span>
                } @else {
                  <a link [attr.data-test]="page.test" [routerLink]="page.route">{{ page.label }}</a>
                }
              }
            </settings-item-links>
          </settings-item>
        }
      </settings-list>
      @if (!items().length) {
        <placeholder>
          <placeholder-title i18n>There is nothing for you to set</placeholder-title>
          <placeholder-description i18n>The account owner decides who may see the settings.</placeholder-description>
        </placeholder>
      }
    </settings-layout>
  `,
  styles: `
    .off {
      color: var(--faint);
    }
  `,
})
export class SettingsListComponent {
  private readonly navigation = inject(NavigationService);
  /**
   * Passed to isDisabled of each page. A page that returns true for it is shown as plain grey
   * text, with no link to follow; one that has no isDisabled is a normal link, since the optional
   * call then gives undefined.
   */
  protected readonly owner = inject(UserService).master;
  /**
   * Which subjects are shown is settled in the navigation service and not filtered again here.
   * Being computed, the list follows the signals that service reads.
   */
  protected readonly items = computed(() => this.navigation.settings());

  constructor() {
    // Added without a route, as this crumb stands for the page the user is on.
    inject(BreadcrumbService).addCrumb($localize`Settings`);
  }
}
