/*
 * Adds the applicant's own explanation to the record actions of incomes and residences. The text
 * belongs to the profile and not to a record, so it is saved through the profile API and put into
 * the store as a change of one profile field.
 */
import { inject } from '@angular/core';
import { ApplicationProfileUpdate, ApplicationState } from '../api/application.state';
import type { RenterProfile } from '../api/renter-profile';
import { RenterProfileApi } from '../api/renter-profile.api';
import { ApplicationRecordActionService } from './application-record-action.service';
import { type Explained, explanationTexts } from './explanation-texts';

/** To a history, the applicant can add a word of their own. */
export abstract class ApplicationHistoryActionService<
  Section extends 'incomes' | 'residences',
> extends ApplicationRecordActionService<Section> {
  /**
   * Read inside the methods, when the subclass has set it; a field initialiser here would still
   * find it undefined.
   */
  abstract readonly field: Explained;

  private readonly renterProfileApi = inject(RenterProfileApi);

  /** Changes the one that is there, too. */
  async addExplain(): Promise<RenterProfile | undefined> {
    // Needs a profile in the store, else the next reads fail.
    const profile = this.store.selectSnapshot(ApplicationState.profile)!;
    const { added, updated } = explanationTexts[this.field];
    const saved = await this.dialogAction.ask(
      import('./application-explain-modal.component').then((file) => file.ApplicationExplainModalComponent),
      { field: this.field, profile },
      profile[this.field] ? updated : added,
    );
    // Takes just this field from the answer, so the rest of the stored profile isn't touched by
    // it.
    if (saved) this.store.dispatch(new ApplicationProfileUpdate({ [this.field]: saved[this.field] }));
    return saved;
  }

  async deleteExplain(): Promise<true | undefined> {
    const { deleteTitle, deleteQuestion, deleted } = explanationTexts[this.field];
    // The same object goes to the server and to the store, which keeps the two in step.
    const nothing = { [this.field]: null };
    const { id } = this.store.selectSnapshot(ApplicationState.profile)!;
    const done = await this.confirmAction.run({
      title: deleteTitle,
      description: deleteQuestion,
      btnCancelTitle: $localize`Cancel`,
      btnConfirmTitle: $localize`Delete`,
      success: deleted,
      send: () => this.renterProfileApi.update(id, nothing),
    });
    if (!done) return undefined;
    this.store.dispatch(new ApplicationProfileUpdate(nothing));
    return true;
  }
}
