import { ChangeDetectionStrategy, Component, inject, input, model } from '@angular/core';
import type { Swimlane } from '@app/core/model/swimlane';
import { BtnIconDirective } from '../../buttons/btn-icon.directive';
import { TooltipDirective } from '../../display/tooltip/tooltip.directive';
import type { ShownList } from '../../patterns/list/list-rows.component';
import { PermissionTooltipDirective } from '../../permissions/permission-tooltip.directive';
import { LANES_PERMISSION } from './swimlane-resolver';
import { SwimlaneService } from './swimlane.service';

/** Puts the rows into lanes, and back. */
@Component({
  selector: 'header-page-swimlane',
  changeDetection: ChangeDetectionStrategy.OnPush,
  imports: [BtnIconDirective, PermissionTooltipDirective, TooltipDirective],
  template: `
    <button
      *permissionTooltip="permission()"
      btn-icon
      transparent
      type="button"
      color="neutral"
      data-test="property-filter"
      icon="ri-folder-2-line"
      [attr.aria-pressed]="isSwimlane()"
      [class.active]="isSwimlane()"
      [tooltip]="label()"
      (click)="toggle()"
    ></button>
  `,
  styles: `
    .active {
      background: var(--brand-tint);
      color: var(--brand-ink);
    }
  `,
})
export class HeaderPageSwimlaneComponent {
  readonly isSwimlane = model.required<boolean>();
  /** Begins anew. */
  readonly list = input.required<Pick<ShownList<unknown>, 'goTo' | 'reload'>>();
  readonly key = input.required<Swimlane>();
  readonly permission = input(LANES_PERMISSION);
  readonly label = input($localize`Swimlane by property`);

  private readonly swimlaneService = inject(SwimlaneService);

  protected toggle(): void {
    this.isSwimlane.update((isOn) => !isOn);
    // Without room in the browser's storage, the choice holds for this visit.
    void this.swimlaneService.set(this.key(), this.isSwimlane()).catch(() => undefined);
    this.list().goTo(1);
    this.list().reload();
  }
}
