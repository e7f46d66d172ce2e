import { ChangeDetectionStrategy, Component, computed, inject, input } from '@angular/core';
import { UserService } from '@app/core/user/user.service';
import { petTypeI18n, vehicleTypeI18n } from '@app/features/applications/api/belongings-labels';
import { ShortInfoAvatarComponent } from '@app/ui/display/info/short-info-avatar.component';
import { usStateI18n } from '@app/ui/forms/options/us-state.options';
import { type Fact, FactsComponent } from '@app/ui/patterns/view/facts.component';
import { ViewSectionComponent } from '@app/ui/patterns/view/view-section.component';
import { DateFormatService } from '@app/ui/services/dates/date-format.service';
import { RichTextComponent } from '@app/ui/services/rich-text/rich-text.component';
import type { Pet } from '../../contact/api/contact-fields';
import { call, mail, nameFacts, reachFacts } from '../../contact/shared/view/contact-facts';
import { ContactViewProfileComponent } from '../../contact/shared/view/contact-view-profile.component';
import type { Tenant } from '../api/tenant';

interface ProfileCard {
  title: string | null;
  facts: Fact[];
  /** With markup. */
  details?: string | null;
  /** Whose photo there is. */
  pet?: Pet | null;
}

@Component({
  selector: 'tenant-view-profile',
  changeDetection: ChangeDetectionStrategy.OnPush,
  imports: [ContactViewProfileComponent, FactsComponent, RichTextComponent, ShortInfoAvatarComponent, ViewSectionComponent],
  templateUrl: './tenant-view-profile.component.html',
  styleUrl: './tenant-view-profile.component.css',
})
export class TenantViewProfileComponent {
  readonly tenant = input.required<Tenant>();

  private readonly dateFormatService = inject(DateFormatService);
  private readonly userService = inject(UserService);

  protected readonly facts = computed((): Fact[] => {
    const tenant = this.tenant();
    const birthday = tenant.birthday && this.dateFormatService.format(tenant.birthday, 'date');
    return [...nameFacts(tenant), { label: $localize`Birthday`, value: birthday, isShown: !tenant.isCompany }, ...reachFacts(tenant)];
  });

  protected readonly sections = computed(() => {
    const { emergency_contacts, pets, vehicles } = this.tenant();
    return [
      {
        key: 'emergency-contacts',
        icon: 'ri-alarm-warning-line',
        heading: $localize`Emergency contacts`,
        cards: emergency_contacts.map(({ name, relationship, email, phone, details }): ProfileCard => ({
          title: name,
          facts: [
            { label: $localize`Relationship`, value: relationship, test: 'relationship' },
            mail($localize`Email`, email),
            call($localize`Phone`, phone),
          ],
          details,
        })),
      },
      {
        key: 'pets',
        icon: 'ri-bear-smile-line',
        heading: $localize`Pets`,
        cards: pets.map((pet): ProfileCard => ({
          title: pet.name,
          facts: [
            { label: $localize`Type`, value: petTypeI18n[pet.type], test: 'type' },
            { label: $localize`Weight`, value: pet.weight, test: 'weight' },
            { label: $localize`Breed`, value: pet.breed, test: 'breed' },
          ],
          pet: pet.avatar && pet,
        })),
      },
      {
        key: 'vehicles',
        icon: 'ri-car-line',
        heading: $localize`Vehicles`,
        cards: vehicles.map(({ type, make, model, license_state, year, color, license }): ProfileCard => ({
          title: vehicleTypeI18n[type],
          facts: [
            { label: $localize`Make`, value: make, test: 'make' },
            { label: $localize`Model`, value: model, test: 'model' },
            { label: $localize`Registration state`, value: this.getState(license_state), test: 'license-state' },
            { label: $localize`Year`, value: year, test: 'year' },
            { label: $localize`Color`, value: color, test: 'color' },
            { label: $localize`License plate`, value: license, test: 'license' },
          ],
        })),
      },
    ].filter(({ cards }) => cards.length);
  });

  /** Only accounts in the USA choose it from a list. */
  private getState(state: string | null): string | null {
    const names: Partial<Record<string, string>> = usStateI18n;
    return (state && this.userService.isFromUsa() && names[state]) || state;
  }
}
