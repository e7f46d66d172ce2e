import { ChangeDetectionStrategy, Component, inject, input, linkedSignal, output } from '@angular/core';
import type { Swimlane } from '@app/core/model/swimlane';
import { BtnIconDirective } from '../../buttons/btn-icon.directive';
import { TooltipDirective } from '../../display/tooltip/tooltip.directive';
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
      [attr.aria-pressed]="isOn()"
      [class.active]="isOn()"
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
  /** As the state has resolved it. */
  readonly isSwimlane = input.required<boolean>();
  readonly key = input.required<Swimlane>();
  readonly permission = input(LANES_PERMISSION);
  readonly label = input($localize`Swimlane by property`);
  readonly swimlaneChange = output<boolean>();

  private readonly swimlaneService = inject(SwimlaneService);
  protected readonly isOn = linkedSignal(() => this.isSwimlane());

  protected async toggle(): Promise<void> {
    this.isOn.update((isOn) => !isOn);
    await this.swimlaneService.set(this.key(), this.isOn()).catch(() => undefined);
    this.swimlaneChange.emit(this.isOn());
  }
}
