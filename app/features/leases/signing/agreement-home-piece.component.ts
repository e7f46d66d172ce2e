import { ChangeDetectionStrategy, Component } from '@angular/core';
import { HomeSignRentalsComponent } from './home-sign-rentals.component';

/** Tenants wait for their home page, not for what is asked of them there. */
@Component({
  selector: 'agreement-home-piece',
  changeDetection: ChangeDetectionStrategy.OnPush,
  imports: [HomeSignRentalsComponent],
  template: `
    @defer (on immediate) {
      <home-sign-rentals />
    } @placeholder {
      <div aria-busy="true"></div>
    }
  `,
})
export class AgreementHomePieceComponent {}
