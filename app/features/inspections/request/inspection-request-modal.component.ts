/*
 * Runs the dialog that requests an inspection or edits a request; an item in the modal data tells
 * the two apart. InspectionRequestFormModel owns the controls and the links between them. This
 * component derives labels and the filters of the lease and tenant pickers from the form's value,
 * and sends the result through save. Picked records come in through requireUnit and
 * onClientChange, which adjust the unit rule and the email control.
 */
import { ChangeDetectionStrategy, Component, computed, inject, signal } from '@angular/core';
import { inBackground } from '@app/core/http/request-context';
import { UserClientRole } from '@app/core/user/user-role';
import { ContactStatus } from '@app/features/contacts/contact/api/contact-status';
import type { UserClientItem } from '@app/features/contacts/contact/api/user-client';
import { UserClientSelectComponent } from '@app/features/contacts/pickers/user-client-select.component';
import { LeaseRules } from '@app/features/leases/api/lease-rules';
import { LeaseSelectComponent } from '@app/features/leases/pickers/lease-select.component';
import { PropertyHelper } from '@app/features/properties/api/property.helper';
import { RoomKindLabels } from '@app/features/properties/api/unit-labels';
import { PropertyGroupMultiDirective } from '@app/features/properties/pickers/property-group-multi.directive';
import { PropertyGroupComponent } from '@app/features/properties/pickers/property-group.component';
import { PropertySelectComponent } from '@app/features/properties/pickers/property-select.component';
import { UnitSelectComponent } from '@app/features/properties/pickers/unit-select.component';
import {
  ExplanationMessageComponent,
  ExplanationMessageDescriptionDirective,
} from '@app/ui/display/explanation-message/explanation-message.component';
import { ControlRadioTagComponent } from '@app/ui/forms/choices/control-radio-tag.component';
import type { Entered } from '@app/ui/forms/frame/form-frame.directive';
import { controlValueSignal } from '@app/ui/forms/model/control-value-signal';
import { PicklineFormsModule } from '@app/ui/forms/pickline-forms.module';
import { ModalBase } from '@app/ui/modal/modal-base';
import { ModalModule } from '@app/ui/modal/modal.module';
import { toDateTime } from '@app/ui/services/dates/date-time';
import { transMapper } from '@app/ui/services/text/trans-mapper';
import type { InspectionItem, InspectionRequest } from '../api/inspection';
import type { RequestStart } from '../api/inspection-action.service';
import { inspectionTypeI18n } from '../api/inspection-labels';
import { InspectionItemApi } from '../api/inspection.api';
import { InspectionHelper } from '../api/inspection.helper';
import { InspectionRequestFormModel } from './inspection-request.form';

/** Asks for an inspection of a lease, or changes what was asked for. */
@Component({
  selector: 'inspection-request-modal',
  changeDetection: ChangeDetectionStrategy.OnPush,
  imports: [
    ControlRadioTagComponent,
    ExplanationMessageComponent,
    ExplanationMessageDescriptionDirective,
    LeaseSelectComponent,
    ModalModule,
    PicklineFormsModule,
    PropertyGroupComponent,
    PropertyGroupMultiDirective,
    PropertySelectComponent,
    UnitSelectComponent,
    UserClientSelectComponent,
  ],
  templateUrl: './inspection-request-modal.component.html',
})
export class InspectionRequestModalComponent extends ModalBase<{ item?: InspectionItem; start?: RequestStart }, InspectionItem> {
  private readonly inspectionItemApi = inject(InspectionItemApi);
  /**
   * Undefined for a new request. The order of these fields matters: the item feeds the model, the
   * model gives the form, and the form gives the value signal.
   */
  protected readonly item = this.modalRef.data.item;
  private readonly model = new InspectionRequestFormModel(this.item, this.modalRef.data.start);

  protected readonly heading = this.item ? $localize`Edit inspection request` : $localize`Request inspection`;
  protected readonly submitText = this.item ? $localize`Update` : $localize`Request`;
  protected readonly types = transMapper(inspectionTypeI18n);
  protected readonly rooms = transMapper(RoomKindLabels);
  protected readonly today = toDateTime().format();
  protected readonly form = this.model.formGroup;
  protected readonly value = controlValueSignal(this.form);
  /**
   * Holds the whole contact, since the form keeps just the id and the email address, while the
   * status decides whether the address can be edited.
   */
  private readonly client = signal<UserClientItem | undefined>(undefined);

  protected readonly isMoveIn = computed(() => InspectionHelper.isMoveIn(this.value().type));
  /** Of one that is chosen already, the status may be another by now. */
  protected readonly leaseFilter = computed(() => {
    const { property_id, type, unit_id } = this.value();
    // The statuses become one text with commas between them; undefined leaves that filter open
    // while an item is edited.
    const except_statuses = this.item ? undefined : LeaseRules.getDisallowedStatusesByInspection(type).join();
    return { property_id, unit_id, except_statuses };
  });
  protected readonly clientsFilter = computed(() => ({ roles: [UserClientRole.Tenant], lease: { id: this.value().lease_id } }));
  protected readonly tenantSelectLabel = computed(() => (this.isMoveIn() ? $localize`Tenant who inspects the home` : $localize`Tenant`));
  protected readonly isShowClientEmail = computed(() => {
    const client = this.client();
    // False without a client and for one who has accepted; any other status gives true.
    return !!client && client.status !== ContactStatus.Accepted;
  });

  protected readonly save = (request: Entered<typeof this.form>) => {
    // The cast checks nothing at run time, so the form has to be valid before save is called, or
    // null could reach the API in a field that was left empty.
    const body = request as InspectionRequest;
    return this.item
      ? this.inspectionItemApi.update(this.item.id, body, inBackground())
      : this.inspectionItemApi.create(body, inBackground());
  };

  protected requireUnit(property: Parameters<typeof PropertyHelper.isMulti>[0]): void {
    // On an existing request the unit control is locked, so its validator is left alone.
    if (!this.item) this.model.toggleUnitRequiredControl(PropertyHelper.isMulti(property));
  }

  /** Whoever is connected signs in with an address of their own. */
  protected onClientChange([client]: readonly UserClientItem[]): void {
    // Compared before the signal is overwritten. If client 7 is reported again, the ids match and
    // an address typed by hand stays; client 9 after client 7 brings in the address of 9, and
    // clearing the choice sets it to null.
    const isOther = client?.id !== this.client()?.id;
    this.client.set(client);
    const { client_email } = this.form.controls;
    if (isOther) client_email.setValue(client?.email ?? null);
    // The computed already sees the client set above. A disabled control does not count for the
    // form's validity, so its required and email rules cannot block the form for a contact who has
    // accepted.
    if (this.isShowClientEmail()) client_email.enable();
    else client_email.disable();
  }
}
