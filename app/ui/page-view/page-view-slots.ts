/*
 * Marks the parts of a page view, as an element or an attribute, and gives each its class. The
 * header, main, tabs and body selectors are also those by which page-view-layout sorts its
 * content, so they have to match there.
 */
import { Directive } from '@angular/core';

/** The row with the way back, the title and the page's actions. */
@Directive({ selector: 'page-view-header, [pageViewHeader]', host: { class: 'page-view-header' } })
export class PageViewHeaderDirective {}

/**
 * No slot of the layout itself: it belongs inside the header, as does its right counterpart.
 */
@Directive({ selector: 'page-view-header-left, [pageViewHeaderLeft]', host: { class: 'page-view-header-left' } })
export class PageViewHeaderLeftDirective {}

@Directive({ selector: 'page-view-header-right, [pageViewHeaderRight]', host: { class: 'page-view-header-right' } })
export class PageViewHeaderRightDirective {}

/** Banners, and the summary of the record. */
@Directive({ selector: 'page-view-main, [pageViewMain]', host: { class: 'page-view-main' } })
export class PageViewMainDirective {}

@Directive({ selector: 'page-view-tabs, [pageViewTabs]', host: { class: 'page-view-tabs' } })
export class PageViewTabsDirective {}

@Directive({ selector: 'page-view-body, [pageViewBody]', host: { class: 'page-view-body' } })
export class PageViewBodyDirective {}

/**
 * Goes inside the body; as a direct child of the layout it would match no slot and not be
 * rendered.
 */
@Directive({ selector: 'page-view-body-content, [pageViewBodyContent]', host: { class: 'page-view-body-content' } })
export class PageViewBodyContentDirective {}
