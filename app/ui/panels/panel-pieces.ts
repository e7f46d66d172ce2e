/*
 * Marks the building blocks of a panel with classes and ARIA attributes. One directive covers the
 * plain pieces: at construction it looks once at the tag name and the attributes of its host, and
 * derives the classes from them. The icon, the section and its title have directives of their own,
 * since each adds a class from a signal input that may change later.
 */
import { Directive, ElementRef, inject, input } from '@angular/core';
// Directives have no styles of their own.
import './panels.css';

/** Layout pieces without a behaviour: each gives its element a class of the same name, as an element or as an attribute. */
const PIECES = [
  'panel-main-header',
  'panel-main-title',
  'panel-main-subtitle',
  'panel-main-title-info',
  'panel-main-description',
  'panel-main-actions',
  'panel-main-side-item',
  'panel-main-extra-content',
  'panel-main-footer',
  'panel-main-grid',
  'panel-main-list',
  'panel-main-item',
  'panel-main-item-text',
  'panel-main-text',
  'panel-main-section-header',
  'panel-main-details-title',
  'panel-main-details-description',
  'panel-main-details-additional-info',
  'panel-main-details-side-item',
  'panel-main-details-extra-content',
];

/** What a screen reader finds its way by, below the title of the page. */
const HEADINGS: Record<string, string> = { 'panel-main-title': '2', 'panel-main-details-title': '2' };

/**
 * The selector and PIECES have to list the same names. A name in the selector alone would create
 * the directive without adding a class.
 */
@Directive({
  selector: `
    panel-main-header, [panelMainHeader],
    panel-main-title, [panelMainTitle],
    panel-main-subtitle, [panelMainSubtitle],
    panel-main-title-info, [panelMainTitleInfo],
    panel-main-description, [panelMainDescription],
    panel-main-actions, [panelMainActions],
    panel-main-side-item, [panelMainSideItem],
    panel-main-extra-content, [panelMainExtraContent],
    panel-main-footer, [panelMainFooter],
    panel-main-grid, [panelMainGrid],
    panel-main-list, [panelMainList],
    panel-main-item, [panelMainItem],
    panel-main-item-text, [panelMainItemText],
    panel-main-text, [panelMainText],
    panel-main-section-header, [panelMainSectionHeader],
    panel-main-details-title, [panelMainDetailsTitle],
    panel-main-details-description, [panelMainDetailsDescription],
    panel-main-details-additional-info, [panelMainDetailsAdditionalInfo],
    panel-main-details-side-item, [panelMainDetailsSideItem],
    panel-main-details-extra-content, [panelMainDetailsExtraContent]
  `,
})
export class PanelPieceDirective {
  constructor() {
    const host = inject<ElementRef<HTMLElement>>(ElementRef).nativeElement;
    // The browser writes attributes in lower case.
    const attribute = (name: string) => name.replaceAll('-', '');
    // An element can be several pieces at once: a panel-main-item with the attribute panelMainText
    // matches by its tag name and by 'panelmaintext', and gets both classes.
    const pieces = PIECES.filter((name) => host.localName === name || host.hasAttribute(attribute(name)));
    host.classList.add(...pieces);
    // Only the first match, in the order of PIECES, decides on the heading. 'panel-main-title'
    // gives '2'; 'panel-main-footer' gives undefined, and the role stays untouched.
    const level = HEADINGS[pieces[0]!];
    if (!level) return;
    // Written while the host is created, before bindings are applied, so a template can still bind
    // another level.
    host.setAttribute('role', 'heading');
    host.setAttribute('aria-level', level);
  }
}

/**
 * Angular merges the fixed class with the bound one: a new icon replaces the former icon class,
 * and 'panel-main-icon' stays.
 */
@Directive({
  selector: 'panel-main-icon, [panelMainIcon]',
  host: { class: 'panel-main-icon', 'aria-hidden': 'true', '[class]': 'icon()' },
})
export class PanelMainIconDirective {
  readonly icon = input('ri-user-2-line');
}

@Directive({ selector: 'panel-main-section, [panelMainSection]', host: { class: 'panel-main-section', '[class]': 'type()' } })
export class PanelMainSectionDirective {
  readonly type = input('underline');
}

/**
 * Level 3 places it below the titles that PanelPieceDirective puts at level 2.
 */
@Directive({
  selector: 'panel-main-section-title, [panelMainSectionTitle]',
  host: { class: 'panel-main-section-title', role: 'heading', 'aria-level': '3', '[class]': 'type()' },
})
export class PanelMainSectionTitleDirective {
  readonly type = input('default');
}
