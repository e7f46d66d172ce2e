/*
 * Shows a notice with a way back under the title that the route's data carries. The same title
 * goes into the breadcrumbs, so a route needs no more than its data to use this page.
 */
import { ChangeDetectionStrategy, Component, inject } from '@angular/core';
import { RouterLinkDirective } from '@app/core/links/router-link.directive';
import { BreadcrumbService } from '@app/core/router/breadcrumb.service';
import { HybridActivatedRoute } from '@app/core/router/hybrid-activated-route';
import { BtnDefaultDirective } from '@app/ui/buttons/btn-default.directive';
import {
  PlaceholderActionsDirective,
  PlaceholderDescriptionDirective,
  PlaceholderTitleDirective,
} from '@app/ui/display/placeholders/placeholder-slots';
import { PlaceholderComponent } from '@app/ui/display/placeholders/placeholder.component';

/** Takes the place of a screen that has yet to be built, so that its address, its guards and the links to it can be tried. */
@Component({
  selector: 'plain-page',
  changeDetection: ChangeDetectionStrategy.OnPush,
  imports: [
    BtnDefaultDirective,
    PlaceholderActionsDirective,
    PlaceholderComponent,
    PlaceholderDescriptionDirective,
    PlaceholderTitleDirective,
    RouterLinkDirective,
  ],
  template: `
    <h1>{{ title }}</h1>
    <placeholder columns="1" icon="ri-hammer-line">
      <placeholder-title i18n>This page isn't ready yet</placeholder-title>
      <placeholder-description i18n>We are still working on it.</placeholder-description>
      <placeholder-actions><a btn-default i18n isBack icon="ri-arrow-left-line" routerLink="/">Back</a></placeholder-actions>
    </placeholder>
  `,
  styles: `
    placeholder {
      margin-top: var(--space-5);
    }
  `,
})
export class PlainPageComponent {
  /**
   * Taken from the snapshot, so it stays the same for as long as the component lives. A route
   * without a title shows the word "undefined", since String() turns a missing value into text.
   */
  protected readonly title = String(inject(HybridActivatedRoute).snapshot.data['title']);

  /**
   * Fields are set before the constructor's body runs, so the title is ready for the crumb.
   */
  constructor() {
    inject(BreadcrumbService).addLinkCrumb(this.title);
  }
}
