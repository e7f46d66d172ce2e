import { ChangeDetectionStrategy, Component } from '@angular/core';
import { MobileNavigationComponent } from '../mobile-nav/mobile-navigation.component';

@Component({
  selector: 'landlord-mobile-nav',
  changeDetection: ChangeDetectionStrategy.OnPush,
  imports: [MobileNavigationComponent],
  template: '<mobile-navigation />',
})
export class LandlordMobileNavComponent {}
