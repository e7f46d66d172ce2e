import { ChangeDetectionStrategy, Component, inject, input } from '@angular/core';
import { toSignal } from '@angular/core/rxjs-interop';
import { ValidationStore } from '@app/core/http/validation-store';
import { LoadingInputComponent } from '@app/ui/forms/controls/loading-input.component';
import { ErrorMessageComponent } from '@app/ui/forms/validation/error-message.component';
import { map } from 'rxjs';

/** The fields of a sign-up form. While it waits, each has a placeholder of the same width instead. */
@Component({
  selector: 'auth-fields',
  changeDetection: ChangeDetectionStrategy.OnPush,
  imports: [ErrorMessageComponent, LoadingInputComponent],
  template: `
    @if (roleError(); as error) {
      <error-message class="m-b-20" [error]="error" />
    }
    @if (isLoading()) {
      <div class="grid-form">
        @for (columns of widths(); track $index) {
          <loading-input [class]="'g-col-sm-' + columns" />
        }
      </div>
    }
    <div class="grid-form" [hidden]="isLoading()"><ng-content /></div>
  `,
  styles: `
    [hidden] {
      display: none;
    }
  `,
})
export class AuthFieldsComponent {
  readonly isLoading = input.required<boolean>();
  /** Of 24 columns. */
  readonly widths = input.required<number[]>();

  /** No field shows the account type, but it can be refused: an invitation may have been used meanwhile. */
  protected readonly roleError = toSignal(inject(ValidationStore).fieldErrors$.pipe(map(({ role }) => role?.[0])));
}
