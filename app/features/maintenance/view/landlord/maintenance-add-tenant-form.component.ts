import { ChangeDetectionStrategy, Component, computed, input } from '@angular/core';
import { BtnIconDirective } from '@app/ui/buttons/btn-icon.directive';
import { CardConnectionComponent } from '@app/ui/display/cards/card-connection.component';
import { SelectOptionsHelper } from '@app/ui/forms/options/select-options.helper';
import { PicklineFormsModule } from '@app/ui/forms/pickline-forms.module';
import { pluralForm } from '@app/ui/services/text/plural-form';
import type { Candidate, MaintenanceTenantSelectionForm } from './maintenance-tenant-selection.form';

/** Tenants from a list, each with the question whether they shall have the request too. */
@Component({
  selector: 'maintenance-add-tenant-form',
  changeDetection: ChangeDetectionStrategy.OnPush,
  imports: [BtnIconDirective, CardConnectionComponent, PicklineFormsModule],
  template: `
    <pickline-select
      allowClear
      data-test="tenants"
      i18n-label
      label="Tenants"
      name="tenants"
      select="multiple"
      [formControl]="form().controls.ids"
      [options]="options()"
      [validationField]="messages"
    />
    @for (row of form().controls.list.controls; track row.id) {
      <section role="group" [attr.aria-label]="row.tenant.name">
        <card-connection [status]="row.tenant.status" />
        <h3 [title]="row.tenant.name">{{ row.tenant.name }}</h3>
        <pickline-switch data-test="tenant.shared" i18n [formControl]="row.controls.shared">Share</pickline-switch>
        <button
          btn-icon
          color="danger"
          data-test="delete"
          i18n-title
          icon="ri-delete-bin-line"
          title="Delete"
          transparent
          type="button"
          (click)="form().removeItem(row.id)"
        ></button>
        @if (row.controls.email.enabled) {
          <pickline-input
            autofocus
            data-test="tenant-email"
            i18n-label
            label="Email"
            type="email"
            validationField
            [formControl]="row.controls.email"
            [name]="'tenants.' + placeOfEmail(row) + '.email'"
          />
        }
      </section>
    }
  `,
  styles: `
    section {
      display: grid;
      grid-template-columns: auto minmax(0, 1fr) auto auto;
      gap: var(--space-2) var(--space-3);
      align-items: center;
      padding-block: var(--space-2);
      border-bottom: 1px solid var(--line);
    }

    h3 {
      overflow: hidden;
      font-size: var(--text-md);
      text-overflow: ellipsis;
      white-space: nowrap;
    }

    pickline-switch {
      margin: 0;
    }

    pickline-input {
      grid-column: 1 / -1;
    }
  `,
})
export class MaintenanceAddTenantFormComponent {
  readonly form = input.required<MaintenanceTenantSelectionForm>();
  readonly tenants = input.required<readonly Candidate[]>();

  protected readonly options = computed(() => SelectOptionsHelper.transform(this.tenants()));
  protected readonly messages = {
    maxlength: ({ requiredLength: most }: { requiredLength: number }) =>
      pluralForm(most, {
        single: $localize`Must be up to ${most}:count: tenant.`,
        plural: $localize`Must be up to ${most}:count: tenants.`,
      }),
  };

  /** Among those that are sent. */
  protected placeOfEmail(row: unknown): number {
    return this.form()
      .controls.list.controls.filter(({ controls }) => controls.email.enabled)
      .findIndex((each) => each === row);
  }
}
