/*
 * Renders the inputs of one pet inside a form that the parent owns. The parent creates a
 * PetFormModel and passes its group; the controls bind to it by name, so what is typed lands
 * directly in the parent's form and nothing has to be emitted.
 */
import { ChangeDetectionStrategy, Component, inject, input } from '@angular/core';
import { UploadAvatarComponent } from '@app/ui/files/fields/upload-avatar.component';
import { RequireFieldsDirective } from '@app/ui/forms/guard/require-fields.directive';
import { PicklineFormsModule } from '@app/ui/forms/pickline-forms.module';
import { ImageType } from '@app/ui/services/media/image-type';
import { type PetFormModel, PetTypeOptionService } from './belongings';

/**
 * The host directive takes its inputs from the same element, so a single `parentFormGroup` binding
 * feeds both the directive and the component.
 */
@Component({
  selector: 'pet-fields',
  changeDetection: ChangeDetectionStrategy.OnPush,
  imports: [PicklineFormsModule, UploadAvatarComponent],
  hostDirectives: [{ directive: RequireFieldsDirective, inputs: ['parentFormGroup', 'requireFields'] }],
  host: { class: 'grid-form' },
  template: `
    <ng-container [formGroup]="parentFormGroup()">
      <pickline-select
        class="g-col-md-12"
        data-test="type"
        formControlName="type"
        i18n-label
        label="Type"
        validationField
        [options]="types"
      />
      <pickline-input class="g-col-md-12" data-test="name" formControlName="name" i18n-label label="Name" validationField />
      <pickline-input class="g-col-16 g-col-md-12" data-test="breed" formControlName="breed" i18n-label label="Breed" validationField />
      <pickline-number class="g-col-8 g-col-md-12" data-test="weight" formControlName="weight" i18n-label label="Weight" validationField />
      <upload-avatar formControlName="avatar" validationField [imageType]="imageType()" />
    </ng-container>
  `,
})
export class PetFieldsComponent {
  /**
   * Typed by the model, which is imported as a type; the group must hold the controls `type`,
   * `name`, `breed`, `weight` and `avatar`.
   */
  readonly parentFormGroup = input.required<PetFormModel['formGroup']>();
  readonly imageType = input(ImageType.PetAva);

  protected readonly types = inject(PetTypeOptionService).type;
}
