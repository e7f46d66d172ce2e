import { ChangeDetectionStrategy, Component, computed, inject, input } from '@angular/core';
import { RouterLinkActiveDirective } from '@app/core/links/router-link-active.directive';
import { RouterLinkDirective } from '@app/core/links/router-link.directive';
import { NavigationService } from '@app/shell/sidebar/navigation.service';
import { HeaderPageNavTriggerComponent } from '@app/ui/display/menu/header-page-nav-trigger.component';
import { MenuModule } from '@app/ui/display/menu/menu.module';
import { HeaderPageTitleComponent } from '@app/ui/lists/header/header-page';
import { DocumentRoute } from '../api/document-route';

const pages = [
  { label: $localize`File manager`, route: '/file_manager' },
  { label: $localize`Templates`, route: DocumentRoute.Personal },
  { label: $localize`Forms`, route: DocumentRoute.System },
];

/** The title of a list of documents, which leads to the others that are there: `<document-header-page-nav listHeading title="Forms" />`. */
@Component({
  selector: 'document-header-page-nav',
  changeDetection: ChangeDetectionStrategy.OnPush,
  imports: [HeaderPageNavTriggerComponent, HeaderPageTitleComponent, MenuModule, RouterLinkActiveDirective, RouterLinkDirective],
  template: `
    @if (open().length > 1) {
      <menu menuNoApp>
        <header-page-nav-trigger menuTrigger [title]="title()" />
        @for (page of open(); track page.route) {
          <a menuItem routerLinkActive [attr.data-test]="page.label" [routerLink]="page.route">{{ page.label }}</a>
        }
      </menu>
    } @else {
      <header-page-title>{{ title() }}</header-page-title>
    }
  `,
})
export class DocumentHeaderPageNavComponent {
  readonly title = input.required<string>();

  private readonly navigationService = inject(NavigationService);
  protected readonly open = computed(() => pages.filter((page) => this.navigationService.isOpen(page)));
}
