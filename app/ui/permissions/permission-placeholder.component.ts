/*
 * Fills the general placeholder with a fixed icon, title and description about a missing right,
 * and hands its own inputs on to it unchanged. It checks no permission itself: whoever renders it
 * has to decide that.
 */
import { ChangeDetectionStrategy, Component, input } from '@angular/core';
import { PlaceholderDescriptionDirective, PlaceholderTitleDirective } from '../display/placeholders/placeholder-slots';
import { type PlaceholderBackground, PlaceholderComponent } from '../display/placeholders/placeholder.component';
import { AlignType } from '../forms/options/align-type.options';

/** Stands in place of what a team member may not see. */
@Component({
  selector: 'permission-placeholder',
  changeDetection: ChangeDetectionStrategy.OnPush,
  imports: [PlaceholderComponent, PlaceholderDescriptionDirective, PlaceholderTitleDirective],
  template: `
    <placeholder icon="ri-error-warning-line" [align]="align()" [background]="background()" [columns]="columns()" [isLoading]="isLoading()">
      <placeholder-title i18n>No permission</placeholder-title>
      <placeholder-description i18n>
        This page access in restricted. Please contact the main account administrator for details.
      </placeholder-description>
    </placeholder>
  `,
})
export class PermissionPlaceholderComponent {
  readonly isLoading = input(false);
  readonly columns = input(1);
  /**
   * White unless told otherwise; PermissionPlaceholderLayoutComponent asks for gray.
   */
  readonly background = input<PlaceholderBackground>('white');
  /**
   * The template literal type also accepts the values of the enum as plain strings, so a template
   * needn't import AlignType.
   */
  readonly align = input<`${AlignType}`>(AlignType.Column);
}
