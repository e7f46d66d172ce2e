import { ChangeDetectionStrategy, Component, Directive, ViewEncapsulation, input } from '@angular/core';

/** The first row of a list page: its title, and its tools at the other end. */
@Component({
  selector: 'header-page',
  changeDetection: ChangeDetectionStrategy.OnPush,
  // Its parts are filled from outside.
  encapsulation: ViewEncapsulation.None,
  template: `
    <ng-content select="header-page-left, [headerPageLeft]" />
    <ng-content select="header-page-right, [headerPageRight]" />
  `,
  styleUrl: './header-page.css',
  host: { class: 'header-page' },
})
export class HeaderPageComponent {}

@Directive({ selector: 'header-page-left, [headerPageLeft]', host: { class: 'header-page-left' } })
export class HeaderPageLeftDirective {}

@Directive({ selector: 'header-page-right, [headerPageRight]', host: { class: 'header-page-right' } })
export class HeaderPageRightDirective {}

@Component({
  selector: 'header-page-title',
  changeDetection: ChangeDetectionStrategy.OnPush,
  template: '<h1><ng-content /></h1>',
  host: { class: 'header-page-title' },
})
export class HeaderPageTitleComponent {}

@Component({
  selector: 'header-page-total',
  changeDetection: ChangeDetectionStrategy.OnPush,
  template: '<ng-container i18n>{{ total() }} Total</ng-container>',
  // Who filters hears how many are left.
  host: { class: 'header-page-total', 'data-test': 'nav-total', role: 'status' },
})
export class HeaderPageTotalComponent {
  readonly total = input(0);
}
