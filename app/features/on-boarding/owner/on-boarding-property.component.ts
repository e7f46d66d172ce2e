/*
 * Loads the properties of an owner, shows a card for each and ends the first steps on a click. The
 * counter turn drives the loading: its initial value starts the first request, and a retry raises
 * it to start another. The resulting signal is undefined until the first answer, null after a
 * failure and a list otherwise, and the layout gets its loading and failure flags from that. An
 * empty list is a success and shows a sentence of its own.
 */
import { ChangeDetectionStrategy, Component, inject, input, signal } from '@angular/core';
import { toObservable, toSignal } from '@angular/core/rxjs-interop';
import { ignoreFailedRequest } from '@app/core/http/ignore-failed-request';
import { withoutNotice } from '@app/core/http/request-context';
import type { User } from '@app/core/user/user';
import { FooterPageComponent } from '@app/shell/frame/footer-page.component';
import { BtnDirective } from '@app/ui/buttons/btn.directive';
import { WizardStepHeaderDescriptionDirective, WizardStepHeaderTitleDirective } from '@app/ui/display/page-pieces/wizard-step-header-slots';
import { WizardStepHeaderComponent } from '@app/ui/display/page-pieces/wizard-step-header.component';
import { catchError, of, switchMap } from 'rxjs';
import { OnBoardingApi } from '../api/on-boarding.api';
import { OnBoardingFloatingActionsDirective, OnBoardingLayoutComponent } from '../frame/on-boarding-layout.component';
import { OnBoardingPropertyCardComponent } from './on-boarding-property-card.component';

/** Shows owners what somebody manages for them, as the last of their first steps. */
@Component({
  selector: 'on-boarding-property',
  changeDetection: ChangeDetectionStrategy.OnPush,
  imports: [
    BtnDirective,
    FooterPageComponent,
    OnBoardingFloatingActionsDirective,
    OnBoardingLayoutComponent,
    OnBoardingPropertyCardComponent,
    WizardStepHeaderComponent,
    WizardStepHeaderDescriptionDirective,
    WizardStepHeaderTitleDirective,
  ],
  template: `
    <on-boarding-layout [hasFailed]="properties() === null" [isLoading]="!properties()" (retry)="turn.set(turn() + 1)">
      <div class="on-boarding-column">
        <wizard-step-header>
          <wizard-step-header-title i18n>Your properties</wizard-step-header-title>
          <wizard-step-header-description i18n>{{ inviter().name }} manages them for you.</wizard-step-header-description>
        </wizard-step-header>
        <div class="cards">
          @for (property of properties(); track property.id) {
            <on-boarding-property-card [property]="property" />
          } @empty {
            <p i18n>No property is shared with you at the moment.</p>
          }
        </div>
        <on-boarding-floating-actions>
          <button btn data-test="next" i18n size="lg" type="button" [disabled]="isLeaving()" (click)="finish()">Finish</button>
        </on-boarding-floating-actions>
      </div>
      <footer-page />
    </on-boarding-layout>
  `,
  styles: `
    .cards {
      display: grid;
      gap: var(--space-4);
    }

    p {
      color: var(--muted);
      text-align: center;
    }
  `,
})
export class OnBoardingPropertyComponent {
  readonly inviter = input.required<User>();
  /**
   * A function handed in as a value: the parent decides what finishing means, and this page only
   * waits for its promise.
   */
  readonly end = input.required<() => Promise<unknown>>();

  private readonly onBoardingApi = inject(OnBoardingApi);
  /**
   * The number is used nowhere else, but it has to differ each time, since a signal set to an
   * equal value notifies nobody. The error is caught inside switchMap, so the stream outlives a
   * failed load and a retry from 0 to 1 sends a new request. Until that is answered, the
   * properties stay null.
   */
  protected readonly turn = signal(0);
  /** Null when they could not be loaded: the page itself says so. */
  protected readonly properties = toSignal(
    toObservable(this.turn).pipe(switchMap(() => this.onBoardingApi.getProperties(withoutNotice()).pipe(catchError(() => of(null))))),
  );
  /**
   * True from the click until the promise settles; it disables the button, so that a second click
   * cannot finish twice.
   */
  protected readonly isLeaving = signal(false);

  protected async finish(): Promise<void> {
    this.isLeaving.set(true);
    // The first pair of brackets reads the input, the second calls the function in it. The finally
    // comes after the catch and runs on either outcome, so after a failure the button works again
    // and the owner can have another try.
    await this.end()()
      .catch(ignoreFailedRequest)
      .finally(() => this.isLeaving.set(false));
  }
}
