/*
 * Shows one property as a card: picture, name, address and a list of figures. The figures are
 * computed from the units of the property, so a single home is described in detail and a larger
 * one only by its size. The template renders whatever list it gets and knows nothing of that
 * choice.
 */
import { ChangeDetectionStrategy, Component, computed, inject, input } from '@angular/core';
import { BathroomLabels, BedroomLabels } from '@app/features/properties/api/unit-labels';
import { CurrencyService } from '@app/ui/services/currency/currency.service';
import { AvatarUrlPipe } from '@app/ui/services/media/avatar-url.pipe';
import { ImageSize } from '@app/ui/services/media/image-size';
import type { OwnedProperty } from '../api/owned-property';

interface Figure {
  /**
   * Class names of the icon, bound to the class of an element that screen readers skip.
   */
  icon: string;
  label: string;
  value: string | number;
  /**
   * Serves as the data-test attribute and also as the track key of the loop, so it has to be
   * unique within one list.
   */
  test: string;
}

@Component({
  selector: 'on-boarding-property-card',
  changeDetection: ChangeDetectionStrategy.OnPush,
  imports: [AvatarUrlPipe],
  template: `
    @let home = property();
    @if (home.avatar; as avatar) {
      <img height="140" width="400" [alt]="home.name" [src]="avatar | avatarUrl: avatar.type : size" />
    }
    <h3 data-test="property-name">{{ home.name }}</h3>
    <p data-test="address">{{ home.fullAddress }}</p>
    <dl>
      @for (figure of figures(); track figure.test) {
        <div>
          <dt>{{ figure.label }}</dt>
          <dd [attr.data-test]="figure.test"><i aria-hidden="true" [class]="figure.icon"></i> {{ figure.value }}</dd>
        </div>
      }
    </dl>
  `,
  styleUrl: './on-boarding-property-card.component.css',
})
export class OnBoardingPropertyCardComponent {
  readonly property = input.required<OwnedProperty>();

  private readonly currencyService = inject(CurrencyService);
  protected readonly size = ImageSize.Preview;

  /** Of a single home itself, else how many there are. */
  protected readonly figures = computed((): Figure[] => {
    const { currency, units } = this.property();
    const [unit] = units;
    // Without exactly one unit there is no single home to describe: no units show 0, two show 2.
    // The check of unit itself also narrows its type for the lines below.
    if (units.length !== 1 || !unit) return [{ icon: 'ri-layout-grid-line', label: $localize`Units`, value: units.length, test: 'units' }];
    const { price, bedrooms, bathrooms } = unit;
    // A missing value becomes a dash. A rent of 3100 in USD, four bedrooms and bathrooms of null
    // show as $3,100.00, 4 and a dash. The test is for truthiness, so a price of 0 gives a dash
    // too.
    return [
      {
        icon: 'ri-price-tag-3-line',
        label: $localize`Rent/monthly`,
        test: 'listing-price',
        value: price ? this.currencyService.getAmount(price, currency) : '—',
      },
      { icon: 'ri-hotel-bed-line', label: $localize`Bedrooms`, value: bedrooms ? BedroomLabels[bedrooms] : '—', test: 'bedrooms' },
      { icon: 'ri-drop-line', label: $localize`Bathrooms`, value: bathrooms ? BathroomLabels[bathrooms] : '—', test: 'bathrooms' },
    ];
  });
}
