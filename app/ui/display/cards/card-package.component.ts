import { ChangeDetectionStrategy, Component, Directive, ViewEncapsulation, booleanAttribute, input } from '@angular/core';

/** An offer that can be chosen, with its price. */
@Component({
  selector: 'card-package',
  changeDetection: ChangeDetectionStrategy.OnPush,
  // Its parts belong to the templates that fill it.
  encapsulation: ViewEncapsulation.None,
  host: { class: 'card-package m-panel-main-shadow', '[class]': 'shadowSize()', '[class.active]': 'isActive()' },
  template: `<ng-content />`,
  styles: `
    .card-package {
      display: grid;
      grid-template-columns: minmax(0, 1fr) auto;
      gap: var(--space-2) var(--space-3);
      align-items: center;
      padding: var(--space-4);

      &.active {
        background: color-mix(in srgb, var(--brand-tint) 25%, var(--surface));
        box-shadow: inset 0 0 0 2px var(--brand);
      }

      > :not(.card-package-label, .card-package-price) {
        grid-column: 1 / -1;
      }
    }

    .card-package-label {
      color: var(--ink);
      font-weight: 620;
    }

    .card-package-price {
      color: var(--ink);
      font-size: var(--text-xl);
      font-weight: 650;
      font-variant-numeric: tabular-nums;
    }

    .card-package-content {
      font-size: var(--text-sm);
    }
  `,
})
export class CardPackageComponent {
  readonly isActive = input(false, { transform: booleanAttribute });
  readonly shadowSize = input<'sm' | 'lg'>('lg');
}

@Directive({ selector: 'card-package-label, [cardPackageLabel]', host: { class: 'card-package-label' } })
export class CardPackageLabelDirective {}

@Directive({ selector: 'card-package-price, [cardPackagePrice]', host: { class: 'card-package-price' } })
export class CardPackagePriceDirective {}

@Directive({ selector: 'card-package-content, [cardPackageContent]', host: { class: 'card-package-content' } })
export class CardPackageContentDirective {}
