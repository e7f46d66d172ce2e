/*
 * Tells the landlord that a maintenance request already has somebody on it, with a picture, a
 * title and a hint on how to search for someone else. The assignee comes in from the parent, and
 * the template reads its title and description from one computed choice between two fixed texts.
 */
import { ChangeDetectionStrategy, Component, computed, inject, input } from '@angular/core';
import { AssigneeType } from '@app/features/contacts/contact/api/assignee';
import { FileUrlService } from '@app/ui/services/media/file-url.service';
import type { MaintenanceRequest } from '../../api/maintenance';

/** Once somebody does it. */
@Component({
  selector: 'maintenance-view-assigned-stub',
  changeDetection: ChangeDetectionStrategy.OnPush,
  template: `
    <img alt="Service Pro Assigned" height="98" i18n-alt width="118" [src]="picture" />
    <h3 data-test="bidding-assigned-title">{{ texts().title }}</h3>
    <p data-test="bidding-assigned-description">{{ texts().description }}</p>
  `,
  styleUrl: './bidding-stub.css',
})
export class MaintenanceViewAssignedStubComponent {
  readonly assignee = input<MaintenanceRequest['assignee']>();

  protected readonly picture = inject(FileUrlService).getImageUrl('shared/bidding/assigned.svg');
  protected readonly texts = computed(() => {
    const assignee = this.assignee();
    // Both conditions must hold: a professional whose shared is false gets the general texts, as
    // does any other type of assignee or none at all.
    const isSharedWithPro = assignee?.type === AssigneeType.Professional && assignee.shared;
    return isSharedWithPro ? ofPro : ofOthers;
  });
}

/**
 * Declared below the class, which works because the computed reads it only at rendering, after the
 * module has run.
 */
const ofPro = {
  title: $localize`Service Pro Assigned`,
  description: $localize`Search for a new Service Pro by cancelling this maintenance request. An email will be sent to the current assignee informing them of this action.`,
};
const ofOthers = {
  title: $localize`Assignee Added`,
  description: $localize`Search for a new Service Pro by editing this maintenance request. You'll need to unassign current assignee in order to find new one.`,
};
