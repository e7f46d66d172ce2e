/*
 * Offers buttons for the next steps with a lead, limited to those the user has the right to take.
 * A click only emits the key of the step; the parent opens the dialog and reloads. With no step
 * left, the host hides itself, heading included.
 */
import { ChangeDetectionStrategy, Component, booleanAttribute, computed, inject, input, output } from '@angular/core';
import { PermissionAction } from '@app/core/permissions/permission-action';
import { PermissionSection } from '@app/core/permissions/permission-section';
import { rightsIn } from '@app/core/permissions/rights-in';
import { PermissionService } from '@app/core/permissions/permission.service';
import { MediaService } from '@app/ui/services/viewport/media.service';

/**
 * The keys also end up in the test attributes, "call" as "add-call", so renaming one changes those
 * as well.
 */
export type NextStep = 'call' | 'meeting' | 'note' | 'task';

const right = rightsIn(PermissionSection.Leads);

/** What can be done next with a lead that is open. Phones have one button for each. */
@Component({
  selector: 'lead-view-steps',
  changeDetection: ChangeDetectionStrategy.OnPush,
  template: `
    <h2 i18n>Next steps</h2>
    <ul>
      @for (step of shown(); track step.key) {
        <li>
          <button type="button" [attr.data-test]="'add-' + step.key" [disabled]="isClosed()" (click)="taken.emit(step.key)">
            <i aria-hidden="true" [class]="step.icon"></i>
            <span>{{ isMobile() ? step.short : step.label }}</span>
            <i aria-hidden="true" class="ri-arrow-right-s-line"></i>
          </button>
        </li>
      }
    </ul>
  `,
  styleUrl: './lead-view-steps.component.css',
  host: { '[hidden]': '!shown().length' },
})
export class LeadViewStepsComponent {
  /**
   * A bare attribute counts as true. Closing a lead disables the buttons but does not remove them.
   */
  readonly isClosed = input(false, { transform: booleanAttribute });
  readonly taken = output<NextStep>();

  private readonly permissionService = inject(PermissionService);
  protected readonly isMobile = inject(MediaService).isMobile;
  /**
   * Calls and meetings need the right to create, notes and tasks the right to edit. Somebody who
   * may only edit therefore sees two of the four buttons. The order here is the order on the page.
   */
  private readonly steps: readonly { key: NextStep; label: string; short: string; icon: string; right: ReturnType<typeof right> }[] = [
    {
      key: 'call',
      label: $localize`Log a call`,
      short: $localize`Log call`,
      icon: 'ri-phone-line',
      right: right(PermissionAction.Create),
    },
    {
      key: 'meeting',
      label: $localize`Log a meeting`,
      short: $localize`Meeting`,
      icon: 'ri-calendar-event-line',
      right: right(PermissionAction.Create),
    },
    {
      key: 'note',
      label: $localize`Add note`,
      short: $localize`Note`,
      icon: 'ri-sticky-note-line',
      right: right(PermissionAction.Edit),
    },
    {
      key: 'task',
      label: $localize`Add task`,
      short: $localize`Task`,
      icon: 'ri-checkbox-line',
      right: right(PermissionAction.Edit),
    },
  ];
  /**
   * Keeps a step only if its own right is granted. The length of the result also decides whether
   * the host is hidden.
   */
  protected readonly shown = computed(() =>
    this.steps.filter(({ right: { section, action } }) => this.permissionService.hasPermission(section, action)),
  );
}
