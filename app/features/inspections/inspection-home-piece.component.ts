import { ChangeDetectionStrategy, Component } from '@angular/core';
import { HomeInspectionPieceComponent } from './pickers/home-inspection-piece.component';

/** Tenants wait for their home page, not for the list below it. */
@Component({
  selector: 'inspection-home-piece',
  changeDetection: ChangeDetectionStrategy.OnPush,
  imports: [HomeInspectionPieceComponent],
  template: `
    @defer (on immediate) {
      <home-inspection-piece />
    } @placeholder {
      <div aria-busy="true"></div>
    }
  `,
})
export class InspectionHomePieceComponent {}
