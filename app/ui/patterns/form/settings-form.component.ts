import { ChangeDetectionStrategy, Component, computed, effect, inject, input, signal, untracked } from '@angular/core';
import { takeUntilDestroyed, toObservable } from '@angular/core/rxjs-interop';
import { type Permission, PermissionService } from '@app/core/permissions/permission.service';
import { switchMap } from 'rxjs';
import { BtnDirective } from '../../buttons/btn.directive';
import { SettingsModule } from '../../display/settings/settings.module';
import { FormFrameDirective } from '../../forms/frame/form-frame.directive';
import { NotifyService } from '../../notify/notify.service';
import { PermissionTooltipDirective } from '../../permissions/permission-tooltip.directive';
import { askBeforeLeaving } from './leave-question';

/**
 * One subject of a settings page, with a button of its own: what it is about at the left, its fields at the right. The button waits for a
 * change, and what others save meanwhile comes into the fields that the user has left alone.
 *
 *     <form settingsForm [formGroup]="form" [right]="right" [send]="save" [stored]="settings()">
 *       <settings-fieldset-title i18n>Reminders</settings-fieldset-title>
 *       <settings-fieldset-description i18n>…</settings-fieldset-description>
 *       <pickline-select … />
 *     </form>
 *
 * What has `settingsFormAction` stands beside the button.
 */
@Component({
  selector: 'form[settingsForm]',
  changeDetection: ChangeDetectionStrategy.OnPush,
  imports: [BtnDirective, PermissionTooltipDirective, SettingsModule],
  template: `
    <settings-fieldset-header>
      <ng-content select="settings-fieldset-title" />
      <ng-content select="settings-fieldset-description" />
    </settings-fieldset-header>
    <settings-fieldset-body>
      <ng-content />
      <footer>
        <ng-content select="[settingsFormAction]" />
        <button *permissionTooltip="right()" btn data-test="update" i18n type="submit" [disabled]="isWaiting()">Update</button>
      </footer>
    </settings-fieldset-body>
  `,
  styles: `
    footer {
      display: flex;
      gap: var(--space-2);
      justify-content: flex-end;
      margin-top: var(--space-4);
    }
  `,
  host: { class: 'settings-fieldset' },
})
export class SettingsFormComponent {
  /** What the fields hold until the user changes them. */
  readonly stored = input.required<object>();
  /** Needed to save. */
  readonly right = input<Permission>();

  private readonly frame = inject<FormFrameDirective<unknown>>(FormFrameDirective);
  private readonly notifyService = inject(NotifyService);
  private readonly permissionService = inject(PermissionService);
  private readonly isChanged = signal(false);
  /** Whoever lacks the right is told so by the button, also before a change. */
  protected readonly isWaiting = computed(() => {
    const right = this.right();
    return !this.isChanged() && (!right || this.permissionService.hasPermission(right.section, right.action));
  });

  constructor() {
    const look = () => this.isChanged.set(this.frame.isChanged);
    effect(() => {
      const stored = this.stored();
      untracked(() => this.frame.edit(stored));
      look();
    });
    this.frame.sent.subscribe(() => {
      look();
      this.notifyService.success($localize`Changes have been saved`);
    });
    toObservable(this.frame.formGroup)
      .pipe(
        switchMap((form) => form.valueChanges),
        takeUntilDestroyed(),
      )
      .subscribe(look);
    askBeforeLeaving(() => this.frame.isChanged);
  }
}
