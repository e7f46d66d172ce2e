/*
 * Builds a filter's chip out of projected content. The order on screen is that of the slots, not
 * of the caller's markup: content that matches no slot first, then the label, the value and the
 * icon at the right. The stub reuses the same chip with the class `disabled` and hands its own
 * label and value on through slots of its own.
 */
import { ChangeDetectionStrategy, Component, Directive, ViewEncapsulation } from '@angular/core';

/** The chip of a filter: its name or value, and an icon that says what a click does. */
@Component({
  selector: 'filter-tag, [filterTag]',
  changeDetection: ChangeDetectionStrategy.OnPush,
  encapsulation: ViewEncapsulation.None,
  template: `
    <ng-content />
    <ng-content select="filter-tag-label, [filterTagLabel]" />
    <ng-content select="filter-tag-value, [filterTagValue]" />
    <ng-content select="[filterTagRightIcon]" />
  `,
  styleUrl: './filter-tag.css',
  host: { class: 'filter-tag' },
})
export class FilterTagComponent {}

/**
 * Its selector is the same as that of the chip's label slot; change both together, or the label
 * falls into the unnamed slot at the front.
 */
@Directive({ selector: 'filter-tag-label, [filterTagLabel]', host: { class: 'filter-tag-label' } })
export class FilterTagLabelDirective {}

@Directive({ selector: 'filter-tag-value, [filterTagValue]', host: { class: 'filter-tag-value' } })
export class FilterTagValueDirective {}

/** A chip for a filter that the user can't change. */
@Component({
  selector: 'filter-item-stub',
  changeDetection: ChangeDetectionStrategy.OnPush,
  imports: [FilterTagComponent, FilterTagLabelDirective, FilterTagValueDirective],
  template: `
    <filter-tag class="disabled">
      <filter-tag-label><ng-content select="filter-item-stub-label, [filterItemStubLabel]" /></filter-tag-label>
      <filter-tag-value><ng-content select="filter-item-stub-value, [filterItemStubValue]" /></filter-tag-value>
      <i filterTagRightIcon aria-hidden="true" class="ri-arrow-down-s-line"></i>
    </filter-tag>
  `,
})
export class FilterItemStubComponent {}

/**
 * A mere marker: the stub's slot finds it by selector, and importing it makes the element known to
 * the caller's template.
 */
@Directive({ selector: 'filter-item-stub-label, [filterItemStubLabel]' })
export class FilterItemStubLabelDirective {}

@Directive({ selector: 'filter-item-stub-value, [filterItemStubValue]' })
export class FilterItemStubValueDirective {}
