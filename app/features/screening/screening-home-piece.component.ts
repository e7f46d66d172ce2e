import { ChangeDetectionStrategy, Component } from '@angular/core';
import { HomeScreeningRequestListComponent } from './home/home-screening-request-list.component';

/** Tenants wait for their home page, not for what is asked of them there. */
@Component({
  selector: 'screening-home-piece',
  changeDetection: ChangeDetectionStrategy.OnPush,
  imports: [HomeScreeningRequestListComponent],
  template: `
    @defer (on immediate) {
      <home-screening-request-list />
    } @placeholder {
      <div aria-busy="true"></div>
    }
  `,
})
export class ScreeningHomePieceComponent {}
