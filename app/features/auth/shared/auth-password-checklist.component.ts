import { ChangeDetectionStrategy, Component, computed, input } from '@angular/core';
import { toObservable, toSignal } from '@angular/core/rxjs-interop';
import type { AbstractControl } from '@angular/forms';
import { ValidationConfig } from '@app/ui/forms/validation/validation-config';
import { map, startWith, switchMap } from 'rxjs';

/** Length, letters and digits: the rules that an empty password has yet to meet. */
const RULES = 3;

/** Shows while one types how far a new password is. Its confirmation is the last of four steps. */
@Component({
  selector: 'auth-password-checklist',
  changeDetection: ChangeDetectionStrategy.OnPush,
  template: `
    <div class="bars" aria-hidden="true">
      @for (bar of bars; track bar) {
        <span data-test="bar" [class.valid]="bar < validCount()"></span>
      }
    </div>
    <p i18n>Password must be at least {{ minLength }} characters and contain 1 number, both upper & lowercase letters</p>
  `,
  styleUrl: './auth-password-checklist.component.css',
})
export class AuthPasswordChecklistComponent {
  readonly passwordControl = input.required<AbstractControl<string | null>>();
  readonly passwordMatch = input(false);

  protected readonly bars = [0, 1, 2, 3];
  protected readonly minLength = ValidationConfig.passwordMinLength;
  protected readonly validCount = computed(() => this.bars.length - this.unmetRules() - (this.passwordMatch() ? 0 : 1));

  private readonly unmetRules = toSignal(
    toObservable(this.passwordControl).pipe(
      switchMap((control) =>
        control.valueChanges.pipe(
          startWith(null),
          map(() => (control.value ? Object.keys(control.errors ?? {}).length : RULES)),
        ),
      ),
    ),
    { initialValue: RULES },
  );
}
