/*
 * Loads the verification steps whenever the user record changes, and passes them with a loading
 * flag to the identity panel. The background check panel beside it reads the user on its own. Both
 * are shown only if the user has a verification on record.
 */
import { ChangeDetectionStrategy, Component, computed, inject, input, signal } from '@angular/core';
import { takeUntilDestroyed } from '@angular/core/rxjs-interop';
import { UserService } from '@app/core/user/user.service';
import { catchError, from, of, switchMap, tap } from 'rxjs';
import type { VerificationSteps } from '../api/verification-step';
import { VerificationApi } from '../api/verification.api';
import { VerificationHelper } from '../api/verification.helper';
import { ProvettaStatusInfoComponent } from './provetta-status-info.component';
import { VerificationStatusInfoComponent } from './verification-status-info.component';

/** For the security settings: how far the user's identity is proved. Nothing for those of whom nobody asks it. */
@Component({
  selector: 'verification-info',
  changeDetection: ChangeDetectionStrategy.OnPush,
  imports: [ProvettaStatusInfoComponent, VerificationStatusInfoComponent],
  template: `
    @if (isAsked()) {
      <verification-status-info [articleLink]="articleLink()" [isLoading]="isLoading()" [steps]="steps()" />
      <provetta-status-info />
    }
  `,
  styles: `
    :host {
      display: grid;
      gap: var(--space-6);
    }

    :host:empty,
    :host > :empty {
      display: none;
    }
  `,
})
export class VerificationInfoComponent {
  /** Path of the article about it. */
  readonly articleLink = input('');

  private readonly userService = inject(UserService);
  private readonly verificationApi = inject(VerificationApi);
  protected readonly isAsked = computed(() => !!VerificationHelper.getVerification(this.userService.user()));
  /**
   * Starts as true, so the identity panel doesn't show a status before the first answer.
   */
  protected readonly isLoading = signal(true);
  protected readonly steps = signal<VerificationSteps>({});

  constructor() {
    // switchMap drops a running request when a newer user arrives, so an old answer can't
    // overwrite a new one. The error is caught inside it, which keeps the outer stream alive for
    // later users; the steps already held are used again.
    this.userService.user$
      .pipe(
        tap(() => this.isLoading.set(true)),
        // The status says enough where the steps can't be read.
        switchMap(() => (this.isAsked() ? from(this.verificationApi.getSteps()).pipe(catchError(() => of(this.steps()))) : of({}))),
        takeUntilDestroyed(),
      )
      .subscribe((steps) => {
        this.steps.set(steps);
        this.isLoading.set(false);
      });
  }
}
