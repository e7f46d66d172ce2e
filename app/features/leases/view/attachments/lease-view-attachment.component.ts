/*
 * Shows the shared and the private files of a lease in one panel, each under its own heading, with
 * a button that opens the dialog for editing them. The texts, the count and the state of the
 * button are all computed from the bound lease. After the dialog an event goes out, and the lease
 * shown here changes only when the parent binds a new one.
 */
import { ChangeDetectionStrategy, Component, computed, inject, input } from '@angular/core';
import type { StoredFile } from '@app/core/model/stored-file';
import { PermissionAction } from '@app/core/permissions/permission-action';
import { PermissionSection } from '@app/core/permissions/permission-section';
import { LinkIconDirective } from '@app/ui/buttons/link-icon.directive';
import { PanelMainPlaceholderComponent } from '@app/ui/panels/panel-main-placeholder.component';
import { ActionEventService } from '@app/ui/display/menu/action-event.service';
import { TooltipDirective } from '@app/ui/display/tooltip/tooltip.directive';
import { FilesComponent } from '@app/ui/files/list/files.component';
import { DialogActionService } from '@app/ui/patterns/actions/dialog-action.service';
import { PermissionTooltipDirective } from '@app/ui/permissions/permission-tooltip.directive';
import type { Lease } from '../../api/lease';
import { LeasePanelComponent } from '../../shared/view/lease-panel.component';

/** Files that the tenants see, and those for the landlord alone. */
@Component({
  selector: 'lease-view-attachment',
  changeDetection: ChangeDetectionStrategy.OnPush,
  imports: [
    FilesComponent,
    LeasePanelComponent,
    LinkIconDirective,
    PanelMainPlaceholderComponent,
    PermissionTooltipDirective,
    TooltipDirective,
  ],
  template: `
    <div class="view-sections">
      <lease-panel empty="No attachments added" heading="Attachments" i18n-empty i18n-heading icon="ri-attachment-line" [count]="count()">
        <span panelAction [tooltip]="refusal()" [tooltipDisabled]="!refusal()">
          <button
            *permissionTooltip="right"
            data-test="edit-attachments"
            link-icon
            size="sm"
            type="button"
            [disabled]="!!refusal()"
            [icon]="count() ? 'ri-pencil-line' : 'ri-add-circle-line'"
            (click)="edit()"
          >
            @if (count()) {
              <ng-container i18n>Edit</ng-container>
            } @else {
              <ng-container i18n>Add</ng-container>
            }
          </button>
        </span>
        @for (set of sets(); track set.test) {
          <section [attr.data-test]="set.test">
            <h3>{{ set.title }}</h3>
            @if (set.files.length) {
              <files [files]="set.files" />
            } @else {
              <panel-main-placeholder>{{ set.empty }}</panel-main-placeholder>
            }
          </section>
        }
      </lease-panel>
    </div>
  `,
  styles: `
    section + section {
      margin-top: var(--space-5);
    }

    h3 {
      margin-bottom: var(--space-2);
      font-size: var(--text-md);
    }
  `,
})
export class LeaseViewAttachmentComponent {
  readonly lease = input.required<Lease>();

  private readonly dialogAction = inject(DialogActionService);
  private readonly events = inject(ActionEventService);

  /**
   * Read by the `permissionTooltip` directive on the button: editing attachments takes the right
   * to edit leases.
   */
  protected readonly right = { section: PermissionSection.Leases, action: PermissionAction.Edit };
  /**
   * One value drives both the button and its tooltip. While agreements are pending the text
   * disables the button and explains why; null enables the button and turns the tooltip off. A
   * lease without `meta` counts as having nothing pending. The tooltip sits on the span around the
   * button, as a disabled button may not react to the pointer.
   */
  protected readonly refusal = computed(() =>
    this.lease().meta?.has_pending_agreements ? $localize`The agreements are being signed.` : null,
  );
  /**
   * Both sections are always there, so that an empty set can show its own placeholder. `test` is
   * the key that the loop tracks as well as the `data-test` attribute, so it must differ between
   * the entries.
   */
  protected readonly sets = computed(() => {
    const { files, files_private } = this.lease();
    return [
      { test: 'shared', title: $localize`Shared with the tenants`, files, empty: $localize`No shared attachments added` },
      { test: 'private', title: $localize`Private`, files: files_private, empty: $localize`No private attachments added` },
    ];
  });
  /**
   * Both sets together: two shared files and one private make 3. Only when both are empty does the
   * button say Add instead of Edit.
   */
  protected readonly count = computed(() => this.lease().files.length + this.lease().files_private.length);

  /**
   * The dialog's code is loaded on the first click, not with the page. The lists of the lease have
   * another type than the dialog expects, and the casts through `unknown` switch off the
   * compiler's check, so a change to either type has to be compared by hand. The event waits until
   * the dialog is done and goes out whatever its result was, but not if loading or running it
   * throws.
   */
  protected async edit(): Promise<void> {
    const { id, files, files_private } = this.lease();
    await this.dialogAction.run(
      import('./lease-view-attachment-modal.component').then((file) => file.LeaseViewAttachmentModalComponent),
      { id, files: files as unknown as StoredFile[], files_private: files_private as unknown as StoredFile[] },
    );
    // A deleted file is gone for good, also for whoever dismisses the dialog.
    this.events.action$.next({ type: 'attachments' });
  }
}
