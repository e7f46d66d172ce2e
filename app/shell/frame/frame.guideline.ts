/*
 * Puts the pieces of a page's frame on one page to look at: the page view with its slots, the
 * footer, the entries of the bottom navigation and the loading bar. The markup stands in the HTML
 * file beside it, and the class only adds what the loading bar needs to run for a while.
 */
import { ChangeDetectionStrategy, Component, inject } from '@angular/core';
import { RouterLinkDirective } from '@app/core/links/router-link.directive';
import { LoadingBarService } from '@app/core/loading-bar/loading-bar.service';
import { BtnDefaultDirective } from '@app/ui/buttons/btn-default.directive';
import { BtnDirective } from '@app/ui/buttons/btn.directive';
import { PageViewBodyDirective, PageViewHeaderDirective } from '@app/ui/page-view/page-view-slots';
import { FooterPageComponent } from './footer-page.component';
import { MobileNavItemComponent } from './mobile-nav-item.component';
import {
  PageViewBodyHeaderComponent,
  PageViewBodyHeaderLeftDirective,
  PageViewBodyHeaderRightDirective,
} from '@app/ui/page-view/page-view-body-header.component';
import { PageViewBodyTitleComponent } from '@app/ui/page-view/page-view-body-title.component';
import { PageViewLayoutComponent } from '@app/ui/page-view/page-view-layout.component';
import { PageViewTitleComponent } from '@app/ui/page-view/page-view-title.component';

/**
 * `.phone-nav` ends at 375px, so that the entries stand as close together as on a narrow phone
 * even in a wide window.
 */
@Component({
  selector: 'guideline-frame',
  changeDetection: ChangeDetectionStrategy.OnPush,
  imports: [
    BtnDefaultDirective,
    BtnDirective,
    FooterPageComponent,
    MobileNavItemComponent,
    PageViewBodyDirective,
    PageViewBodyHeaderComponent,
    PageViewBodyHeaderLeftDirective,
    PageViewBodyHeaderRightDirective,
    PageViewBodyTitleComponent,
    PageViewHeaderDirective,
    PageViewLayoutComponent,
    PageViewTitleComponent,
    RouterLinkDirective,
  ],
  templateUrl: './frame.guideline.html',
  styles: `
    :host {
      display: grid;
      gap: var(--space-4);
    }

    .panel {
      padding: var(--space-5);
      border-radius: var(--radius-lg);
      background: var(--surface);
      box-shadow: var(--shadow-1);
    }

    .phone-nav {
      display: flex;
      justify-content: space-around;
      max-width: 375px;
      padding: 0;
      list-style: none;
    }
  `,
})
export default class FrameGuideline {
  /**
   * Static, so it can be read from the class without creating the component.
   */
  static readonly replaced = { what: 'The page of a record, unless its tabs are pages of their own', by: 'view' };

  /**
   * Start and complete have to go through the same reference, so it is taken once and kept.
   */
  private readonly loadingBar = inject(LoadingBarService).useRef();

  /**
   * Returns at once and lets a timer end the work: `work(2000)` starts the bar now and completes
   * it two seconds later.
   */
  protected work(time: number): void {
    this.loadingBar.start();
    setTimeout(() => this.loadingBar.complete(), time);
  }
}
