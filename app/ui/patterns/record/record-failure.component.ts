/*
 * Chooses by the status of a `RecordPage` what to say instead of its record: a lack of permission
 * for 403, a missing record for 404, and for the rest a failure that can be tried again. A retry
 * calls `reload()` of that same page, whose signals then bring this view up to date.
 */
import { ChangeDetectionStrategy, Component, input } from '@angular/core';
import { RouterLinkDirective } from '@app/core/links/router-link.directive';
import { BtnDefaultDirective } from '../../buttons/btn-default.directive';
import { FailurePlaceholderComponent } from '../../display/placeholders/failure-placeholder.component';
import {
  PlaceholderActionsDirective,
  PlaceholderDescriptionDirective,
  PlaceholderTitleDirective,
} from '../../display/placeholders/placeholder-slots';
import { PlaceholderComponent } from '../../display/placeholders/placeholder.component';
import { PermissionPlaceholderComponent } from '../../permissions/permission-placeholder.component';
import type { Place, RecordPage } from './record-page';

/** Stands in the place of a record that has gone, may not be seen, or can't be loaded now. */
@Component({
  selector: 'record-failure',
  changeDetection: ChangeDetectionStrategy.OnPush,
  imports: [
    BtnDefaultDirective,
    FailurePlaceholderComponent,
    PermissionPlaceholderComponent,
    PlaceholderActionsDirective,
    PlaceholderComponent,
    PlaceholderDescriptionDirective,
    PlaceholderTitleDirective,
    RouterLinkDirective,
  ],
  template: `
    @if (list(); as list) {
      <h1 class="visually-hidden">{{ list.name }}</h1>
    }
    @if (page().status() === 403) {
      <permission-placeholder />
    } @else if (page().status() === 404) {
      <placeholder icon="ri-file-search-line">
        <placeholder-title i18n>There is nothing at this address</placeholder-title>
        <placeholder-description i18n>It may have been deleted.</placeholder-description>
        <placeholder-actions [hidden]="!list()">
          <a btn-default data-test="to-list" [routerLink]="list()?.link">{{ list()?.name }}</a>
        </placeholder-actions>
      </placeholder>
    } @else {
      <failure-placeholder [isLoading]="page().isLoading()" [text]="text()" (retry)="page().reload()" />
    }
  `,
})
export class RecordFailureComponent {
  /**
   * Its status is undefined for errors that are no HTTP response, which thus end in the branch
   * with the retry.
   */
  readonly page = input.required<RecordPage<unknown>>();
  /**
   * Gives the page its hidden heading and, on 404, the link to the list. Without it that link is
   * hidden.
   */
  readonly list = input<Place>();
  /**
   * Goes to the failure with the retry alone: 403 and 404 have words of their own.
   */
  readonly text = input<string>();
}
