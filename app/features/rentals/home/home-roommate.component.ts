import { ChangeDetectionStrategy, Component, computed, inject, input } from '@angular/core';
import { toSignal } from '@angular/core/rxjs-interop';
import { UserService } from '@app/core/user/user.service';
import type { Lease, LeaseRoommate } from '@app/features/leases/api/lease';
import { RentalApi } from '@app/features/leases/api/rental.api';
import { PropertyHelper } from '@app/features/properties/api/property.helper';
import { AvatarComponent } from '@app/ui/display/avatar/avatar.component';
import { catchError, from, of } from 'rxjs';

/** With whom the tenant shares a home, each once. */
@Component({
  selector: 'home-roommate',
  changeDetection: ChangeDetectionStrategy.OnPush,
  imports: [AvatarComponent],
  template: `
    <h2 i18n>Roommates</h2>
    <ul>
      @for (roommate of roommates(); track roommate.id) {
        <li>
          <avatar size="sm" [item]="roommate.contact" /> <b data-test="roommate">{{ roommate.name }}</b> <small>{{ roommate.homes }}</small>
        </li>
      }
    </ul>
  `,
  styles: `
    :host {
      display: block;
      padding: var(--space-4);
      border-top: 1px solid var(--line);
    }

    h2 {
      color: var(--muted);
      font-size: var(--text-sm);
      font-weight: 500;
    }

    ul {
      display: grid;
      gap: var(--space-2);
      margin: var(--space-2) 0 0;
      padding: 0;
      list-style: none;
    }

    li {
      display: flex;
      gap: var(--space-2);
      align-items: center;
    }

    b {
      color: var(--ink);
      font-weight: 560;
    }

    small {
      flex: 1;
      min-width: 0;
      overflow: hidden;
      color: var(--muted);
      font-size: var(--text-sm);
      text-align: end;
      text-overflow: ellipsis;
      white-space: nowrap;
    }
  `,
  host: { '[hidden]': '!roommates().length' },
})
export class HomeRoommateComponent {
  readonly rentals = input.required<readonly Lease[]>();

  private readonly userService = inject(UserService);
  private readonly known = toSignal(from(inject(RentalApi).getRoommates()).pipe(catchError(() => of([]))), { initialValue: [] });

  protected readonly roommates = computed(() => {
    const { id } = this.userService.user();
    return this.known()
      .filter(({ tenant_id }) => Number(tenant_id) !== Number(id))
      .map((roommate) => ({ ...roommate, homes: this.getHomes(roommate) }));
  });

  private getHomes({ contact }: LeaseRoommate): string {
    const homes = this.rentals()
      .filter(({ roommates }) => roommates.some((each) => each.contact.id === contact.id))
      .map(({ property, unit }) => PropertyHelper.getName(property, unit?.name));
    // A lease that was renewed stands there, too.
    return [...new Set(homes)].join(', ');
  }
}
