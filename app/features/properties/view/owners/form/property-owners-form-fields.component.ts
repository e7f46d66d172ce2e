/*
 * Lays out the fields for owners, distributions and fees, without a form element or buttons of its
 * own. Everything it shows comes from the PropertyOwnersEditor that the surrounding component
 * provides, so the page and the modal can share these fields. The controls are handed to the
 * template as they are, and saving is left to the host.
 */
import { ChangeDetectionStrategy, Component, computed, inject } from '@angular/core';
import { controlValueSignal } from '@app/ui/forms/model/control-value-signal';
import { PicklineFormsModule } from '@app/ui/forms/pickline-forms.module';
import { FormListComponent, FormListItemDirective } from '@app/ui/patterns/form/form-list.component';
import { FormSectionComponent } from '@app/ui/patterns/form/form-page.component';
import { PropertyFormLimits } from '../../../api/property-form-limits';
import { PropertyHelper } from '../../../api/property.helper';
import { PropertyOwnersEditor } from './property-owners-editor';
import { PropertyOwnersFormDistributionComponent } from './property-owners-form-distribution.component';
import { PropertyOwnersFormFeeComponent } from './property-owners-form-fee.component';
import { PropertyOwnersFormOwnerSelectComponent } from './property-owners-form-owner-select.component';

@Component({
  selector: 'property-owners-form-fields',
  changeDetection: ChangeDetectionStrategy.OnPush,
  imports: [
    FormListComponent,
    FormListItemDirective,
    FormSectionComponent,
    PicklineFormsModule,
    PropertyOwnersFormDistributionComponent,
    PropertyOwnersFormFeeComponent,
    PropertyOwnersFormOwnerSelectComponent,
  ],
  templateUrl: './property-owners-form-fields.component.html',
  styles: `
    :host {
      display: block;
    }

    form-section + form-section {
      border-top: 1px solid var(--line);
    }

    p {
      margin-bottom: var(--space-4);
      color: var(--muted);
    }

    pickline-textarea {
      margin: var(--space-4) 0 0;
    }
  `,
})
export class PropertyOwnersFormFieldsComponent {
  /**
   * Not provided here on purpose of sharing: the host binds `editor.form` of the same instance.
   * With a provider of its own, this component would edit a second form that is never sent.
   */
  private readonly editor = inject(PropertyOwnersEditor);

  protected readonly contacts = this.editor.contacts;
  protected readonly controls = this.editor.form.controls;
  protected readonly currency = this.editor.property.currency;
  protected readonly most = PropertyFormLimits.owners;
  protected readonly firstShare = this.editor.model.firstShare;
  /**
   * Chosen once, from the property as it was when the editor was created.
   */
  protected readonly reserveLabel = PropertyHelper.isMulti(this.editor.property)
    ? $localize`Per unit reserve`
    : $localize`Property reserve`;
  private readonly rows = controlValueSignal(this.controls.owners);
  /**
   * The owner of each row, in row order, with null for a row in which nobody is chosen yet. Rows
   * with 201 and an empty choice give [201, null].
   */
  protected readonly taken = computed(() => this.rows().map(({ owner_id }) => owner_id));
}
