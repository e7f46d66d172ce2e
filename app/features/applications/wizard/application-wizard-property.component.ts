/*
 * Shows the home of an application with its picture, name, address, rent, costs and size. It keeps
 * no state of its own: name and costs are computed from the application input and follow it when
 * it changes. The template prefers the picture of the unit to that of the property and leaves out
 * the price, costs, bedrooms or bathrooms when there is nothing to show for them.
 */
import { ChangeDetectionStrategy, Component, computed, inject, input } from '@angular/core';
import { RentStyle } from '@app/features/listings/api/listing-terms';
import { PropertyHelper } from '@app/features/properties/api/property.helper';
import { BathroomLabels, BedroomLabels } from '@app/features/properties/api/unit-labels';
import { Bathrooms, Bedrooms } from '@app/features/properties/api/unit-terms';
import { ScreeningPackagePriceService } from '@app/features/screening/api/screening-package-price.service';
import { CurrencyFormatPipe } from '@app/ui/services/currency/currency-format.pipe';
import { AvatarUrlPipe } from '@app/ui/services/media/avatar-url.pipe';
import { ImageSize } from '@app/ui/services/media/image-size';
import { ImageType } from '@app/ui/services/media/image-type';
import type { Application } from '../api/application';

/** The home for which somebody applies, as it was offered. */
@Component({
  selector: 'application-wizard-property',
  changeDetection: ChangeDetectionStrategy.OnPush,
  imports: [AvatarUrlPipe, CurrencyFormatPipe],
  template: `
    @let home = application();
    <img alt="" [src]="home.unit?.avatar ?? home.property?.avatar | avatarUrl: picture.type : picture.size" />
    <div class="facts">
      <div>
        <strong data-test="home">{{ name() }}</strong>
        <small>{{ home.property?.fullAddress }}</small>
      </div>
      @if (home.rent; as price) {
        <div class="price">
          <strong data-test="price">{{ price | currencyFormat: home.property?.currency }}</strong>
          @if (home.rent_style === perPerson) {
            <small i18n>Monthly, per person</small>
          } @else {
            <small i18n>Monthly</small>
          }
        </div>
      }
      @if (costs().length) {
        <dl data-test="costs">
          @for (cost of costs(); track cost.label) {
            <div>
              <dt>{{ cost.label }}</dt>
              <dd>{{ cost.amount | currencyFormat: cost.currency }}</dd>
            </div>
          }
        </dl>
      }
      <ul role="list">
        @if (home.unit?.bedrooms; as bedrooms) {
          <li>
            <i aria-hidden="true" class="ri-hotel-bed-line"></i>
            @switch (bedrooms) {
              @case (beds.Studio) {
                {{ bedLabels[bedrooms] }}
              }
              @case (beds.One) {
                <ng-container i18n>1 Bed</ng-container>
              }
              @default {
                <ng-container i18n>{{ bedLabels[bedrooms] }} Beds</ng-container>
              }
            }
          </li>
        }
        @if (home.unit?.bathrooms; as bathrooms) {
          <li>
            <i aria-hidden="true" class="ri-drop-line"></i>
            @if (bathrooms === baths.One) {
              <ng-container i18n>1 Bath</ng-container>
            } @else {
              <ng-container i18n>{{ bathLabels[bathrooms] }} Baths</ng-container>
            }
          </li>
        }
      </ul>
    </div>
  `,
  styles: `
    :host {
      display: grid;
      grid-template-columns: repeat(2, minmax(0, 1fr));
      gap: var(--space-5);
      align-items: center;
    }

    img {
      display: block;
      width: 100%;
      aspect-ratio: 1.9;
      object-fit: cover;
      border-radius: var(--radius);
      background: var(--page);
    }

    .facts {
      display: grid;
      grid-template-columns: minmax(0, 1fr) auto;
      gap: var(--space-3) var(--space-4);
    }

    strong {
      display: block;
      color: var(--ink);
      font-size: var(--text-lg);
      overflow-wrap: anywhere;
    }

    small {
      color: var(--muted);
      font-size: var(--text-sm);
    }

    .price {
      text-align: end;
    }

    dl {
      grid-column: 1 / -1;
      margin: 0;
      font-size: var(--text-sm);

      div {
        display: flex;
        gap: var(--space-4);
        justify-content: space-between;
      }

      dt {
        color: var(--muted);
        font-weight: 400;
      }

      dd {
        margin: 0;
        font-weight: 600;
      }
    }

    ul {
      display: flex;
      grid-column: 1 / -1;
      gap: var(--space-4);
      margin: 0;
      padding: 0;
      font-size: var(--text-sm);
      font-weight: 600;
      list-style: none;

      &:empty {
        display: none;
      }
    }

    i {
      margin-inline-end: var(--space-1);
      font-size: 16px;
      font-weight: 400;
      vertical-align: -3px;
    }

    @media (max-width: 767.98px) {
      :host {
        display: block;
        overflow: hidden;
        border: 1px solid var(--line);
        border-radius: var(--radius-lg);
      }

      img {
        border-radius: 0;
      }

      .facts {
        padding: var(--space-4);
      }
    }
  `,
})
export class ApplicationWizardPropertyComponent {
  /**
   * Asked only while costs are computed, and only for an application with a package type.
   */
  private readonly screeningPackagePriceService = inject(ScreeningPackagePriceService);
  /**
   * Required, so reading it before the parent has bound it throws; here it is read only in the
   * template and in computed values. The narrow type lets a caller pass less than a whole
   * application. Without the two optional fields the list of costs is empty and isn't rendered.
   */
  readonly application = input.required<
    Pick<Application, 'property' | 'rent' | 'rent_style' | 'unit'> & Partial<Pick<Application, 'fee_amount' | 'screening_package_type'>>
  >();

