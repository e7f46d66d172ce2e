/*
 * Shows a row of partner sites, each as its name behind a small tile with the first letter of that
 * name. The caller decides which sites appear and in what order. The tile is hidden from screen
 * readers, as it would only repeat the start of the name.
 */
import { ChangeDetectionStrategy, Component, input } from '@angular/core';

/**
 * The values end up in the data-logo attribute, so a selector has to match them exactly, with a
 * hyphen in realty-store and underscores in others.
 */
export enum SyndicationLogo {
  ApartmentGuide = 'apartment_guide',
  Apartments = 'apartments',
  Dormly = 'dormly',
  Oodle = 'oodle',
  Realtor = 'realtor',
  RealtyStore = 'realty-store',
  Redfin = 'redfin',
  RentCom = 'rent_com',
  RentalSource = 'rental_source',
  RentalAds = 'rentalads',
  Rentals = 'rentals',
  Dwelio = 'dwelio',
  Keystead = 'keystead',
  Zillow = 'zillow',
  Zumper = 'zumper',
}

/**
 * The tile takes character 0 of the name: 'Rent.com' and 'Rentals' both get an R. A new site
 * doesn't compile until it has a name here.
 */
const names: Record<SyndicationLogo, string> = {
  [SyndicationLogo.ApartmentGuide]: 'Apartment Guide',
  [SyndicationLogo.Apartments]: 'Apartments',
  [SyndicationLogo.Dormly]: 'Dormly',
  [SyndicationLogo.Oodle]: 'Oodle',
  [SyndicationLogo.Realtor]: 'Realtor',
  [SyndicationLogo.RealtyStore]: 'Realty Store',
  [SyndicationLogo.Redfin]: 'Redfin',
  [SyndicationLogo.RentCom]: 'Rent.com',
  [SyndicationLogo.RentalSource]: 'Rental Source',
  [SyndicationLogo.RentalAds]: 'RentalAds',
  [SyndicationLogo.Rentals]: 'Rentals',
  [SyndicationLogo.Dwelio]: 'Dwelio',
  [SyndicationLogo.Keystead]: 'Keystead',
  [SyndicationLogo.Zillow]: 'Zillow',
  [SyndicationLogo.Zumper]: 'Zumper',
};

/** Partner sites by name, with a mark of our own for each. */
@Component({
  selector: 'listing-syndication-logo',
  changeDetection: ChangeDetectionStrategy.OnPush,
  template: `
    @for (logo of logos(); track logo) {
      <span [attr.data-logo]="logo"
        ><i aria-hidden="true">{{ names[logo][0] }}</i
        >{{ names[logo] }}</span
      >
    }
  `,
  styles: `
    :host {
      display: flex;
      flex-wrap: wrap;
      gap: 6px 14px;
    }

    span {
      display: inline-flex;
      gap: 6px;
      align-items: center;
      color: var(--text);
      font-size: var(--text-sm);
      font-weight: 560;
    }

    i {
      display: grid;
      place-items: center;
      width: 18px;
      height: 18px;
      border-radius: 5px;
      background: var(--info-tint, #e9f1fa);
      color: var(--ink);
      font-size: 11px;
      font-style: normal;
      font-weight: 700;
    }
  `,
})
export class ListingSyndicationLogoComponent {
  /**
   * Rows are tracked by the value itself, so a site should appear once in the list.
   */
  readonly logos = input.required<readonly SyndicationLogo[]>();

  /**
   * Templates reach members of the class, not constants of the module.
   */
  protected readonly names = names;
}
