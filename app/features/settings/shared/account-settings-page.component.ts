/*
 * Puts the account tabs and the sections of a page into the shared layout and adds the page to the
 * breadcrumb trail. Buttons pass through two components, so they are projected again as
 * panelMainActions; without that the layout would put them among the sections.
 */
import { ChangeDetectionStrategy, Component, type OnInit, inject, input } from '@angular/core';
import { BreadcrumbService } from '@app/core/router/breadcrumb.service';
import '@app/ui/display/settings/settings.css';
import { SettingsRoute } from '../api/settings-route';
import { AccountSettingsLayoutComponent } from './account-settings-layout.component';
import { AccountTabsComponent } from './account-tabs.component';

/** One of the tabs "Account settings": what stands in it are its sections. Buttons of the page are `panelMainActions`. */
@Component({
  selector: 'account-settings-page',
  changeDetection: ChangeDetectionStrategy.OnPush,
  imports: [AccountSettingsLayoutComponent, AccountTabsComponent],
  template: `
    <account-settings-layout>
      <ng-content ngProjectAs="[panelMainActions]" select="[panelMainActions]" />
      <div class="m-panel-main-shadow">
        <account-tabs />
        <div class="settings-sections"><ng-content /></div>
      </div>
    </account-settings-layout>
  `,
})
export class AccountSettingsPageComponent implements OnInit {
  /** Of the tab, in the trail. */
  readonly name = input.required<string>();

  private readonly breadcrumbService = inject(BreadcrumbService);

  /**
   * Not done in the constructor, because a required input can't be read there yet. The order of
   * the calls is the order of the trail: Settings, then this tab without a link.
   */
  ngOnInit(): void {
    this.breadcrumbService.addLinkCrumb($localize`Settings`, SettingsRoute.List);
    this.breadcrumbService.addLinkCrumb(this.name());
  }
}