  /**
   * Arguments for the avatar pipe. A pipe binds more loosely than the ?? before it, so the same
   * type and size apply whether the picture comes from the unit or from the property.
   */
  protected readonly picture = { type: ImageType.PropertyAva, size: ImageSize.Preview };
  /**
   * A template sees only members of its class, so the enums and label tables are made available
   * through fields.
   */
  protected readonly beds = Bedrooms;
  protected readonly baths = Bathrooms;
  /**
   * Looked up by the enum value. A studio shows its label alone and one bedroom has a text of its
   * own, because the plural text appends Beds to the label.
   */
  protected readonly bedLabels = BedroomLabels;
  /**
   * Works like the bedroom labels, except that only a single bathroom has its own text and every
   * other value takes the plural.
   */
  protected readonly bathLabels = BathroomLabels;
  /**
   * Any other rent style, or none at all, is shown as plain monthly rent.
   */
  protected readonly perPerson = RentStyle.PerPerson;
  /** What applying costs, before anybody goes to the trouble. */
  protected readonly costs = computed(() => {
    // Reading the whole input here makes the costs follow each new application that is bound.
    const { fee_amount, property, screening_package_type: type } = this.application();
    // Without a package type this stays empty and the price service isn't asked.
    const report = type && this.screeningPackagePriceService.getPrice(type);
    // A missing or zero amount adds no row. A fee of 40 with a report priced at 30 gives two rows,
    // while a fee of 0 without a package gives an empty list. The fee is in the currency of the
    // property, the report in US dollars whatever that currency is. The template tracks rows by
    // label, so labels have to differ.
    return [
      ...(fee_amount ? [{ label: $localize`Application fee`, amount: fee_amount, currency: property?.currency }] : []),
      ...(report ? [{ label: $localize`Screening report`, amount: report, currency: 'USD' }] : []),
    ];
  });
  /**
   * The unit may be missing, in which case the helper gets undefined as its name.
   */
  protected readonly name = computed(() => PropertyHelper.getName(this.application().property, this.application().unit?.name));
}
