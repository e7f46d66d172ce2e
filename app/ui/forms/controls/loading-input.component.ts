import { ChangeDetectionStrategy, Component, input } from '@angular/core';
import { LoadingSkeletonComponent } from './loading-skeleton.component';

/** Keeps the place of a field while its options load: 56 pixels for one with a label, 46 without. */
@Component({
  selector: 'loading-input',
  changeDetection: ChangeDetectionStrategy.OnPush,
  imports: [LoadingSkeletonComponent],
  template: '<loading-skeleton borderRadius="8px" margin="0 0 20px" [height]="inputHeight() + \'px\'" />',
  host: { class: 'loading-input', '[class.labelled]': 'inputHeight() > 46' },
})
export class LoadingInputComponent {
  readonly inputHeight = input(56);
}
