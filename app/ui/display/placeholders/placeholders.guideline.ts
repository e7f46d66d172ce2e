/*
 * Shows the placeholders of this folder, with buttons and the permission placeholder, on one page
 * of the guideline. The markup stands in a template file of its own, and the class adds just a
 * loading flag for it. Being the default export, the class can be loaded by a lazy route from the
 * import alone.
 */
import { ChangeDetectionStrategy, Component, signal } from '@angular/core';
import { BtnDefaultDirective } from '../../buttons/btn-default.directive';
import { BtnDirective } from '../../buttons/btn.directive';
import { PermissionPlaceholderLayoutComponent } from '../../permissions/permission-placeholder-layout.component';
import { DotsAnimationDirective } from './dots-animation.directive';
import { FailurePlaceholderComponent } from './failure-placeholder.component';
import { LoadingBtnComponent } from './loading-btn.component';
import { PlaceholderNoFeatureComponent } from './placeholder-no-feature.component';
import { PlaceholderNoSearchLayoutComponent } from './placeholder-no-search-layout.component';
import {
  PlaceholderPageBodyDirective,
  PlaceholderPageFooterDirective,
  PlaceholderPageIconListDirective,
  PlaceholderPageTitleDirective,
} from './placeholder-page-slots';
import { PlaceholderPageComponent } from './placeholder-page.component';
import { PlaceholderActionsDirective, PlaceholderDescriptionDirective, PlaceholderTitleDirective } from './placeholder-slots';
import { PlaceholderComponent } from './placeholder.component';
import { StubSkeletonComponent } from './stub-skeleton.component';

/**
 * The component is standalone, so an element or directive used in the template has to be listed in
 * these imports. One left out is either reported as unknown or, as a mere attribute, silently does
 * nothing.
 */
@Component({
  selector: 'guideline-placeholders',
  changeDetection: ChangeDetectionStrategy.OnPush,
  imports: [
    BtnDefaultDirective,
    BtnDirective,
    DotsAnimationDirective,
    FailurePlaceholderComponent,
    LoadingBtnComponent,
    PermissionPlaceholderLayoutComponent,
    PlaceholderActionsDirective,
    PlaceholderComponent,
    PlaceholderDescriptionDirective,
    PlaceholderNoFeatureComponent,
    PlaceholderNoSearchLayoutComponent,
    PlaceholderPageBodyDirective,
    PlaceholderPageComponent,
    PlaceholderPageFooterDirective,
    PlaceholderPageIconListDirective,
    PlaceholderPageTitleDirective,
    PlaceholderTitleDirective,
    StubSkeletonComponent,
  ],
  templateUrl: './placeholders.guideline.html',
  styles: `
    button {
      justify-self: start;
    }

    section {
      display: grid;
      gap: var(--space-4);
    }
  `,
})
export default class PlaceholdersGuideline {
  /**
   * Static, so that it can be read from the class without creating the page.
   */
  static readonly replaced = { what: 'A list or a record that loads, is empty or has failed', by: 'list' };

  /**
   * A signal, because under OnPush a plain field changed outside a template event would not by
   * itself refresh the view.
   */
  protected readonly isLoading = signal(false);
}
