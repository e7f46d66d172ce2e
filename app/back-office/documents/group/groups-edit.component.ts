/*
 * Serves both creating and editing a group with one form of two fields. FormPage knows from the
 * address whether there is an id, loads the group in that case and picks the fitting heading. On
 * submit the form hands its values to save, which chooses between the two requests, and the page
 * then leads to the group.
 */
import { ChangeDetectionStrategy, Component, inject } from '@angular/core';
import { FormControl, FormGroup, Validators } from '@angular/forms';
import { groupTypeI18n } from '@app/features/documents/template/api/document-labels';
import { type GroupType, groupTypesOf } from '@app/features/documents/template/api/document-template';
import type { Entered } from '@app/ui/forms/frame/form-frame.directive';
import { FormPage } from '@app/ui/patterns/form/form-page';
import { FormPageModule } from '@app/ui/patterns/form/form-page.module';
import { DocumentGroupApi, type SystemGroup } from '../api/document-group.api';
import { GroupRoute, groupList } from '../api/group-route';
import { librarySection } from '../library-section';

/** Adds a group, or changes the one that the address names. */
@Component({
  selector: 'groups-edit',
  changeDetection: ChangeDetectionStrategy.OnPush,
  imports: [FormPageModule],
  template: `
    <form formPage [formGroup]="form" [page]="page" [send]="save">
      <form-section>
        <div class="grid-form">
          <pickline-input
            class="g-col-md-12"
            data-test="name"
            formControlName="name"
            i18n-label
            i18n-placeholder
            label="Group title"
            placeholder="Group title"
            validationField
          />
          <pickline-select
            class="g-col-md-12"
            data-test="type"
            formControlName="type"
            i18n-label
            label="Group type"
            validationField
            [options]="types"
          />
        </div>
      </form-section>
    </form>
  `,
})
export class GroupsEditComponent {
  private readonly groupApi = inject(DocumentGroupApi);
  private readonly place = librarySection();

  /**
   * Computed once from the section, which narrows the choice: under notices it comes to the single
   * option "Tenant notice". Each key is paired with its label for the select.
   */
  protected readonly types = groupTypesOf[this.place.section].map((key) => ({ key, value: groupTypeI18n[key] }));
  /**
   * The name falls back to an empty string on reset, never to null, and may have up to 100
   * characters. The type starts as null, so that the user has to choose one even where there is
   * just one.
   */
  protected readonly form = new FormGroup({
    name: new FormControl('', { nonNullable: true, validators: [Validators.required, Validators.maxLength(100)] }),
    type: new FormControl<GroupType | null>(null, Validators.required),
  });
  protected readonly page = new FormPage<SystemGroup>({
    load: (id) => this.groupApi.getItem(id),
    list: groupList(this.place.section),
    // Uses the id of the saved group, as a new group has none before the answer arrives.
    link: ({ id }) => GroupRoute.View(this.place.section, id),
    add: {
      heading: $localize`Create ${this.place.sectionName}:section: group`,
      crumb: $localize`New ${this.place.sectionName}:section: group`,
    },
    edit: { heading: $localize`Edit ${this.place.sectionName}:section: group` },
  });

  /**
   * An arrow function in a field, because the template passes it on as a value and it must keep
   * its "this".
   */
  protected readonly save = ({ name, type }: Entered<typeof this.form>) => {
    // Without an id the group is created, with one it is updated.
    const id = this.page.id();
    // The control's type allows null, which the API's types do not take, so it becomes undefined.
    // The required validator is what keeps an empty type from being sent.
    const group = { name, type: type ?? undefined };
    // The section goes along only on creation. An update leaves it out, so this form can't move a
    // group to the other section.
    return id ? this.groupApi.update(id, group) : this.groupApi.create({ ...group, section: this.place.section });
  };
}
