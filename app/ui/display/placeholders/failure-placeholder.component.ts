/*
 * Shows a failure message with a retry button in the frame of the general placeholder. It loads
 * nothing itself: a click emits retry, and the parent reports its new attempt through isLoading,
 * which marks the frame busy and the button disabled for assistive technology.
 */
import { ChangeDetectionStrategy, Component, booleanAttribute, input, output } from '@angular/core';
import { BtnDefaultDirective } from '../../buttons/btn-default.directive';
import { PlaceholderActionsDirective, PlaceholderDescriptionDirective, PlaceholderTitleDirective } from './placeholder-slots';
import { PlaceholderComponent } from './placeholder.component';

const page = $localize`This page could not be loaded`;

/** Stands in the place of whatever could not be loaded. Its content, if any, says what is not lost. */
@Component({
  selector: 'failure-placeholder',
  changeDetection: ChangeDetectionStrategy.OnPush,
  imports: [
    BtnDefaultDirective,
    PlaceholderActionsDirective,
    PlaceholderComponent,
    PlaceholderDescriptionDirective,
    PlaceholderTitleDirective,
  ],
  template: `
    <placeholder icon="ri-wifi-off-line" setClass="is-failed" [attr.aria-busy]="isLoading()">
      <placeholder-title>{{ text() }}</placeholder-title>
      <placeholder-description><ng-content /></placeholder-description>
      <placeholder-actions>
        <button btn-default i18n icon="ri-refresh-line" type="button" [attr.aria-disabled]="isLoading() || null" (click)="retry.emit()">
          Try again
        </button>
      </placeholder-actions>
    </placeholder>
  `,
})
export class FailurePlaceholderComponent {
  /**
   * Undefined stands for "not given" and becomes the general page text, so a parent can bind an
   * optional message. An empty string passes the ?? and is shown as it is.
   */
  readonly text = input(page, { transform: (text?: string) => text ?? page });
  readonly isLoading = input(false, { transform: booleanAttribute });
  readonly retry = output();
}
