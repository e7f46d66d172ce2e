import { ChangeDetectionStrategy, Component, type ElementRef, ViewEncapsulation, inject, input, viewChild } from '@angular/core';
import { MediaDesktopDirective } from '@app/ui/services/viewport/media-desktop.directive';
import { MediaService } from '@app/ui/services/viewport/media.service';
import { GlobalBannersComponent } from '../banners/global-banners.component';
import { BrowserRedirectAppComponent } from '../browser/browser-redirect-app.component';
import { FooterPageComponent } from '../frame/footer-page.component';
import { BreadcrumbsComponent } from '../header/breadcrumbs.component';
import { ContainerOpacityComponent } from '../sidebar/container-opacity.component';
import { PageSettingsService } from './page-settings.service';

/** What the shells of all roles have in common: the room beside the sidebar, with the header, the page and the bottom navigation. */
@Component({
  selector: 'shell-layout',
  changeDetection: ChangeDetectionStrategy.OnPush,
  // The routed pages come from outside.
  encapsulation: ViewEncapsulation.None,
  imports: [
    BreadcrumbsComponent,
    BrowserRedirectAppComponent,
    ContainerOpacityComponent,
    FooterPageComponent,
    GlobalBannersComponent,
    MediaDesktopDirective,
  ],
  templateUrl: './shell-layout.component.html',
  styleUrl: './shell-layout.component.css',
})
export class ShellLayoutComponent {
  /** Classes of the block that holds the page. */
  readonly contentClass = input('');

  /** Tablets and small windows don't count: what is shown to phones alone leads to their apps. */
  protected readonly isPhone = /mobi/i.test(navigator.userAgent);
  protected readonly isMobile = inject(MediaService).isMobile;
  protected readonly page = inject(PageSettingsService);
  protected readonly settings = this.page.settings;
  private readonly content = viewChild.required<ElementRef<HTMLElement>>('content');

  protected skipToContent(): void {
    this.content().nativeElement.focus();
  }
}
