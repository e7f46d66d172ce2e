import { ChangeDetectionStrategy, Component, Directive, ViewEncapsulation, booleanAttribute, input } from '@angular/core';

/** A home on the market: its picture with what lies on it, then what people compare. */
@Component({
  selector: 'card-listing',
  changeDetection: ChangeDetectionStrategy.OnPush,
  // Its parts belong to the templates that fill it.
  encapsulation: ViewEncapsulation.None,
  host: { class: 'card-listing m-panel-main-shadow', '[class.active]': 'isActive()' },
  template: `
    <div class="card-listing-header"><ng-content select="card-avatar, [cardAvatar], card-header-left, [cardHeaderLeft]" /></div>
    <div class="card-listing-body"><ng-content /></div>
  `,
  styles: `
    .card-listing {
      display: block;
      overflow: hidden;

      &:not(.active) .card-listing-header img {
        filter: grayscale(1);
      }
    }

    .card-listing-header {
      position: relative;

      .card-avatar,
      img {
        display: block;
        width: 100%;
      }

      .card-header-left {
        position: absolute;
        z-index: 1;
        top: var(--space-3);
        left: 0;
        max-width: 100%;
      }
    }

    .card-listing-body {
      display: grid;
      grid-template-columns: minmax(0, 1fr) auto;
      gap: var(--space-2) var(--space-3);
      padding: var(--space-3);
    }

    .card-listing-title {
      display: block;
      color: var(--ink);
      font-weight: 620;
    }

    .card-listing-description {
      display: block;
      color: var(--muted);
      font-size: var(--text-sm);
    }
  `,
})
export class CardListingComponent {
  readonly isActive = input(false, { transform: booleanAttribute });
}

@Directive({
  selector: 'card-listing-title, [cardListingTitle]',
  host: { class: 'card-listing-title', role: 'heading', 'aria-level': '3' },
})
export class CardListingTitleDirective {}

@Directive({ selector: 'card-listing-description, [cardListingDescription]', host: { class: 'card-listing-description' } })
export class CardListingDescriptionDirective {}

/** The places in a card, each with a title and a description. */
@Component({
  selector: `
    card-listing-info, [cardListingInfo],
    card-listing-price, [cardListingPrice],
    card-listing-additional-info-left, [cardListingAdditionalInfoLeft],
    card-listing-additional-info-right, [cardListingAdditionalInfoRight]
  `,
  changeDetection: ChangeDetectionStrategy.OnPush,
  template: `
    <ng-content select="card-listing-title, [cardListingTitle]" />
    <ng-content select="card-listing-description, [cardListingDescription]" />
  `,
  styles: `
    :host {
      display: block;
      min-width: 0;
    }

    :host(card-listing-price),
    :host([cardListingPrice]),
    :host(card-listing-additional-info-right),
    :host([cardListingAdditionalInfoRight]) {
      text-align: right;
    }
  `,
})
export class CardListingPlaceComponent {}
