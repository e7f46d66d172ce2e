/*
 * Gives a page its title together with links to the neighbours in its sidebar group. The current
 * path picks the page's own entry among the navigation entries, and the group of that entry picks
 * the rest.
 */
import { ChangeDetectionStrategy, Component, computed, inject, input } from '@angular/core';
import { HybridRouter } from '@app/core/router/hybrid-router';
import { HeaderPageNavComponent } from '@app/shell/sidebar/header-page-nav.component';
import { NavigationService } from '@app/shell/sidebar/navigation.service';
import { isWithin } from '@app/shell/sidebar/sidebar-link';
import { ListPageComponent } from '@app/ui/patterns/list/list-page.component';

/** The title of a page of the back office, which leads to those of the same group in the sidebar. Lists have theirs: `<staff-page-nav listHeading />`. */
@Component({
  selector: 'staff-page-nav',
  changeDetection: ChangeDetectionStrategy.OnPush,
  imports: [HeaderPageNavComponent],
  template: '<header-page-nav [pages]="pages()" [title]="title() ?? list!.heading()" />',
})
export class StaffPageNavComponent {
  /**
   * May be left out only inside a list page, whose heading is used instead; without either, the
   * template fails on the missing list.
   */
  readonly title = input<string>();

  protected readonly list = inject(ListPageComponent, { optional: true });
  private readonly navigation = inject(NavigationService);
  private readonly path = inject(HybridRouter).path;
  protected readonly pages = computed(() => {
    const entries = this.navigation.entries();
    // An entry may have one other route, several or none, and flat brings these into one list.
    const own = entries.find(({ route, otherRoute }) => [route, otherRoute].flat().some((each) => isWithin(this.path, each)));
    return entries.filter(({ group }) => group === own?.group);
  });
}
