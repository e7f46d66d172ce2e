/*
 * Asks for the top category of a request, either with picture cards or with a search field, and
 * lets the user switch between the two. Both write to the same control, the first level of the
 * form, so the steps after it need not know which way was used. The mode is kept in the form as
 * well, and the toggle changes it through turnTo. When the search reports a category, the wizard
 * is reset to its first visible step.
 */
import { ChangeDetectionStrategy, Component, computed, inject, input } from '@angular/core';
import { ReactiveFormsModule } from '@angular/forms';
import {
  ControlRadioCardDescriptionDirective,
  ControlRadioCardImageComponent,
  ControlRadioCardTitleDirective,
} from '@app/ui/forms/choices/control-radio-card-slots';
import { ControlRadioGroupComponent } from '@app/ui/forms/choices/control-radio-group.component';
import { ControlRadioImageCardComponent } from '@app/ui/forms/choices/control-radio-image-card.component';
import { ImageUrlPipe } from '@app/ui/services/media/image-url.pipe';
import { Wizard } from '@app/ui/wizard/wizard';
import { isDrawnCategory } from '../category/api/maintenance-category';
import { maintenanceMainCategoryDescriptionI18n } from '../category/api/maintenance-main-category-labels';
import { MaintenanceWizardCategorySearchComponent } from '../category/maintenance-wizard-category-search.component';
import { MaintenanceWizardCategoryToggleComponent } from '../category/maintenance-wizard-category-toggle.component';
import type { MaintenanceWizardForm } from './maintenance-wizard.form';

/** The main category, or any that a search finds. */
@Component({
  selector: 'maintenance-wizard-category',
  changeDetection: ChangeDetectionStrategy.OnPush,
  imports: [
    ControlRadioCardDescriptionDirective,
    ControlRadioCardImageComponent,
    ControlRadioCardTitleDirective,
    ControlRadioGroupComponent,
    ControlRadioImageCardComponent,
    ImageUrlPipe,
    MaintenanceWizardCategorySearchComponent,
    MaintenanceWizardCategoryToggleComponent,
    ReactiveFormsModule,
  ],
  template: `
    @if (form().isSmartSearch()) {
      <maintenance-wizard-category-search
        i18n-label
        i18n-placeholder
        label="Category"
        name="category_id"
        placeholder="Type what is wrong"
        [formControl]="form().levels[0]!"
        (categoryChange)="wizard.reset(wizard.visible()[0]!)"
      />
    } @else {
      <control-radio-group aria-labelledby="category-title" class="categories" name="categoryId" [formControl]="form().levels[0]!">
        @for (category of categories(); track category.id) {
          <control-radio-image-card [attr.data-test]="category.name" [key]="category.id">
            @if (isDrawn(category.id)) {
              <control-radio-card-active-image [imgSrc]="'shared/workorders/category/active/' + category.id + '.svg' | imageUrl" />
              <control-radio-card-non-active-image [imgSrc]="'shared/workorders/category/inactive/' + category.id + '.svg' | imageUrl" />
            } @else if (category.picture) {
              <img alt="" class="picture" [src]="category.picture" />
            } @else {
              <i aria-hidden="true" class="ri-tools-line picture"></i>
            }
            <control-radio-card-title>{{ category.name }}</control-radio-card-title>
            <control-radio-card-description>{{ descriptions[category.id] }}</control-radio-card-description>
          </control-radio-image-card>
        }
      </control-radio-group>
    }
    <maintenance-wizard-category-toggle [isSmartSearch]="form().isSmartSearch()" (isSmartSearchChange)="form().turnTo($event)" />
  `,
  styles: `
    /* As those that the application brings. */
    .picture {
      height: 64px;
      margin-bottom: var(--space-3);
    }

    i {
      width: 64px;
      border-radius: 50%;
      background: var(--page);
      color: var(--muted);
      font-size: 28px;
      line-height: 64px;
    }

    .categories {
      display: grid;
      grid-template-columns: repeat(2, minmax(0, 1fr));

      @media (min-width: 768px) {
        grid-template-columns: repeat(3, minmax(0, 1fr));
      }
    }

    maintenance-wizard-category-toggle {
      margin-top: var(--space-5);
    }
  `,
})
export class MaintenanceWizardCategoryComponent {
  /**
   * The form comes in whole because the template needs its levels, its options and its search
   * mode. It must have at least one level, since the first is taken without a check.
   */
  readonly form = input.required<MaintenanceWizardForm>();

  /** Whoever finds something else goes on from here, as after any other choice. */
  protected readonly wizard = inject(Wizard);
  /**
   * Index 0 stands for the top of the tree; the levels from 1 on are asked by
   * MaintenanceWizardLevelComponent. The cards are tracked by id, so an id may occur only once in
   * this list.
   */
  protected readonly categories = computed(() => this.form().optionsOf(0));
  /**
   * Decides the first of three choices for a card's picture. A drawn category with id 3 takes
   * "active/3.svg" and "inactive/3.svg" from the folder of category images, any other takes its
   * own picture, and one that has none gets the tools icon. Whoever lets isDrawnCategory accept a
   * further id must therefore supply both images for it.
   */
  protected readonly isDrawn = isDrawnCategory;
  /**
   * Looked up by the id of the category. One without an entry gets an empty description, as
   * Angular renders undefined as nothing.
   */
  protected readonly descriptions = maintenanceMainCategoryDescriptionI18n;
}
