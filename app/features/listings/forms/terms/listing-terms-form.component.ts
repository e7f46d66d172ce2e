/*
 * Supplies the lease details with what depends on the listing: the currency, and whether a rent
 * style is asked for. The entered values live in the parent's form group, which `termsForm` builds
 * with its rules.
 */
import { ChangeDetectionStrategy, Component, computed } from '@angular/core';
import { UnitType } from '@app/features/properties/api/unit-terms';
import { ExplanationMessageComponent } from '@app/ui/display/explanation-message/explanation-message.component';
import { PicklineFormsModule } from '@app/ui/forms/pickline-forms.module';
import { VellumEditorComponent } from '@app/ui/forms/rich-text/vellum-editor.component';
import { transMapper } from '@app/ui/services/text/trans-mapper';
import { rentStyleI18n } from '../../api/listing-labels';
import { ListingRentTooltipComponent } from '../../pickers/listing-rent-tooltip.component';
import { ListingForm } from '../listing-form';
import { LeaseLengthSelectComponent } from './lease-length-select.component';

/** Student housing is also let by the bed. */
const isStudentHousing = (type?: UnitType | null) => type === UnitType.UniversityApartment || type === UnitType.ResidenceHall;

/** What it costs, from when on and for how long. */
@Component({
  selector: 'listing-terms-form',
  changeDetection: ChangeDetectionStrategy.OnPush,
  imports: [
    ExplanationMessageComponent,
    LeaseLengthSelectComponent,
    ListingRentTooltipComponent,
    PicklineFormsModule,
    VellumEditorComponent,
  ],
  templateUrl: './listing-terms-form.component.html',
})
export class ListingTermsFormComponent extends ListingForm {
  protected readonly currency = computed(() => this.listing().property?.currency);
  /**
   * A listing without a unit, or a unit without a type, gives false, since undefined equals
   * neither of the two types.
   */
  protected readonly hasRentStyle = computed(() => isStudentHousing(this.listing().unit?.type));
  protected readonly rentStyles = transMapper(rentStyleI18n);
  /**
   * The key must be the name of the error that `leaseValidation` returns. A lease of 12 to 6
   * months gives `{ leaseValidation: true }`, and this is the text for it.
   */
  protected readonly lengthMessages = { leaseValidation: $localize`The longest lease is shorter than the shortest one` };
}
