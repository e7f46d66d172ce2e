import { ChangeDetectionStrategy, Component, input } from '@angular/core';
import { LoadingInputComponent } from '@app/ui/forms/controls/loading-input.component';

/** The fields of a sign-up form. While it waits, each has a placeholder of the same width instead. */
@Component({
  selector: 'auth-fields',
  changeDetection: ChangeDetectionStrategy.OnPush,
  imports: [LoadingInputComponent],
  template: `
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
}
