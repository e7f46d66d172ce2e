import { ChangeDetectionStrategy, Component, inject } from '@angular/core';
import { toSignal } from '@angular/core/rxjs-interop';
import { catchError, of } from 'rxjs';
import { RentalApi } from '../api/rental.api';
import { HomeSignRentalBannerComponent } from './home-sign-rental-banner.component';

/** What waits for the tenant's signature. The home page stands without it. */
@Component({
  selector: 'home-sign-rentals',
  changeDetection: ChangeDetectionStrategy.OnPush,
  imports: [HomeSignRentalBannerComponent],
  template: `
    @for (rental of rentals(); track rental.id) {
      <home-sign-rental-banner [rental]="rental" />
    }
  `,
  styles: `
    home-sign-rental-banner {
      display: block;
      margin-top: var(--space-4);
    }
  `,
})
export class HomeSignRentalsComponent {
  protected readonly rentals = toSignal(
    inject(RentalApi)
      .getRentalsToSign()
      .pipe(catchError(() => of([]))),
  );
}
