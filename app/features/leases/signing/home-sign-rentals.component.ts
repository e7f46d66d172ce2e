/*
 * Puts one banner on the page for each rental that the API returns as still to be signed. A single
 * stream drives the list: it loads once at the start and again at each piece of news that
 * agreements have changed.
 */
import { ChangeDetectionStrategy, Component, inject } from '@angular/core';
import { toSignal } from '@angular/core/rxjs-interop';
import { SocketService } from '@app/core/realtime/socket.service';
import { catchError, of, startWith, switchMap } from 'rxjs';
import { LeaseEvent } from '../api/lease-event';
import { RentalApi } from '../api/rental.api';
import { HomeSignRentalBannerComponent } from './home-sign-rental-banner.component';

/** What waits for the tenant's signature. The home page stands without it. */
@Component({
  selector: 'home-sign-rentals',
  changeDetection: ChangeDetectionStrategy.OnPush,
  host: { '[attr.aria-busy]': '!rentals()' },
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
  private readonly rentalApi = inject(RentalApi);
  /**
   * `startWith(null)` loads without waiting for news, and `switchMap` drops an answer that newer
   * news has overtaken. `catchError` belongs on the inner request: on the outer stream one failure
   * would end it, and later news would load nothing. Until the first answer the signal is
   * undefined, so the host is busy; a failure gives an empty list, which is not busy and shows no
   * banner.
   */
  protected readonly rentals = toSignal(
    inject(SocketService)
      .news([LeaseEvent.AgreementsChanged])
      .pipe(
        startWith(null),
        switchMap(() => this.rentalApi.getRentalsToSign().pipe(catchError(() => of([])))),
      ),
  );
}
