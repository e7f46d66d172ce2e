/*
 * Shows the profile tab of a service pro: a list of facts and the files, with the reports placed
 * inside the same frame. The facts are derived from the record that the parent passes in, so a new
 * record brings new facts without further calls. The reports get the same record and decide for
 * themselves what to show.
 */
import { ChangeDetectionStrategy, Component, computed, inject, input } from '@angular/core';
import { ProfessionalCategoriesService } from '@app/features/professional-categories/api/professional-categories.service';
import type { Fact } from '@app/ui/patterns/view/facts.component';
import { nameFacts, reachFacts, site } from '../../contact/shared/view/contact-facts';
import { ContactViewProfileComponent } from '../../contact/shared/view/contact-view-profile.component';
import type { Professional } from '../api/professional';
import { ProfessionalViewReportsComponent } from './professional-view-reports.component';

@Component({
  selector: 'professional-view-profile',
  changeDetection: ChangeDetectionStrategy.OnPush,
  imports: [ContactViewProfileComponent, ProfessionalViewReportsComponent],
  template: `
    <contact-view-profile [facts]="facts()" [files]="professional().files">
      <professional-view-reports [professional]="professional()" />
    </contact-view-profile>
  `,
})
export class ProfessionalViewProfileComponent {
  readonly professional = input.required<Professional>();

  private readonly professionalCategoriesService = inject(ProfessionalCategoriesService);

  /**
   * Mixes facts special to service pros with the name and reach facts shared by contacts; the
   * array order is the order handed to the view. The category is stored as a number, so the
   * service turns it into a name first.
   */
  protected readonly facts = computed((): Fact[] => {
    const professional = this.professional();
    const { category, website, fax } = professional;
    return [
      {
        label: $localize`Category`,
        test: 'category',
        value: this.professionalCategoriesService.getSubcategoryName(category, true, '/'),
      },
      ...nameFacts(professional),
      site($localize`Website`, website),
      { label: $localize`Fax`, value: fax, test: 'fax' },
      ...reachFacts(professional),
    ];
  });
}
