/*
 * Puts the chosen places before the user and asks for a plain yes. The question, the category and
 * the places come in as the data of the modal, and the component neither reads nor sends anything
 * itself. The yes button closes it with true, the one result its type allows; the other button
 * closes it without that answer, and the caller then stops before its last question.
 */
import { ChangeDetectionStrategy, Component } from '@angular/core';
import { BtnDefaultDirective } from '@app/ui/buttons/btn-default.directive';
import { BtnDirective } from '@app/ui/buttons/btn.directive';
import { ModalBase } from '@app/ui/modal/modal-base';
import { ModalModule } from '@app/ui/modal/modal.module';
import type { SystemCategory, SystemCategoryMapping } from '../api/system-category';

/** Shows once more what is about to happen to everybody. */
@Component({
  selector: 'system-category-confirm',
  changeDetection: ChangeDetectionStrategy.OnPush,
  imports: [BtnDefaultDirective, BtnDirective, ModalModule],
  template: `
    <modal size="sm">
      <modal-title i18n>Map the category</modal-title>
      <modal-body>
        <p>
          {{ data.label }} <b>{{ data.oldCategory.name }}</b>&ngsp;<ng-container i18n>and map to</ng-container>
        </p>
        @for (target of data.mapData; track $index) {
          <dl>
            <dt i18n>Main Category</dt>
            <dd>{{ target.mainCategory.name }}</dd>
            @if (target.subCategory; as subCategory) {
              <dt i18n>Sub-Category</dt>
              <dd>{{ subCategory.name }}</dd>
            }
          </dl>
        }
      </modal-body>
      <modal-footer>
        <button btn-default i18n modalClose type="button">NO, I'm not ready</button>
        <button btn data-test="ready" i18n type="button" (click)="modalRef.close(true)">YES! YES! YES!</button>
      </modal-footer>
    </modal>
  `,
  styles: `
    p {
      margin-bottom: var(--space-4);
    }

    dt {
      color: var(--muted);
      font-weight: 400;
      font-size: var(--text-sm);
    }

    dd {
      margin: 0 0 var(--space-2);
    }
  `,
})
export class SystemCategoryConfirmComponent extends ModalBase<
  { label: string; mapData: SystemCategoryMapping[]; oldCategory: SystemCategory },
  true
> {
  /**
   * Fixed while the dialog is open, so the places can be tracked by index. One without a
   * sub-category shows its main category alone.
   */
  protected readonly data = this.modalRef.data;
}
