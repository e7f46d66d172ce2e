import { ChangeDetectionStrategy, Component, type OnInit, inject, input } from '@angular/core';
import { RouterLinkDirective } from '@app/core/links/router-link.directive';
import { BreadcrumbService } from '@app/core/router/breadcrumb.service';
import {
  HeaderPageComponent,
  HeaderPageLeftDirective,
  HeaderPageRightDirective,
  HeaderPageTitleComponent,
} from '@app/ui/lists/header/header-page';
import { BackBtnComponent } from '@app/ui/page-view/back-btn.component';
import { MediaService } from '@app/ui/services/viewport/media.service';
import { SettingsRoute } from '../api/settings-route';

/** The first row of a page with settings, and its place in the trail. The page's tools are its content. */
@Component({
  selector: 'settings-header',
  changeDetection: ChangeDetectionStrategy.OnPush,
  imports: [
    BackBtnComponent,
    HeaderPageComponent,
    HeaderPageLeftDirective,
    HeaderPageRightDirective,
    HeaderPageTitleComponent,
    RouterLinkDirective,
  ],
  template: `
    <header-page>
      <header-page-left>
        @if (isMobile() || back()) {
          <a pageViewBackBtn data-test="back-btn" [routerLink]="back() ?? phoneBack()"></a>
        }
        <header-page-title>{{ heading() }}</header-page-title>
      </header-page-left>
      <header-page-right><ng-content /></header-page-right>
    </header-page>
  `,
  styles: `
    :host {
      display: contents;
    }
  `,
})
export class SettingsHeaderComponent implements OnInit {
  readonly heading = input.required<string>();
  /** In the trail, where a tab has a name of its own. */
  readonly crumb = input<string>();
  /** The page that has led here, if it isn't that of all settings. */
  readonly back = input<string>();
  readonly phoneBack = input<string>(SettingsRoute.List);

  private readonly breadcrumbService = inject(BreadcrumbService);
  protected readonly isMobile = inject(MediaService).isMobile;

  ngOnInit(): void {
    this.breadcrumbService.addLinkCrumb($localize`Settings`, SettingsRoute.List);
    this.breadcrumbService.addCrumb(this.crumb() ?? this.heading());
  }
}
