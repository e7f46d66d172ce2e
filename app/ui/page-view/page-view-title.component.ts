/*
 * Puts its content into an h1, the heading above the h2 of page-view-body-title.
 */
import { ChangeDetectionStrategy, Component } from '@angular/core';

@Component({
  selector: 'page-view-title',
  changeDetection: ChangeDetectionStrategy.OnPush,
  template: '<h1><ng-content /></h1>',
  host: { class: 'page-view-title' },
})
export class PageViewTitleComponent {}
