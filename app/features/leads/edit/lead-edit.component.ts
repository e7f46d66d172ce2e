/*
 * Serves one page for two tasks, adding a lead and editing one. FormPage is told how to load, name
 * and link a lead and which texts go with either task, while LeadForm supplies the controls. On
 * saving, the presence of an id in the page decides between an update and a new lead.
 */
import { ChangeDetectionStrategy, Component, inject } from '@angular/core';
import { PermissionSection } from '@app/core/permissions/permission-section';
import { permissionSignal } from '@app/core/permissions/permission-signal';
import { UserService } from '@app/core/user/user.service';
import { ListingSelectComponent } from '@app/features/listings/pickers/listing-select.component';
import { ControlRadioPointComponent } from '@app/ui/forms/choices/control-radio-point.component';
import type { Entered } from '@app/ui/forms/frame/form-frame.directive';
import { FormPage } from '@app/ui/patterns/form/form-page';
import { FormPageModule } from '@app/ui/patterns/form/form-page.module';
import { transMapper } from '@app/ui/services/text/trans-mapper';
import type { Lead } from '../api/lead';
import { LeadItemApi } from '../api/lead-item.api';
import { leadCategoryI18n, leadName, leadTypeI18n } from '../api/lead-labels';
import { LeadRoute, leadList } from '../api/lead-route';
import { LeadForm } from './lead.form';

/** Writes down whoever has called, or changes the lead that the address names. */
@Component({
  selector: 'lead-edit',
  changeDetection: ChangeDetectionStrategy.OnPush,
  imports: [ControlRadioPointComponent, FormPageModule, ListingSelectComponent],
  templateUrl: './lead-edit.component.html',
})
export class LeadEditComponent {
  private readonly leadApi = inject(LeadItemApi);
  protected readonly maySeeListings = permissionSignal({ section: PermissionSection.Listings });
  protected readonly types = transMapper(leadTypeI18n);
  protected readonly categories = transMapper(leadCategoryI18n);
  /**
   * Made without a lead, so it starts from the defaults of LeadForm: a tenant, hot, with no
   * listings.
   */
  protected readonly form = new LeadForm().formGroup;
  protected readonly page = new FormPage<Lead>({
    load: (id) => this.leadApi.getItem(id),
    list: leadList,
    link: ({ id }) => LeadRoute.View(id),
    name: leadName,
    add: {
      heading: $localize`Add a new lead`,
      crumb: $localize`Add lead`,
      hint: $localize`Please, complete the form below`,
      done: $localize`Lead has been created`,
    },
    edit: {
      heading: $localize`Edit a lead`,
      hint: $localize`Please, adjust necessary fields and press "Update" to save changes or "Cancel" to return.`,
      done: $localize`Lead has been updated`,
    },
    // Passes the loaded lead through a second, short-lived LeadForm, so that defaults and the
    // change of homes into listing ids are written in one place. A lead with a home of id 7 yields
    // listing_ids of ['7'].
    read: (lead) => new LeadForm(lead).formGroup.getRawValue(),
  });
  /** Only those who manage homes for others meet owners. */
  protected readonly hasCategory = !this.page.isEdit && inject(UserService).isPM();

  protected readonly save = (entered: Entered<typeof this.form>): Promise<Lead> => {
    const id = this.page.id();
    // An update passes on just what the form hands over as entered. A new lead takes the raw value
    // of the whole form instead, so that defaults nobody has touched, such as the type, are sent
    // too.
    return id ? this.leadApi.updateItem(id, entered) : this.leadApi.createItem(this.form.getRawValue());
  };
}
