/*
 * Binds the general search to the landlord: it passes the role down and provides the type configs
 * of that role. They sit behind a dynamic import, so their code is fetched when the provided
 * function is first called.
 */
import { ChangeDetectionStrategy, Component } from '@angular/core';
import { GlobalSearchRole } from './global-search';
import { GlobalSearchComponent } from './global-search.component';
import { SEARCH_TYPES } from './search-types';

@Component({
  selector: 'landlord-global-search',
  changeDetection: ChangeDetectionStrategy.OnPush,
  imports: [GlobalSearchComponent],
  template: `<global-search [role]="role" />`,
  providers: [
    { provide: SEARCH_TYPES, useValue: () => import('./landlord-search-types').then(({ landlordSearchTypes }) => landlordSearchTypes) },
  ],
})
export class LandlordGlobalSearchComponent {
  protected readonly role = GlobalSearchRole.Landlord;
}
