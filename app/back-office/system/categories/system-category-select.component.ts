/*
 * Draws the steps of a choice as a column of selects. Controls, offered categories and failures
 * live in the choice; this component reads them and asks the choice to load a step again on retry.
 * A step that offers an empty list draws nothing, which is how a branch ends early. The skeleton
 * appears for the first step, or once the step above has a value, so that deeper steps stay hidden
 * until they can be loaded.
 */
import { ChangeDetectionStrategy, Component, input } from '@angular/core';
import { FailurePlaceholderComponent } from '@app/ui/display/placeholders/failure-placeholder.component';
import { LoadingSkeletonComponent } from '@app/ui/forms/controls/loading-skeleton.component';
import { PicklineFormsModule } from '@app/ui/forms/pickline-forms.module';
import type { SystemCategory } from '../api/system-category';
import type { SystemCategoryChoice } from './system-category-choice';

/** One select below the other, as deep as the tree goes. */
@Component({
  selector: 'system-category-select',
  changeDetection: ChangeDetectionStrategy.OnPush,
  imports: [FailurePlaceholderComponent, LoadingSkeletonComponent, PicklineFormsModule],
  template: `
    @for (step of choice().steps; track $index) {
      @if (step.hasFailed()) {
        <failure-placeholder i18n-text text="The categories could not be loaded" (retry)="choice().load($index)" />
      } @else if (step.offered(); as offered) {
        @if (offered.length) {
          <pickline-select allowClear validationField [formControl]="step.control" [label]="step.label" [options]="optionsOf(offered)" />
        }
      } @else if ($index === 0 || choice().steps[$index - 1]!.control.value) {
        <loading-skeleton />
      }
    }
  `,
  styles: `
    :host {
      display: grid;
    }
  `,
})
export class SystemCategorySelectComponent {
  readonly choice = input.required<SystemCategoryChoice>();

  /**
   * Selects work with key and value, so the id becomes the value of the control and the name is
   * what is read.
   */
  protected readonly optionsOf = (offered: readonly SystemCategory[]) => offered.map(({ id: key, name: value }) => ({ key, value }));
}
