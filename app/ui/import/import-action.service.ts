/*
 * Carries out what a user does to imported rows and reports success. Deleting asks first and then
 * calls the API itself; updating leaves the saving to the modal and only waits for its result.
 * Both return whether something changed, so the caller knows when its table is out of date.
 */
import type { ComponentType } from '@angular/cdk/portal';
import { Injectable, type Injector, inject } from '@angular/core';
import { firstValueFrom } from 'rxjs';
import type { ModalBase } from '../modal/modal-base';
import { ModalService } from '../modal/modal.service';
import { NotifyService } from '../notify/notify.service';
import { InfoType } from '../display/info-type.options';
import { ImportApi, type ImportRow } from './import.api';

@Injectable({ providedIn: 'root' })
export class ImportActionService {
  private readonly importApi = inject(ImportApi);
  private readonly modalService = inject(ModalService);
  private readonly notifyService = inject(NotifyService);

  /**
   * False means either that the user backed out or that the API did not confirm the deletion. A
   * rejected call is passed on to the caller.
   */
  async delete(importId: string, rowIds: readonly string[]): Promise<boolean> {
    const isSure = await this.modalService.confirm({
      type: InfoType.Warning,
      title: $localize`You're about to delete this item(s)`,
      description: $localize`Are you sure you would like to delete it? This action will permanently delete selected items from the table.`,
      btnConfirmTitle: $localize`Delete`,
      btnConfirmColor: 'danger',
    });
    // The order matters: without a yes from the user, the API is never called.
    if (!isSure || !(await this.importApi.delete(importId, rowIds))) return false;
    this.notifyService.success($localize`Changes have been saved`);
    return true;
  }

  /** `injector` is that of the import's page. */
  async update(content: ComponentType<ModalBase<ImportRow, true>>, data: ImportRow, injector: Injector): Promise<boolean> {
    // The page's injector lets the modal reach what the page's components provide, which this root
    // service could not offer. Closing without a result counts as no change.
    const isChanged = await firstValueFrom(this.modalService.open(content, { data, injector }).afterClosed$);
    if (isChanged) this.notifyService.success($localize`Changes have been saved`);
    return !!isChanged;
  }

  /**
   * Resolves to the user's answer and does nothing else; the caller decides whether to go on. The
   * company title is read at the time of the call, and :company: names its placeholder for
   * translators.
   */
  showAttentionModal(): Promise<boolean> {
    return this.modalService.confirm({
      type: InfoType.Warning,
      title: $localize`Attention!`,
      description: $localize`Please note that uploaded file contains more columns than the template suggested by the ${window.company.title}:company:. Unmapped columns won't be imported.`,
      btnConfirmTitle: $localize`Continue`,
    });
  }
}
