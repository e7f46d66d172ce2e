/*
 * Fills the general placeholder with a fixed icon and two fixed, translatable sentences. The
 * parent has a say in the look and the loading state, not in the wording.
 */
import { ChangeDetectionStrategy, Component, input } from '@angular/core';
import { AlignType } from '../../forms/options/align-type.options';
import { PlaceholderDescriptionDirective, PlaceholderTitleDirective } from './placeholder-slots';
import { type PlaceholderBackground, PlaceholderComponent } from './placeholder.component';

/** Stands in place of a list whose feature is switched off for the moment. */
@Component({
  selector: 'placeholder-no-feature',
  changeDetection: ChangeDetectionStrategy.OnPush,
  imports: [PlaceholderComponent, PlaceholderDescriptionDirective, PlaceholderTitleDirective],
  template: `
    <placeholder
      icon="ri-error-warning-line"
      [align]="align()"
      [background]="background()"
      [columns]="columns()"
      [isLoading]="isLoading()"
      [setClass]="setClass()"
    >
      <placeholder-title i18n>Sorry, this feature is temporarily unavailable.</placeholder-title>
      <placeholder-description i18n>It will be back and ready to use as soon as possible.</placeholder-description>
    </placeholder>
  `,
})
export class PlaceholderNoFeatureComponent {
  /**
   * Has no transform of its own, so it wants a bound boolean; the inner placeholder is the one
   * that coerces.
   */
  readonly isLoading = input(false);
  readonly columns = input(4);
  readonly background = input<PlaceholderBackground>('gray');
  /**
   * The template literal type takes the values of the enum as plain text, so a template need not
   * import AlignType.
   */
  readonly align = input<`${AlignType}`>(AlignType.Column);
  readonly setClass = input('');
}
