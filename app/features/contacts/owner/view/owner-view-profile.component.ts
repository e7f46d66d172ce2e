/*
 * Arranges an owner's record as labelled facts for the shared contact profile. The general facts
 * and files go in as inputs; a section for the emergency contact is added only when there is one,
 * followed by whatever the parent places inside this component. Both lists of facts are computed
 * from the owner input, so a reloaded record updates them.
 */
import { ChangeDetectionStrategy, Component, computed, input } from '@angular/core';
import { type Fact, FactsComponent } from '@app/ui/patterns/view/facts.component';
import { ViewSectionComponent } from '@app/ui/patterns/view/view-section.component';
import { RichTextComponent } from '@app/ui/services/rich-text/rich-text.component';
import { call, mail, nameFacts, reachFacts, site } from '../../contact/shared/view/contact-facts';
import { ContactViewProfileComponent } from '../../contact/shared/view/contact-view-profile.component';
import type { Owner } from '../api/owner';

@Component({
  selector: 'owner-view-profile',
  changeDetection: ChangeDetectionStrategy.OnPush,
  imports: [ContactViewProfileComponent, FactsComponent, RichTextComponent, ViewSectionComponent],
  template: `
    <contact-view-profile [facts]="facts()" [files]="owner().files">
      @if (owner().emergency_contact; as contact) {
        <view-section
          data-test="emergency-contact"
          heading="Emergency contact: {{ contact.name }}"
          i18n-heading
          icon="ri-alarm-warning-line"
        >
          <facts [facts]="emergencyFacts()" />
          @if (contact.details) {
            <rich-text data-test="details" [text]="contact.details" />
          }
        </view-section>
      }
      <ng-content />
    </contact-view-profile>
  `,
  styles: `
    rich-text {
      display: block;
      margin-top: var(--space-3);
    }
  `,
})
export class OwnerViewProfileComponent {
  readonly owner = input.required<Owner>();

  /**
   * The order here is the order handed to the profile: names, website, fax, then the ways to reach
   * the owner.
   */
  protected readonly facts = computed((): Fact[] => {
    const owner = this.owner();
    return [
      ...nameFacts(owner),
      site($localize`Website`, owner.website),
      { label: $localize`Fax`, value: owner.fax, test: 'fax' },
      ...reachFacts(owner),
    ];
  });
  protected readonly emergencyFacts = computed((): Fact[] => {
    // The empty object keeps the destructuring from throwing when there is no emergency contact.
    // The defaults then give null, as they do for a field that is undefined; a field that is
    // already null stays so.
    const { relationship = null, email = null, phone = null } = this.owner().emergency_contact ?? {};
    return [
      { label: $localize`Relationship`, value: relationship, test: 'relationship' },
      mail($localize`Email`, email),
      call($localize`Phone`, phone),
    ];
  });
}
