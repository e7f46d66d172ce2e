/*
 * Loads the unit behind an id and shows it as the home of an application. The id input becomes a
 * stream, each id is exchanged for a request, and the result returns as a signal that the template
 * renders once it has a value.
 */
import { ChangeDetectionStrategy, Component, inject, input } from '@angular/core';
import { toObservable, toSignal } from '@angular/core/rxjs-interop';
import { UnitApi } from '@app/features/properties/api/unit.api';
import { EMPTY, catchError, map, of, switchMap } from 'rxjs';
import { ApplicationWizardPropertyComponent } from './application-wizard-property.component';

/** What the landlord has chosen, so that a wrong home is noticed. Without its answer the step goes on as well. */
@Component({
  selector: 'application-wizard-chosen-home',
  changeDetection: ChangeDetectionStrategy.OnPush,
  imports: [ApplicationWizardPropertyComponent],
  template: `
    @if (home(); as home) {
      <application-wizard-property data-test="chosen-home" [application]="home" />
    }
  `,
  styles: `
    application-wizard-property {
      margin-top: var(--space-5);
    }
  `,
})
export class ApplicationWizardChosenHomeComponent {
  readonly unitId = input.required<number | null>();

  private readonly unitApi = inject(UnitApi);
  /**
   * A new id cancels the request still running, so a late answer cannot replace a newer home. A
   * null id clears the home.
   */
  protected readonly home = toSignal(toObservable(this.unitId).pipe(switchMap((id) => (id ? this.load(id) : of(undefined)))));

  private load(id: number) {
    // The listing's price beats the unit's: 1500 listed and 1400 on the unit gives 1500. Errors
    // are caught inside the single request, so later ids still load.
    return this.unitApi.getItem(id, { include: ['avatar', 'listing', 'property', 'property.avatar'] }).pipe(
      map((unit) => ({ unit, property: unit.property, rent: unit.listing?.price ?? unit.price, rent_style: unit.listing?.rent_style })),
      catchError(() => EMPTY),
    );
  }
}
