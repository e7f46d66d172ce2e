import { Injectable, inject } from '@angular/core';
import { ModalService } from '@app/ui/modal/modal.service';
import { NotifyService } from '@app/ui/notify/notify.service';
import { ConfirmActionService } from '@app/ui/patterns/actions/confirm-action.service';
import { firstValueFrom } from 'rxjs';
import { PropertyApi, type SavedProperty } from '../api/property.api';
import type { PropertyQuickFormGroup } from '../pickers/property-add-modal.component';

type Id = number | string;

const question = {
  title: $localize`Attention!`,
  btnCancelTitle: $localize`Cancel`,
  btnConfirmTitle: $localize`Confirm`,
  btnConfirmColor: 'primary',
} as const;

/** Each tells whether it has happened, so that the caller can load anew. */
@Injectable({ providedIn: 'root' })
export class PropertyActionService {
  private readonly confirmAction = inject(ConfirmActionService);
  private readonly modalService = inject(ModalService);
  private readonly notifyService = inject(NotifyService);
  private readonly propertyApi = inject(PropertyApi);

  /** Resolves with the new property, and with nothing when the dialog is dismissed. */
  openCreateProperty(form: PropertyQuickFormGroup): Promise<SavedProperty | undefined> {
    form.reset();
    return this.modalService.ask(
      import('../pickers/property-add-modal.component').then((file) => file.PropertyAddModalComponent),
      form,
    );
  }

  async archive(id: Id): Promise<boolean> {
    const description = $localize`Are you sure you want to archive the property?`;
    return !!(await this.confirmAction.run({ ...question, description, send: () => this.propertyApi.archive(id) }));
  }

  async unarchive(id: Id): Promise<boolean> {
    const description = $localize`Are you sure you want to unarchive the property?`;
    return !!(await this.confirmAction.run({ ...question, description, send: () => this.propertyApi.unarchive(id) }));
  }

  async delete(id: Id): Promise<boolean> {
    const { PropertyDeleteModalComponent } = await import('./property-delete-modal.component');
    const isDeleted = !!(await firstValueFrom(this.modalService.open(PropertyDeleteModalComponent, { data: id }).afterClosed$));
    if (isDeleted) this.notifyService.success($localize`Changes have been saved`);
    return isDeleted;
  }
}
