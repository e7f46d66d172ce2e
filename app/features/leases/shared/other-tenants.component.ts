/*
 * Loads the leases of a home whenever its id changes and shows a sentence for each one that
 * overlaps the terms in the form. The request depends on the home alone; changed terms only filter
 * the loaded leases again.
 */
import { ChangeDetectionStrategy, Component, computed, inject, input } from '@angular/core';
import { toObservable, toSignal } from '@angular/core/rxjs-interop';
import { withoutNotice } from '@app/core/http/request-context';
import {
  ExplanationMessageComponent,
  ExplanationMessageDescriptionDirective,
  ExplanationMessageTitleDirective,
} from '@app/ui/display/explanation-message/explanation-message.component';
import { catchError, of, startWith, switchMap } from 'rxjs';
import { type LeaseTerms, OtherTenantsService } from './other-tenants.service';

/** Warns whoever is about to let a home to a second household. */
@Component({
  selector: 'other-tenants',
  changeDetection: ChangeDetectionStrategy.OnPush,
  imports: [ExplanationMessageComponent, ExplanationMessageDescriptionDirective, ExplanationMessageTitleDirective],
  template: `
    @if (others().length) {
      <explanation-message data-test="other-tenants" role="status" type="warning">
        <explanation-message-title i18n>This home is let already</explanation-message-title>
        @for (other of others(); track $index) {
          <explanation-message-description>{{ other }}</explanation-message-description>
        }
      </explanation-message>
    }
  `,
  styles: `
    explanation-message {
      margin-top: var(--space-4);
    }
  `,
})
export class OtherTenantsComponent {
  readonly unitId = input.required<number | null | undefined>();
  readonly terms = input.required<LeaseTerms>();

  private readonly otherTenantsService = inject(OtherTenantsService);

  /**
   * `switchMap` drops the request for the previous home, and `startWith` clears its leases while
   * the next ones load, so no warning of another home remains. The error is caught inside the
   * inner stream: caught outside, the first failure would end the stream and later homes would
   * load nothing. Without an id there is no request.
   */
  private readonly leases = toSignal(
    toObservable(this.unitId).pipe(
      switchMap((id) =>
        id
          ? this.otherTenantsService.getLeases(id, withoutNotice()).pipe(
              startWith([]),
              catchError(() => of([])),
            )
          : of([]),
      ),
    ),
    { initialValue: [] },
  );
  protected readonly others = computed(() => this.otherTenantsService.describe(this.leases(), this.terms()));
}
