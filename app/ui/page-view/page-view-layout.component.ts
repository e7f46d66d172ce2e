import { ChangeDetectionStrategy, Component, ViewEncapsulation } from '@angular/core';

/** For a record whose tabs are pages of their own, as an application with its reports. All others take `view-page`. */
@Component({
  selector: 'page-view-layout',
  changeDetection: ChangeDetectionStrategy.OnPush,
  // The slots are filled from outside.
  encapsulation: ViewEncapsulation.None,
  template: `
    <ng-content select="page-view-header, [pageViewHeader]" />
    <ng-content select="page-view-main, [pageViewMain]" />
    <ng-content select="page-view-tabs, [pageViewTabs]" />
    <ng-content select="page-view-body, [pageViewBody]" />
  `,
  styleUrl: './page-view-layout.component.css',
})
export class PageViewLayoutComponent {}
