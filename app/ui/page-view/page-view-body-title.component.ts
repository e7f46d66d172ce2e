/*
 * Puts its content into an h2, one level below the h1 of page-view-title.
 */
import { ChangeDetectionStrategy, Component } from '@angular/core';

@Component({
  selector: 'page-view-body-title',
  changeDetection: ChangeDetectionStrategy.OnPush,
  template: '<h2><ng-content /></h2>',
  host: { class: 'page-view-body-title' },
})
export class PageViewBodyTitleComponent {}
