import { ChangeDetectionStrategy, Component, computed, inject } from '@angular/core';
import { FormControl, FormGroup, Validators } from '@angular/forms';
import { ControlCheckboxComponent } from '@app/ui/forms/checkbox/control-checkbox.component';
import { controlValueSignal } from '@app/ui/forms/model/control-value-signal';
import { PicklineFormsModule } from '@app/ui/forms/pickline-forms.module';
import { ModalBase } from '@app/ui/modal/modal-base';
import { ModalModule } from '@app/ui/modal/modal.module';
import { applicationAttachmentsI18n } from '../api/application-labels';
import { applicationSectionI18n } from '../api/information-request-labels';
import { ApplicationSectionType, attachmentTypes } from '../api/information-request';
import { LandlordApplicationApi } from '../api/landlord-application.api';
import type { ActedApplication } from '../shared/application-action.service';

const sections = Object.values(ApplicationSectionType);

/** The landlord says about which sections there is something to add, and what. */
@Component({
  selector: 'application-request-info-modal',
  changeDetection: ChangeDetectionStrategy.OnPush,
  imports: [ControlCheckboxComponent, ModalModule, PicklineFormsModule],
  templateUrl: './application-request-info-modal.component.html',
  styles: `
    p {
      margin: 0 0 var(--space-4);
    }

    .section {
      margin-bottom: var(--space-3);
    }

    pickline-textarea {
      margin-top: var(--space-2);
    }

    .attachments {
      display: grid;
      gap: var(--space-2);
      margin: var(--space-2) 0 0 28px;
    }
  `,
})
export class ApplicationRequestInfoModalComponent extends ModalBase<ActedApplication, true> {
  private readonly landlordApplicationApi = inject(LandlordApplicationApi);

  protected readonly sections = sections.map((type) => ({ type, label: applicationSectionI18n[type] }));
  protected readonly attachments = attachmentTypes.map((type) => ({ type, label: applicationAttachmentsI18n[type] }));
  protected readonly Attachments = ApplicationSectionType.Attachments;
  protected readonly chosen = new FormGroup(
    Object.fromEntries(sections.map((type) => [type, new FormControl(false, { nonNullable: true })])),
  );
  protected readonly details = new FormGroup(
    Object.fromEntries(
      sections.map((type) => [
        type,
        new FormControl({ value: '', disabled: true }, { nonNullable: true, validators: [Validators.required, Validators.maxLength(500)] }),
      ]),
    ),
  );
  protected readonly files = new FormGroup(
    Object.fromEntries(attachmentTypes.map((type) => [type, new FormControl(false, { nonNullable: true })])),
  );
  protected readonly form = new FormGroup({ chosen: this.chosen, sections: this.details, attachments: this.files });
  protected readonly value = controlValueSignal(() => this.chosen);

  protected readonly isAnyChosen = computed(() => Object.values(this.value()).some(Boolean));

  protected readonly request = () => {
    const details = this.details.getRawValue();
    const asked = sections.filter((type) => this.chosen.value[type]);
    return this.landlordApplicationApi.requestInfo(this.modalRef.data.id, {
      sections: asked.map((type) => ({ type, details: details[type]! })),
      attachments: asked.includes(ApplicationSectionType.Attachments) ? this.files.getRawValue() : {},
    });
  };

  protected follow(type: ApplicationSectionType): void {
    const control = this.details.controls[type]!;
    if (this.chosen.value[type]) control.enable();
    else control.disable();
  }
}
