/*
 * Prepares what the profile tab shows of a tenant: personal facts, running leases, and cards for
 * emergency contacts, pets and vehicles. Facts and cards are computed straight from the tenant
 * input. The leases need a request of their own, which is made just for accounts that may see
 * leases and tenants that have an active one. Its result comes back as a signal and is turned into
 * links and facts.
 */
import { ChangeDetectionStrategy, Component, computed, inject, input } from '@angular/core';
import { toObservable, toSignal } from '@angular/core/rxjs-interop';
import type { JsonApiQuery } from '@app/core/http/json-api-query';
import { RouterLinkDirective } from '@app/core/links/router-link.directive';
import { PermissionSection } from '@app/core/permissions/permission-section';
import { permissionSignal } from '@app/core/permissions/permission-signal';
import { UserService } from '@app/core/user/user.service';
import { petTypeI18n, vehicleTypeI18n } from '@app/features/applications/api/belongings-labels';
import { type Lease, type LeaseRecord, LeaseStatusHelper, LeaseType } from '@app/features/leases/api/lease';
import { leaseTypeI18n } from '@app/features/leases/api/lease-labels';
import { LeaseApi } from '@app/features/leases/api/lease.api';
import { PropertyHelper } from '@app/features/properties/api/property.helper';
import { LinkDirective } from '@app/ui/buttons/link.directive';
import { ShortInfoAvatarComponent } from '@app/ui/display/info/short-info-avatar.component';
import { usStateI18n } from '@app/ui/forms/options/us-state.options';
import { PanelPieceDirective } from '@app/ui/panels/panel-pieces';
import { type Fact, FactsComponent } from '@app/ui/patterns/view/facts.component';
import { ViewSectionComponent } from '@app/ui/patterns/view/view-section.component';
import { DateFormatService } from '@app/ui/services/dates/date-format.service';
import { RichTextComponent } from '@app/ui/services/rich-text/rich-text.component';
import { type Observable, catchError, map, of, switchMap } from 'rxjs';
import type { Pet } from '../../contact/api/contact-fields';
import { call, mail, nameFacts, reachFacts } from '../../contact/shared/view/contact-facts';
import { ContactViewProfileComponent } from '../../contact/shared/view/contact-view-profile.component';
import { TenantRoute } from '../../contact/api/contact-route';
import type { Tenant } from '../api/tenant';
import { TenantViewReportsComponent } from './tenant-view-reports.component';

/**
 * What the lease rows need: the status to pick the running ones, the type and the two dates to
 * work out the end, and the names that make up the home. The code below reads a lease attribute
 * missing from this list as undefined.
 */
const shownOfLeases: JsonApiQuery<LeaseRecord>['fields'] = {
  leases: ['lease_status', 'lease_type', 'rent_to', 'move_out_date'],
  property: ['type', 'name'],
  units: ['name'],
};

/**
 * One shape for three kinds of cards. Emergency contacts fill in the details, pets the pet, and
 * vehicles neither.
 */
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
  imports: [
    ContactViewProfileComponent,
    FactsComponent,
    LinkDirective,
    PanelPieceDirective,
    RichTextComponent,
    RouterLinkDirective,
    ShortInfoAvatarComponent,
    TenantViewReportsComponent,
    ViewSectionComponent,
  ],
  templateUrl: './tenant-view-profile.component.html',
  styleUrl: './tenant-view-profile.component.css',
})
export class TenantViewProfileComponent {
  readonly tenant = input.required<Tenant>();

  private readonly leaseApi = inject(LeaseApi);
  private readonly dateFormatService = inject(DateFormatService);
  private readonly userService = inject(UserService);

  /**
   * The birthday sits between the name and the ways to reach the tenant, and is hidden for a
   * company. A missing date is passed on as it is and never reaches the formatter.
   */
  protected readonly facts = computed((): Fact[] => {
    const tenant = this.tenant();
    const birthday = tenant.birthday && this.dateFormatService.format(tenant.birthday, 'date');
    return [...nameFacts(tenant), { label: $localize`Birthday`, value: birthday, isShown: !tenant.isCompany }, ...reachFacts(tenant)];
  });

  private readonly maySeeLeases = permissionSignal({ section: PermissionSection.Leases });
  /**
   * The computed value is the tenant when leases should be loaded and false otherwise, which gives
   * an empty list without a request. When the tenant changes, switchMap drops the answer still
   * under way, so a late response cannot replace the newer one. The signal is undefined until the
   * first result arrives. Both conversions need an injection context, so they belong in a field
   * and not in a method.
   */
  private readonly running = toSignal(
    toObservable(computed(() => this.maySeeLeases() && this.tenant().has_active_lease && this.tenant())).pipe(
      switchMap((tenant) => (tenant ? this.load(tenant.id) : of([]))),
    ),
  );
  /**
   * Undefined while the first result is awaited, an empty array when there is nothing to show. The
   * optional call keeps these two apart for the template. A lease that comes without its property
   * still gets a row, under the label "Hidden property".
   */
  protected readonly leases = computed(() =>
    this.running()?.map((lease) => ({
      id: lease.id,
      link: TenantRoute.LeaseView(this.tenant().id, lease.id),
      facts: [
        {
          label: $localize`Home`,
          value: lease.property ? PropertyHelper.getName(lease.property, lease.unit?.name) : $localize`Hidden property`,
          test: 'home',
        },
        { label: $localize`Ends`, value: this.endOf(lease), test: 'end' },
      ] satisfies Fact[],
    })),
  );

  /**
   * Builds the three groups in a fixed order and then drops those without cards. A tenant with two
   * pets and no vehicles or emergency contacts gets the pets section alone, with two cards. The
   * pet itself is attached to its card just when it has an avatar, so the template can take its
   * presence as the sign of a photo.
   */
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

  /**
   * The request filters by contact, and the running leases are picked from the answer. The error
   * is caught inside this inner stream: if it got out, it would end the outer one, later tenants
   * would load nothing, and reading the signal would throw.
   */
  private load(tenantId: number): Observable<Lease[]> {
    const filter = { contact_id: tenantId };
    return this.leaseApi.getList({ fields: shownOfLeases, include: ['property', 'unit'], filter }).pipe(
      map(({ list }) => list.filter(({ lease_status }) => LeaseStatusHelper.isRunning(lease_status))),
      // The tab of the leases says so.
      catchError(() => of([])),
    );
  }

  private endOf({ lease_type, move_out_date, rent_to }: Lease): string {
    // A move-out date wins for any type of lease: with a move-out on 2024-05-31 and a rent end on
    // 2024-12-31 the former is used. Without it the rent end counts for fixed leases alone, so a
    // month-to-month lease with a stored rent end gives false here.
    const end = move_out_date ?? (lease_type === LeaseType.Fixed && rent_to);
    // False and null both end up at the label, so a fixed lease with no end date reads as
    // month-to-month too.
    return end ? this.dateFormatService.format(end, 'date') : leaseTypeI18n[LeaseType.MonthToMonth];
  }

  /** Only accounts in the USA choose it from a list. */
  private getState(state: string | null): string | null {
    // The wider type allows a lookup by any text and admits that there may be no entry.
    const names: Partial<Record<string, string>> = usStateI18n;
    // The name is used when the account is in the USA and the list knows the value. In the other
    // cases the stored text is returned as it is, and null stays null.
    return (state && this.userService.isFromUsa() && names[state]) || state;
  }
}
