/*
 * Tells the user that a template was created and links to the start of another one or back to the
 * list. The template arrives as `item` in the modal's data. Its group type decides whether the
 * section about another template appears, and the screen size decides whether the main button
 * stands in the body or in the footer.
 */
import { ChangeDetectionStrategy, Component, inject } from '@angular/core';
import { RouterLinkDirective } from '@app/core/links/router-link.directive';
import { BtnDirective } from '@app/ui/buttons/btn.directive';
import { ModalBase } from '@app/ui/modal/modal-base';
import { WellDoneModule } from '@app/ui/modal/well-done/well-done.module';
import { MediaService } from '@app/ui/services/viewport/media.service';
import { DocumentRoute } from '../api/document-route';
import { type DocumentTemplate, GroupType } from '../api/document-template';
import { newTemplate } from './new-template';

/** A template was created. */
@Component({
  selector: 'document-well-done-modal',
  changeDetection: ChangeDetectionStrategy.OnPush,
  imports: [BtnDirective, RouterLinkDirective, WellDoneModule],
  template: `
    <well-done-modal>
      <well-done-description data-test="description" i18n
        >You have successfully created a new document template <b>{{ item.group?.name }}</b> of the document.</well-done-description
      >
      @if (!isForOwner) {
        <well-done-section-group>
          <well-done-section>
            <well-done-section-title data-test="create-template-title" i18n>Create another template</well-done-section-title>
            <well-done-section-description data-test="create-template-description" i18n
              >Want to create one more template? Create it here.</well-done-section-description
            >
            <a data-test="create-template-button" i18n wellDoneLink [routerLink]="newTemplate">Create template</a>
          </well-done-section>
        </well-done-section-group>
      }
      @if (!isMobile()) {
        <well-done-actions>
          <a btn i18n [routerLink]="newTemplate">Create new template</a>
        </well-done-actions>
        <well-done-separator i18n>Or</well-done-separator>
      }
      <well-done-footer><a data-test="back-to-list" i18n wellDoneLink [routerLink]="listLink">Back to list</a></well-done-footer>
      @if (isMobile()) {
        <well-done-modal-footer>
          <a btn i18n [routerLink]="newTemplate">Create new template</a>
        </well-done-modal-footer>
      }
    </well-done-modal>
  `,
})
export class DocumentWellDoneModalComponent extends ModalBase<{ item: DocumentTemplate }> {
  /**
   * Has to stay above `isForOwner`, because field initialisers run from top to bottom and that one
   * reads `item`.
   */
  protected readonly item = this.modalRef.data.item;
  /** Others have a section of their own about the next one. */
  protected readonly isForOwner = this.item.group?.type === GroupType.AgreementOwner;
  /**
   * The function is kept, not its result. The template calls it in two opposite conditions, so the
   * "Create new template" button appears in one place at a time.
   */
  protected readonly isMobile = inject(MediaService).isMobile;
  protected readonly listLink = DocumentRoute.Personal;
  /**
   * A template reaches only members of its class, so the imported constant is exposed here under
   * the same name.
   */
  protected readonly newTemplate = newTemplate;
}
