/*
 * Lets a landlord edit the permissions of a member, section by section or for a whole group at
 * once. Stored permissions become rows, the rows become the form, and `save` turns them back into
 * a list. The group boxes live outside the form and are tied to it in both directions: a change in
 * a section recalculates them, and a click on one writes to its sections. A member with an id is
 * saved through the API, while for anybody else the list is just returned.
 */
import { ChangeDetectionStrategy, Component, inject } from '@angular/core';
import { takeUntilDestroyed } from '@angular/core/rxjs-interop';
import { ReactiveFormsModule } from '@angular/forms';
import { FormFrameDirective } from '@app/ui/forms/frame/form-frame.directive';
import { ModalBase } from '@app/ui/modal/modal-base';
import { ModalModule } from '@app/ui/modal/modal.module';
import { type PermissionGroup, SECTION_KEYS } from '../api/section-keys';
import { TeamManagementApi } from '../api/team-management.api';
import type { PermissionList, TeamMember } from '../api/team-member';
import { PermissionCombinedValues } from './permission-combined-values';
import { TeamManagementPermissionItemComponent } from './team-management-permission-item.component';
import { TeamPermissionTransformService } from './team-permission-transform.service';
import { TeamPermissionsForm, toGroup } from './team-permissions.form';

/** The rights of a member, who is saved at once, or of somebody who is about to be invited. */
@Component({
  selector: 'team-management-permissions-modal',
  changeDetection: ChangeDetectionStrategy.OnPush,
  imports: [FormFrameDirective, ModalModule, ReactiveFormsModule, TeamManagementPermissionItemComponent],
  template: `
    <form modal data-test="team-permissions" [formGroup]="form" [send]="save" (sent)="modalRef.close($event)">
      <modal-title i18n>Permissions of {{ name }}</modal-title>
      <modal-body>
        @for (group of groups; track group.key) {
          <section>
            <team-management-permission-item isTitle [name]="group.key" [parentFormGroup]="all[group.key]" />
            @for (section of group.sections; track section) {
              <team-management-permission-item [name]="section" [parentFormGroup]="form.controls[section]" />
            }
          </section>
        }
      </modal-body>
      <modal-footer>
        <button btn-default data-test="cancel" i18n modalClose type="button">Cancel</button>
        <button btn data-test="confirm" type="submit">{{ button }}</button>
      </modal-footer>
    </form>
  `,
  styles: `
    section + section {
      margin-top: var(--space-4);
    }
  `,
})
export class TeamManagementPermissionsModalComponent extends ModalBase<Partial<TeamMember>, PermissionList> {
  private readonly teamManagementApi = inject(TeamManagementApi);
  private readonly transform = inject(TeamPermissionTransformService);
  private readonly member = this.modalRef.data;
  /**
   * Needs `transform` and `member`, so both are declared above it.
   */
  private readonly model = new TeamPermissionsForm(this.transform.getPermissions(this.member.permissions));

  protected readonly form = this.model.formGroup;
  protected readonly name = [this.member.firstName, this.member.lastName].join(' ');
  protected readonly button = this.member.id ? $localize`Save` : $localize`Invite`;
  protected readonly groups = (['general', 'settings'] as const).map((key) => ({ key, sections: SECTION_KEYS[key] }));
  /** The boxes that stand for all of a group. */
  protected readonly all = { general: toGroup({ view: false, manage: false }), settings: toGroup({ view: false, manage: false }) };

  protected readonly save = async (): Promise<PermissionList> => {
    const { id, permissions = [] } = this.member;
    // Somebody without an id has nothing stored to compare with, so the complete list goes back to
    // the caller and no request is sent.
    if (!id) return this.transform.transformDataToArray(this.model.rows);
    const changed = this.transform.getChanges(permissions, this.model.rows);
    // The result is taken from the API's answer, not from the form, so the caller gets the
    // permissions as they are after the update.
    return (await this.teamManagementApi.update({ permissions: changed }, id)).permissions;
  };

  constructor() {
    super();
    const sumUp = () => {
      const values = PermissionCombinedValues.getCombinedValues(this.model.rows);
      // Silent on purpose. With two of three sections viewable the group box becomes false, and if
      // that were emitted, `setAll` would switch off the other two.
      for (const { key } of this.groups) this.all[key].setValue(values[key], { emitEvent: false });
    };
    // `valueChanges` does not emit the starting value, so the boxes are calculated once by hand.
    sumUp();
    // `takeUntilDestroyed` without an argument needs an injection context, so these subscriptions
    // belong in the constructor.
    this.form.valueChanges.pipe(takeUntilDestroyed()).subscribe(sumUp);
    for (const { key } of this.groups) {
      for (const action of ['view', 'manage'] as const) {
        this.all[key].controls[action]!.valueChanges.pipe(takeUntilDestroyed()).subscribe((isOn) => this.setAll(key, action, isOn));
      }
    }
  }

  private setAll(group: PermissionGroup, action: 'view' | 'manage', isOn: boolean): void {
    // Each write makes `sumUp` recalculate the group box, which may be false again after the first
    // of three sections. The loop therefore goes by `isOn` and not by the box. Reports has no
    // `manage` control and is skipped.
    for (const section of SECTION_KEYS[group]) this.form.controls[section].controls[action]?.setValue(isOn);
    // Setting values from code does not mark a form as dirty, and the clicked box is not part of
    // this form.
    this.form.markAsDirty();
  }
}
