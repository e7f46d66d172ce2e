import { ChangeDetectionStrategy, Component, computed, inject, input } from '@angular/core';
import { UserClientRole, UserRole } from '@app/core/user/user-role';
import { USER_ROLE_I18N, userRolePluralI18n } from '@app/core/user/user-role-i18n';
import { PicklineFormsModule } from '@app/ui/forms/pickline-forms.module';
import { FormPageComponent } from '@app/ui/patterns/form/form-page.component';
import type { RecordPage } from '@app/ui/patterns/record/record-page';
import { ImageType } from '@app/ui/services/media/image-type';
import { ContactItemApi } from '../../contact/api/contact-item.api';
import { OwnerRoute } from '../../contact/api/contact-route';
import { ContactPhotoComponent } from '../../contact/shared/contact-photo.component';
import type { Owner } from '../api/owner';
import { OwnerApi } from '../api/owner.api';
import { OwnerFormComponent } from './owner-form.component';
import { OwnerForm } from './owner-form.model';

/** Adds an owner, or changes the one that the page has loaded. */
@Component({
  selector: 'owner-add',
  changeDetection: ChangeDetectionStrategy.OnPush,
  imports: [ContactPhotoComponent, FormPageComponent, OwnerFormComponent, PicklineFormsModule],
  template: `
    <form
      formPage
      [cancelLink]="cancelLink()"
      [doneLink]="doneLink"
      [doneText]="texts().done"
      [formGroup]="model().formGroup"
      [heading]="texts().heading"
      [hint]="texts().hint"
      [listLink]="listLink"
      [listName]="listName"
      [page]="page()"
      [read]="read"
      [isReturning]="false"
      [send]="save"
    >
      <contact-photo formSide [control]="model().formGroup.controls.avatar" [imageType]="photo" />
      @if (!page() || page()!.record()) {
        <owner-form [parentForm]="model()" [owner]="page()?.record()" />
      }
    </form>
  `,
})
export class OwnerAddComponent {
  readonly page = input<RecordPage<Owner>>();

  private readonly contactItemApi = inject(ContactItemApi);
  private readonly ownerApi = inject(OwnerApi);
  private readonly role = inject(USER_ROLE_I18N)[UserRole.Owner];
  protected readonly photo = ImageType.OwnerAva;

  protected readonly model = computed(() => new OwnerForm(this.page()?.record()));
  protected readonly texts = computed(() =>
    this.page()
      ? { heading: $localize`Edit ${this.role}:role:`, done: $localize`${this.role}:role: has been updated` }
      : {
          heading: $localize`Add ${this.role}:role:`,
          hint: $localize`A name is enough to begin. The rest can follow later.`,
          done: $localize`${this.role}:role: has been created`,
        },
  );

  protected readonly listLink = OwnerRoute.List;
  protected readonly listName = userRolePluralI18n[UserRole.Owner];
  protected readonly cancelLink = computed(() => {
    const owner = this.page()?.record();
    return owner && OwnerRoute.View(owner.id);
  });
  protected readonly doneLink = ({ id }: Owner) => OwnerRoute.View(id);

  /** The form is made of the record. */
  protected readonly read = () => ({});

  protected readonly save = () => {
    const entered = this.model().formGroup.getRawValue();
    const owner = this.page()?.record();
    return owner
      ? this.contactItemApi.update<Owner>(UserClientRole.Owner, owner.id, { ...owner, ...entered })
      : this.ownerApi.create(entered);
  };
}
