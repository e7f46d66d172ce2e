/*
 * Holds the state behind a page that shows the tag controls and the tag list. Two form controls
 * carry the texts, and three signals hold values of the kinds that a list takes in and tells.
 */
import { ChangeDetectionStrategy, Component, signal } from '@angular/core';
import { FormControl, ReactiveFormsModule, Validators } from '@angular/forms';
import { BtnDefaultDirective } from '../../buttons/btn-default.directive';
import { ValidationFieldDirective } from '../validation/validation-field.directive';
import { TagBtnRemoveDirective } from './tag-btn-remove.directive';
import { TagControlGroupComponent } from './tag-control-group.component';
import { TagInputEmailComponent } from './tag-input-email.component';
import { TagListDirective } from './tag-list.directive';
import { TagRefDirective } from './tag-ref.directive';
import { TagDirective } from './tag.directive';

@Component({
  selector: 'guideline-tags',
  changeDetection: ChangeDetectionStrategy.OnPush,
  imports: [
    BtnDefaultDirective,
    ReactiveFormsModule,
    TagBtnRemoveDirective,
    TagControlGroupComponent,
    TagDirective,
    TagInputEmailComponent,
    TagListDirective,
    TagRefDirective,
    ValidationFieldDirective,
  ],
  templateUrl: './tags.guideline.html',
  styles: `
    footer {
      display: flex;
      gap: var(--space-2);
      margin-top: var(--space-4);
    }

    p {
      margin: var(--space-3) 0 0;
    }
  `,
})
export default class TagsGuideline {
  /**
   * An empty array counts as missing for this validator, so removing the last address makes the
   * control invalid.
   */
  protected readonly emails = new FormControl(['ann@demo.test'], Validators.required);
  protected readonly amenities = new FormControl(['Sauna', 'Bowling alley']);
  /**
   * At undefined, a list bound to it leaves its tags as they are; true or false would overwrite
   * the state of all of them.
   */
  protected readonly isSelected = signal<boolean | undefined>(undefined);
  protected readonly isDisabled = signal<boolean | undefined>(undefined);
  /**
   * The keys are unknown because a tag accepts a key of any type.
   */
  protected readonly keys = signal<unknown[]>([]);
}
