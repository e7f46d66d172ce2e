/*
 * Draws one tab for each page of the account subject. The pages come from the same source as the
 * settings list, so both offer the same ones.
 */
import { ChangeDetectionStrategy, Component, computed, inject } from '@angular/core';
import { NavigationService } from '@app/shell/sidebar/navigation.service';
import { TabLinkDirective } from '@app/ui/tabs/tab-actions';
import { TabsComponent } from '@app/ui/tabs/tabs.component';
import { ACCOUNT_SETTINGS } from '../api/settings-route';

/** The pages of the user's own account, as "/settings" lists them. */
@Component({
  selector: 'account-tabs',
  changeDetection: ChangeDetectionStrategy.OnPush,
  imports: [TabLinkDirective, TabsComponent],
  template: `
    <tabs>
      @for (page of pages(); track page.route) {
        <a [attr.data-test]="page.label" [tabLink]="page.route">{{ page.label }}</a>
      }
    </tabs>
  `,
})
export class AccountTabsComponent {
  private readonly navigation = inject(NavigationService);
  /**
   * Picks the one subject whose test id is "account-settings". If the user has no such subject,
   * the result is an empty list and no tabs.
   */
  protected readonly pages = computed(() => this.navigation.settings().find(({ test }) => test === ACCOUNT_SETTINGS)?.links ?? []);
}
