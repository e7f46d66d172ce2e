import { ChangeDetectionStrategy, Component, input } from '@angular/core';
import { RouterLinkDirective } from '@app/core/links/router-link.directive';
import { BtnDefaultDirective } from '../../buttons/btn-default.directive';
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
    PermissionPlaceholderComponent,
    PlaceholderActionsDirective,
    PlaceholderComponent,
    PlaceholderDescriptionDirective,
    PlaceholderTitleDirective,
    RouterLinkDirective,
  ],
  template: `
    @if (page().status() === 403) {
      <permission-placeholder />
    } @else if (page().status() === 404) {
      <placeholder columns="1" icon="ri-file-search-line">
        <placeholder-title i18n>There is nothing at this address</placeholder-title>
        <placeholder-description i18n>It may have been deleted.</placeholder-description>
        <placeholder-actions [hidden]="!list()">
          <a btn-default data-test="to-list" [routerLink]="list()?.link">{{ list()?.name }}</a>
        </placeholder-actions>
      </placeholder>
    } @else {
      <placeholder columns="1" icon="ri-wifi-off-line" setClass="is-failed" [attr.aria-busy]="page().isLoading()">
        <placeholder-title i18n>This page could not be loaded</placeholder-title>
        <placeholder-actions>
          <button
            btn-default
            i18n
            icon="ri-refresh-line"
            type="button"
            [attr.aria-disabled]="page().isLoading() || null"
            (click)="page().reload()"
          >
            Try again
          </button>
        </placeholder-actions>
      </placeholder>
    }
  `,
})
export class RecordFailureComponent {
  readonly page = input.required<RecordPage<unknown>>();
  readonly list = input<Place>();
}
