/*
 * Shows a card for the move-out inspection of a lease, with its property, unit and further
 * tenants, and a button that leads on to the inspection. The lease input feeds computed signals:
 * one picks the button's label, the other the people whose avatars appear. The click hands the
 * lease to InspectionActionService, so this component creates and loads nothing itself.
 */
import { ChangeDetectionStrategy, Component, computed, inject, input } from '@angular/core';
import { InspectionActionService } from '@app/features/inspections/api/inspection-action.service';
import { InspectionType } from '@app/features/inspections/api/inspection-terms';
import { InspectionHelper } from '@app/features/inspections/api/inspection.helper';
import { PropertyNamePipe } from '@app/features/properties/pickers/property-name.pipe';
import { BtnDefaultDirective } from '@app/ui/buttons/btn-default.directive';
import { AvatarCounterComponent } from '@app/ui/display/avatar/avatar-counter.component';
import { AvatarListDirective } from '@app/ui/display/avatar/avatar-parts';
import { AvatarComponent } from '@app/ui/display/avatar/avatar.component';
import { BadgeComponent } from '@app/ui/display/status/badge.component';
import type { Lease } from '../api/lease';

/**
 * Limits the avatars and also sets where the counter starts. Of six roommates on the lease the
 * first is left out, three of the other five are drawn, and the counter says 2. One without a
 * contact is dropped before counting.
 */
const SHOWN = 3;

/** Leads to what was found in the home when the tenants left, or asks for it. */
@Component({
  selector: 'lease-end-inspection',
  changeDetection: ChangeDetectionStrategy.OnPush,
  imports: [AvatarComponent, AvatarCounterComponent, AvatarListDirective, BadgeComponent, BtnDefaultDirective, PropertyNamePipe],
  template: `
    <h2 i18n>Move-out Inspection</h2>
    <p i18n>Inspect the property after tenant(s) move out.</p>
    <div class="card">
      @if (lease().property; as property) {
        <avatar size="lg" [item]="property" />
      }
      <strong i18n>Move-out Inspection</strong>
      <div class="more" data-test="roommates">
        @if (roommates().length) {
          <avatar-list>
            @for (contact of roommates().slice(0, SHOWN); track contact.id) {
              <avatar size="sm" [item]="contact" [title]="contact.name" />
            }
            @if (roommates().length > SHOWN) {
              <avatar-counter size="sm" [count]="roommates().length - SHOWN" />
            }
          </avatar-list>
        } @else {
          <ng-container i18n>No roommates</ng-container>
        }
      </div>
      @if (lease().property; as property) {
        <badge class="more" color="info">{{ property | propertyName: lease().unit?.name }}</badge>
      }
      <button btn-default data-test="inspection" type="button" (click)="onRequestInspectionClick()">
        {{ hasInspection() ? texts.view : texts.request }}
      </button>
    </div>
  `,
  styleUrl: './lease-end-section.css',
})
export class LeaseEndInspectionComponent {
  readonly lease = input.required<Lease>();

  private readonly inspectionActionService = inject(InspectionActionService);

  /**
   * Templates can reach members of the class only, not constants of the module.
   */
  protected readonly SHOWN = SHOWN;
  protected readonly texts = { view: $localize`View`, request: $localize`Request inspection` };
  /**
   * Decides the label alone. It relies on the inspection items and their types, which
   * LeaseEndQuery asks for along with the lease.
   */
  protected readonly hasInspection = computed(() => !!InspectionHelper.getMoveOutInspection(this.lease().inspection));
  /** Beside the first tenant. */
  protected readonly roommates = computed(() =>
    this.lease()
      .roommates.slice(1)
      .flatMap(({ contact }) => contact ?? []),
  );

  /**
   * Runs for both labels, so goToInspection gets the same lease and type whether or not there is
   * an inspection yet.
   */
  protected onRequestInspectionClick(): void {
    void this.inspectionActionService.goToInspection(this.lease(), InspectionType.Out);
  }
}
